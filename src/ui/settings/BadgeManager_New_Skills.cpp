// Dots of skills that are new or have grown.
#include "ui/settings/BadgeManager_New.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/skills/UICon_Mugong.h"
#include "ui/skills/SkillPlaces.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "ui/skills/UICon_Skill.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The order gives the numbers that arrive as iType: 0 for Obtained, 1 for NewLevel, 2 for Removed.
enum Change { Obtained, NewLevel, Removed };
} // namespace

// Keeps Dic_SkillBadge in step with one change of a skill, then sets the menu icon by what the
// dictionary holds and tells the skill windows. A skill without a row, or with the base type None,
// changes nothing.
void BadgeManager_New::SkillChange(int iType, int iSkill_Index) {
    const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(iSkill_Index, -1);
    if (!row || row->_SkillBaseType == SkillBaseType::None) return;
    // A new level counts only for a skill that the player holds.
    if (iType == NewLevel && !Game().holdSkill.Contains(iSkill_Index)) return;
    const bool isAwakening = row->Skill_AwakeningSkill == 1;
    if (iType == Removed) {
        if (Dic_SkillBadge.Remove(iSkill_Index) && isAwakening) OnOffMeNuIcon(enum_MenuIcon_New::Skill, false);
        return;
    }
    // An entry that exists is never added twice; a new level only sets its value to true.
    if (bool* wasSeen = Dic_SkillBadge.Find(iSkill_Index)) {
        if (iType == NewLevel) *wasSeen = true;
    } else if (!isAwakening)
        Dic_SkillBadge.Add(iSkill_Index, false);
    else if (iType == Obtained) {
        // Who takes the same transform on again gets its skills back; they are new once for each guardian.
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        const int transform = own && own->transformInfo ? own->transformInfo->iTransformID : 0;
        const int guardian = own ? own->Arr_SummonSinSu[0].iSinSuID : 0;
        const bool isSameTransform = Game()._PlayData->_LastTransform == transform;
        // Another transform than the last always marks the skill. With the same one the guardian
        // decides: if the last was 7 and now it is 12, the skill is marked and 12 is kept, so the
        // next time with 12 marks nothing.
        if (!isSameTransform || guardian != iLastSinsuIndex) Dic_SkillBadge.Add(iSkill_Index, false);
        if (isSameTransform) iLastSinsuIndex = guardian;
    }
    OnOffMeNuIcon(enum_MenuIcon_New::Skill, !Dic_SkillBadge.Empty());
    Update_UICon_Skill(iType, iSkill_Index);
}

// Passes the change on to whichever of the three skill windows are open.
void BadgeManager_New::Update_UICon_Skill(int iType, int iSkill_Index) {
    if (const auto window = Opened<UICon_Skill>(enum_UICon::UICon_Skill)) window->BadGeUpdate(iType, iSkill_Index);
    if (const auto window = Opened<UICon_Mugong>(enum_UICon::UICon_Mugong)) window->BadGeUpdate(iType, iSkill_Index);
    if (const auto window = Opened<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New))
        window->BadGeUpdate(iType, iSkill_Index);
}

void BadgeManager_New::ClearList_SkillBadge(const List<int>& List_CheckedSkillIndex) {
    // With nothing checked or nothing marked the icon stays as it is.
    if (List_CheckedSkillIndex.Empty() || Dic_SkillBadge.Empty()) return;
    for (int skill : List_CheckedSkillIndex) Dic_SkillBadge.Remove(skill);
    // Points that can be spent say whether the icon is lit, whatever else is new.
    if (Game()._PlayData->_Stat._i32BonusSkillPoint > 0)
        SkillPlaces::UpdateMenuBadge();
    else
        OnOffMeNuIcon(enum_MenuIcon_New::Skill, !Dic_SkillBadge.Empty());
}
void BadgeManager_New::ClearList_SkillBadge() {
    OnOffMeNuIcon(enum_MenuIcon_New::Skill, false);
}
