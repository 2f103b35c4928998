#include "ui/growth/StatUnit.h"

#include "engine/TextTools.h"
#include "game/texts/GameNames.h"

std::pair<std::string, std::string> SplitUnit(const std::string& stat) {
    std::string name = stat;
    for (const char* mark : {"#", "+", "%"}) name = ReplaceAll(name, mark, "");
    return {Trim(name), Contains(stat, "%") ? "%" : ""};
}
std::pair<std::string, std::string> NameAndUnit(int stat) {
    return SplitUnit(GameNames::StatPattern(stat));
}
