// What rewards bring and entries cost, measured by an hour of hunting at the same level (docs/curve.md).
#include "protocol/LevelPay.h"
#include "protocol/enums/Items.h"
#include "server/World.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/shops/Market.h"

#include <gtest/gtest.h>

namespace {
constexpr int grownLevels[]{10, 30, 50, 75, 100, 125, 150};

const Server::World& TheWorld() {
    static const Server::World world("content", "server/world");
    return world;
}
double MinutesOf(int64_t coins, int level) {
    return static_cast<double>(coins) * 60 / static_cast<double>(CoinsOfHour(level));
}
} // namespace

TEST(Rewards, OfADaysMissionsAreWorthAnHour) {
    for (int level : grownLevels) {
        Server::Hero hero;
        hero.Level = level;
        int64_t coins = 0;
        for (const auto& [index, mission] : MissionsOf(TheWorld()))
            if (enum_Achievement_Type{mission.Type} == enum_Achievement_Type::Day) coins += mission.CoinsFor(hero);
        EXPECT_GE(MinutesOf(coins, level), 45) << level;
        EXPECT_LE(MinutesOf(coins, level), 75) << level;
    }
}

// Its own table tells what beginners get; at some level that is more than their hunting.
TEST(Rewards, OfQuestsAndRequestsAreWorthSomeMinutes) {
    constexpr int Beginnings = 30;
    const auto holds = [](int64_t exp, int64_t coins, const auto& name) {
        for (int level : grownLevels) {
            Server::Hero hero;
            hero.Level = level;
            const LevelPay pay = PayFor(hero, TheWorld(), exp, coins);
            const int64_t needed = TheWorld().ExpNeeded(level);
            EXPECT_TRUE(coins == 0 || MinutesOf(pay.Coins, level) >= 5) << name << " at " << level;
            EXPECT_TRUE(exp == 0 || needed == 0 || pay.Exp >= ExpOfHunting(level, needed, 5))
                << name << " at " << level;
            if (level <= Beginnings) continue;
            EXPECT_LE(MinutesOf(pay.Coins, level), 15) << name << " at " << level;
        }
    };
    for (const auto& [index, quest] : TheWorld().Quests)
        if (!quest.IsRepeatable) holds(quest.Exp, quest.Coins, index);
    for (const auto& [index, request] : TheWorld().Requests) holds(request.Exp, request.Coins, index);
}

TEST(Rewards, OfRaidsAreMoreThanTheirPrice) {
    std::set<int> levels;
    for (const Server::Table::Row& raid : TheWorld().ClientTable("BossRaidInfo").Rows()) {
        const int level = raid.Int("level"), price = raid.Int("cost");
        levels.insert(level);
        EXPECT_LE(MinutesOf(price, std::max(level, 10)), 3) << raid.Text("name") << " at " << level;
        int64_t coins = TheWorld().Npcs.at(raid.Int("boss")).Coins;
        for (const Server::Table::Row& reward : TheWorld().ClientTable("BossRaidRewardInfo").Rows())
            for (int column = 6;
                 reward.Has(column + 2) && reward.Int("boosting") == 0 && reward.Int("best rank") == 1 &&
                 reward.Int("raid") == raid.Int("index") && reward.Int("floor") == raid.Int("floor");
                 column += 3)
                if (const auto& thing = TheWorld().Items.at(reward.Int(column + 1)); thing.Is(ItemDetailType::Coin))
                    coins += int64_t{thing.Special} * reward.Int(column + 2);
        EXPECT_GE(coins, 3 * price) << raid.Text("name") << " at " << level;
    }
    constexpr int LastOnes = 120;
    EXPECT_GE(*levels.rbegin(), LastOnes) << "nothing for the last levels";
}

// Nobody buys a voucher at the market for less than it brings, and what costs more coins costs more diamonds.
TEST(Rewards, OfTheMarketFollowCoins) {
    Server::Accounts accounts(TheWorld(), "", [](const std::string&) {});
    const Server::Market market(TheWorld(), accounts, 1'000'000'000);
    const auto worth = [&](int item, int step = 0) { return market.WorthOf({.Index = item, .Step = step}); };
    constexpr int CoinVoucher = 2806, SilverVoucher = 2805, Swords[]{1421, 1461, 1501};
    EXPECT_GE(worth(SilverVoucher), TheWorld().Items.at(SilverVoucher).Special);
    EXPECT_GE(worth(CoinVoucher) * 10'000, TheWorld().Items.at(CoinVoucher).Special / 2);
    EXPECT_LT(worth(Swords[0]), worth(Swords[1]));
    EXPECT_LT(worth(Swords[1]), worth(Swords[2]));
    EXPECT_LT(worth(Swords[2]), worth(Swords[2], 5));

    // The common monsters from level 100 on, where the market opens.
    constexpr int KillsAnHour = 350;
    for (const int monster : {2036, 2060, 2062}) {
        double diamonds = 0;
        for (const Server::Drop& drop : TheWorld().Npcs.at(monster).Drops)
            diamonds += worth(drop.Item) * KillsAnHour * drop.Percent / 100 * (drop.Least + drop.Most) / 2;
        EXPECT_GE(diamonds, 60) << monster;
        EXPECT_LE(diamonds, 250) << monster;
    }
}
