// The missions of a season pass, in tabs.
#pragma once

#include "protocol/Events.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_PassMission : public ListItem {
public:
    void SetMissionInfo(const stSeasonPassQuestSendInfo& mission);

    Ref<Text> Text_MissionExplain, Text_Point, Text_MissionState;
    Ref<Image> Img_ProgressBar;
};

class Control_PassMissionList : public Component {
public:
    // The server tells them when it is asked, and again when the player has done something for them.
    void SetMissionInfo(const SP_SEASONPASS_QUEST_INFO& missions);
    void Open(); // shows those that are known now, or says that there are none
    void ClickMainTab(int tab);
    void Close();

    List<Ref<ListItem_PassMission>> List_Missions;
    List<Ref<SceneObject>> Obj_SubTabs, Obj_SubTabSelected;
    List<Ref<Text>> Text_SubTabs;
    Dictionary<int, List<stSeasonPassQuestSendInfo>> dic_missionInfo; // the missions of each tab

    Control_PassMissionList() : Component(Steps::None) {}

private:
    int chosenTab = 0;
};
