// What gear costs and is worth, as docs/curve.md says.
#include "ContentNumbers.h"
#include "Curve.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "server/HuntingPay.h"

#include <numeric>

using namespace Server;

class CurveOfGear : public Curve {
protected:
    static constexpr int LevelOfVillage = 9; // of the weapons that the first village sells, before the first ground

    // How much a weapon adds to the attack of its class.
    int AttackOf(int job, int weapon) const {
        static const std::map<Power, Item_Option> options{{Power::Melee, Item_Option::ITO_MELEE_ATTACK},
                                                          {Power::Ranged, Item_Option::ITO_RANGED_ATTACK},
                                                          {Power::Magic, Item_Option::ITO_SORCERY_ATTACK}};
        return world.Items.at(weapon).Stat(ToInt(options.at(world.Jobs.at(job).Attacks)));
    }
    // Gives him the gear of the highest levels that he may wear.
    void PutOnTheBest(Hero& hero) const {
        const std::map<int, const ItemKind*> best = BestGear(hero.Job, 0, hero.Level);
        for (int place = 0; place <= WeaponPlace; place++) {
            const auto unique = static_cast<uint64_t>(place) + 1;
            hero.Items.Add({.Unique = unique, .Index = best.at(place)->Index});
            hero.Worn[0].at(static_cast<size_t>(place)) = unique;
        }
    }
    // What it costs to raise gear of that rank from each step to the next: coins, stones, and what failed tries
    // destroy. The colour of a piece shows its rank, which several tiers share.
    List<double> PricesOfSteps(int rank) const {
        constexpr int Stone = KnownItem::EnhancingStone, Charm = GuardingCharm, Steps = 10;
        constexpr double Certain = 1e7; // the table gives chances as parts of this number
        List<double> prices;
        for (int step = 1; step <= Steps; step++) {
            const Table::Row* row = world.ClientTable("ItemEnchantInfo")
                                        .Find({{"group", EnchantGroup::Usual}, {"rank", rank}, {"step", step}});
            if (!row) throw std::runtime_error(fmt::format("no step {} for rank {}", step, rank));
            const double rises = row->Int("rises") / Certain, lowered = row->Int("lowered") / Certain;
            const int charms = row->Int("charms"); // with charms a failed try destroys nothing
            const double lost = charms > 0 || prices.Empty() ? 0 : lowered * prices.Last();
            prices.Add((row->Int("price") + PriceOf(Stone) + charms * PriceOf(Charm) + lost) / rises);
        }
        return prices;
    }
};

// Even a player without any luck gets the weapon for sixteen falls of the boss.
TEST_F(CurveOfGear, SixteenFallsOfABossMakeTheWeaponOfItsLevel) {
    constexpr int Falls = 16, Always = 1'000'000; // Always: a chance, in millionths
    for (int stage = 0; stage < stages.Count(); stage++)
        for (const auto& [job, weapon] : WeaponsOf(LevelOf(stage))) {
            SCOPED_TRACE(world.Items.at(weapon).Name);
            const Table::Row* recipe = world.ClientTable("ItemMakeInfo").Find({{"item", weapon}});
            ASSERT_TRUE(recipe);
            const List<Drop>& drops = BossOf(stage).Drops;
            const auto mark = std::ranges::find(drops, recipe->Int("materials1"), &Drop::Item);
            ASSERT_NE(mark, drops.end());
            EXPECT_EQ(mark->Percent, 100);
            EXPECT_EQ(recipe->Int("counts1"), Falls * mark->Least);
            EXPECT_EQ(recipe->Int("materials2") + recipe->Int("price"), 0) << "it takes something else, too";
            EXPECT_EQ(recipe->Int("rate"), Always);
        }
}

// Each tier of weapons hits harder than the tier before it, even when the older weapon was enhanced half of the way.
TEST_F(CurveOfGear, WeaponsAreWorthTheirPrice) {
    constexpr int HalfWay = 5; // steps
    std::map<int, int> older = WeaponsOf(LevelOfVillage);
    for (int stage = 0; stage < stages.Count(); stage++) {
        const int level = LevelOf(stage);
        const std::map<int, int> weapons = WeaponsOf(level);
        EXPECT_EQ(weapons.size(), world.Jobs.size()) << level;
        for (const auto& [job, weapon] : weapons) {
            SCOPED_TRACE(world.Items.at(weapon).Name);
            EXPECT_EQ(PriceOf(weapon), stages[stage].at("weapon costs"));
            EXPECT_EQ(AttackOf(job, weapon), stages[stage].at("weapon's attack"));
            const NpcKind& monster = CommonOf(stage);
            const auto blow = [&](int item, int step) { return BlowOn(monster, Grown(job, level, item, step)); };
            EXPECT_NEAR(blow(weapon, 0) / blow(older.at(job), 0), 1.27, 0.1) << "some 25 % more damage";
            EXPECT_GT(blow(weapon, 0), blow(older.at(job), HalfWay)) << "enhancing the older one would do, too";
        }
        older = weapons;
    }
}

TEST_F(CurveOfGear, ArmourIsWorthItsPrice) {
    constexpr int PiecesOfTier = 4;
    constexpr int Defence = ToInt(Item_Option::ITO_MELEE_DEF), Life = ToInt(Item_Option::ITO_ADD_HP);
    for (int stage = 0; stage < stages.Count(); stage++) {
        int pieces = 0;
        for (const auto& [index, item] : world.Items) {
            if (!item.IsWorn || item.Level != LevelOf(stage) || item.IsWeapon() || PriceOf(index) == 0) continue;
            pieces++;
            EXPECT_EQ(PriceOf(index), stages[stage].at("piece of armour costs")) << item.Name;
            EXPECT_EQ(item.Stat(Defence), stages[stage].at("its defence")) << item.Name;
            EXPECT_EQ(item.Stat(Life), stages[stage].at("its life")) << item.Name;
        }
        EXPECT_EQ(pieces, PiecesOfTier) << LevelOf(stage);
    }
}

// A new tier begins every ten levels. A piece for the level in the middle between two tiers costs half an hour of
// hunting.
TEST_F(CurveOfGear, PiecesBetweenTwoTiersCostHalfAnHour) {
    constexpr int BetweenTiers = 10, HalfWay = BetweenTiers / 2;
    for (const auto& [index, item] : world.Items) {
        if (!item.IsWorn || item.Level < LevelOf(0) || item.Level % BetweenTiers != HalfWay) continue;
        EXPECT_NEAR(PriceOf(index) / static_cast<double>(CoinsOfHour(item.Level)), 0.55, 0.2) << item.Name;
    }
}

// What is drawn may please, but gear must make the larger part of a character's strength. This also holds for a player
// who has a drawn piece in every place that is open by then, each as good as some hours of play bring.
class CurveOfDraws : public CurveOfGear {
protected:
    CurveOfDraws() {
        for (const Table::Row& gift : world.OwnTable("storygifts").Rows())
            if (gift.Int("end") == 0) gifts.insert(gift.Int("piece"));
    }
    // Which pieces of a table count: so many of the strongest ones, up to a grade.
    struct Choice {
        const char* Table;
        int Count, Grade;
    };
    int PowerOfStrongest(const Hero& hero, const Choice& choice) const {
        constexpr int Stats = 8;
        std::vector<int> powers;
        for (const Table::Row& row : world.ClientTable(choice.Table).Rows()) {
            if (row.Int("grade") > choice.Grade && !gifts.contains(row.Int("index"))) continue;
            Hero::Gain gain;
            gain.Add(row, "stat1", Stats);
            powers.push_back(hero.PowerOf(world, gain));
        }
        std::ranges::sort(powers, std::greater());
        return std::accumulate(powers.begin(), powers.begin() + choice.Count, 0);
    }
    int PowerOfStones(const Hero& hero, int grade) const { // what all stones of that grade bring
        Hero::Gain stones;
        for (const Table::Row& row : world.ClientTable("ZodiacStoneinfo").Rows())
            if (row.Int("grade") == grade) stones.Add(row.Pairs("stats", "values"));
        return hero.PowerOf(world, stones);
    }

    std::set<int> gifts; // pieces that the story gives; they are better than what is drawn by then
};

TEST_F(CurveOfDraws, AreWorthLessThanGear) {
    struct Collector {
        int Level, Grade, Guardians, GradeOfStones;
    };
    for (const Collector& has : {Collector{.Level = 9, .Grade = 2, .Guardians = 1, .GradeOfStones = 0},
                                 {.Level = 10, .Grade = 3, .Guardians = 2, .GradeOfStones = 0},
                                 {.Level = 20, .Grade = 3, .Guardians = 3, .GradeOfStones = 2},
                                 {.Level = 30, .Grade = 4, .Guardians = 4, .GradeOfStones = 3}})
        for (const auto& [job, kind] : world.Jobs) {
            Hero hero;
            hero.Job = job;
            hero.Level = has.Level;
            const int bare = hero.BattlePower(world);
            PutOnTheBest(hero);
            const int gear = hero.BattlePower(world) - bare;
            const int drawn =
                PowerOfStrongest(hero, {.Table = "TransformInfo", .Count = 1, .Grade = has.Grade}) +
                PowerOfStrongest(hero, {.Table = "SinSuInfo", .Count = has.Guardians, .Grade = has.Grade}) +
                PowerOfStones(hero, has.GradeOfStones);
            EXPECT_GT(gear, drawn) << "class " << job << " at level " << has.Level;
        }
}

// The price of a step depends on the rank, which several tiers share.
TEST_F(CurveOfGear, EnhancingCostsHalfAWeaponAndThenTwo) {
    constexpr int FirstHalf = 5;        // steps
    std::map<int, List<double>> prices; // the prices of weapons, by rank
    for (int stage = 0; stage < stages.Count(); stage++)
        for (const auto& [job, weapon] : WeaponsOf(LevelOf(stage)))
            prices[world.Items.at(weapon).Rank].Add(PriceOf(weapon));
    for (const auto& [rank, all] : prices) {
        SCOPED_TRACE(rank);
        const double price = std::accumulate(all.begin(), all.end(), 0.0) / all.Count();
        const List<double> steps = PricesOfSteps(rank);
        const auto* half = steps.begin() + FirstHalf;
        EXPECT_NEAR(std::accumulate(steps.begin(), half, 0.0) / price, 0.5, 0.2);
        EXPECT_NEAR(std::accumulate(half, steps.end(), 0.0) / price, 2, 0.6);
    }
}

// There is always something to save for, also between the gear of the village and that of the first ground.
TEST_F(CurveOfGear, SomethingWorthHavingIsNear) {
    const auto page = PageOf("hunting at level");
    EXPECT_EQ(page.Count(), stages.Count() + 1);
    for (const auto& [name, minutes] : page) {
        SCOPED_TRACE(name);
        const int level = std::atoi(name.c_str());
        const double minute = static_cast<double>(CoinsOfHour(level)) / 60;
        const bool hasTier = level >= LevelOf(0);
        const int weapon = WeaponsOf(hasTier ? level : LevelOfVillage).begin()->second;
        if (hasTier) {
            EXPECT_NEAR(PriceOf(weapon) / minute, minutes.at("its weapon"), 1);
        }
        const List<double> steps = PricesOfSteps(world.Items.at(weapon).Rank);
        for (const int step : {1, 3, 5, 10}) {
            const double told = minutes.at(fmt::format("+{}", step));
            EXPECT_NEAR(steps[step - 1] / minute, told, 0.5 + told / 20) << step;
        }
    }
}
