// Whom quests ask the player to fight. (NPC_Quest.cpp)
#pragma once

class _TextData_QuestInfo_New;
struct QuestData_Main;

// Whether a running quest still asks for the death of this NPC, or for something that it carries; npc: its row in the
// NPC table.
bool IsWantedBy(const QuestData_Main& data, int npc);
// Whether the quest is about a single foe. Automatic hunting leaves that to the player, unless the whole story is
// played automatically.
bool IsFoughtByHand(const _TextData_QuestInfo_New& quest);
