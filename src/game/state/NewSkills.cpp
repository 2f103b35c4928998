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
    Dictionary<int, bool> All; // see NewSkills::All
    bool IsPutOut = false;     // the menu's red dot is switched off, although there are new skills
    int LastGuardian = -1;     // the first guardian at the time when an awakening skill last came
};

// Awakening skills come with a transformation. If the player repeats his last transformation, he only gets them back,
// so they aren't new, unless his first guardian has changed.
void AddAwakening(UnseenSkills& unseen, int skill) {
    const Ref<PC> own = OwnCharacter();
    const int transform = own && own->transformInfo ? own->transformInfo->iTransformID : 0;
    if (Game()._PlayData->_LastTransform == transform) {
        const int guardian = own ? own->Arr_SummonSinSu[0].iSinSuID : 0;
        if (unseen.LastGuardian == guardian) return;
        unseen.LastGuardian = guardian;
    }
    unseen.All.Add(skill, true);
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
    if (bool* hasDot = unseen.All.Find(skill)) {
        if (what == SkillNews::NewLevel) *hasDot = false; // the player has just raised it, so he has seen it
    } else if (!isAwakening) {
        unseen.All.Add(skill, true);
    } else if (what == SkillNews::Learned) {
        AddAwakening(unseen, skill);
    }
    unseen.IsPutOut = false;
    TellSkillWindow();
    Told.Fire(what, skill);
}

const Dictionary<int, bool>& NewSkills::All() {
    return OwnState<UnseenSkills>().All;
}
bool NewSkills::HasDot(int skill) {
    return All().Get(skill);
}
void NewSkills::ClearList_SkillBadge(const List<int>& skills) {
    UnseenSkills& unseen = OwnState<UnseenSkills>();
    if (skills.Empty() || unseen.All.Empty()) return;
    for (int skill : skills) unseen.All.Remove(skill);
    unseen.IsPutOut = false; // the other new skills still count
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
