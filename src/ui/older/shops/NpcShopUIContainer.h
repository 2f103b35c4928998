// The older store of an NPC: its goods at the left, the bag at the right, and between them the deal, which either buys
// or sells. The first press on a thing chooses it, the next ones put it into the deal. Many things can also be ticked,
// one by one or by their grade, and sold at once.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "protocol/Forward.h"
#include "ui/npc/NpcPortraits.h"
#include "ui/older/OwnRequests.h"
#include "ui/older/items/ItemTicks.h"
#include "ui/shops/DealItem.h"

class Image;
class InnerDetailUIContainer;
class InvenListItem;
class ItemIcon;
class NpcShopDealListItem;
class Text;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;
enum class InvenListType : int32_t;

// Some goods.
class NpcShopListItem : public Component {
public:
    void Set(const _TextData_NPCShopInfo_New& goods);
    void ShowLimit(int inDeal); // how many of how many are gone, with those in the deal
    void ClickItem();
    void ClickInfo();
    Handlers<const Ref<NpcShopListItem>&> OnTap, OnInfo;

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_Price;
    Ref<Image> Image_Coin;
    Ref<SceneObject> Image_Limit; // covers what can't be bought any more
    Ref<Text> Text_Limit;         // on it
    int NpcShopIndex = 0;

    NpcShopListItem() : Component(Steps::None) {}
};
// The same as a cell, which only shows what it is.
class NpcShopCell : public NpcShopListItem {};

class NpcShopUIContainer : public Component {
public:
    void Open(int npcIndex);
    void Close();
    void CallUIAllOff();
    void NpcShopReset(); // the bag has changed

    // --- What is shown
    enum ShopTab { AllGoods, Equipment, Others };
    void SetShopList(ShopTab tab);
    void ClickShopMode(); // rows or cells
    void ClickInvenItemAll() { ShowItems(InvenListType{}); }
    void ClickInvenItemEquip();
    void ClickInvenItemEtc();

    // --- The deal (NpcShopUIContainer_Deal.cpp)
    void DealAdd(int iAddType);         // so many of what is chosen; as many as possible at most
    void ClickDealItem(int ListArrNum); // chooses it; the next press takes it out
    void BuyOrSell();

    // --- Selling many
    void ClickBundleDeleteState(); // begins
    void ClickBundleDeleteCencel();
    void ClickBundleDeleteGrade(int grade); // -1 what is no equipment
    void ClickBundleDelete();

    // --- Answers
    void BuyResult(); // the bag has changed
    void SellResult();
    OwnRequests Asked;

    Ref<SceneObject> TitleContainer; // has the bar with the money while it is open
    Ref<RectTransform> SpineCon;     // the NPC stands there
    Ref<::InnerDetailUIContainer> InnerDetailUIContainer;
    Ref<Text> Text_Title, Text_TaxRate, Text_BuyOrSell, Text_Coin, Text_Weight, Text_DealBtn, Text_Mode;
    Ref<Image> Image_Coin, Weight_Fill, Button_Deal;
    List<Ref<SceneObject>> Image_Tab, Image_InvenTab;
    List<Ref<SceneObject>> ShopList; // with rows, and with cells
    List<Ref<::NpcShopListItem>> NpcShopListItem_List;
    List<Ref<NpcShopCell>> NpcShopListItem_Inven;
    List<Ref<::InvenListItem>> InvenListItem_List;
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem_List;
    Ref<SceneObject> Image_ShopSelected, Image_ItemSelected; // move onto what is chosen
    Ref<SceneObject> DealContainer, BundleDeleteBg;          // one of them shows
    Ref<Image> Button_Type1_BundleDelete;
    List<Ref<SceneObject>> Image_Checkmark_Grade;
    List<Ref<Text>> Text_BundleDelete_Grade;
    Ref<Text> Text_BundleSum;       // what the ticked things bring
    Ref<SceneObject> Button_Bundle; // leads there

    NpcShopUIContainer();

private:
    using Goods = _TextData_NPCShopInfo_New;
    using Row = _TextData_ItemInfo_New;
    static const Goods* GoodsOf(int index);
    const Row* ItemOf(const DealItem& deal) const;

    void ShowItems(InvenListType type);
    void ClickGoods(const Ref<::NpcShopListItem>& row);
    void ClickCell(const Ref<::InvenListItem>& cell);
    void Choose(int goods, uint64_t unique); // one of them, the other is 0; or nothing
    void ForgetGoods() { Choose(0, Selected_Unique); }
    void ForgetThing() { Choose(Selected_Index, 0); }
    void ChangeShopState(bool buys);            // a change empties the deal
    int InDeal(int goods) const;                // how many of them are to be bought
    int PlacesTaken() const;                    // of the bag, with those that the deal needs
    void StageGoods(int count);                 // into the deal, which buys them
    bool IsPaidAlike(const Goods& goods) const; // in the same money as the others there
    void StageItem(int count);                  // into the deal, which sells it
    void ShowDeal();                            // and all that follows from it
    void ShowWeight();
    void CoverOffered(); // what is wholly in the deal can't be offered again
    void ShowLimits();
    template <typename Rows>
    void FillGoods(Rows& rows, const List<const Goods*>& shown);
    void ShowName(const Ref<ItemIcon>& icon);
    List<const Goods*> GoodsOn(ShopTab tab) const; // of this NPC
    void Buy(const List<DealItem>& wanted);
    void Sell(const List<DealItem>& offered);
    void SellIfSure(const List<DealItem>& offered, const char* warningKey); // of dear things he is asked once more
    List<DealItem> Ticked() const;
    void ShowTicks(); // and what they bring
    void SetBundleDeleteState(bool on);
    Routine AskAgain(std::string question, List<DealItem> offered);

    int OpenNpcIndex = 0;
    ShopTab CurShopTab = AllGoods;
    InvenListType InvenType{};
    bool bBuy = true;                // what the deal does; else it sells
    bool bBundleDeleteState = false; // many things are ticked, to be sold at once
    bool bShopListInven = false;     // goods are shown as cells, not as rows

    // What is chosen. A press on a place of the deal chooses what lies there, too, so that more can be added.
    int Selected_Index = 0;       // goods; 0 none
    uint64_t Selected_Unique = 0; // a thing of the bag; 0 none
    int Selected_DealArr = -1;    // that place; -1 none
    List<DealItem> DealItemList;
    int64_t Coin = 0;     // what the deal costs or brings
    int AdjustWeight = 0; // what the bag will weigh more
    ItemTicks ticks;      // on what is sold together
    NpcPortraits Portraits;
};
