// Pages of the older window of events that lead to the shop: sales, and a gift for the first payment.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_Event_DiscountSales;

class DiscountSalesCon : public Component {
public:
    void SetDiscountSales();             // lists the sales that run
    void ClickListItem(int cashShopTab); // opens the shop where these goods are

    List<Ref<::ListItem_Event_DiscountSales>> ListItem_Event_DiscountSales;

    DiscountSalesCon() : Component(Steps::None) {}
};

// For players who haven't paid for anything yet.
class FirstPaymentCon : public Component {
public:
    void SetFirstPayment(); // hides the page once he has paid
    void ClickGoShop();

    FirstPaymentCon() : Component(Steps::None) {}
};
