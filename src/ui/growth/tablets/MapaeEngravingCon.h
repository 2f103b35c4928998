// The page for engraving. Tablets in sub slots give only a part of their stats, and engraving a sub slot raises that
// part step by step. A try costs pieces, items and coins, and may fail.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class MapaeEngravingCon;
class Text;
class _TextData_MapaeSlotInfo;
enum class EngravingUpgradeType : int32_t;
enum class enum_CoinType : int32_t;

class ListItem_EngravingSlot : public ListItem {
public:
    void SetList(const Ref<MapaeEngravingCon>& parent); // shows the slot
    void ClickSlotList();                               // chooses this sub slot
    void Read();                                        // shows how far it is engraved now
    void SubSlotEnchantEff();                           // shows the mark of the step that it has reached

    int _listIndex = 0; // the number of the sub slot
    // The rows of the present step and of the next one.
    const _TextData_MapaeSlotInfo *mySlotInfo = nullptr, *newSlotInfo = nullptr;
    Ref<Image> Image_Slot;
    Ref<Text> Text_Name, Text_Step;
    List<Ref<SceneObject>> _List_SubSlotEnchantEff;
    Ref<MapaeEngravingCon> mapaeEngravingCon;
};

// One material of the next step.
class ListItem_EngravingItem : public ListItem {
public:
    // materialType: MapaePart for pieces of tablets, Item for all else; value: how many are needed.
    void SetList(enum_CoinType materialType, int materialIndex, int value);
    void SetListFalse();

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name, Text_Count;
};

// One value before and after the next step.
class ListItem_EngravingUpgrade : public ListItem {
public:
    // newInfo: null if this is the last step.
    void SetList(const _TextData_MapaeSlotInfo& oldInfo, const _TextData_MapaeSlotInfo* newInfo);

    EngravingUpgradeType _upgradeType{};
    Ref<Text> Text_Title, Text_Old, Text_Arrow, Text_New;
};

class MapaeEngravingCon : public Component {
public:
    void Open();
    void Close();
    void SetInitList(); // shows the page with no slot chosen
    void Choose(const Ref<ListItem_EngravingSlot>& engravingSlot);
    // Shows what the next step of this slot costs and changes.
    void SetUpgradeNotify(const Ref<ListItem_EngravingSlot>& engravingSlot);
    void ShowButton(); // whether it can be pressed now, and why not
    void Click_Engraving();
    // Shows how a try went: 0 for a success, Failure::TabletHasNoLuck, or an error code.
    void MapaeNetworkResult(uint32_t result);

    List<Ref<ListItem_EngravingSlot>> _engravingSlots;
    List<Ref<ListItem_EngravingItem>> _engravingItems;
    List<Ref<ListItem_EngravingUpgrade>> _engravingUpgrade;
    Ref<ListItem_EngravingSlot> _myEngravingSlot; // the chosen slot
    bool b_BeingUpgrade = false;                  // a try is under way
    int _payCost = 0;                             // how many coins the next step costs

    Ref<Image> Image_Slot, Image_Button;
    Ref<Text> Text_SlotName, Text_ValuePercentTitle, _valuePercentText, Text_CostTitle, Text_Cost, Text_LastStep;
    Ref<SceneObject> Obj_Select, Obj_ReadyEff, Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff, Obj_ItemEquipEff;

    MapaeEngravingCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void HideEffects();
    void ShowMaterials(const _TextData_MapaeSlotInfo& step);
    void SetBusy(bool on);             // while a try is under way, nothing else can be pressed
    std::string ReasonAgainst() const; // why engraving can't begin; empty if it can
    Routine ProgressFunc();
    Routine Finish();
    RunningRoutine _ProgressFuncCo;
    InputLock working;
};
