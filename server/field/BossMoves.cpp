// What bosses do besides plain blows: they charge, strike the ground around them or under their foes, harden, call
// others. Each of it is told first, as a skill of theirs, and clients mark the ground that it will hit. Who has left it
// by then isn't hit. Whoever never leaves it is hit harder each time, by more than potions mend. world/bossmoves.txt
// tells who does what, in turn; the client's table of skills how far it reaches, how long it takes to come, and what
// part of a life it takes. Common monsters have a small move of their own now and then: whoever answers it finds them
// dizzy, and has more of those who fall like that (Outwit).
#include "protocol/Combat.h"
#include "protocol/Visitors.h"
#include "server/field/BossMove.h"
#include "server/field/Encounters.h"
#include "server/field/Field.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct MoveName {
    BossMove::Kind Does;
    std::string_view Name;   // in the tables
    std::string_view Advice; // to whoever has fallen to it
};
constexpr MoveName moveNames[]{{BossMove::Strikes, "strikes", "붉은 땅에서 물러서게!"},
                               {BossMove::Charges, "charges", "적이 달려들면 비켜서게!"},
                               {BossMove::Hardens, "hardens", "적이 굳으면 무공으로 치게!"},
                               {BossMove::Calls, "calls", "졸개부터 쓰러뜨리게!"},
                               {BossMove::Flees, "flees", "붉은 땅을 피하고 쫓게!"},
                               {BossMove::Guards, "guards", "졸개부터 쓰러뜨리게!"},
                               {BossMove::Darkens, "darkens", "어두우면 횃불 곁에 서게!"},
                               {BossMove::Mirrors, "mirrors", "적이 빛나면 손을 멈추게!"},
                               {BossMove::Rams, "rams", "돌진은 돌 해태로 막게!"},
                               {BossMove::Gathers, "gathers", "적이 기를 모으면 몰아치게!"},
                               {BossMove::Watches, "watches", "적이 돌아보면 멈춰 서게!"},
                               {BossMove::Whirls, "whirls", "회오리엔 보스 곁에 붙게!"},
                               {BossMove::Kindles, "kindles", "불씨를 남김없이 밟아 끄게!"}};
constexpr bool FitsMessage(const MoveName& name) {
    const auto isLetter = [](char byte) { return (byte & 0xC0) != 0x80; };
    return std::ranges::count_if(name.Advice, isLetter) <= decltype(SP_DeadInfos::strKillMsg)::MaxLength;
}
static_assert(std::ranges::all_of(moveNames, FitsMessage));
} // namespace

BossMove MoveOf(const World& world, const Table::Row& row) {
    const auto* const name = std::ranges::find(moveNames, row.Text("does"), &MoveName::Name);
    if (name == std::end(moveNames)) throw std::runtime_error(fmt::format("no boss {}", row.Text("does")));
    const auto other = [&](const char* column) {
        return row.Int(column) == 0 ? nullptr : &world.Npcs.at(row.Int(column));
    };
    const SkillKind::Level& skill = world.Skills.at(row.Int("skill")).At(1);
    const int comesMs = world.ClientTable("SkillInfo").Find({{"skill", row.Int("skill")}})->Int("time 1");
    return {.Does = name->Does,
            .Skill = row.Int("skill"),
            .Times = row.Int("times"),
            .RestMs = row.Int("restMs"),
            .WarningMs = comesMs,
            .Around = skill.AroundUser,
            .AtFoe = skill.AroundTarget,
            .PercentOfLife = static_cast<int>(skill.Power),
            .Called = other("calls"),
            .Shape = other("shape")};
}

namespace {
struct BossMoves {
    explicit BossMoves(const World& world) {
        for (const Table::Row& row : world.OwnTable("bossmoves").Rows()) {
            BossMove move = MoveOf(world, row);
            if (row.Has("oneOf")) move.OneOf = row.Int("oneOf");
            constexpr int LastStep = 8, Whole = 100, Quicker = 7; // percent with each step
            for (int step = row.Has("step") ? row.Int("step") : 0; step <= LastStep; step++) {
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
    std::map<std::pair<int, int>, List<BossMove>> Of; // by the boss and the step of a raid; 0 elsewhere
};

// How often somebody has fallen to each of the first ones, which forgive it: he is the more on his guard the next time.
struct ChargesMet {
    std::map<int, int> Falls;
};
bool Forgives(int npc) {
    constexpr int GreatBoar = 2015, BanditChief = 2006;
    return npc == GreatBoar || npc == BanditChief;
}
constexpr int Outgrown = 20; // levels above a boss, from where on nobody minds its moves
} // namespace

const List<BossMove>& MovesOf(const World& world, const NpcKind& npc) {
    return world.Of<BossMoves>().For(npc);
}

void Field::LearnFrom(uint32_t killer, Hero& hero, SP_DeadInfos& news) const {
    const auto npc = std::ranges::find(npcs, killer, &Npc::Id);
    if (npc == npcs.end()) return;
    const NpcKind& kind = npc->TrueKind();
    const List<BossMove>& moves = MovesOf(world, kind);
    if (moves.Empty()) return;
    if (Forgives(kind.Index)) hero.Of<ChargesMet>().Falls[kind.Index]++;
    const BossMove& last = npc->HitWith ? *npc->HitWith : moves[0];
    // Without knowing how to open its shield nobody wins, whatever fells him. Stones are the better answer to a charge.
    const BossMove* rule = npc->IsShielded ? ShieldOn(world, kind) : StoppedByStones(*npc, last);
    const BossMove& lesson = rule ? *rule : last;
    news.iPaddingBeat = npc->HitWith && &lesson != npc->HitWith;
    news.strKillMsg = std::string(std::ranges::find(moveNames, lesson.Does, &MoveName::Does)->Advice);
}

// --- One after the other

// Visitors call those that are hunted around them, unless the move names others.
static const NpcKind* CalledBy(const NpcKind& caller, const BossMove& move) {
    return move.Called ? move.Called : caller.Like;
}

bool Field::IsPassedOver(const Npc& npc, const BossMove& move) const {
    if (!move.CallsOthers()) return false;
    const NpcKind* called = CalledBy(*npc.Kind, move);
    const auto isThere = [&](const Npc& one) {
        return one.Is(called->Index) && one.IsCalled && one.IsAlive() && npc.IsNear(one);
    };
    if (std::ranges::any_of(npcs, isThere)) return true;
    // Where a rule lets others guard it, it calls nobody else, and them only after a while alone.
    const bool hasGuards = std::ranges::count(RulesOn(world, npc.TrueKind()), BossMove::Guards, &BossMove::Does) > 0;
    return hasGuards && (move.Does == BossMove::Calls || now < npc.CallsAt);
}

void Field::BeginMove(Npc& npc, const BossMove& move) {
    for (Npc& other : npcs) // nobody can watch two at once, nor when one strikes several times in a row
        if (&other != &npc && other.Target == npc.Target && !other.Move)
            other.MoveAt = std::max(other.MoveAt, now + move.WarningMs + move.RestMs / 2);
    npc.Move = &move;
    npc.MoveAt = now + move.WarningMs;
    npc.Answers = 0;
    npc.Marks.Clear();
    npc.Watched.clear();
    npc.HaveLeft.clear();
    if (npc.Kind->IsVisitor()) {
        SP_HITS_UNTIL_GONE patience;
        patience.uFieldUnique = npc.Id;
        patience.iLeft = std::max(1, HitsUntilGone - HitsOfFellows(npc));
        npc.Target->Link.Send(patience);
    }
    Aim(npc, move);
    npc.IsMeant = WillHit(npc, npc.Target->Self->At);
}
void Field::Aim(Npc& npc, const BossMove& move) {
    if (move.Around > 0) npc.Marks.Add(npc.At);
    if (move.Does == BossMove::Whirls) {
        npc.Light = npc.At;
        return Warn(npc, move.Skill, npc.Id, npc.At);
    }
    if (const Npc* light = move.Does == BossMove::Darkens ? ThingFor(npc, move) : nullptr) {
        npc.Light = light->At;
        return Warn(npc, move.Skill, light->Id, light->At);
    }
    for (const Player* foe : AimedAt(npc, move)) {
        if (move.AtFoe > 0) npc.Marks.Add(foe->Self->At);
        Warn(npc, SkillShownFor(npc, move, *foe), foe->Id, foe->Self->At);
    }
    if (move.IsHard()) PutBuff(npc.Id, npc.Buffs, BossMove::Hard, npc.Id);
    if (move.Shape && !npc.Born) ChangeShape(npc, *move.Shape);
}

// Its foe, and with what strikes the ground under them all others near it.
List<const Player*> Field::AimedAt(const Npc& npc, const BossMove& move) const {
    constexpr int Near = 10; // tiles
    if (move.AtFoe == 0) return {npc.Target};
    const bool isForAll = move.Does == BossMove::Strikes && !npc.Kind->IsVisitor();
    List<const Player*> foes;
    for (const Player* player : players)
        if (player == npc.Target || (isForAll && player->IsAlive() && !player->IsLetBe() && !IsOnSideOf(*player, npc) &&
                                     npc.At.StepsTo(player->Self->At) <= Near))
            foes.Add(player);
    return foes;
}

void Field::Warn(const Npc& npc, int skill, uint32_t target, Spot at) {
    SP_Skill news;
    news.iSkillIndex = static_cast<uint32_t>(skill);
    news.iSkillLv = 1;
    news.Type = SP_Skill::Begins;
    news.dwFieldUnique1 = npc.Id;
    news.dwFieldUnique2 = target;
    news._position = at.Packed();
    TellAbout(npc.Id, news);
}

// It looks as before again, and rests.
void Field::EndMove(Npc& npc) {
    const BossMove& move = *std::exchange(npc.Move, nullptr);
    npc.MoveAt = now + move.RestMs;
    npc.MovesMade = 0;
    npc.MoveTurn++;
    npc.Marks.Clear();
    if (move.IsHard()) Soften(npc);
    if (!move.Shape || npc.Kind->Index != move.Shape->Index) return;
    ChangeShape(npc, *npc.Born);
    npc.Born = nullptr;
}

void Field::Soften(Npc& npc) {
    if (const auto hard = npc.Buffs.find(BossMove::Hard); hard != npc.Buffs.end()) hard->second = now;
}

bool Field::HasFoeForMoves(const Npc& npc) const {
    constexpr int Near = 7; // tiles
    if (!npc.Target || npc.At.StepsTo(npc.Target->Self->At) > Near) return false;
    return !IsCommon(npc) || (!npc.IsCalled && !IsBusy(*npc.Target));
}
void Field::TakeBreath(Npc& npc, int moves) {
    constexpr int FirstMs = 3000, SoonMs = 1600;
    const bool isCommon = IsCommon(npc);
    npc.MoveAt = now + (isCommon ? 0 : npc.Kind->IsVisitor() ? SoonMs : FirstMs);
    if (isCommon) npc.MoveTurn = chance.Range(0, moves - 1);
    const auto fights = [&](const Npc& other) { return other.Kind == npc.Kind && other.MoveAt != 0; };
    if (npc.Kind->IsVisitor() && std::ranges::count_if(npcs, fights) == 1) // the first of them
        TellOne(npc.Target->Link, NoticeLook::Good,
                "예고된 공격을 세 번 연달아 맞으면 몬스터가 달아납니다. 예고를 잘 보세요!");
}

// True while it is busy with one.
bool Field::GoesOnWithMove(Npc& npc) {
    if (!npc.Target)
        EndMove(npc);
    else if (now >= npc.MoveAt)
        Finish(npc);
    return npc.Move != nullptr;
}
// What is right for its foe: he is no match for it by far, and can step aside.
bool Field::IsWorthMove(const Npc& npc) const {
    const Player& foe = *npc.Target;
    return foe.Self->Level < StrengthOf(npc, foe).Level + Outgrown && !IsRooted(foe.Self->Buffs);
}
// The next one in turn; null when it doesn't come now.
const BossMove* Field::MoveDue(Npc& npc) {
    const List<BossMove>& moves = MovesOf(world, npc.TrueKind());
    if (moves.Empty() || now < npc.MoveAt || !HasFoeForMoves(npc)) return nullptr;
    if (npc.MoveAt == 0) { // the fight has just begun
        TakeBreath(npc, moves.Count());
        return nullptr;
    }
    if (!IsWorthMove(npc)) return nullptr;
    const BossMove& move = NextMove(npc, moves);
    if (move.OneOf > 1 && chance.Range(1, move.OneOf) > 1) {
        npc.MoveAt = now + move.RestMs;
        return nullptr;
    }
    if (IsPassedOver(npc, move)) {
        ++npc.MoveTurn;
        return nullptr;
    }
    if (move.NeedsThing() && !ThingFor(npc, move)) {
        SetUpThingFor(npc, move);
        return nullptr;
    }
    return &move;
}
bool Field::MakesMove(Npc& npc) {
    if (npc.Move) return GoesOnWithMove(npc);
    const BossMove* move = MoveDue(npc);
    if (move) BeginMove(npc, *move);
    return move != nullptr;
}

Field::Landing Field::HitMarked(Npc& npc) {
    const auto isIn = [&](const Player& player) {
        const bool isInIt = !npc.Kind->IsVisitor() || &player == npc.Target; // others may hunt on beside it
        return isInIt && player.IsAlive() && !player.IsLetBe() && !IsOnSideOf(player, npc) &&
               WillHit(npc, player.Self->At);
    };
    Landing landing;
    for (Player* player : std::set<Player*>(players)) {
        if (!isIn(*player)) continue;
        landing.Hits = true;
        landing.IsIgnored |= !npc.HaveLeft.contains(player->Id);
        StrikeWithMove(npc, *player);
    }
    landing.IsWithstood = HitCompanions(npc);
    return landing;
}
// Whoever ignores several in a row is hit the harder; whoever tries to get out isn't.
void Field::CountLanding(Npc& npc, const BossMove& move, const Landing& landing) {
    const auto inARow = [&](int before) { return landing.IsIgnored ? before + 1 : 0; };
    if (npc.Kind->IsVisitor())
        CountVisitorsHit(npc, landing.Hits);
    else
        npc.Hits = inARow(npc.Hits);
    if (move.IsRule()) npc.RulesIgnored = inARow(npc.RulesIgnored);
}
// What was withstood leaves it dizzy, and so do some moves that were evaded.
void Field::TireAfter(Npc& npc, const BossMove& move, const Landing& landing) {
    if (landing.IsEvaded() && IsCommon(npc)) return Outwit(npc);
    const bool tires = move.Does == BossMove::Charges || move.Does == BossMove::Flees || move.HasShelter();
    if (landing.IsWithstood || (landing.IsEvaded() && tires)) PutBuff(npc.Id, npc.Buffs, BossMove::Dizzy, npc.Id);
}

void Field::Finish(Npc& npc) {
    const BossMove& move = *npc.Move;
    if (move.CallsOthers()) {
        const NpcKind* called = CalledBy(*npc.Kind, move);
        const auto grown = trained.find(called->Index);
        summons.Add({grown == trained.end() ? called : &grown->second, move.Comers(), npc.At});
        return EndMove(npc);
    }
    if (EndsByRule(npc)) return;
    if (move.Does == BossMove::Charges || move.Does == BossMove::Rams) Charge(npc, npc.Marks[0]);
    const Landing landing = HitMarked(npc);
    CountLanding(npc, move, landing);
    if (!landing.IsWithstood && !move.IsRule()) { // some strike several times in a row
        ++npc.MovesMade;
        if (npc.MovesMade < move.Times && npc.Target && npc.Target->IsAlive()) return BeginMove(npc, move);
    }
    if (move.Does == BossMove::Flees && npc.Target) Flee(npc, npc.Target->Self->At);
    EndMove(npc);
    TireAfter(npc, move, landing);
}

// Whoever had got out and is back too early has tried: that blow is like the first one.
void Field::NoteLeaving(const Player& player, Spot to) {
    for (Npc& npc : npcs)
        if (npc.Move && npc.IsAlive() && !npc.Marks.Empty() && WillHit(npc, player.Self->At) && !WillHit(npc, to))
            npc.HaveLeft.insert(player.Id);
}
// Visitors go after some hits in a row. What wouldn't have hit anyway doesn't count as answered.
void Field::CountVisitorsHit(Npc& npc, bool hits) const {
    if (!hits) {
        if (npc.IsMeant) npc.Hits = 0;
        return;
    }
    ++npc.Hits;
    if (!npc.Target) return;
    const int left = HitsUntilGone - HitsOfFellows(npc);
    if (left > 0)
        TellOne(npc.Target->Link, NoticeLook::Bad,
                left == 1 ? "한 번만 더 맞으면 몬스터가 달아납니다!"
                          : "맞았습니다! 연달아 두 번 더 맞으면 몬스터가 달아납니다.");
}

// --- Those that are hunted

bool Field::IsCommon(const Npc& npc) const {
    return npc.Kind->IsMonster && !npc.Kind->IsBoss && !npc.Kind->IsVisitor() && npc.Kind->ComesByItself();
}
// He minds somebody whose moves matter more, or is warned of another one.
bool Field::IsBusy(const Player& player) const {
    return std::ranges::any_of(npcs, [&](const Npc& other) {
        return other.Target == &player && other.IsAlive() && (other.Move || !IsCommon(other));
    });
}
// He has to step aside now, or soon.
bool Field::IsWarned(const Player& player) const {
    return std::ranges::any_of(npcs, [&](const Npc& other) {
        return other.Move && other.IsAlive() && (other.Target == &player || WillHit(other, player.Self->At));
    });
}

namespace {
struct AnswersLearnt {
    int Told = 0; // how often he has heard what it is good for
};
} // namespace

void Field::Outwit(Npc& npc) {
    constexpr int Lessons = 3;
    if (!npc.IsMeant || !npc.Target) return;
    PutBuff(npc.Id, npc.Buffs, BossMove::Dizzy, npc.Id);
    if (int& told = npc.Target->Self->Of<AnswersLearnt>().Told; told < Lessons) {
        ++told;
        TellOne(npc.Target->Link, NoticeLook::Good, "잘 피했습니다! 적이 어지러워할 때 쓰러뜨리면 보상을 더 받습니다.");
    }
}
bool Field::IsOutwitted(const Npc& npc) const {
    const auto dizzy = npc.Buffs.find(BossMove::Dizzy);
    return IsCommon(npc) && dizzy != npc.Buffs.end() && now < dizzy->second;
}

// The first blow can be got over, and a second one right after it, too. The third one fells whoever stands there.
static int64_t PercentAfter(int hits) {
    return hits == 1 ? 150 : 100 * (1 + hits);
}
int Field::HitsBefore(const Npc& npc, const Player& player) const {
    // The small moves of common monsters don't grow: whoever hunts automatically never steps aside.
    const bool isSmall = npc.Move->OneOf > 1;
    const bool hasTried = npc.HaveLeft.contains(player.Id);
    if (isSmall || hasTried) return 0;
    // What a step of a raid asks for isn't ignored twice.
    const bool isOfRaid = npc.Move->IsRule() && npc.TrueKind().Step != 0;
    return isOfRaid ? std::max(npc.Hits, 2 * npc.RulesIgnored) : npc.Hits;
}
int Field::HarmOf(const Npc& npc, Player& player) const {
    int64_t harm = int64_t{player.Self->Stats(world).MaxHp} * npc.Move->PercentOfLife / 100;
    harm = harm * PercentAfter(HitsBefore(npc, player)) / 100;
    // Who is above it suffers less with each level, after the first ones.
    constexpr int Even = 5, Fading = Outgrown - Even;
    const int above = std::clamp(player.Self->Level - StrengthOf(npc, player).Level - Even, 0, Fading);
    harm = harm * (Fading - above) / Fading;
    // So does who has fallen to one that forgives, and all those with whom somebody only plays.
    constexpr int Playful = 4;
    if (npc.Kind->IsVisitor()) harm /= Playful;
    const auto& falls = player.Self->Of<ChargesMet>().Falls;
    if (const auto known = falls.find(npc.TrueKind().Index); known != falls.end()) harm /= 1 + known->second;
    return std::max(1, static_cast<int>(harm));
}

Spot Field::WayTo(Spot from, Spot to) const {
    const auto isTaken = [this](const Spot& spot) {
        return std::ranges::any_of(players,
                                   [&](const Player* player) { return player->IsAlive() && player->Self->At == spot; });
    };
    Spot at = from;
    while (!(at == to)) {
        const Spot next = at.StepCloserTo(to);
        if (!IsFree(next) || isTaken(next)) break;
        at = next;
    }
    return at;
}
// It ends before whoever stands in its way, not on top of him.
void Field::Charge(Npc& npc, Spot to) {
    const Spot at = WayTo(npc.At, to);
    if (!(at == npc.At)) MoveNpc(npc, at, true, MoveKind::Leap);
    npc.MovesAt = now + npc.Kind->RunMs;
}
// To where it is farthest from him, but not out of the place; there it gets its breath back.
void Field::Flee(Npc& npc, Spot from) {
    constexpr int Place = 10, BreathMs = 4000; // tiles
    const int far = IsCommon(npc) ? 2 : 6;     // nobody looks for a common one
    Spot goal = npc.At;
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++) {
            const Spot at = WayTo(npc.At, {npc.At.X + x * far, npc.At.Y + y * far});
            if (at.StepsTo(npc.Home) <= Place && at.StepsTo(from) > goal.StepsTo(from)) goal = at;
        }
    Charge(npc, goal);
    npc.MovesAt = now + BreathMs;
}

// A skill breaks what it has hardened, and several stop it while it gathers its strength.
void Field::Break(Npc& npc) {
    if (!npc.Move) return;
    switch (npc.Move->Does) {
    case BossMove::Hardens:
        if (npc.Kind->IsVisitor()) npc.Hits = 0; // bosses count on: who hunts automatically uses skills, too
        break;
    case BossMove::Gathers:
        ++npc.Answers;
        if (npc.Answers < npc.Move->Stoppers()) return;
        npc.RulesIgnored = 0;
        break;
    default: return;
    }
    EndMove(npc);
    PutBuff(npc.Id, npc.Buffs, BossMove::Dizzy, npc.Id);
}

// They are gone a while after it.
void Field::BringSummoned() {
    for (const Summons& each : std::exchange(summons, {}))
        for (int i = 0; i < each.Count; i++) {
            npcs.Add({});
            Npc& npc = npcs.Last();
            npc.Kind = each.Kind;
            npc.IsCalled = true;
            npc.Radius = each.Around;
            npc.GoneAt = now + each.StayMs;
            thingsUntil = std::max(thingsUntil, npc.GoneAt);
            npc.Lair = each.At;
            Bring(npc, npc.Lair);
            if (each.Kind->IsVisitor() && i == 0) Announce(npc);
        }
}

} // namespace Server
