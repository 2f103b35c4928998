// The market's page of the sales of one item, now and before.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

#include <span>

class ExchangeCon_SaleList : public Component {
public:
    void GetIndexHistory(int world, int itemIndex, int cur, int last, std::span<const Trade_Sell_Item> list);
};
