// Monsters that come to a hunting ground now and then. Automatic hunting leaves them to the player.
#pragma once

#include "tables/quests/TextData_NPCInfo.h"

inline bool IsVisitor(const _TextData_NPCInfo_New& row) {
    return row.Type() == NpcType::Elite;
}
