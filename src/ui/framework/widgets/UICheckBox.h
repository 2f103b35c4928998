// A check box with a text, which turns yellow when the box is ticked.
#pragma once

#include "engine/Component.h"

class Text;

class UICheckBox : public Component {
public:
    Ref<SceneObject> _CheckObj;
    Ref<Text> _Text;

    void SetCheck(bool IsCheck, bool isSound);

    UICheckBox() : Component(Steps::None) {}
};
