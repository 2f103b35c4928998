/*
 * Recognises the two skills by their effects, not by their numbers, and finds the player's choice
 * from the levels of his learned skills. Nothing is stored about the choice, so MarkOf follows
 * each change of a level by itself.
 */
#include "game/rules/SkillWays.h"

#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SKillInfo.h"

namespace SkillWays {

bool IsOne(int skill) {
    const auto isOfWay = [](const SkillEffect& effect) {
        return effect._EffectType == EffectKind::HurtsBosses || effect._EffectType == EffectKind::HurtsOtherMonsters;
    };
    const _TextData_SKillInfo_New* row = HeldSkills::Row(skill);
    return row && std::ranges::any_of(row->SkillEffectList, isOfWay);
}
int First() {
    for (const auto& [skill, held] : Game().holdSkill)
        if (held && IsOne(skill)) return skill;
    return 0;
}
int Chosen() {
    // Level 1 only means learned; a choice begins at level 2. So with both skills at level 1 this
    // gives 0, and MarkOf marks both as open.
    for (const auto& [skill, held] : Game().holdSkill)
        if (held && held->iSkillLevel > 1 && IsOne(skill)) return skill;
    return 0;
}
std::string MarkOf(int skill) {
    if (!IsOne(skill)) return "";
    if (Chosen() == 0) return " " + TextColours::RichTextColor(TextColours::Bright, Words("UI.SKILL.WAY.OPEN"));
    // The other skill gets no mark once one is chosen.
    return Chosen() == skill ? " " + TextColours::RichTextColor(TextColours::Risen, Words("UI.SKILL.WAY.CHOSEN")) : "";
}

} // namespace SkillWays
