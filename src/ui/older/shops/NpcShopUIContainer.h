// The older shop of an NPC. Its goods are at the left, the bag is at the right, and between them is the deal: a list of
// what the player is going to buy or to sell. The first press on an item chooses it, the next ones put it into the
// deal. The player can also tick many items of the bag, one by one or a whole grade, and sell them at once.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "protocol/Forward.h"
#include "ui/npc/NpcPortraits.h"
#include "ui/older/OwnRequests.h"
#include "ui/older/items/ItemTicks.h"
#include "ui/shops/DealItem.h"

class Animator;
class Image;
class InnerDetailUIContainer;
class InvenListItem;
class ItemIcon;
class NpcShopDealListItem;
class Text;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;
enum class InvenListType : int32_t;

// A row with goods of the shop.
class NpcShopListItem : public Component {
public:
    void Set(const _TextData_NPCShopInfo_New& goods);
    // shows how many the player has bought of how many he may buy; inDeal: those in the deal, which count as bought
    void ShowLimit(int inDeal);
    void ClickItem();
    void ClickInfo();
    // The player has pressed the row, unless he can't buy more; he wants to read about the goods.
    Handlers<const Ref<NpcShopListItem>&> OnTap, OnInfo;

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_Price;
    Ref<Image> Image_Coin;
    Ref<SceneObject> Image_Limit; // covers goods of which the player can't buy more
    Ref<Text> Text_Limit;         // stands on Image_Limit
    int NpcShopIndex = 0;         // the goods, by their row in the table of shops

    NpcShopListItem() : Component(Steps::None) {}
};
// The same goods in a small cell, with only the icon and the price.
class NpcShopCell : public NpcShopListItem {};

class NpcShopUIContainer : public Component {
public:
    void Open(int npcIndex);
    void Close();
    void CallUIAllOff(); // also closes the window, but lets the NPC finish speaking
    void NpcShopReset(); // the bag has changed
    // Shows the open shop's prices anew, and how much the player may still buy. What he has chosen stays, and the deal.
    static void ShowTerms();

    // --- What is shown
    enum ShopTab { AllGoods, Equipment, Others };
    void SetShopList(ShopTab tab);
    void ClickShopMode(); // changes between rows and cells
    void ClickInvenItemAll();
    void ClickInvenItemEquip();
    void ClickInvenItemEtc();

    // --- The deal (NpcShopUIContainer_Deal.cpp)
    void DealAdd(int iAddType);         // puts so many of the chosen item into the deal, or as many as possible
    void ClickDealItem(int ListArrNum); // chooses the item in that place of the deal; the next press takes it out
    void BuyOrSell();                   // asks whether to carry the deal out
    bool HasDeal() const { return !DealItemList.Empty(); }

    // --- Buttons for buying automatically, which only tell that this isn't ready yet
    void AutoBuy();
    void AutoBuySetting();
    void AutoBuyHelp();

    // --- Selling many items at once
    void ClickBundleDeleteState(); // lets the player tick items
    void ClickBundleDeleteCencel();
    void ClickBundleDeleteGrade(int grade); // a grade as GradeOf numbers it; -1: everything that isn't equipment
    void ClickBundleDelete();               // asks whether to sell the ticked items

    // --- Answers
    // The window if this answers its request, even if it was closed meanwhile; otherwise null.
    static Ref<NpcShopUIContainer> TakeAnswer(uint16_t request);
    void BuyResult();  // the player has the goods
    void SellResult(); // the player has the money
    OwnRequests Asked;

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    Ref<RectTransform> SpineCon;     // holds the picture of the NPC
    Ref<::InnerDetailUIContainer> InnerDetailUIContainer;
    Ref<Text> Text_Title, Text_TaxRate, Text_BuyOrSell, Text_Coin, Text_Weight, Text_DealBtn, Text_Mode;
    Ref<Image> Image_Coin, Weight_Fill, Button_Deal;
    // These look different while the player buys and while he sells. The arrows show which way the things go.
    Ref<Image> MainContainer, Button_AutoBuy;
    List<Ref<SceneObject>> Image_Arrow;
    Ref<Animator> Image_AlphaEff; // flashes when a press changes between the two
    List<Ref<Image>> Button_Add;  // each adds a number of the chosen item to the deal
    List<Ref<SceneObject>> Image_Tab, Image_InvenTab;
    List<Ref<SceneObject>> ShopList; // one list with rows, one with cells
    List<Ref<::NpcShopListItem>> NpcShopListItem_List;
    List<Ref<NpcShopCell>> NpcShopListItem_Inven;
    List<Ref<::InvenListItem>> InvenListItem_List;
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem_List;
    Ref<SceneObject> Image_ShopSelected, Image_ItemSelected; // lie over the chosen goods and the chosen item
    Ref<SceneObject> DealContainer, BundleDeleteBg;          // only one of them is shown at a time
    Ref<Image> Button_Type1_BundleDelete;
    List<Ref<SceneObject>> Image_Checkmark_Grade;
    List<Ref<Text>> Text_BundleDelete_Grade;
    Ref<Text> Text_BundleSum;       // what the ticked items bring
    Ref<SceneObject> Button_Bundle; // begins to tick items

    NpcShopUIContainer();

private:
    using Goods = _TextData_NPCShopInfo_New;
    using Row = _TextData_ItemInfo_New;
    static const Goods* GoodsOf(int index);
    const Row* ItemOf(const DealItem& deal) const;

    void ShowItems(InvenListType type);
    void ClickGoods(const Ref<::NpcShopListItem>& row);
    void ClickCell(const Ref<::InvenListItem>& cell);
    // chooses goods or an item of the bag; the other one is 0. Both are 0 for none.
    void Choose(int goods, uint64_t unique);
    enum class NpcShopSelectedType { None, Inven, Shop, Deal };
    NpcShopSelectedType SelectedType() const;     // where the player has chosen something
    void KeepOnlyThing();                         // the goods are listed anew: only what is chosen in the bag stays so
    void KeepOnlyGoods();                         // the bag is listed anew: only chosen goods stay so
    enum class Mode { Buying, Selling, Ticking }; // Ticking: the player ticks items to sell them at once
    void ChangeShopState(Mode wanted);            // empties the deal when it changes between buying and selling
    void PressInto(Mode wanted);                  // the same for a press on an item, which the player sees
    bool IsBuying() const { return mode == Mode::Buying; }
    void ShowMode();
    int InDeal(int goods) const;                // how many of these goods are in the deal
    int AddedWeight() const;                    // how much heavier the deal makes the bag
    void StageGoods(int count);                 // puts the chosen goods into the deal, to buy them
    bool IsPaidAlike(const Goods& goods) const; // whether they cost the same currency as the goods in the deal
    void StageItem(int count);                  // puts the chosen item into the deal, to sell it
    void ShowDeal();                            // draws the deal, its price, the weight and the limits anew
    void ShowWeight();
    void CoverOffered(); // covers items of the bag that are completely in the deal
    void ShowGoods();    // with their prices, on the chosen tab
    void ShowLimits();
    template <typename Rows>
    void FillGoods(Rows& rows, const List<const Goods*>& shown);
    void ShowName(const Ref<ItemIcon>& icon);
    List<const Goods*> GoodsOn(ShopTab tab) const;         // the goods of this NPC on that tab
    std::string NamesOf(const List<DealItem>& deal) const; // with their counts
    void Buy(const List<DealItem>& wanted);
    // warningKey: the question that is asked once more before valuable items are sold
    void Sell(const List<DealItem>& offered, const char* warningKey);
    List<DealItem> Ticked() const;
    void SetBundleDeleteState(bool bState); // shows or hides what the player needs for ticking
    void ShowTicks();                       // draws the ticks, and what the ticked items bring
    Routine AskAgain(std::string question, std::function<void()> yes);

    int OpenNpcIndex = 0;
    ShopTab CurShopTab = AllGoods;
    InvenListType InvenType{};
    Mode mode = Mode::Buying;
    bool bShopListInven = false; // goods are shown in cells, not in rows

    // What the player has chosen. Choosing a place of the deal also chooses the item that lies there, so that he can
    // add more of it.
    int Selected_Index = 0;       // goods of the shop; 0: none
    uint64_t Selected_Unique = 0; // an item of the bag; 0: none
    int Selected_DealArr = -1;    // a place of the deal; -1: none
    List<DealItem> DealItemList;
    ItemTicks ticks; // on the items that are sold at once
    NpcPortraits Portraits;
};
