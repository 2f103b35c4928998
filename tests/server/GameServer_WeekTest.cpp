// What makes players come back: a guest each day, armour on the way to a weapon, and a village that remembers them.
#include "Fighter.h"
#include "PlayerTest.h"
#include "game/Localization.h"
#include "protocol/WeaponMarks.h"
#include "protocol/WeekGuests.h"
#include "server/Table.h"

// Players only find the list of the guests in the lantern's description, so it must be right.
TEST(GameServer, EachDayOfTheWeekHasItsGuest) {
    constexpr uint32_t Hour = 3600, Day = 24 * Hour;
    constexpr int Monday = WeekGuests::Each[1];
    EXPECT_EQ(WeekGuests::On(NewWeek), Monday);
    EXPECT_EQ(WeekGuests::On(NewWeek + Day - 1), Monday);
    EXPECT_EQ(WeekGuests::On(NewWeek - 1), WeekGuests::Each[0]);
    const std::string told = Localization::Translate(fmt::format("TextData.ItemInfo.Explain.{}", WeekGuests::Lantern));
    for (const int guest : WeekGuests::Each) {
        const std::string& name = TheWorld().Npcs.at(guest).Name;
        EXPECT_NE(told.find(name), std::string::npos) << name;
        EXPECT_TRUE(TheWorld().OwnTable("encounters").Find({{"npc", guest}, {"count", 1}})) << name;
    }
}

// An archer on a ground of his level, where guests come. A player who fells a guest finds a lantern.
class LanternsOfTheWeekTest : public testing::Test {
protected:
    void SetUp() override {
        constexpr int Level = 30;
        ASSERT_TRUE(player.Play("장보고", PCJob::Archer));
        player.Prepare(Level);
        ASSERT_TRUE(player.GoTo(Ground, Place));
    }
    // Calls the guest and fights him, up to three times, as the guest may drive him off. Returns whether the guest has
    // fallen.
    bool Meets(int guest) {
        constexpr int Tries = 3;
        bool isFelled = false;
        for (int i = 0; i < Tries && !isFelled; i++) {
            player.Order(OperatorOrder::CallMonsters, guest);
            player.Settle();
            server.Pass(2 * MomentMs);
            const uint32_t id = player.Nearest(guest);
            if (id == 0) return false;
            isFelled = player.FightOne(id, Place, StepsAside).IsWon;
            player.Lost.insert(id);
        }
        server.Pass(SecondMs);
        player.Settle();
        return isFelled;
    }
    uint32_t Lanterns() { // the most lanterns that he has held at once
        uint32_t most = 0;
        for (const auto& gained : player.All<SP_Item>())
            if (gained.item.iIndex == WeekGuests::Lantern) most = std::max<uint32_t>(most, gained.item._ui32Count);
        return most;
    }

    static constexpr int Ground = 481; // a map
    static constexpr Spot Place{78, 42};
    static constexpr uint32_t Day = 86'400;
    const uint32_t Today = static_cast<uint32_t>(Server::Options::Present);
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    Fighter player{server};
};

TEST_F(LanternsOfTheWeekTest, LeadSomebodyToThePlayer) {
    ASSERT_TRUE(Meets(WeekGuests::On(Today + 2 * Day)));
    EXPECT_EQ(Lanterns(), 1u) << "also of who comes on another day than his own";
    ASSERT_TRUE(Meets(WeekGuests::On(Today)));
    EXPECT_EQ(Lanterns(), 1u) << "one a day";
    player.Give(WeekGuests::Lantern, WeekGuests::Lanterns - 2);
    player.SkipDays(1);
    server.Pass(SecondMs);
    ASSERT_TRUE(Meets(WeekGuests::On(Today + Day)));
    const auto shown = player.All<SP_Random>();
    ASSERT_FALSE(shown.Empty());
    EXPECT_EQ(shown.Last().RandomIDX[0], WeekGuests::Followers[0]);
}

TEST_F(LanternsOfTheWeekTest, ArentFoundWhereEverybodyHasBecomeEasyPrey) {
    constexpr int Outgrown = 60;
    player.Order(Wanderer::Level, Outgrown);
    ASSERT_TRUE(Meets(WeekGuests::On(Today)));
    EXPECT_EQ(Lanterns(), 0u);
}

TEST_F(PlayerTest, MarksBringArmourOnTheWayToTheWeapon) {
    constexpr int Mark = 3651, Level = 20;
    const auto armour = [&] { // for how many places he has got armour of this level
        server.Pass(SecondMs);
        player.Settle();
        std::set<int> places;
        for (const auto& gained : player.All<SP_Item>()) {
            const Server::ItemKind& kind = TheWorld().Items.at(int{gained.item.iIndex});
            if (kind.IsWorn && kind.Level == Level) places.insert(kind.Place);
        }
        return places.size();
    };
    size_t pieces = 0;
    int held = 0;
    for (const int step : MarksOnTheWay) {
        player.Give(Mark, step - held - 1);
        EXPECT_EQ(armour(), pieces);
        player.Give(Mark, 1);
        EXPECT_EQ(armour(), ++pieces) << step;
        held = step;
    }
}

TEST_F(PlayerTest, WhatAnErrandHasChangedStandsThereFromThenOn) {
    using QuestAction::AcceptSide, QuestAction::Goal, QuestAction::RewardSide;
    constexpr int Spoon = 1014, Table = 3065; // the side quest, and what stands in the village after it
    constexpr int Level = 101, Chapter = 403; // that the side quest asks for
    constexpr Spot BeforeTheTable{158, 51};
    player.Order(Wanderer::Level, Level);
    player.Order(Wanderer::Story, Chapter);
    ASSERT_TRUE(player.GoTo(FirstMap, BeforeTheTable));
    const auto isThere = [&] {
        server.Pass(SecondMs);
        return player.Nearest(Table) != 0;
    };
    EXPECT_FALSE(isThere());
    ASSERT_EQ(player.AskAboutQuest(AcceptSide, Spoon).iResult, SUCCESS);
    for (const int npc : {Smith, Herbalist})
        EXPECT_EQ(player.AskAboutQuest(Goal, Spoon, player.Nearest(npc)).iResult, SUCCESS) << npc;
    player.Settle();
    const auto speaksUp = [](const SP_Quest_Process& news) {
        return news.iType == QuestAction::SpeakUp && news.iQIDX == Spoon;
    };
    EXPECT_EQ(std::ranges::count_if(player.All<SP_Quest_Process>(), speaksUp), 2) << "the last one, too";
    ASSERT_EQ(player.AskAboutQuest(RewardSide, Spoon).iResult, SUCCESS);
    EXPECT_TRUE(isThere());
}
