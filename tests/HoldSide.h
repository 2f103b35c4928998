// Gives the player a side quest. count: how far he has come in its first goal.
#pragma once

#include "game/GameMain.h"
#include "game/records/QuestRecords.h"

inline void HoldSide(int quest, int count = 0, bool isTaken = true) {
    auto held = std::make_shared<QuestData_Main>();
    held->QuestStart(quest, isTaken, count);
    Game().dic_RegistSubQuestData.Set(quest, held);
}
