// The raids of the clan, their dungeons and rankings.
#include "ui/clans/ClanFixture.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "map/MapInfo.h"
#include "tables/TableReader.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/Control_MunpaRaid_Detail.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/dungeons/DungeonDetail.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// There are two raids. The first has three difficulties and a dungeon, whose rewards end at the second place. The
// second one can be called by anybody.
class ClanRaidTest : public ClanFixture {
protected:
    enum : int { Large = 1, Small };
    static constexpr int Bear = 5, ItsField = 301; // the boss that is called, and the map on which it is fought

    void SetUp() override {
        ClanFixture::SetUp();
        ReadTables({"MunpaDungeonInfo"});
        // The columns: raid, map, difficulty, boss, picture, level of the clan, lowest rank that calls it, minutes,
        // explanation, diamonds, coins, seconds for leaving, contribution, dungeon, and four things with their counts.
        const auto row = [](int raid, int difficulty, Rank caller, int dungeon, const char* things) {
            return fmt::format("{}\t0\t{}\t0\tIcon\t3\t{}\t30\t0\t10\t20\t60\t100\t{}\t{}\n", raid, difficulty,
                               ToInt(caller), dungeon, things);
        };
        constexpr int ItsDungeon = 1, NoDungeon = 0;
        constexpr const char *things = "3901\t1\t0\t0\t3901\t1\t0\t0", *nothing = "0\t0\t0\t0\t0\t0\t0\t0";
        std::string rows;
        for (int difficulty : {1, 2, 3}) rows += row(Large, difficulty, Rank::ViceMaster, ItsDungeon, things);
        rows += row(Small, 1, Rank::Member, NoDungeon, nothing);
        TableResource::Read("Harvolen_MunpaRaid", rows);
        // The columns: boss, map, name, two pictures, five that nobody reads, the goal, coins, gold, seconds for
        // leaving, three things with their counts, contribution, drops, and the goal in short with its amount.
        TableResource::Read("Harvolen_Bangpa_Raid",
                            fmt::format("{}\t{}\t흑웅\t0\t0\t3\t9\t1\t1\t600\t목표\t1000\t20\t60\t3901\t2\t0\t0\t0\t0"
                                        "\t0\t0\t0\t0\t1\n",
                                        Bear, ItsField));
        BeIn(OwnClan, Rank::Member);
        Open().ClickMainTab(UICon_Munpa::Raids);
        Clear();
    }
    void Clear() {
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    static MunpaRaidCon& Page() { return *UICon_Munpa::Window().MunpaRaidCon; }
    Ref<Control_MunpaRaid_Info> Tell(int difficulty, int state) {
        SP_MUNPA_RAID_INFO info;
        info._i32BossIndex = Large;
        info._i32Raiddiff = difficulty;
        info._i32SummonCnt = 2;
        info._i32State = state;
        Arrives(info);
        App::RunFrames(5);
        Requests::EndAll(RequestEnd::Answered);
        return manager->Find<Control_MunpaRaid_Info>(enum_UICon::UICon_Confirm_MunpaRaid);
    }
};
} // namespace

TEST_F(ClanRaidTest, ARaidIsChosenAndCalled) {
    const auto& rows = Page().listItem_Munpa_Raids;
    ASSERT_EQ(rows.Count(), 2);
    EXPECT_TRUE(IsShown(rows[0]) && IsShown(rows[1]));
    ASSERT_TRUE(Tap(&rows[0]->Object()));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32RaidIndex, Large);
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    ASSERT_TRUE(IsShown(raid));
    EXPECT_EQ(raid->List_LevelTab.Count(), 3);
    EXPECT_TRUE(IsShown(raid->List_Rewards[0]));
    EXPECT_FALSE(IsShown(raid->List_Rewards[2])) << "nothing comes after a gap";

    Clear();
    ASSERT_TRUE(Tap(&raid->List_LevelTab[1]->Object()));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32Raiddiff, 2);
    Tell(2, ClanRaidState::CanBegin);
    ASSERT_TRUE(Tap(&raid->Img_Btn->Object()));
    EXPECT_TRUE(Sent().Empty()) << "it asks first";
    Agree();
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Raiddiff, 2);
    App::RunFrames(3);

    Tell(2, ClanRaidState::CanEnter);
    EXPECT_EQ(raid->Text_Btn->GetText(), "입장");
    raid->ClickEnterOrSummon();
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Type, ToInt(RaidProcess_Type::Join));
    Tell(2, ClanRaidState::Nothing);
    raid->ClickEnterOrSummon();
    EXPECT_TRUE(Sent().Empty());
    Tell(9, ClanRaidState::CanBegin); // there is no difficulty with this number
    EXPECT_EQ(raid->Text_Btn->GetText(), "불가능");

    UICon_Munpa::Window().ClickMainTab(UICon_Munpa::Missions);
    EXPECT_FALSE(IsShown(raid));
}

TEST_F(ClanRaidTest, ThePriceIsForThoseWhoCanPayIt) {
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    for (const auto& [rank, sees] :
         {std::pair{Rank::Master, true}, {Rank::ViceMaster, true}, {Rank::Elder, false}, {Rank::Member, false}}) {
        BeIn(OwnClan, rank);
        raid->SetLVData(Large, 1);
        EXPECT_EQ(IsShown(raid->Obj_SummonCost), sees) << ToInt(rank);
        raid->SetLVData(Small, 1);
        EXPECT_TRUE(IsShown(raid->Obj_SummonCost)) << "anybody calls that one";
    }
}

TEST_F(ClanRaidTest, ItsDungeonIsOpenedAndEntered) {
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    Clear();
    ASSERT_TRUE(Tap(&raid->Tab_MunpaDungeon->Object()));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_DUNGEON_INFO>()._i3RaidIndex, 1);
    SP_MUNPA_RAID_DUNGEON_INFO dungeon;
    dungeon._i3RaidIndex = 1;
    for (const auto& [state, text] : {std::pair{ClanRaidState::CanBegin, "개방"},
                                      {ClanRaidState::CanEnter, "입장"},
                                      {ClanRaidState::Nothing, "불가능"}}) {
        dungeon._i32ButtonType = state;
        Arrives(dungeon);
        EXPECT_EQ(raid->Text_Btn->GetText(), text);
        raid->ClickEnterOrSummon();
        EXPECT_EQ(Sent().Count(), state == ClanRaidState::Nothing ? 0 : 1);
        Clear();
    }
    EXPECT_TRUE(IsShown(raid->RewardBtn));
    EXPECT_FALSE(IsShown(raid->GoalObj));
    Tell(1, ClanRaidState::CanBegin);
    EXPECT_FALSE(IsShown(raid->RewardBtn));
    Clear();
    raid->SetLVData(Small, 1);
    raid->ClickMunpaDungeon();
    EXPECT_TRUE(Sent().Empty()) << "it has none";
}

TEST_F(ClanRaidTest, TheRankingBeforeThisOneCanBeSeenToo) {
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    raid->ClickRankingSwap(); // before there is a ranking
    raid->ClickmunpaRanking();
    SP_MUNPA_RAID_RANK_INFO ranking;
    ranking._i32MyRank = 9;
    ranking._i32RankInfo[0]._wcName = "청룡";
    ranking._i32RankInfo[0]._i32Point = 1234;
    ranking._i32BeforeRankInfo[0]._wcName = "백호";
    Arrives(ranking);
    const ListItem_MunpaRaid_Ranking& first = *raid->RankingCon->List_Ranking[0];
    EXPECT_EQ(first.Text_Rank->GetText() + first.Text_MunpaName->GetText() + first.Text_EarnScore->GetText(),
              "1위청룡1,234");
    EXPECT_EQ(raid->RankingCon->MyRanking->Text_Rank->GetText(), "9위");
    for (const auto& [clan, other] : {std::pair{"백호", "현재 랭킹"}, {"청룡", "이전 랭킹"}}) {
        raid->ClickRankingSwap();
        EXPECT_EQ(first.Text_MunpaName->GetText(), clan);
        EXPECT_EQ(raid->Text_RankingBtnText->GetText(), other);
    }
    raid->Close();
    EXPECT_FALSE(IsShown(raid->RankingCon));
}

TEST_F(ClanRaidTest, TheCalledBossIsShownWhileItIsThere) {
    Control_MunpaRaid_Detail& boss = *Page().control_MunpaRaid_;
    const auto tell = [](int index) {
        SP_BANGPA_RAID_PROCESS called;
        called._i32BossIndex = index;
        called._i32Type = ToInt(RaidProcess_Type::Summon_Check);
        called._i32Result = 1;
        called._ui32RemainTime = 2;
        Arrives(called);
    };
    EXPECT_FALSE(IsShown(&boss.Object()));
    tell(Bear);
    EXPECT_NE(boss.Text_LimitTime->GetText(), "-");
    Clear();
    ASSERT_TRUE(Tap(boss.Button_Join));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Type, ToInt(RaidProcess_Type::Join));
    Clear();
    Game().realTimeSinceGameStart += 2;
    for (int i = 0; i < 12; ++i) App::RunFrame(0.1);
    EXPECT_EQ(boss.Text_LimitTime->GetText(), "-");
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Type, ToInt(RaidProcess_Type::Summon_Check));
    constexpr int Nobody = 0;
    tell(Nobody);
    EXPECT_FALSE(IsShown(&boss.Object()));
}

TEST_F(ClanRaidTest, WhoeverFightsKeepsHisOwnTime) {
    auto field = std::make_shared<MapInfo>();
    field->MapType = enum_MapType::BangpaBossRaidField;
    Game().mapManage->mapInfoDic.Set(Game().MyMapIndex = ItsField, field);
    SP_BANGPA_RAID_PROCESS other; // a raid that is called while the player is inside of one
    other._i32BossIndex = Large;
    other._i32Type = ToInt(RaidProcess_Type::Summon);
    Arrives(other);
    Sent<CP_MUNPA_RAID_INFO>(); // but the client doesn't ask for the time that is left
}
