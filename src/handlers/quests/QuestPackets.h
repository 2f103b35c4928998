// Messages about the player's tasks: quests, missions, the guide, requests of boards, towers and training centres.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class QuestType_New : int32_t;

class QuestPackets {
public:
    // --- Steps of a quest (QuestProcess.cpp)
    void ReceiveQuestProcess(const SP_Quest_Process& packet);
    void QuestProcess_New(const SP_Quest_Process& packet); // also for steps that the client takes by itself

    // --- A new main quest, and the next quest after a reward (NextQuest.cpp)
    void QuestWarpCheck();  // leads the player to the goal of the accepted main quest
    void TutorialProcess(); // offers the next main quest
    // Begins the next quest of a chain without a question.
    void TutorialProcess_RalayQuest(QuestType_New QUestType, int NextQuest);
    void MainQuestReward_ConfirmRecive(); // the player has seen the reward
    void SpecialQuestReward_ConfirmRecive();

    // --- All quests after the sign-in, and rewards of missions (Rewards.cpp)
    void ReceiveMyQuestInfo(const SP_MyQuestInfo& packet);
    void ReceiveAllReward(const SP_ALL_PROCESS_REWARD& packet);
    void ReceiveAchiveReward(const SP_ACHIEVE_REWARD& packet);
    void ReceiveQuestInit(const SP_Quest_Init& packet);
    void ReceiveTutorialSkip(const SP_TUTORIAL_SKIP& packet);

    // --- Requests of boards (LocalRequests.cpp)
    void ReceiveRequestProcess(const SP_Request_Process& packet);
    void ReceiveRequestList(const SP_Request_List& packet);

    // --- The guide (GuideQuest.cpp)
    void ReceiveGuideQuest(const SP_GUIDE_QUEST& packet);
    static bool IsInPeriod(int startTime, int endTime); // startTime, endTime: seconds since 1970 by Korean time
    static List<bool> CheckTotalStepRewardSlot(int ui32RewardState); // which of the ten rewards were taken

    // --- The tower and the training cave (Towers.cpp)
    void ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& packet);
    void ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& packet);
    void ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& packet);
    void ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& packet);
    void ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& packet);
    void ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& packet);
    void ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL& packet);
    void ReceiveSuryunInfo(const SP_SURYUN_INFO& packet);

    // --- Training centres (TrainingCentres.cpp)
    void TrainingError(int i32Result); // tells why a request about a training centre was refused
    void ReceiveTraining(const SP_Training& packet);
    void ReceiveTrainingList(const SP_Training_List& packet);
    void ReceiveTrainingDetail(const SP_Training_Detail& packet);
    void ReceiveTrainingAuction(const SP_Training_Auction& packet);
    void ReceiveTrainingSetting(const SP_Training_Setting& packet);
    void ReceiveTrainingSettingIntro(const SP_Training_Setting_Intro& packet);
};
