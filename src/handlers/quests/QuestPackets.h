// What the player is given to do: quests, missions, the guide, local requests, towers and training centres.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

#include <span>

enum class QuestType_New : int32_t;
enum class enum_CostType : int32_t;
enum class enum_RequestProcess : int32_t;

class QuestPackets {
public:
    // --- Every step of a quest (QuestProcess.cpp)
    void ReceiveQuestProcess(const SP_Quest_Process& packet);
    // The type is a QUEST_MSG_TYPE. Most have no use for the last two: the goal that is meant, and its new count or the
    // quest that comes next.
    void QuestProcess_New(int result, int type, int qidx, int goalnum, int var);

    // --- A new main quest, and what comes after a reward (NextQuest.cpp)
    void QuestWarpCheck();                                                   // leads to the one that was taken
    void TutorialProcess();                                                  // offers the next main quest
    void TutorialProcess_RalayQuest(QuestType_New QUestType, int NextQuest); // takes it without a question
    void MainQuestReward_ConfirmRecive();                                    // its reward was seen
    void SpecialQuestReward_ConfirmRecive();

    // --- All quests after signing in, and rewards of missions (Rewards.cpp)
    void ReceiveMyQuestInfo(const SP_MyQuestInfo& packet);
    void ReceiveAllReward(const SP_ALL_PROCESS_REWARD& packet);
    void ReceiveAchiveReward(const SP_ACHIEVE_REWARD& packet);
    void ReceiveQuestInit(const SP_Quest_Init& packet);
    void ReceiveTutorialSkip(const SP_TUTORIAL_SKIP& packet);
    Dictionary<enum_CostType, uint32_t> dic_rewardGoods; // money out of the last rewards that were taken together

    // --- Rewards of several missions that no window shows as one sum: one dialog follows the other (Rewards.cpp)
    void AddMissionReward(int mission);    // it was paid
    void NextMissionReward();              // shows the first that waits
    void AllMissionReward_ConfirmRecive(); // that one was seen
    List<int> iQuestRewardID;              // the missions; the first is shown now

    // --- Requests of local boards (LocalRequests.cpp)
    void ReceiveRequestProcess(const SP_Request_Process& packet);
    void ApplyRequestProcess(int i32Result, int i32QuestIndex, int i32Type, int i32Value);
    void ReceiveRequestList(const SP_Request_List& packet);

    // --- The guide (GuideQuest.cpp)
    void ReceiveGuideQuest(const SP_GUIDE_QUEST& packet);
    static bool IsInPeriod(int startTime, int endTime);              // seconds since 1970 on Korean clocks
    static List<bool> CheckTotalStepRewardSlot(int ui32RewardState); // which of the ten were taken

    // --- The tower and the cave (Towers.cpp)
    void ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& packet);
    void ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& packet);
    void ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& packet);
    void ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& packet);
    void ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& packet);
    void ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& packet);
    void ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL& packet);
    void ReceiveSuryunInfo(const SP_SURYUN_INFO& packet);

    // --- Training centres (TrainingCentres.cpp)
    void TrainingError(int i32Result);
    void ReceiveTraining(const SP_Training& packet);
    void ReceiveTrainingList(const SP_Training_List& packet);
    void ReceiveTrainingDetail(const SP_Training_Detail& packet);
    void ReceiveTrainingAuction(const SP_Training_Auction& packet);
    void ReceiveTrainingSetting(const SP_Training_Setting& packet);
    void ReceiveTrainingSettingIntro(const SP_Training_Setting_Intro& packet);
};
