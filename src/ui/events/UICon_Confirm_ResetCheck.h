// Asks whether an event is reset. What follows the answer is up to the layout around it, which binds the buttons.
#pragma once

#include "ui/framework/DialogWindow.h"

class UICon_Confirm_ResetCheck : public DialogWindow {
public:
    void Open() override; // only shows it: the other windows stay as they are
};
