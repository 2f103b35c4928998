// The store of an NPC: its goods on one side, the player's inventory on the other. What is bought or sold is gathered
// in a deal, which the server does as a whole once the player has confirmed it. A deal either buys or sells. For each
// store the server also keeps a list of what the player always wants to have, and how many; one press puts what he
// lacks into the deal.
#pragma once

#include "protocol/Shops.h"
#include "ui/framework/UICon.h"
#include "ui/npc/NpcPortraits.h"
#include "ui/shops/DealItem.h"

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
class ShopDataItemList;
class Skeleton;
class Text;
class _TextData_ItemInfo_New;
class _TextData_NPCShopInfo_New;
struct ChosenBeside;

class UICon_Store : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Counts = Dictionary<int, int>; // how many of each goods; the key is their row in TextData_NPCShopInfo

    // --- Its life (UICon_Store.cpp)
    using UICon::Open;
    void Open(int npcIndex, uint32_t npcFUnique);
    void Close() override;
    void ReOpen();                // opens the store anew after half a second, when the list has been filled
    void UpdateInfo(bool bReset); // bReset: the player's items have changed too
    void TaxUpdate();
    void MoneyUpdate(); // he may be able to pay more now, or less, in whatever the store takes
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- The deal (UICon_Store_Deal.cpp)
    void ChangeShopState(bool buys); // switching between buying and selling empties the deal
    // A deal that buys adds `goods`, one that sells the item `unique`.
    void DeadItemAdd(int count, int goods, uint64_t unique);
    void ClickDealItem(int ListArrNum); // takes this entry out of the deal
    void DealContainerInit();           // empties the deal
    void BuyOrSell();                   // asks the player to confirm the deal
    void ConfirmRecive_BuyOrSell(bool confirm);
    void SetCoin();   // shows what the deal costs or brings, and its weight
    void SetWeight(); // shows how heavy the deal makes the bag

    // --- Many at once (UICon_Store_Bulk.cpp)
    void ClickBulk(bool buys);        // opens a window to choose whole kinds and ranks
    void ClickBuy(int id, int count); // buys at once, without the deal

    // --- Buying (UICon_Store_Buying.cpp)
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_Store>& row); // shows the item's details; a second press adds it to the deal
    void ClickShotListItem(const Ref<ListItem_Store>& row); // the row's own button, which adds to the deal at once
    // Adds these goods to the deal; asks for a number first if he can buy several.
    void ClickShopItem(int npcShopInfoIndex);
    void Buy_AllResult();     // the server has sold everything that was requested
    void Buy_OneItemResult(); // the server has sold a single item

    // --- The inventory, and selling from it (UICon_Store_Selling.cpp)
    void InventoryReset();
    static constexpr int AllKinds = -1;
    void ClickInvenMainTab(int iTab); // AllKinds, or an enum_Item_EquipType
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    // true: the player ticks items, and sells them in whole stacks. Both ways this empties the deal and turns the store
    // to selling.
    void ClickAllSellMode(bool bOnOff);
    void Process_SellOneItem(bool isAnySold); // takes the server's answer to any sale
    void ClickSlotAdd();

    // --- The list of what is always bought (UICon_Store_AutoBuy.cpp)
    // IsFirstTime: changes that the player hasn't saved give way to this list.
    void SetAutoShopIndex(std::span<const int> AutoShopIndex, std::span<const int> AutoShopValue, bool IsFirstTime);
    void ClickAutoBuySetting();
    void AutoShopValueChange(int Shopindex, int Value);    // the player wants that many of these goods
    void SetAutoShopList();                                // sends the edited list to the server
    void ChangeAutoShopList(int i32Result);                // its answer; 0: the list is saved
    void ClickAutoBuyList();                               // fills the deal with the goods on the list
    void AutoBuyReset();                                   // sets all counts to 0, still unsaved
    void ClickListItem(const Ref<ListItem_AutoShop>& row); // shows the item's details
    // The highest count that the player may set for these goods.
    int CalculateMaxBuyCount(const _TextData_NPCShopInfo_New& shopInfo);

    // --- The NPC
    int OpenNpcIndex = 0;
    uint32_t OpenNpcFieldUnique = 0;
    // As in the row of the store's first goods: what it buys from the player, and which money it takes.
    int _iShopType = 0, _iPriceType = 0, _iPriceIndex = 0;
    Ref<RectTransform> SpineCon;

    // --- Its goods
    List<int> Lst_ShopIndex;
    Ref<InfinitScroll> _infinitScroll_Shop;
    int Selected_List = -1, _iShopIndex = 0; // the chosen row (-1: none), and the row's goods
    Ref<SceneObject> _Obj_SelectedList;      // the frame of the chosen row
    Ref<Image> _Image_Coin;
    Ref<Text> _Text_Tax;
    Ref<SceneObject> Store_ItemList, Store_AutoBuySet; // only one of the two is shown

    // --- The deal
    bool bBuy = true;
    List<DealItem> DealItemList;
    List<ItemShopBuy> Arr_itemShopBuy; // what the store was last asked for: the deal, or a single kind of goods
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem; // the rows that show it
    Ref<ScrollView> ScrollRect_Deal;
    Ref<Text> _Text_DealTitle, _Text_BuyBtn, Text_Coin, Text_Weight;
    Ref<Image> Weight_Fill;
    Ref<Button> _Btn_Reset, _Btn_Deal;
    int64_t Coin = 0;     // what the deal costs or brings
    int AdjustWeight = 0; // how much heavier the deal makes the bag

    // --- The inventory. The copied items have the counts that remain after the deal.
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
    Dictionary<uint64_t, Item> _Dic_AllSell; // the stacks that are ticked
    Ref<SceneObject> _Image_AllSellLock, _Button_AllSellBundle, _Button_AllSellBuy, _Button_AllSellCancel;
    Ref<SceneObject> CheckBoxTemplate;

    // --- What is always bought
    List<int> Lst_AutoShopIndex;                              // the goods that may be on the list
    Counts _Dic_AutoShopIndex, _Dic_ReadyChangeAutoShopIndex; // the saved counts, and those being edited
    Ref<InfinitScroll> _infinitScroll_AutoShop;
    Ref<Button> _Button_AutoBuy, _Button_AutoSetting;

protected:
    void Created() override;

private:
    static constexpr int ShopRows = 0, AutoRows = 1, Cells = 2; // which list a row belongs to (InfinitScroll::Type)

    void SetShopList();
    void SetHeader();
    void ShowTax();
    void ShowSpecialCoin();
    void ShowGoods(int position, const Ref<ListItem_Store>& row);
    Routine OpenAgain(int npcIndex, uint32_t npcFUnique);
    void FindSpineObj(int npcIndex);
    Routine TalkThenIdle(Ref<Skeleton> figure, float seconds);

    static DealItem Purchase(const _TextData_NPCShopInfo_New& goods, int count);
    // The list in the window for buying many at once; null while that window is closed.
    static std::shared_ptr<ShopDataItemList> ChosenGoods();
    static List<DealItem> DealsInGoods(const Counts& counts);
    static List<DealItem> ChosenItems(const Dictionary<uint64_t, int>& counts); // by the unique of the player's item
    static const _TextData_NPCShopInfo_New* GoodsOf(const DealItem& deal);      // null for the player's own items
    static const _TextData_ItemInfo_New* ItemOf(const DealItem& deal);
    void ClearDeal();
    void RenewDeal(); // builds the deal anew with what can still be bought or sold
    // Draws the deal, its price, its weight and what remains in the bag. Whatever changes the deal ends with this.
    void ShowDeal();
    void SetDealListItem(const DealItem& deal);
    void ScrollTo(int place); // a place in the deal
    void ResetButtonCheck();
    std::string ReasonNotToBuy() const;
    void Buy(const List<DealItem>& deals); // asks the server for goods, once they are paid
    void Sell(const List<DealItem>& offered);
    List<DealItem> Gathered() const;
    static std::string NamesOf(const List<DealItem>& deals);
    static std::string PriceText(const List<DealItem>& deals);
    void CloseBulk();

    void TryAddBuyItem(int count, int id); // id: the goods, as in Counts
    int CountInDeal(int id) const;
    ChosenBeside InDeal(int id) const; // what the deal already takes, when more of these goods are added
    // How many more he can pay, and how many more he can carry, besides what the deal already holds.
    int GetDealMaxMoney(const _TextData_NPCShopInfo_New& goods) const;
    int GetDealMaxWeight(const _TextData_ItemInfo_New* item) const;
    // What the deal already takes of his money and of what he can carry. A deal that sells is emptied before he buys.
    int64_t SpentInDeal() const { return bBuy ? Coin : 0; }
    int WeightInDeal() const { return bBuy ? AdjustWeight : 0; }

    void CopyInventory();
    void FillCell(int position, const Ref<ListItem_Item_S>& cell);
    void Tick(const Ref<ListItem_Item_S>& cell, bool on);
    void UntickAll();
    void RenewTicks();
    bool TakesKind(const Item& item) const; // whether this store buys such things at all
    bool CanSell(const Item& item) const;   // the same, and it is neither worn nor locked
    void TryAddSellItem(int count, uint64_t unique);
    void DealAddActiveCheck(uint64_t unique, int count);
    void DealRemoveActiveCheck(uint64_t unique);

    void BuildAutoShop();
    Counts _Dic_CurCanBuy_AutoShopIndex() const; // what he always wants here: the saved counts without those that are 0
    void SetAutoBuyButton();
    void FillAutoShop(int position, const Ref<ListItem_AutoShop>& row);
    void ShowPanel(bool goods);

    NpcPortraits Portraits;
    RunningRoutine _IE_ReOpen, _NPCTalkDelayCo;
};
