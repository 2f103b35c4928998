// Plays a row of sprites over a button when it is pressed; the layout binds Type3_Effect to the button.
#pragma once

#include "engine/Component.h"

class SpriteAnimController;

class Button_Type3_Effect : public Component {
public:
    Ref<SpriteAnimController> Image_ClickEff;

    void Type3_Effect();

    Button_Type3_Effect() : Component(Steps::None) {}

private:
    Routine Play();
};
