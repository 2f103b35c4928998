// The inventory: a grid with one cell for every place that the player owns, in four tabs. It shows the store of the
// game state and never changes it: requests go to the server, whose answers refresh the window.
//
// It also is where items are picked that are deleted, taken apart or given to the clan's armory many at once. Other
// windows hold an inventory of their own and put themselves in for parts of it.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/HeldRow.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ItemLiveData_New;
class ListItem_Item_S;
class RectTransform;
class Text;
class UICon_Confirm_TradeList;
class _TextData_ItemInfo_New;
enum class enum_Inven_BotButton : int32_t;
enum class enum_TradeListOpenType : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// What a window does in place of the inventory that it holds.
using Delegata_Inven_SetItemList = std::function<void(int tab, bool IsScrollUpdate)>;
using Delegata_Inven_SetLisetItem =
    std::function<void(const List<uint64_t>& list_ItemID, uint64_t Selected_ItemID, bool IsScrollUpdate,
                       const Ref<InfinitScroll>& InfinitScroll, int tab, int listArr, const Ref<ListItem>& listItem,
                       bool bData, int type)>;
using Delegata_Inven_ClickListItem = std::function<void(const Ref<ListItem_Item_S>& Listitem,
                                                        const List<uint64_t>& Lst_Unique, uint64_t Selected_ItemID)>;
using Delegate_Inven_IsNeedBlur = std::function<bool(const std::shared_ptr<ItemLiveData_New>& Livedata)>;

class UICon_Inven : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Selection = Dictionary<Item, int>; // how many of each

    // --- Its life (UICon_Inven.cpp)
    void OpenOrClose();
    void Initialized(); // fills the grid anew, in the first tab; holders of an own inventory call it
    void OpenSound() override;
    void Close() override;
    void ClickClose() { Close(); }

    // --- What it shows (UICon_Inven_Items.cpp)
    enum Tab { All }; // behind it one for each enum_Item_EquipType, in that order
    void ClickMainTab(int tab) { ClickMainTab(tab, CloseDetails); }
    enum TabChange { CloseDetails, KeepDetails };
    void ClickMainTab(int tab, TabChange change);
    // With IsScrollUpdate from the top; otherwise what is gone leaves its cell empty.
    void UpdateInventory(bool IsScrollUpdate);
    void SetItemList(int tab, bool IsScrollUpdate);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ListItemToNull(const Ref<ListItem_Item_S>& _listItem); // empties the cell
    void SetBadge(const Ref<ListItem_Item_S>& _listitem);       // marks the best of the equipment that could be worn
    void mainTapBadgeCheck();                                   // marks the tabs with new things

    // --- Choosing an item (UICon_Inven_Items.cpp)
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void DeSelect();
    // A second press on the item whose details are open does what their first button does; false when they aren't.
    static bool PressFirstDetailButton(const Item& item);

    // --- Places, weight, order, the remote storage (UICon_Inven.cpp)
    void SlotNumUpdate();
    void WeightUpdate();
    void OpenSlotAdd();
    void SetAddInvenBtn(); // after the number of places has changed
    void SetSlotAddbuttonOnOff();
    void SortClick();
    void UpdateRemote();
    void ClickRemoteStorage();

    // --- What it is open for (UICon_Inven_Uses.cpp)
    void Init(); // finds the buttons below the grid
    void SetRectTransform(enum_UICon_Item_DetailOpenType enum_UICon_Item_DetailOpenType); // arranges it for that
    void BotButtnSet(enum_Inven_BotButton enum_Inven_BotButton);                          // lights up that one alone
    void UseButtonContainer(bool bIsUse);                                                 // whether there are any
    void OpenEquipMent();                                                                 // beside it
    void CloseEquipMent();

    // --- Items that can't be chosen now are covered, chosen ones ticked (UICon_Inven_Uses.cpp)
    bool IsNeedBlur(const Item& Livedata); // by the holder's rule, if he has one
    void ListItem_Blur_Check(const Ref<ListItem_Item_S>& _listItem);
    void BlurOff();                                         // uncovers them all
    static bool IsNeedTradeCon_Check(const Item& Livedata); // it is chosen among many
    static void ListItem_TradeCon_CheckObj_Check(const Ref<ListItem_Item_S>& _listItem);
    // Rules for holders.
    static bool IsNeedBlur_OnExchange(const Item& Livedata);
    static bool IsNeedBlur_OnWorldExchange(const Item& Livedata);

    // --- Deleting and taking apart many at once (UICon_Inven_Bulk.cpp)
    void ClickDelete();
    void ClickScrap();
    void DeleteConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue);
    void ScrapConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue);
    void TradeConClose(); // the list beside the bag has gone
    void ScrapResult(const List<int>& AddItemIndex, const List<bool>& AddItemBoundType, const List<int>& AddItemCount);

    // --- Giving items to the clan's armory (UICon_Inven_Armory.cpp)
    void OpenGuildArmoryAddInvenUI();
    void GuildArmoryConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue);
    void UpdateGuildArmoryGetItemPointPrecentBar(const Item& LiveData, bool bIncrease);
    void StartSendGuildArmoryAddInvenButtonEvent(); // the gift follows a moment later
    void StopSendGuildArmoryAddInvenButtonEvent();
    void OnGuildArmoryAddConfirmButtonClick();

    Ref<RectTransform> _Rect_Equip_Ment; // where the equipment window stands
    List<Ref<Text>> Text_MainTab;        // all, equipment, things to use, others
    List<Ref<SceneObject>> Text_MainTab_Badge, MainTabSelected;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<Text> Text_Weight, Text_SlotNum;
    Ref<Image> Image_InvenWeight, _Button_RemoteStorage;
    Ref<SceneObject> _Obj_ButtonSlotAdd, _Obj_ButtonClose, BotCon;
    Ref<SceneObject> BaseTr; // holds the buttons below the grid
    Dictionary<enum_Inven_BotButton, Ref<SceneObject>> Dic_enum_Button, Dic_enum_Button_Blur;

    List<uint64_t> list_ItemID;               // what the tab shows, in order
    List<Ref<ListItem_Item_S>> list_itemList; // the cells of the grid
    uint64_t Selected_ItemID = 0;             // the chosen item; 0 none
    int MainTap = -1;                         // the tab; -1 none yet
    enum_UICon ListItemUICon;                 // gets the presses of the cells
    enum_UICon_Item_DetailOpenType Last_enum_UICon_Item_DetailOpenType;
    std::set<uint64_t> _list_SeenBadge;      // listed since it was opened: no longer new
    bool _bIsInit = false, _bRemote = false; // Init has run; the player may use the storage from here

    Delegata_Inven_SetItemList _dele_SetItemList;
    Delegata_Inven_SetLisetItem _dele_SetListItem;
    Delegata_Inven_ClickListItem _dele_ClickListItem;
    Delegate_Inven_IsNeedBlur _dele_IsNeedBlur;

    bool bIsGuildArmoryOpen = false; // opened by an armory of the clan: items go there
    Selection Dic_GuildArmoryTemp;   // waits for the last question

    UICon_Inven();

protected:
    void Step() override;

private:
    void SizeGrid(); // for the places that the player owns, from the top
    void ShowRestOfLife(ListItem_Item_S& cell);
    void ShowBadges();
    void MarkBestLike(const _TextData_ItemInfo_New& own);
    bool HandleBulkTap(const Ref<ListItem_Item_S>& cell);
    void OpenOrUse(const Ref<ListItem_Item_S>& cell, const Item& item); // its details; a second press uses it
    void ShowChosen(const Ref<ListItem_Item_S>& cell);

    // What of a choice the player still has, in two lists as requests want them.
    struct OwnedCounts {
        std::vector<uint64_t> Uniques;
        std::vector<int> Counts;
        int64_t Total = 0;
    };
    static OwnedCounts StillOwned(const Selection& chosen);
    static void AskAbout(const char* key, const Selection& chosen, Callback<void(const OwnedCounts&)> go);
    static bool IsOwnUse(enum_TradeListOpenType type); // opened by an inventory
    void OpenBulk(enum_TradeListOpenType type);
    void SetUpBulk(UICon_Confirm_TradeList& bulk, enum_TradeListOpenType type);
    void BulkChanged();

    bool MayGiveToArmory(const ListItem_Item_S& cell); // tells why not
    void ArrangeBulkForArmory(UICon_Confirm_TradeList& bulk);
    void LeaveArmory();
    Routine CoSendGuildArmoryAddInvenButtonEvent();

    HeldRow<ListItem_Item_S> held;
    RunningRoutine _CoGuildArmoryAddInven;
};
