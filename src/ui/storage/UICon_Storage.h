// The storage beside the inventory. The player gathers items in a deal, which goes one way only, and which the server
// does as a whole once he has confirmed it. Instead he can tick whole stacks in the grids, or put in with one press
// everything of which the storage already has some.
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
class UICon_Confirm_TradeList;
struct ItemInfo_New;

// A side of the window. None: the player ticks whole stacks on neither.
enum class enum_StorageAllModeType : int32_t { None = 0, Inven = 1, Storage = 2 };

class UICon_Storage : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Items = Dictionary<uint64_t, Item>;
    // What the player chooses on one side goes to the other, so all that is private here tells by a side which way
    // items go. Layouts and the server say it by a StorageMove.
    using Side = enum_StorageAllModeType;

    // --- Its life (UICon_Storage.cpp)
    using UICon::Open;
    void Open(int index); // index: the NPC who keeps the storage; 0 from afar
    void Close() override;
    void UpdateUI();      // after the inventory has changed
    void ItemDataReset(); // copies the items anew, after the inventory or the storage has changed

    // --- The two grids (UICon_Storage_Grids.cpp)
    void UpdateStorage();             // fills the grid of the storage anew
    void SlotNumUpdate();             // how many places the storage has, and which buttons that leaves
    void InventoryReset();            // fills both grids anew
    void ClickMainTab(int tab);       // chooses MainTap
    void ClickInvenMainTab(int iTab); // chooses _iMainTab
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    // true: the player ticks whole stacks of the inventory; false: no longer. A new deal begins, which puts in.
    void ClickAllInvenMode(bool bOnOff);
    void ClickAllStorageMode(bool bOnOff); // the same for the storage, with a deal that takes out
    void Click_SlotAdd(int iType);         // iType: a CP_Increace_Inventory::Where

    // --- The deal (UICon_Storage_Deal.cpp)
    void ChangeStorageState(bool isLeaving); // true: the deal takes items out; false: it puts them in
    // Adds so many of an item to the deal. `index` is always 0: this has the form that the same button needs in stores.
    void DeadItemAdd(int count, int index, uint64_t unique);
    void ClickDealItem(int ListArrNum); // takes it out of the deal
    void DealContainerInit();           // empties the deal
    void SetWeight();

    // --- Requests and their answers (UICon_Storage_Trades.cpp)
    using Stacks = Dictionary<uint64_t, int>; // ids, and how many of each
    void ClickStorageProcess();               // asks whether to move what is gathered or ticked
    void ClickBulk(int way);                  // a StorageMove; opens a window to choose whole kinds and ranks
    void ClickMoveTicked();                   // lists the ticked stacks in that window, to move them
    void Confirm_StorageProcess(bool confirm, const Stacks& chosen); // the answer: moves them
    void ClickAutoInput(); // asks whether to put in everything of which the storage has some
    void ClickConfirmAutoInput(bool confirm);
    void Click_StorageSort();
    // The answer about many stacks. iResult: 0 or why not; iType: bits of StorageMove; ItemInfo: what the storage holds
    // after something was put in.
    void WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> ItemInfo);
    // Moves some of one stack; type: StorageMove::PutsIn or TakesOut.
    void Storage_Single(const Item& item, int qtx, int type);
    // The answer to that. ItemInfo: the stack where it has gone, as it is now.
    void WarehouseTradeResult(int iResult, int iType, const ItemInfo_New& ItemInfo);

    int OpendNpcIndex = 0;
    Ref<RectTransform> SpineCon;
    Ref<SceneObject> Afar; // in place of the NPC when the storage is open from afar

    // --- The grids. They show copies of the items, with the counts that remain after the deal. Their tabs have the
    // numbers of their kinds, see _TextData_ItemInfo_New::TabInBag, and the first shows all of them.
    static constexpr int EveryKind = -1;
    Items _Dic_Storage, _Dic_StorageInven;
    // What each of them lists: those of the inventory, and the ids of those in the storage.
    List<Item> _List_Inven;
    List<uint64_t> list_ItemID;
    uint64_t Selected_ItemID = 0;

    // --- That of the storage
    Ref<InfinitScroll> _infinitScroll;
    int MainTap = EveryKind;            // the kind that it shows
    List<Ref<Text>> Text_MainTab;       // the tabs
    List<Ref<SceneObject>> Obj_MainTab; // the marks of the chosen one
    Ref<Text> Text_SlotNum;
    Ref<SceneObject> _ButtonStorageSlotAdd;

    // --- That of the inventory
    Ref<InfinitScroll> _InvenScroll;
    int _iMainTab = EveryKind; // the kind that it shows
    List<Ref<Text>> _Text_MainTab;
    List<Ref<SceneObject>> _MainTabSelected;
    Ref<Text> _Text_InvenWeight, _Text_InvenCnt;
    Ref<Image> _Image_InvenWeight;
    Ref<SceneObject> _ButtonInvenSlotAdd;

    // --- Ticking
    Side _enum_StorageAllModeType{}; // where the player ticks; None: on neither side
    List<uint64_t> Ticked;           // the ids of the ticked stacks
    Ref<SceneObject> CheckBoxTemplate;
    Ref<SceneObject> _MainCon, _InvenCon, _StorageCon, _AllSellLock_Obj, _Image_AllSellLock;
    Ref<SceneObject> TickHint; // hidden while the window of many lies over it
    // Boxes with a button. Some of the buttons are dark while nothing is stored, and stand behind their boxes here.
    Ref<SceneObject> _Button_StorageBack, _Button_Sort; // below the storage: begin to tick there, and sort it
    Ref<Image> Button_TickStored, Button_SortStored;
    Ref<SceneObject> _Button_AllBack, _Button_AllBackCancel; // in their place: take out what is ticked, or cancel
    Ref<SceneObject> _Button_AllBundle, _Button_AutoStorage; // below the inventory: begin to tick; ClickAutoInput
    Ref<Image> Button_StoreAlike;
    Ref<SceneObject> _Button_AllStorage, _Button_AllCancel; // in their place: put in what is ticked, or cancel
    Ref<Image> Button_BulkOut;                              // above the deal, without a box

    // --- The deal
    bool bStorage = true; // true: its items leave the storage
    List<DealItem> DealItemList;
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem; // the rows that show it
    Ref<ScrollView> ScrollRect_Deal;
    Ref<Image> Button_Empty;
    Ref<Text> _Text_DealTitle, _Text_BuyBtn, Text_Weight;
    Ref<Image> Weight_Fill;
    int AdjustWeight = 0; // how much heavier the deal makes the bag

private:
    void ShowPortrait();
    struct Grid {
        const Items& Copies;
        int& Kind;
        const Ref<InfinitScroll>& Scroll;
        const List<Ref<Text>>& Tabs;
        const List<Ref<SceneObject>>& TabMarks;
        int Places;
    };
    Grid GridOf(Side side);
    void SetItemList(Side side);               // lists what its grid holds of the chosen kind
    Item ListedAt(int place, Side side) const; // null beyond the last one
    void ChooseKind(Side side, int kind);
    bool IsTicked(const Item& item, Side side) const; // in its grid, or in the window of many while that is open
    void FillCell(const Ref<ListItem_Item_S>& cell, const Item& item, Side side);
    void Tick(const Ref<ListItem_Item_S>& cell, bool on);
    void TickIn(Side side); // from now on the player ticks whole stacks there; None: no longer

    void BeginDeal(Side from);   // a new one
    Side DealsFrom() const;      // the side from which the deal takes items
    const Items& Source() const; // what the player has there
    void PutIn(int count, uint64_t unique);
    void TakeOut(int count, uint64_t unique);
    void Register(DealItem deal);
    void Grow(DealItem& deal, int count);
    void ShowChange(const DealItem& deal);
    void ShowRest(const DealItem& deal);
    void ShowPlace(const DealItem& deal);
    void ClearDeal();
    void RenewLeaving(); // these two renew the deal after its items have changed
    void RenewComing();

    // The window of many, in which he chooses whole kinds and ranks. Null if it isn't open for that side.
    static Ref<UICon_Confirm_TradeList> WindowOfMany(Side from);
    static void CloseWindowOfMany();
    void AskToMove(const Stacks& chosen);
    void TellNothingMoves() const;
    int TradeType(Side from) const; // what requests call it

    // What the server is asked to move, as the answers don't say it.
    Stacks asked;
    std::pair<uint64_t, int> askedAlone;
    NpcPortraits Portraits;
};
