// On the later steps of raids something is different, and whoever fights there has to do something else for it: fell
// the others first, run to the light, let go, lead the boss to a stone, stop him in time, stand still, come close,
// tread out embers. Who does it finds him dizzy. world/raidrules.txt has the rules, world/raidsteps.txt tells which of
// them a step has; their text is that of the skill with which clients show them. Some who come to a hunting ground for
// a while ask for the same (bossmoves.txt).
#include "server/field/BossMove.h"
#include "server/field/Field.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct RaidRules {
    explicit RaidRules(const World& world) {
        for (const Table::Row& step : world.OwnTable("raidsteps").Rows()) {
            const int floor = step.Int("floor");
            const int boss =
                world.ClientTable("BossRaidInfo").Find({{"index", step.Int("raid")}, {"floor", floor}})->Int("boss");
            for (const int rule : step.Ints("rules")) {
                if (rule == 0) continue;
                BossMove move = MoveOf(world, *world.OwnTable("raidrules").Find({{"rule", rule}}));
                if (move.Does == BossMove::Guards) move.Called = HelperOf(world, boss);
                Of[{boss, floor}].Add(move);
            }
        }
    }
    static const NpcKind* HelperOf(const World& world, int boss) { // whom it calls on other steps, too
        for (const Table::Row& row : world.OwnTable("bossmoves").Rows())
            if (row.Int("npc") == boss && row.Int("calls") != 0) return &world.Npcs.at(row.Int("calls"));
        throw std::runtime_error(fmt::format("{} calls nobody", boss));
    }
    std::map<std::pair<int, int>, List<BossMove>> Of; // by boss and step
};
} // namespace

const List<BossMove>& RulesOn(const World& world, const NpcKind& boss) {
    static const List<BossMove> none;
    if (boss.Step == 0) return none;
    const auto& all = world.Of<RaidRules>().Of;
    const auto found = all.find({boss.Index, boss.Step});
    return found == all.end() ? none : found->second;
}

const BossMove* ShieldOn(const World& world, const NpcKind& boss) {
    const List<BossMove>& rules = RulesOn(world, boss);
    const auto shield = std::ranges::find_if(
        rules, [](const BossMove& rule) { return rule.Does == BossMove::Guards || rule.Does == BossMove::Rams; });
    return shield == rules.end() ? nullptr : &*shield;
}

const BossMove& Field::NextMove(const Npc& npc, const List<BossMove>& moves) const {
    const List<BossMove>& rules = RulesOn(world, npc.TrueKind());
    if (rules.Empty()) return moves[npc.MoveTurn % moves.Count()];
    constexpr int Others = 3, Round = 1 + Others; // one rule, then so many of its other moves
    const int round = npc.MoveTurn / Round, place = npc.MoveTurn % Round;
    if (place == 0) return rules[round % rules.Count()];
    return moves[(round * Others + place - 1) % moves.Count()];
}

// --- What stands there for it

const Field::Npc* Field::ThingFor(const Npc& npc, const BossMove& move) {
    return npcs.Find([&](const Npc& one) {
        return one.IsCalled && one.Kind == move.Called && one.GoneAt >= now + move.WarningMs && npc.IsNear(one);
    });
}
bool Field::IsSetUpFor(const Npc& thing, const BossMove& move) const {
    return thing.IsCalled && thing.Kind == move.Called && thing.GoneAt > now;
}
// No wall stands beside it, or before it as players see it.
bool Field::IsOpenGround(Spot at) const {
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
            if (!map.IsWalkable({at.X + x, at.Y + y})) return false;
    return map.IsWalkable({at.X - 2, at.Y - 2});
}
// Nobody has to look for the way, or for what lies behind the boss. Nothing lies nearer to the viewer than the foe
// does: there clients tell what to do, and have their bars. Embers lie apart from each other.
Spot Field::PlaceForThing(const Npc& npc, const List<Spot>& others) {
    constexpr int Least = 3, Far = 5, Apart = 3;         // tiles
    constexpr int InSight = 100, Plain = 150, All = 200; // tries, each in a worse place than those before
    const Spot foe = npc.Target->Self->At;
    const auto isInSight = [&](Spot at) {
        const int away = at.X + at.Y - foe.X - foe.Y, x = at.X - npc.At.X, y = at.Y - npc.At.Y;
        const bool isBehindIt = x >= 0 && y >= 0 && std::abs(x - y) <= 2;
        return away >= 0 && away <= Far && at.StepsTo(npc.At) > 1 && !isBehindIt;
    };
    const auto isPlain = [&](Spot at) {
        return IsOpenGround(at) && std::ranges::none_of(others, [&](Spot other) { return other.StepsTo(at) < Apart; });
    };
    Spot place = foe;
    for (int tries = 0; tries < All && place.StepsTo(foe) < Least; tries++) {
        const Spot at = FreeNear(foe, Far);
        if (tries < Plain && !isPlain(at)) continue;
        if (tries < InSight && !isInSight(at)) continue;
        if (WayTo(foe, at) == at) place = at;
    }
    return place;
}
void Field::SetUpThingFor(const Npc& npc, const BossMove& move) {
    constexpr int StonesMs = 600'000, Around = 5; // tiles
    if (move.Does == BossMove::Rams) {
        summons.Add({move.Called, move.Comers(), npc.Home, StonesMs, Around});
        return;
    }
    List<Spot> places;
    for (int i = 0; i < (move.Does == BossMove::Kindles ? move.Comers() : 1); i++) {
        places.Add(PlaceForThing(npc, places));
        summons.Add({move.Called, 1, places.Last(), move.WarningMs + 1000, 0});
    }
}

// A boss that has to run into them does so with its other charges, too: who waits there can't tell one from another.
const BossMove* Field::StoppedByStones(const Npc& npc, const BossMove& move) const {
    if (move.Does == BossMove::Rams) return &move;
    const BossMove* shield = move.Does == BossMove::Charges ? ShieldOn(world, npc.TrueKind()) : nullptr;
    return shield && shield->Does == BossMove::Rams ? shield : nullptr;
}
// Whoever waits beside a stone stays there; all others step aside, and are there next time.
int Field::SkillShownFor(const Npc& npc, const BossMove& move, const Player& foe) const {
    constexpr int IntoStone = 4018, PastStones = 4019;
    const BossMove* ram = StoppedByStones(npc, move);
    if (!ram) return move.Skill;
    const bool isAtStone = std::ranges::any_of(npcs, [&](const Npc& one) {
        return IsSetUpFor(one, *ram) && one.At.StepsTo(foe.Self->At) <= BossMove::AtStone;
    });
    return isAtStone ? IntoStone : ram == &move ? PastStones : move.Skill;
}

// --- How it ends

bool Field::WillHit(const Npc& npc, Spot at) const {
    constexpr int Everybody = 12; // tiles
    const BossMove& move = *npc.Move;
    if (move.Does == BossMove::Gathers || move.Does == BossMove::Kindles) return at.StepsTo(npc.At) <= Everybody;
    if (move.HasShelter() && at.StepsTo(npc.Light) <= move.AtFoe) return false;
    const int reach = move.HasShelter() ? move.Around : std::max(move.Around, move.AtFoe);
    return std::ranges::any_of(npc.Marks, [&](Spot mark) { return at.StepsTo(mark) <= reach; });
}

bool Field::EndsByRule(Npc& npc) {
    const BossMove& move = *npc.Move;
    const auto glows = [&](const Npc& one) { return IsSetUpFor(one, move) && npc.IsNear(one); };
    switch (move.Does) {
    case BossMove::Mirrors:
    case BossMove::Watches: EndAnswered(npc, npc.Answers == 0); return true;
    case BossMove::Kindles:
        if (std::ranges::any_of(npcs, glows)) return false;
        EndAnswered(npc, npc.Answers == 0);
        return true;
    default: return RunsIntoStone(npc);
    }
}
// Without a blow: whoever has answered it finds it dizzy.
void Field::EndAnswered(Npc& npc, bool isAnswered) {
    npc.IsMeant = npc.Move->Does != BossMove::Watches; // who fights on there stands still anyway
    if (npc.Kind->IsVisitor()) CountVisitorsHit(npc, !isAnswered);
    EndMove(npc);
    if (!isAnswered) return;
    npc.RulesIgnored = 0;
    if (IsCommon(npc))
        Outwit(npc);
    else
        PutBuff(npc.Id, npc.Buffs, BossMove::Dizzy, npc.Id);
}
bool Field::RunsIntoStone(Npc& npc) {
    constexpr int OpenMs = 45'000;
    const BossMove* ram = StoppedByStones(npc, *npc.Move);
    if (!ram) return false;
    Npc* const stone = npcs.Find(
        [&](const Npc& one) { return IsSetUpFor(one, *ram) && one.At.StepsTo(npc.Marks[0]) <= BossMove::AtStone; });
    if (!stone) return false;
    Charge(npc, stone->At);
    stone->GoneAt = now; // it breaks
    npc.OpenUntil = now + OpenMs;
    npc.RulesIgnored = 0;
    EndMove(npc);
    if (!npc.IsShielded) PutBuff(npc.Id, npc.Buffs, BossMove::Dizzy, npc.Id);
    return true;
}

// A blow or a step that was under way already is forgiven.
static constexpr int UnderWayMs = 1200;

void Field::GiveBack(Npc& npc, Player& by) {
    if (!npc.Move || npc.Move->Does != BossMove::Mirrors || now < npc.MoveAt - npc.Move->WarningMs + UnderWayMs) return;
    ++npc.Answers;
    StrikeWithMove(npc, by);
}

void Field::Watch(Npc& npc) {
    constexpr int Sight = 12; // tiles
    if (now < npc.MoveAt - npc.Move->WarningMs + UnderWayMs) return;
    const bool isReady = now >= npc.AttacksAt; // whoever has been hit has time to stop
    for (Player* player : std::set<Player*>(players)) {
        const Spot at = player->Self->At;
        const bool isSeen = player->IsAlive() && !player->IsLetBe() && at.StepsTo(npc.At) <= Sight &&
                            (!npc.Kind->IsVisitor() || player == npc.Target);
        const auto [stood, isNew] = npc.Watched.try_emplace(player->Id, at);
        if (!isSeen || isNew) continue;
        const bool hasMoved = !(stood->second == at);
        stood->second = at;
        if (!hasMoved || !isReady) continue;
        ++npc.Answers;
        StrikeWithMove(npc, *player);
    }
}

void Field::TreadOut(Npc& npc) {
    constexpr int Near = 1; // tiles
    for (Npc& ember : npcs) {
        const auto treadsOnIt = [&](const Player* player) {
            return player->IsAlive() && player->Self->At.StepsTo(ember.At) <= Near;
        };
        if (IsSetUpFor(ember, *npc.Move) && std::ranges::any_of(players, treadsOnIt)) ember.GoneAt = now;
    }
}

// --- What keeps it from harm

bool Field::IsGuarded(const Npc& npc) const {
    const List<BossMove>& rules = RulesOn(world, npc.TrueKind());
    const auto isThere = [](const Npc& one) { return one.IsCalled && one.Kind->IsMonster && one.IsAlive(); };
    return std::ranges::any_of(rules, [&](const BossMove& rule) {
        return rule.Does == BossMove::Guards && std::ranges::any_of(npcs, isThere);
    });
}
void Field::TellOfOpening(const Npc& npc) const {
    constexpr int Heard = 20; // tiles
    for (const Player* player : players)
        if (player->Self->At.StepsTo(npc.At) <= Heard)
            TellOne(player->Link, NoticeLook::Good, "보호막이 깨졌습니다! 지금 마음껏 치세요!");
}
// Others shield it, or it does so itself until it runs into a stone. Without its shield it is dizzy.
void Field::FollowRules(Npc& npc) {
    constexpr int AloneMs = 90'000; // until it calls others to guard it again
    if (npc.Move && npc.Move->Does == BossMove::Watches) Watch(npc);
    if (npc.Move && npc.Move->Does == BossMove::Kindles) TreadOut(npc);
    if (npc.TrueKind().Step == 0) return;
    const bool beginsToRam = npc.Move && npc.Move->Does == BossMove::Rams && npc.OpenUntil == Never;
    if (beginsToRam) npc.OpenUntil = now;
    const bool wasShielded = npc.IsShielded;
    npc.IsShielded = now >= npc.OpenUntil || IsGuarded(npc);
    if (npc.IsShielded && !npc.Buffs.contains(BossMove::Hard)) PutBuff(npc.Id, npc.Buffs, BossMove::Hard, npc.Id);
    const bool isOpened = wasShielded && !npc.IsShielded;
    if (!isOpened) return;
    if (npc.Target) TellOfOpening(npc);
    npc.CallsAt = now + AloneMs;
    Soften(npc);
    PutBuff(npc.Id, npc.Buffs, BossMove::Dizzy, npc.Id);
}

} // namespace Server
