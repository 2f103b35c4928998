// Whom quests want to have fought. (NPC_Quest.cpp)
#pragma once

class _TextData_QuestInfo_New;
struct QuestData_Main;

// A running quest still wants somebody of this index in the NPC table dead, or something that he carries.
bool IsWantedBy(const QuestData_Main& data, int npc);
// A single foe, who wants to be watched. Nothing hunts for him by itself unless the whole story goes on that way.
bool IsFoughtByHand(const _TextData_QuestInfo_New& quest);
