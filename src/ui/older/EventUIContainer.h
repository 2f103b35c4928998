// The older window of events.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

// Its page of the auction for the king of luck.
class AuctionEventCon : public Component {
public:
    void SetAuction(const SP_AUCTION& result); // of the player's bid
    void EventReload();
};

class DiscountSalesCon : public Component {
public:
    void ClickListItem(int cashShopTab);
};
class WelcomePackageCon : public Component {
public:
    void ClickReward(const Ref<class ListItem_WelcomePackage>& listItem);
};

class EventUIContainer : public Component {
public:
    Ref<::DiscountSalesCon> DiscountSalesCon;
    Ref<::WelcomePackageCon> WelcomePackageCon;
    Ref<AuctionEventCon> auctionEventCon;
};
