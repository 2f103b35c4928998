// The stats of the sets of mounts, which have numbers of their own in Harvolen_CollectionInfo. The server counts them,
// and the older window of mounts names them.
#pragma once

#include "protocol/enums/Items.h"

#include <algorithm>
#include <iterator>

namespace MountStats {
constexpr int FirstRate = 51; // from this number on they are percentages

struct Row {
    int Number;
    Item_Option Stat;
    const char* Name; // the key of the text
};
inline constexpr Row All[]{
    {1, Item_Option::ITO_ADD_HP, "TextData_CollectionInfo.GetStatName.105.22"},
    {2, Item_Option::ITO_ADD_MP, "TextData_CollectionInfo.GetStatName.106.22"},
    {3, Item_Option::ITO_ADD_MASS, "TextData_CollectionInfo.GetStatName.107.22"},
    {4, Item_Option::ITO_MELEE_ATTACK, "TextData_CollectionInfo.GetStatName.108.22"},
    {5, Item_Option::ITO_RANGED_ATTACK, "TextData_CollectionInfo.GetStatName.109.22"},
    {6, Item_Option::ITO_SORCERY_ATTACK, "TextData_CollectionInfo.GetStatName.110.22"},
    {7, Item_Option::ITO_MELEE_DEF, "TextData_CollectionInfo.GetStatName.111.22"},
    {8, Item_Option::ITO_SORCERY_DEF, "TextData_CollectionInfo.GetStatName.112.22"},
    {FirstRate, Item_Option::ITO_EXP_UP, "TextData_CollectionInfo.GetStatName.113.23"},
    {FirstRate + 1, Item_Option::ITO_HP_RECOVERY_PERSENT, "TextData_CollectionInfo.GetStatName.114.23"},
    {FirstRate + 2, Item_Option::ITO_MP_RECOVERY_PERSENT, "TextData_CollectionInfo.GetStatName.115.23"},
};
constexpr const Row* Find(int number) { // null for one that means nothing
    const Row* found = std::ranges::find(All, number, &Row::Number);
    return found == std::end(All) ? nullptr : found;
}
} // namespace MountStats
