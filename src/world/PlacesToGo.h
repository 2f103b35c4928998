// Things in the field that the player has to walk to, such as embers to tread out or a light to stand beside. Every
// peaceful NPC that has no function and says nothing counts as one. So none may stand as mere decoration where bosses
// are fought: Dangers would always believe that the player still has to go there.
#pragma once

#include "tables/quests/TextData_NPCInfo.h"

constexpr int EmberInField = 3064; // its row of the table

inline bool IsPlaceToGo(const _TextData_NPCInfo_New& npc) {
    return npc.Kind() == NpcKind::Peaceful && !npc.HasFunction() && npc.iNPC_TalkIndex == 0 &&
           npc.Dic_OnQuest_TalkIndexList.Empty();
}
