// Those who come to a hunting ground now and then and want to be fought by hand.
#pragma once

#include "tables/quests/TextData_NPCInfo.h"

inline bool IsVisitor(const _TextData_NPCInfo_New& row) {
    return row.Kind() == NpcKind::Elite;
}
