/*
 * Chooses and shows the engraving stone for one place of the panel. SetToEngraveGroup looks up the
 * group's stones, picks one by the given mode and passes it to SetItemIcon_Index, which the
 * player's own choice in the small inventory also goes through. The icon's itemInfo serves as the
 * memory of the shown stone, and HasMaterial and KeepsStone read it. If the group or its stone
 * can't be found, the place is emptied and hidden.
 */
#include "ui/growth/guardians/TransformEngrave_Material.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(TransformEngrave_Material, Component,
          FIELDS(_ItemIcon, _Image_Blur, _Text_MaterialName, _obj_Material, _obj_SwitchItem),
          ACTIONS(OnClick_Switch, OnClickItemIcon, OnClick_Explain))

static const List<int>* MaterialsOf(int group) {
    return TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EachGroup_List_Material.Find(group);
}
static bool IsHeld(int item) {
    return Game().CountToSpend(item) > 0;
}

// Counts the stone anew instead of relying on the number on the icon, which dates from the last
// SetItemIcon_Index. A hidden or empty icon counts as no material.
bool TransformEngrave_Material::HasMaterial() const {
    return _ItemIcon->Object().ActiveSelf() && _ItemIcon->itemInfo && IsHeld(_ItemIcon->itemInfo->iItem_Index);
}

// The shown stone must belong to the new group. ToFirst and Auto match neither mode below, so they
// never keep it.
bool TransformEngrave_Material::KeepsStone(int group, enum_SetToEngraveGroupType how) const {
    const auto* shown = _ItemIcon->itemInfo;
    if (!shown || shown->iSpecialIndex != group) return false;
    using enum enum_SetToEngraveGroupType;
    return how == RemainSameItem_If_It_Same_GroupIndex ||
           (how == RemainSameItem_If_It_Same_GroupIndex_And_HasItem && IsHeld(shown->iItem_Index));
}
// Chooses the stone that the place shows: the present one if it may stay, or else one that the player has, or else the
// first.
int TransformEngrave_Material::StoneOf(int group, const List<int>& stones, enum_SetToEngraveGroupType how) const {
    // Take the stones A, B and C, of which the player has only B, while C is shown. ToFirst gives
    // A and Auto gives B. RemainSameItem_If_It_Same_GroupIndex keeps C, though he has none, and
    // the variant with HasItem goes on to B.
    if (KeepsStone(group, how)) return _ItemIcon->itemInfo->iItem_Index;
    if (how != enum_SetToEngraveGroupType::ToFirst)
        for (int stone : stones)
            if (IsHeld(stone)) return stone;
    // Needs a list that isn't empty, which SetToEngraveGroup checks before the call.
    return stones[0];
}
void TransformEngrave_Material::SetToEngraveGroup(int group, enum_SetToEngraveGroupType e_SettingType) {
    const List<int>* materials = MaterialsOf(group);
    if (!materials || materials->Empty()) return ErrorProcess();
    // Has to run before the icon changes, since the choice may depend on the stone shown so far.
    const int item = StoneOf(group, *materials, e_SettingType);
    _i32Transform_Engrave_GroupIndex = group;
    if (!TextDataHolder::GetTextData_ItemInfo().Find(item)) return ErrorProcess();
    Object().SetActive(true);
    // A group with a single stone offers nothing to change to; OnClick_Switch applies the same
    // limit.
    ShowPart(_obj_SwitchItem, materials->Count() > 1);
    SetItemIcon_Index(item);
}

// Leaves the group as it is and doesn't fire OnSwitched, so only a choice by the player reaches
// the listeners.
void TransformEngrave_Material::SetItemIcon_Index(int i32ItemIndex) {
    const int count = Game().CountToSpend(i32ItemIndex);
    Object().SetActive(true);
    _ItemIcon->SetItemIcon(i32ItemIndex, false, count);
    ShowPart(_Image_Blur, count < 1);
    _Text_MaterialName->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemName(i32ItemIndex));
}

// Clearing itemInfo makes HasMaterial answer no and stops KeepsStone from holding on to the old
// stone.
void TransformEngrave_Material::ErrorProcess() {
    _i32Transform_Engrave_GroupIndex = -1;
    _ItemIcon->itemInfo = nullptr;
    ShowPart(_obj_SwitchItem, false);
    Object().SetActive(false);
}

void TransformEngrave_Material::ActiveEffect() {
    Restart(_obj_Material);
}
void TransformEngrave_Material::DeActiveEffect() {
    ShowPart(_obj_Material, false);
}

void TransformEngrave_Material::OnClick_Switch() {
    const List<int>* materials = MaterialsOf(_i32Transform_Engrave_GroupIndex);
    if (!materials || materials->Count() <= 1) return;
    // Runs in two stages: fill hands the stones to the inventory window, and chosen receives the
    // player's pick. The stones are captured as a copy, so fill doesn't depend on the local
    // pointer after this method returns.
    const auto fill = [this, offered = *materials](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        const auto chosen = [this](const std::shared_ptr<ItemLiveData_New>& picked) {
            // Without a pick the shown stone stays and nobody is told.
            if (!picked) return;
            SetItemIcon_Index(picked->index);
            // Fires after the icon is updated, so listeners that call HasMaterial get the answer
            // for the new stone.
            OnSwitched.Fire(this);
        };
        picker->Open_For_Index(offered, {this, chosen});
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}
