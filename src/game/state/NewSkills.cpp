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
    Dictionary<int, NewSkillMark> All;
    bool IsMenuSilent = false;       // the menu's red dot is off until the next news, although there are new skills
    std::optional<int> LastGuardian; // the first guardian when an awakening skill last came again
};

// Awakening skills come with a transformation, and each time that he takes the same one, the same skills come again. So
// while he has the one for which he has asked last, they only count as new if his first guardian is another one than
// when they last came: at his first transformation, and again once he has changed that guardian.
void AddAwakening(UnseenSkills& unseen, int skill) {
    const Ref<PC> own = OwnCharacter();
    const int transform = own && own->transformInfo ? own->transformInfo->iTransformID : 0;
    if (Game()._PlayData->_LastTransform == transform) {
        const int guardian = own ? own->Arr_SummonSinSu[0].iSinSuID : 0;
        if (unseen.LastGuardian == guardian) return;
        unseen.LastGuardian = guardian;
    }
    unseen.All.Add(skill, NewSkillMark::OnRow);
}
void TellSkillWindow() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Mugong_New);
}
void UpdateMark(SkillNews what, int skill) {
    const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    if (!row || row->_SkillBaseType == SkillBaseType::None) return;
    if (what == SkillNews::NewLevel && !Game().holdSkill.Contains(skill)) return;
    UnseenSkills& unseen = OwnState<UnseenSkills>();
    const bool isAwakening = row->IsAwakening();
    if (what == SkillNews::Lost) {
        unseen.All.Remove(skill);
        return TellSkillWindow();
    }
    if (NewSkillMark* mark = unseen.All.Find(skill)) {
        if (what == SkillNews::NewLevel) *mark = NewSkillMark::InMenu;
    } else if (!isAwakening) {
        unseen.All.Add(skill, NewSkillMark::OnRow);
    } else if (what == SkillNews::Learned) {
        AddAwakening(unseen, skill);
    }
    unseen.IsMenuSilent = false;
    TellSkillWindow();
}
} // namespace

void NewSkills::SkillChange(SkillNews what, int skill) {
    UpdateMark(what, skill);
    Told.Fire(what, skill);
}

const Dictionary<int, NewSkillMark>& NewSkills::All() {
    return OwnState<UnseenSkills>().All;
}
bool NewSkills::HasDot(int skill) {
    const NewSkillMark* mark = All().Find(skill);
    return mark && *mark == NewSkillMark::OnRow;
}
void NewSkills::ClearList_SkillBadge(const List<int>& skills) {
    UnseenSkills& unseen = OwnState<UnseenSkills>();
    if (skills.Empty() || unseen.All.Empty()) return;
    for (int skill : skills) unseen.All.Remove(skill);
    unseen.IsMenuSilent = false; // the other new skills still count
    TellSkillWindow();
}
void NewSkills::ClearList_SkillBadge() {
    OwnState<UnseenSkills>().IsMenuSilent = true;
    TellSkillWindow();
}
bool NewSkills::AnyWaits() {
    const UnseenSkills& unseen = OwnState<UnseenSkills>();
    return (!unseen.All.Empty() && !unseen.IsMenuSilent) ||
           (Game()._PlayData->_Stat.BonusSkillPoint() > 0 && HeldSkills::CanStillGrowCheaply());
}
