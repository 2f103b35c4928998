// Quests, missions, requests and the tutorial.
#pragma once

#include "engine/Containers.h"

struct GuideQuestData;
struct MunpaMission_Data;
struct QuestData;
struct QuestData_Main;
struct RequestData;
struct TutorialData;

struct QuestState {
    // --- Tutorial and story quests
    std::shared_ptr<TutorialData> tutorialData;
    bool tutorial = false;
    bool _bTutorialClear = false;
    std::shared_ptr<QuestData_Main> mainQuest;
    Dictionary<int, std::shared_ptr<QuestData_Main>> dic_RegistSubQuestData;
    List<int> listCompleteSubQIDX;
    std::shared_ptr<QuestData_Main> specialQuest;
    List<int> listCompleteSpecialQIDX;
    bool bautoQuest = false, _bQuestComplete = false;

    // --- Requests and area quests
    Dictionary<int, std::shared_ptr<RequestData>> dic_RegistRequestData;
    int request_RefleshRemain = 0; // request list refreshes left
    int request_ClearCount = 0;
    std::shared_ptr<QuestData> areaQuest1;
    std::shared_ptr<QuestData> areaQuest2;
    List<int> listCompleteAreaQIDX;

    // --- Missions, achievements and clan quests
    Dictionary<int, std::shared_ptr<QuestData>> dicQuest_Achieve;
    List<int> listReceivedMunpaQIDX;                                        // clan quest ids received
    Dictionary<int, std::shared_ptr<MunpaMission_Data>> dicQuest_Munpa_New; // clan missions by id

    // --- Guide quests
    int iGuideQuestUserType = 0, iGuideQuestTotalStepValue = 0;
    List<bool> bIsTotalStepRewardedArr;
    Dictionary<int, List<GuideQuestData>> dicGuideMission;
};
