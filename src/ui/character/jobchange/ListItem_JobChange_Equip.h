// A piece of equipment in the lists of its stage: on the left the present item, in the middle the one that it turns
// into.
#pragma once

#include "ui/character/jobchange/EquipData.h"

class EmblemSlotIcon;
class JobChangeCon_Equip;
class RectTransform;

class ListItem_JobChange_Equip : public Component {
public:
    using Data = std::shared_ptr<EquipData>;

    void Init(const Ref<JobChangeCon_Equip>& stage, const Data& shown, bool isCurTab);
    void Set_EmblemEffect(const ItemLiveData_New& liveData);
    void OnClickCheckBox();
    void OnClickUniqueEffectChange();

    Ref<SceneObject> uniqueEffectCheck, Obj_Select;
    Ref<SceneObject> uniqueEffectButton; // opens the choice of options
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
