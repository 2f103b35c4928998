// What a party gets for the monsters that one of its members fells.
#include "Quester.h"

namespace {
// Two players, the first of whom leads the party and strikes all blows.
class HuntingPartyTest : public testing::Test {
protected:
    static constexpr int Skeleton = 2011, Serpent = 2036; // the latter for players of level 100
    static constexpr int Grown = 25;                      // at this level a skeleton still teaches all that it can
    static constexpr int TaughtBySkeleton = 430;
    static constexpr int MostMembers = 2;
    struct Gain {
        int64_t Coins = 0, Exp = 0;
    };

    void SetUp() override {
        ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
        // Forms the party, with the first player as its leader.
        ASSERT_TRUE(one.TakeAlong(two));
        // Both have to be on the same map, since a member who is elsewhere gets no share.
        for (Quester* each : {&one, &two}) ASSERT_TRUE(each->WarpTo(Wanderer::FieldWarp));
    }
    static Gain Of(Quester& player) {
        const int64_t coins = player.KnownCoins();
        const auto exp = player.All<SP_Exp>();
        // A player who hasn't been told of any experience yet counts as having 0, so the first
        // monster gives a proper difference too.
        return {coins, exp.Empty() ? 0 : int64_t{exp.Last().iCurExp}};
    }
    // What the first one and the second one get when the first one fells such a monster.
    std::array<Gain, 2> Fell(int kind) {
        // The gain is the difference between what is known before and after the fight, so whatever
        // the players already had doesn't matter.
        const std::array before{Of(one), Of(two)};
        one.Order(OperatorOrder::CallMonsters, kind, 1);
        // The called monster must be known to the client before Nearest can find it.
        one.Settle();
        EXPECT_TRUE(one.Fells(one.Nearest(kind)));
        const std::array now{Of(one), Of(two)};
        return {Gain{now[0].Coins - before[0].Coins, now[0].Exp - before[0].Exp},
                Gain{now[1].Coins - before[1].Coins, now[1].Exp - before[1].Exp}};
    }

    // Stands before the players because members are built in this order and destroyed in reverse:
    // the server has to outlive those connected to it. Both accounts are operators so that Order
    // works for them.
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Quester one{server, "test1"}, two{server, "test2"};
};
} // namespace

TEST_F(HuntingPartyTest, IsPaidAsItsLeaderWants) {
    for (Quester* each : {&one, &two}) each->Order(Wanderer::Level, Grown);
    // With sharing off, the striker keeps everything. His gain is the measure for the two cases
    // below.
    ASSERT_EQ(one.ChangeParty(MostMembers, false), SUCCESS);
    const auto [striker, friendOfHis] = Fell(Skeleton);
    EXPECT_TRUE(striker.Coins > 0 && striker.Exp > 0);
    EXPECT_TRUE(friendOfHis.Coins == 0 && friendOfHis.Exp == 0);

    ASSERT_EQ(one.ChangeParty(MostMembers, true), SUCCESS);
    const auto [half, otherHalf] = Fell(Skeleton);
    EXPECT_GT(half.Coins, 0);
    EXPECT_EQ(half.Coins, otherHalf.Coins);
    EXPECT_EQ(half.Exp, otherHalf.Exp);
    // One point of difference is allowed for rounding: 430 would split into 215 each, but 431 into
    // 215.5.
    EXPECT_NEAR(static_cast<double>(half.Exp), static_cast<double>(striker.Exp) / 2, 1);

    // Sharing is still on, and only the distance changes. So the full gain of the striker comes
    // from there being nobody to share with.
    ASSERT_TRUE(two.WarpTo(Wanderer::VillageWarp));
    const auto [alone, far] = Fell(Skeleton);
    EXPECT_EQ(alone.Exp, striker.Exp) << "nobody is near";
    EXPECT_TRUE(far.Coins == 0 && far.Exp == 0);
}

TEST_F(HuntingPartyTest, ABlessingIsWorthAsMuchAsAlone) {
    for (Quester* each : {&one, &two}) each->Order(Wanderer::Level, Grown);
    ASSERT_EQ(one.ChangeParty(MostMembers, true), SUCCESS);
    const int64_t half = Fell(Skeleton)[0].Exp;
    // Give returns what Use needs to name the very talisman that he has just received.
    ASSERT_EQ(one.Use(BlessingTalisman, one.Give(BlessingTalisman)), SUCCESS);
    const auto [blessed, other] = Fell(Skeleton);
    // The blessing adds the full worth of the monster, not half of it: with a share of 215, that
    // makes 215 + 430 = 645. The other member's share stays as it was.
    EXPECT_EQ(blessed.Exp, half + TaughtBySkeleton);
    EXPECT_EQ(other.Exp, half);
}

TEST_F(HuntingPartyTest, ABeginnerLearnsNoMoreThanFromPreyOfHisOwn) {
    constexpr int OfHare = 9, WithBonus = 2; // a hare's experience, and how many times as much a good day makes of it
    // Only the striker grows up, so that he can fell the serpent. The other one remains a
    // beginner.
    one.GrowUp();
    ASSERT_EQ(one.ChangeParty(MostMembers, true), SUCCESS);
    const Gain beginner = Fell(Serpent)[1];
    EXPECT_GT(beginner.Exp, 0);
    // The limit is 9 * 2 = 18, however much the serpent is worth to the striker.
    EXPECT_LE(beginner.Exp, OfHare * WithBonus);
}

TEST_F(HuntingPartyTest, GetsOnWithItsQuestsTogether) {
    constexpr int HareHunt = 2, SoftHides = 3, Hide = 3001;
    for (Quester* each : {&one, &two}) ASSERT_TRUE(each->Begins(HareHunt));
    Fell(Hare);
    EXPECT_EQ(one.CountOf(HareHunt, 1), 1);
    // One hare, felled by the first player alone, counts in the quests of both.
    EXPECT_EQ(two.CountOf(HareHunt, 1), 1);

    // What they collect falls for each who needs it, and stays his when the other picks it up.
    ASSERT_EQ(one.ChangeParty(MostMembers, true), SUCCESS);
    for (Quester* each : {&one, &two}) ASSERT_TRUE(each->Begins(SoftHides));
    // Looks through the things that the first player has been told of, whoever owns them, and
    // keeps the hides that fell for the given one.
    const auto hidesOf = [&](const Quester& owner) {
        one.Settle();
        auto things = one.All<SP_FieldItem_Create>();
        things.RemoveAll([&](const SP_FieldItem_Create& thing) {
            return thing.uOwnerUnique != owner.Own.dwFieldUnique || thing.itemIndex != Hide;
        });
        return things;
    };
    // A kill needn't bring a hide for each of them, so it goes on until both have one, but for 30
    // kills at most, lest the test run forever.
    for (int kills = 0; kills < 30 && (hidesOf(one).Empty() || hidesOf(two).Empty()); ++kills) Fell(Hare);
    ASSERT_FALSE(hidesOf(one).Empty() || hidesOf(two).Empty());
    // Of what belongs to the second player, everything has to be a hide: the other loot of the
    // hunt isn't his.
    for (const SP_FieldItem_Create& thing : one.All<SP_FieldItem_Create>())
        EXPECT_TRUE(thing.uOwnerUnique != two.Own.dwFieldUnique || thing.itemIndex == Hide) << thing.itemIndex;
    const SP_FieldItem_Create hide = hidesOf(two).Last();
    ASSERT_TRUE(one.GoTo(one.Map, Spot::Of(hide._position)));
    one.PickUp(hide.uFieldUnique);
    EXPECT_EQ(one.Await<SP_FieldItem_Pickup>()->iResult, SUCCESS);
    // The first player has picked up only the hide of the other one, so his own quest doesn't
    // move.
    EXPECT_EQ(one.CountOf(SoftHides, 1), 0);
    EXPECT_EQ(two.CountOf(SoftHides, 1), 1);
}

TEST_F(HuntingPartyTest, FellsEachMonsterOnceForItsClan) {
    constexpr int Dogs = 5001;
    const uint32_t clan = one.FoundClan();
    // Both must be in the clan before the kill, or it could not show whether one monster is
    // counted twice.
    ASSERT_EQ(two.Join(clan), SUCCESS);
    CP_MUNPA_QUEST_ACCEPT mission;
    mission._i32Index = Dogs;
    mission._i32Type = ClanMission::Accept;
    one.Send(mission);
    ASSERT_EQ(one.Await<SP_MUNPA_QUEST_ACCEPT>()->_i32Result, SUCCESS);
    Fell(WildDog);
    for (Quester* each : {&one, &two}) {
        each->Settle();
        // The list is kept in a variable of its own because "dogs" points into it.
        const auto list = each->All<SP_MUNPA_MISSION_LIST>().Last()._MunpaMissionList;
        const auto* const dogs =
            std::ranges::find(list, Dogs, [](const MunpaMissionInfo& entry) { return int{entry._i32Index}; });
        ASSERT_NE(dogs, list.end());
        // 1 and not 2, though two members of the clan were in the party that felled the dog.
        EXPECT_EQ(int{dogs->_i32Value[0]}, 1);
    }
}
