// The popup on a player that was pressed in the field.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_CharSelect : public UICon {
public:
    void SetButtonText(); // what its buttons say now
};
