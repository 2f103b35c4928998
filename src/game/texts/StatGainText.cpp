#include "game/texts/StatGainText.h"

#include "tables/items/TextData_ItemInfo.h"

static std::string Gain(int stat, int value, bool movesUnit) {
    constexpr bool KeepsUnit = true, WithColon = false;
    return TextData_ItemInfo::GetItem_Stat(stat, std::to_string(value), KeepsUnit, movesUnit, WithColon);
}
std::string StatGainText(int stat, int value) {
    return Gain(stat, value, false);
}
std::string StatGainInOne(int stat, int value) {
    return Gain(stat, value, true);
}
