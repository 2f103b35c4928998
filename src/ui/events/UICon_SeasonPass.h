// The season passes that run now, a tab each: steps with rewards of two grades, and missions that lead up.
//
// A pass is known by its category. All that the player has of it is told by the server whenever its tab is chosen.
#pragma once

#include "protocol/Forward.h"
#include "ui/events/SeasonPassRows.h"
#include "ui/framework/UICon.h"

class Control_PassMissionList;
class _TextData_SeasonPass;

class UICon_SeasonPass : public UICon {
public:
    static constexpr int Grades = 2;

    void Open() override;
    void Close() override;
    void SetMainTab(); // finds out which passes run
    void ClickMainTab(int index);
    static bool SetPeriod(uint32_t startTime, uint32_t endTime); // whether it is now; an end of 0 never comes

    // --- What the server says
    void SetPassInfo(const stSeasonPassSendInfo& info);
    void SetBasicPassInfo(const Array<uint32_t, 3>& bReward);         // what was taken: bits of the steps, by grade
    void SetStepRewardInfo(int passIndex, int step, int rewardGrade); // that reward was given; steps from 1
    void CheckStepState(const SP_SEASONPASS_ALL_REWARD& rewards);     // all that could be given was

    // --- Its buttons
    void ClickPassRewardList(int passGradeIdx);
    void ClickMissionList();
    void ClickAllRewardReceive();

    Ref<Control_PassMissionList> _control_Missions;
    Ref<Control_PassRewardList> _control_Rewards;
    List<Ref<SceneObject>> Obj_MainTabs, Obj_MainTabSelected, Obj_MainTabBadge;
    List<Ref<Text>> Text_MainTabs;
    Ref<Text> Text_PassName, Text_PassLevel, Text_PassExp, Text_SeasonPassPeriod, Text_RewardPeriod;
    Ref<Image> Img_PassExp, Button_TakeAll;
    List<Ref<ListItem_PassStep>> List_PassSteps;
    List<Ref<ListItem_PassCostInfo>> List_PassItems;
    List<Ref<SceneObject>> List_PassRewardItems; // the pictures of what sells the grades
    List<Ref<Image>> List_PassRewardItemsImg;
    List<Ref<Text>> Text_RowNames; // beside the rewards: the goods that bring them
    Ref<RectTransform> _contents;  // of the steps

    Dictionary<int, int> dic_MatchMainTabPassIdx; // passes by tab
    int arrIndex = 0;                             // tabs in use
    int iPassIdx = 0, iPassLevel = 0;
    Array<bool, Grades> isPassExist, isPassSoldOut; // which grades are sold, and which the player has
    Dictionary<int, List<PassReward>> dic_rewardsEachGrade;

protected:
    using Levels = Dictionary<int, _TextData_SeasonPass_Reward*>;

    void ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps);
    void ShowPeriods(const _TextData_SeasonPass& pass);
    void ShowGrades(const _TextData_SeasonPass& pass);
    void ShowSteps(const Array<uint32_t, 3>& bReward);
    void LightTakeAll(); // while any reward is ready
    void Stamp(SeasonPassStepReward& reward);
    void ShowSlot(int step, int slot, const Array<uint32_t, 3>& bReward); // steps from 0
};
