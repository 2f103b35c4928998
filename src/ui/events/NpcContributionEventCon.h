// The page of the hunt that players, clans and servers join in: goals for the scores of all three, and rankings of
// players and clans. What was reached is claimed by pressing its row; places in the rankings only after the hunt.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ListItem_NpcContribution_TotalReward;
class ScrollView;
class Text;

// A place in a ranking. Its unique is that of a character or a clan.
struct ContributionRankData {
    int iRank = 0;
    std::string strName;
    uint32_t uiUnique = 0;
    int64_t iTotalScore = 0;
    int iContributionIndex = 0; // by which its reward is claimed
    int iRewardIndex = 0, iRewardCount = 0;
    bool bIsRewardState = false; // it was
};
using MemberRankData = ContributionRankData;
using MunpaRankData = ContributionRankData;

class NpcContributionEventCon : public UICon {
public:
    void Open() override;
    void Click_MainTab(int iTabIndex);
    void Click_Description();
    void CloseDescription();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void RewardResult(int i32Result);                                              // the reward that was given
    List<Ref<ListItem_NpcContribution_TotalReward>>* GetTargetList(int typeIndex); // null for rankings

    Ref<Text> Text_NpcContributionEvent_Time;
    List<Ref<Image>> Images_NpcContributionEvent_View; // the tabs
    List<Ref<SceneObject>> Obj_MainTab_Badges, Obj_MainTab_Pages;

    // --- Goals: of the player, the server and the clan
    List<Ref<Text>> Text_Contribution_TotalScore;
    List<Ref<ScrollView>> ScrollRect_Contribution_TotalScore_ScrollView;
    List<Ref<ListItem_NpcContribution_TotalReward>> ListItem_MemberContribution_TotalRewards,
        ListItem_ServerContribution_TotalRewards, ListItem_MunpaContribution_TotalRewards;

    // --- Rankings
    Ref<InfinitScroll> InfinitScroll_MemberRankCon, InfinitScroll_MunpaRankCon;
    Ref<Text> Text_MemberRankList_Null, Text_MunpaRankList_Null;
    List<MemberRankData> List_MemberRankData;
    List<MunpaRankData> List_MunpaRankData;

    Ref<SceneObject> Obj_Description;
    Ref<Text> Text_NpcContribution_Dec;
    uint32_t uiEvent_StartTime = 0, uiEvent_EndTime2 = 0; // of the hunt
    uint32_t uiEvent_EndTime = 0;                         // until when its places are rewarded
    bool bIsRankRewardTime_Valid = false;                 // as it was when the page opened
    bool bIsFirstOpend = true;                            // since it was hidden: its texts may be old
    int iCurMainTab_Index = -1;

protected:
    void Disabled() override;

private:
    void SetTexts();
    void SetBadges();
    void SetContribution_TotalReward(int kind, int64_t score);
    void SetContribution_MemberRanking();
    void SetContribution_MunpaRanking();
    Routine RefreshBadges();
    RunningRoutine badges;
};
