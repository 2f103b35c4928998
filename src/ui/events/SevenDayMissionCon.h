// The page of missions for seven days: five a day, and rewards for the points that they bring.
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

    int iKey = 0; // the day's first mission and the place
    int iArr = 0, iTab = 0;
    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<Text> Text_Goal, Text_Achieve;
    Ref<Image> Image_Progress, Button_Type1_Reward;
    Ref<SceneObject> Text_Complete;

    ListItem_SevenDayMission() : Component(Steps::None) {}
};

class ListItem_SevenDayMissionAchieve : public Component {
public:
    void ClickReward();

    int iArr = 0;
    Ref<Image> Button_Achieve;
    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<SceneObject> EFF_Stamp_Loop, EFF_Stamp, Image_Filter;

    ListItem_SevenDayMissionAchieve() : Component(Steps::None) {}
};

class SevenDayMissionCon : public Component {
public:
    static constexpr int Days = 7, MissionsOfDay = Limits::WeekMissions, PointsOfReward = Limits::WeekPoints;

    void Open();
    void ClickDayTab(int tab);
    void UpdateBadge(); // of all days
    void UpdateBadge(int tab);
    void SetSevenDayAchieve();
    void SetListItem(int arr, int tab);
    void SetListItem_Achieve(int arr);
    void ClickReward(const Ref<ListItem_SevenDayMission>& listItem);
    void ClickAchieveReward(const Ref<ListItem_SevenDayMissionAchieve>& listItem);
    // The chosen reward was given: that of a mission, or of points.
    void RewardResult();
    void AchieveRewardResult();

    Ref<Text> Text_EventPeriod, Text_Achievement;
    List<Ref<Image>> MainTab_0; // the days
    List<Ref<Text>> Text_DayTab;
    List<Ref<SceneObject>> ObjArr_SevenDayMissionBadge;
    List<Ref<::ListItem_SevenDayMission>> ListItem_SevenDayMission;
    Ref<Image> Image_Achievement;
    List<Ref<::ListItem_SevenDayMissionAchieve>> ListItem_SevenDayMissionAchieve;
    Ref<::ListItem_SevenDayMission> tempListItem;
    Ref<::ListItem_SevenDayMissionAchieve> tempListItemAchieve;
    std::shared_ptr<EventData_1> SevenDayMission_EventData;

    SevenDayMissionCon() : Component(Steps::None) {}

protected:
    void Disabled() override;
};
