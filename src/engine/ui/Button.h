// A button that the player can press.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class Button : public Control, public PointerClickHandler {
public:
    // Called when the button is pressed. Code can save all its handlers and put them back later: `auto kept =
    // button->OnClick;`.
    Handlers<> OnClick;
    // Does the same as a press by the player. While the button can't be used, it only tells why, if there is a reason.
    void Click();

    void OnPointerClick(PointerData& pointer) override;

    explicit Button(Steps steps = Steps::None) : Control(steps) {}

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
};
