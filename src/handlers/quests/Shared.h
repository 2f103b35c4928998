// Questions that several steps of a quest ask.
#pragma once

class _TextData_QuestInfo_New;

// The NPC that the player has to talk to next; a quest can have several (NextQuest.cpp).
int NextToTalkTo(const _TextData_QuestInfo_New& quest);
