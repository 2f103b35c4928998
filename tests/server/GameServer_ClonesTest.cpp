// Clones of a player, who hunt for him or guard him.
#include "Wanderer.h"
#include "protocol/enums/GrowthActions.h"

#include <gtest/gtest.h>

namespace {
enum { First, Second }; // places of clones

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

TEST(GameServer, ClonesHuntAndCanFall) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    const auto gained = [&] {
        server.Pass(MinuteMs);
        master.Settle();
        const auto news = master.All<SP_UPDATE_CLONE_EXPCOIN>();
        return news.Empty() ? 0 : int{news.Last().i32Exp};
    };
    ASSERT_EQ(CallClone(master, First, CloneRole::Defends), SUCCESS);
    ASSERT_TRUE(master.GoTo(FirstMap, {114, 57})); // among hares, which attack nobody
    EXPECT_EQ(gained(), 0);
    ASSERT_EQ(CallClone(master, Second, CloneRole::Hunts), SUCCESS);
    EXPECT_GT(gained(), 0);

    // Bandits are too strong for the clone. Its master stands out of their sight.
    ASSERT_TRUE(master.GoTo(FirstMap, {32, 62}));
    const auto hasFallen = [&] {
        return std::ranges::any_of(master.All<SP_CLONE_SUMMON_PROCESS>(),
                                   [](const auto& news) { return news.i32Type == news.HasFallen; });
    };
    for (int i = 0; i < 10 && !hasFallen(); ++i) gained();
    EXPECT_TRUE(hasFallen());
    const auto state = [&] {
        return int{master.All<SP_CLONE_INFO_LIST>().Last().stCloneList[Second].eCloneSummonState};
    };
    using enum ENUM_CLONE_SUMMON_STATE;
    EXPECT_EQ(state(), ToInt(ENUM_CLONE_SUMMON_STATE_DIE)) << "told without being asked";
    for (int i = 0; i < 3; ++i) gained();
    EXPECT_EQ(state(), ToInt(ENUM_CLONE_SUMMON_STATE_IDLE)) << "it has rested";
}

TEST(GameServer, WhoMayFightItsMasterCanFellAClone) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer master(server, "test1"), foe(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && foe.Play("임꺽정"));
    foe.Order(Wanderer::Level, 60);
    ASSERT_TRUE(master.GoTo(FirstMap, {114, 57}) && foe.GoTo(FirstMap, {115, 57}));
    ASSERT_EQ(CallClone(master, First, CloneRole::FightsPlayers), SUCCESS);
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
