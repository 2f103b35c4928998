// Tells of a clan's raid, difficulty by difficulty, and of the dungeon that it opens.
#pragma once

#include "engine/Containers.h"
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

    Ref<Text> Text_Rank, Text_MunpaName, Text_EarnScore;
};

// Which clans have earned the most in a raid, now and the last time.
class Control_RaidRanking : public Component {
public:
    void Open(int index);
    void Close();

    Ref<ListItem_MunpaRaid_Ranking> MyRanking;
    List<Ref<ListItem_MunpaRaid_Ranking>> List_Ranking;

    Control_RaidRanking() : Component(Steps::None) {}
};

class Control_MunpaRaid_Info : public UICon {
public:
    using UICon::Open;
    void Open(int iRaidID);
    void SetFloor(const Ref<DungeonSubTab>& tab); // asks how that difficulty stands
    void SetLVData(int index, int diff);          // draws that difficulty
    void ClickEnterOrSummon();

    // --- The dungeon
    void ClickMunpaDungeon(); // asks for the dungeon's state
    void ClickDungeonResult(const SP_MUNPA_RAID_DUNGEON_INFO& info);
    void ClickRewardList();

    // --- The ranking (Control_MunpaRaid_Ranking.cpp)
    void ClickmunpaRanking();
    void ClickMunpaRankingResult(const SP_MUNPA_RAID_RANK_INFO& ranking);
    void ClickRankingSwap(); // the other one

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
    Ref<SceneObject> GoalObj, ScoreObj, ContributionObj, RewardObj; // of raids
    Ref<SceneObject> RewardBtn;                                     // of dungeons
    Ref<Control_RaidRanking> RankingCon;
    Ref<Text> Text_RankingBtnText;

protected:
    void Disabled() override;

private:
    void SetTab(int index);
    void Choose(const Ref<DungeonSubTab>& tab);
    void SetData(_TextData_MunpaRaid& raid);
    void SetObjActive(bool isDungeon);
    void Describe(const _TextData_MunpaRaid& raid);
    void ShowRewards(const _TextData_MunpaRaid& raid);
    void ShowRaidButton(bool canPay);
    struct ButtonWords {
        const char *Begin, *Enter, *Neither; // keys
    };
    void ShowButton(int state, const ButtonWords& says);
    void SetRanking(bool isPrev);
    void MunpaRaidEntryConfirm();

    _TextData_MunpaRaid* data = nullptr;
    _TextData_MunpaDungeon* munpaDungeonData = nullptr;
    bool SummonCostPermission = false;              // the player may call the boss, and so sees what that costs
    bool isDungeon = false;                         // its tab is open
    bool isPrevRank = false;                        // the ranking is that of the last time
    std::shared_ptr<SP_MUNPA_RAID_RANK_INFO> ranks; // as last told
};
