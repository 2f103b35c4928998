// What several steps of a quest ask.
#pragma once

class _TextData_QuestInfo_New;

int NextToTalkTo(const _TextData_QuestInfo_New& quest); // the NPC; several can have something to say (NextQuest.cpp)
