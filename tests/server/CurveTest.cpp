// The tables of the game follow what docs/curve.md says.
#include "Curve.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/Items.h"
#include "server/Accounts.h"
#include "server/Hero.h"
#include "server/shops/Market.h"

#include <cmath>
#include <numeric>

using namespace Server;

namespace {
constexpr double KillsAnHour = 350;
constexpr int WeaponPlace = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);

// What a character of a class is like, who has spent two of three points on his attack.
HeroStats Grown(const World& world, int job, int level, int weapon, int step) {
    Hero hero;
    hero.Job = job;
    hero.Level = level;
    hero.Spent.at(static_cast<size_t>(world.Jobs.at(job).Attacks)) = 2 * (level - 1);
    hero.Items.Add({.Unique = 7, .Index = weapon, .Step = step});
    hero.Worn[0][WeaponPlace] = 7;
    return hero.Stats(world);
}
double BlowOn(const NpcKind& monster, const HeroStats& stats) {
    return std::pow(stats.Attack, 2) / (stats.Attack + monster.Defence);
}
} // namespace

// Whoever has no luck gets it all the same.
TEST_F(Curve, SixteenFallsOfABossMakeTheWeaponOfItsLevel) {
    for (int stage = 0; stage < stages.Count(); stage++)
        for (const auto& [job, weapon] : WeaponsOf(LevelOf(stage))) {
            SCOPED_TRACE(world.Items.at(weapon).Name);
            const Table::Row* recipe = world.ClientTable("ItemMakeInfo").Find({{"item", weapon}});
            ASSERT_TRUE(recipe);
            const List<Drop>& drops = MonsterOf(stage, true).Drops;
            const auto mark = std::ranges::find(drops, recipe->Int("materials1"), &Drop::Item);
            ASSERT_NE(mark, drops.end());
            EXPECT_EQ(mark->Percent, 100);
            EXPECT_EQ(recipe->Int("counts1"), 16 * mark->Least);
            EXPECT_EQ(recipe->Int("materials2") + recipe->Int("price"), 0) << "it takes something else, too";
            EXPECT_EQ(recipe->Int("rate"), 1'000'000);
        }
}

TEST_F(Curve, EveryGroundBringsWhatThePagePromises) {
    for (int stage = 0; stage < stages.Count(); stage++) {
        SCOPED_TRACE(LevelOf(stage));
        const NpcKind &common = MonsterOf(stage, false), &boss = MonsterOf(stage, true);
        EXPECT_EQ(common.Hp, stages[stage].at("monster's life"));
        EXPECT_EQ(common.Attack, stages[stage].at("monster's attack"));
        EXPECT_EQ(common.Defence, stages[stage].at("monster's defence"));
        const double minutes =
            static_cast<double>(world.ExpNeeded(MiddleLevel(stage))) / (common.Exp * MoreExp) / KillsAnHour * 60;
        EXPECT_NEAR(minutes / Middle(stage, "minutes for a level"), 1, 0.25);
        double coins = common.Coins * MoreCoins;
        for (const Drop& drop : common.Drops)
            coins += world.Items.at(drop.Item).Price * drop.Percent / 100.0 * (drop.Least + drop.Most) / 2;
        const double hour = Middle(stage, "coins of an hour");
        EXPECT_NEAR(coins * KillsAnHour / hour, 1, 0.25);
        for (const auto& [job, weapon] : WeaponsOf(LevelOf(stage))) {
            EXPECT_TRUE(std::ranges::any_of(boss.Drops, [&](const Drop& drop) {
                return drop.Item == weapon && drop.Percent >= 4 && drop.Percent <= 5;
            })) << world.Items.at(weapon).Name;
            const double blows = common.Hp / BlowOn(common, Grown(world, job, MiddleLevel(stage), weapon, 2));
            EXPECT_NEAR(blows, 15, 5) << world.Items.at(weapon).Name; // skills are quicker
        }
    }
}

TEST_F(Curve, TheStoryGoesOnEveryFewLevels) {
    constexpr int MostBetween = 3;
    int last = FirstGrownLevel;
    for (const auto& [index, quest] : world.Quests)
        for (const auto& [asked, level] : quest.Conditions) {
            if (quest.Type != QuestType_New::Main || asked != QuestOfferConditionType::LimitLevel) continue;
            EXPECT_GE(level, last) << index;
            EXPECT_LE(level, last + MostBetween) << index;
            last = level;
        }
    EXPECT_EQ(last, LevelOf(stages.Count() - 1));
}

// Whoever wants to hunt has all the time between two chapters for it.
TEST_F(Curve, TheStoryIsNoHunt) {
    constexpr int From = 70, Most = 5;
    for (const auto& [index, quest] : world.Quests) {
        const auto isLate = [](const auto& asked) {
            return asked.first == QuestOfferConditionType::LimitLevel && asked.second >= From;
        };
        if (quest.Type != QuestType_New::Main || std::ranges::none_of(quest.Conditions, isLate)) continue;
        int monsters = 0;
        for (const QuestGoal& goal : quest.Goals)
            if (goal.Type == Deed::Kill || goal.Type == Deed::Get) monsters += goal.Amount;
        EXPECT_LE(monsters, Most) << index;
    }
}

TEST_F(Curve, GearIsWorthItsPrice) {
    constexpr int Defence = ToInt(Item_Option::ITO_MELEE_DEF), Life = ToInt(Item_Option::ITO_ADD_HP);
    std::map<int, int> older = WeaponsOf(9);
    for (int stage = 0; stage < stages.Count(); stage++) {
        const int level = LevelOf(stage);
        const std::map<int, int> weapons = WeaponsOf(level);
        EXPECT_EQ(weapons.size(), world.Jobs.size()) << level;
        for (const auto& [job, weapon] : weapons) {
            SCOPED_TRACE(world.Items.at(weapon).Name);
            EXPECT_EQ(PriceOf(weapon), stages[stage].at("weapon costs"));
            EXPECT_EQ(world.Items.at(weapon).Stat(1 + 20 * static_cast<int>(world.Jobs.at(job).Attacks)),
                      stages[stage].at("weapon's attack"));
            const NpcKind& monster = MonsterOf(stage, false);
            const auto blow = [&](int item, int step) { return BlowOn(monster, Grown(world, job, level, item, step)); };
            EXPECT_NEAR(blow(weapon, 0) / blow(older.at(job), 0), 1.27, 0.1);
            EXPECT_GT(blow(weapon, 0), blow(older.at(job), 5));
        }
        older = weapons;
        int pieces = 0;
        for (const auto& [index, item] : world.Items) {
            if (!item.IsWorn || item.Level != level || item.IsWeapon() || PriceOf(index) == 0) continue;
            pieces++;
            EXPECT_EQ(PriceOf(index), stages[stage].at("piece of armour costs")) << item.Name;
            EXPECT_EQ(item.Stat(Defence), stages[stage].at("its defence")) << item.Name;
            EXPECT_EQ(item.Stat(Life), stages[stage].at("its life")) << item.Name;
        }
        EXPECT_EQ(pieces, 4) << level;
    }
    for (const auto& [index, item] : world.Items) { // what lies between two tiers
        if (!item.IsWorn || item.Level < stages[0].at("level") || item.Level % 10 != 5) continue;
        EXPECT_NEAR(PriceOf(index) / static_cast<double>(CoinsOfHour(item.Level)), 0.55, 0.2) << item.Name;
    }
}

// Drawn pieces are a pleasure, but equipment makes strong: its part is the larger one, also for whoever has a piece in
// every place that is open by then, each as good as some hours bring.
TEST_F(Curve, GearIsWorthMoreThanDraws) {
    struct Collector {
        int Level, Grade, Guardians, GradeOfStones;
    };
    std::set<int> gifts; // of the story, which are better than what is drawn by then
    for (const Table::Row& gift : world.OwnTable("storygifts").Rows())
        if (gift.Int("end") == 0) gifts.insert(gift.Int("piece"));
    for (const auto& [level, grade, guardians, gradeOfStones] :
         {Collector{9, 2, 1, 0}, {10, 3, 2, 0}, {20, 3, 3, 2}, {30, 4, 4, 3}})
        for (const int job : {1, 2, 3, 4, 5, 6, 7}) {
            Hero hero;
            hero.Job = job;
            hero.Level = level;
            const int bare = hero.BattlePower(world);
            std::map<int, const ItemKind*> best; // by place
            for (const auto& [index, item] : world.Items)
                if (const ItemKind*& worn = best[item.Place]; item.IsWorn && item.Place <= WeaponPlace &&
                                                              item.IsFor(job) && item.Level <= level &&
                                                              (!worn || item.Level > worn->Level))
                    worn = &item;
            for (int place = 0; place <= WeaponPlace; place++) {
                const auto unique = static_cast<uint64_t>(place) + 1;
                hero.Items.Add({.Unique = unique, .Index = best.at(place)->Index});
                hero.Worn[0].at(static_cast<size_t>(place)) = unique;
            }
            const int gear = hero.BattlePower(world) - bare;

            const auto strongest = [&](const char* table, const char* column, int firstStat, int count) {
                std::vector<int> powers;
                for (const Table::Row& row : world.ClientTable(table).Rows()) {
                    Hero::Gain gain;
                    gain.Add(row, firstStat, 8);
                    if (row.Int(column) <= grade || gifts.contains(row.Int("index")))
                        powers.push_back(hero.PowerOf(world, gain));
                }
                std::ranges::sort(powers, std::greater());
                return std::accumulate(powers.begin(), powers.begin() + count, 0);
            };
            Hero::Gain stones;
            for (const Table::Row& row : world.ClientTable("ZodiacStoneinfo").Rows())
                if (row.Int("grade") == gradeOfStones) stones.Add(row.Pairs("stats", "values"));
            const int drawn = strongest("TransformInfo", "grade", 6, 1) +
                              strongest("SinSuInfo", "grade", 9, guardians) + hero.PowerOf(world, stones);
            EXPECT_GT(gear, drawn) << "class " << job << " at level " << level;
        }
}

// The price of a step goes by the colour, which several tiers have.
TEST_F(Curve, EnhancingCostsHalfAWeaponAndThenTwo) {
    constexpr int Stone = KnownItem::EnhancingStone, Charm = 3911;
    std::map<int, List<double>> prices; // by colour
    for (int stage = 0; stage < stages.Count(); stage++)
        for (const auto& [job, weapon] : WeaponsOf(LevelOf(stage)))
            prices[world.Items.at(weapon).Rank].Add(PriceOf(weapon));
    for (const auto& [rank, all] : prices) {
        SCOPED_TRACE(rank);
        const double price = std::accumulate(all.begin(), all.end(), 0.0) / all.Count();
        double sums[2] = {}, before = 0;
        for (int step = 1; step <= 10; step++) {
            const Table::Row* row =
                world.ClientTable("ItemEnchantInfo").Find({{"group", 1}, {"rank", rank}, {"step", step}});
            ASSERT_TRUE(row);
            const double rises = row->Int("rises") / 1e7, lowered = row->Int("lowered") / 1e7;
            const int charms = row->Int("charms"); // whoever pays them loses nothing
            before =
                (row->Int("price") + PriceOf(Stone) + charms * PriceOf(Charm) + (charms > 0 ? 0 : lowered * before)) /
                rises;
            sums[step > 5] += before;
        }
        EXPECT_NEAR(sums[0] / price, 0.5, 0.2);
        EXPECT_NEAR(sums[1] / price, 2, 0.6);
    }
}

// Potions stand where they are drunk: half an hour takes about one in half a minute.
TEST_F(Curve, EveryGroundHasPotions) {
    constexpr int HalfMinutes = 60;
    for (int stage = 0; stage < stages.Count(); stage++) {
        SCOPED_TRACE(LevelOf(stage));
        std::set<int> there;
        for (const auto& [key, place] : world.Dungeons)
            if (place.WayIn() == DungeonKind::Window && place.Level == LevelOf(stage) && place.Price > 0)
                for (const Place& each : world.Maps.at(place.Map).Places) there.insert(each.Npc);
        std::map<ItemDetailType, int> dropped;
        for (const Drop& drop : MonsterOf(stage, false).Drops)
            for (const ItemDetailType kind : {ItemDetailType::HEALTHPOTION, ItemDetailType::MANAPOTION})
                if (world.Items.at(drop.Item).Is(kind)) dropped[kind] = drop.Item;
        EXPECT_EQ(dropped.size(), 2u);
        for (const auto& [kind, potion] : dropped) {
            const Table::Row* goods = world.ClientTable("NPCShopInfo").Find({{"item", potion}, {"currency", 0}});
            ASSERT_TRUE(goods);
            EXPECT_TRUE(there.contains(goods->Int("npc2"))) << world.Items.at(potion).Name;
            EXPECT_LE(goods->Int("price") * HalfMinutes, stages[stage].at("coins of an hour") / 2 * 0.25);
        }
    }
}

// Within each ten levels every class learns something.
TEST_F(Curve, NoStretchIsWithoutANewSkill) {
    for (const auto& [job, kind] : world.Jobs)
        for (int from = 0; from < world.MaxLevel(); from += 10)
            EXPECT_TRUE(std::ranges::any_of(world.ClientTable("SkillTeaching").Rows(),
                                            [&](const Table::Row& terms) {
                                                const int level = terms.Int("level");
                                                return world.Skills.at(terms.Int("skill")).IsFor(job) &&
                                                       level >= from && level < from + 10;
                                            }))
                << "class " << job << " from level " << from;
}

TEST_F(Curve, SkillsCountInThePowerThatPlayersSee) {
    for (const auto& [job, kind] : world.Jobs) {
        Hero hero;
        hero.Job = job;
        hero.Level = 50;
        for (const auto& [index, skill] : world.Skills) {
            if (!skill.IsFor(job) || !skill.IsUsed() || skill.Does == Effect::Cleanses) continue;
            const int before = hero.BattlePower(world);
            hero.Skills[index] = 1;
            const int learned = hero.BattlePower(world);
            hero.Skills[index] = skill.Levels.Count();
            const bool isOfUse = skill.At(1).PauseMs > 0 && skill.Does != Effect::Buff; // light feet are no strength
            EXPECT_TRUE(!isOfUse || (before < learned && learned < hero.BattlePower(world))) << index;
        }
    }
}

// A quest is something to do: what people say before and after it takes few presses beside that which accepts it.
TEST_F(Curve, QuestsOfTheStoryTakeFewPresses) {
    int quests = 0, pages = 0;
    for (const Table::Row& quest : world.ClientTable("QuestInfo").Rows()) {
        if (!quest.Has("kind") || quest.Int("kind") != static_cast<int>(QuestType_New::Main)) continue;
        quests++;
        for (const char* talks : {"offerTalks", "endTalks"})
            for (const int talk : quest.Ints(talks))
                if (const Table::Row* line = world.ClientTable("NPCTalkInfo").Find({{"index", talk}}))
                    pages += Split(line->Text("line"), "@").Count();
    }
    EXPECT_LT(pages, quests) << "a sentence stands in the question, or beside the reward";
}

// The same by a teacher and by a book, and some minutes of hunting.
TEST_F(Curve, SkillsCostTheSameEitherWay) {
    for (const Table::Row& terms : world.ClientTable("SkillTeaching").Rows()) {
        const int coins = terms.Int("coins"), level = terms.Int("level");
        for (const auto& [index, item] : world.Items)
            if (const int price = PriceOf(index); item.Teaches() == terms.Int("skill") && price > 0) {
                EXPECT_TRUE(coins == 0 || terms.Int("book") == 0) << item.Name << " is paid for twice";
                EXPECT_TRUE(coins == 0 || coins == price) << item.Name;
                EXPECT_LE(price, CoinsOfHunting(std::max(level, 5), 15)) << item.Name;
            }
    }
}

// Its stages go on to the last levels: the first ones come at once, the last ones take hours.
TEST_F(Curve, TrainingLastsAsLongAsLevels) {
    constexpr int FirstGift = 1000, Stages = 30, Last = 3 + 3 * (Stages - 1);
    const double hour = MonsterOf(stages.Count() - 1, false).Exp * KillsAnHour;
    for (const Table::Row& skill : world.ClientTable("SkillproficiencyInfo").Rows()) {
        EXPECT_LE(skill.Int(3) + skill.Int(6), FirstGift);
        EXPECT_NEAR(skill.Int(Last) / hour, 2, 1) << skill.Int("skill");
        EXPECT_NEAR(skill.Int(Last + 2) / hour, 10, 5) << "hours for one skill";
    }
}

// What rewards are measured by.
TEST_F(Curve, AnHourIsWorthTheSameEverywhere) {
    for (const Columns& stage : stages) {
        const int level = static_cast<int>(stage.at("level"));
        constexpr int64_t Needed = 1'000'000;
        EXPECT_EQ(CoinsOfHour(level), static_cast<int64_t>(stage.at("coins of an hour"))) << level;
        EXPECT_NEAR(ExpOfHunting(level, Needed, 1), Needed / stage.at("minutes for a level"), 1) << level;
    }
}

// What several things cost together is less than what they cost one by one; some come step by step.
TEST_F(Curve, PackagesCostLessThanTheirParts) {
    constexpr int Diamonds = 1;
    Accounts accounts(world, "", {});
    const Market market(world, accounts, 0);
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
        worths[goods] += step.Int("diamonds") + step.Int("coins") / Market::CoinsOfDiamond;
        add(goods, step.Ints("items, by class").First(), step.Int("count"));
    }
    for (const Table::Row& pass : world.ClientTable("PassPeriodInfo").Rows())
        for (const Table::Row& step : world.ClientTable("PassRewardInfo").Rows())
            for (const auto& [goodsOf, itemOf, countOf] :
                 {std::tuple("goods1", "item1", "count1"), {"goods2", "item2", "count2"}}) {
                const int goods = pass.Int(goodsOf), item = step.Int(itemOf);
                if (goods != 0 && item != 0 && step.Int("category") == pass.Int("category"))
                    add(goods, item, step.Int(countOf));
            }
    EXPECT_GT(worths.size(), 10u);
    for (const auto& [goods, worth] : worths) {
        const CashGoods& kind = world.InCashShop.at(goods);
        EXPECT_TRUE(kind.Currency != Diamonds || kind.Price < worth) << goods << " is worth " << worth;
    }
}

// The window of a pass tells its price, too, by a column of its own: "value".
TEST_F(Curve, PassesCostWhatTheirWindowTells) {
    int passes = 0;
    for (const Table::Row& pass : world.ClientTable("PassPeriodInfo").Rows())
        for (const Table::Row& goods : world.ClientTable("CashStoreInfo").Rows())
            if (const int index = goods.Int("index");
                index != 0 && (index == pass.Int("goods1") || index == pass.Int("goods2"))) {
                EXPECT_EQ(goods.Int("value"), world.InCashShop.at(index).Price) << index;
                ++passes;
            }
    EXPECT_GE(passes, 3);
}

TEST_F(Curve, NothingLiesAboveTheLastLevel) {
    const int last = world.MaxLevel();
    for (const auto& [index, item] : world.Items) EXPECT_LE(item.Level, last) << item.Name;
    for (const auto& [index, npc] : world.Npcs) EXPECT_LE(npc.Level, last) << npc.Name;
    for (const auto& [key, place] : world.Dungeons) EXPECT_LE(place.Level, last) << place.Number();
}

TEST_F(Curve, BossesOfPartiesGetHarderWithEachStep) {
    std::map<std::pair<int, int>, int> before; // life, by dungeon and boss
    for (const auto& [key, place] : world.Dungeons) {
        if (place.Type != Enum_DungeonType::Party) continue;
        for (const Place& there : world.Maps.at(place.Map).Places) {
            const NpcKind& boss = place.Met(world.Npcs.at(there.Npc));
            if (!boss.IsBoss) continue;
            int& life = before[{place.Number(), there.Npc}];
            EXPECT_GT(boss.Hp, life) << boss.Name << " on step " << place.Floor();
            life = boss.Hp;
        }
    }
    EXPECT_FALSE(before.empty());
}
