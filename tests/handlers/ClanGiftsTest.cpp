// News of what a clan has for its members: buffs and raids.
#include "handlers/ClansTest.h"

#include "game/records/ClanBuffs.h"
#include "game/records/SocialRecords.h"
#include "requests/NetworkMain.h"
#include "tables/clans/ClanRaids.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"

namespace {
// The clan has two buffs, of which one has run out.
class ClanBuffNewsTest : public ClansTest {
protected:
    static constexpr int Running = 5, Over = 6, New = 9, Unknown = 10;
    static constexpr uint32_t Left = 90;

    void SetUp() override {
        ClansTest::SetUp();
        auto buffs = std::make_unique<SP_Munpa_Buff_Appear>();
        // The time of a buff is the moment when it ends, not how long it lasts. Place 1 stays
        // empty and must not become a buff.
        buffs->BangPaBuffInfo[0] = {.iIndex = Running, .i32BuffLevel = 1, .ui32_BuffTime = Now() + Left};
        buffs->BangPaBuffInfo[2] = {.iIndex = Over, .i32BuffLevel = 1, .ui32_BuffTime = Now() - Left};
        // Whether a buff is active is told in a list of its own, matched by place. This entry
        // belongs to the buff that has run out.
        buffs->iBuffActive[2] = 1;
        process->ReceiveMunpaBuffAppear(*buffs);
    }
};

// The player enters a raid.
class ClanRaidNewsTest : public ClansTest {
protected:
    static constexpr int Boss = 4, Difficulty = 2;
    static constexpr int IsOutside = 1; // the result of leaving a raid, where 0 isn't the success

    void SetUp() override {
        ClansTest::SetUp();
        // Each test starts inside the raid, with the boss, the difficulty and the 600 seconds
        // already known.
        Happens(RaidProcess_Type::Join);
    }
    // Every step carries the same boss and the same time, also the one of leaving. What a handler
    // clears is therefore cleared because of the type and the result, and not because the packet
    // was empty.
    void Happens(RaidProcess_Type type, int result = 0) {
        SP_BANGPA_RAID_PROCESS step;
        step._i32BossIndex = Boss;
        step._i32Raiddiff = Difficulty;
        step._ui32RemainTime = 600;
        step._i32Type = ToInt(type);
        step._i32Result = result;
        process->ReceiveBangpaRaidProcess(step);
    }
};
} // namespace

TEST_F(ClanBuffNewsTest, BuffsWorkUntilTheirEnd) {
    const GameMain& game = Game();
    EXPECT_EQ(game.dicMunpaBuff.Keys(), (List<int>{Running, Over}));
    TextData_BangpaBuffInfo table;
    _TextData_BangpaBuffInfo row;
    for (const int buff : {Running, Over}) table.m_dicBangpaBuffInfo.Add(buff, &row);
    // The buff that has run out is still held but gives no stats. It is its end that decides this,
    // so a purchase with a new end brings it back without any other step.
    EXPECT_EQ(table.BangpaBuff_StatSet().Keys(), List<int>{Running});
    SP_BANGPA_BUFF bought;
    bought.iIndex = Over;
    bought.ui32_BuffTime = Now() + Left;
    process->ReceiveBangpaBuff(bought);
    EXPECT_EQ(table.BangpaBuff_StatSet().Keys(), (List<int>{Running, Over}));
    EXPECT_EQ(game._Dic_MunpaBuffActive[Over], 1);
}

TEST_F(ClanBuffNewsTest, RaisedBuffsAreKnownOrNew) {
    constexpr int Raised = 3;
    _TextData_MunpaSpecialBuffInfo first;
    first.iMunpaBuff_Index = New;
    TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo.Add(New, {{1, &first}});
    SP_MUNPA_BUFF_UPGRADE upgrade;
    upgrade._i32BuffLevel = Raised;
    // The first buff is held and just gets level 3. The second isn't held but has a row, and the
    // row of level 1 is enough to add it. The third has neither and must be ignored.
    for (const int buff : {Running, New, Unknown}) {
        upgrade._i32BuffIndex = buff;
        process->ReceiveMunpaBuff(upgrade);
    }
    const auto& buffs = Game().dicMunpaBuff;
    EXPECT_EQ(buffs.Keys(), (List<int>{Running, Over, New}));
    EXPECT_EQ(buffs[Running]->i32BuffLevel, Raised);
    EXPECT_EQ(buffs[New]->i32BuffLevel, Raised);
}

TEST_F(ClanBuffNewsTest, WonBuffsKeepTheRankOfTheLastWeek) {
    constexpr int Won = 3, Rank = 2;
    SP_BANGPA_AUCTION_BUFF_APPEAR won;
    // The same buff stands at place 0 of this week and at place 4 of the last one. The rank has to
    // be matched by the number of the buff, since the places differ.
    won._stWeekCoinBuffList[0]._i32BuffIndex = won._stLastWeekCoinBangpaList[4]._i32BuffIndex = Won;
    won._stLastWeekCoinBangpaList[4]._i32Rank = Rank;
    process->ReceiveMunpaAuctionBuffAppear(won);
    EXPECT_EQ(Game().dic_bangpaBuff_Coin[Won]->iRank, Rank);
}

TEST_F(ClanRaidNewsTest, WhoEntersHasItsWholeTime) {
    EXPECT_EQ(Game().dungeonCurID, Boss);
    EXPECT_EQ(Game().dungeonCurLv, Difficulty);
    EXPECT_EQ(Game().bangpaRaidEndTimeStamp, Now() + 600);
}

TEST_F(ClanRaidNewsTest, TheWinnersHaveTimeToLeave) {
    constexpr int ToLeave = 30;
    _TextData_BangpaRaid raid;
    // The 30 seconds come from the table of raids and replace the 600 that were left since
    // entering. The news itself brings no time.
    raid.ui32ExitTime = ToLeave;
    TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Add(Boss, &raid);
    SP_BANGPA_RAID_MESSAGE down;
    down._i32Type = down.BossIsDown;
    process->ReceiveBangpaRaidMessage(down);
    EXPECT_EQ(Game().bangpaBossValue, 1);
    EXPECT_EQ(Game().bangpaRaidEndTimeStamp, Now() + ToLeave);
}

TEST_F(ClanRaidNewsTest, OnlyWhoMayLeaveIsOutside) {
    // Here 0 means that the player is still inside, so the raid must be kept. Only the other
    // result clears the raid and its end.
    Happens(RaidProcess_Type::Exit);
    EXPECT_EQ(Game().dungeonCurID, Boss);
    Happens(RaidProcess_Type::Exit, IsOutside);
    EXPECT_EQ(Game().dungeonCurID, 0);
    EXPECT_EQ(Game().bangpaRaidEndTimeStamp, 0U);
}

TEST_F(ClanRaidNewsTest, WhoCouldNotCallABossAsksHowItStands) {
    // Joining may already have sent something. The list is emptied so that the request found below
    // can only come from the failed call.
    Sent().Clear();
    // For this step 1 is a failure, unlike for leaving. It must lead to a question about the same
    // boss.
    Happens(RaidProcess_Type::Summon, 1);
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32RaidIndex, Boss);
}
