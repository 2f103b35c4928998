// The page of the event window with missions for seven days, five for each day. Missions bring points, and points bring
// further rewards.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Limits.h"

class Image;
class ItemIcon_New;
class Text;
struct EventData_1;

class ListItem_SevenDayMission : public Component {
public:
    void ClickReward();

    int iKey = 0; // the mission's number, from 0; each day has MissionsOfDay of them
    int iTab = 0; // its day, from 0
    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<Text> Text_Goal, Text_Achieve;
    Ref<Image> Image_Progress, Button_Type1_Reward;
    Ref<SceneObject> Text_Complete;

    ListItem_SevenDayMission() : Component(Steps::None) {}
};

class ListItem_SevenDayMissionAchieve : public Component {
public:
    void ClickReward();

    int iArr = 0; // its place among the rewards, from 0
    Ref<Image> Button_Achieve;
    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<SceneObject> EFF_Stamp_Loop, EFF_Stamp, Image_Filter;

    ListItem_SevenDayMissionAchieve() : Component(Steps::None) {}
};

class SevenDayMissionCon : public Component {
public:
    static constexpr int Days = Limits::WeekDays, MissionsOfDay = Limits::WeekMissions,
                         PointsOfReward = Limits::WeekPoints;

    void Open();
    void Renew(); // shows how far the player has come by now
    void ClickDayTab(int tab);
    void UpdateBadge(); // updates the dots of all days
    void UpdateBadge(int tab);
    void SetSevenDayAchieve();          // shows the points and what they bring
    void SetListItem(int arr, int tab); // shows a mission of that day, in its row
    void SetListItem_Achieve(int arr);
    void ClickReward(const Ref<ListItem_SevenDayMission>& listItem);
    void ClickAchieveReward(const Ref<ListItem_SevenDayMissionAchieve>& listItem);
    // Called when the server has given the claimed reward: of a mission, or for points. It is marked as taken by then.
    void RewardResult();
    void AchieveRewardResult();

    Ref<Text> Text_EventPeriod, Text_Achievement;
    List<Ref<Image>> MainTab_0; // the tabs of the days
    List<Ref<Text>> Text_DayTab;
    List<Ref<SceneObject>> ObjArr_SevenDayMissionBadge;
    List<Ref<::ListItem_SevenDayMission>> ListItem_SevenDayMission;
    Ref<Image> Image_Achievement;
    List<Ref<::ListItem_SevenDayMissionAchieve>> ListItem_SevenDayMissionAchieve;
    // The rows that the player pressed last; null until he has pressed one.
    Ref<::ListItem_SevenDayMission> tempListItem;
    Ref<::ListItem_SevenDayMissionAchieve> tempListItemAchieve;
    std::shared_ptr<EventData_1> SevenDayMission_EventData; // the event whose missions the page shows

    SevenDayMissionCon() : Component(Steps::None) {}

protected:
    void Disabled() override;
};
