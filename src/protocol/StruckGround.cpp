/*
 * Takes a skill's effects one per call; a later range effect replaces what an earlier one set.
 */
#include "protocol/StruckGround.h"

#include "engine/Numbers.h"
#include "protocol/Formulas.h"
#include "protocol/enums/Combat.h"

void StruckGround::Read(Skill_Option_Harvolen effect, std::string_view formula) {
    const bool isAtTarget = effect == Skill_Option_Harvolen::ATTACK_RANGE_TARGET;
    // Both fields keep what earlier effects gave them.
    if (!isAtTarget && effect != Skill_Option_Harvolen::ATTACK_RANGE_MYSELF) return;
    Reach = TruncateToInt<int>(EvaluateFormula(formula));
    IsAtTarget = isAtTarget;
}
