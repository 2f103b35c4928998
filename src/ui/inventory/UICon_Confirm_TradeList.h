// Gathers many items for one action: beside the inventory, whose cells are pressed to choose them. The window draws;
// what is chosen stands in its item list (ui/inventory/ItemList.h), which its opener fills.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/inventory/ItemList.h"

class Text;

class UICon_Confirm_TradeList : public UICon {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    // Whether it is open for that use already; who wants to open it asks first.
    static bool IsNowOpenedBy_ThisType(enum_TradeListOpenType Type);
    // Fills it with owned items. The second call tells of every change.
    void Set(const Dictionary<uint64_t, Item>& Dic_Livedata_Origin, enum_TradeListOpenType FromWhere,
             Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_Livedata,
             Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_Livedata_Update);
    void SetIsUseCheckBox(bool on); // the boxes that choose whole kinds and ranks
    enum_TradeListOpenType FromWhere() const { return _enum_TradeListOpenType; }

    // --- For the cells of the inventory
    Ref<SceneObject> Check_On_ThisObj(const Ref<SceneObject>& Target); // ticks a cell
    void CheckOff(const Ref<SceneObject>& Target);
    bool IsHasCheckedObj(const Ref<SceneObject>& Target);
    void ChangeNum(bool bConfirm, const Item& livedata, int Qtx); // how many of it are chosen
    bool IsValid(const Item& livedata);                           // it can be chosen
    bool IsOnList(const Item& livedata, int& CurValue);

    void SetGuildArmoryAddConifrmUIOpen(); // the last question before items go to the clan's armory

    Handlers<> Event_Close;
    List<Ref<Text>> Text_Kind;                                                         // each two levels below its box
    Ref<SceneObject> _Obj_Check_ExcludeUpgradeItem, _Obj_Check_ExcludeCollectibleItem; // shown: those are left out
    Ref<SceneObject> Obj_GuildArmoryAddConfirmUI;
    bool bIsClickHandled = false, bIsItemInfoUIOpen = false; // what the present press has done already
    enum_TradeListOpenType _enum_TradeListOpenType{7};       // Null
};
