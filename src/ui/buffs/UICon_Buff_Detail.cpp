// What the pressed row does.
#include "ui/buffs/UICon_Buff.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AddEffectInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/ListItem_Buff.h"

// Without a row or a frame nothing moves, and the callers still open the details.
static void MoveOnto(const Ref<SceneObject>& row, const Ref<RectTransform>& marker) {
    if (!row || !marker) return;
    marker->Object().SetParent(row, Keep::Local);
    marker->Object().SetActive(true);
    marker->SetAnchoredPosition({0, 0});
}

void UICon_Buff::BuffDetialInfo(const Ref<SceneObject>& row, const std::shared_ptr<IBuff_Base>& record) {
    MoveOnto(row, _SelectObject);
    BuffDetailUIContainer_->DetailOpen(record);
    // Must follow DetailOpen, since the hint depends on whether the details are open by now.
    ShowPart(_Hint, !IsShown(BuffDetailUIContainer_));
}

// iContetIndex has a meaning only together with iType, which decides where DetailOpen looks it up.
void UICon_Buff::BuffDetialInfo(const Ref<SceneObject>& row, int iType, int iContetIndex) {
    MoveOnto(row, _SelectObject);
    BuffDetailUIContainer_->DetailOpen(iType, iContetIndex);
    ShowPart(_Hint, !IsShown(BuffDetailUIContainer_));
}
// A skill is looked up by its number among the raised rows, and a lasting effect by its
// enum_AddEffectType in the table of names. For another type, or a number without an entry,
// nothing is opened and the details stay as they were.
void BuffDetailUIContainer::DetailOpen(int iType, int iContentIndex) {
    if (iType == ListItem_Buff::Skill)
        if (const _TextData_SKillInfo_New* skill = HeldSkills::RaisedRow(iContentIndex))
            DetailOpen(skill->Skill_Name, skill->Get_SkillEffectBuffUI());
    if (iType == ListItem_Buff::Content)
        if (const auto* content =
                TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo.Get(iContentIndex))
            DetailOpen(content->str_EffectName, AdditionalEffects::Describe(enum_AddEffectType{iContentIndex}));
}
