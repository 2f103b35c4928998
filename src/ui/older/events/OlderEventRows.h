// Rows of the lists in the older windows of events.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/DateTime.h"

class Image;
class ItemIcon;
class Text;

// Goods of the shop that cost less for a while.
class ListItem_Event_DiscountSales : public Component {
public:
    void ClickListItem();           // opens the shop
    void SetTime(uint32_t uLimitT); // uLimitT: server time at which the sale ends
    void TimeProcess();             // called every second
    void TimeOff();                 // the sale is over

    Ref<Text> Text_Name, Text_RemainT, Text_UsualPrice, Text_Price, Text_Sale;
    Ref<Image> Image_Icon, Image_PriceIcon, Image_Sale;
    int CashShopTab = 0;                 // where the shop has these goods
    uint32_t uLimitTime = 0, remain = 0; // server time at which the sale ends; seconds until then
    std::string strTimeOff;              // the words before the time that is left

    ListItem_Event_DiscountSales() : Component(Steps::None) {}
};

// A step of a package that grows with the character's level.
class ListItem_WelcomePackage : public Component {
public:
    void ClickReward();

    Ref<Text> Text_Title, Text_Progress;
    List<Ref<SceneObject>> RewardItemCon; // the boxes of diamonds, coins and an item
    List<Ref<SceneObject>> Obj_Taken;     // a mark on each of these boxes once the reward is taken
    List<Ref<::ItemIcon>> ItemIcon;
    Ref<Image> Button_Type1_Reward, Image_InActive;
    int iIndex = 0, iArr = 0; // the step's row in the table; its place in the list

    ListItem_WelcomePackage() : Component(Steps::None) {}
};

// A day's reward for a player who has come back.
class ListItem_Event_CA : public Component {
public:
    void ListItemSetting(int _days, int _iIndex, int count); // the day, from 1; the item that it brings, and how many
    void AttendSetting(bool isTaken);

    Ref<ItemIcon> m_ItemIcon;
    Ref<Text> m_Text_Day, m_Text_ItemInfo;
    Ref<SceneObject> m_AttendImage;

    ListItem_Event_CA() : Component(Steps::None) {}
};

// A lost item that can be brought back.
class ListItem_RestoreEvent : public Component {
public:
    void ClickListItem();

    Ref<ItemIcon> _ItemIcon;
    Ref<Text> Text_Name;
    uint64_t uUnique = 0; // the id of that item

    ListItem_RestoreEvent() : Component(Steps::None) {}
};
// A kind of lost equipment, such as swords, within the chosen tab.
class ListItem_RestoreEventInnerTab : public Component {
public:
    void ClickTab();

    int DetailType = 0; // a ReturnKind

    ListItem_RestoreEventInnerTab() : Component(Steps::None) {}
};
