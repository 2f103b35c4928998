// The buffs for which clans bid this week, and who holds them now.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class ListItem_Munpa_BuffDetail : public ListItem {
public:
    void Setting(int index);
    void ClickAution();

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Stat, Text_BangPaName, Text_BangPaBid;
    Ref<SceneObject> PossessionCon;           // who won it
    Ref<SceneObject> Text_AuctionEnterReward; // a smaller reward, for taking part

private:
    int buff = 0;
};

class Control_Auction : public UICon {
public:
    void Setting(); // opens it
    void ShowMoney();

    Ref<Text> Text_Diamond, Text_Coin;
    List<Ref<ListItem_Munpa_BuffDetail>> listItem_Munpa_Buffs;
    Ref<SceneObject> Obj_None;
};
