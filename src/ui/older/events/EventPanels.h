// Pages of the older window of events.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_Event_DiscountSales;

class DiscountSalesCon : public Component {
public:
    void SetDiscountSales();
    void ClickListItem(int cashShopTab);

    List<Ref<::ListItem_Event_DiscountSales>> ListItem_Event_DiscountSales;

    DiscountSalesCon() : Component(Steps::None) {}
};
