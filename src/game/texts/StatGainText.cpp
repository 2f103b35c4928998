#include "game/texts/StatGainText.h"

#include "tables/items/TextData_ItemInfo.h"

std::string StatGainText(int stat, int value) {
    constexpr bool KeepsUnit = true, MovesUnit = false, WithColon = false;
    return TextData_ItemInfo::GetItem_Stat(stat, std::to_string(value), KeepsUnit, MovesUnit, WithColon);
}
