#include "game/texts/StatGainText.h"

#include "tables/items/TextData_ItemInfo.h"

std::string StatGainText(int stat, int value) {
    return TextData_ItemInfo::GetItem_Stat(stat, std::to_string(value));
}
