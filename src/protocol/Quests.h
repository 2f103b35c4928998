// Packet records of quests, requests, missions and guides.
#pragma once

#include "protocol/PacketRecord.h"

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

struct QuestInfo {
    int iQIDX = 0;
    Bool8 bReward;
    WireGap<3> gap5;
    int iCur = 0;
};

struct QuestInfo_Main {
    int iQIDX = 0;
    Bool8 bProgress; // it is accepted
    WireGap<3> gap5;
    int iCur1 = 0; // how much of each goal is reached
    int iCur2 = 0;
    int iCur3 = 0;
    int iCur4 = 0;
    int iCur5 = 0;
};

struct QuestInfo_Reqeust {
    int iQIDX = 0;
    int iCur = 0;
};

struct GuideQuestData {
    uint16_t usQuestIndex = 0;
    uint16_t usState = 0; // a GuideMissionState
    uint32_t uiProgress = 0;
    uint32_t uiProgressMax = 0;
};

struct SP_MyQuestInfo : PacketRecord<PROTOCOL::SM_MYQUEST_INFO> {
    QuestInfo_Main quest_Main;
    WireArray<QuestInfo, 10> quest_Mission_Day;
    WireArray<QuestInfo, 10> quest_Mission_Week;
    WireArray<QuestInfo, 10> quest_Mission_Monthly;
    WireArray<QuestInfo, 80> quest_Achieve;
    WireArray<uint32_t, 5> iMunpaQidx; // those of the clan, and what it has reached of its accepted ones
    WireArray<QuestInfo, 3> quest_ProgressMunpa;
    QuestInfo_Main special_Quest;
    WireArray<QuestInfo_Main, 3> quest_Sub;
    WireArray<uint32_t, 4> _ui32CompleteSpecialQuest; // a bit for each, whose place its row of the table tells
    WireArray<uint32_t, 8> CompleteSubQuest;
};

struct CP_Quest_Process : PacketRecord<PROTOCOL::CM_QUEST_PROCESS, PROTOCOL::SM_QUEST_PROCESS> {
    int iType = 0;        // a QUEST_MSG_TYPE
    int iQIDX = 0;        // the quest
    uint32_t uUnique = 0; // an NPC's field unique where one is involved
    int iSelectNum = 0;   // what the player has chosen in its talk
};

struct SP_Quest_Process : PacketRecord<PROTOCOL::SM_QUEST_PROCESS> {
    int iResult = 0; // result code
    int iQIDX = 0;
    int iType = 0;    // a QUEST_MSG_TYPE
    int iGoalNum = 0; // the goal, from 1; the talk to show; or milliseconds that are left: by the type
    int iVar = 0;     // how much of the goal is reached, or the quest that follows
    Bool8 bAnswer;    // false: nobody has asked for it, and it ends no request
    WireGap<3> gap33;
};

struct SP_Quest_Init : PacketRecord<PROTOCOL::SM_QUEST_INIT> {
    enum Interval : uint8_t { Day = 1, Week = 2, Month = 3 };

    uint8_t m_byInterval = 0; // which one has ended
    WireGap<3> gap13;
    WireArray<uint32_t, 5> iMunpaQidx;
};

// Clients never send this message.
struct CP_TutorialProgress : PacketRecord<PROTOCOL::CM_TUTORIAL_PROGRESS> {
    uint32_t uProgress = 0;
};

struct CP_ClickNPC : PacketRecord<PROTOCOL::CM_CLICKNPC> {
    uint32_t dwFieldUnique = 0; // the clicked NPC's field unique
};

// Missions whose time is over, as far as their rewards weren't claimed.
struct SP_ACHIEVE_REWARD : PacketRecord<PROTOCOL::SM_ACHIEVE_REWARD> {
    int iType = 0; // a QUEST_MSG_TYPE
    WireArray<int, 10> iIdx;
    WireArray<int, 10> iResult;
    WireArray<int, 10> iNextIdx; // what follows each of them
    Bool32 bNext;                // more come with another packet
};

struct CP_Request_Process : PacketRecord<PROTOCOL::CM_REQUEST, PROTOCOL::SM_REQUEST, PROTOCOL::SM_REQUEST_LIST> {
    int _i32Type = 0; // an enum_RequestProcess
    int _i32QIDX = 0; // the request's index
};

struct SP_Request_Process : PacketRecord<PROTOCOL::SM_REQUEST> {
    int _i32Result = 0; // result code
    int _i32QIDX = 0;
    int _i32Type = 0; // an enum_RequestProcess
    int _i32Var = 0;  // how much of the goal is reached
    Bool8 _bAnswer;   // false: nobody has asked for it
    WireGap<3> gap29;
};

struct SP_Request_List : PacketRecord<PROTOCOL::SM_REQUEST_LIST> {
    int _i32Local = 0;                                    // the region
    WireArray<QuestInfo_Reqeust, 7> _i32Arr_RequestIndex; // iCur is below 0 for what isn't accepted
    int _i32RefleshCount = 0;                             // how often others were asked for today
    Bool8 _bReflesh;                                      // it answers a request
    WireGap<3> gap77;
    int _i32ClearCount = 0;         // how many the player has done today
    WireArray<int, 6> _iClearIndex; // those of the list that are paid
};

struct CP_ALL_PROCESS_REWARD : PacketRecord<PROTOCOL::CM_ALL_PROCESS_REWARD, PROTOCOL::SM_ALL_PROCESS_REWARD> {
    int _i32RewardProcessType = 0; // a ClaimAll
};

struct SP_ALL_PROCESS_REWARD : PacketRecord<PROTOCOL::SM_ALL_PROCESS_REWARD> {
    int _i32Result = 0;
    WireArray<uint32_t, 400> _stRewardItemInfo; // an item, and from bit 16 on how many
    int _i32RewardProcessType = 0;              // as in the request
    int _i32Padding = 0;
    // amounts received: entry 0 coins (enum_CostType.Coin), entry 1 gold (Gold), entry 2 silver (Silver), entry 3
    // experience
    WireArray<int64_t, 5> _i64RewardValue;
};

struct CP_TUTORIAL_SKIP : PacketRecord<PROTOCOL::CM_TUTORIAL_SKIP, PROTOCOL::SM_TUTORIAL_SKIP> {};

struct SP_TUTORIAL_SKIP : PacketRecord<PROTOCOL::SM_TUTORIAL_SKIP> {
    int _i32Result = 0;
    int _iQuestIndex = 0; // main quest index
};

struct CP_FUNCTIONAL_NPC : PacketRecord<PROTOCOL::CM_FUNCTIONAL_NPC, PROTOCOL::SM_FUNCTIONAL_NPC> {
    uint32_t _uiNpcIndex = 0;
};

struct SP_FUNCTIONAL_NPC : PacketRecord<PROTOCOL::SM_FUNCTIONAL_NPC> {
    uint32_t _uiNpcIndex = 0;
    uint32_t _uiGroupNum = 0;    // index into the count list of SP_FUNCTIONAL_COUNT
    uint32_t _uiRecoveryCnt = 0; // new count of that group
    uint32_t _uiResult = 0;
};

struct SP_FUNCTIONAL_COUNT : PacketRecord<PROTOCOL::SM_FUNCTIONAL_COUNT> {
    WireArray<uint32_t, 50> _uiRecoveryCnt;
};

struct CP_FUNCTIONAL_COUNT_REFRESH : PacketRecord<PROTOCOL::CM_FUNCTIONAL_COUNT_REFRESH> {};

struct CP_GUIDE_QUEST : PacketRecord<PROTOCOL::CM_GUIDE_QUEST, PROTOCOL::SM_GUIDE_QUEST> {
    int i32Week = 0;
    int i32Index = 0;
};

struct SP_GUIDE_QUEST : PacketRecord<PROTOCOL::SM_GUIDE_QUEST> {
    int i32Result = 0;    // result code: only those of the guide count as refusals
    int ui32UserType = 0; // a GuideKind
    // 16 weeks of 30 entries, week w (from 0) at entries 30w to 30w+29, entries with quest index 0 empty
    WireArray<GuideQuestData, 480> stGuideQuestDataList;
    int ui32RewardProcess = 0; // bit i (0 to 9) set when total-step reward i has been taken
    int ui32RewardPoint = 0;
};

#pragma pack(pop)
