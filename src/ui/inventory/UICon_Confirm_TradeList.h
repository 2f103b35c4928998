// Gathers many items for one action: beside the inventory, the storage or the goods of a store, whose cells are pressed
// to choose them. The window draws; what is chosen stands in its item list, which its opener fills.
//
//     const auto fill = [this, use](UICon_Confirm_TradeList& window) {
//         window.Set(items, use, {this, confirmed}, {this, changed});
//         window.Event_Close.Add(...);
//     };
//     UICon_Confirm_TradeList::OpenFor(use, {this, fill});
//
// The owner closes it once it has been confirmed or called off.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/DialogWindow.h"
#include "ui/framework/HeldRow.h"
#include "ui/inventory/LiveDataItemList.h"

class RectTransform;
class Slider;

using Dele_Confirm_TradeList_Unique = Callback<void(bool bConfirm, const Dictionary<uint64_t, int>& chosen)>;

class UICon_Confirm_TradeList : public DialogWindow {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    // Whether it is open for that use already; who wants to open it asks first.
    static bool IsNowOpenedBy_ThisType(enum_TradeListOpenType Type);
    static Ref<UICon_Confirm_TradeList> Of(enum_TradeListOpenType Type); // the same window; none when it isn't
    static void OpenFor(enum_TradeListOpenType Type, Callback<void(UICon_Confirm_TradeList& window)> fill);
    // Fills it with owned items. The second call tells of every change.
    void Set(const Dictionary<uint64_t, Item>& Dic_Livedata_Origin, enum_TradeListOpenType FromWhere,
             Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_Livedata,
             Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_Livedata_Update);
    // Fills it with owned items of which some were ticked elsewhere: so the player sees what these come to, and can
    // still change it.
    void Set(const List<uint64_t>& Lst_Unique, enum_TradeListOpenType FromWhere,
             const Dele_Confirm_TradeList_Unique& dele_Confirm_TradeList_Unique,
             const Dele_Confirm_TradeList_Unique& dele_Confirm_TradeList_Unique_Update);
    // Fills it with goods of a store, which have boxes for ranks only.
    void Set(const std::shared_ptr<BasicItemList>& goods);
    void SetIsUseCheckBox(bool on); // the boxes that choose whole kinds and ranks; hidden, they count as ticked
    enum_TradeListOpenType FromWhere() const { return _enum_TradeListOpenType; }
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;

    // --- For the cells of the inventory
    Ref<SceneObject> Check_On_ThisObj(const Ref<SceneObject>& Target); // ticks a cell
    void CheckOff(const Ref<SceneObject>& Target);
    bool IsHasCheckedObj(const Ref<SceneObject>& Target);
    void Tap(const Item& livedata);                         // chooses it, or no longer
    void ChangeNum(const Item& livedata, int Qtx);          // how many of it are chosen
    bool IsValid(const Item& livedata, bool tells = false); // it can be chosen
    bool Spares(const Item& livedata) const;                // by the boxes that leave equipment out; tells why
    bool IsOnList(const Item& livedata) const;              // it is chosen

    // --- The boxes, and the place of each among its like
    void SetCheckBox(); // hands the list all boxes as they stand
    void OnChangeItemList(const RankBoxes& Dic_Rank, const KindBoxes& Dic_Type);
    static enum_ItemRank_Harvolen ArrToEnum_Rank(int Arr);
    static int Enum_ToArr_Rank(enum_ItemRank_Harvolen Rank); // -1 without a box
    static enum_Item_EquipType ArrToEnum_EquipType(int Arr);
    static int Enum_ToArr_EquipType(enum_Item_EquipType Kind);

    // --- Presses
    void ClickGrade(enum_ItemRank_Harvolen Rank);
    void ClickKind(enum_Item_EquipType Kind);
    void Click_ExcludeUpgradeItem();
    void Click_ExcludeCollectibleItem();
    void ClickConfirm(bool bConfirm);

    // --- The last question before items go to the clan's armory (UICon_Confirm_TradeList_Armory.cpp)
    void SetGuildArmoryAddConifrmUIInit(const std::string& strTitleEXE, const std::string& strCostTotal,
                                        const std::string& strBeforeEXE, const std::string& strAfterEXE,
                                        float fExePercent);
    void SetGuildArmoryAddConifrmUIOpen();
    void ClickGuildArmoryAddConfirm();
    void ClickGuildArmoryAddCancel();

    Handlers<> Event_Close;
    std::shared_ptr<BasicItemList> itemList; // none before it is filled
    enum_TradeListOpenType _enum_TradeListOpenType = enum_TradeListOpenType::Null;
    Ref<InfinitScroll> _infinitScroll;
    List<Ref<SceneObject>> RankCheck, TypeCheck; // shown: the box is ticked
    Ref<Text> Text_Weight, Text_price, Text_Confirm, Text_Title;
    Ref<Image> Image_Coin, Image_InvenWeight;
    Ref<SceneObject> KindCheckBox, GradeCheckBox; // the boxes with their labels
    Ref<RectTransform> Rect_BotCon;               // the room of the boxes
    List<Ref<Text>> Text_Rank;
    Ref<SceneObject> _Obj_Check_ExcludeUpgradeItem, _Obj_Check_ExcludeCollectibleItem; // shown: those are left out
    Ref<SceneObject> ExcludeCon;                                                       // the two with their labels
    Ref<RectTransform> _Rect_Panel;         // stands beside what is chosen from
    Ref<SceneObject> Veil_Right, Veil_Left; // cover the rest of a store while things are chosen at that side
    Ref<SceneObject> CheckBoxTemplate;
    Ref<SceneObject> Obj_GuildArmoryAddConfirmUI;
    Ref<Text> Text_GuildArmoryAddConfirm_Title, Text_GuildArmoryAddConfirm_Armory, Text_GuildArmoryAddConfirm_Middel,
        Text_GuildArmoryAddConfirm_AddButton, Text_GuildArmoryAddConfirm_Cost_Title,
        Text_GuildArmoryAddConfirm_Cost_Total, Text_GuildArmoryAddConfirm_Exe_Title,
        Text_GuildArmoryAddConfirm_Before_Exe_Percent, Text_GuildArmoryAddConfirm_After_Exe_Percent;
    Ref<Slider> Slider_GuildArmoryAddConfirm_Exe;
    Ref<Image> Button_Confirm;
    Ref<Text> Text_NothingChosen; // in the place of the list

protected:
    void Step() override;

private:
    void WriteRanks();
    void ShowConfirm(); // red when it destroys
    void Begin(const std::shared_ptr<BasicItemList>& list, enum_TradeListOpenType FromWhere);
    std::shared_ptr<LiveDataItemList> Things() const; // none while goods are chosen
    void Exclude(const Ref<SceneObject>& tick, void (BasicItemList::*exclude)(bool isOn));

    List<Ref<SceneObject>> tickedCells;
    HeldRow<ListItem_Item_S> held;
};
Ref<UICon_Confirm_TradeList> BulkWindow(); // none while it has never been opened
