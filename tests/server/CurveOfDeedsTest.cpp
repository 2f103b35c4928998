// docs/curve.md says what each deed brings, in minutes of hunting at the deed's level, and how long the deed takes.
#include "Curve.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/Interface.h"
#include "server/Hero.h"
#include "server/castles/War.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/quests/Missions.h"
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
            for (const int level : {request.Level, world.MaxLevel() - 1}) { // also for a player who is above its level
                Hero hero;
                hero.Level = std::max(level, request.Level);
                const LevelPay pay = PayFor(hero, world, request);
                const int paid = std::min(hero.Level, request.Level + LevelsOfGround);
                ExpectPay("a request", paid, static_cast<double>(pay.Coins), static_cast<double>(pay.Exp));
            }
}

TEST_F(CurveOfDeeds, OfADayAWeekAndAMonthPayWhatThePageTells) {
    constexpr int Coins = 1;          // a reward of this kind is coins
    constexpr int LeastForGifts = 40; // below this level the gifts of the table are worth more than the page tells
    for (const int level : {20, 40, 60, 100, 140}) {
        Hero hero;
        hero.Level = level;
        std::map<enum_Achievement_Type, double> missions;
        for (const auto& [index, mission] : MissionsOf(world))
            if (mission.Type != enum_Achievement_Type::Character) {
                missions[mission.Type] += static_cast<double>(mission.PayFor(hero).Coins);
                if (mission.Goal == enum_Achievement_Goal::Login_Count) {
                    EXPECT_TRUE(mission.Coins == 0) << index << " pays who only signs in";
                }
            }
        ExpectPay("all missions of a day", level, missions[enum_Achievement_Type::Day], 0);
        ExpectPay("all missions of a week", level, missions[enum_Achievement_Type::Week], 0);
        ExpectPay("all missions of a month", level, missions[enum_Achievement_Type::Month], 0);
        for (const Table::Row& day : world.ClientTable("AttendInfo").Rows())
            if (day.Has("amount") && day.Int("reward") == Coins && level >= LeastForGifts)
                ExpectPay("coming, a letter, a gift", level,
                          static_cast<double>(CoinsAtLevel(day.Int("amount"), level)), 0);
    }
}
