// docs/curve.md says what each deed brings, in minutes of hunting at the deed's level, and how long the deed takes.
#include "Curve.h"
#include "protocol/enums/Interface.h"
#include "server/Hero.h"
#include "server/HuntingPay.h"
#include "server/castles/War.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/quests/Quests.h"

using namespace Server;

class CurveOfDeeds : public Curve {
protected:
    CurveOfDeeds() {
        for (const auto& [deed, row] : PageOf("deed")) told[deed] = row;
    }
    static double MinutesOf(double coins, int level) { return coins * 60 / static_cast<double>(CoinsOfHour(level)); }
    // The page rounds, and the game may differ from it by a minute and this part of what it tells.
    static constexpr double Tolerance = 0.3;
    void ExpectPay(const std::string& deed, int level, double coins, double exp) {
        ASSERT_TRUE(told.contains(deed)) << deed;
        SCOPED_TRACE(fmt::format("{} at {}", deed, level));
        const Columns& row = told.at(deed);
        const auto aMinute = static_cast<double>(ExpOfHunting(level, world.ExpNeeded(level), 1'000)) / 1'000;
        EXPECT_NEAR(MinutesOf(coins, level), row.at("coins"), 1 + row.at("coins") * Tolerance);
        if (level == world.MaxLevel()) return; // the last level needs no experience
        EXPECT_NEAR(exp / aMinute, row.at("experience"), 1 + row.at("experience") * Tolerance);
    }
    // A raid pays by its boss alone. A harder step pays more, as its fight is longer.
    void ExpectPayOfRaid(const DungeonKind& raid, int level, const NpcKind& boss) {
        constexpr int MostOfHardest = 25; // minutes
        const double minutes = MinutesOf(boss.Coins * MoreCoins, std::max(level, boss.Level));
        EXPECT_GE(minutes, told.at("a raid").at("coins") * (1 - Tolerance)) << raid.Number() << ", " << raid.Floor();
        EXPECT_LE(minutes, MostOfHardest) << raid.Number() << ", " << raid.Floor();
    }
    // How many monsters of a kind fall for the victory in a party dungeon.
    static int FallenOf(const NpcKind& kind, const DungeonKind& party) { return kind.IsBoss ? 1 : party.Kills - 1; }
    // All kinds of monsters that stand in a dungeon.
    std::map<int, const NpcKind*> KindsIn(const DungeonKind& place) const {
        std::map<int, const NpcKind*> kinds;
        for (const Place& each : world.Maps.at(place.Map).Places) kinds[each.Npc] = &place.Met(world.Npcs.at(each.Npc));
        return kinds;
    }
    // What a victory brings, and also the monsters that fall for it.
    struct Gain {
        double Coins = 0, Exp = 0;
        explicit Gain(const Places::VictoryPay& pay)
            : Coins(static_cast<double>(pay.Coins)), Exp(static_cast<double>(pay.Exp)) {}
        void Fells(const NpcKind& kind, int count) {
            Coins += kind.Coins * count * MoreCoins;
            Exp += static_cast<double>(kind.Exp) * count * MoreExp;
        }
    };

    std::map<std::string, Columns> told;
};

TEST_F(CurveOfDeeds, PayAtMostThreeTimesAsMuchAsHunting) {
    constexpr int Times = 3, ForNothing = 3; // ForNothing: minutes of hunting that a deed may pay which takes no time
    for (const auto& [deed, row] : told) {
        const double minutes = row.at("minutes"), coins = row.at("coins");
        EXPECT_LE(coins, minutes == 0 ? ForNothing : Times * minutes) << deed;
    }
}

TEST_F(CurveOfDeeds, OnAGroundPayWhatThePageTells) {
    for (int stage = 0; stage < stages.Count(); stage++) {
        const NpcKind& boss = BossOf(stage);
        ExpectPay("the boss of a ground", MiddleLevel(stage), boss.Coins * MoreCoins,
                  static_cast<double>(boss.Exp) * MoreExp);
    }
}

TEST_F(CurveOfDeeds, InRaidsPayWhatThePageTells) {
    for (const auto& [key, place] : world.Dungeons) {
        if (place.Type != Enum_DungeonType::BossRaid || place.Level < LevelOf(0)) continue;
        const int index =
            world.ClientTable("BossRaidInfo").Find({{"index", place.Number()}, {"floor", place.Floor()}})->Int("boss");
        ExpectPayOfRaid(place, place.Level, place.Met(world.Npcs.at(index)));
    }
}

// The boss itself brings them.
TEST_F(CurveOfDeeds, RewardsOfRaidsHaveNoCoins) {
    constexpr int Item = ToInt(enum_CoinType::Item); // the number and the count of the item follow
    for (const Table::Row& row : world.ClientTable("BossRaidRewardInfo").Rows())
        for (int column = row.Place("kind"); row.Has(column + 2); column += 3) {
            const int thing = row.Int(column) == Item ? row.Int(column + 1) : 0;
            EXPECT_FALSE(thing != 0 && world.Items.at(thing).Is(ItemDetailType::Coin)) << row.Int("index");
        }
}

TEST_F(CurveOfDeeds, InPartyDungeonsPayWhatThePageTells) {
    for (const auto& [key, place] : world.Dungeons) {
        if (place.Type != Enum_DungeonType::Party) continue;
        const int level = Places::UsualLevelOf(world, place);
        Gain gain(Places::PayOf(world, place, level));
        for (const auto& [npc, kind] : KindsIn(place)) gain.Fells(*kind, FallenOf(*kind, place));
        ExpectPay("a party dungeon", level, gain.Coins, gain.Exp);
    }
}

// The page tells of floors with common monsters. Each fifth one has a lord, who is a longer fight, and the lowest ones
// are for levels that the story leads through.
TEST_F(CurveOfDeeds, OnFloorsOfTheTowerPayWhatThePageTells) {
    for (const auto& [key, place] : world.Dungeons) {
        const int level = Places::UsualLevelOf(world, place);
        if (place.Type != Enum_DungeonType::Infinity || level < FirstGrownLevel) continue;
        const auto kinds = KindsIn(place);
        if (std::ranges::any_of(kinds, [](const auto& each) { return each.second->IsBoss; })) continue;
        Gain gain(Places::PayOf(world, place, level));
        gain.Fells(*kinds.begin()->second, place.Kills);
        ExpectPay("a floor of the tower", level, gain.Coins, gain.Exp);
    }
}

TEST_F(CurveOfDeeds, InWavesPayWhatThePageTells) {
    constexpr int Usual = 0; // "boosting" of the rows for servers where characters don't grow faster
    for (const auto& [key, place] : world.Dungeons) {
        if (place.Type != Enum_DungeonType::Ranking) continue;
        const int level = Places::UsualLevelOf(world, place);
        Gain gain(Places::PayOf(world, place, level));
        for (const Table::Row& wave : world.ClientTable("WaveDungeonInfo").Rows())
            if (wave.Int("boosting") == Usual && wave.Int("floor") == place.Floor())
                gain.Fells(place.Met(world.Npcs.at(wave.Int("monster"))), Places::Waves::Monsters);
        ExpectPay("a wave dungeon", level, gain.Coins, gain.Exp);
    }
}

TEST_F(CurveOfDeeds, ForBoardsAndClansPayWhatThePageTells) {
    for (const auto& [index, request] : world.Requests)
        if (request.Level >= LevelOf(0))
            ExpectPay("a request", request.Level, static_cast<double>(request.Coins), static_cast<double>(request.Exp));
}
