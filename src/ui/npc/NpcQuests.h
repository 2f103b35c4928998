// What talks with NPCs ask of quests.
#pragma once

#include "protocol/Limits.h"

class _TextData_QuestInfo_New;

class NpcQuests {
public:
    static constexpr int MostSideQuests = Limits::SideQuests; // at a time
    // One of the quest's first so many goals is a talk with that NPC, who hasn't said what he knows yet.
    static bool WantsTalk(const _TextData_QuestInfo_New& quest, int npcID, int goals);
    // A side quest of the same group is under way; of those only one can be.
    static bool IsGroupTaken(const _TextData_QuestInfo_New& quest);
    // What the player has to choose as he takes the quest: a class or a faction. Null: nothing.
    using Choice = void (*)(int quest);
    static Choice ChoiceOf(int quest);

    // --- Ask the player, and tell the server
    static void QuestStartByItem(int qid);                    // offers the side quest that a thing in the bag tells of
    static void Giin_ChgCharactor_Select(int QuestIndex);     // which of four classes he becomes
    static void _3st_Low_ChgCharactor_Select(int QuestIndex); // which way his class takes
    static void SelectPartisan_Quest(int QuestIndex);         // which faction he goes with
};
