// The files of the server's world fit together, and make characters as strong as the client shows.
#include "ContentNumbers.h"
#include "TheWorld.h"

#include "engine/Files.h"
#include "engine/world/Tilemap.h"
#include "game/Localization.h"
#include "game/player/PowerParts.h"
#include "map/MapInfo.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/Hero.h"
#include "server/dungeons/Places.h"
#include "server/field/Ways.h"
#include "server/growth/Callings.h"
#include "server/growth/SkillState.h"
#include "server/items/Packages.h"

#include <gtest/gtest.h>

#include <queue>

using Server::MapKind;
using Server::Spot;

namespace {
// The points that a hero has spent on each stat.
std::array<int, 6> Spent(std::initializer_list<std::pair<CHARACTER_STAT, int>> points) {
    // Stats that aren't named keep 0 points, and at() throws for a stat beyond the six.
    std::array<int, 6> all{};
    for (const auto& [stat, count] : points) all.at(static_cast<size_t>(stat)) = count;
    return all;
}

// Spreads from the start to all eight neighbours of each spot, until no new walkable one turns up.
// The start itself is taken as reached without asking whether it is walkable, and a diagonal step
// asks only for its target.
std::set<std::pair<int, int>> ReachedFrom(const MapKind& map, Spot start) {
    std::set<std::pair<int, int>> reached{{start.X, start.Y}};
    std::queue<Spot> next;
    // The spot at the front is removed only after its neighbours were looked at, since they are
    // counted from it.
    for (next.push(start); !next.empty(); next.pop())
        for (int x = -1; x <= 1; ++x)
            for (int y = -1; y <= 1; ++y) {
                const Spot to{next.front().X + x, next.front().Y + y};
                // Walkable is asked first, so that blocked spots never get into the result. The
                // insertion tells whether the spot is new, which keeps it from being queued twice
                // and lets the search end.
                if (map.IsWalkable(to) && reached.insert({to.X, to.Y}).second) next.push(to);
            }
    return reached;
}

// What is only for the message of a failure.
struct PlaceToReach {
    Spot At;
    std::string What;
};
// Where somebody stands on a map, or where players arrive.
std::vector<PlaceToReach> PlacesToReach(int index, const MapKind& map) {
    // Three things are gathered: who stands on this map, the warps that lead to it, and the exits
    // of all maps that arrive here. The last two belong to the whole world, so they are searched
    // in full for each map.
    const Server::World& world = TheWorld();
    std::vector<PlaceToReach> places;
    for (const Server::Place& place : map.Places) places.push_back({place.At, world.Npcs.at(place.Npc).Name});
    for (const auto& [warp, target] : world.Warps)
        if (target.Map == index) places.push_back({target.To, "warp " + std::to_string(warp)});
    for (const auto& [from, other] : world.Maps)
        for (const MapKind::Exit& exit : other.Exits)
            if (exit.Map == index) places.push_back({exit.To, "the way from " + other.Name});
    return places;
}

// The kind of attack is also the place in the array of defences.
int DefenceOf(const Server::HeroStats& stats, Server::Power against) {
    return stats.Defence.at(static_cast<size_t>(against));
}
} // namespace

// When a map was drawn anew, this test finds everybody who can't be reached any more.
TEST(World, EverybodyAndEveryExitCanBeReached) {
    const Server::World& world = TheWorld();
    EXPECT_GE(world.Maps.size(), 3u);
    for (const auto& [index, map] : world.Maps) {
        // What can be walked to from the start comes first. The loop below adds the sections,
        // which have entrances of their own.
        auto reached = ReachedFrom(map, map.Start);
        for (const auto& [section, entrance] : world.Of<Server::Places::Sections>().Entrances) {
            // Entrances have the map and the number of a section as their key. Those of other maps
            // and those numbered 0 are passed over.
            if (section.first != index || section.second == 0) continue;
            // A section must be cut off from the start and from the sections added before it, or
            // players could simply walk in. This has to be asked before its spots are merged, as
            // afterwards its entrance would count as reached.
            EXPECT_FALSE(reached.contains({entrance.X, entrance.Y})) << map.Name << ": section " << section.second;
            reached.merge(ReachedFrom(map, entrance));
        }
        // The search takes its start for granted, so a start inside a wall is noticed only here.
        EXPECT_TRUE(map.IsWalkable(map.Start)) << map.Name;
        for (const auto& [at, what] : PlacesToReach(index, map))
            EXPECT_TRUE(reached.contains({at.X, at.Y})) << map.Name << ": " << what << " at " << at.X << ", " << at.Y;
        for (const MapKind::Exit& exit : map.Exits) {
            // Addresses are compared, so it must be this very exit and not another one that leads
            // to the same map. One reached spot of it is enough.
            const auto leadsThere = [&](const auto& at) { return map.ExitAt({at.first, at.second}) == &exit; };
            EXPECT_TRUE(std::ranges::any_of(reached, leadsThere)) << map.Name << ": no way to " << exit.Tile;
        }
    }
}

// The client's descriptions of maps say where the ways lead that begin in each inner map.
TEST(World, DescriptionsKnowAllExits) {
    // All descriptions are read before any is compared, because an exit may lead to a map that
    // comes later in the order.
    std::map<int, std::shared_ptr<MapInfo>> descriptions;
    for (const auto& [index, map] : TheWorld().Maps) {
        // Numbers are filled up to four digits: map 7 is read from MapInfo_0007.mapinfo.
        const std::string name = fmt::format("MapInfo_{:04}", index);
        const std::string text = Files::Read("content/packs/map_info/" + name + ".mapinfo").value();
        descriptions[index] = MapInfo::FromPack({name, "mapinfo", text});
    }
    using Way = std::array<int, 4>; // from an inner map of a map to another one
    // As sets, both hold a way once, however many tiles its exit has.
    std::set<Way> known, real;
    for (const auto& [index, map] : TheWorld().Maps) {
        const MapInfo& info = *descriptions.at(index);
        for (int inner = 0; inner < info.InnerMapInfo_.Count(); ++inner)
            for (const WarpInfo& way : info.InnerMapInfo_[inner].OupWarpInfo)
                known.insert({index, inner, way.MapIndex, way.MapNum});
        // The map's tiles needn't begin at 0, so the loops start from the corner of the bounds.
        const Tilemap::Bounds& bounds = map.Tiles->CellBounds();
        for (int x = bounds.X; x < bounds.X + bounds.Width; ++x)
            for (int y = bounds.Y; y < bounds.Y + bounds.Height; ++y)
                if (const MapKind::Exit* exit = map.ExitAt({x, y}))
                    real.insert({index, info.NumberAt({x, y}), exit->Map,
                                 descriptions.at(exit->Map)->NumberAt({exit->To.X, exit->To.Y})});
    }
    // Both directions count: a way that only the description has fails as much as one that only
    // the server has.
    EXPECT_EQ(known, real);
}

TEST(World, MonstersDontStandWhereNobodyStrikes) {
    for (const auto& [index, map] : TheWorld().Maps)
        for (const Server::Place& place : map.Places) {
            const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
            // Others may stand in a court; only monsters may not.
            EXPECT_FALSE(npc.IsMonster && map.IsCourt(place.At)) << map.Name << ": " << npc.Name;
        }
}

// Without a row for it the client shows a blow late, and without effect and sound.
TEST(World, WhoeverFightsHasTimingAndEffects) {
    constexpr int Bodies = 1, Monsters = 2;
    const Server::World& world = TheWorld();
    constexpr int AnyModel = 0; // the row of those that have none of their own
    // A row of its own or the common row of its kind will do.
    const auto hasTiming = [&](int type, int index) {
        const Server::Table& timings = world.ClientTable("AttackTimingInfo");
        return timings.Find({{"kind", type}, {"index", index}}) || timings.Find({{"kind", type}, {"index", AnyModel}});
    };
    for (const auto& [index, kind] : world.Npcs) {
        // Who has no attack never strikes, and needs neither timing nor effects.
        if (kind.Attack == 0) continue;
        EXPECT_TRUE(hasTiming(Monsters, index)) << kind.Name;
        // The first and the second blow have rows of their own, and here no common row stands in
        // for a missing one.
        for (const bool isSecond : {false, true}) {
            const auto blow = static_cast<int>(AttackRow::Of(index, isSecond));
            EXPECT_TRUE(world.ClientTable("NormalAtkEffectInfo").Find({{"attack", blow}})) << kind.Name;
        }
    }
    // Five callings, from 0 to 4, and two sexes make ten heroes for each class, and the body of
    // each must have its timing.
    constexpr int None = 0, LastCalling = 4;
    for (const auto& [job, kind] : world.Jobs)
        for (const PCSex sex : {PCSex::Man, PCSex::Woman})
            for (int calling = None; calling <= LastCalling; ++calling) {
                Server::Hero hero;
                hero.Job = job;
                hero.Gender = ToInt(sex);
                hero.Calling = calling;
                EXPECT_TRUE(hasTiming(Bodies, Server::BodyOf(hero))) << Server::BodyOf(hero);
                // The body in the choice of characters must follow from class and sex alone, so it
                // has to be the same for all five callings.
                EXPECT_EQ(hero.Choice().pcIndex, BodyOfJob(job, hero.Gender)) << "his choice shows his class";
            }
}

// The market looks for things by these names, and players type what their client shows.
TEST(World, ThingsAreCalledAsPlayersReadIt) {
    // The whole name must be equal, for item 7 that under TextData.ItemInfo.ItemName.7.
    for (const auto& [index, item] : TheWorld().Items)
        EXPECT_EQ(item.Name, Localization::Translate(fmt::format("TextData.ItemInfo.ItemName.{}", index)));
}

TEST(World, EveryClassFindsSomethingInAPackage) {
    const Server::World& world = TheWorld();
    const auto& packages = world.Of<Server::Packages>().All;
    // The key is a package and a class. Whatever package has contents for one class must have an
    // entry for every other class, too. One with entries for several classes is checked once for
    // each, which does no harm.
    for (const auto& [package, contents] : packages)
        for (const auto& [job, kind] : world.Jobs)
            EXPECT_TRUE(packages.contains({package.first, job})) << package.first << " for " << job;
}

TEST(World, BuffsChangeWhatTheirDetailsPromise) {
    using enum Server::Power;
    const Server::World& world = TheWorld();
    constexpr int Soup = 4041, ScrollOfSiege = 1017, ScrollOfDefence = 1018, Rage = 2043, HardSkin = 2012;
    constexpr int LightFeet = 4052, HeavyFeet = 3021, QuickHands = 2055;
    constexpr int OfBows = 2023; // raises a kind of attack that this hero doesn't have
    // What a buff should change. Fields that aren't named stay 0 and are checked as well, so a
    // buff that also changes something else fails.
    struct Case {
        int Buff = 0;
        int Life = 0, Attack = 0, Melee = 0, Magic = 0, Speed = 0, AttackSpeed = 0;
    };
    for (const Case& wanted : {Case{.Buff = Soup, .Life = 50},
                               {.Buff = ScrollOfSiege, .Attack = 10},
                               {.Buff = Rage, .Attack = 21},
                               {.Buff = OfBows},
                               {.Buff = HardSkin, .Melee = 20},
                               {.Buff = ScrollOfDefence, .Melee = 10, .Magic = 10},
                               {.Buff = LightFeet, .Speed = 10},
                               {.Buff = HeavyFeet, .Speed = -15},
                               {.Buff = QuickHands, .AttackSpeed = 14}}) {
        SCOPED_TRACE(wanted.Buff);
        // A new hero for each case, so that no buff adds to the one before.
        Server::Hero hero;
        const Server::HeroStats before = hero.Stats(world);
        hero.Buffs[wanted.Buff] = 1;
        const Server::HeroStats stats = hero.Stats(world);
        EXPECT_EQ(stats.MaxHp - before.MaxHp, wanted.Life);
        EXPECT_EQ(stats.Attack - before.Attack, wanted.Attack);
        EXPECT_EQ(DefenceOf(stats, Melee) - DefenceOf(before, Melee), wanted.Melee);
        EXPECT_EQ(DefenceOf(stats, Magic) - DefenceOf(before, Magic), wanted.Magic);
        // Speeds are compared with 100, that of a hero without buffs, and not with the stats
        // before: 15 less means 85.
        EXPECT_EQ(stats.Speed - 100, wanted.Speed);
        EXPECT_EQ(stats.AttackSpeed - 100, wanted.AttackSpeed);
    }
}

TEST(World, EngravedEmblemsMakeTheirOwnerStronger) {
    constexpr int Attack = 1, Gives = 4, SecondSlot = 1;
    const Server::World& world = TheWorld();
    Server::Hero hero;
    hero.Items.Add({7, WoodenSword});
    // Worn things are named by their unique number, so this must be the number given to the sword
    // above.
    hero.Worn[0][ToInt(ItemEquipPos_New::ITEM_POS_WEAPON)] = 7;
    // Taken with the sword already in hand, so that its own attack isn't counted as the emblem's.
    const int bare = hero.Stats(world).Attack;
    // Slots count from 0, and the first thing of the hero is the sword added above.
    hero.Items[0].SetEmblem(SecondSlot, {.Option = Attack, .Shape = 1, .Rank = 2});
    EXPECT_EQ(hero.Stats(world).Attack, bare + Gives);
}

// As the character sheet and the smith's windows show it. What points bring here and below is that of swordsmen, by
// protocol/StatFormulas.h and the weights of Harvolen_StatWeight: whoever changes these changes the numbers, too.
TEST(World, PointsAndWorkOnWornThingsCount) {
    const Server::World& world = TheWorld();
    Server::Hero hero;
    const Server::HeroStats plain = hero.Stats(world);
    // Ten points on each of two stats together bring 13 attack, 8 defence against melee, none
    // against ranged attacks, and 86 life.
    hero.Spent = Spent({{CHARACTER_STAT::STR, 10}, {CHARACTER_STAT::CON, 10}});
    const Server::HeroStats grown = hero.Stats(world);
    EXPECT_EQ(grown.Attack - plain.Attack, 13);
    using enum Server::Power;
    EXPECT_EQ(DefenceOf(grown, Melee) - DefenceOf(plain, Melee), 8);
    EXPECT_EQ(DefenceOf(grown, Ranged) - DefenceOf(plain, Ranged), 0);
    EXPECT_EQ(grown.MaxHp - plain.MaxHp, 86);

    hero.Items.Add({.Unique = 7, .Index = Sword});
    hero.Worn[0][ToInt(ItemEquipPos_New::ITEM_POS_SHOES)] = 7; // any place will do
    // These stats already hold the points and the plain sword, so the differences below are those
    // of the smith's work alone.
    const Server::HeroStats armed = hero.Stats(world);
    constexpr int Attack = 1, Life = 4; // options of the smith
    constexpr SocketStone Fire{.Number = 2, .Strength = 3};
    // One kind of work on the sword, and what it should add to the stats of the armed hero.
    struct Case {
        std::array<int, Server::OwnedItem::OptionLines> Options{};
        int Forge = 0;
        SocketStone Stone;        // in the second socket
        int Attack = 0, Life = 0; // how much attack and life the work gives
    };
    // The first case has one line of attack for 4, and two lines of life that add up to 20. So
    // equal options on one thing must add up, not replace each other.
    for (const Case& work : {Case{.Options = {Attack, Life, Life}, .Attack = 4, .Life = 20},
                             {.Forge = 5, .Attack = 10, .Life = 60},
                             {.Stone = Fire, .Attack = 4}}) {
        SCOPED_TRACE(work.Attack);
        Server::OwnedItem& sword = hero.Items[0];
        // All cases share one sword. Each therefore writes every line, the forging and the stone,
        // also where they are empty, or the work of the case before would still count.
        for (int line = 0; line < Server::OwnedItem::OptionLines; ++line)
            sword.SetOption(line, work.Options[static_cast<size_t>(line)]);
        sword.Forge = work.Forge;
        sword.SetStone(1, work.Stone);
        const Server::HeroStats stats = hero.Stats(world);
        EXPECT_EQ(stats.Attack - armed.Attack, work.Attack);
        EXPECT_EQ(stats.MaxHp - armed.MaxHp, work.Life);
    }
}

// The stat window shows the same numbers.
TEST(World, GrowthBringsWhatItsStatsPromise) {
    using enum Item_Option;
    constexpr int Incense = 4011;
    const Server::World& world = TheWorld();
    Server::Hero hero;
    // The gains are written straight into the hero, as if tablets had brought them. Each has a
    // different value, so that a gain that lands in the wrong place is noticed.
    hero.Gains[PowerOf::Tablets].Stats = {
        {ToInt(ITO_WalkSpeed), 3},      {ToInt(ITO_ADD_ATTACK_SPEED), 5},         {ToInt(ITO_EXP_UP), 7},
        {ToInt(ITO_COIN_UP), 4},        {ToInt(ITO_MP_CONSUMPTION_REDUCTION), 2}, {ToInt(ITO_MISS), 8},
        {ToInt(ITO_WARP_DISCOUNT), 20}, {ToInt(ITO_SORCERY_ATTACK), 74}};
    // The buff, the points and the skill reach some of the same numbers as the tablets, which
    // shows below that the sources are added.
    hero.Buffs[Incense] = 1;
    hero.Spent = Spent({{CHARACTER_STAT::CON, 6}, {CHARACTER_STAT::CHA, 4}});
    hero.Skills[KnownSkill::MoreLife] = 2;
    const Server::HeroStats stats = hero.Stats(world);
    // Speeds start from 100, so gains of 3 and 5 make 103 and 105.
    EXPECT_EQ(stats.Speed, 103);
    EXPECT_EQ(stats.AttackSpeed, 105);
    const BalanceInfo told = hero.Balance(world);
    using Parts = BALANCE_POWER_PARTS32;
    using Shares = BALANCE_POWER_PARTS16;
    // Experience should come to 7 + 10 = 17, and recovery of life to 3 + 14 = 17, each from two
    // sources.
    constexpr int OfTablet = 7, OfIncense = 10, OfPoints = 3, OfSkill = 14;
    EXPECT_EQ(told._i16PartsArray[ToInt(Shares::INCREASE_GET_EXP_PER)], OfTablet + OfIncense);
    EXPECT_EQ(told._i16PartsArray[ToInt(Shares::INCREASE_GET_COIN_PER)], 4);
    EXPECT_EQ(told._i32PartsArray[ToInt(Parts::DECREASE_CONSUM_MP)], 2);
    EXPECT_EQ(told._i32PartsArray[ToInt(Parts::INCREASE_HP_RECOVERY)], OfPoints + OfSkill);
    EXPECT_EQ(told._i32PartsArray[ToInt(Parts::MISS)], 8);
    EXPECT_EQ(told._i32PartsArray[ToInt(Parts::MAGIC_ATTACK_POWER)], 74); // also if his class attacks in another way
    EXPECT_EQ(told._i16PartsArray[ToInt(Shares::DECREASE_WARPCOST_PER)], 20);
    // The discount of 20 is in hundredths: a way for 50 costs 10 less, which is 40.
    EXPECT_EQ(Server::PriceOfWay(hero, world, 50), 40);
}

TEST(World, PointsBringMoreThanStrengthAndLife) {
    const Server::World& world = TheWorld();
    Server::Hero hero;
    // The other stats get no points, so what is checked below comes from these three or is what
    // everybody has.
    hero.Spent = Spent({{CHARACTER_STAT::DEX, 190}, {CHARACTER_STAT::CON, 6}, {CHARACTER_STAT::CHA, 30}});
    const BalanceInfo grown = hero.Balance(world);
    using Parts = BALANCE_POWER_PARTS32;
    using Shares = BALANCE_POWER_PARTS16;
    // The load of everybody is part of the number, and the points add only 2 to it.
    EXPECT_EQ(grown._i32PartsArray[ToInt(Parts::INCREASE_WEIGHT)], Server::Hero::BaseLoad + 2);
    constexpr int OfEverybody = 10;
    // Everybody's 10 and the 1 from points make 11.
    EXPECT_EQ(grown._i32PartsArray[ToInt(Parts::CRITICAL_PER)], OfEverybody + 1);
    EXPECT_EQ(grown._i32PartsArray[ToInt(Parts::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE)], 9);
    EXPECT_EQ(grown._i16PartsArray[ToInt(Shares::STATUS_RESISTE_PER)], 1);
}

TEST(World, MountedGemsRaiseSkillsWithinTheirLevels) {
    constexpr int RaisesSkill = ToInt(Item_Option::ITO_INDEX_SKILL_UP);
    const Server::World& world = TheWorld();
    // Taken from the table, so that the test still holds when the skill gets more levels.
    const int Levels = world.Skills.at(WhirlSkill).Levels.Count();
    Server::Hero hero;
    stGem gem;
    gem._i64Unique = 7;
    // The option has two parts: that it raises a skill, and which one.
    gem._stSubOption[0] = {RaisesSkill, WhirlSkill};
    hero.Gems.Add(gem);
    EXPECT_EQ(Server::RaisedLevel(hero, world, WhirlSkill), 0); // the skill isn't learnt yet
    hero.Skills[WhirlSkill] = 1;
    // The hero owns the gem, but it isn't mounted yet, so the level stays as learnt.
    EXPECT_EQ(Server::RaisedLevel(hero, world, WhirlSkill), 1);
    // Mounting names the gem by its unique number. Now its single option adds one level.
    hero.MountedGems[0][0] = gem._i64Unique;
    EXPECT_EQ(Server::RaisedLevel(hero, world, WhirlSkill), 2);
    // Already at the highest level, the gem adds nothing.
    hero.Skills[WhirlSkill] = Levels;
    EXPECT_EQ(Server::RaisedLevel(hero, world, WhirlSkill), Levels);
    // The hero's own gem gets the same option a second time and so gives two levels. It is mounted
    // by its number and needn't be mounted again.
    hero.Gems[0]._stSubOption[1] = gem._stSubOption[0];
    // One level below the highest, two more would go one beyond it. The result must stop at the
    // highest, not lose the whole gain.
    hero.Skills[WhirlSkill] = Levels - 1;
    EXPECT_EQ(Server::RaisedLevel(hero, world, WhirlSkill), Levels) << "more than it takes is no less";
}

// The older windows read the price of joining from the client's settings. Guardians begin there with the first name,
// but eight stones with the second.
TEST(World, GuardiansAndStonesAreJoinedForWhatBothWindowsSay) {
    // The order matters: the place of a name gives the place of its price in JoiningPrices.
    constexpr const char* names[] = {"Normal", "Middle", "High", "Rare", "Hero", "Legend"};
    for (size_t i = 0; i < std::size(names); ++i) {
        const std::string name = names[i];
        // Guardians are one place ahead of the names: "Normal" costs the price at 1, "Legend" that
        // at 6.
        EXPECT_EQ(TheWorld().Define("SinSuCombineCost_" + name), Limits::JoiningPrices.at(i + 1)) << name;
        // Stones have the price at the name's own place, "Middle" that at 1. So "High" means the
        // price at 3 for guardians, but at 2 for stones. "Normal" is left out for stones, as they
        // begin with the second name.
        if (i > 0) {
            EXPECT_EQ(TheWorld().Define("EightStoneCombineCost_" + name), Limits::JoiningPrices.at(i)) << name;
        }
    }
}
