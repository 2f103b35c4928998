// The stage for equipment that only the old class can use.
#pragma once

#include "ui/character/jobchange/EquipData.h"

class EmblemSlotIcon;
class JobChangeCon_Equip;
class RectTransform;
class UICon_Confirm_JobChange_OptionTrade;

class ListItem_JobChange_Equip : public Component {
public:
    using Data = std::shared_ptr<EquipData>;

    void Init(const Ref<JobChangeCon_Equip>& stage, const Data& shown, bool isChanged, bool isCurTab);
    void Set_EmblemEffect(const ItemLiveData_New& liveData);
    void OnClickCheckBox();
    void OnClickUniqueEffectChange();

    Ref<SceneObject> checkMark, uniqueEffectCheck, Obj_Select;
    Ref<SceneObject> uniqueEffectButton; // opens the choice of its options
    Ref<ItemIcon_New> itemIcon;
    Ref<RectTransform> itemNameRect;
    Ref<Text> itemName;
    Ref<::EmblemSlotIcon> EmblemSlotIcon;
    Ref<JobChangeCon_Equip> owner;
    Data equipData;

    ListItem_JobChange_Equip() : Component(Steps::None) {}

private:
    bool RefuseWorn(const char* key) const;
};

class JobChangeCon_Equip : public JobChangeCon_ListsOf<EquipData, ListItem_JobChange_Equip, ItemIcon_New> {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override;
    void OnClickUniqueEffectChange(const ChoiceRef& equipData);
    bool LeavesWeapon() const; // one that the new class can wear at once

    Ref<UICon_Confirm_JobChange_OptionTrade> UICon_OptionTrade;

protected:
    void ShowRow(ListItem_JobChange_Equip& row, const ChoiceRef& choice, bool isCurTab) override;
    void ShowInSummary(ItemIcon_New& icon, const EquipData& choice, bool isChanged) override;
    void AddCosts() override;

private:
    ChoiceRef Convert(const EquipData::Item& item) const; // none for what stays as it is
};
