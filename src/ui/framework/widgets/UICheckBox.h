// A check mark with a caption that turns yellow with it.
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
