// A button with one look for when it can be pressed, and another for when it can't.
#pragma once

#include "engine/Component.h"

class Button;

class Button_Type1 : public Component {
public:
    Ref<Button> _Button;
    Ref<SceneObject> _Enable_True_Object, _Enable_False_Object;

    void SetEnable(bool bEnable); // changes only the look: the button can still be pressed

    Button_Type1() : Component(Steps::None) {}
};
