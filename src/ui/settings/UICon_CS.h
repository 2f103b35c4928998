// What the customer service gives back: items, transforms and guardians that the player has lost.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class UICon_CS : public UICon {
public:
    using UICon::Open;
    void Open(int iType); // of what a coupon opens
    void SetListData(std::span<const ItemInfo_New> items, int result);
};
