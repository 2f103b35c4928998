// The raids of the clan, their dungeons and rankings.
#include "ui/clans/ClanFixture.h"

#include "engine/ui/ShowPart.h"
#include "map/MapInfo.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/Control_MunpaRaid_Detail.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/dungeons/DungeonDetail.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// Tests the raids' page, the window of a single raid with its dungeon and rankings, and the panel
// for a boss that has been called. A plain member has the page open from the start, and tests that
// need a higher rank change it themselves. The server is played by Tell and by messages made in
// place. Clear stands between steps, so that each check sees what the last press or message
// caused.
class ClanRaidTest : public ClanFixture {
protected:
    // Raids, and their bosses. The bandit's raid also has a dungeon.
    enum : int { Bandit = 1, Goblin = 3 };
    static constexpr int FieldOfGoblin = 423; // the map on which he is fought

    void SetUp() override {
        ClanFixture::SetUp();
        // The tables must be read before the two changes below, and these must be made before the
        // window opens and uses them.
        ReadTables({"MunpaRaid", "Bangpa_Raid", "MunpaDungeonInfo"});
        constexpr int Easiest = 1;
        auto& raids = TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo;
        raids[Bandit][Easiest]->iRewardItem[1] = 0;               // a gap in the rewards
        raids[Goblin][Easiest]->iSpawnType = ToInt(Rank::Member); // anybody can call him
        BeIn(OwnClan, Rank::Member);
        Open().ClickMainTab(UICon_Munpa::Raids);
        Clear();
    }
    // The frames come first, so that whatever is still due gets sent. Then the open requests are
    // ended, so that they don't hold back the next one, and the record is emptied last.
    void Clear() {
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    // Looks the page up at each call. The clan's window must be open.
    static MunpaRaidCon& Page() { return *UICon_Munpa::Window().MunpaRaidCon; }
    // Answers for the bandit's raid and gives back the raid's window, which the first answer
    // opens. Later answers fill the same window again, so a test can keep what it got the first
    // time.
    Ref<Control_MunpaRaid_Info> Tell(int difficulty, int state) {
        SP_MUNPA_RAID_INFO info;
        info._i32BossIndex = Bandit;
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
    ASSERT_EQ(rows.Count(), 3);
    EXPECT_TRUE(IsShown(rows[0]) && IsShown(rows[1]) && IsShown(rows[2]));
    ASSERT_TRUE(Tap(&rows[0]->Object()));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32RaidIndex, Bandit);
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    ASSERT_TRUE(IsShown(raid));
    EXPECT_EQ(raid->List_LevelTab.Count(), 3);
    EXPECT_TRUE(IsShown(raid->List_Rewards[0]));
    // The second reward was set to 0 in SetUp, and the list ends there, whatever the table has in
    // third place.
    EXPECT_FALSE(IsShown(raid->List_Rewards[2])) << "nothing comes after a gap";

    Clear();
    // Difficulties count from 1 and tabs from 0, so the tab at place 1 asks for difficulty 2.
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
    // Entering sends its request at once, while calling the boss asks first.
    raid->ClickEnterOrSummon();
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Type, ToInt(RaidProcess_Type::Join));
    Tell(2, ClanRaidState::Nothing);
    raid->ClickEnterOrSummon();
    EXPECT_TRUE(Sent().Empty());
    // The state would allow a call, but without a row in the table the button has to say that it
    // is impossible.
    Tell(9, ClanRaidState::CanBegin); // there is no difficulty with this number
    EXPECT_EQ(raid->Text_Btn->GetText(), "불가능");

    // The raid's window belongs to the raids' page, so leaving that page closes it.
    UICon_Munpa::Window().ClickMainTab(UICon_Munpa::Missions);
    EXPECT_FALSE(IsShown(raid));
}

TEST_F(ClanRaidTest, ThePriceIsForThoseWhoCanPayIt) {
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    for (const auto& [rank, sees] :
         {std::pair{Rank::Master, true}, {Rank::ViceMaster, true}, {Rank::Elder, false}, {Rank::Member, false}}) {
        // The rank is changed before SetLVData, which decides anew whether the price is shown.
        BeIn(OwnClan, rank);
        raid->SetLVData(Bandit, 1);
        EXPECT_EQ(IsShown(raid->Obj_SummonCost), sees) << ToInt(rank);
        // SetUp lets plain members call the goblin at difficulty 1, so the same ranks that don't
        // see the bandit's price see this one.
        raid->SetLVData(Goblin, 1);
        EXPECT_TRUE(IsShown(raid->Obj_SummonCost)) << "anybody calls the goblin";
    }
}

TEST_F(ClanRaidTest, ItsDungeonIsOpenedAndEntered) {
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    Clear();
    ASSERT_TRUE(Tap(&raid->Tab_MunpaDungeon->Object()));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_DUNGEON_INFO>()._i3RaidIndex, 1);
    SP_MUNPA_RAID_DUNGEON_INFO dungeon;
    dungeon._i3RaidIndex = 1;
    // The dungeon uses the same states as the raid, but CanBegin means opening it here. Unlike
    // calling a boss, this is sent without a question first.
    for (const auto& [state, text] : {std::pair{ClanRaidState::CanBegin, "개방"},
                                      {ClanRaidState::CanEnter, "입장"},
                                      {ClanRaidState::Nothing, "불가능"}}) {
        dungeon._i32ButtonType = state;
        Arrives(dungeon);
        EXPECT_EQ(raid->Text_Btn->GetText(), text);
        raid->ClickEnterOrSummon();
        EXPECT_EQ(Sent().Count(), state == ClanRaidState::Nothing ? 0 : 1);
        // Without this the next round would also count the request of this one.
        Clear();
    }
    EXPECT_TRUE(IsShown(raid->RewardBtn));
    EXPECT_FALSE(IsShown(raid->GoalObj));
    // An answer about the raid leads back from the dungeon's page, and the dungeon's reward button
    // goes with it.
    Tell(1, ClanRaidState::CanBegin);
    EXPECT_FALSE(IsShown(raid->RewardBtn));
    Clear();
    raid->SetLVData(Goblin, 1);
    raid->ClickMunpaDungeon();
    EXPECT_TRUE(Sent().Empty()) << "it has none";
}

TEST_F(ClanRaidTest, WhatAnotherMemberDoesIsFollowedOnThePageThatIsOpen) {
    constexpr int Harder = 2;
    for (int answer = 0; answer < 2; ++answer) Tell(Harder, ClanRaidState::CanBegin); // the first opens the window
    Clear();
    SP_BANGPA_RAID_MESSAGE called;
    // The news doesn't say which raid is on the screen, so the window must ask again for the
    // difficulty it shows, here 2.
    called._i32Type = called.BossIsThere;
    Arrives(called);
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32Raiddiff, Harder);
    Clear();
    Arrives(SP_MUNPA_RAID_DUNGEON_START());
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32Raiddiff, Harder) << "he stays there";
    Clear();
    SP_MUNPA_RAID_DUNGEON_INFO shut;
    shut._i3RaidIndex = 1;
    shut._i32ButtonType = ClanRaidState::CanBegin;
    // An answer about the dungeon moves the window to the dungeon's page. The same news as before
    // now has to refresh the dungeon instead of the raid.
    Arrives(shut);
    Arrives(SP_MUNPA_RAID_DUNGEON_START());
    EXPECT_EQ(Sent<CP_MUNPA_RAID_DUNGEON_INFO>()._i3RaidIndex, Bandit);
}

TEST_F(ClanRaidTest, TheRankingBeforeThisOneCanBeSeenToo) {
    const Ref<Control_MunpaRaid_Info> raid = Tell(1, ClanRaidState::CanBegin);
    // Must change nothing. If it already turned the page, the ranking would open on the earlier
    // one, and each check below would find the wrong clan.
    raid->ClickRankingSwap(); // before there is a ranking
    raid->ClickmunpaRanking();
    SP_MUNPA_RAID_RANK_INFO ranking;
    ranking._i32MyRank = 9;
    // One message brings both rankings, so swapping between them needs no further request.
    ranking._i32RankInfo[0]._wcName = "청룡";
    ranking._i32RankInfo[0]._i32Point = 1234;
    ranking._i32BeforeRankInfo[0]._wcName = "백호";
    Arrives(ranking);
    const ListItem_MunpaRaid_Ranking& first = *raid->RankingCon->List_Ranking[0];
    EXPECT_EQ(first.Text_Rank->GetText() + first.Text_MunpaName->GetText() + first.Text_EarnScore->GetText(),
              "1위청룡1,234");
    EXPECT_EQ(raid->RankingCon->MyRanking->Text_Rank->GetText(), "9위");
    // The button names the ranking it leads to, not the one on the screen: while 백호 from the
    // earlier ranking is shown, it offers the current one.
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
    // Answers the question whether a boss is there, with 2 seconds left for it.
    const auto tell = [](int index) {
        SP_BANGPA_RAID_PROCESS called;
        called._i32BossIndex = index;
        called._i32Type = ToInt(RaidProcess_Type::Summon_Check);
        called._i32Result = 1;
        called._ui32RemainTime = 2;
        Arrives(called);
    };
    EXPECT_FALSE(IsShown(&boss.Object()));
    tell(Goblin);
    EXPECT_NE(boss.Text_LimitTime->GetText(), "-");
    Clear();
    ASSERT_TRUE(Tap(boss.Button_Join));
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Type, ToInt(RaidProcess_Type::Join));
    Clear();
    // Moves the clock by just the time that was left. The frames after it let the panel notice
    // that the time is up.
    Game().realTimeSinceGameStart += 2;
    App::RunFrames(12, 0.1);
    EXPECT_EQ(boss.Text_LimitTime->GetText(), "-");
    // When the time runs out the panel doesn't hide by itself. It asks the server, and goes away
    // once the answer names no boss.
    EXPECT_EQ(Sent<CP_MUNPA_RAID_PROCESS>()._i32Type, ToInt(RaidProcess_Type::Summon_Check));
    constexpr int Nobody = 0;
    tell(Nobody);
    EXPECT_FALSE(IsShown(&boss.Object()));
}

TEST_F(ClanRaidTest, ABossThatCanBeCalledIsOfferedToWhoMayCallIt) {
    using namespace ClanRaidState;
    Control_MunpaRaid_Detail& boss = *Page().control_MunpaRaid_;
    struct Case {
        Rank Is;
        int Boss, State;
        const char* Offers;
    };
    // Who may call depends on the boss and on the difficulty. These cases use difficulty 2, so the
    // goblin's easing from SetUp, made for difficulty 1, doesn't apply, and a vice-master can't
    // call him. Entering is open to a plain member too, and without a state that allows a call
    // even the master is offered nothing.
    for (const Case& now : {Case{Rank::Master, Goblin, CanBegin, "summon"},
                            {Rank::ViceMaster, Goblin, CanBegin, "nothing"},
                            {Rank::ViceMaster, Bandit, CanBegin, "summon"},
                            {Rank::Elder, Bandit, CanBegin, "nothing"},
                            {Rank::Master, Bandit, Nothing, "nothing"},
                            {Rank::Member, Bandit, CanEnter, "join"}}) {
        SCOPED_TRACE(fmt::format("{} {} {}", ToInt(now.Is), now.Boss, now.State));
        BeIn(OwnClan, now.Is);
        boss.Setting(now.Boss, 2, now.State);
        EXPECT_TRUE(IsShown(boss.PriceCon));
        // Names the first button that is shown. If none is, the text stays empty and matches no
        // case.
        EXPECT_EQ(IsShown(boss.Button_Summon)       ? "summon"
                  : IsShown(boss.Button_Join)       ? "join"
                  : IsShown(boss.Button_Impossible) ? "nothing"
                                                    : "",
                  std::string(now.Offers));
    }
    // Without a state the panel stands for a boss that is already called, so there is no price
    // left to pay.
    boss.Setting(Bandit, 1);
    EXPECT_FALSE(IsShown(boss.PriceCon)) << "it is there";
}

TEST_F(ClanRaidTest, WhoeverFightsKeepsHisOwnTime) {
    auto field = std::make_shared<MapInfo>();
    field->MapType = enum_MapType::BangpaBossRaidField;
    // The assignment gives the key as well, so the player's current map and the entry for it are
    // the same field.
    Game().mapManage->mapInfoDic.Set(Game().MyMapIndex = FieldOfGoblin, field);
    SP_BANGPA_RAID_PROCESS other; // a raid that is called while the player is inside of one
    // The bandit is called while the player stands on the goblin's field, so his remaining time
    // mustn't replace that of the fight going on.
    other._i32BossIndex = Bandit;
    other._i32Type = ToInt(RaidProcess_Type::Summon);
    Arrives(other);
    ExpectSent<CP_MUNPA_RAID_INFO>(); // and not the question for the time that is left
}
