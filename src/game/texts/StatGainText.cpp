/*
 * Builds the list text for a stat gain; stat 0 gives none.
 */
#include "game/texts/StatGainText.h"

#include "game/texts/StatFuntion.h"

std::string StatGainText(int stat, int value) {
    return stat == 0 ? "" : StatString().GetStr_Diff(Item_GetStr_Diff(stat, value, 0));
}
