// What a button shows when it is pressed; a layout adds one to it: with=Button_Type2_Effect.
#pragma once

#include "engine/Component.h"

class SpriteAnimController;

class ButtonEffect : public Component {
protected:
    ButtonEffect() : Component(Steps::None) {}
    void Created() override;
    virtual void Show() = 0;

private:
    Routine ShowAfterPress();
};

// A ring around it, which all buttons share.
class Button_Type2_Effect : public ButtonEffect {
protected:
    void Show() override;
};

// An effect of its own, which its layout has below it.
class Button_Type3_Effect : public ButtonEffect {
public:
    Ref<SpriteAnimController> Image_ClickEff;

protected:
    void Show() override;
};
