// A mission of the guide: its goal, its progress, its rewards, and a button that leads to where it is done.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Button;
class Image;
class ItemIcon_New;
class RectTransform;
class Text;
class _TextData_GuideMissionInfo;

class ListItem_GuideQuestMission : public ListItem {
public:
    void SetListItem(int week, int iGuideMissionIndex);           // week: from 1; an unknown mission stays hidden
    void SetListItem_GuideQuestMissionActive(bool bIsActived);    // shows the row, or hides it
    void SetSceneObject_GuideQuestMissionActive(bool bIsActived); // shows the marks of a finished mission
    void Click_Reward();

    // --- The way to where the mission is done (ListItem_GuideQuestMission_GoTo.cpp)
    void SetGoToMissionUIWidth(bool bIsWidthSmall); // small leaves room for the button that leads there
    void Click_GoToMission();
    void OpenUICon_Goto_GuideMission();
    void GuideMission_OpenUIConSetting(); // chooses the tab of the window that has opened

    Ref<Image> Image_ListItem_Progress;
    Ref<Text> _Text_ListItem_Title, _Text_ListItem_Goal, _Text_ListItem_CurProgress;
    List<Ref<ItemIcon_New>> ListItem_ItemIcons; // each in a holder of its own
    Ref<Button> _Button_Reward;
    Ref<Image> _Image_ListItem_Button;
    Ref<Text> _Text_ListItem_Button;
    Ref<RectTransform> _RectTransform_GuideMissionState_ButtonCon;
    Ref<SceneObject> _SceneObject_GoToGuideMission_ButtonCon, Obj_MissionComplete, EFF_Stamp;

    int iGuideMission_TabIndex = 0;         // the week, from 1
    int iGuideMission_Index = 0;            // its row in the table
    int iMissionRewardIndex = 0;            // its number in the request for its reward
    int iUICon_Open_Index = 0;              // the window where it is done: an enum_UICon; 0 none
    int iGuideMission_QuestInfoIndex = 0;   // what is to be done: an enum_Achievement_Goal
    int iGuideMission_QuestTargetIndex = 0; // with what: a monster, for example, or a dungeon

private:
    void ShowRewards(const _TextData_GuideMissionInfo& row);
    void ShowState(int state, bool isReached);
};
