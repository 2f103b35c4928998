// What the talks with NPCs need to know of quests, and the choices that some quests ask for.
#pragma once

class _TextData_QuestInfo_New;

class NpcQuests {
public:
    // True if a talk with that NPC is among the first `goals` goals of the quest, and that talk hasn't taken place yet.
    static bool WantsTalk(const _TextData_QuestInfo_New& quest, int npcID, int goals);
    // True if the NPC has that side quest for the player. There may be no room for it: see HasRoomForSideQuest.
    static bool OffersSideQuest(const _TextData_QuestInfo_New& quest, int npcID);
    // What the player has to choose when he accepts the quest: a class or a faction. Null if there is nothing to
    // choose.
    using Choice = void (*)(int quest);
    static Choice ChoiceOf(int quest);

    // --- These ask the player, and then tell the server
    static void QuestStartByItem(int qid);                    // offers the side quest that an item in the bag leads to
    static void Giin_ChgCharactor_Select(int QuestIndex);     // asks which of four classes the player wants
    static void _3st_Low_ChgCharactor_Select(int QuestIndex); // asks which of two ways his class takes
    static void SelectPartisan_Quest(int QuestIndex);         // asks which faction the player joins
};
