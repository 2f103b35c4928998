/*
 * An empty text lets the player go; otherwise the time left of his fight follows the caller's
 * words.
 */
#include "game/rules/SignOutRules.h"

#include "game/GameMain.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"

std::string WhyNotSignOut(const char* afterFight) {
    return Game().IsPKCool() ? Words(afterFight) + PkGrades::FightTimeLeft() : "";
}
