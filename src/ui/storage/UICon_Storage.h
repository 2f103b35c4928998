// The storage beside the inventory. The player gathers items in a deal, which goes one way only, and which the server
// does as a whole once he has confirmed it. Instead he can tick whole stacks in the grids, or put in with one press
// everything of which the storage already has some.
#pragma once

#include "engine/EnumMember.h"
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

// A side of the window. Whatever is moved goes to the other side, so the side that it leaves tells which way.
enum class enum_StorageAllModeType : int32_t { None = 0, Inven = 1, Storage = 2 };
EnumMembers MembersOf(enum_StorageAllModeType);

class UICon_Storage : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Items = Dictionary<uint64_t, Item>;
    using Side = enum_StorageAllModeType;

    using UICon::Open;
    void Open(int index); // index: the NPC who keeps the storage; 0 from afar
    void Close() override;

    // --- After news of the items, the places or the weight
    void UpdateUI();       // shows all anew, with the deal (UICon_Storage.cpp)
    void InventoryReset(); // fills both grids anew (UICon_Storage_Grids.cpp)
    void SlotNumUpdate();  // how many places the storage has, and which buttons that leaves (UICon_Storage_Grids.cpp)
    void SetWeight();      // what the bag will weigh after the deal (UICon_Storage_Deal.cpp)

    // --- The two grids (UICon_Storage_Grids.cpp)
    static constexpr int EveryKind = -1; // of items, beside the numbers of _TextData_ItemInfo_New::TabInBag
    void ClickMainTab(int tab);          // lists this kind of what is stored
    void ClickInvenMainTab(int iTab);    // the same of the inventory
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    // true: the player ticks whole stacks of the inventory; false: no longer. A new deal begins, which puts in.
    void ClickAllInvenMode(bool bOnOff);
    void ClickAllStorageMode(bool bOnOff); // the same for the storage, with a deal that takes out
    void Click_SlotAdd(int iType);         // iType: a CP_Increace_Inventory::Where

    // --- The deal (UICon_Storage_Deal.cpp)
    void ChangeStorageState(Side from); // the deal takes items from there; one from the other side is emptied
    // Adds so many of an item to the deal. `index` is always 0: this has the form that the same button needs in stores.
    void DeadItemAdd(int count, int index, uint64_t unique);
    void ClickDealItem(int ListArrNum); // takes it out of the deal
    void DealContainerInit();           // empties the deal
    // Frames a row of the deal, which scrolls into view. A change of the deal takes the frame off.
    void DealSelected(int ListArrNum);
    void NoneSelected();
    List<DealItem> DealItemList;

    // --- Requests and their answers (UICon_Storage_Trades.cpp)
    void ClickStorageProcess(); // asks whether to move what is gathered or ticked
    void ClickBulk(Side from);  // opens a window to choose whole kinds and ranks
    void ClickAutoInput();      // asks whether to put in everything of which the storage has some
    void ClickConfirmAutoInput(bool confirm);
    void Click_StorageSort();
    void Storage_Single(const Item& item, int qtx, Side from); // moves some of one stack
    // The answers about many stacks and about one. iResult: 0 or why not; iType: bits of StorageMove. ItemInfo: what
    // the storage holds after something was put in; for one stack, that where it has gone, as it is now.
    void WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> ItemInfo);
    void WarehouseTradeResult(int iResult, int iType, const ItemInfo_New& ItemInfo);

    // --- Parts of the layout: the keeper, or what stands in his place when the storage is open from afar
    Ref<RectTransform> SpineCon;
    Ref<SceneObject> Afar;

    // --- The grid of the storage, with its tabs and the marks of the chosen one
    Ref<InfinitScroll> _infinitScroll;
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Obj_MainTab;
    Ref<Text> Text_SlotNum;
    Ref<SceneObject> _ButtonStorageSlotAdd;

    // --- That of the inventory
    Ref<InfinitScroll> _InvenScroll;
    List<Ref<Text>> _Text_MainTab;
    List<Ref<SceneObject>> _MainTabSelected;
    Ref<Text> _Text_InvenWeight, _Text_InvenCnt;
    Ref<Image> _Image_InvenWeight;
    Ref<SceneObject> _ButtonInvenSlotAdd;

    // --- What ticking needs
    Ref<SceneObject> CheckBoxTemplate;
    Ref<SceneObject> _MainCon, _InvenCon, _StorageCon, _AllSellLock_Obj, _Image_AllSellLock;
    // Boxes with a button.
    Ref<SceneObject> _Button_StorageBack, _Button_Sort;      // below the storage: begin to tick there, and sort it
    Ref<SceneObject> _Button_AllBack, _Button_AllBackCancel; // in their place: take out what is ticked, or cancel
    Ref<SceneObject> _Button_AllBundle, _Button_AutoStorage; // below the inventory: begin to tick; ClickAutoInput
    Ref<SceneObject> _Button_AllStorage, _Button_AllCancel;  // in their place: put in what is ticked, or cancel

    // --- The deal
    List<Ref<::NpcShopDealListItem>> NpcShopDealListItem; // the rows that show it
    Ref<ScrollView> ScrollRect_Deal;
    Ref<Text> _Text_DealTitle, _Text_BuyBtn, Text_Weight;
    Ref<Image> Weight_Fill;

private:
    void ShowPortrait();

    // --- The grids. They show copies of the items, with the counts that remain after the deal.
    struct Grid {
        const Items& Copies;
        List<Item>& Listed;
        int& Kind;
        const Ref<InfinitScroll>& Scroll;
        const List<Ref<Text>>& Tabs;
        const List<Ref<SceneObject>>& TabMarks;
        int Places;
    };
    Grid GridOf(Side side);
    void ItemDataReset();                // copies the items anew, after the inventory or the storage has changed
    void UpdateStorage();                // fills the grid of the storage anew
    void SetItemList(Side side);         // lists what its grid holds of the chosen kind
    Item ListedAt(int place, Side side); // null beyond the last one
    void ChooseKind(Side side, int kind);
    bool IsTicked(const Item& item, Side side) const; // in its grid, or in the window of many while that is open
    void FillCell(const Ref<ListItem_Item_S>& cell, const Item& item, Side side);
    void Tick(const Ref<ListItem_Item_S>& cell, bool on);
    void TickIn(Side side); // from now on the player ticks whole stacks there; None: no longer

    // --- The deal
    void BeginDeal(Side from);   // a new one
    const Items& Source() const; // what the player has on the side that it takes items from
    void PutIn(int count, uint64_t unique);
    void TakeOut(int count, uint64_t unique);
    void Register(DealItem deal);
    void Grow(DealItem& deal, int count);
    void ShowChange(const DealItem& deal);
    void ShowRest(const DealItem& deal);
    void ShowPlace(const DealItem& deal);
    void ClearDeal();
    void ClearPlaces();  // the rows that show it
    void RenewLeaving(); // these two renew the deal after its items have changed (UICon_Storage.cpp)
    void RenewComing();

    // --- Requests
    using Stacks = Dictionary<uint64_t, int>; // ids, and how many of each
    // The window of many, in which he chooses whole kinds and ranks. Null if it isn't open for that side.
    static Ref<UICon_Confirm_TradeList> WindowOfMany(Side from);
    static void CloseWindowOfMany();
    void AskToMove(const Stacks& chosen);
    void Confirm_StorageProcess(const Stacks& chosen); // the player agrees: moves them
    void TellNothingMoves() const;
    int TradeType(Side from) const; // what requests for many stacks call it

    int OpendNpcIndex = 0;
    uint64_t Selected_ItemID = 0;
    Items _Dic_Storage, _Dic_StorageInven;          // the copies
    List<Item> listStored, listCarried;             // those of them that the grids list
    int MainTap = EveryKind, _iMainTab = EveryKind; // the kinds that the storage and the inventory list
    Side _enum_StorageAllModeType{};                // where the player ticks; None: on neither side
    List<uint64_t> Ticked;                          // the ids of the ticked stacks
    Side dealsFrom = Side::Storage;                 // where the deal takes items from
    int AdjustWeight = 0;                           // how much heavier the deal makes the bag
    // What the server is asked to move, as the answers don't say it.
    Stacks asked;
    std::pair<uint64_t, int> askedAlone;
    NpcPortraits Portraits;
};
