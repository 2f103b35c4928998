// Awakens a divine beast or a transform.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_Awaken : public UICon {
public:
    void TryResult(int iType, int index);
};
