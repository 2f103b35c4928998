// A window that only asks or tells the player something. It opens with a softer sound than other windows.
#pragma once

#include "ui/framework/UICon.h"

class DialogWindow : public UICon {
public:
    void OpenSound() override;
};
