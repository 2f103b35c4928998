// What the owners of a castle do with it: they raise its defenders and buildings, open its dungeon, and choose who
// fights for them.
#include "CastleFighter.h"
#include "PlayerTest.h"
#include "tables/castles/TextData_CastleInfo.h"

// A master whose clan has just declared war for the castle of sieges, and one of its members. Friends win it within
// seconds, as all can be tried at once.
class OwnersTest : public ClanTestOf<CastleFighter> {
protected:
    void SetUp() override {
        // This comes before the declaration, so that the war is already declared under the rules
        // of the trial.
        server.SetTrial();
        ASSERT_EQ(master.Declare(), SUCCESS);
    }
    int64_t ClanCoins() {
        // Payments are told by messages, so they are taken in before the last known amount is
        // read.
        master.Settle();
        return int64_t{master.All<SP_Munpa_Storage>().Last().uMunpaCoin};
    }
};

TEST_F(OwnersTest, RaiseThoseWhoDefendTheirCastle) {
    using enum _TextData_CastleInfo::Defender;
    constexpr int Price = 500'000;
    const int64_t before = ClanCoins();
    // The war is declared but not yet won, so even the master is refused.
    EXPECT_EQ(master.RaiseDefender(Gate), CastleRefusal::NotHeld);
    server.Pass(CastleFighter::UntilWonMs);
    // The clan holds the castle now. What the member lacks is the right to spend for it.
    EXPECT_EQ(member.RaiseDefender(Gate), ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    EXPECT_NE(master.RaiseDefender(EastTower), SUCCESS) << "it stands elsewhere";
    EXPECT_EQ(ClanCoins(), before) << "refusals cost nothing";
    EXPECT_EQ(master.RaiseDefender(Gate), SUCCESS);
    EXPECT_EQ(master.All<SP_CastleProcess>().Last()._i32Value3, 2) << "its level";
    EXPECT_EQ(ClanCoins(), before - Price);
    ASSERT_EQ(master.HandClanTo(member), SUCCESS);
    // The right belongs to the office: who has handed over the clan gets the same refusal as the
    // member before.
    EXPECT_EQ(master.RaiseDefender(Gate), ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
}

TEST_F(OwnersTest, ChooseWhoFightsForThem) {
    constexpr int VolunteersComeMs = 7000, Bounty = 1000; // Bounty: coins
    server.Pass(CastleFighter::UntilWonMs);
    ASSERT_EQ(master.RaiseArmy(Bounty), SUCCESS);
    server.Pass(VolunteersComeMs);
    master.Send(CP_Mercenary_RequestList{.iCastleID = CastleFighter::MainCastle});
    const auto list = master.Await<SP_Mercenary_RequestList>();
    const uint32_t first = list->m_MercenaryRequestList[0].charUnique,
                   second = list->m_MercenaryRequestList[1].charUnique;
    ASSERT_TRUE(first != 0 && second != 0);
    EXPECT_TRUE(master.HasVolunteers());
    EXPECT_EQ(master.AnswerVolunteer(first, true), SUCCESS);
    EXPECT_EQ(master.AnswerVolunteer(second, false), SUCCESS);
    // An answer is final. The refused volunteer has left the list of those who wait and can't be
    // accepted afterwards.
    EXPECT_EQ(master.AnswerVolunteer(second, true), CastleRefusal::IsNotWaiting);
    master.Send(CP_MercenaryList{.iCastleID = CastleFighter::MainCastle});
    const auto army = master.Await<SP_MercenaryList>();
    EXPECT_EQ(army->m_MercenaryList[0].uUnique, first);
    // Only the accepted one is in the army, so the place after him is empty.
    EXPECT_EQ(army->m_MercenaryList[1].uUnique, 0u);
}

using ArmyLeaderTest = PlayerTestOf<CastleFighter>;

TEST_F(ArmyLeaderTest, StillGetsWhatHeEarnedInAnotherArmy) {
    constexpr int Bounty = 1000;
    // Below this level he could not volunteer.
    player.Order(Wanderer::Level, Limits::LevelOfVolunteers);
    ASSERT_EQ(player.ApplyTo(player.ArmyOf(CastleFighter::Defends)), SUCCESS);
    player.AwaitWar();
    // He founds his clan only when the war has come, after he was taken into the other army as a
    // volunteer.
    ASSERT_NE(player.FoundClan(), 0u);
    ASSERT_EQ(player.Declare(), SUCCESS) << "the next war";
    server.Pass(CastleFighter::UntilWarMs);
    const auto bounty = [&] {
        player.Send(CP_MercenaryList{.iCastleID = CastleFighter::MainCastle});
        const auto army = player.Await<SP_MercenaryList>();
        // A refusal gives -1, so it can't be confused with an army whose bounty is 0.
        return army->iResult == SUCCESS ? int{army->iBounty_Dia} : -1;
    };
    EXPECT_EQ(bounty(), -1) << "his clan has none yet";
    // The bounty of his own army is in diamonds, so it can't blur the coins that are compared at
    // the end.
    ASSERT_EQ(player.RaiseArmy(0, Bounty), SUCCESS);
    EXPECT_EQ(bounty(), Bounty);
    player.Settle();
    // Read after his own army is raised, so that whatever he has gained since then is the pay from
    // the other army.
    const int64_t before = player.KnownCoins();
    server.Pass(CastleFighter::WarMs);
    player.Settle();
    EXPECT_EQ(player.KnownCoins(), before + CastleFighter::PayOfWinner);
}

// A clan and the dungeon below the castle of its server.
class CastleDungeonTest : public ClanTestOf<CastleFighter> {
protected:
    CastleDungeonTest() : ClanTestOf(NewWeek, {"test1"}) {} // operators could go in at any time
    // All members get a part of the taxes, with which they can pay for the dungeon.
    void WinTheCastle() {
        // A failed ASSERT only leaves this helper. Callers wrap it in ASSERT_NO_FATAL_FAILURE so
        // that the test stops, too.
        ASSERT_TRUE(master.WinsServerCastle());
        CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION shares;
        shares.i32CastleIndex = HomeCastle;
        shares.i32Type = shares.Equally;
        master.Send(shares);
        ASSERT_EQ(master.Await<SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>()->i32Reuslt, SUCCESS);
    }
    static int Open(Wanderer& player) {
        CP_MUNPA_CASTLE_RAID_DUNGEON_START request;
        request.i32DungeonIndex = Cellar;
        player.Send(request);
        return int{player.Await<SP_MUNPA_CASTLE_RAID_DUNGEON_START>()->i32Reuslt};
    }
    int MemberGoesIn() {
        CP_Dungeon_Start request;
        request.iDungeonID = Cellar;
        request.iDungeonFloor = 1;
        member.Send(request);
        return int{member.Await<SP_Dungeon_Start>()->iResult};
    }

    static constexpr int Cellar = 31, OpenMs = 60 * MinuteMs + 1000; // the dungeon, and how long it stays open
};

TEST_F(CastleDungeonTest, IsOpenedByTheMasterWhoHoldsTheCastle) {
    EXPECT_EQ(Open(master), CastleRefusal::NotHeld);
    ASSERT_NO_FATAL_FAILURE(WinTheCastle());
    // Holding the castle isn't enough to go in; the master has to open the dungeon first.
    EXPECT_EQ(MemberGoesIn(), CastleRefusal::DungeonIsShut);
    EXPECT_EQ(Open(member), ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    ASSERT_EQ(Open(master), SUCCESS);
    EXPECT_EQ(Open(master), CastleRefusal::DungeonIsOpen);
    // The member's own refused request was already answered, so what comes now is the news of the
    // master's opening.
    EXPECT_TRUE(member.Await<SP_MUNPA_CASTLE_RAID_DUNGEON_START>()) << "the members hear of it";
}

TEST_F(CastleDungeonTest, LeadsEverybodyOutWhenItShuts) {
    ASSERT_NO_FATAL_FAILURE(WinTheCastle());
    ASSERT_EQ(Open(master), SUCCESS);
    ASSERT_EQ(MemberGoesIn(), SUCCESS);
    ASSERT_TRUE(member.EnterMap());
    EXPECT_TRUE(member.All<SP_MUNPA_RAID_DUNGEON_TIME>().Empty()) << "it would hide how soon the dungeon shuts";
    server.Pass(OpenMs);
    // He hasn't asked for this change of map. It has to come from the server once the time is
    // over.
    ASSERT_TRUE(member.EnterMap());
    EXPECT_EQ(member.Map, FirstMap);
}

TEST_F(CastleDungeonTest, OpensThreeTimesADay) {
    ASSERT_NO_FATAL_FAILURE(WinTheCastle());
    constexpr int EachDay = 3;
    // Three openings take 3 * 3601 seconds, a little over three hours, so they fit into one day.
    for (int times = 0; times < EachDay; ++times) {
        ASSERT_EQ(Open(master), SUCCESS);
        // The dungeon must shut before the next try, or the answer would be DungeonIsOpen. This
        // holds for the last round as well.
        server.Pass(OpenMs);
    }
    EXPECT_EQ(Open(master), CastleRefusal::NoOpeningLeft);
}
