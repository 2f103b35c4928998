// The inventory: a grid with one cell for each place that the player owns, in four tabs. It shows the items of the game
// state but never changes them: it sends requests, and the server's answers refresh it. Here the player also chooses
// many items at once, to delete them, to take them apart or to give them to the clan's armory (ArmoryGifts). Other
// windows, such as the market, contain an inventory of their own; they set the four functions below to replace a part
// of what it does.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/UICon.h"
#include "ui/inventory/ArmoryGifts.h"

class Image;
class InfinitScroll;
class InvenCon_Equip;
class ItemLiveData_New;
class ListItem_Item_S;
class RectTransform;
class Text;
class UICon_Confirm_TradeList;
enum class enum_TradeListOpenType : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// The buttons at the foot of the bag, UICon_Inven.
enum class enum_Inven_BotButton : int32_t {
    Sort = 0,
    Scrap = 1,
    Delete = 2,
    Sell_Buddle = 3,
    Storage_Bundle = 4,
    GuildArmory = 5,
    Null = 6
};

// Functions with which a window that contains an inventory replaces a part of what the inventory does.
// Lists the items of this tab, by their unique ids.
using Delegata_Inven_SetItemList = std::function<List<uint64_t>(int tab)>;
// Fills a cell with this item; 0: with none.
using Delegata_Inven_SetLisetItem = std::function<void(const Ref<ListItem_Item_S>& cell, uint64_t unique)>;
// The player has pressed a cell with an item.
using Delegata_Inven_ClickListItem = std::function<void(const Ref<ListItem_Item_S>& Listitem)>;
// True if the item can't be chosen.
using Delegate_Inven_IsNeedBlur = std::function<bool(const std::shared_ptr<ItemLiveData_New>& Livedata)>;

class UICon_Inven : public UICon, public ArmoryGifts {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Selection = Dictionary<Item, int>; // how many of each item

    // --- Opening and closing (UICon_Inven.cpp)
    void OpenOrClose();
    void Initialized(); // fills the grid anew, in the first tab; windows that contain an inventory call it
    void OpenSound() override;
    void Close() override;
    void ClickClose() { Close(); }

    // --- What it shows (UICon_Inven_Items.cpp)
    enum Tab { All }; // tab 0 shows all items; then there is a tab for each enum_Item_EquipType, in that order
    void ClickMainTab(int tab) { ClickMainTab(tab, CloseDetails); }
    enum TabChange { CloseDetails, KeepDetails };
    void ClickMainTab(int tab, TabChange change);
    // With IsScrollUpdate the list is made anew and begins at the top. Otherwise an item that is gone leaves its cell
    // empty for a moment.
    void UpdateInventory(bool IsScrollUpdate);
    void SetItemList(int tab, bool IsScrollUpdate);
    List<uint64_t> ItemsOf(int tab) const; // in the order of the bag
    void CloseGaps();                      // the other items move up to where items are gone
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ListItemToNull(const Ref<ListItem_Item_S>& _listItem); // empties the cell
    void SetBadge(const Ref<ListItem_Item_S>& _listitem); // the mark on new things, and on equipment for empty places
    void mainTapBadgeCheck();                             // marks the tabs that contain new items
    void ShowRestsOfLife();                               // writes on all cells how long items that expire still last

    // --- Choosing an item (UICon_Inven_Items.cpp)
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void DeSelect();

    // --- Places, weight, order, the remote storage (UICon_Inven.cpp)
    void SlotNumUpdate();
    void WeightUpdate();
    void OpenSlotAdd();
    void SetAddInvenBtn(); // called when the number of places has changed
    void SetSlotAddbuttonOnOff();
    void SortClick();
    void UpdateRemote();
    void ClickRemoteStorage();

    // --- What it is open for (UICon_Inven_Uses.cpp)
    void Init(); // finds the buttons below the grid
    // Arranges the window for a purpose. The player's own bag, Inventory, has buttons and his equipment beside it; a
    // window that contains an inventory would say something else and have neither, but none does so far.
    void SetRectTransform(enum_UICon_Item_DetailOpenType enum_UICon_Item_DetailOpenType);
    void BotButtnSet(enum_Inven_BotButton enum_Inven_BotButton); // lights up this button, and no other
    void UseButtonContainer(bool bIsUse);                        // shows or hides the buttons below the grid
    void OpenEquipMent(); // opens the window with the character's equipment beside the grid
    void CloseEquipMent();
    // For layouts that have the equipment inside the bag: another set is worn, or the character looks different.
    void PerSetChg();
    void EquipSpineUpdate();

    // --- Items that can't be chosen now are covered, chosen ones ticked (UICon_Inven_Uses.cpp)
    // True if the item can't be chosen; a window that contains an inventory can have its own rule.
    bool IsNeedBlur(const Item& Livedata);
    void ListItem_Blur_Check(const Ref<ListItem_Item_S>& _listItem);
    void BlurOff();                                         // uncovers all cells
    static bool IsNeedTradeCon_Check(const Item& Livedata); // true if the item is in the list for many items
    static void ListItem_TradeCon_CheckObj_Check(const Ref<ListItem_Item_S>& _listItem);

    // --- Deleting and taking apart many at once (UICon_Inven_Bulk.cpp)
    void ClickDelete();
    void ClickScrap();
    void DeleteConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue);
    void ScrapConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue);
    // Shows what came out: items, whether each is bound, and how many of each.
    void ScrapResult(const List<int>& AddItemIndex, const List<bool>& AddItemBoundType, const List<int>& AddItemCount);
    // Lets the player gather items for that action in the list beside the bag. `button` is the one that lights up
    // meanwhile, `confirmed` gets the choice.
    using BulkConfirmed = void (UICon_Inven::*)(bool bConfirm, const Selection& chosen);
    void SetUpBulk(UICon_Confirm_TradeList& bulk, enum_TradeListOpenType type, enum_Inven_BotButton button,
                   BulkConfirmed confirmed);
    void TradeConClose(); // called when that list has closed
    // Those of the chosen items that the player still has, in two lists as requests need them.
    struct OwnedCounts {
        std::vector<uint64_t> Uniques;
        std::vector<int> Counts;
        int64_t Total = 0;
    };
    static OwnedCounts StillOwned(const Selection& chosen);

    Ref<RectTransform> _Rect_Equip_Ment; // where the equipment window stands
    Ref<InvenCon_Equip> invenCon_Equip;
    List<Ref<Text>> Text_MainTab; // all, equipment, things to use, others
    List<Ref<SceneObject>> Text_MainTab_Badge, MainTabSelected;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<Text> Text_Weight, Text_SlotNum;
    Ref<Image> Image_InvenWeight, _Button_RemoteStorage;
    Ref<SceneObject> _Obj_ButtonSlotAdd, _Obj_ButtonClose, BotCon;
    Ref<SceneObject> BaseTr; // holds the buttons below the grid
    Dictionary<enum_Inven_BotButton, Ref<SceneObject>> Dic_enum_Button, Dic_enum_Button_Blur;

    List<uint64_t> list_ItemID; // the unique ids of the items in this tab, in their order; 0: a cell that is empty
    List<Ref<ListItem_Item_S>> list_itemList; // the cells of the grid
    uint64_t Selected_ItemID = 0;             // the chosen item; 0 none
    int MainTap = -1;                         // the open tab; -1 before the first one
    enum_UICon ListItemUICon;                 // the window that gets the presses on the cells
    enum_UICon_Item_DetailOpenType Last_enum_UICon_Item_DetailOpenType;
    // Items that were listed since the window was opened: when it closes, they no longer count as new.
    std::set<uint64_t> _list_SeenBadge;
    bool _bIsInit = false, _bRemote = false; // Init has run; the player can use the storage from here

    // Those of the window that contains this one; dropped by Close. So far that is the market. It fills the cells as
    // the bag does, so _dele_SetListItem is free for another window that doesn't.
    Delegata_Inven_SetItemList _dele_SetItemList;
    Delegata_Inven_SetLisetItem _dele_SetListItem;
    Delegata_Inven_ClickListItem _dele_ClickListItem;
    Delegate_Inven_IsNeedBlur _dele_IsNeedBlur;

    UICon_Inven();

protected:
    void Step() override { FollowHeldCell(); }
    UICon_Inven& Bag() override { return *this; }

private:
    void SizeGrid(); // makes a cell for each place that the player owns, and scrolls to the top
    void ShowRestOfLife(ListItem_Item_S& cell);
    bool HandleBulkTap(const Ref<ListItem_Item_S>& cell);
    // Opens the item's details; a second press uses the item (UseByPress).
    void OpenOrUse(const Ref<ListItem_Item_S>& cell, const Item& item);
    void ShowChosen(const Ref<ListItem_Item_S>& cell);

    void OpenBulk(enum_TradeListOpenType type, enum_Inven_BotButton button, BulkConfirmed confirmed);
    void BulkChanged();
    static void AskAbout(const char* key, const Selection& chosen, Callback<void(const OwnedCounts&)> go);
};
