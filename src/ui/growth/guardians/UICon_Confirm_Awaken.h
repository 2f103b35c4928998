// Awakens a divine beast or a transform.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_Awaken : public UICon {
public:
    using UICon::Open;
    void Open(int iType, int iIndex);
    void TryResult(int iType, int index);
};
