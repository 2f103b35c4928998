// Fights with bosses of one's own level, in the gear of that level: who stands
// still, as automatic hunting does, loses; who steps aside from what they
// announce wins.
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "Wanderer.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/TesterOrders.h"
#include "server/Table.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

using Server::Power;

namespace {
// The boss of a hunting ground or of the story, and where it is.
struct Ground {
    int Boss = 0, Level = 0, Map = 0;
    Spot At;
};
List<Ground> Grounds() {
    const std::map<int, int> ofStory{{2015, 101}, {2006, 101}, {2009, 201}, {2014, 405}, {2012, 490}}; // boss and map
    List<Ground> grounds;
    for (const auto& [index, map] : TheWorld().Maps)
        for (const Server::Place& place : map.Places) {
            const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
            const auto story = ofStory.find(npc.Index);
            const bool isOfGround = npc.Level >= 20 && index > 480 && index < 500;
            if (story == ofStory.end() ? npc.IsBoss && npc.ComesByItself() && isOfGround : index == story->second)
                grounds.Add({npc.Index, npc.Level, index, place.At});
        }
    std::ranges::sort(grounds, {}, &Ground::Level);
    return grounds;
}

// Somebody who fights as a player does, or as automatic hunting.
class Fighter : public Wanderer {
public:
    Fighter(Server::StandIn& server, int job) : Wanderer(server), job(job) {}

    // With the weapon and the armour of his level, and all points spent.
    void Prepare(int level, int way = 0) {
        Order(Level, level);
        std::map<int, const Server::ItemKind*> best; // by place
        for (const auto& [index, item] : TheWorld().Items) {
            constexpr int Weapon = 4; // places before it are armour
            if (!item.IsWorn || item.Place > Weapon || item.Level > level || item.Level < level - 9 || !item.IsFor(job))
                continue;
            const Server::ItemKind*& worn = best[item.Place];
            if (!worn || item.Level > worn->Level) worn = &item;
        }
        List<CP_Equip> gear;
        for (const auto& [place, item] : best) {
            gear.Add({});
            gear.Last().iIndex = place;
            Order(Item, item->Index, 1);
            {
                const auto got = Await<SP_Item>();
                gear.Last().u64ItemUnique = got->item.i64unique;
            }
        }
        const Power power = TheWorld().Jobs.at(job).Attacks;
        const int points = 3 * (level - 1), strong = points * 2 / 3;
        CP_CharStatUp stats;
        (power == Power::Melee ? stats._iSTR : power == Power::Ranged ? stats._iDEX : stats._iINT) = strong;
        stats._iCON = points - strong;
        stats._iAddStat = points;
        Send(stats);
        server.Pass(1100); // the techniques of his level come by themselves
        for (const auto& [index, skill] : TheWorld().Skills) {
            if (!(skill.Jobs >> (job - 1) & 1) || skill.Does != Server::Effect::Damage || skill.Grade == 0) continue;
            CP_Skill_Upgrade2 raise;
            raise.iSkillID = index;
            raise.iUpgradeSkillLevel = std::min(skill.Levels.Count(), 2 + level / 6);
            Send(raise);
            if (Await<SP_Skill_Upgrade>()->iResult == SUCCESS) skills.Add(index); // others are taught by books
        }
        if (way != 0) Order(OperatorOrder::SetSkillLevel, way, 20);
        const auto potion = [&](Item_Option gain) {
            const Server::ItemKind* found = nullptr;
            for (const auto& [index, item] : TheWorld().Items)
                if (item.Is(gain == Item_Option::ITO_HP_RECOVERY ? ItemDetailType::HEALTHPOTION
                                                                 : ItemDetailType::MANAPOTION) &&
                    item.Special == 0 && item.MainPotionFrom <= level &&
                    (!found || item.Stat(static_cast<int>(gain)) > found->Stat(static_cast<int>(gain))))
                    found = &item;
            return std::pair(found->Index, Give(found->Index, 500));
        };
        soup = potion(Item_Option::ITO_HP_RECOVERY);
        pills = potion(Item_Option::ITO_MP_RECOVERY);
        for (const ItemInfo_New& item : Own.ItemLiveData) { // what he has begun in
            CP_Dequip piece;
            piece.u64ItemUnique = item.i64unique;
            if (item.i64unique != 0) Send(piece);
        }
        for (const CP_Equip& piece : gear) {
            Send(piece);
            if (const auto worn = Await<SP_myEquip>())
                Strength = worn->balanceInfo._i32PartsArray[static_cast<int64_t>(BALANCE_POWER_PARTS32::BATTLE_POINT)];
        }
        Settle();
        for (int i = 0; i < 40; i++) { // until he is whole again
            server.Pass(5000);
            Settle();
        }
    }

    int Strength = 0;                // as the client shows it
    std::map<uint32_t, int> Company; // who fights beside him, and how much of their life is left

    struct Outcome {
        bool IsWon = false, HasGone = false;      // the other one, unbeaten
        int Seconds = 0, LifeLeft = 0, Whole = 0; // the second one per cent
        int Lain = 0;                             // companions, per cent of the time
    };
    Outcome Fight(int kind, Spot home, bool stepsAside) {
        // As players do it with the client: each hit of a swing takes its time, and
        // nobody walks at once after it.
        constexpr int Tick = 100, Patience = 600'000, Reacts = 900, HitMs = 1400, SkillMs = 1000, StandsMs = 500,
                      DrinkMs = 3000;
        Outcome outcome;
        boss = Nearest(kind);
        lair = home;
        EXPECT_NE(boss, 0u);
        life = whole = energy = 0;
        isOver = hasGone = false;
        places[boss] = SpotOf(boss);
        marks.Clear();
        stones.clear();
        guards.clear();
        openUntil = letsGoUntil = gathersUntil = 0;
        isGuarded = savesSkills = isCareful = false;
        Listen();
        int64_t walksAt = 0, strikesAt = 0, drinksAt = 0, swallowsAt = 0;
        int next = 0, lain = 0;
        for (now = 0; now < Patience && !isOver; now += Tick) {
            server.Pass(Tick);
            Listen();
            for (const auto& [companion, left] : Company) lain += left <= 0;
            whole = std::max(whole, life);
            outcome.Seconds = static_cast<int>(now / 1000);
            marks.RemoveAll([&](const Mark& mark) { return now > mark.EndsAt; });
            if (life * 100 < whole * 60 && now >= drinksAt) Drink(soup), drinksAt = now + DrinkMs;
            if (energy < 60 && now >= swallowsAt) Drink(pills), swallowsAt = now + DrinkMs;
            const Mark* danger =
                marks.Find([&](const Mark& mark) { return mark.Has(At) && now >= mark.SeenAt + Reacts; });
            if (stepsAside && danger) {
                if (now >= walksAt) walksAt = now + StepTowards([&](Spot at) { return !IsMarked(at); });
                continue;
            }
            if (stepsAside && now < letsGoUntil) continue;
            const uint32_t foe = stepsAside && !guards.empty() ? *guards.begin() : boss;
            const Spot goal = places[foe];
            const int reach = std::max(1, TheWorld().Jobs.at(job).Range);
            const auto isByStone = [&](Spot at) {
                const auto isNear = [&](const auto& stone) { return stone.second.StepsTo(at) <= 2; };
                return !IsMarked(at) && std::ranges::any_of(stones, isNear);
            };
            if (stepsAside && !stones.empty() && now >= openUntil && !isByStone(At)) { // he comes there
                if (now >= walksAt) walksAt = now + StepTowards(isByStone);
                continue;
            }
            if (goal.StepsTo(At) > reach) {
                const auto isNear = [&](Spot at) { return at.StepsTo(goal) <= reach && !(stepsAside && IsMarked(at)); };
                if (now >= walksAt) walksAt = now + StepTowards(isNear);
                continue;
            }
            if (now < strikesAt) continue;
            walksAt = now + StandsMs;
            const int skill = skills.Has(next) ? skills[next] : 0;
            const bool leadsBack =
                skill != 0 && TheWorld().Skills.at(skill).At(1).Dash > 0 && stepsAside && !marks.Empty();
            const bool isSaved = stepsAside && savesSkills && now >= gathersUntil;
            if (skill != 0 && now >= ready[skill] && !leadsBack && !isSaved) {
                strikesAt = now + SkillMs;
                CP_Skill cast;
                cast.iSkillIndex = static_cast<uint32_t>(skill);
                cast.dwFieldUnique = foe;
                Send(cast);
                ready[skill] = now + TheWorld().Skills.at(skill).At(1).PauseMs;
            } else {
                strikesAt = now + HitMs * TheWorld().Jobs.at(job).Hits;
                Strike(foe);
            }
            next = (next + 1) % (skills.Count() + 1);
        }
        outcome.HasGone = isOver && hasGone;
        outcome.IsWon = isOver && life > 0 && !hasGone;
        outcome.Whole = whole;
        outcome.LifeLeft = whole > 0 ? life * 100 / whole : 0;
        const int64_t ticks = now / Tick * static_cast<int64_t>(Company.size());
        outcome.Lain = ticks > 0 ? static_cast<int>(lain * 100 / ticks) : 0;
        return outcome;
    }
    bool SeesBossRecover() { // in some seconds
        server.Pass(8000);
        Send(CP_Ping());
        while (const std::string* answer = Next()) {
            if (IdOf(*answer) == SP_Ping::ProtocolId) break;
            if (IdOf(*answer) == SP_UpdateHP_MP_NPC::ProtocolId && As<SP_UpdateHP_MP_NPC>(*answer).uFieldUnique == boss)
                return true;
        }
        return false;
    }

private:
    struct Mark {
        Spot At;
        int Tiles = 0;
        int64_t SeenAt = 0, EndsAt = 0;
        Spot Light;
        int LightTiles = -1; // beside which nobody is hit
        bool Has(Spot at) const { return At.StepsTo(at) <= Tiles && Light.StepsTo(at) > LightTiles; }
    };
    template <typename Record>
    static Record As(const std::string& answer) {
        Record record;
        std::memcpy(static_cast<void*>(&record), answer.data(), sizeof record);
        return record;
    }
    void Listen() {
        Send(CP_Ping());
        while (const std::string* answer = Next()) {
            const uint16_t id = IdOf(*answer);
            if (id == SP_Ping::ProtocolId) return;
            if (id == SP_UpdateMyHP_MP_PC::ProtocolId) {
                const auto news = As<SP_UpdateMyHP_MP_PC>(*answer);
                life = news.iCurHP;
                energy = news.iCurMP;
            } else if (id == SP_Attack::ProtocolId) {
                const auto news = As<SP_Attack>(*answer);
                if (news.dwFieldUnique == Own.dwFieldUnique)
                    refusals = news._result == ENUM_ALL_ERROR_ATTACK_NOT_TARGET ? refusals + 1 : 0;
                if (refusals >= 5) places[boss] = lair; // it has gone home
            } else if (id == SP_Move::ProtocolId) {     // some skills carry him to the boss
                const auto news = As<SP_Move>(*answer);
                if (news.dwFieldUnique == Own.dwFieldUnique) At = Spot::Of(news._poition);
            } else if (id == SP_NPCMove::ProtocolId) {
                const auto news = As<SP_NPCMove>(*answer);
                places[news.dwFieldUnique] = Spot::Of(news._position);
            } else if (id == SP_NPCAppear::ProtocolId) {
                const auto news = As<SP_NPCAppear>(*answer);
                places[news.dwFieldUnique] = Spot::Of(news._position);
                if (news._NpcIndex == Stone) stones[news.dwFieldUnique] = places[news.dwFieldUnique];
                if (isGuarded && news.dwFieldUnique != boss && TheWorld().Npcs.at(news._NpcIndex).IsMonster)
                    guards.insert(news.dwFieldUnique);
            } else if (id == SP_Die::ProtocolId) {
                const uint32_t dead = As<SP_Die>(*answer).dwFieldUnique_die;
                places.erase(dead);
                guards.erase(dead);
                isOver |= dead == boss || dead == Own.dwFieldUnique;
            } else if (id == SP_DisAppear::ProtocolId) {
                const uint32_t gone = As<SP_DisAppear>(*answer).dwFieldUnique;
                guards.erase(gone);
                if (stones.erase(gone) > 0) openUntil = now + OpenMs;
                if (!isOver && gone == boss) isOver = hasGone = true;
            } else if (id == SP_Party_Info::ProtocolId) {
                const auto news = As<SP_Party_Info>(*answer);
                if (const auto one = Company.find(news.dwMemberUnique); one != Company.end()) one->second = news.iValue;
            } else if (id == SP_Skill::ProtocolId) {
                Expect(As<SP_Skill>(*answer));
            }
        }
    }
    void Expect(const SP_Skill& news) {
        if (!places.contains(news.dwFieldUnique1) || news.Type != 0) return;
        const Server::SkillKind::Level& skill = TheWorld().Skills.at(static_cast<int>(news.iSkillIndex)).At(1);
        const Server::Table::Row* row =
            TheWorld().ClientTable("SkillInfo").Find({{"skill", static_cast<int>(news.iSkillIndex)}});
        const int tiles = std::max(skill.AroundUser, skill.AroundTarget);
        // The rules of later steps: what its text tells a player to do.
        enum { CallsGuards = 4013, Darkens, Mirrors, Rams, Gathers };
        const int64_t comesAt = now + row->Int("time 1");
        isCareful |= news.iSkillIndex >= CallsGuards;
        switch (static_cast<int>(news.iSkillIndex)) {
        case CallsGuards: isGuarded = true; return;
        case Darkens:
            return void(marks.Add(
                {places[news.dwFieldUnique1], tiles, now, comesAt, Spot::Of(news._position), skill.AroundTarget}));
        case Mirrors: letsGoUntil = comesAt; return;
        case Gathers:
            gathersUntil = comesAt;
            savesSkills = true;
            return;
        default: break;
        }
        if (tiles > 0)
            marks.Add({skill.AroundUser > 0 ? places[news.dwFieldUnique1] : Spot::Of(news._position), tiles, now,
                       now + row->Int("time 1")});
    }
    void Drink(const std::pair<int, uint64_t>& potion) {
        CP_ItemUse request;
        request.ItemIndex = potion.first;
        request.u64ItemUnique = potion.second;
        request.ItemCount = 1;
        Send(request);
    }
    void Walk(Spot to) {
        CP_Move request;
        request._position = request._TargetPoition = to.Packed();
        Send(request);
        for (const std::string* answer = Next(); answer; answer = Next()) {
            if (IdOf(*answer) == SP_Skill::ProtocolId) Expect(As<SP_Skill>(*answer));
            if (IdOf(*answer) != SP_Move::ProtocolId) continue;
            const auto move = As<SP_Move>(*answer);
            if (move.dwFieldUnique == Own.dwFieldUnique) return void(At = Spot::Of(move._poition));
        }
    }
    // A step on the shortest way to where it is so; how long it takes.
    int StepTowards(const std::function<bool(Spot)>& isThere) {
        constexpr int Farthest = 20, StraightMs = 300, SlantingMs = 420;
        std::map<std::pair<int, int>, Spot> first{{{At.X, At.Y}, At}};
        List<Spot> open{At};
        for (int i = 0; i < open.Count(); i++) {
            const Spot at = open[i], begun = first.at({at.X, at.Y});
            if (isThere(at)) {
                const bool isSlanting = begun.X != At.X && begun.Y != At.Y;
                Walk(begun);
                return isSlanting ? SlantingMs : StraightMs;
            }
            List<Spot> around;
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++) around.Add({at.X + x, at.Y + y});
            std::ranges::stable_sort(around, {}, [&](Spot to) { return to.StepsTo(lair); }); // not to stray
            for (const Spot to : around)
                if (to.StepsTo(At) <= Farthest && !(isCareful && IsMarked(to) && !IsMarked(At)) && !IsTaken(to) &&
                    TheWorld().Maps.at(Map).IsWalkable(to) &&
                    first.try_emplace({to.X, to.Y}, at == At ? to : begun).second)
                    open.Add(to);
        }
        return StraightMs;
    }
    bool IsTaken(Spot at) const { // somebody stands there
        return std::ranges::any_of(places, [&](const auto& one) { return one.second == at; });
    }
    bool IsMarked(Spot at) {
        return marks.Find([&](const Mark& mark) { return mark.Has(at); }) != nullptr;
    }

    const int job;
    List<int> skills;
    std::map<int, int64_t> ready;
    std::pair<int, uint64_t> soup, pills;
    uint32_t boss = 0;
    Spot lair;
    int life = 0, whole = 0, energy = 0, refusals = 0;
    int64_t now = 0;
    bool isOver = false, hasGone = false;
    std::map<uint32_t, Spot> places;
    List<Mark> marks;
    static constexpr int Stone = 3051, OpenMs = 44'000;
    std::map<uint32_t, Spot> stones;
    std::set<uint32_t> guards;
    int64_t openUntil = 0, letsGoUntil = 0, gathersUntil = 0;
    bool isGuarded = false, savesSkills = false, isCareful = false;
};
} // namespace

// Prints how each fight ends.
static Fighter::Outcome FightFor(const Ground& ground, int job, bool stepsAside, int way = 0) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", job));
    player.Prepare(std::min(ground.Level + 3, TheWorld().MaxLevel()), way);
    Spot at{ground.At.X + 3, ground.At.Y};
    while (!TheWorld().Maps.at(ground.Map).IsWalkable(at)) at.X--;
    EXPECT_TRUE(player.GoTo(ground.Map, at)) << at.X << ", " << at.Y;
    // What the window of its ground recommends is enough for who steps aside.
    for (const Server::Table::Row& row : TheWorld().ClientTable("SpecialDungeonInfo").Rows())
        if (const int power = row.Int("recommendedPower"); row.Int("map") == ground.Map && power > 0) {
            EXPECT_TRUE(ground.Level < 20 || power * 1.03 >= player.Strength) << power << " for " << ground.Level;
        }
    const Fighter::Outcome fight = player.Fight(ground.Boss, ground.At, stepsAside);
    if (!fight.IsWon) {
        EXPECT_FALSE(player.SeesBossRecover()) << "who has fallen may rise on the spot and go on";
    }
    fmt::print("{:3} {:12} job {} {:12} {} after {:3} s, {:3} % of {} left\n", ground.Level,
               TheWorld().Npcs.at(ground.Boss).Name, job, stepsAside ? "steps aside" : "stands still",
               fight.IsWon ? "wins " : "loses", fight.Seconds, fight.LifeLeft, fight.Whole);
    return fight;
}

TEST(GameServer, BossesWantToBeFought) {
    int job = 0, lost = 0;
    for (const Ground& ground : Grounds()) {
        job = job % 7 + 1;
        EXPECT_FALSE(FightFor(ground, job, false).IsWon);
        if (!FightFor(ground, job, true).IsWon && !FightFor(ground, job, true).IsWon) lost++;
    }
    EXPECT_LE(lost, 1) << "one in a hundred has bad luck";
}

// A step of a raid, in the gear of the level that it asks for, from the fourth
// on enhanced; two companions come along.
static Fighter::Outcome RaidFor(int raid, int floor, int job, bool stepsAside) {
    constexpr int Enhanced = 4;
    const Server::Table::Row& row = *TheWorld().ClientTable("BossRaidInfo").Find({{"index", raid}, {"floor", floor}});
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", job));
    player.Prepare(std::min(row.Int("level") + 3, TheWorld().MaxLevel()));
    player.Order(Wanderer::Money, 1'000'000);
    if (floor >= Enhanced) player.Order(ToInt(TesterOrder::Steps), 5);
    CP_ENTER_BOSS_RAID request;
    request.i32BossIndex = raid;
    request.i32Floor = floor;
    player.Send(request);
    EXPECT_TRUE(player.EnterMap());
    server.Pass(2000);
    for (const PartyMemberInfo& each : player.Companions()) player.Company[each.charunique] = 100;
    const Spot home = TheWorld().Maps.at(row.Int("map")).Places[0].At;
    const Fighter::Outcome fight = player.Fight(row.Int("boss"), home, stepsAside);
    fmt::print("{:3} {:12} step {} job {} {:12} {} after {:3} s, {:3} % of {} left, companions lay {} %\n",
               row.Int("level"), row.Text("name"), floor, job, stepsAside ? "steps aside" : "stands still",
               fight.IsWon ? "wins " : "loses", fight.Seconds, fight.LifeLeft, fight.Whole, fight.Lain);
    return fight;
}

TEST(GameServer, LaterStepsOfRaidsWantToBeFought) {
    constexpr int MostLain = 40;
    int job = 0, lost = 0;
    for (const int raid : {3, 5, 7})
        for (const int floor : {2, 4, 6}) {
            job = job % 7 + 1;
            const Fighter::Outcome still = RaidFor(raid, floor, job, false);
            EXPECT_FALSE(still.IsWon);
            const Fighter::Outcome fight = RaidFor(raid, floor, job, true);
            EXPECT_LE(fight.Lain, MostLain);
            if (!fight.IsWon && !RaidFor(raid, floor, job, true).IsWon) lost++;
        }
    EXPECT_LE(lost, 1);
}

// Party dungeons grow with who leads there: their last step, alone.
static Fighter::Outcome PartyBossFor(int level, int job, bool stepsAside) {
    constexpr int Bandits = 1, LastStep = 3, Bandit = 2005, Chief = 2006, Ticket = 3408;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", job));
    player.Prepare(level);
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = Bandits;
    party.i32PartyDungeonDifficulty = LastStep;
    player.Order(Wanderer::Item, Ticket, LastStep);
    player.Send(party);
    EXPECT_TRUE(player.EnterMap());
    for (int kills = 0; kills < 5; kills++)
        if (const Fighter::Outcome one = player.Fight(Bandit, player.At, stepsAside); !one.IsWon) return one;
    server.Pass(1100); // the boss comes to him
    player.Settle();
    const Fighter::Outcome fight = player.Fight(Chief, player.At, stepsAside);
    fmt::print("{:3} party dungeon job {} {:12} {} after {:3} s, {:3} % of {} left\n", level, job,
               stepsAside ? "steps aside" : "stands still", fight.IsWon ? "wins " : "loses", fight.Seconds,
               fight.LifeLeft, fight.Whole);
    return fight;
}

TEST(GameServer, PartyDungeonsWantToBeFoughtAtEachLevel) {
    int job = 1; // who comes close has a harder time alone
    for (const int level : {40, 100, 150}) {
        job = job % 7 + 1;
        EXPECT_FALSE(PartyBossFor(level, job, false).IsWon) << level;
        EXPECT_TRUE(PartyBossFor(level, job, true).IsWon || PartyBossFor(level, job, true).IsWon) << level;
    }
}

// Each fifth floor of the tower has a lord, and nobody can drink there.
static Fighter::Outcome FloorFor(int floor, int job, bool stepsAside) {
    constexpr int Dog = 2003, Chief = 2006; // who live on the first floors
    const Server::DungeonKind& place = TheWorld().Dungeons.at({Server::DungeonKind::Tower, 1, floor});
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::StandIn server(options);
        Wanderer player(server);
        EXPECT_TRUE(player.Play("장보고", job));
        player.Send(CP_INFINITYTOWER_INFO());
        EXPECT_TRUE(player.Await<SP_INFINITYTOWER_INFO>());
    }
    const std::string kept = *Files::Read(options.Accounts), first = R"("Climb":{"Floor":1)";
    EXPECT_NE(kept.find(first), std::string::npos);
    Files::Write(options.Accounts, ReplaceAll(kept, first, fmt::format(R"("Climb":{{"Floor":{})", floor)));
    Server::StandIn server(options);
    Fighter player(server, job);
    EXPECT_TRUE(player.SignIn() && player.Enter(player.ChooseServer()->charInfo.charunique));
    player.Prepare(place.Level);
    CP_INFINITYTOWER_ENTER request;
    request.i32SelectFloor = floor;
    player.Send(request);
    EXPECT_TRUE(player.EnterMap());
    const int prey = place.Met(TheWorld().Npcs.at(Dog)).Index, lord = place.Met(TheWorld().Npcs.at(Chief)).Index;
    for (int kills = 1; kills < place.Kills; kills++)
        if (const Fighter::Outcome one = player.Fight(prey, player.At, stepsAside); !one.IsWon) return one;
    server.Pass(1100); // he comes by himself
    player.Settle();
    const Fighter::Outcome fight = player.Fight(lord, player.At, stepsAside);
    server.Pass(1100);
    player.Settle();
    EXPECT_EQ(player.All<SP_INFINITYTOWER_RESULT>().Count(), fight.IsWon) << floor;
    fmt::print("{:3} floor {} job {} {:12} {} after {:3} s, {:3} % of {} left\n", place.Level, floor, job,
               stepsAside ? "steps aside" : "stands still", fight.IsWon ? "wins " : "loses", fight.Seconds,
               fight.LifeLeft, fight.Whole);
    return fight;
}

TEST(GameServer, LordsOfTheTowerWantToBeFought) {
    int job = 0;
    for (const int floor : {25, 55, 85}) {
        job = job % 7 + 1;
        EXPECT_FALSE(FloorFor(floor, job, false).IsWon) << floor;
        EXPECT_TRUE(FloorFor(floor, job, true).IsWon || FloorFor(floor, job, true).IsWon) << floor;
    }
}

TEST(GameServer, EachClassFellsABossInItsTime) {
    constexpr int Least = 100, Most = 300; // seconds
    int lost = 0;
    for (const Ground& ground : Grounds())
        for (const auto& [job, kind] : TheWorld().Jobs) {
            if (ground.Level != 60) continue;
            Fighter::Outcome fight = FightFor(ground, job, true);
            if (!fight.IsWon) fight = FightFor(ground, job, true);
            if (!fight.IsWon)
                lost++;
            else
                EXPECT_TRUE(fight.Seconds > Least && fight.Seconds < Most) << fight.Seconds;
        }
    EXPECT_LE(lost, 1);
}

// What the other way brings, monsters without number, is measured by
// scripts/drive/two-ways.drive.
TEST(GameServer, TheWayOfDuelsFellsBossesSooner) {
    constexpr int Duels = 1010, Crowds = 1011;
    std::map<int, int> seconds; // by way
    for (const Ground& ground : Grounds())
        for (const int job : {1, 2, 5})
            for (const int way : {Duels, Crowds})
                if (ground.Level == 60) seconds[way] += FightFor(ground, job, true, way).Seconds;
    EXPECT_LT(seconds[Duels] * 100, seconds[Crowds] * 90);
}

// --- Who comes to a hunting ground for a while

// Against all who come together; the last outcome.
static Fighter::Outcome Meet(const Server::Table::Row& who, int map, int job, bool stepsAside) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", job));
    const Server::MapKind& ground = TheWorld().Maps.at(map);
    const auto isCommon = [](const Server::Place& place) {
        const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
        return npc.IsMonster && !npc.IsBoss && npc.ComesByItself();
    };
    const auto isBoss = [](const Server::Place& place) { return TheWorld().Npcs.at(place.Npc).IsBoss; };
    const auto lord = std::ranges::find_if(ground.Places, isBoss);
    const Server::Place* prey = nullptr; // far from him
    for (const Server::Place& place : ground.Places)
        if (isCommon(place) && (!prey || place.At.StepsTo(lord->At) > prey->At.StepsTo(lord->At))) prey = &place;
    const int level = TheWorld().Npcs.at(prey->Npc).Level, npc = who.Int("npc");
    player.Prepare(std::min(level + 3, TheWorld().MaxLevel()));
    EXPECT_TRUE(player.GoTo(map, prey->At));
    player.Order(OperatorOrder::CallMonsters, npc);
    player.Settle();
    server.Pass(200);
    Fighter::Outcome fight;
    int seconds = 0;
    for (int i = 0; i < who.Int("count"); i++) {
        fight = player.Fight(npc, prey->At, stepsAside);
        seconds += fight.Seconds;
        if (!fight.IsWon) break;
    }
    fight.Seconds = seconds;
    fmt::print("{:3} {:12} job {} {:12} {} after {:3} s, {:3} % of {} left\n", level, who.Text("name"), job,
               stepsAside ? "steps aside" : "stands still",
               fight.IsWon     ? "wins "
               : fight.HasGone ? "loses him"
                               : "falls",
               fight.Seconds, fight.LifeLeft, fight.Whole);
    return fight;
}

TEST(GameServer, WhoComesToAGroundWantsToBeFoughtByHand) {
    constexpr int FirstGround = 481, Longest = 240; // seconds
    int job = 0, lost = 0, lucky = 0, slow = 0;
    for (const Server::Table::Row& who : TheWorld().OwnTable("encounters").Rows())
        for (const int map : who.Ints("maps")) {
            if (map < FirstGround) continue;
            job = job % 7 + 1;
            const Fighter::Outcome still = Meet(who, map, job, false), aside = Meet(who, map, job, true);
            if (!still.HasGone) lucky++;
            if (!aside.IsWon) lost++;
            if (aside.Seconds > Longest) slow++;
        }
    EXPECT_LE(lucky, 2) << "who doesn't want to fight loses nothing but him";
    EXPECT_LE(lost, 4) << "one in ten has bad luck";
    EXPECT_LE(slow, 1);
}

TEST(GameServer, SomebodyComesToWhoHuntsForAWhile) {
    constexpr int Hare = 2001, Soonest = 25, Thief = 2086; // kills
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장보고"));
    player.Order(Wanderer::Level, 30);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const auto hasCome = [&] {
        server.Pass(200);
        player.Settle();
        return std::ranges::any_of(player.All<SP_Chat_System>(),
                                   [](const SP_Chat_System& news) { return news.uIndex == Thief; });
    };
    for (int kills = 1; kills < Soonest; kills++) ASSERT_TRUE(player.Hunt(Hare)) << kills;
    EXPECT_FALSE(hasCome());
    ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_TRUE(hasCome());
}
