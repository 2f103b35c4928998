// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Quests.h"

static_assert(sizeof(QuestInfo) == 12 && offsetof(QuestInfo, iQIDX) == 0 && offsetof(QuestInfo, bReward) == 4 &&
              offsetof(QuestInfo, iCur) == 8);
static_assert(sizeof(QuestInfo_Main) == 28 && offsetof(QuestInfo_Main, iQIDX) == 0 &&
              offsetof(QuestInfo_Main, bProgress) == 4 && offsetof(QuestInfo_Main, iCur1) == 8 &&
              offsetof(QuestInfo_Main, iCur2) == 12 && offsetof(QuestInfo_Main, iCur3) == 16 &&
              offsetof(QuestInfo_Main, iCur4) == 20 && offsetof(QuestInfo_Main, iCur5) == 24);
static_assert(sizeof(QuestInfo_Reqeust) == 8 && offsetof(QuestInfo_Reqeust, iQIDX) == 0 &&
              offsetof(QuestInfo_Reqeust, iCur) == 4);
static_assert(sizeof(GuideQuestData) == 12 && offsetof(GuideQuestData, usQuestIndex) == 0 &&
              offsetof(GuideQuestData, usState) == 2 && offsetof(GuideQuestData, uiProgress) == 4 &&
              offsetof(GuideQuestData, uiProgressMax) == 8);
static_assert(sizeof(SP_MyQuestInfo) == 1576 && offsetof(SP_MyQuestInfo, quest_Main) == 12 &&
              offsetof(SP_MyQuestInfo, quest_Mission_Day) == 40 &&
              offsetof(SP_MyQuestInfo, quest_Mission_Week) == 160 &&
              offsetof(SP_MyQuestInfo, quest_Mission_Monthly) == 280 &&
              offsetof(SP_MyQuestInfo, quest_Achieve) == 400 && offsetof(SP_MyQuestInfo, iMunpaQidx) == 1360 &&
              offsetof(SP_MyQuestInfo, quest_ProgressMunpa) == 1380 &&
              offsetof(SP_MyQuestInfo, special_Quest) == 1416 && offsetof(SP_MyQuestInfo, quest_Sub) == 1444 &&
              offsetof(SP_MyQuestInfo, _ui32CompleteSpecialQuest) == 1528 &&
              offsetof(SP_MyQuestInfo, CompleteSubQuest) == 1544);
static_assert(sizeof(CP_Quest_Process) == 28 && offsetof(CP_Quest_Process, iType) == 12 &&
              offsetof(CP_Quest_Process, iQIDX) == 16 && offsetof(CP_Quest_Process, uUnique) == 20 &&
              offsetof(CP_Quest_Process, iSelectNum) == 24);
static_assert(sizeof(SP_Quest_Process) == 36 && offsetof(SP_Quest_Process, iResult) == 12 &&
              offsetof(SP_Quest_Process, iQIDX) == 16 && offsetof(SP_Quest_Process, iType) == 20 &&
              offsetof(SP_Quest_Process, iGoalNum) == 24 && offsetof(SP_Quest_Process, iVar) == 28 &&
              offsetof(SP_Quest_Process, bAnswer) == 32);
static_assert(sizeof(SP_Quest_Init) == 36 && offsetof(SP_Quest_Init, m_byInterval) == 12 &&
              offsetof(SP_Quest_Init, iMunpaQidx) == 16);
static_assert(sizeof(CP_TutorialProgress) == 16 && offsetof(CP_TutorialProgress, uProgress) == 12);
static_assert(sizeof(CP_ClickNPC) == 16 && offsetof(CP_ClickNPC, dwFieldUnique) == 12);
static_assert(sizeof(SP_ACHIEVE_REWARD) == 140 && offsetof(SP_ACHIEVE_REWARD, iType) == 12 &&
              offsetof(SP_ACHIEVE_REWARD, iIdx) == 16 && offsetof(SP_ACHIEVE_REWARD, iResult) == 56 &&
              offsetof(SP_ACHIEVE_REWARD, iNextIdx) == 96 && offsetof(SP_ACHIEVE_REWARD, bNext) == 136);
static_assert(sizeof(CP_Request_Process) == 20 && offsetof(CP_Request_Process, _i32Type) == 12 &&
              offsetof(CP_Request_Process, _i32QIDX) == 16);
static_assert(sizeof(SP_Request_Process) == 32 && offsetof(SP_Request_Process, _i32Result) == 12 &&
              offsetof(SP_Request_Process, _i32QIDX) == 16 && offsetof(SP_Request_Process, _i32Type) == 20 &&
              offsetof(SP_Request_Process, _i32Var) == 24 && offsetof(SP_Request_Process, _bAnswer) == 28);
static_assert(sizeof(SP_Request_List) == 108 && offsetof(SP_Request_List, _i32Local) == 12 &&
              offsetof(SP_Request_List, _i32Arr_RequestIndex) == 16 &&
              offsetof(SP_Request_List, _i32RefleshCount) == 72 && offsetof(SP_Request_List, _bReflesh) == 76 &&
              offsetof(SP_Request_List, _i32ClearCount) == 80 && offsetof(SP_Request_List, _iClearIndex) == 84);
static_assert(sizeof(CP_ALL_PROCESS_REWARD) == 16 && offsetof(CP_ALL_PROCESS_REWARD, _i32RewardProcessType) == 12);
static_assert(sizeof(SP_ALL_PROCESS_REWARD) == 1664 && offsetof(SP_ALL_PROCESS_REWARD, _i32Result) == 12 &&
              offsetof(SP_ALL_PROCESS_REWARD, _stRewardItemInfo) == 16 &&
              offsetof(SP_ALL_PROCESS_REWARD, _i32RewardProcessType) == 1616 &&
              offsetof(SP_ALL_PROCESS_REWARD, _i32Padding) == 1620 &&
              offsetof(SP_ALL_PROCESS_REWARD, _i64RewardValue) == 1624);
static_assert(sizeof(CP_TUTORIAL_SKIP) == 12);
static_assert(sizeof(SP_TUTORIAL_SKIP) == 20 && offsetof(SP_TUTORIAL_SKIP, _i32Result) == 12 &&
              offsetof(SP_TUTORIAL_SKIP, _iQuestIndex) == 16);
static_assert(sizeof(CP_FUNCTIONAL_NPC) == 16 && offsetof(CP_FUNCTIONAL_NPC, _uiNpcIndex) == 12);
static_assert(sizeof(SP_FUNCTIONAL_NPC) == 28 && offsetof(SP_FUNCTIONAL_NPC, _uiNpcIndex) == 12 &&
              offsetof(SP_FUNCTIONAL_NPC, _uiGroupNum) == 16 && offsetof(SP_FUNCTIONAL_NPC, _uiRecoveryCnt) == 20 &&
              offsetof(SP_FUNCTIONAL_NPC, _uiResult) == 24);
static_assert(sizeof(SP_FUNCTIONAL_COUNT) == 212 && offsetof(SP_FUNCTIONAL_COUNT, _uiRecoveryCnt) == 12);
static_assert(sizeof(CP_FUNCTIONAL_COUNT_REFRESH) == 12);
static_assert(sizeof(CP_GUIDE_QUEST) == 20 && offsetof(CP_GUIDE_QUEST, i32Week) == 12 &&
              offsetof(CP_GUIDE_QUEST, i32Index) == 16);
static_assert(sizeof(SP_GUIDE_QUEST) == 5788 && offsetof(SP_GUIDE_QUEST, i32Result) == 12 &&
              offsetof(SP_GUIDE_QUEST, ui32UserType) == 16 && offsetof(SP_GUIDE_QUEST, stGuideQuestDataList) == 20 &&
              offsetof(SP_GUIDE_QUEST, ui32RewardProcess) == 5780 && offsetof(SP_GUIDE_QUEST, ui32RewardPoint) == 5784);
