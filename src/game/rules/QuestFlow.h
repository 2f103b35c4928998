// Quests, and what follows them a little later: completions, rewards, the message after offline play.
#pragma once

#include "engine/Routine.h"

#include <span>

struct SP_MyQuestInfo;

class QuestFlow {
public:
    // --- Quests (QuestFlow.cpp)
    void SetMyQuestInfo(const SP_MyQuestInfo& _Info);
    void QuestInit(uint8_t type, std::span<const uint32_t> mqidx = {});
    void SetTutorial();
    bool CheckAutoQuest(int mainQuestIndex, bool isShowErrorCode);
    bool IsCheckGuideQuestRedDotActived() const; // the guide has something to take (QuestFlow_Guide.cpp)

    // --- What follows (QuestFlow_Later.cpp)
    void InvokeAllMissionReward_ConfirmRecive();
    void AllMissionReward_ConfirmRecive();
    void InvokeNextMissionReward();
    void NextMissionReward();
    void MainQuestComplete(float Delay);
    void DeleyQuestComplete_New();
    void DeleySpecialQuestComplete_New(int QuestIndex);
    void _DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
    Routine Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
    void InvokeOpenOfflineSuccesMessage();
    void OpenOfflineSuccesMessage();
};
