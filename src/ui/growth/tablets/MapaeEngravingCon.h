// Engraving raises what the sub slots give of their tablets, step by step. It takes pieces, items and coins, and may
// fail.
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

class ListItem_EngravingSlot : public ListItem {
public:
    void SetList(const Ref<MapaeEngravingCon>& parent);
    void ClickSlotList(); // chooses it
    void ShowAnew();      // chosen already, it has got another step
    void SubSlotEnchantEff();

    int _listIndex = 0;                                                          // the sub slot
    const _TextData_MapaeSlotInfo *mySlotInfo = nullptr, *newSlotInfo = nullptr; // now and after the next step
    Ref<Image> Image_Slot;
    Ref<Text> Text_Name, Text_Step;
    List<Ref<SceneObject>> _List_SubSlotEnchantEff;
    Ref<MapaeEngravingCon> mapaeEngravingCon;

private:
    void Read();
};

class ListItem_EngravingItem : public ListItem {
public:
    bool SetList(int materialType, int materialIndex, int value); // false when the player hasn't got enough
    void SetListFalse();

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name, Text_Count;
};

// What the next step changes.
class ListItem_EngravingUpgrade : public ListItem {
public:
    void SetList(const _TextData_MapaeSlotInfo& oldInfo, const _TextData_MapaeSlotInfo* newInfo); // null at the last

    EngravingUpgradeType _upgradeType{};
    Ref<Text> Text_Title, Text_Old, Text_Arrow, Text_New;
};

class MapaeEngravingCon : public Component {
public:
    void Open();
    void Close();
    void SetInitList(); // nothing is chosen
    void Choose(const Ref<ListItem_EngravingSlot>& engravingSlot);
    void SetUpgradeNotify(const Ref<ListItem_EngravingSlot>& engravingSlot); // what its next step takes and changes
    void Click_Engraving();
    void MapaeNetworkResult(uint32_t result, uint32_t index, uint32_t step);

    List<Ref<ListItem_EngravingSlot>> _engravingSlots;
    List<Ref<ListItem_EngravingItem>> _engravingItems;
    List<Ref<ListItem_EngravingUpgrade>> _engravingUpgrade;
    Ref<ListItem_EngravingSlot> _myEngravingSlot; // chosen
    bool b_BeingUpgrade = false;
    bool hasMaterials = true;
    int _payCost = 0; // coins

    Ref<Image> Image_Slot, Image_Button;
    Ref<Text> Text_SlotName, Text_ValuePercentTitle, _valuePercentText, Text_CostTitle, Text_Cost, Text_LastStep;
    Ref<SceneObject> Obj_Select, Obj_ReadyEff, Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff, Obj_ItemEquipEff;

    MapaeEngravingCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void HideEffects();
    void ShowMaterials(const _TextData_MapaeSlotInfo& step); // and finds out whether the player has them
    void ShowButton();
    std::string ReasonAgainst() const; // empty when it can begin
    Routine ProgressFunc();
    Routine Finish();
    RunningRoutine _ProgressFuncCo;
    InputLock working;
};
