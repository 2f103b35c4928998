// The storage beside the inventory. What is to move lies in a deal first, which goes one way and which the server does
// as a whole once the player has confirmed it. Whole stacks can be ticked in the grids instead, and everything of which
// the storage has some already goes there with one press.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/npc/NpcPortraits.h"
#include "ui/shops/DealItem.h"

#include <span>

class Image;
class InfinitScroll;
class ItemLiveData_New;
class ListItem_Item_S;
class NpcShopDealListItem;
class RectTransform;
class ScrollView;
class Text;
enum class enum_StorageAllModeType : int32_t;
struct ItemInfo_New;

class UICon_Storage : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Items = Dictionary<uint64_t, Item>;

    // --- Its life (UICon_Storage.cpp)
    using UICon::Open;
    void Open(int index); // the NPC who keeps it; 0 is from afar
    void Close() override;
    void UpdateUI();      // after the inventory has changed
    void ItemDataReset(); // after either has

    // --- The two grids (UICon_Storage_Grids.cpp)
    void UpdateStorage(bool IsScrollUpdate); // true: it has got more places
    void SlotNumUpdate();
    void InventoryReset();            // fills both anew
    void ClickMainTab(int tab);       // of the storage: 0 all, else a kind of item and one
    void ClickInvenMainTab(int iTab); // EveryKind, else a kind of item
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickAllInvenMode(bool bOnOff); // whole stacks are ticked
    void ClickAllStorageMode(bool bOnOff);
    void Click_SlotAdd(int iType); // a CP_Increace_Inventory::Where

    // --- The deal (UICon_Storage_Deal.cpp)
    void ChangeStorageState(bool bState);                    // false: what is gathered will be put in
    void DeadItemAdd(int count, int index, uint64_t unique); // gathers so many; only shops read the index
    void ClickDealItem(int ListArrNum);                      // takes it out of the deal
    void DealContainerInit();                                // empties it
    void SetWeight();

    // --- Requests and their answers (UICon_Storage_Trades.cpp)
    void ClickStorageProcess();     // asks whether to move what is gathered or ticked
    void ClickBulk(bool isLeaving); // chooses whole kinds and ranks in a window of their own
    void ClickMoveTicked();         // shows there what the ticked stacks weigh, and moves them
    void Confirm_StorageProcess(bool confirm);
    void ClickAutoInput();
    void ClickConfirmAutoInput(bool confirm);
    void Click_StorageSort();
    void WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> ItemInfo); // of many stacks
    void Storage_Single(const Item& item, int qtx, int type); // some of one stack; StorageMove::PutsIn or TakesOut
    void WarehouseTradeResult(int iResult, int iType, const ItemInfo_New& ItemInfo); // its answer

    int OpendNpcIndex = 0;
    Ref<RectTransform> SpineCon;
    Ref<SceneObject> Afar; // stands where nobody does

    // --- The grids. They show copies, which hold what the deal leaves.
    Items _Dic_Storage, _Dic_StorageInven;
    List<Item> _List_Inven;     // what the tab of the inventory lists
    List<uint64_t> list_ItemID; // and that of the storage, by uniques
    Ref<InfinitScroll> _infinitScroll, _InvenScroll;
    static constexpr int EveryKind = -1;
    int MainTap = 0;                                      // the tab of the storage: the first is for every kind
    int _iMainTab = EveryKind;                            // the kind that the inventory lists
    List<Ref<Text>> Text_MainTab, _Text_MainTab;          // tabs of the storage; of the inventory
    List<Ref<SceneObject>> Obj_MainTab, _MainTabSelected; // marks of the chosen ones, in the same way
    Ref<Text> _Text_InvenWeight, _Text_InvenCnt, Text_SlotNum;
    Ref<Image> _Image_InvenWeight;
    Ref<SceneObject> _ButtonInvenSlotAdd, _ButtonStorageSlotAdd;
    uint64_t Selected_ItemID = 0;

    // --- Ticking
    enum_StorageAllModeType _enum_StorageAllModeType{};
    List<uint64_t> Ticked; // the ticked ones
    Ref<SceneObject> CheckBoxTemplate;
    Ref<SceneObject> _MainCon, _InvenCon, _StorageCon, _AllSellLock_Obj, _Image_AllSellLock;
    Ref<Image> Button_BackAll, Button_SortStored; // dark while nothing is stored
    Ref<SceneObject> _Button_StorageBack, _Button_Sort, _Button_AllBack, _Button_AllBackCancel;
    Ref<SceneObject> _Button_AllBundle, _Button_AutoStorage, _Button_AllStorage, _Button_AllCancel;

    // --- The deal
    bool bStorage = true; // its things leave the storage
    List<DealItem> DealItemList;
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem; // its places
    Ref<ScrollView> ScrollRect_Deal;
    Ref<Image> Button_Empty;
    Ref<Text> _Text_DealTitle, _Text_BuyBtn, Text_Weight;
    Ref<Image> Weight_Fill;
    int AdjustWeight = 0; // what the bag will weigh more

private:
    void ShowPortrait();
    void ListInventory();
    void SetItemList(bool IsScrollUpdate); // of the storage
    void FillCell(const Ref<ListItem_Item_S>& cell, const Item& item, bool isStored);
    void Tick(const Ref<ListItem_Item_S>& cell, bool on);
    void SetAllMode(enum_StorageAllModeType pane, bool on);

    // Where the things of the deal are now, and the copies of that side.
    const Items& Source() const;
    Items& Copies() { return bStorage ? _Dic_Storage : _Dic_StorageInven; }
    void PutIn(int count, uint64_t unique);
    void TakeOut(int count, uint64_t unique);
    void Register(DealItem deal);
    void Grow(DealItem& deal, int count);
    void ShowChange(const DealItem& deal);
    void ShowRest(const DealItem& deal);
    void ShowPlace(const DealItem& deal);
    void ClearDeal();
    void RenewLeaving(); // the deal, after the things themselves have changed
    void RenewComing();

    List<DealItem> Moving() const; // what the player has chosen: in the window of many, by ticks, or in the deal
    List<DealItem> StacksOf(const Dictionary<uint64_t, int>& counts) const;
    List<DealItem> WholeStacksOf(const List<uint64_t>& uniques) const;
    void TellNothingMoves() const;
    int TradeType(bool isLeaving) const;

    List<DealItem> asked; // what the server is moving; the window can close before its answer
    DealItem askedAlone;
    NpcPortraits Portraits;
};
