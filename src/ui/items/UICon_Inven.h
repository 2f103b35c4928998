// The inventory.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Inven : public UICon {
public:
    void UpdateRemote(); // the button of the remote storage
};
