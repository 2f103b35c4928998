// Effects that a button shows when it is pressed. A layout adds one of these classes to the button:
// with=Button_Type2_Effect.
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

// Shows a ring around the button. All buttons share it.
class Button_Type2_Effect : public ButtonEffect {
protected:
    void Show() override;
};

// Shows an effect that lies below the button in the layout.
class Button_Type3_Effect : public ButtonEffect {
public:
    Ref<SpriteAnimController> Image_ClickEff;

protected:
    void Show() override;
};
