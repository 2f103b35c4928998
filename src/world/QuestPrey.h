#pragma once

struct QuestData_Main;

// A running quest still wants somebody of this index in the NPC table dead, or something that he carries.
bool IsWantedBy(const QuestData_Main& data, int npc);
