// Quests, missions, requests and the tutorial.
#pragma once

#include "engine/Containers.h"

struct GuideQuestData;
struct MunpaMission_Data;
struct QuestData;
struct QuestData_Main;
struct RequestData;
struct Struct_RewardData;
struct TutorialData;

struct QuestState {
    // --- Tutorial and story quests
    std::shared_ptr<TutorialData> tutorialData; // the present lesson and its step
    bool tutorial = false;                      // the own character is there, so the tutorial can begin
    bool _bTutorialClear = false;               // the player has finished or skipped the tutorial
    std::shared_ptr<QuestData_Main> mainQuest;  // the current story quest
    bool isMainQuestStarted = false;            // since the sign-in; the first map starts it
    Dictionary<int, std::shared_ptr<QuestData_Main>> dic_RegistSubQuestData; // accepted side quests
    List<int> listCompleteSubQIDX; // side quests that are over, see QuestFlow::NoteDone
    std::shared_ptr<QuestData_Main> specialQuest;
    List<int> listCompleteSpecialQIDX;
    bool bautoQuest = false;      // the main quest is played automatically
    bool _bQuestComplete = false; // the main quest was completed during a draw; it goes on when the draw closes

    // --- Requests and area quests
    Dictionary<int, std::shared_ptr<RequestData>> dic_RegistRequestData;
    int request_RefleshRemain = 0; // how often the board was refreshed (not how often it still can be)
    int request_ClearCount = 0;    // how many requests are done
    std::shared_ptr<QuestData> areaQuest1, areaQuest2; // the area quests of this week
    List<int> listCompleteAreaQIDX;

    // --- Missions, achievements and clan quests
    Dictionary<int, std::shared_ptr<QuestData>> dicQuest_Achieve;
    // missions whose rewards came by themselves; they wait here until the server has listed all of them
    Dictionary<int, std::shared_ptr<Struct_RewardData>> _Dic_RewardDataSet;
    List<int> listReceivedMunpaQIDX;                                        // the clan missions of today
    Dictionary<int, std::shared_ptr<MunpaMission_Data>> dicQuest_Munpa_New; // accepted clan missions

    // --- Guide quests
    int iGuideQuestUserType = 0;                           // a value of GuideKind
    int iGuideQuestTotalStepValue = 0;                     // points towards the total reward
    List<bool> bIsTotalStepRewardedArr;                    // for each step of the total reward: whether it was taken
    Dictionary<int, List<GuideQuestData>> dicGuideMission; // the missions of each week
};
