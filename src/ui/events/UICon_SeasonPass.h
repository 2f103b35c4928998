// The window of the season passes. Each pass that runs now has a tab with steps, which bring rewards of up to two
// grades, and missions, whose points lead to the next step.
//
// A pass is identified by its category. The window asks the server for the player's progress each time a tab is chosen.
#pragma once

#include "protocol/Forward.h"
#include "ui/events/SeasonPassRows.h"
#include "ui/framework/UICon.h"

class Control_PassMissionList;
class _TextData_SeasonPass;

class UICon_SeasonPass : public UICon {
public:
    void Open() override;
    void Close() override;
    void SetMainTab(); // shows a tab for each pass that runs now
    void ShowDots();   // on the tabs of those with rewards that the player hasn't looked at
    void ClickMainTab(int index);
    static bool SetPeriod(const PassSeason& season); // whether the season goes on now; it sets nothing

    // --- The server's answers
    void SetPassInfo(const stSeasonPassSendInfo& info);
    void SetStepRewardInfo(int passIndex, int step, int rewardGrade); // this reward was given; step counts from 1
    void CheckStepState(const SP_SEASONPASS_ALL_REWARD& rewards);     // all rewards that waited were given

    // --- Its buttons
    void ClickPassRewardList(int passGradeIdx); // lists all rewards of that grade, from 0
    void ClickMissionList();
    void ClickAllRewardReceive();

    Ref<Control_PassMissionList> _control_Missions;
    Ref<Control_PassRewardList> _control_Rewards;
    List<Ref<SceneObject>> Obj_MainTabs, Obj_MainTabSelected, Obj_MainTabBadge;
    List<Ref<Text>> Text_MainTabs;
    Ref<Text> Text_PassName, Text_PassLevel, Text_PassExp, Text_SeasonPassPeriod, Text_RewardPeriod;
    Ref<Image> Img_PassExp;
    List<Ref<ListItem_PassStep>> List_PassSteps;
    List<Ref<ListItem_PassCostInfo>> List_PassItems;
    List<Ref<SceneObject>> List_PassRewardItems; // pictures of the goods that contain the grades
    List<Ref<Image>> List_PassRewardItemsImg;
    List<Ref<Text>> Text_RowNames; // names of those goods, beside the rewards of each grade
    Ref<RectTransform> _contents;  // the content of the list of steps, which scrolls

    Dictionary<int, int> dic_MatchMainTabPassIdx; // the category of the pass in each tab
    int iPassIdx = 0, iPassLevel = 0;             // the category of the shown pass, and the player's level in it
    // By grade: whether the pass has it, and whether the player owns it.
    Array<bool, PassGrades> isPassExist, isPassSoldOut;
    Array<uint32_t, 3> taken; // by grade, as the server sends it: a bit for each step whose reward he took

protected:
    using Levels = Dictionary<int, _TextData_SeasonPass_Reward*>;

    void AskForPage(); // asks the server for the page of the chosen pass, and ends its dot
    void SetBasicPassInfo(const Levels& steps);
    virtual void ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps);
    virtual void ShowPeriods(const _TextData_SeasonPass& pass);
    void ShowGrades(const _TextData_SeasonPass& pass);
    void ShowSteps(const Levels& steps);
    // Here the steps count from 0.
    enum class RewardState { Open, Taken, NotOwned, NotReached }; // NotOwned: the player has to buy the grade first
    RewardState StateOf(int step, int grade) const;
    void ShowReward(int step, int grade);
    bool CanTake(int step, int grade) const; // false if the pass doesn't have this reward
    bool CanTakeAny() const;
    void Take(int step, int grade); // the server has given this reward
    virtual void ShowTaken(SeasonPassStepReward& reward);
    void ShowNews(); // once nothing on the page is left, it shows the steps that were reached meanwhile
};
