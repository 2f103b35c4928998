/*
 * Weighs the table's terms for a skill against the own character's level, taken as 0 without a
 * character, and the skills already held.
 */
#include "game/rules/Learnable.h"

#include "game/rules/HeldSkills.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace Learnable {

SkillLack LackFor(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    const Ref<PC> own = OwnCharacter();
    return LackOf(terms, {.Level = own ? own->level : 0, .KnowsBefore = HeldSkills::Find(terms.Before) != nullptr});
}

} // namespace Learnable
