// On the later steps of a raid its boss also makes special moves. Each has an answer that players must find: fell its
// guards first, stand beside the torch, stop striking, lead its charge into a stone, stop it with skills, stand still,
// stay close to it, or tread out embers. The right answer leaves the boss dizzy. world/raidrules.txt lists these rules,
// world/raidsteps.txt says which step has which. Some of the visitors who come to a hunting ground for a while make the
// same moves (bossmoves.txt).
#include "server/field/Moves.h"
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
    // The monster that the boss also calls on steps without rules.
    static const NpcKind* HelperOf(const World& world, int boss) {
        for (const Table::Row& row : world.OwnTable("bossmoves").Rows())
            if (row.Int("npc") == boss && row.Int("calls") != 0) return &world.Npcs.at(row.Int("calls"));
        throw std::runtime_error(fmt::format("{} calls nobody", boss));
    }
    std::map<std::pair<int, int>, List<BossMove>> Of; // by boss and step of the raid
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
    const auto shield = std::ranges::find_if(rules, [](const BossMove& rule) { return rule.Traits().ShieldsBoss; });
    return shield == rules.end() ? nullptr : &*shield;
}

const BossMove& Field::Moves::NextMove(const Npc& npc, const List<BossMove>& moves) const {
    const List<BossMove>& rules = RulesOn(world, npc.TrueKind());
    if (rules.Empty()) return moves[npc.MoveTurn % moves.Count()];
    // Each round is one rule of the step, then three of the boss's usual moves.
    constexpr int Others = 3, Round = 1 + Others;
    const int round = npc.MoveTurn / Round, place = npc.MoveTurn % Round;
    if (place == 0) return rules[round % rules.Count()];
    return moves[(round * Others + place - 1) % moves.Count()];
}

// --- The torches, stones and embers that a rule needs

const Field::Npc* Field::Moves::ThingThatLasts(const Npc& npc, const BossMove& move) {
    return field.npcs.Find([&](const Npc& one) {
        return IsSetUpFor(one, move) && one.GoneAt >= field.now + move.WarningMs && npc.IsNear(one);
    });
}
bool Field::Moves::IsSetUpFor(const Npc& thing, const BossMove& move) const {
    return thing.IsCalled && thing.Kind == move.Called && thing.GoneAt > field.now;
}
// No wall is next to the tile, or two tiles in front of it as players see it.
static bool IsOpenGround(const MapKind& map, Spot at) {
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
            if (!map.IsWalkable({at.X + x, at.Y + y})) return false;
    return map.IsWalkable({at.X - 2, at.Y - 2});
}
// Finds a tile for a torch or an ember that the boss's foe can reach straight on and sees at once: not behind the boss,
// and not nearer to the viewer than the foe, where clients have texts and bars. Embers lie apart from each other.
Spot Field::Moves::PlaceForThing(const Npc& npc, const List<Spot>& others) {
    constexpr int Least = 3, Far = 5, Apart = 3; // tiles
    // After 100 tries a hidden tile will do, after 150 also one beside a wall or another ember.
    constexpr int InSight = 100, Plain = 150, All = 200;
    const Spot foe = npc.Target->Self->At;
    const auto isInSight = [&](Spot at) {
        const int away = at.X + at.Y - foe.X - foe.Y;
        return away >= 0 && away <= Far && at.StepsTo(npc.At) > 1 && !at.IsBehind(npc.At, 2);
    };
    const auto isPlain = [&](Spot at) {
        return IsOpenGround(field.map, at) &&
               std::ranges::none_of(others, [&](Spot other) { return other.StepsTo(at) < Apart; });
    };
    Spot place = foe;
    for (int tries = 0; tries < All && place.StepsTo(foe) < Least; tries++) {
        const Spot at = field.FreeNear(foe, Far);
        if (tries < Plain && !isPlain(at)) continue;
        if (tries < InSight && !isInSight(at)) continue;
        if (field.WayTo(foe, at) == at) place = at;
    }
    return place;
}
void Field::Moves::SetUpThingFor(const Npc& npc, const BossMove& move) {
    if (move.Does == BossMove::Rams) { // stones, which stay for ten minutes
        field.summons.Add({.Kind = move.Called, .Count = move.Comers, .At = npc.Home, .StayMs = 600'000, .Around = 5});
        return;
    }
    constexpr int LongerMs = 1000; // torches and embers are still there when the move ends
    List<Spot> places;
    for (int i = 0; i < move.Comers; i++) {
        places.Add(PlaceForThing(npc, places));
        field.summons.Add(
            {.Kind = move.Called, .Count = 1, .At = places.Last(), .StayMs = move.WarningMs + LongerMs, .Around = 0});
    }
}

// The rule by which this charge ends when the boss runs into a stone; null if stones don't stop it. Where the rule is
// there, it holds for the boss's usual charges too: a player beside a stone can't tell them apart.
const BossMove* Field::Moves::StoppedByStones(const Npc& npc, const BossMove& move) const {
    if (move.Does == BossMove::Rams) return &move;
    const BossMove* shield = move.Does == BossMove::Charges ? ShieldOn(world, npc.TrueKind()) : nullptr;
    return shield && shield->Does == BossMove::Rams ? shield : nullptr;
}
// The skill by which the client announces a charge to this player. It tells whoever is beside a stone to stay there,
// and everybody else to step aside.
int Field::Moves::SkillShownFor(const Npc& npc, const BossMove& move, const Player& foe) const {
    constexpr int IntoStone = 4018, PastStones = 4019;
    const BossMove* ram = StoppedByStones(npc, move);
    if (!ram) return move.Skill;
    const bool isAtStone = std::ranges::any_of(field.npcs, [&](const Npc& one) {
        return IsSetUpFor(one, *ram) && one.At.StepsTo(foe.Self->At) <= BossMove::AtStone;
    });
    return isAtStone ? IntoStone : move.Does == BossMove::Rams ? PastStones : move.Skill;
}

// --- Whom moves hit, and how one gets away

bool Field::Moves::CanHit(const Npc& npc, const Player& player) const {
    const bool concernsHim = !MoverOf(*npc.Kind).HitsOnlyFoe || &player == npc.Target;
    return concernsHim && player.IsAlive() && !player.IsLetBe() && !field.IsOnSideOf(player, npc);
}
bool Field::Moves::WillHit(const Npc& npc, Spot at) const {
    constexpr int Everybody = 12; // tiles
    const BossMove& move = *npc.Move;
    if (move.Traits().HitsAll) return at.StepsTo(npc.At) <= Everybody;
    return std::ranges::any_of(npc.Marks, [&](Spot mark) { return move.Ground.Hits(mark, npc.Light, at); });
}
bool Field::Moves::IsMarked(const Npc& npc, Spot at, int beside) const {
    return std::ranges::any_of(npc.Marks, [&](Spot mark) { return npc.Move->Ground.Hit().Has(mark, at, beside); });
}
// It leads to the shelter, or else off the nearest ground.
Field::Moves::WayOut Field::Moves::WayOutOf(const Npc& npc, Spot at) const {
    const StruckGround& ground = npc.Move->Ground;
    if (ground.SparesTarget()) return {npc.Light, 1};
    const Spot mark = *std::ranges::min_element(npc.Marks, {}, [at](Spot one) { return one.StepsTo(at); });
    return {ground.Hit().WayOut(mark, at), 0};
}

// --- How such a move ends

bool Field::Moves::EndByRule(Npc& npc) {
    const BossMove& move = *npc.Move;
    if (move.Traits().HitsFaults) {
        EndAnswered(npc, npc.Faults == 0);
        return true;
    }
    if (move.Does != BossMove::Kindles) return RunIntoStone(npc);
    const auto glows = [&](const Npc& one) { return IsSetUpFor(one, move) && npc.IsNear(one); };
    if (std::ranges::any_of(field.npcs, glows)) return false;
    EndAnswered(npc, true);
    return true;
}
// Ends the move without a blow. If the players have found its answer, the monster is dizzy.
void Field::Moves::EndAnswered(Npc& npc, bool isAnswered) {
    if (MoverOf(*npc.Kind).LeavesAfterHits) CountVisitorsHit(npc, !isAnswered);
    EndMove(npc);
    if (!isAnswered) return;
    npc.Ignored.AnswerRule();
    if (MoverOf(*npc.Kind).CanBeOutwitted)
        Outwit(npc);
    else
        field.PutBuff(npc, BossMove::Dizzy);
}
bool Field::Moves::RunIntoStone(Npc& npc) {
    const BossMove* ram = StoppedByStones(npc, *npc.Move);
    if (!ram) return false;
    Npc* const stone = field.npcs.Find(
        [&](const Npc& one) { return IsSetUpFor(one, *ram) && one.At.StepsTo(npc.Marks[0]) <= BossMove::AtStone; });
    if (!stone) return false;
    Charge(npc, stone->At);
    stone->GoneAt = field.now; // the stone breaks
    npc.NeedsStone = true;
    npc.OpenUntil = field.now + BossMove::OpenMs;
    npc.Ignored.AnswerRule();
    EndMove(npc);
    // a shielded one gets dizzy when its shield opens, in FollowRules
    if (!npc.IsShielded) field.PutBuff(npc, BossMove::Dizzy);
    return true;
}

// Whether a blow or a step counts now. In the first moments after the announcement it doesn't: the player couldn't
// react yet.
static bool IsUnderWay(const OnMap::Npc& npc, int64_t now) {
    constexpr int FirstMomentsMs = 1200;
    return now >= npc.LandsAt - npc.Move->WarningMs + FirstMomentsMs;
}

void Field::Moves::GiveBack(Npc& npc, Player& by) {
    if (!npc.Move || npc.Move->Does != BossMove::Mirrors || !IsUnderWay(npc, field.now)) return;
    ++npc.Faults;
    field.StrikeWithMove(npc, by);
}

void Field::Moves::Watch(Npc& npc) {
    constexpr int Sight = 12; // tiles
    if (!IsUnderWay(npc, field.now)) return;
    const bool isReady =
        field.now >= npc.AttacksAt; // after each blow the boss pauses, so that the player has time to stop
    for (Player* player : std::set<Player*>(field.players)) {
        const Spot at = player->Self->At;
        const bool isSeen = CanHit(npc, *player) && at.StepsTo(npc.At) <= Sight;
        const auto [stood, isNew] = npc.Watched.try_emplace(player->Id, at);
        if (!isSeen || isNew) continue;
        const bool hasMoved = !(stood->second == at);
        stood->second = at;
        if (!hasMoved || !isReady) continue;
        ++npc.Faults;
        field.StrikeWithMove(npc, *player);
    }
}

void Field::Moves::TreadOut(Npc& npc) {
    constexpr int Near = 1; // tiles
    for (Npc& ember : field.npcs) {
        const auto treadsOnIt = [&](const Player* player) {
            return player->IsAlive() && player->Self->At.StepsTo(ember.At) <= Near;
        };
        if (IsSetUpFor(ember, *npc.Move) && std::ranges::any_of(field.players, treadsOnIt)) ember.GoneAt = field.now;
    }
}

// --- The boss's shield

bool Field::Moves::IsGuarded(const Npc& npc) const {
    return std::ranges::any_of(RulesOn(world, npc.TrueKind()), [&](const BossMove& rule) {
        return rule.Does == BossMove::Guards && HasCalled(npc, rule);
    });
}
void Field::Moves::TellOfOpening(const Npc& npc) const {
    constexpr int Heard = 20; // tiles
    for (const Player* player : field.players)
        if (player->Self->At.StepsTo(npc.At) <= Heard)
            TellOne(player->Link, NoticeLook::Good, "보호막이 깨졌습니다! 지금 마음껏 치세요!");
}
// Keeps the shield up to date. A boss is shielded by its guards, or until it runs into a stone. When it loses the
// shield it is dizzy.
void Field::Moves::FollowRules(Npc& npc) {
    constexpr int AloneMs = 90'000; // after it has lost its guards, until it may call new ones
    if (npc.Move && npc.Move->Does == BossMove::Watches) Watch(npc);
    if (npc.Move && npc.Move->Does == BossMove::Kindles) TreadOut(npc);
    if (npc.TrueKind().Step == 0) return;
    if (npc.Move && npc.Move->Does == BossMove::Rams) npc.NeedsStone = true;
    const bool waitsForStone = npc.NeedsStone && field.now >= npc.OpenUntil;
    const bool wasShielded = std::exchange(npc.IsShielded, waitsForStone || IsGuarded(npc));
    if (npc.IsShielded && !npc.Buffs.contains(BossMove::Hard)) field.PutBuff(npc, BossMove::Hard);
    const bool isOpened = wasShielded && !npc.IsShielded;
    if (!isOpened) return;
    if (npc.Target) TellOfOpening(npc);
    npc.CallsAt = field.now + AloneMs;
    Soften(npc);
    field.PutBuff(npc, BossMove::Dizzy);
}

} // namespace Server
