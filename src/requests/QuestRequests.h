// The player's requests about quests and missions.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class enum_RequestProcess : int32_t;
enum class NetworkMain_Temp_Value : int32_t { Warp_FadeType = 0 };

class QuestRequests {
public:
    // type: a QUEST_MSG_TYPE.
    void QuestProcess(int type, int qidx, uint32_t unique = 0, int selectnum = 0, bool NeedLock = true);
    void ReceiveAllMissionReward(int type);                                     // a ClaimAll
    void SendRequestProcess(enum_RequestProcess type, int qidx, bool NeedLock); // for a request from a board
    void SendTutorialSKip();
    void SendGuideQuest(int week, int questIndex);
    void SendFunctionalNPC(uint32_t npcIndex);
    void SendFunctionalCountRefresh();
    bool bLoadWait = true;        // true while a map is loading that still waits for the quests
    bool bQuestWarp = false;      // the character next appears somewhere because of a quest's warp
    bool _bQuestWarpAuto = false; // the quest begins with a talk, so automatic hunting ends when its way is over
    // 1 from the warp of a quest until the map is loaded. Nothing uses this value.
    Dictionary<NetworkMain_Temp_Value, float> _dic_TempValue_Save{{NetworkMain_Temp_Value::Warp_FadeType, 0}};
};
