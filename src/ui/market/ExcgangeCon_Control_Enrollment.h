// Puts an item on the market.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class ExcgangeCon_Control_Enrollment : public UICon {
public:
    using UICon::Open;
    void Open(uint32_t uitemUnique, Delegate__Confirm_Exchange_Register dele);
    void SetMarketPrice(float average, float last, float lowest);
    void SetTax();
};
