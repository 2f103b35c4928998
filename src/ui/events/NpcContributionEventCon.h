// The page of the event window for the common hunt. The scores of the player, his clan and the whole server each have
// goals with rewards, and there are rankings of players and clans. A press on a row claims its reward; those of the
// rankings can be claimed after the hunt.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ListItem_NpcContribution_TotalReward;
class ScrollView;
class Text;
struct stHuntEventClient;
enum class NPCContributionType : int32_t;

// A place in a ranking. uiUnique is the unique number of the character or the clan.
struct ContributionRankData {
    int iRank = 0;
    std::string strName;
    uint32_t uiUnique = 0;
    int64_t iTotalScore = 0;
    int iContributionIndex = 0; // the number with which its reward is claimed
    int iRewardIndex = 0, iRewardCount = 0;
    bool bIsRewardState = false; // whether the reward was taken
};
using MemberRankData = ContributionRankData;
using MunpaRankData = ContributionRankData;

class NpcContributionEventCon : public UICon {
public:
    void Open() override;
    void Renew(); // shows the scores and places of now, wherever the player has scrolled
    void Click_MainTab(int iTabIndex);
    void Click_Description();
    void CloseDescription();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void RewardResult(int i32Result); // i32Result: the number of the goal or place whose reward was given
    List<Ref<ListItem_NpcContribution_TotalReward>>* GetTargetList(int typeIndex); // null if typeIndex is a ranking

    Ref<Text> Text_NpcContributionEvent_Time;
    List<Ref<Image>> Images_NpcContributionEvent_View; // the tabs
    List<Ref<SceneObject>> Obj_MainTab_Badges, Obj_MainTab_Pages;

    // --- Goals of the player, the server and the clan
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
    bool bIsRankRewardTime_Valid = false; // IsRankRewardTime_Vaild() when the page was last filled
    int iCurMainTab_Index = -1;

private:
    void ShowTimes(); // what depends on whether the hunt goes on
    void SetTexts();
    void SetBadges();
    void SetContribution_TotalReward(NPCContributionType kind); // lists the goals of the player, the server or the clan
    void SetContribution_MemberRanking();
    void SetContribution_MunpaRanking();
    struct Ranking {
        const List<stHuntEventClient>& Sent; // as the server has sent it
        List<ContributionRankData>& Places;  // what the page shows of it
        const Ref<InfinitScroll>& Scroll;
        const Ref<Text>& WhenEmpty;
    };
    Ranking RankingOf(NPCContributionType kind); // kind: Member_Ranking or Munpa_Ranking
    void ShowRanking(const Ranking& ranking, bool fromTop);
    Routine RefreshBadges();
    RunningRoutine badges;
};
