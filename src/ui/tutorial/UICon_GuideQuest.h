// The guide: what a new or returning player can reach in each week, and the rewards for all of it. The server counts;
// the window shows, and asks for the rewards.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ListItem_GuideQuestMission;
class ListItem_GuideQuest_TotalStepReward;
class ScrollView;
class Text;

class UICon_GuideQuest : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab); // shows week tab + 1, if it is open
    void TakeMissions();        // the missions have come, maybe of another guide than the shown one
    // Claims a reward: that of a mission by its iMissionRewardIndex or, as week 0, one for points by its number from 1.
    void Click_Complete_Reward(int iWeek, int iGuideMission_Index);
    static bool IsCheckCurrentWeekOpend(int targetWeek); // no mission of that week is locked; the first week is 1

    Ref<Text> TMPText_GuideQuestTitle, Text_GuideQuestEventTimeText;
    Ref<Image> Image_GuideQuest_SelectBGNPC;
    List<Ref<Image>> SpriteArr_GuideQuest_BG_NPC; // its pictures, by the kind of player

    // --- Weeks
    Ref<ScrollView> _infinitScroll_MainTabs;
    List<Ref<Button>> MainTab;
    List<Ref<Text>> Text_WeekType;
    List<Ref<SceneObject>> Obj_MainTabSelected, MainTab_Badge;
    int iTabIndex = -1; // the chosen tab, from 0; -1 none yet

    // --- Missions of the chosen week
    Ref<ScrollView> _infinitScroll_Mission;
    List<Ref<ListItem_GuideQuestMission>> List_ListItem_GuideQuestMissions;
    List<int> List_OnTextData_GuideQuest_Missions; // in the shown order

    // --- Rewards for the points of all weeks
    Ref<Text> Text_TotalStepReward;
    Ref<Image> Image_TotalStepReward_PrograssBar;
    List<Ref<Text>> List_TextTotalStepReward;
    List<Ref<SceneObject>> List_TotalStepReward_Badge;
    List<Ref<ListItem_GuideQuest_TotalStepReward>> List_ListItemTotalStepReward;
    List<int> List_TotalStepRewardLimitValue; // the points that each reward needs

private:
    void UpdateUI(); // shows the chosen week anew
    // --- The parts of the window
    void ShowGuide(); // the parts that only depend on the kind of player
    void SetGuideQuest_SelectBGNPCImage();
    void SetQuideQuest_TitleText();
    void SetQuideQuest_EventTimeText();
    void SetMainTabTexts();
    void SetText_TotalStepRewardTexts(); // the points that each reward needs
    // --- The missions of a tab
    void ShowWeek();                               // all that the chosen tab changes, and the points
    void SetListItem_GuideQuestMissions_Disable(); // hides their rows
    void SetListItem_GuideQuestMissionInfo(int tab);
    void Sort_Dic_OnTextData_GuideQuest_Missions(int tabIndex); // fills List_OnTextData_GuideQuest_Missions
    // --- The rewards for points
    void SetTotalStepReward_TextAndPrograss(); // how many points he has
    // bIsUpdated: the server has just told of them, so one that he has claimed since the last time gets its stamp.
    void SetListItem_GuideQuest_TotalStep_Rewards(bool bIsUpdated);
    // --- Dots where something can be claimed
    void CheckMainTabBadge();
    void CheckTotalStepRewardBadge();

    int shownGuide = -1; // the kind of player that the guide is for
};
