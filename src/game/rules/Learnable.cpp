#include "game/rules/Learnable.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/rules/HeldSkills.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/quests/Sellers.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace Learnable {

int WayTo(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    if (terms.TakesBook) return WayToSeller(TextData_SkillTeaching::BookOf(skill));
    const int teacher = ParseNumber<int>(TextDataHolder::GetTextData_Define().Value("SkillTeacherWarp")).value_or(0);
    return terms.Coins > 0 && TextDataHolder::GetTextData_WarpInfo().Find(teacher) ? teacher : 0;
}

SkillLack LackFor(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    const Ref<PC> own = OwnCharacter();
    return LackOf(terms, {.Level = own ? own->level : 0, .KnowsBefore = HeldSkills::Find(terms.Before) != nullptr});
}

} // namespace Learnable
