// Shows some goods of the cash shop and buys them.
#pragma once

#include "ui/framework/UICon.h"

class Control_GoodsDetail : public UICon {
public:
    void BuyCashCount_Limit(int count);  // of what may still be bought
    void BuyCashShopResult(int mileage); // it was bought
};
