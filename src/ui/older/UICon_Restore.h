// Gives back experience and items that deaths have cost.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Restore : public UICon {
public:
    void ReceiveRestoreList(); // shows the list anew
};
