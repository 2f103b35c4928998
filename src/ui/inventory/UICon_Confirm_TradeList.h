// Gathers many items for one action. It opens beside the inventory, the storage or the goods of a store, where the
// player presses the cells of the items that he chooses. This window only shows the choice; `itemList` holds it.
//
//     const auto fill = [this, use](UICon_Confirm_TradeList& window) {
//         window.Set(items, use, {this, confirmed}, {this, changed});
//         window.Event_Close.Add(...);
//     };
//     UICon_Confirm_TradeList::OpenFor(use, {this, fill});
//
// Whoever has opened the window closes it after the player has confirmed or cancelled.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/HeldRow.h"
#include "ui/inventory/LiveDataItemList.h"
#include "ui/inventory/UiCon_Confirm_TradeList_New.h"

class GuildArmoryAddConfirm;
class RectTransform;

using Dele_Confirm_TradeList_Unique = Callback<void(bool bConfirm, const Dictionary<uint64_t, int>& chosen)>;

class UICon_Confirm_TradeList : public UiCon_Confirm_TradeList_New {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    // The window if it is open for that action, otherwise null.
    static Ref<UICon_Confirm_TradeList> IsNowOpenedBy_ThisType(enum_TradeListOpenType Type);
    static void OpenFor(enum_TradeListOpenType Type, Callback<void(UICon_Confirm_TradeList& window)> fill);
    // Offers owned items. The last function is called when items join the choice or leave it.
    void Set(const Dictionary<uint64_t, Item>& Dic_Livedata_Origin, enum_TradeListOpenType FromWhere,
             Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_Livedata,
             Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_Livedata_Update);
    // Offers owned items, some of which were already ticked in another window. The player sees what they weigh and
    // cost, and can still change the choice.
    void Set(const List<uint64_t>& Lst_Unique, enum_TradeListOpenType FromWhere,
             const Dele_Confirm_TradeList_Unique& dele_Confirm_TradeList_Unique,
             const Dele_Confirm_TradeList_Unique& dele_Confirm_TradeList_Unique_Update);
    // Offers goods of a store. For these there are boxes for ranks only.
    void Set(const std::shared_ptr<BasicItemList>& goods);
    // Shows the boxes that choose whole kinds and ranks, all without a tick, as each Set does. Without boxes all that
    // is offered is chosen at once: an opener who wants that calls this after Set.
    void SetIsUseCheckBox(bool on);
    enum_TradeListOpenType FromWhere() const { return _enum_TradeListOpenType; } // Null while nothing is being chosen
    void Open() override;
    void Close() override;

    // --- For the cells of the inventory
    Ref<SceneObject> Check_On_ThisObj(const Ref<SceneObject>& Target); // ticks a cell
    void CheckOff(const Ref<SceneObject>& Target);
    bool IsHasCheckedObj(const Ref<SceneObject>& Target);
    void Tap(const Item& livedata);                         // chooses the item, or takes it off the list
    void ChangeNum(const Item& livedata, int Qtx);          // sets how many of the item are chosen
    bool IsValid(const Item& livedata, bool tells = false); // can the item be chosen? `tells` shows a message if not
    bool IsOnList(const Item& livedata) const;              // is the item chosen?

    // --- Presses. Those on boxes leave single items of other kinds and ranks as they are chosen
    void ClickGrade(enum_ItemRank_Harvolen Rank);
    void ClickKind(enum_Item_EquipType Kind);
    void Click_ExcludeUpgradeItem();
    void Click_ExcludeCollectibleItem();
    void ClickConfirm(bool bConfirm);

    Handlers<> Event_Close;
    Ref<Text> Text_Weight, Text_price, Text_Confirm, Text_Title;
    Ref<Image> Image_Coin, Image_InvenWeight;
    Ref<SceneObject> KindCheckBox, GradeCheckBox; // the boxes with their labels
    Ref<RectTransform> Rect_BotCon;               // the part of the window that holds the boxes
    List<Ref<Text>> Text_Rank;
    // Ticks of the boxes that leave out enhanced items, and items that a collection needs.
    Ref<SceneObject> _Obj_Check_ExcludeUpgradeItem, _Obj_Check_ExcludeCollectibleItem;
    Ref<SceneObject> ExcludeCon;            // these two boxes with their labels
    Ref<RectTransform> _Rect_Panel;         // the window itself, which stands beside the items
    Ref<SceneObject> Veil_Right, Veil_Left; // darken the half of a store or storage in which nothing is chosen
    Ref<SceneObject> CheckBoxTemplate;
    Ref<GuildArmoryAddConfirm> Obj_GuildArmoryAddConfirmUI; // asks before items go to the clan's armory
    Ref<Image> Button_Confirm;
    Ref<Text> Text_NothingChosen; // shown while the list is empty

protected:
    void Step() override;

private:
    void WriteRanks();
    void ShowConfirm(); // the button, which is red if the items will be destroyed, and the note of an empty list
    void Begin(const std::shared_ptr<BasicItemList>& list, enum_TradeListOpenType FromWhere);
    std::shared_ptr<LiveDataItemList> Things() const; // null while goods of a store are chosen
    void ShowExclusions();                            // the ticks of the two boxes that leave items out

    enum_TradeListOpenType _enum_TradeListOpenType = enum_TradeListOpenType::Null;
    List<Ref<SceneObject>> tickedCells;
    HeldRow<ListItem_Item_S> held;
};
Ref<UICon_Confirm_TradeList> BulkWindow(); // null if the window was never opened
