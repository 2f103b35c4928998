// Hunting grounds, the story and packages follow what docs/curve.md says; deeds, gear and skills have files of their
// own.
#include "Curve.h"
#include "protocol/Events.h"
#include "protocol/enums/Items.h"
#include "server/Accounts.h"
#include "server/Hero.h"
#include "server/HuntingPay.h"
#include "server/shops/Market.h"

using namespace Server;

TEST_F(Curve, EveryGroundBringsWhatThePagePromises) {
    for (int stage = 0; stage < stages.Count(); stage++) {
        SCOPED_TRACE(LevelOf(stage));
        const NpcKind &common = CommonOf(stage), &boss = BossOf(stage);
        EXPECT_EQ(common.Hp, stages[stage].at("monster's life"));
        EXPECT_EQ(common.Attack, stages[stage].at("monster's attack"));
        EXPECT_EQ(common.Defence, stages[stage].at("monster's defence"));
        // Dividing the experience for the level by that of one kill gives kills, which KillsAnHour
        // turns into hours. If a level needs 6000 and a kill brings 20, that is 300 kills; at 200
        // kills an hour it takes 90 minutes.
        const double minutes =
            static_cast<double>(world.ExpNeeded(MiddleLevel(stage))) / (common.Exp * MoreExp) / KillsAnHour * 60;
        // Comparing the ratio with 1 makes the tolerance relative: for 60 minutes on the page, 45
        // to 75 pass.
        EXPECT_NEAR(minutes / Middle(stage, "minutes for a level"), 1, 0.25);
        double coins = common.Coins * MoreCoins;
        // A drop adds its average value, at the item's own Price and without MoreCoins. With a
        // price of 10, a chance of 20 % and 1 to 3 pieces, that is 10 * 0.2 * 4 / 2 = 4 coins a
        // kill.
        for (const Drop& drop : common.Drops)
            coins += world.Items.at(drop.Item).Price * drop.Percent / 100.0 * (drop.Least + drop.Most) / 2;
        const double hour = Middle(stage, "coins of an hour");
        EXPECT_NEAR(coins * KillsAnHour / hour, 1, 0.25);
        for (const auto& [job, weapon] : WeaponsOf(LevelOf(stage))) {
            // The boss must drop the weapon of its own level itself, at 4 to 5 percent with both
            // ends included.
            EXPECT_TRUE(std::ranges::any_of(boss.Drops, [&](const Drop& drop) {
                return drop.Item == weapon && drop.Percent >= 4 && drop.Percent <= 5;
            })) << world.Items.at(weapon).Name;
            constexpr int Step = 2; // to which the weapon is enhanced by then
            // The hero has the middle level of the stage but the weapon of its beginning. If the
            // monster has 3000 life and his blow takes 200, he needs 15 blows; 10 to 20 are
            // accepted.
            const double blows = common.Hp / BlowOn(common, Grown(job, MiddleLevel(stage), weapon, Step));
            EXPECT_NEAR(blows, 15, 5) << world.Items.at(weapon).Name; // of plain blows; with skills it goes faster
        }
    }
}

TEST_F(Curve, TheStoryGoesOnEveryFewLevels) {
    constexpr int MostBetween = 3;
    // The test walks the quests in the order of world.Quests, so main quests must be stored there
    // by rising level. After a chapter at level 10, the next may open at 10 to 13; 14 leaves too
    // long a gap, and 9 goes backwards.
    int last = FirstGrownLevel;
    for (const auto& [index, quest] : world.Quests)
        for (const auto& [asked, level] : quest.Conditions) {
            if (quest.Type != QuestType_New::Main || asked != QuestOfferConditionType::LimitLevel) continue;
            EXPECT_GE(level, last) << index;
            EXPECT_LE(level, last + MostBetween) << index;
            last = level;
        }
    // The last chapter must open exactly at the level of the last ground, neither before nor after
    // it.
    EXPECT_EQ(last, LevelOf(stages.Count() - 1));
}

// Whoever wants to hunt has all the time between two chapters.
TEST_F(Curve, LateChaptersOfTheStoryAskForLittleHunting) {
    constexpr int From = 70, Most = 5; // the level of the first late chapter, and how many monsters one may ask for
    for (const auto& [index, quest] : world.Quests) {
        // A quest without any level condition doesn't count as late and is skipped below.
        const auto isLate = [](const auto& asked) {
            return asked.first == QuestOfferConditionType::LimitLevel && asked.second >= From;
        };
        if (quest.Type != QuestType_New::Main || std::ranges::none_of(quest.Conditions, isLate)) continue;
        int monsters = 0;
        // Kills and things to collect share one limit: 3 kills and 2 things pass, 3 and 3 don't.
        for (const QuestGoal& goal : quest.Goals)
            if (goal.Type == GoalType::Kill || goal.Type == GoalType::Get) monsters += goal.Amount;
        EXPECT_LE(monsters, Most) << index;
    }
}

// Half an hour of hunting takes about one potion in each half minute, which must not cost more than a quarter of the
// coins.
TEST_F(Curve, PotionsAreSoldWhereTheyAreDrunkAndCostLittle) {
    constexpr int HalfMinutes = 60;
    for (int stage = 0; stage < stages.Count(); stage++) {
        SCOPED_TRACE(LevelOf(stage));
        std::set<int> there;
        for (const Place& place : GroundOf(stage).Places) there.insert(place.Npc);
        // One potion is kept for each kind, so a later drop of the same kind replaces an earlier
        // one. Both kinds must be among the drops.
        std::map<ItemDetailType, int> dropped;
        for (const Drop& drop : CommonOf(stage).Drops)
            for (const ItemDetailType kind : {ItemDetailType::HEALTHPOTION, ItemDetailType::MANAPOTION})
                if (world.Items.at(drop.Item).Is(kind)) dropped[kind] = drop.Item;
        EXPECT_EQ(dropped.size(), 2u);
        for (const auto& [kind, potion] : dropped) {
            const Table::Row* goods = world.ClientTable("NPCShopInfo").Find({{"item", potion}, {"currency", 0}});
            // This must end the test at once, because the row is read right below.
            ASSERT_TRUE(goods);
            EXPECT_TRUE(there.contains(goods->Int("npc2"))) << world.Items.at(potion).Name;
            // The left side is the price of 60 potions, the right side a quarter of half an hour's
            // coins. With 8000 coins an hour the limit is 1000, so a potion for 16 passes (960)
            // and one for 17 doesn't (1020).
            EXPECT_LE(goods->Int("price") * HalfMinutes, stages[stage].at("coins of an hour") / 2 * 0.25);
        }
    }
}

// Rewards are measured by it.
TEST_F(Curve, RewardsCountAnHourOfHuntingAsThePageDoes) {
    for (const Columns& stage : stages) {
        const int level = static_cast<int>(stage.at("level"));
        constexpr int64_t Needed = 1'000'000;
        EXPECT_EQ(CoinsOfHour(level), static_cast<int64_t>(stage.at("coins of an hour"))) << level;
        // One minute of hunting must bring one part of the level: with 50 minutes for a level,
        // 1,000,000 / 50 = 20,000. The tolerance of 1 leaves room for rounding.
        EXPECT_NEAR(ExpOfHunting(level, Needed, 1), Needed / stage.at("minutes for a level"), 1) << level;
    }
}

// Several things together cost less than one by one. Some packages are handed out step by step.
TEST_F(Curve, PackagesCostLessThanTheirParts) {
    Accounts accounts(world, "", {});
    const Market market(world, accounts, 0);
    // The worth of all parts in diamonds, by the index of the goods. Three sources add to the same
    // sums: bundles, packages in steps, and passes.
    std::map<int, double> worths;
    const auto add = [&](int goods, int item, int count) {
        OwnedItem thing;
        thing.Index = item;
        worths[goods] += count * market.WorthOf(thing);
    };
    for (const auto& [goods, kind] : world.InCashShop)
        if (kind.Items.size() > 1)
            for (const auto& [item, count] : kind.Items) add(goods, item, count);
    for (const Table::Row& step : world.ClientTable("GrowPackage").Rows()) {
        const int goods = step.Int("goods");
        // Coins are converted so that they can be added to diamonds.
        worths[goods] += step.Int("diamonds") + step.Int("coins") / Market::CoinsOfDiamond;
        // The item for the first class stands for those of the other classes.
        add(goods, step.Ints("items, by class").First(), step.Int("count"));
    }
    // A pass and its steps are joined by category. Both may have two tracks, each with its own
    // goods and items; 0 means that a track has no goods or a step has no item there.
    for (const Table::Row& pass : world.ClientTable("PassPeriodInfo").Rows())
        for (const Table::Row& step : world.ClientTable("PassRewardInfo").Rows())
            for (const auto& [goodsOf, itemOf, countOf] :
                 {std::tuple("goods1", "item1", "count1"), {"goods2", "item2", "count2"}}) {
                const int goods = pass.Int(goodsOf), item = step.Int(itemOf);
                if (goods != 0 && item != 0 && step.Int("category") == pass.Int("category"))
                    add(goods, item, step.Int(countOf));
            }
    // Without this, empty tables would let the loop below pass without comparing anything.
    EXPECT_GT(worths.size(), 10u);
    for (const auto& [goods, worth] : worths) {
        const CashGoods& kind = world.InCashShop.at(goods);
        // Goods sold for another currency are left out, as their price can't be compared with a
        // worth in diamonds.
        if (kind.Currency == ToInt(GoodsType_Shop::Gold)) {
            EXPECT_TRUE(kind.Price < worth) << goods << " is worth " << worth;
        }
    }
}

// The window of a pass shows the price from a column of its own, "value", which must agree with the real price.
TEST_F(Curve, PassesCostWhatTheirWindowTells) {
    int passes = 0;
    for (const Table::Row& pass : world.ClientTable("PassPeriodInfo").Rows())
        for (const Table::Row& goods : world.ClientTable("CashStoreInfo").Rows())
            if (const int index = goods.Int("index");
                index != 0 && (index == pass.Int("goods1") || index == pass.Int("goods2"))) {
                EXPECT_EQ(goods.Int("value"), world.InCashShop.at(index).Price) << index;
                ++passes;
            }
    // Guards against a test that passes because no goods matched a pass.
    EXPECT_GE(passes, 3);
}

TEST_F(Curve, PassesHaveNoMoreStepsThanCanBeTold) {
    for (const Table::Row& step : world.ClientTable("PassRewardInfo").Rows())
        EXPECT_LE(step.Int("level"), stSeasonPassSendInfo::MostSteps) << step.Int("index");
}

TEST_F(Curve, NothingLiesAboveTheLastLevel) {
    const int last = world.MaxLevel();
    for (const auto& [index, item] : world.Items) EXPECT_LE(item.Level, last) << item.Name;
    for (const auto& [index, npc] : world.Npcs) EXPECT_LE(npc.Level, last) << npc.Name;
    for (const auto& [key, place] : world.Dungeons) EXPECT_LE(place.Level, last) << place.Number();
}

TEST_F(Curve, BossesOfPartiesGetHarderWithEachStep) {
    // The steps of a dungeon must follow each other from the lowest up in world.Dungeons, since
    // each boss is compared with the one met just before.
    std::map<std::pair<int, int>, int> before; // the boss's life on the step before, by dungeon and boss
    for (const auto& [key, place] : world.Dungeons) {
        if (place.Type != Enum_DungeonType::Party) continue;
        for (const Place& there : world.Maps.at(place.Map).Places) {
            const NpcKind& boss = place.Met(world.Npcs.at(there.Npc));
            if (!boss.IsBoss) continue;
            // A new entry starts at 0, so the first step asks just for some life. The reference
            // writes the new life back into the map: 1000 and then 1200 passes, a second 1200
            // doesn't, not even on the same step.
            int& life = before[{place.Number(), there.Npc}];
            EXPECT_GT(boss.Hp, life) << boss.Name << " on step " << place.Floor();
            life = boss.Hp;
        }
    }
    EXPECT_FALSE(before.empty());
}
