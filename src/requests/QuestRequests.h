// The player's requests about quests and missions.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class enum_RequestProcess : int32_t;

class QuestRequests {
public:
    // Takes a step in a quest. type: a QUEST_MSG_TYPE; qidx: the quest; unique: the NPC's field number, if the step
    // involves one; selectnum: the answer that the player has chosen in a talk; NeedLock: the input waits for the
    // answer.
    void QuestProcess(int type, int qidx, uint32_t unique = 0, int selectnum = 0, bool NeedLock = true);
    void SendRequestProcess(enum_RequestProcess type, int qidx, bool NeedLock); // the same for a request from a board
    void ReceiveAllMissionReward(int type); // claims all rewards of a kind at once: a ClaimAll
    void SendTutorialSKip();
    // Claims the reward of a mission of the guide; (0, 0) only asks how far the player has come.
    void SendGuideQuest(int week, int questIndex);
    void SendFunctionalNPC(uint32_t npcIndex); // asks this kind of NPC to heal the player
    void SendFunctionalCountRefresh();         // asks how often such NPCs have helped him, which decides the price

    bool bLoadWait = true;   // true while a map is loading that still waits for the quests
    bool bQuestWarp = false; // the character next appears somewhere because of a quest's warp
    // The player is on his way to a quest that begins with a talk, so automatic hunting ends where he appears next.
    bool _bQuestWarpAuto = false;
};
