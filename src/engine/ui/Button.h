// Something to press.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class Button : public Control, public PointerClickHandler {
public:
    // What a press does. The whole event can be kept and put back: `auto kept = button->OnClick;`.
    Handlers<> OnClick;
    // As if the player had pressed it; does nothing while it can't be used.
    void Click();

    void OnPointerClick(PointerData& pointer) override;

    explicit Button(Steps steps = Steps::None) : Control(steps) {}

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
};
