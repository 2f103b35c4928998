// Goods in the list of the cash shop: their picture and price, how often they can be bought, and until when.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_CashShop;

class ListItem_CashShop : public ListItem {
public:
    void ClickListItem() override; // begins to buy the goods, or tells why that's impossible
    void ViewClick();              // shows what is in the goods
    void PackageReward();          // lists it in the row itself
    bool IsWhole() const;          // false if the layout lacks a part that the row needs
    void Fill(const _TextData_CashShop& goods);

    // What keeps the player from buying the goods.
    enum class Bar { None, Condition, Limit, NotSold };
    Bar BarredBy() const { return bar; }
    std::string ConditionText() const; // who can buy the goods; empty for all

    int Index = 0;          // the goods' row in the shop table
    int iCashShopPrice = 0; // the present price, also during a sale

    Ref<Text> Text_Name, Text_Label, Text_LimitCnt, Text_LimitLv, Text_Price, Text_UsualPrice, Text_Sale, Text_RemainT,
        Text_Mileage;
    Ref<Image> Image_Label, Image_PriceIcon, Image_Mileage;
    Ref<SceneObject> IconContainer, CashShop_Prefab_Image_Icon; // the picture's parent, and the picture
    Ref<SceneObject> Go_LimitCon, LimitBg_Con, Image_InActive, Image_Sale;
    Ref<SceneObject> Image_TimeBg; // holds the time that is left
    Ref<SceneObject> BonusCon, Btn_Detail, Btn_Reward;
    List<Ref<Text>> list_Reward; // lines in BonusCon, shown by PackageReward
    std::string Sprites_Label;   // the pictures of the labels "UI.CASHSHOP.LABEL.", parted by "|"

private:
    void SetBar(Bar why);
    void StopSelling(); // these goods aren't sold any more
    void ShowLabel(int label);
    void ShowCondition(const _TextData_CashShop& goods);
    void ShowLimit(const _TextData_CashShop& goods);
    void ShowPrice(const _TextData_CashShop& goods);
    void ShowUsualPrice(const _TextData_CashShop& goods);
    void ShowBonus(const _TextData_CashShop& goods);
    void CountDownTo(uint32_t end, const char* caption, std::function<void()> ended);
    Routine SetIcon(std::string picture, std::string sprite);

    Bar bar = Bar::None;
    CountDown remaining;
    RunningRoutine loading;
};
// When an answer comes, the row can already show other goods, or the shop can be closed.
bool StillShows(const Ref<ListItem_CashShop>& row, int goods);

// A line of the list: goods side by side, as many as its layout has.
class ListItem_CashShopGroup : public Component {
public:
    List<Ref<::ListItem_CashShop>> ListItem_CashShop;

    ListItem_CashShopGroup() : Component(Steps::None) {}
};
