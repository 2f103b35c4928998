// Packet records of quests, requests of the boards, missions and guides.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PacketRecord.h"
#include "protocol/enums/QuestActions.h"

namespace PROTOCOL {
constexpr uint16_t SM_MYQUEST_INFO = 178;
constexpr uint16_t CM_QUEST_PROCESS = 179;
constexpr uint16_t SM_QUEST_PROCESS = 180;
constexpr uint16_t SM_QUEST_INIT = 201;
constexpr uint16_t CM_TUTORIAL_PROGRESS = 241;
constexpr uint16_t CM_CLICKNPC = 299;
constexpr uint16_t SM_ACHIEVE_REWARD = 571;
constexpr uint16_t CM_REQUEST = 597;
constexpr uint16_t SM_REQUEST = 598;
constexpr uint16_t SM_REQUEST_LIST = 599;
constexpr uint16_t CM_ALL_PROCESS_REWARD = 1023;
constexpr uint16_t SM_ALL_PROCESS_REWARD = 1024;
constexpr uint16_t CM_TUTORIAL_SKIP = 1034;
constexpr uint16_t SM_TUTORIAL_SKIP = 1035;
constexpr uint16_t CM_FUNCTIONAL_NPC = 1172;
constexpr uint16_t SM_FUNCTIONAL_NPC = 1173;
constexpr uint16_t SM_FUNCTIONAL_COUNT = 1174;
constexpr uint16_t CM_FUNCTIONAL_COUNT_REFRESH = 1175;
constexpr uint16_t CM_GUIDE_QUEST = 1219;
constexpr uint16_t SM_GUIDE_QUEST = 1220;
} // namespace PROTOCOL

#pragma pack(push, 4)

// A mission. QIDX, here and below, is the number of a quest, mission or request: its row in the table.
struct QuestInfo {
    int iQIDX = 0;
    Bool8 bReward; // its reward was paid
    WireGap<3> gap5;
    int iCur = 0; // how far the player has come
};

struct QuestInfo_Main {
    int iQIDX = 0;   // the quest; 0: none
    Bool8 bProgress; // the player has accepted the quest
    WireGap<3> gap5;
    int iCur1 = 0; // how far the player has come towards each goal
    int iCur2 = 0;
    int iCur3 = 0;
    int iCur4 = 0;
    int iCur5 = 0;
};

struct QuestInfo_Reqeust {
    int iQIDX = 0;
    int iCur = 0;            // how far the player has come, or IsOffered
    enum { IsOffered = -1 }; // he hasn't accepted the request
};

struct GuideQuestData {
    uint16_t usQuestIndex = 0;
    uint16_t usState = 0;    // a GuideMissionState
    uint32_t uiProgress = 0; // how far the player has come; below, how far he has to come
    uint32_t uiProgressMax = 0;
    bool CanClaim() const { return usState == GuideMissionState::Open && uiProgress >= uiProgressMax; }
};

struct SP_MyQuestInfo : PacketRecord<PROTOCOL::SM_MYQUEST_INFO> {
    QuestInfo_Main quest_Main;
    WireArray<QuestInfo, 10> quest_Mission_Day;
    WireArray<QuestInfo, 10> quest_Mission_Week;
    WireArray<QuestInfo, 10> quest_Mission_Monthly;
    WireArray<QuestInfo, 80> quest_Achieve;
    // The clan's missions; below, how far the player has come in those that are accepted.
    WireArray<uint32_t, 5> iMunpaQidx;
    WireArray<QuestInfo, 3> quest_ProgressMunpa;
    QuestInfo_Main special_Quest; // the special quest that the player does now; below, his side quests
    WireArray<QuestInfo_Main, 3> quest_Sub;
    static_assert(Limits::SideQuests <= decltype(quest_Sub)::Count(), "quests would be missing in this list");
    // A bit for each quest that is done; the quest's row in the table names the bit.
    WireArray<uint32_t, 4> _ui32CompleteSpecialQuest;
    WireArray<uint32_t, 8> CompleteSubQuest;
};

struct CP_Quest_Process : PacketRecord<PROTOCOL::CM_QUEST_PROCESS, PROTOCOL::SM_QUEST_PROCESS> {
    int iType = 0;        // a QUEST_MSG_TYPE
    int iQIDX = 0;        // the quest
    uint32_t uUnique = 0; // the NPC's field number, if the step involves one
    int iSelectNum = 0;   // the answer that the player has chosen in a talk
};

struct SP_Quest_Process : PacketRecord<PROTOCOL::SM_QUEST_PROCESS> {
    int iResult = 0; // result code
    int iQIDX = 0;
    int iType = 0; // a QUEST_MSG_TYPE
    // Depending on the type: the goal (from 1) or AllGoals, the talk to show, or the milliseconds that are left. Talks
    // have the number of the goal that is half reached, or TalkAtStart when the quest has just begun.
    int iGoalNum = 0;
    static constexpr int AllGoals = 100, TalkAtStart = 6;
    int iVar = 0;  // how far the player has come towards the goal, or the quest that follows
    Bool8 bAnswer; // false: the server tells this without a request, so it ends none
    WireGap<3> gap33;

    bool IsAnswer() const { return bAnswer; }
};

struct SP_Quest_Init : PacketRecord<PROTOCOL::SM_QUEST_INIT> {
    enum Interval : uint8_t { Day = 1, Week = 2, Month = 3 };

    uint8_t m_byInterval = 0; // the Interval that has ended; its missions begin anew
    WireGap<3> gap13;
    WireArray<uint32_t, 5> iMunpaQidx; // the clan's missions of the new day
};

// Clients never send this message.
struct CP_TutorialProgress : PacketRecord<PROTOCOL::CM_TUTORIAL_PROGRESS> {
    uint32_t uProgress = 0;
};

struct CP_ClickNPC : PacketRecord<PROTOCOL::CM_CLICKNPC> {
    uint32_t dwFieldUnique = 0; // the NPC's field number
};

// The rewards of missions whose time has ended before the player had claimed them.
struct SP_ACHIEVE_REWARD : PacketRecord<PROTOCOL::SM_ACHIEVE_REWARD> {
    int iType = 0;               // a QUEST_MSG_TYPE
    WireArray<int, 10> iIdx;     // the missions; 0: no more
    WireArray<int, 10> iResult;  // 0: the reward was paid
    WireArray<int, 10> iNextIdx; // the mission that follows each of them
    Bool32 bNext;                // another message with more missions follows
};

struct CP_Request_Process : PacketRecord<PROTOCOL::CM_REQUEST, PROTOCOL::SM_REQUEST, PROTOCOL::SM_REQUEST_LIST> {
    int _i32Type = 0; // an enum_RequestProcess
    int _i32QIDX = 0; // the number of the request; for a list or a refresh, the region of the board
};

struct SP_Request_Process : PacketRecord<PROTOCOL::SM_REQUEST> {
    int _i32Result = 0; // result code
    int _i32QIDX = 0;
    int _i32Type = 0; // an enum_RequestProcess
    int _i32Var = 0;  // how far the player has come towards the goal
    Bool8 _bAnswer;   // false: the server tells this without being asked
    WireGap<3> gap29;

    bool IsAnswer() const { return _bAnswer; }
};

struct SP_Request_List : PacketRecord<PROTOCOL::SM_REQUEST_LIST> {
    int _i32Local = 0; // the region of the board
    WireArray<QuestInfo_Reqeust, 7> _i32Arr_RequestIndex;
    int _i32RefleshCount = 0; // how often the player has asked for other requests today
    Bool8 _bReflesh;          // true: this message answers a CP_Request_Process
    WireGap<3> gap77;
    int _i32ClearCount = 0;         // how many requests the player has done today
    WireArray<int, 6> _iClearIndex; // the requests of the list whose reward was paid

    bool IsAnswer() const { return _bReflesh; }
};

struct CP_ALL_PROCESS_REWARD : PacketRecord<PROTOCOL::CM_ALL_PROCESS_REWARD, PROTOCOL::SM_ALL_PROCESS_REWARD> {
    int _i32RewardProcessType = 0; // a ClaimAll
};

struct SP_ALL_PROCESS_REWARD : PacketRecord<PROTOCOL::SM_ALL_PROCESS_REWARD> {
    int _i32Result = 0;
    WireArray<uint32_t, 400> _stRewardItemInfo; // the items, each a PackedReward; 0: no more
    int _i32RewardProcessType = 0;              // as in the request
    int _i32Padding = 0;
    enum : int { Coins, Gold, Silver, Experience };
    WireArray<int64_t, 5> _i64RewardValue; // how much the player has got of each of these
};

struct CP_TUTORIAL_SKIP : PacketRecord<PROTOCOL::CM_TUTORIAL_SKIP, PROTOCOL::SM_TUTORIAL_SKIP> {};

struct SP_TUTORIAL_SKIP : PacketRecord<PROTOCOL::SM_TUTORIAL_SKIP> {
    int _i32Result = 0;
    int _iQuestIndex = 0; // the quest of the story at which the player goes on
};

struct CP_FUNCTIONAL_NPC : PacketRecord<PROTOCOL::CM_FUNCTIONAL_NPC, PROTOCOL::SM_FUNCTIONAL_NPC> {
    uint32_t _uiNpcIndex = 0; // the NPC whose help the player wants
};

struct SP_FUNCTIONAL_NPC : PacketRecord<PROTOCOL::SM_FUNCTIONAL_NPC> {
    uint32_t _uiNpcIndex = 0;
    uint32_t _uiGroupNum = 0;    // the group of NPCs: an entry of SP_FUNCTIONAL_COUNT
    uint32_t _uiRecoveryCnt = 0; // how often NPCs of this group have helped the player, which decides the price
    uint32_t _uiResult = 0;
};

struct SP_FUNCTIONAL_COUNT : PacketRecord<PROTOCOL::SM_FUNCTIONAL_COUNT> {
    WireArray<uint32_t, 50> _uiRecoveryCnt; // the same for each group
};

struct CP_FUNCTIONAL_COUNT_REFRESH : PacketRecord<PROTOCOL::CM_FUNCTIONAL_COUNT_REFRESH> {};

struct CP_GUIDE_QUEST : PacketRecord<PROTOCOL::CM_GUIDE_QUEST, PROTOCOL::SM_GUIDE_QUEST> {
    static constexpr int AllWeeks = 0, NoReward = 0; // the player only asks for the list
    int i32Week = AllWeeks;
    int i32Index = NoReward; // the mission whose reward he claims; with week 0, a reward for points
};

struct SP_GUIDE_QUEST : PacketRecord<PROTOCOL::SM_GUIDE_QUEST> {
    int i32Result = 0;    // a result code; it's a refusal only if it is one of the guide's own codes
    int ui32UserType = 0; // a GuideKind
    static constexpr int Weeks = 16, SlotsOfWeek = 30, Rewards = 10;
    // The missions of all weeks. An empty entry has the quest number 0.
    WireArray<GuideQuestData, Weeks * SlotsOfWeek> stGuideQuestDataList;
    int ui32RewardProcess = 0; // a bit for each reward that the player has taken for his points
    int ui32RewardPoint = 0;   // the points that his missions have brought
};

#pragma pack(pop)
