// The buffs for which clans bid this week, who won those of the last one, and those that the own clan has bought.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

enum class GuildBuff_BuyType { Coin = 0, Gold = 1 }; // won at an auction, or bought for some days
enum class MunpaBuff_ListType { Week = 0, LastWeek = 1 };

class ListItem_Munpa_BuffDetail : public ListItem {
public:
    void Setting(int index, GuildBuff_BuyType type, MunpaBuff_ListType list);
    void ClickAution();

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Stat, Text_BangPaName, Text_BangPaBid;
    Ref<SceneObject> PossessionCon;           // who won it
    Ref<SceneObject> Text_AuctionEnterReward; // a smaller reward, for taking part
    Ref<SceneObject> go_CoinCoin_1;           // offers to bid
    Ref<SceneObject> go_GoldCoin_1;           // how long a bought one lasts
    Ref<Text> Text_RemainTime;
    Ref<Text> Text_BidTitle, Text_BidCoin, Text_BidButton; // the own bid, or the least that can be bid

private:
    void ShowBought();
    void ShowAuctioned(MunpaBuff_ListType week);
    void ShowBid();

    int buff = 0;
    bool isOpen = false; // to bids
};

class Control_Auction : public UICon {
public:
    void Setting(); // opens it
    void ClickTab(int tab);
    void ShowMoney();
    void ShowBids(); // they have changed

    Ref<Text> Text_Diamond, Text_Coin, Text_None, Text_Terms;
    List<Ref<Text>> Text_Tab;
    List<Ref<SceneObject>> Obj_TabSelected;
    List<Ref<ListItem_Munpa_BuffDetail>> listItem_Munpa_Buffs;
    Ref<SceneObject> Obj_None;

private:
    int shownTab = 0;
};
