// Describes a raid of the clan, with a tab for each difficulty and one for the dungeon that the raid opens. The server
// tells how things stand with them before they are shown.
#pragma once

#include "engine/Containers.h"
#include "game/state/ClanRaidStates.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class DungeonSubTab;
class Image;
class ItemIcon_New;
class Text;
class _TextData_MunpaDungeon;
class _TextData_MunpaRaid;

class ListItem_MunpaRaid_Ranking : public ListItem {
public:
    void SetRankInfo(const stMunpaRaidRankInfo_Client& info);

    Ref<SceneObject> OwnGround;
    Ref<Text> Text_Rank, Text_MunpaName, Text_EarnScore;
};

// The clans with the most points in a raid, for the present ranking or the previous one.
class Control_RaidRanking : public Component {
public:
    void Open(int index); // index: the raid; asks for its ranking
    void Close();

    Ref<ListItem_MunpaRaid_Ranking> MyRanking;
    List<Ref<ListItem_MunpaRaid_Ranking>> List_Ranking;

    Control_RaidRanking() : Component(Steps::None) {}
};

class Control_MunpaRaid_Info : public UICon {
public:
    using UICon::Open;
    void Open(int iRaidID);
    void SetFloor(const Ref<DungeonSubTab>& tab); // asks the server for the state of that difficulty
    void SetLVData(int index, int diff);          // index: the raid; diff: the difficulty whose state is known now
    void ClickEnterOrSummon();                    // the same button opens and enters the dungeon
    void FollowClanMoney();                       // shows anew whether the clan can pay for the raid
    void AskAgain(); // for the state of what is open, after another member has changed something

    // --- The dungeon
    void ClickMunpaDungeon(); // asks for the dungeon's state
    void ClickDungeonResult(const SP_MUNPA_RAID_DUNGEON_INFO& info);
    void ClickRewardList(); // of the dungeon

    // --- The ranking (Control_MunpaRaid_Ranking.cpp)
    void ClickmunpaRanking();
    void ClickMunpaRankingResult(const SP_MUNPA_RAID_RANK_INFO& ranking);
    void ClickRankingSwap(); // switches between the present and the previous ranking

    List<Ref<DungeonSubTab>> List_LevelTab;
    Ref<DungeonSubTab> Tab_MunpaDungeon;
    Ref<Text> Text_BossName, Text_BossNameWithLV;
    Ref<Text> Text_MunpaNeedLevelTitle, Text_MunpaNeedLevel, Text_Goal, Text_Rewards;
    List<Ref<ItemIcon_New>> List_Rewards;
    Ref<Text> Text_NeedContribution, Text_TimeLimitTitle, Text_TimeLimit, Text_SummonCntTitle, Text_SummonCnt,
        Text_CurPoint;
    Ref<SceneObject> Obj_SummonCost;
    Ref<Text> Text_Diamond, Text_Money;
    Ref<Image> Img_Btn;
    Ref<Text> Text_Btn;
    Ref<SceneObject> GoalObj, ScoreObj, ContributionObj, RewardObj; // shown for raids
    Ref<SceneObject> RewardBtn;                                     // shown for the dungeon
    Ref<Control_RaidRanking> RankingCon;
    Ref<Text> Text_RankingBtnText;

protected:
    void Disabled() override;

private:
    void SetTab(int index); // names the tabs for the difficulties of that raid
    void Choose(const Ref<DungeonSubTab>& tab);
    StateOfRaid Told() const; // of the difficulty that is shown
    void SetData(const _TextData_MunpaRaid& raid);
    void SetObjActive(); // shows the parts for what is open, the dungeon or a difficulty of the raid
    struct Description;
    void Describe(const Description& what);
    void ShowRewards(const _TextData_MunpaRaid& raid);
    int State() const; // what can be done with what is open: a ClanRaidState
    struct ButtonWords {
        const char *Begin, *Enter, *Neither; // keys of texts
    };
    void ShowButton(const ButtonWords& says, bool isLit, const std::string& whyNot); // as its State is
    void SetRanking(bool isPrev);
    void MunpaRaidEntryConfirm(); // summons the boss, or goes to him

    const _TextData_MunpaRaid* data = nullptr;
    const _TextData_MunpaDungeon* munpaDungeonData = nullptr; // null while the tab of a difficulty is open
    int iState = 0;                                           // the State of the dungeon
    bool isPrevRank = false;                                  // the previous ranking is shown
    std::shared_ptr<SP_MUNPA_RAID_RANK_INFO> ranks;           // both rankings, as the server last sent them
};
