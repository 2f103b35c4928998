/*
 * Pairs two GameNames lookups for one stat, name first, unit second.
 */
#include "ui/growth/StatUnit.h"

#include "game/texts/GameNames.h"

std::pair<std::string, std::string> NameAndUnit(int stat) {
    return {GameNames::StatName(stat), GameNames::StatUnit(stat)};
}
