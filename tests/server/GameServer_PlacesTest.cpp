// Places with rules of their own, and what fights show there.
#include "Wanderer.h"
#include "protocol/Combat.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

namespace {
uint32_t CallClone(Wanderer& master, int clone, int role) {
    CP_UPDATE_CLONE_SETTING orders;
    orders.i32CloneIndex = clone;
    orders.stCloneSetting.i32PresetNumber = orders.stCloneSetting.i32Setting2 = 1;
    orders.stCloneSetting.i32CloneType = role;
    master.Send(orders);
    CP_CLONE_SUMMON_PROCESS request;
    request.i32RequestType = CloneCall::Summon;
    request.i32CloneIndex = clone;
    master.Send(request);
    return static_cast<uint32_t>(master.Await<SP_CLONE_SUMMON_PROCESS>()->i32Result);
}
} // namespace

TEST(GameServer, ARingIsForFightsThatCostNothing) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우", 6) && second.Play("직녀"));
    first.Order(Wanderer::Level, 30);
    first.WantToFight();
    ASSERT_TRUE(first.GoTo(101, {156, 71}) && second.GoTo(101, {158, 75}));
    EXPECT_FALSE(first.Hits(second)) << "she stands outside, in the village";
    ASSERT_TRUE(second.GoTo(101, {157, 71}));
    for (int blows = 0; blows < 100 && second.All<SP_DeadInfos>().Empty(); ++blows, second.Settle())
        ASSERT_TRUE(first.Hits(second));
    ASSERT_FALSE(second.All<SP_DeadInfos>().Empty());
    EXPECT_EQ(second.All<SP_DeadInfos>()[0].iLossExp, 0);
    server.Pass(1000);
    first.Settle();
    EXPECT_TRUE(first.All<SP_PcKill>().Empty());
    EXPECT_TRUE(first.All<SP_VILLAIN_POINT_CHANGE>().Empty());
}

TEST(GameServer, TheWinnerOverAVillainGetsHisBounty) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우", 6) && second.Play("직녀", 6));
    const auto defeats = [](Wanderer& winner, Wanderer& loser) {
        if (!winner.GoTo(101, {118, 49}) || !loser.GoTo(101, {119, 49})) return false;
        winner.WantToFight();
        for (int blows = 0; blows < 200 && loser.All<SP_DeadInfos>().Empty(); ++blows, loser.Settle())
            if (!winner.Hits(loser)) return false;
        return !loser.All<SP_DeadInfos>().Empty();
    };
    ASSERT_TRUE(defeats(first, second));
    second.Send(CP_Resurrection());
    ASSERT_TRUE(second.EnterMap());
    second.Settle();
    const auto coins = [](Wanderer& player) {
        player.Settle();
        return player.All<SP_Money>().Last().i64Money;
    };
    second.Order(Wanderer::Money, 1000);
    first.Order(Wanderer::Money, 100'000);
    const int64_t ofWinner = coins(second), ofVillain = coins(first);
    ASSERT_TRUE(defeats(second, first));
    EXPECT_EQ(coins(second), ofWinner + 30'000);
    EXPECT_EQ(coins(first), ofVillain - 30'000) << "he pays it himself: nobody earns by letting friends win";
}

TEST(GameServer, NobodyStrikesInTheCourtOfACastle) {
    constexpr int Castle = 901, PowerOfDragon = 1201;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀"));
    for (const bool isCourt : {false, true}) {
        ASSERT_TRUE(first.GoTo(Castle, {67, 60}) && second.GoTo(Castle, {isCourt ? 68 : 67, 61}));
        first.WantToFight();
        EXPECT_EQ(first.Hits(second), !isCourt);
    }
    EXPECT_EQ(first.StepTo({68, 60}), SUCCESS);
    EXPECT_EQ(first.StepTo({67, 60}), SUCCESS);
    first.Order(Wanderer::Buff, PowerOfDragon);
    EXPECT_NE(first.StepTo({68, 60}), SUCCESS) << "with the power of a sacred object";
}

TEST(GameServer, WhoWorksInExileLeavesItEarly) {
    constexpr int Island = 103, Worst = 5, Work = 20001, Patrol = 1003, Taken = 10, GivenUp = 11, Paid = 20;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    player.Order(Wanderer::Story, 21);
    CP_Quest_Process patrol;
    patrol.iType = Taken;
    patrol.iQIDX = Patrol;
    player.Send(patrol);
    player.Order(OperatorOrder::MakeVillain, Worst);
    ASSERT_TRUE(player.GoTo(Island, {44, 30}));
    EXPECT_EQ(player.All<SP_MyAppear>().Last().exConvictCnt, 1);
    server.Pass(1000);
    player.Settle();
    const auto quests = [&] {
        std::map<int, int> last; // what was told of each
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == Taken || news.iType == GivenUp || news.iType == Paid) last[news.iQIDX] = news.iType;
        return last;
    };
    EXPECT_EQ(quests(), (std::map<int, int>{{Patrol, GivenUp}, {Work, Taken}})) << "the other one waits";
    EXPECT_FALSE(player.WarpTo(Wanderer::FieldWarp));

    std::set<uint32_t> picked;
    while (picked.size() < 12) {
        std::optional<SP_FieldItem_Appear> next;
        for (const auto& item : player.All<SP_FieldItem_Appear>())
            if (!picked.contains(item.uFieldUnique)) next = item;
        ASSERT_TRUE(next) << "after " << picked.size();
        ASSERT_TRUE(player.GoTo(Island, Spot::Of(next->_position)));
        CP_FieldItem_Pickup pickUp;
        pickUp.uFieldUnique = next->uFieldUnique;
        player.Send(pickUp);
        ASSERT_EQ(player.Await<SP_FieldItem_Pickup>()->iResult, SUCCESS);
        picked.insert(next->uFieldUnique);
        server.Pass(1000); // there is always something left
        player.Settle();
    }
    EXPECT_EQ(quests(), (std::map<int, int>{{Patrol, Taken}, {Work, Paid}}));
    EXPECT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(player.All<SP_MyAppear>().Last().exConvictCnt, 1);
}

TEST(GameServer, ClonesHuntAndCanFall) {
    enum { HasCome, HasFallen };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    const auto gained = [&] {
        server.Pass(60'000);
        master.Settle();
        const auto news = master.All<SP_UPDATE_CLONE_EXPCOIN>();
        return news.Empty() ? 0 : int{news.Last().i32Exp};
    };
    constexpr int Hunts = 1, Defends = 3;
    ASSERT_EQ(CallClone(master, 0, Defends), SUCCESS);
    ASSERT_TRUE(master.GoTo(101, {114, 57})); // among hares, which attack nobody
    EXPECT_EQ(gained(), 0);
    ASSERT_EQ(CallClone(master, 1, Hunts), SUCCESS);
    EXPECT_GT(gained(), 0);

    // Bandits are too strong for it, and its master stands out of their sight.
    ASSERT_TRUE(master.GoTo(101, {32, 62}));
    const auto hasFallen = [&] {
        return std::ranges::any_of(master.All<SP_CLONE_SUMMON_PROCESS>(),
                                   [](const auto& news) { return news.i32Type == HasFallen; });
    };
    for (int i = 0; i < 10 && !hasFallen(); ++i) gained();
    EXPECT_TRUE(hasFallen());
    const auto state = [&] { return int{master.All<SP_CLONE_INFO_LIST>().Last().stCloneList[1].eCloneSummonState}; };
    enum { Idle, Lies = 2 };
    EXPECT_EQ(state(), Lies) << "told without being asked";
    for (int i = 0; i < 3; ++i) gained();
    EXPECT_EQ(state(), Idle) << "it has rested";
}

TEST(GameServer, WhoMayFightItsMasterCanFellAClone) {
    constexpr int Fights = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer master(server, "test1"), foe(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && foe.Play("임꺽정"));
    foe.Order(Wanderer::Level, 60);
    ASSERT_TRUE(master.GoTo(101, {114, 57}) && foe.GoTo(101, {115, 57}));
    ASSERT_EQ(CallClone(master, 0, Fights), SUCCESS);
    server.Pass(1000);
    foe.Settle();
    const SP_Appear clone = foe.All<SP_Appear>().Last();
    ASSERT_NE(clone.dwFieldUnique, master.Own.dwFieldUnique);
    const auto hits = [&] {
        server.Pass(1000);
        foe.Strike(clone.dwFieldUnique);
        return foe.Await<SP_Attack>()->_result != ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
    };
    EXPECT_FALSE(hits()) << "he hasn't asked for fights with players";
    foe.WantToFight();
    EXPECT_TRUE(hits());
    const auto hasFallen = [&] {
        return std::ranges::any_of(foe.All<SP_Die>(),
                                   [&](const SP_Die& death) { return death.dwFieldUnique_die == clone.dwFieldUnique; });
    };
    for (int blows = 0; blows < 100 && !hasFallen(); ++blows) hits();
    EXPECT_TRUE(hasFallen());
    EXPECT_FALSE(hits()) << "it lies there";
}

TEST(GameServer, TheBlessingDoublesWhatKillsBring) {
    constexpr int Talisman = 2813, Hare = 2001;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("단군"));
    const auto learned = [&] {
        const auto before = player.All<SP_Exp>().Empty() ? 0 : int64_t{player.All<SP_Exp>().Last().iCurExp};
        return player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare)
                   ? int64_t{player.All<SP_Exp>().Last().iCurExp} - before
                   : 0;
    };
    const int64_t usual = learned();
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman)), SUCCESS);
    EXPECT_EQ(player.Await<SP_Dangun>()->iDangun, 100);
    const int64_t blessed = learned();
    EXPECT_GE(blessed, usual + 9) << "what a hare brings";
    EXPECT_LT(player.All<SP_Dangun>().Last().iDangun, 100);

    CP_ItemUse many; // no more are used up than fit
    many.ItemIndex = Talisman;
    many.u64ItemUnique = player.Give(Talisman, 120);
    many.ItemCount = 120;
    player.Send(many);
    player.Settle();
    EXPECT_GT(player.All<SP_Dangun>().Last().iDangun, 9'900);
    EXPECT_GT(player.All<SP_ItemUse>().Last().itemInfo._ui32Count, 20);
}

TEST(GameServer, FightsShowWhoMissesIsPushedAndLeaps) {
    constexpr int Fighter = 6, TigerStance = 1601, Leap = 1611, Island = 103, Chief = 2006;
    constexpr uint32_t Missed = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("장사", Fighter) && second.Play("선비"));
    second.Order(Wanderer::Level, 60);
    ASSERT_TRUE(first.GoTo(Island, {44, 30}) && second.GoTo(Island, {45, 30}));
    first.WantToFight();
    const auto use = [&](int skill, uint32_t target) {
        CP_Skill request;
        request.iSkillIndex = static_cast<uint32_t>(skill);
        request.dwFieldUnique = target;
        first.Send(request);
        first.Settle();
    };
    use(TigerStance, first.Own.dwFieldUnique);
    use(CP_Skill::KnockBack, second.Own.dwFieldUnique);
    second.Settle();
    const auto pushes = second.All<SP_Move>();
    ASSERT_FALSE(pushes.Empty());
    EXPECT_EQ(pushes.Last()._i32Type, 1);
    EXPECT_GT(Spot::Of(pushes.Last()._poition).StepsTo({44, 30}), 1);

    const auto misses = [&] {
        int count = 0;
        for (const SP_Skill& used : first.All<SP_Skill>())
            if (used.iSkillIndex == Leap && used.Type == SP_Skill::Hits) {
                EXPECT_EQ((used._result & 15) == Missed, used.uDamage == 0);
                count += used.uDamage == 0;
            }
        return count;
    };
    for (int i = 0; i < 100 && misses() == 0; ++i, server.Pass(20'000)) use(Leap, second.Own.dwFieldUnique);
    EXPECT_GT(misses(), 0);

    const auto hasLeapt = [&] {
        return std::ranges::any_of(second.All<SP_NPCMove>(),
                                   [](const auto& move) { return move._NpcIndex == Chief && move._i32Type == 3; });
    };
    for (int i = 0; i < 20 && !hasLeapt(); ++i) { // he strolls around his camp
        ASSERT_TRUE(second.GoTo(101, {26, i % 2 == 0 ? 65 : 67}));
        server.Pass(5000);
        second.Settle();
    }
    EXPECT_TRUE(hasLeapt());
}
