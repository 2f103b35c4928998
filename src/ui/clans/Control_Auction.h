// Buffs for clans: those that are auctioned this week, the winners of the last week, and those that the player's clan
// has bought.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

// The tabs: the auction of this week, that of the last one, and what was bought for some days.
enum class MunpaBuff_ListType { Week = 0, LastWeek = 1, Bought = 2 };
enum class GuildBuff_BuyType { Coin = 0, Gold = 1 }; // Coin: auctioned; Gold: bought for some days

class ListItem_Munpa_BuffDetail : public ListItem {
public:
    void ShowAuctioned(int index, MunpaBuff_ListType auction); // index: the buff, as below
    void ShowBought(int index);
    void ClickAution(); // shows the buff's auction if clans can bid there

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Stat, Text_BangPaName, Text_BangPaBid;
    Ref<SceneObject> PossessionCon;           // the clan that won the buff
    Ref<SceneObject> Text_AuctionEnterReward; // says that taking part also brings a smaller reward
    Ref<SceneObject> go_CoinCoin_1;           // the button for bidding
    Ref<SceneObject> go_GoldCoin_1;           // shows how long a bought buff lasts
    Ref<Text> Text_RemainTime;
    Ref<Text> Text_BidTitle, Text_BidCoin, Text_BidButton; // the clan's bid, or the least possible one

private:
    void Describe(GuildBuff_BuyType type); // each type has a table of its own
    void ShowBid();

    int buff = 0;
    bool isOpen = false; // whether clans can bid now
};

class Control_Auction : public UICon {
public:
    void Setting(); // opens the window
    void ClickTab(MunpaBuff_ListType tab);
    void ShowMoney(); // the clan's
    void ShowBids();  // called when the bids have changed

    Ref<Text> Text_Diamond, Text_Coin, Text_None, Text_Terms;
    List<Ref<Text>> Text_Tab;
    List<Ref<SceneObject>> Obj_TabSelected;
    List<Ref<ListItem_Munpa_BuffDetail>> listItem_Munpa_Buffs;
    Ref<SceneObject> Obj_None;

private:
    void ListAuctioned(MunpaBuff_ListType auction);
    void ListBought();

    MunpaBuff_ListType shownTab = MunpaBuff_ListType::Week;
};
