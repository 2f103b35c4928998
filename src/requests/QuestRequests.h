// What the player asks about quests and missions.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class enum_RequestProcess : int32_t;
enum class NetworkMain_Temp_Value : int32_t { Warp_FadeType = 0 };

class QuestRequests {
public:
    // A QUEST_MSG_TYPE.
    void QuestProcess(int type, int qidx, uint32_t unique = 0, int selectnum = 0, bool NeedLock = true);
    void ReceiveAllMissionReward(int type);                                     // a ClaimAll
    void SendRequestProcess(enum_RequestProcess type, int qidx, bool NeedLock); // of a local board
    void SendTutorialSKip();
    void SendGuideQuest(int week, int questIndex);
    void SendFunctionalNPC(uint32_t npcIndex);
    void SendFunctionalCountRefresh();
    bool bLoadWait = true;        // the map that is loading waits for the quests
    bool bQuestWarp = false;      // the next appearance follows the warp of a quest
    bool _bQuestWarpAuto = false; // hunt by itself after it
    // 1 from a quest's warp until the map is loaded. Nobody reads it.
    Dictionary<NetworkMain_Temp_Value, float> _dic_TempValue_Save{{NetworkMain_Temp_Value::Warp_FadeType, 0}};
};
