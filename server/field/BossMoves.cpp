// Moves of bosses besides plain blows: they run at players, strike the ground around them or under their foes, harden,
// or call others. Each move is announced by a skill, and clients mark the ground that it will hit. Players who have
// left it by then aren't hit; those who never leave it are hit harder each time, more than potions can heal.
// world/bossmoves.txt has the moves of each boss in their order. The client's table of skills has their reach, their
// time of warning and the part of a life that they take. Common monsters sometimes have a small move, too: a player who
// answers it finds them dizzy and gets more for killing them (Outwit).
#include "protocol/Combat.h"
#include "protocol/StateRules.h"
#include "protocol/Visitors.h"
#include "server/field/Encounters.h"
#include "server/field/Moves.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
constexpr BossMove::KindTraits kindsOfMoves[]{
    {.Does = BossMove::Strikes, .Name = "strikes", .Advice = "붉은 땅에서 물러서게!"},
    {.Does = BossMove::Charges,
     .Name = "charges",
     .Advice = "적이 달려들면 비켜서게!",
     .RunsToMark = true,
     .TiresIfMissed = true},
    {.Does = BossMove::Hardens, .Name = "hardens", .Advice = "적이 굳으면 무공으로 치게!", .IsHard = true},
    {.Does = BossMove::Calls, .Name = "calls", .Advice = "졸개부터 쓰러뜨리게!", .CallsOthers = true},
    {.Does = BossMove::Flees, .Name = "flees", .Advice = "붉은 땅을 피하고 쫓게!", .TiresIfMissed = true},
    {.Does = BossMove::Guards,
     .Name = "guards",
     .Advice = "졸개부터 쓰러뜨리게!",
     .IsRule = true,
     .CallsOthers = true,
     .ShieldsBoss = true},
    {.Does = BossMove::Darkens,
     .Name = "darkens",
     .Advice = "어두우면 횃불 곁에 서게!",
     .IsRule = true,
     .NeedsThing = true,
     .TiresIfMissed = true},
    {.Does = BossMove::Mirrors,
     .Name = "mirrors",
     .Advice = "적이 빛나면 손을 멈추게!",
     .IsRule = true,
     .IsHard = true,
     .HitsFaults = true},
    {.Does = BossMove::Rams,
     .Name = "rams",
     .Advice = "돌진은 돌 해태로 막게!",
     .IsRule = true,
     .NeedsThing = true,
     .ShieldsBoss = true,
     .RunsToMark = true},
    {.Does = BossMove::Gathers,
     .Name = "gathers",
     .Advice = "적이 기를 모으면 몰아치게!",
     .IsRule = true,
     .HitsAll = true},
    {.Does = BossMove::Watches,
     .Name = "watches",
     .Advice = "적이 돌아보면 멈춰 서게!",
     .IsRule = true,
     .HitsFaults = true},
    {.Does = BossMove::Whirls,
     .Name = "whirls",
     .Advice = "회오리엔 보스 곁에 붙게!",
     .IsRule = true,
     .TiresIfMissed = true},
    {.Does = BossMove::Kindles,
     .Name = "kindles",
     .Advice = "불씨를 남김없이 밟아 끄게!",
     .IsRule = true,
     .NeedsThing = true,
     .HitsAll = true}};
constexpr bool FitsMessage(const BossMove::KindTraits& kind) {
    const auto isLetter = [](char byte) { return (byte & 0xC0) != 0x80; };
    return std::ranges::count_if(kind.Advice, isLetter) <= decltype(SP_DeadInfos::strKillMsg)::MaxLength;
}
static_assert(std::ranges::all_of(kindsOfMoves, FitsMessage));

constexpr Mover bossMover{.FirstPauseMs = 3000, .FleesTiles = 6, .AlarmsCompanions = true};
constexpr Mover visitorMover{.FirstPauseMs = 1600,
                             .HarmPercent = 25, // visitors only play
                             .FleesTiles = 6,
                             .HitsOnlyFoe = true,
                             .LeavesAfterHits = true,
                             .AlarmsCompanions = true};
constexpr Mover commonMover{.FleesTiles = 2, // nobody would look for it farther away
                            .BeginsWithAny = true,
                            .CanBeOutwitted = true};
} // namespace

const Mover& MoverOf(const NpcKind& kind) {
    return kind.IsVisitor() ? visitorMover : kind.IsCommon() ? commonMover : bossMover; // guards are like bosses
}

const BossMove::KindTraits& BossMove::Traits() const {
    return *std::ranges::find(kindsOfMoves, Does, &KindTraits::Does);
}

BossMove MoveOf(const World& world, const Table::Row& row) {
    const auto* const kind = std::ranges::find(kindsOfMoves, row.Text("does"), &BossMove::KindTraits::Name);
    if (kind == std::end(kindsOfMoves)) throw std::runtime_error(fmt::format("no boss {}", row.Text("does")));
    const auto other = [&](const char* column) {
        return row.Int(column) == 0 ? nullptr : &world.Npcs.at(row.Int(column));
    };
    const SkillKind::Level& skill = world.Skills.at(row.Int("skill")).At(1);
    const int comesMs = world.ClientTable("SkillInfo").Find({{"skill", row.Int("skill")}})->Int("time 1");
    return {.Does = kind->Does,
            .Skill = row.Int("skill"),
            .Times = row.Int("times"),
            .Comers = row.Int("comers"),
            .Stoppers = row.Int("stoppers"),
            .RestMs = row.Int("restMs"),
            .WarningMs = comesMs,
            .Ground = skill.Ground,
            .PercentOfLife = static_cast<int>(skill.Power),
            .Called = other("calls"),
            .Shape = other("shape")};
}

namespace {
struct BossMoves {
    explicit BossMoves(const World& world) {
        int last = 0; // the last step that any raid has
        for (const Table::Row& row : world.OwnTable("raidsteps").Rows()) last = std::max(last, row.Int("floor"));
        for (const Table::Row& row : world.OwnTable("bossmoves").Rows()) {
            BossMove move = MoveOf(world, row);
            if (row.Has("oneOf")) move.OneOf = row.Int("oneOf");
            // the rests get shorter by so many percent with each step of a raid
            constexpr int Whole = 100, Quicker = 7;
            for (int step = row.Has("step") ? row.Int("step") : 0; step <= last; step++) {
                BossMove own = move;
                own.RestMs = own.RestMs * (Whole - Quicker * std::max(step - 1, 0)) / Whole;
                Of[{row.Int("npc"), step}].Add(own);
            }
        }
    }
    const List<BossMove>& For(const NpcKind& npc) const {
        constexpr int AnyOther = 0;
        static const List<BossMove> none;
        if (const auto found = Of.find({npc.Index, npc.Step}); found != Of.end()) return found->second;
        const auto usual = Of.find({AnyOther, npc.Step});
        return npc.IsBoss && npc.ComesByItself() && usual != Of.end() ? usual->second : none;
    }
    std::map<std::pair<int, int>, List<BossMove>> Of; // by the boss and the step of its raid; step 0: outside of raids
};

// How often the character has died to the first bosses. These then hit him less hard.
struct ChargesMet {
    std::map<int, int> Falls;
};
bool Forgives(int npc) {
    constexpr int GreatBoar = 2015, BanditChief = 2006;
    return npc == GreatBoar || npc == BanditChief;
}
constexpr int Outgrown = 20; // players who are so many levels above a boss needn't mind its moves
} // namespace

const List<BossMove>& MovesOf(const World& world, const NpcKind& npc) {
    return world.Of<BossMoves>().For(npc);
}

void Field::Moves::LearnFrom(uint32_t killer, Hero& hero, SP_DeadInfos& news) const {
    const auto npc = std::ranges::find(field.npcs, killer, &Npc::Id);
    if (npc == field.npcs.end()) return;
    const NpcKind& kind = npc->TrueKind();
    const List<BossMove>& moves = MovesOf(world, kind);
    if (moves.Empty()) return;
    if (Forgives(kind.Index)) hero.Of<ChargesMet>().Falls[kind.Index]++;
    const BossMove& last = npc->HitWith ? *npc->HitWith : moves[0];
    // A player must know how to open a boss's shield, whatever has killed him. If a stone stops the move that killed
    // him, he is told that.
    const BossMove* rule = npc->IsShielded ? ShieldOn(world, kind) : StoppedByStones(*npc, last);
    const BossMove& lesson = rule ? *rule : last;
    news.iPaddingBeat = npc->HitWith && &lesson != npc->HitWith;
    news.strKillMsg = std::string(lesson.Traits().Advice);
}

// --- How a move goes on

// The monsters that it calls. Visitors call those of the hunting ground unless the move names others.
static const NpcKind* CalledBy(const NpcKind& caller, const BossMove& move) {
    return move.Called ? move.Called : caller.Like;
}

bool Field::Moves::HasCalled(const Npc& npc, const BossMove& move) const {
    const NpcKind* called = CalledBy(*npc.Kind, move);
    return std::ranges::any_of(field.npcs, [&](const Npc& one) {
        return one.Is(called->Index) && one.IsCalled && one.IsAlive() && npc.IsNear(one);
    });
}
bool Field::Moves::IsPassedOver(const Npc& npc, const BossMove& move) const {
    if (!move.Traits().CallsOthers) return false;
    if (HasCalled(npc, move)) return true;
    // A boss with guards as a rule calls no others, and calls its guards again only after some time without them.
    const bool hasGuards = std::ranges::count(RulesOn(world, npc.TrueKind()), BossMove::Guards, &BossMove::Does) > 0;
    return hasGuards && (move.Does == BossMove::Calls || field.now < npc.CallsAt);
}

void Field::Moves::BeginMove(Npc& npc, const BossMove& move) {
    // Other monsters that fight the same player wait with their moves, so that he only has to watch one.
    for (Npc& other : field.npcs)
        if (&other != &npc && other.Target == npc.Target && !other.Move)
            other.NextMoveAt = std::max(other.NextMoveAt.value_or(0), field.now + move.WarningMs + move.RestMs / 2);
    npc.Move = &move;
    static_cast<OnMap::Announced&>(npc) = {.LandsAt = field.now + move.WarningMs};
    if (MoverOf(*npc.Kind).LeavesAfterHits) {
        SP_HITS_UNTIL_GONE patience;
        patience.uFieldUnique = npc.Id;
        patience.iLeft = std::max(1, HitsUntilGone - field.HitsOfFellows(npc));
        npc.Target->Link.Send(patience);
    }
    Aim(npc, move);
    npc.IsMeant = MustAnswer(*npc.Target, npc);
}
// Standing still is no answer to being watched, since who fights on does so anyway. A mirror marks no ground, but he
// has to stop striking.
bool Field::Moves::MustAnswer(const Player& foe, const Npc& npc) const {
    if (npc.Move->Does == BossMove::Watches) return false;
    return npc.Move->Does == BossMove::Mirrors || WillHit(npc, foe.Self->At);
}
void Field::Moves::Aim(Npc& npc, const BossMove& move) {
    if (move.Ground.AroundUser.IsThere()) npc.Marks.Add(npc.At);
    if (move.Ground.SparesTarget()) {
        const Npc& shelter = move.Traits().NeedsThing ? *ThingThatLasts(npc, move) : npc; // PrepareMove has found it
        npc.Light = shelter.At;
        return Warn(npc, move.Skill, shelter.Id, shelter.At);
    }
    for (const Player* foe : AimedAt(npc, move)) {
        if (move.Ground.IsAtTarget()) npc.Marks.Add(foe->Self->At);
        Warn(npc, SkillShownFor(npc, move, *foe), foe->Id, foe->Self->At);
    }
    if (move.Traits().IsHard) field.PutBuff(npc, BossMove::Hard);
    if (move.Shape && !npc.Born) field.ChangeShape(npc, *move.Shape);
}

// The players whom the move is aimed at. That is the foe, but a boss that strikes the ground aims at all its foes
// nearby.
List<const Player*> Field::Moves::AimedAt(const Npc& npc, const BossMove& move) const {
    constexpr int Near = 10; // tiles
    if (!move.Ground.IsAtTarget()) return {npc.Target};
    List<const Player*> foes;
    for (const Player* player : field.players)
        if (player == npc.Target ||
            (move.Does == BossMove::Strikes && CanHit(npc, *player) && npc.At.StepsTo(player->Self->At) <= Near))
            foes.Add(player);
    return foes;
}

void Field::Moves::Warn(const Npc& npc, int skill, uint32_t target, Spot at) {
    SP_Skill news;
    news.iSkillIndex = static_cast<uint32_t>(skill);
    news.iSkillLv = 1;
    news.Type = SP_Skill::Begins;
    news.dwFieldUnique1 = npc.Id;
    news.dwFieldUnique2 = target;
    news._position = at.Packed();
    field.TellAbout(npc.Id, news);
}

// Ends the move: the boss takes its own shape again if the move has changed it, and rests.
void Field::Moves::EndMove(Npc& npc) {
    const BossMove& move = *std::exchange(npc.Move, nullptr);
    npc.NextMoveAt = field.now + move.RestMs;
    npc.MovesMade = 0;
    npc.MoveTurn++;
    npc.Marks.Clear();
    if (move.Traits().IsHard) Soften(npc);
    if (move.Shape && npc.Kind->Index == move.Shape->Index) field.ChangeBack(npc);
}

void Field::Moves::Soften(Npc& npc) {
    if (const auto hard = npc.Buffs.find(BossMove::Hard); hard != npc.Buffs.end()) hard->second = field.now;
}

bool Field::Moves::HasFoeForMoves(const Npc& npc) const {
    constexpr int Near = 7; // tiles
    if (!npc.Target || npc.At.StepsTo(npc.Target->Self->At) > Near) return false;
    return !npc.Kind->IsCommon() || (!npc.IsCalled && !IsBusy(*npc.Target));
}
static_assert(HitsUntilGone == 3); // texts for players name this number: one here, and one in CountVisitorsHit
void Field::Moves::TakeBreath(Npc& npc, int moves) {
    const Mover& mover = MoverOf(*npc.Kind);
    npc.NextMoveAt = field.now + mover.FirstPauseMs;
    if (mover.BeginsWithAny) npc.MoveTurn = field.chance.Range(0, moves - 1);
    const auto fights = [&](const Npc& other) { return AreOfOneGroup(other, npc) && other.NextMoveAt; };
    // tells this once, when the first of a group begins to fight
    if (mover.LeavesAfterHits && std::ranges::count_if(field.npcs, fights) == 1)
        TellOne(npc.Target->Link, NoticeLook::Good,
                "예고된 공격을 세 번 연달아 맞으면 몬스터가 달아납니다. 예고를 잘 보세요!");
}

// Moves are only made against players who aren't far above the boss's level and can step aside.
bool Field::Moves::IsWorthMove(const Npc& npc) const {
    const Player& foe = *npc.Target;
    return foe.Self->Level < field.StrengthOf(npc, foe).Level + Outgrown &&
           !field.IsKeptFrom(StateRules::Steps, foe.Self->Buffs);
}
// Begins the next move when its time has come. Some moves don't come each time, are passed over, or need a thing that
// is set up first.
void Field::Moves::PrepareMove(Npc& npc) {
    const List<BossMove>& moves = MovesOf(world, npc.TrueKind());
    const bool isResting = npc.NextMoveAt && field.now < *npc.NextMoveAt;
    if (moves.Empty() || isResting || !HasFoeForMoves(npc)) return;
    const bool hasJustMetFoe = !npc.NextMoveAt;
    if (hasJustMetFoe) return TakeBreath(npc, moves.Count());
    if (!IsWorthMove(npc)) return;
    const BossMove& move = NextMove(npc, moves);
    if (move.OneOf > 1 && field.chance.Range(1, move.OneOf) > 1)
        npc.NextMoveAt = field.now + move.RestMs;
    else if (IsPassedOver(npc, move))
        ++npc.MoveTurn;
    else if (move.Traits().NeedsThing && !ThingThatLasts(npc, move))
        SetUpThingFor(npc, move);
    else
        BeginMove(npc, move);
}
void Field::Moves::StepMove(Npc& npc) {
    if (!npc.Move) return PrepareMove(npc);
    if (!npc.Target)
        EndMove(npc);
    else if (field.now >= npc.LandsAt)
        Finish(npc);
}

Field::Moves::Landing Field::Moves::HitMarked(Npc& npc) {
    Landing landing;
    for (Player* player : std::set<Player*>(field.players)) {
        if (!CanHit(npc, *player) || !WillHit(npc, player->Self->At)) continue;
        landing.Hits = true;
        landing.IsIgnored |= !npc.HaveLeft.contains(player->Id);
        field.StrikeWithMove(npc, *player);
    }
    landing.IsWithstood = field.HitCompanions(npc);
    return landing;
}
void Field::Moves::CountLanding(Npc& npc, const BossMove& move, const Landing& landing) {
    if (MoverOf(*npc.Kind).LeavesAfterHits)
        CountVisitorsHit(npc, landing.Hits);
    else
        npc.Ignored.Count(landing.IsIgnored, move.Traits().IsRule);
}
// A boss is dizzy after a move that a companion has withstood, and after some moves that nobody was hit by.
void Field::Moves::TireAfter(Npc& npc, const BossMove& move, const Landing& landing) {
    if (landing.IsEvaded() && MoverOf(*npc.Kind).CanBeOutwitted) return Outwit(npc);
    if (landing.IsWithstood || (landing.IsEvaded() && move.Traits().TiresIfMissed)) field.PutBuff(npc, BossMove::Dizzy);
}

void Field::Moves::Finish(Npc& npc) {
    const BossMove& move = *npc.Move;
    if (move.Traits().CallsOthers) {
        const NpcKind* called = CalledBy(*npc.Kind, move);
        const auto grown = field.trained.find(called->Index);
        field.summons.Add({grown == field.trained.end() ? called : &grown->second, move.Comers, npc.At});
        return EndMove(npc);
    }
    if (EndByRule(npc)) return;
    if (move.Traits().RunsToMark) Charge(npc, npc.Marks[0]);
    const Landing landing = HitMarked(npc);
    CountLanding(npc, move, landing);
    if (!landing.IsWithstood && !move.Traits().IsRule) { // some moves come several times in a row
        ++npc.MovesMade;
        if (npc.MovesMade < move.Times && npc.Target && npc.Target->IsAlive()) return BeginMove(npc, move);
    }
    if (move.Does == BossMove::Flees && npc.Target) Flee(npc, npc.Target->Self->At);
    EndMove(npc);
    TireAfter(npc, move, landing);
}

// Notes players who have left the marked ground. If they are back too early the blow hurts them no more than a first
// one.
void Field::Moves::NoteLeaving(const Player& player, Spot to) {
    for (Npc& npc : field.npcs)
        if (npc.Move && npc.IsAlive() && !npc.Marks.Empty() && WillHit(npc, player.Self->At) && !WillHit(npc, to))
            npc.HaveLeft.insert(player.Id);
}
// Visitors leave after several hits in a row. A miss ends the row only if the move was aimed well, so that the player
// has avoided it.
void Field::Moves::CountVisitorsHit(Npc& npc, bool hits) const {
    if (!hits) {
        if (npc.IsMeant) npc.HitsOnFoe = 0;
        return;
    }
    ++npc.HitsOnFoe;
    if (!npc.Target) return;
    const int left = HitsUntilGone - field.HitsOfFellows(npc);
    if (left > 0)
        TellOne(npc.Target->Link, NoticeLook::Bad,
                left == 1 ? "한 번만 더 맞으면 몬스터가 달아납니다!"
                          : "맞았습니다! 연달아 두 번 더 맞으면 몬스터가 달아납니다.");
}

// --- Common monsters

// Whether a boss or visitor fights him, or another monster has a move ready. Common monsters then make no moves against
// him.
bool Field::Moves::IsBusy(const Player& player) const {
    return std::ranges::any_of(field.npcs, [&](const Npc& other) {
        return other.Target == &player && other.IsAlive() && (other.Move || !other.Kind->IsCommon());
    });
}
// Whether he has to step aside now or soon.
bool Field::Moves::IsWarned(const Player& player) const {
    return std::ranges::any_of(field.npcs, [&](const Npc& other) {
        return other.Move && other.IsAlive() && (other.Target == &player || WillHit(other, player.Self->At));
    });
}

namespace {
struct AnswersLearnt {
    int Told = 0; // how often he was told what an answered move brings
};
} // namespace

void Field::Moves::Outwit(Npc& npc) {
    constexpr int Lessons = 3;
    if (!npc.IsMeant || !npc.Target) return;
    field.PutBuff(npc, BossMove::Dizzy);
    if (int& told = npc.Target->Self->Of<AnswersLearnt>().Told; told < Lessons) {
        ++told;
        TellOne(npc.Target->Link, NoticeLook::Good, "잘 피했습니다! 적이 어지러워할 때 쓰러뜨리면 보상을 더 받습니다.");
    }
}
bool Field::Moves::IsOutwitted(const Npc& npc) const {
    const auto dizzy = npc.Buffs.find(BossMove::Dizzy);
    return MoverOf(*npc.Kind).CanBeOutwitted && dizzy != npc.Buffs.end() && field.now < dizzy->second;
}

// How hard the move hits after so many hits in a row, in percent. Players survive the first hit, and the second one
// right after it. The third kills whoever still stands there.
static int PercentAfter(int hits) {
    constexpr int first[]{100, 150, 300}, Last = static_cast<int>(std::size(first)) - 1, ForEachFurther = 100;
    return first[std::min(hits, Last)] + ForEachFurther * std::max(0, hits - Last);
}
int Field::Moves::HitsBefore(const Npc& npc, const Player& player) const {
    // The rare moves of common monsters don't get harder, since automatic hunting never steps aside. The great boar,
    // the first foe with moves, always makes them: its charges teach players to step aside.
    const bool isRare = npc.Move->OneOf > 1, hasTried = npc.HaveLeft.contains(player.Id);
    if (isRare || hasTried) return 0;
    if (MoverOf(*npc.Kind).LeavesAfterHits) return npc.HitsOnFoe;
    const bool isOfRaid = npc.Move->Traits().IsRule && npc.TrueKind().Step != 0;
    return npc.Ignored.Before(isOfRaid);
}
int Field::Moves::HarmOf(const Npc& npc, Player& player) const {
    int64_t harm = int64_t{player.Self->Stats(world).MaxHp} * npc.Move->PercentOfLife / 100;
    harm = harm * PercentAfter(HitsBefore(npc, player)) / 100;
    // From some levels above the boss on, each level makes the move hurt less.
    constexpr int Even = 5, Fading = Outgrown - Even;
    const int above = std::clamp(player.Self->Level - field.StrengthOf(npc, player).Level - Even, 0, Fading);
    harm = harm * (Fading - above) / Fading;
    harm = harm * MoverOf(*npc.Kind).HarmPercent / 100;
    // Bosses that have killed the player before and forgive hurt him less, too.
    const auto& falls = player.Self->Of<ChargesMet>().Falls;
    if (const auto known = falls.find(npc.TrueKind().Index); known != falls.end()) harm /= 1 + known->second;
    return std::max(1, static_cast<int>(harm));
}

// Runs straight to a place, but stops before anybody who is in the way.
void Field::Moves::Charge(Npc& npc, Spot to) {
    const Spot at = field.WayTo(npc.At, to);
    if (!(at == npc.At)) field.MoveNpc(npc, at, true, MoveKind::Leap);
    npc.NextStepAt = field.now + npc.Kind->RunMs;
}
// Runs away from the player at once, and rests there.
void Field::Moves::Flee(Npc& npc, Spot from) {
    constexpr int BreathMs = 4000;
    Charge(npc, field.PlaceAwayFrom(npc, from, MoverOf(*npc.Kind).FleesTiles));
    npc.NextStepAt = field.now + BreathMs;
}

// Some moves are stopped by several skills. One skill breaks the boss's shell.
void Field::Moves::Break(Npc& npc) {
    if (!npc.Move) return;
    if (npc.Move->Stoppers > 0) {
        ++npc.Stops;
        if (npc.Stops >= npc.Move->Stoppers) EndAnswered(npc, true);
        return;
    }
    if (npc.Move->Does != BossMove::Hardens) return;
    // for bosses this isn't an answer, since automatic hunting uses skills, too
    if (MoverOf(*npc.Kind).LeavesAfterHits) npc.HitsOnFoe = 0;
    EndMove(npc);
    field.PutBuff(npc, BossMove::Dizzy);
}

// Brings the monsters that were called. After a while they go by themselves.
void Field::Moves::BringSummoned() {
    for (const Summons& each : std::exchange(field.summons, {}))
        for (int i = 0; i < each.Count; i++) {
            Npc& npc = field.BringFor(each.StayMs, *each.Kind, each.At, each.Around);
            npc.IsCalled = true;
            if (each.Kind->IsVisitor() && i == 0) field.Announce(npc);
        }
}

} // namespace Server
