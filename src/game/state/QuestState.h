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
    std::shared_ptr<TutorialData> tutorialData;                              // its lesson, and the step in it
    bool tutorial = false;                                                   // it may begin: the own character is there
    bool _bTutorialClear = false;                                            // it is over, or was skipped
    std::shared_ptr<QuestData_Main> mainQuest;                               // of the story
    Dictionary<int, std::shared_ptr<QuestData_Main>> dic_RegistSubQuestData; // side quests that were taken
    List<int> listCompleteSubQIDX;
    std::shared_ptr<QuestData_Main> specialQuest;
    List<int> listCompleteSpecialQIDX;
    bool bautoQuest = false;      // the main quest is played by itself
    bool _bQuestComplete = false; // its goal was reached during a draw, which goes on with it when it closes

    // --- Requests and area quests
    Dictionary<int, std::shared_ptr<RequestData>> dic_RegistRequestData;
    int request_RefleshRemain = 0;                     // how often the board was refreshed, whatever its name says
    int request_ClearCount = 0;                        // requests that are done
    std::shared_ptr<QuestData> areaQuest1, areaQuest2; // of this week
    List<int> listCompleteAreaQIDX;

    // --- Missions, achievements and clan quests
    Dictionary<int, std::shared_ptr<QuestData>> dicQuest_Achieve;
    List<int> listReceivedMunpaQIDX;                                        // of this day
    Dictionary<int, std::shared_ptr<MunpaMission_Data>> dicQuest_Munpa_New; // those that were accepted

    // --- Guide quests
    int iGuideQuestUserType = 0;                           // a GuideKind
    int iGuideQuestTotalStepValue = 0;                     // points towards the steps of the whole reward
    List<bool> bIsTotalStepRewardedArr;                    // by step: it was taken
    Dictionary<int, List<GuideQuestData>> dicGuideMission; // by week
};
