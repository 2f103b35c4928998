// News of bosses: those of raids, of contests, of areas and of fields.
#include "handlers/DungeonNewsTest.h"

#include "game/records/SocialRecords.h"
#include "protocol/Castles.h"
#include "protocol/Dungeons.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "world/field/AssetInfos.h"

namespace {
// There is one raid, with a single floor.
class BossNewsTest : public DungeonNewsTest {
protected:
    // The alert names only the raid and the floor. The difficulty that the first test expects as a
    // key can therefore only come from the row found under raid 4 and floor 3.
    static constexpr int Raid = 4, Floor = 3, Difficulty = 2;

    // The table stores a pointer to the row, not a copy. The row is a member for that reason: a
    // local of SetUp would be gone before the test body runs.
    void SetUp() override {
        DungeonNewsTest::SetUp();
        row.iindex = Raid;
        row.iType = Difficulty;
        TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Add(Raid, {{Floor, &row}});
    }

    _TextData_BossRaidInfo row;
};

// A boss has its place in the list of an area, which belongs to a group.
class AreaBossTest : public DungeonNewsTest {
protected:
    static constexpr int Group = 77, Area = 2, Boss = 3000;

    // The boss is entered twice, under its own number and in the list of group 77, area 2. That
    // list holds one boss, so place 0 means boss 3000 and every higher place means nobody.
    void SetUp() override {
        DungeonNewsTest::SetUp();
        row._i32GroupIndex = Group;
        row._i32LocalIndex = Area;
        areas.m_dicTextData_BossArea.Set(Boss, &row);
        areas.m_dicTextData_EachGroup_EachLocal_BossAreaIndex.Set(Group, {{Area, {Boss}}});
    }
    // News names a boss by group, area and place, and never by its number. The time is a duration
    // in milliseconds, while the game keeps the moment of return in seconds.
    void Tell(int place, int milliseconds) {
        SP_BOSSAREA_BOSSDATA news;
        news.bossAreaInfo.i32GroupIndex = Group;
        news.bossAreaInfo.i32LocalIndex = Area;
        news.bossAreaInfo.i32State_ArrayNum = place;
        news.bossAreaInfo.i32RegenTime = milliseconds;
        process->ReceiveBossAreaBossData(news);
    }
    // The pointer is dereferenced without a check, so the area must be known by then, and both
    // tests call Tell first. The result is a copy, which later news does not change.
    LiveBossArea Known() const { return *areas.TryGetLiveBossAreaInfo(Group, Area); }

    TextData_BossArea& areas = TextDataHolder::GetTextData_BossArea();
    _TextData_BossArea row;
};
} // namespace

TEST_F(BossNewsTest, AnOpenRaidTakesThePlaceOfTheNextSiege) {
    // The siege lies one day ahead, 86'400 seconds, so that there is a countdown to come back once
    // the raid is over. Defines are kept as text, hence the conversion.
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CastleDday", std::to_string(Now() + 86'400));
    SP_BOSS_RAID_ALERT alert;
    alert._i32DungeonIndex = Raid;
    alert._i32EnterableFloor = Floor;
    alert._dwRemainTime = 60;
    for (const int type : {alert.IsOpen, alert.IsOver}) {
        alert._i32Type = type;
        process->ReceiveBossRaidAlert(alert);
        EXPECT_EQ(screen->Button_BossRaid->ActiveSelf(), type == alert.IsOpen);
        EXPECT_EQ(screen->_WorldCastleDday->ActiveSelf(), type == alert.IsOver);
    }
    // The last alert of the loop said that the raid is over, so these two checks also show that
    // the floor and the time are still there after it.
    EXPECT_EQ(Game().dic_bossRaidEnterableFloor[Raid][Difficulty], Floor);
    EXPECT_EQ(Game().bossraidEnteranceTimeStamp, Now() + 60);
    // The table has floor 3 only. News of floor 4 must not leave the old floor behind, so the
    // whole dictionary is expected to be empty.
    alert._i32EnterableFloor = Floor + 1;
    process->ReceiveBossRaidAlert(alert);
    EXPECT_TRUE(Game().dic_bossRaidEnterableFloor.Empty()) << "there is no such floor";
}

TEST_F(BossNewsTest, RaidsRewardTheRanksOfTheirTable) {
    constexpr auto Dialog = enum_UICon::UICon_Confirm_Reward;
    _TextData_BossRaidRewardInfo reward;
    reward.iBoss_Index = Raid;
    reward.iRankStart = 5; // the worst rank that still gets the reward
    reward.iRankEnd = 1;
    TextDataHolder::GetTextData_BossRaidRewardInfo().m_dicTextData_BossRaidReward.Add(1, &reward);
    SP_BOSS_RAID_CLEAR won;
    won._i32Index = Raid;
    won._i32Contribution = 123; // the share of the damage, in thousandths
    // The rank without a reward comes first. In the other order the dialog of rank 5 could still
    // be open when rank 6 is checked.
    for (const int rank : {6, 5}) {
        won._i32Rank = rank;
        process->ReceiveBossRaidClear(won);
        App::RunFrames(5);
        EXPECT_EQ(manager->IsUIConActive(Dialog), rank == 5);
    }
    const std::string title = manager->Find<UICon_ConfirmWin_Reward>(Dialog)->Text_ConfirmTitle->GetText();
    // A share of 123 thousandths is 12.3 percent. The check searches within the title, so the
    // words around the number may change.
    EXPECT_NE(title.find("12.3%"), std::string::npos) << title;
    EXPECT_TRUE(Game()._bBossRaidDungeon_Clear);
}

TEST_F(BossNewsTest, TheEndOfAPhaseStaysWhenItMovesByLessThanItsSlack) {
    constexpr uint32_t At = 50, Left = 10, New = At + Left; // New: when the phase ends by the present news
    const struct {
        const char* When;
        // By the present news the phase ends at 50 + 10 = 60. A known end of 61 is off by 1: with
        // a slack of 1 that is not less than the slack, so 60 wins, while a slack of 2 keeps 61. A
        // known end of 0 means that there was none, and nothing left gives 0 whatever was known.
        uint32_t Known, Left, Slack, End;
    } cases[]{
        {"nothing is left", 100, 0, 1, 0},
        {"none was known", 0, Left, 1, New},
        {"it is as before", New, Left, 1, New},
        {"it moves by all of the slack", New + 1, Left, 1, New},
        {"it moves by less", New + 1, Left, 2, New + 1},
        {"there is no slack", New - 1, Left, 0, New},
    };
    for (const auto& [when, known, left, slack, end] : cases)
        EXPECT_EQ(NetworkProcess::DebouncedEndTs(known, left, At, slack), end) << when;
}

TEST_F(BossNewsTest, AContestEndsWhenItIsTimeToLeave) {
    SP_DPS_DUNGEON_PROCESS contest;
    contest._i32TotalDamage = -4; // so much damage that the number turned negative
    contest._i32State = DamageContest::Fights;
    contest._dwRemainTime = 90;
    process->ReceiveDPSDungeonProcess(contest);
    EXPECT_EQ(Game().DPSDungeonCurScore, 0);
    EXPECT_EQ(Game().DPSDungeonEndTimeStamp, Now() + 90);
    // The packet still carries 90 seconds. The end must become 0 because of the state alone, and
    // not because the time has run out.
    contest._i32State = DamageContest::Leaves;
    process->ReceiveDPSDungeonProcess(contest);
    EXPECT_EQ(Game().DPSDungeonEndTimeStamp, 0U);
}

TEST_F(BossNewsTest, EachNewsOfTheBossOfClansShowsItsPanelAlsoWhileItHasNoLife) {
    ReadTables({"NPCInfo"});
    SP_WORLDBANGPA_BOSS_INFO life;
    // The first boss of the table that was just read will do, so the test depends on no particular
    // number in the data.
    life._i32_BossIndex = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.begin()->Key;
    // A share of a maximum of 0 would be a division by zero. The panel has to show 0.0% instead.
    life._i32_MaxHP = 0;
    process->ReceiveWorldBangpaBossinfo(life);
    EXPECT_TRUE(screen->_Obj_WorldBangPaBoss_HP->ActiveSelf());
    EXPECT_EQ(screen->_Text_HP_Per->GetText(), "0.0%");
}

TEST_F(AreaBossTest, ABossIsDeadUntilItsTime) {
    Tell(0, 65'000);
    EXPECT_EQ(Known().ReturnsAt, Now() + 65);
    // No time left is stored as 0, and not as the present moment, so 0 can stand for a boss that
    // has no return to wait for.
    Tell(0, 0);
    EXPECT_EQ(Known().ReturnsAt, 0U);
}

TEST_F(AreaBossTest, NewsOfAnUnknownBossChangeNothing) {
    // The first news creates the entry that Known reads. The second names place 9 in a list of one
    // boss, and the entry must still hold place 0 afterwards.
    Tell(0, 0);
    Tell(9, 0);
    EXPECT_EQ(Known().i32State_ArrayNum, 0);
}

TEST_F(BossNewsTest, TheRanksOfAFieldBossLeaveOutWhoDidNothing) {
    auto ranks = std::make_unique<SP_COOP_BOSS_RANK_LIST>();
    ranks->_stRankLIst[0]._ui64Damage = ranks->_stRankLIst[2]._ui64Damage = 5;
    process->ReceiveCoopFieldBossRank(*ranks);
    EXPECT_EQ(Game().stCoopRankingInfos->Count(), 1);
}
