#include "game/state/NewSkills.h"

#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/rules/HeldSkills.h"
#include "game/state/OwnState.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

constinit Handlers<SkillNews, int> NewSkills::Told;

namespace {
struct UnseenSkills {
    Dictionary<int, bool> All;
    bool IsPutOut = false;
    int LastGuardian = -1; // who stood first when an awakening skill last came
};

// Who takes the same transform on again gets its skills back; they are new once for each guardian. Notes the one of
// now, and gives whether they are new with it.
bool NoteGuardian() {
    const Ref<PC> own = OwnCharacter();
    const int transform = own && own->transformInfo ? own->transformInfo->iTransformID : 0;
    if (Game()._PlayData->_LastTransform != transform) return true;
    const int guardian = own ? own->Arr_SummonSinSu[0].iSinSuID : 0;
    return std::exchange(OwnState<UnseenSkills>().LastGuardian, guardian) != guardian;
}
void TellSkillWindow() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Mugong_New);
}
} // namespace

void NewSkills::SkillChange(SkillNews what, int skill) {
    const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    if (!row || row->_SkillBaseType == SkillBaseType::None) return;
    if (what == SkillNews::NewLevel && !Game().holdSkill.Contains(skill)) return;
    UnseenSkills& unseen = OwnState<UnseenSkills>();
    const bool isAwakening = row->Skill_AwakeningSkill == 1;
    if (what == SkillNews::Lost) {
        unseen.All.Remove(skill);
        return TellSkillWindow();
    }
    if (bool* wasSeen = unseen.All.Find(skill)) {
        if (what == SkillNews::NewLevel) *wasSeen = true;
    } else if (!isAwakening || (what == SkillNews::Learned && NoteGuardian())) {
        unseen.All.Add(skill, false);
    }
    unseen.IsPutOut = false;
    TellSkillWindow();
    Told.Fire(what, skill);
}

const Dictionary<int, bool>& NewSkills::All() {
    return OwnState<UnseenSkills>().All;
}
bool NewSkills::HasDot(int skill) {
    const bool* wasSeen = All().Find(skill);
    return wasSeen && !*wasSeen;
}
void NewSkills::ClearList_SkillBadge(const List<int>& skills) {
    UnseenSkills& unseen = OwnState<UnseenSkills>();
    if (skills.Empty() || unseen.All.Empty()) return;
    for (int skill : skills) unseen.All.Remove(skill);
    unseen.IsPutOut = false; // what is left waits still
    TellSkillWindow();
}
void NewSkills::ClearList_SkillBadge() {
    OwnState<UnseenSkills>().IsPutOut = true;
    TellSkillWindow();
}
bool NewSkills::AnyWaits() {
    const UnseenSkills& unseen = OwnState<UnseenSkills>();
    return (!unseen.All.Empty() && !unseen.IsPutOut) ||
           (Game()._PlayData->_Stat._i32BonusSkillPoint > 0 && HeldSkills::CanStillGrowCheaply());
}
