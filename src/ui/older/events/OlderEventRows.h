// Rows of the older windows of events.
#pragma once

#include "engine/Component.h"
#include "engine/DateTime.h"

class Image;
class ItemIcon;
class Text;

// Goods that cost less for a while.
class ListItem_Event_DiscountSales : public Component {
public:
    void ClickListItem();
    void SetTime(uint32_t uLimitT);
    void TimeProcess(); // each second
    void TimeOff();

    Ref<Text> Text_Name, Text_RemainT, Text_Price, Text_Sale;
    Ref<Image> Image_Icon, Image_PriceIcon, Image_Sale;
    int CashShopTab = 0;
    uint32_t uLimitTime = 0, remain = 0;
    std::string strTimeOff;

    ListItem_Event_DiscountSales() : Component(Steps::None) {}
};

// A lost thing that can be brought back, and the tabs of its kinds.
class ListItem_RestoreEvent : public Component {
public:
    void ClickListItem();

    Ref<ItemIcon> _ItemIcon;
    Ref<Text> Text_Name;
    uint64_t uUnique = 0;

    ListItem_RestoreEvent() : Component(Steps::None) {}
};
class ListItem_RestoreEventInnerTab : public Component {
public:
    void ClickTab();

    int DetailType = 0;

    ListItem_RestoreEventInnerTab() : Component(Steps::None) {}
};
