// The stage for equipment that only the old class can use.
#pragma once

#include "ui/character/jobchange/ListItem_JobChange_Equip.h"

class UICon_Confirm_JobChange_OptionTrade;

class JobChangeCon_Equip : public JobChangeCon_ListsOf<EquipData, ListItem_JobChange_Equip, ItemIcon_New> {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override;
    void OnClickUniqueEffectChange(const ChoiceRef& equipData);
    bool LeavesWeapon() const; // whether the character will have a weapon that the new class can use at once

    Ref<UICon_Confirm_JobChange_OptionTrade> UICon_OptionTrade;

protected:
    void ShowRow(ListItem_JobChange_Equip& row, const ChoiceRef& choice, bool isCurTab) override;
    void ShowInSummary(ItemIcon_New& icon, const EquipData& choice, bool isChanged) override;
    void AddCosts() override;

private:
    ChoiceRef Convert(const EquipData::Item& item) const; // null if the item stays as it is
};
