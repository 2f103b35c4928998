// The store of an NPC: its goods on one side, the player's inventory on the other. What is bought or sold is gathered
// in a deal, which the server does as a whole once the player has confirmed it. A deal either buys or sells.
//
// For each store the server also keeps a list of goods with a count each, by which a deal is filled with one press.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/npc/NpcPortraits.h"
#include "ui/shops/DealItem.h"
#include "ui/shops/StoreGoods.h"

#include <span>

class Image;
class InfinitScroll;
class ItemLiveData_New;
class ListItem_AutoShop;
class ListItem_Item_S;
class ListItem_Store;
class NpcShopDealListItem;
class RectTransform;
class ScrollView;
class Skeleton;
class Text;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;
struct SP_SHOPBUY_ALL;
struct SP_ShopBuy;

class UICon_Store : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Counts = Dictionary<int, int>; // of goods, by their row in the shop

    // --- Its life (UICon_Store.cpp)
    using UICon::Open;
    void Open(int npcIndex, uint32_t npcFUnique);
    void Close() override;
    void ReOpen();                // a moment later
    void UpdateInfo(bool bReset); // after changes; true: of the owned items themselves
    void TaxUpdate();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickGoodsTab(int tab); // 0 all of its goods, else those of one kind

    // --- The deal (UICon_Store_Deal.cpp)
    void ChangeShopState(bool buys);                         // a change empties the deal
    void DeadItemAdd(int count, int goods, uint64_t unique); // of goods, or of an owned item when it sells
    void ClickDealItem(int ListArrNum);                      // takes one out
    void DealContainerInit();                                // empties it
    void BuyOrSell();                                        // asks whether to do it
    void ConfirmRecive_BuyOrSell(bool confirm);
    void SetCoin();
    void SetWeight();

    // --- Many at once (UICon_Store_Bulk.cpp)
    void ClickBulk(bool buys);        // whole kinds and ranks, in a window of their own
    void ClickSellTicked();           // shows there what the ticked stacks bring, and sells them
    void ClickBuy(int id, int count); // these without the deal
    void ClickSell(uint64_t unique, int count);

    // --- Buying (UICon_Store_Buying.cpp)
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_Store>& row);     // shows the goods; a second press buys
    void ClickShotListItem(const Ref<ListItem_Store>& row); // the row's own button: into the deal at once
    void ClickShopItem(int npcShopInfoIndex);               // the same for goods by their row in the shop
    void Buy_AllResult();                                   // the whole deal is in the bag
    void Buy_OneItemResult();                               // a single thing is

    // --- The inventory, and selling from it (UICon_Store_Selling.cpp)
    void InventoryReset();
    static constexpr int AllKinds = -1;
    void ClickInvenMainTab(int iTab); // AllKinds, or an enum_Item_EquipType
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickAllSellMode(bool bOnOff);       // items are ticked and sold in whole stacks
    void Process_SellOneItem(bool isAnySold); // the answer to any sale, also to a whole deal
    void ClickSlotAdd();

    // --- The list of what is always bought (UICon_Store_AutoBuy.cpp)
    // IsFirstTime: editing begins anew from it.
    void SetAutoShopIndex(std::span<const int> AutoShopIndex, std::span<const int> AutoShopValue, bool IsFirstTime);
    void ClickAutoBuySetting();
    void AutoShopValueChange(int Shopindex, int Value);
    void SetAutoShopList(); // saves it
    void ChangeAutoShopList(int i32Result);
    void ClickAutoBuyList(); // fills the deal with it
    void AutoBuyReset();
    void ClickListItem(const Ref<ListItem_AutoShop>& row);               // shows the goods
    int CalculateMaxBuyCount(const _TextData_NPCShopInfo_New& shopInfo); // that are sold, and can be paid and carried

    // --- The NPC
    int OpenNpcIndex = 0;
    uint32_t OpenNpcFieldUnique = 0;
    int _iShopType = 0, _iPriceType = 0, _iPriceIndex = 0; // of its first goods
    Ref<RectTransform> SpineCon;

    // --- Its goods
    List<int> Lst_ShopIndex;
    Ref<InfinitScroll> _infinitScroll_Shop;
    Ref<SceneObject> GoodsTabs; // where there are many
    List<Ref<Text>> _Text_GoodsTab;
    List<Ref<SceneObject>> _GoodsTabSelected;
    int Selected_List = -1, _iShopIndex = 0; // the chosen row, and its goods
    Ref<SceneObject> _Obj_SelectedList;      // the frame of the chosen row
    Ref<Image> _Image_Coin;
    Ref<Text> _Text_Tax;
    Ref<SceneObject> Store_ItemList, Store_AutoBuySet; // one of them shows

    // --- The deal
    bool bBuy = true;
    List<DealItem> DealItemList;
    bool IsDealAsked = false;                             // the last request was for it, not for a number of one thing
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem; // its places
    Ref<ScrollView> ScrollRect_Deal;
    Ref<Text> _Text_DealTitle, _Text_BuyBtn, Text_Coin, Text_Weight;
    Ref<Image> Weight_Fill;
    Ref<Button> _Btn_Reset, _Btn_Deal;
    int64_t Coin = 0;     // what it costs or brings
    int AdjustWeight = 0; // what the bag will weigh more

    // --- The inventory. The copies hold what the deal leaves.
    Dictionary<uint64_t, Item> _Dic_ShopInven;
    List<Item> _List_Inven;
    Ref<InfinitScroll> _InvenScroll;
    int _iMainTab = AllKinds;
    List<Ref<Text>> _Text_MainTab;
    List<Ref<SceneObject>> _MainTabSelected;
    Ref<Text> _Text_InvenWeight, _Text_InvenCnt;
    Ref<Image> _Image_InvenWeight;
    Ref<SceneObject> _ButtonInvenSlotAdd;
    uint64_t Selected_ItemID = 0;
    bool _bAllSellMode = false;
    Dictionary<uint64_t, Item> _Dic_AllSell; // the ticked ones
    Ref<SceneObject> _Image_AllSellLock, _Button_AllSellBundle, _Button_AllSellBuy, _Button_AllSellCancel;
    Ref<SceneObject> CheckBoxTemplate;

    // --- What is always bought
    List<int> Lst_AutoShopIndex;                                                           // the goods that can be
    Counts _Dic_AutoShopIndex, _Dic_AutoShopIndex_MaxValue, _Dic_ReadyChangeAutoShopIndex; // saved, most, edited
    Counts _Dic_CurCanBuy_AutoShopIndex; // the saved ones as the server last told them: what one press buys
    Ref<InfinitScroll> _infinitScroll_AutoShop;
    Ref<Button> _Button_AutoBuy, _Button_AutoSetting;

private:
    static constexpr int ShopRows = 0, AutoRows = 1, Cells = 2; // the lists

    void Init();
    void SetShopList();
    void SetGoodsTabs();
    List<int> shownGoods;               // those of the chosen tab
    List<StoreGoods::Kind> kindsOfTabs; // by tab
    int goodsTab = 0;
    void SetHeader();
    void ShowTax();
    void ShowSpecialCoin();
    void ShowGoods(int position, const Ref<ListItem_Store>& row);
    Routine OpenAgain(int npcIndex, uint32_t npcFUnique);
    void FindSpineObj(int npcIndex);
    Routine TalkThenIdle(Ref<Skeleton> figure, float seconds);

    const _TextData_NPCShopInfo_New* GoodsOf(const DealItem& deal) const; // null in a deal that sells
    const _TextData_ItemInfo_New* ItemOf(const DealItem& deal) const;
    void ClearDeal();
    void RenewDeal(); // keeps what can still be had
    void SetDealListItem(const DealItem& deal, bool scroll);
    void ScrollTo(const DealItem& deal);
    void ResetButtonCheck();
    std::string ReasonNotToBuy() const;
    List<DealItem> Gathered() const;
    int64_t PriceOfOne(const DealItem& deal) const;
    int64_t CostOf(const List<DealItem>& deals) const;
    std::string NamesOf(const List<DealItem>& deals) const;
    std::string PriceText(const List<DealItem>& deals) const;
    void CloseBulk();

    void TryAddBuyItem(int count, int id);
    void Merge(DealItem& deal, int count, int weightLeft);
    bool HasRoomFor(const _TextData_ItemInfo_New* item) const;
    static void ApplyLimitCount(DealItem& deal);
    std::string WhyNotAdd(const _TextData_NPCShopInfo_New& goods) const; // one more of them; empty when he can
    int CountInDeal(int id) const;
    int GetDealMaxMoney(const _TextData_NPCShopInfo_New& goods) const;
    int GetDealMaxWeight(const _TextData_ItemInfo_New* item) const;
    int64_t SpentInDeal() const { return bBuy ? Coin : 0; } // a deal that sells gives way to one that buys

    void CopyInventory();
    void FillCell(int position, const Ref<ListItem_Item_S>& cell);
    void Tick(const Ref<ListItem_Item_S>& cell, bool on);
    void UntickAll();
    void RenewTicks();
    bool CanSell(const Item& item) const;
    void TryAddSellItem(int count, uint64_t unique);
    void DealAddActiveCheck(uint64_t unique, int count);
    void DealRemoveActiveCheck(uint64_t unique);

    void BuildAutoShop();
    void SetCurCanBuy();
    void SetAutoBuyButton();
    void FillAutoShop(int position, const Ref<ListItem_AutoShop>& row);
    void ShowPanel(bool goods);

    bool IsInIt = false; // Init has run
    NpcPortraits Portraits;
    RunningRoutine _IE_ReOpen, _NPCTalkDelayCo;
};
