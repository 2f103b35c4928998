// What rewards bring and what entries cost, in minutes of hunting at the same level (docs/curve.md).
#include "MakeHero.h"
#include "NothingForTrying.h"
#include "TheWorld.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/quests/Quests.h"
#include "server/shops/Market.h"

#include <gtest/gtest.h>

namespace {
double MinutesOf(int64_t coins, int level) {
    return static_cast<double>(coins) * 60 / static_cast<double>(CoinsOfHour(level));
}
} // namespace

// At the level that they ask for.
TEST(Rewards, OfTheStoryAreWorthSomeMinutes) {
    constexpr int Least = 2, Most = 15;
    constexpr double Rounded = 0.99; // the table has round sums
    int chapters = 0;
    for (const auto& [index, quest] : TheWorld().Quests) {
        const auto asked = std::ranges::find(quest.Conditions, QuestOfferConditionType::LimitLevel,
                                             &std::pair<QuestOfferConditionType, int>::first);
        if (quest.Type != QuestType_New::Main || asked == quest.Conditions.end()) continue;
        ++chapters;
        const int level = asked->second;
        SCOPED_TRACE(fmt::format("{} at {}", index, level));
        EXPECT_GE(MinutesOf(quest.Coins, level), Least * Rounded);
        EXPECT_LE(MinutesOf(quest.Coins, level), Most);
        EXPECT_GE(quest.Exp, static_cast<double>(ExpOfHunting(level, TheWorld().ExpNeeded(level), Least)) * Rounded);
    }
    EXPECT_GT(chapters, 50);
}

TEST(Rewards, OfRaidsAreMoreThanTheirPrice) {
    constexpr int MostMinutes = 3; // that an entry costs
    std::set<int> levels;
    for (const auto& [key, raid] : TheWorld().Dungeons) {
        if (raid.Type != Enum_DungeonType::BossRaid) continue;
        SCOPED_TRACE(fmt::format("raid {}, step {}", raid.Number(), raid.Floor()));
        levels.insert(raid.Level);
        EXPECT_LE(MinutesOf(raid.Price, std::max(raid.Level, 10)), MostMinutes);
        const int boss = TheWorld()
                             .ClientTable("BossRaidInfo")
                             .Find({{"index", raid.Number()}, {"floor", raid.Floor()}})
                             ->Int("boss");
        EXPECT_GE(raid.Met(TheWorld().Npcs.at(boss)).Coins, 3 * raid.Price);
    }
    constexpr int LastOnes = 120;
    EXPECT_GE(*levels.rbegin(), LastOnes) << "the last levels have raids of their own";
}

// What the market pays and takes, in diamonds.
class RewardsOfTheMarket : public testing::Test {
protected:
    double WorthOf(int item, int step = 0) const { return market.WorthOf({.Index = item, .Step = step}); }
    // What a player gets when he uses the item.
    static double Cashed(const Server::ItemKind& kind) {
        using enum ItemDetailType;
        if (kind.Is(Coin)) return kind.Special / Server::Market::CoinsOfDiamond;
        return kind.Is(Coupon_Silver) || kind.Is(Coupon_Gold) ? kind.Special : 0;
    }

    static constexpr uint32_t Now = 1'000'000'000;
    const Server::World& world = TheWorld();
    Server::Accounts accounts{world, "", [](const std::string&) {}};
    const Server::Market market{world, accounts, Now};
};

TEST_F(RewardsOfTheMarket, BeginWhereItsWindowOpens) {
    EXPECT_EQ(world.ClientTable("LevelLimitInfo").Find({{"window", ToInt(enum_UICon::UICon_Exchange)}})->Int("level"),
              Limits::MarketLevel);
}

TEST_F(RewardsOfTheMarket, GiveNobodyBackMoreThanHeHasPaid) {
    for (const auto& [index, kind] : world.Items) {
        EXPECT_LE(kind.Price, WorthOf(index) * Server::Market::CoinsOfDiamond) << kind.Name;
        EXPECT_LE(Cashed(kind), WorthOf(index)) << kind.Name;
    }
}

// What the market sells takes about as long to earn there as with coins. So the market is another way, not a shorter
// one.
TEST_F(RewardsOfTheMarket, FollowCoins) {
    constexpr double Least = 2, Most = 4; // hours of hunting for a sword; with coins it takes three
    const struct {
        int Monster, Sword; // a common monster of a ground, and the sword that players there save for
    } grounds[]{{2036, 1501}, {2060, 1511}, {2062, 1521}, {2064, 1531}, {2068, 1551}};
    for (const auto& [monster, sword] : grounds) {
        double found = 0; // in an hour
        for (const Server::Drop& drop : world.Npcs.at(monster).Drops)
            found += WorthOf(drop.Item) * KillsAnHour * drop.Percent / 100 * (drop.Least + drop.Most) / 2;
        EXPECT_NEAR(found, Server::Market::DiamondsOfHour(world.Items.at(sword).Level), found * 0.35) << monster;
        EXPECT_GE(WorthOf(sword) / found, Least) << monster;
        EXPECT_LE(WorthOf(sword) / found, Most) << monster;
        EXPECT_LT(WorthOf(sword), WorthOf(sword, 5)) << "enhanced it is worth more";
    }
}

// A new character can't sell all that it has and buy the gear of level 100 for it.
TEST_F(RewardsOfTheMarket, BuyNoSetFromTheBeginning) {
    constexpr int Set[]{1501, 1701, 1702, 1703, 1704};
    const NothingForTrying asOthersPlay;
    const auto hero = MakeHero(accounts, "new");
    double price = 0;
    for (const int piece : Set) price += WorthOf(piece);
    EXPECT_LE((hero->Rubies + hero->Silver) / price, 0.25);
}
