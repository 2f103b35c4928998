// How monsters and other NPCs come to life, stand, wander and chase players.
#include "game/rules/SiegeRules.h"
#include "protocol/Enums.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/StateRules.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/World.h"
#include "server/Days.h"
#include "server/castles/War.h"
#include "server/field/Field.h"

namespace Server {

static constexpr int Leash = 18; // a monster so many tiles from home gives up the chase

// Monsters leave him alone, for example in the court of a castle.
static bool IsSpared(const MapKind& map, const Player& player) {
    return player.IsLetBe() || map.IsCourt(player.Self->At);
}

// Home becomes the place around which it wanders and chases; Lair is left alone. One that is still
// alive must be taken away before this, as CallBoss does: its old Id is overwritten here, and
// players would keep that in Seen.
void Field::Bring(Npc& npc, Spot home) {
    npc.Home = home;
    npc.TakeOwnShape();
    npc.At = FreeNear(home, npc.Radius);
    // FindRoom takes the lower of two Ids for the one that came first, so whoever returns needs a
    // new one.
    npc.Id = nextId++;
    npc.Hp = npc.MaxHp();
    npc.Target = nullptr;
    npc.Owner = npc.Clone = 0;
    npc.FoughtSince = 0;
    npc.ForgetMoves();
    npc.Buffs.clear();
    npc.NextStepAt = now + chance.Range(500, 6000);
    for (Player* player : players)
        if (Sees(*player, npc.At)) {
            Show(*player, npc, true);
            player->Seen.insert(npc.Id);
        }
    if (!npc.Kind->IsBoss) return;
    bosses.Add({npc.Kind->Index, npc.At});
    Announce(npc);
}

void Field::Announce(const Npc& npc) const {
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::MonsterAppear);
    news.uIndex = npc.Kind->Index;
    news.uVar1 = static_cast<uint32_t>(map.Index);
    news.uVar2 = npc.At.Packed();
    for (Player* player : players) player->Link.Send(news);
}

// Brings each boss that is neither near this player nor fighting to where he stands, a fallen one
// too, whatever is left of its rest. Only Home changes, so after its next death ComeBack puts it
// in its Lair again.
void Field::CallBoss(const Player& to) {
    for (Npc& npc : npcs) {
        // FoughtSince: also while its foe lies there
        const bool isThere =
            npc.IsAlive() && (npc.Target || npc.FoughtSince != 0 || npc.At.StepsTo(to.Self->At) <= npc.Kind->Sight);
        if (!npc.Kind->IsBoss || isThere) continue;
        TakeAway(npc, Departure::IsCalledAway);
        Bring(npc, to.Self->At);
    }
}
// Sends idle bosses away and returns the wait in seconds, rounded up: 1500 ms give 2. 0 means that
// a boss is fighting. `most` must be at least 1, since std::clamp needs a lower bound that isn't
// above the upper one.
int Field::DelayBoss(int most) {
    constexpr int64_t Second = 1000;
    int64_t wait = most * Second;
    for (Npc& npc : npcs) {
        if (!npc.Kind->IsBoss) continue;
        if (npc.IsAlive() && npc.Target) return 0;
        if (npc.IsAlive()) {
            TakeAway(npc, Departure::Fades);
            npc.ReturnsAt = now + wait;
        }
        wait = std::clamp<int64_t>(npc.ReturnsAt - now, Second, wait); // a fallen boss may come back sooner
    }
    return static_cast<int>((wait + Second - 1) / Second);
}
void Field::CallWave(const Player& to, const NpcKind& kind, int count, int stayMs) {
    constexpr int Around = 7;
    npcs.RemoveAll([](const Npc& npc) { return npc.IsCalled && !npc.IsAlive(); });
    // Those still alive in his sight count towards the wave: asked for 5 with 3 there, it brings
    // 2. If more are there than asked for, it brings none.
    for (const Npc& npc : npcs) count -= npc.IsCalled && npc.IsAlive() && npc.Is(kind.Index) && Sees(to, npc.At);
    for (; count > 0; --count) {
        npcs.Add({});
        Npc& npc = npcs.Last();
        npc.Kind = &kind;
        npc.Lair = to.Self->At;
        npc.Radius = Around;
        // ComeBack and Rest pass over called monsters, so a fallen one stays in the list until a
        // later wave or ClearPassing removes it.
        npc.IsCalled = true;
        if (stayMs != 0) npc.GoneAt = now + stayMs;
        Bring(npc, npc.Lair);
    }
}
void Field::ClearPassing() {
    const auto isOver = [&](const Npc& npc) { return now >= npc.GoneAt; };
    for (Npc& npc : npcs)
        if (isOver(npc)) TakeAway(npc, Departure::Fades);
    npcs.RemoveAll(isOver);
}
void Field::Rest() {
    const auto fights = [](const Player* player) {
        return player->Self->Dungeon.Place && !player->Self->Dungeon.IsOver();
    };
    if (std::ranges::any_of(players, fights)) return;
    for (Npc& npc : npcs) {
        // A new ReturnsAt would revive those that are never to come back.
        if (!npc.Kind->IsMonster || npc.ReturnsAt == Never || npc.IsCalled) continue;
        if (npc.IsAlive()) TakeAway(npc, Departure::Fades);
        npc.ReturnsAt = NextVisit;
    }
}
// Milliseconds from `from` until the NPC's hour comes round again; 0 if it has no such hour or its
// stay is still running. With 21,600 seconds gone and the stay over, 86,400 - 21,600 = 64,800
// seconds are left, returned as 64,800,000.
int64_t Field::UntilItsTime(const Npc& npc, int64_t from) {
    constexpr uint32_t Stays = Limits::SummonedStay * Days::Minute;
    if (!npc.SecondOfDay) return 0;
    const uint32_t since =
        Days::SecondsSince(static_cast<uint32_t>(*npc.SecondOfDay), static_cast<uint32_t>(from / 1000));
    return since < Stays ? 0 : int64_t{Days::Day - since} * 1000;
}

Field::Boss Field::BossAt(Spot lair, int64_t now) const {
    for (const Npc& npc : npcs) {
        if (!(npc.Lair == lair)) continue;
        if (npc.IsAlive()) return {npc.Turn, npc.TurnAfter(npc.Turn)};
        // Its hour is looked up for the moment when the rest ends. If the rest has 10 minutes left
        // and the hour strikes 50 minutes after that, the wait is 600,000 + 3,000,000 = 3,600,000
        // ms.
        const int64_t rested = std::max(npc.ReturnsAt, now), wait = rested - now + UntilItsTime(npc, rested);
        // ComeBack moves Turn on only when the boss returns. With no wait left, the coming turn is
        // therefore named already; before that, the turn of the one that fell.
        const int there = wait == 0 ? npc.TurnAfter(npc.Turn) : npc.Turn; // 0: he comes as soon as a player does
        return {there, npc.TurnAfter(there), wait, npc.SlainBy};
    }
    return {};
}

void Field::ComeBack(Npc& npc) {
    if (now < npc.ReturnsAt || UntilItsTime(npc, now) > 0 || npc.IsCalled) return;
    if (!npc.Turns.Empty()) {
        // Turn and Kind have to change before Bring, which asks Kind whether there is a boss to
        // announce.
        npc.Turn = npc.TurnAfter(npc.Turn);
        npc.Kind = &world.Npcs.at(npc.Turns[npc.Turn].Npc);
    }
    Bring(npc, npc.Lair);
}

// The order goes from what rules out everything else to what it does when idle: coming back,
// leaving, being held, then fighting, and only at the end wandering.
void Field::StepNpc(Npc& npc) {
    if (!npc.Kind->IsMonster) return WakeWithBoss(npc); // of all others only some stones do anything
    if (!npc.IsAlive()) return ComeBack(npc);
    if (!npc.Target && UntilItsTime(npc, now) > 0) return TakeAway(npc, Departure::Fades);
    // Buffs run out first, so that IsHeld below judges by those that still last.
    EndBuffs(npc.Id, npc.Buffs, true);
    GetOver(npc);
    if (npc.Move && IsHeld(npc.Buffs)) EndMove(npc);
    if (npc.Kind->Attack == 0 || IsHeld(npc.Buffs)) return; // a dummy never attacks
    if (npc.Target && (!npc.Target->IsAlive() || IsSpared(map, *npc.Target) || npc.At.StepsTo(npc.Home) > Leash)) {
        npc.Target = nullptr;
        SetOwner(npc.Id, npc.Owner, 0);
    }
    ChooseTarget(npc);
    StepMove(npc);
    if (npc.Move) return;
    if (!npc.Target && FightClone(npc)) return;
    if (npc.Target) return FightTarget(npc);
    if (now < npc.NextStepAt) return;
    if (SeekBattle(npc)) return;
    Wander(npc);
}

void Field::ChooseTarget(Npc& npc) {
    if (!npc.Target) npc.Target = Prey(npc);
    if (!npc.Target || !npc.Kind->IsBoss) return;
    constexpr int64_t Pause = 3000; // how long he counts as fighting a boss after it has seen him
    // Everybody who sees the boss counts, not just its target. Each step with a target renews
    // this: at 10,000 it is set to 13,000.
    for (Player* player : players)
        if (Sees(*player, npc.At)) player->BossUntil = now + Pause;
}

void Field::FightTarget(Npc& npc) {
    const Player& target = *npc.Target;
    if (Reaches(npc, target.Self->At)) {
        // If it has stepped aside, it doesn't strike in the same step.
        if (now >= npc.NextStepAt && npc.Kind->Attacks != Power::Ranged && FindRoom(npc)) return;
        if (now >= npc.AttacksAt && StatesAllow(npc.Buffs, target.Self->Buffs)) Strike(npc, *npc.Target);
        return;
    }
    if (now >= npc.NextStepAt && !Leap(npc)) WalkTowards(npc, target.Self->At, true);
}

void Field::Wander(Npc& npc) {
    if (npc.At.StepsTo(npc.Home) > npc.Radius) return WalkTowards(npc, npc.Home, IsWaged());
    WalkTowards(npc, {npc.At.X + chance.Range(-1, 1), npc.At.Y + chance.Range(-1, 1)}, false);
    // Added to the time that WalkTowards has just set: at 10,000, with 600 ms for the step and a
    // pause of 3000, the next one comes at 13,600. The way home above has no such pause.
    npc.NextStepAt += chance.Range(1500, 7000);
}

// Monsters shouldn't stand side by side when they strike. The one that came later looks for another place around the
// victim. A boss also does so when it hides its victim.
bool Field::FindRoom(Npc& npc) {
    const Spot victim = npc.Target->Self->At;
    const bool isLarge = npc.Kind->IsBoss && npc.Kind->WalkMs != 0;
    const auto hidesHim = [&](Spot place) { return isLarge && victim.IsBehind(place, 1); };
    const auto fightsBeside = [&](const Npc& other, Spot place) {
        return &other != &npc && other.IsAlive() && other.Target && other.At.StepsTo(place) <= 1;
    };
    // Only the later of two makes room, or both would step aside: if 40 and 41 stand together, 41
    // goes.
    const auto wasFirst = [&](const Npc& other) { return other.Id < npc.Id && fightsBeside(other, npc.At); };
    if (!hidesHim(npc.At) && std::ranges::none_of(npcs, wasFirst)) return false;

    const auto hasRoom = [&](Spot place) {
        return place.StepsTo(victim) >= Arm && IsFree(place) && !hidesHim(place) &&
               std::ranges::none_of(npcs, [&](const Npc& other) { return fightsBeside(other, place); });
    };
    std::optional<Spot> nearest;
    for (int x = -Arm; x <= Arm; ++x)
        for (int y = -Arm; y <= Arm; ++y) {
            const Spot place{victim.X + x, victim.Y + y};
            const bool isNearer = !nearest || place.StepsTo(npc.At) < nearest->StepsTo(npc.At);
            if (isNearer && hasRoom(place)) nearest = place;
        }
    const Spot before = npc.At;
    if (nearest) WalkTowards(npc, *nearest, true);
    // A bound or blocked NPC is still where it was; then FightTarget goes on to the blow.
    return !(npc.At == before);
}

Player* Field::Prey(const Npc& npc) const {
    // A monster far from home goes back first.
    if (npc.At.StepsTo(npc.Home) > npc.Radius + npc.Kind->Sight) return nullptr;
    // common monsters leave him to the boss that he fights
    const auto fightsBoss = [&](const Player* player) {
        return !npc.Kind->IsBoss && !npc.IsCalled && std::ranges::any_of(npcs, [&](const Npc& other) {
            return other.Target == player && other.Kind->IsBoss;
        });
    };
    return ClosestPlayer(npc.At, [&](const Player& player) {
        if (!player.IsAlive() || npc.At.StepsTo(player.Self->At) > npc.Kind->Sight) return false;
        if (!AttacksFirst(npc, player) || IsSpared(map, player) || fightsBoss(&player)) return false;
        return !IsPressed(player);
    });
}

void Field::WalkTowards(Npc& npc, Spot goal, bool runs) {
    if (IsKeptFrom(StateRules::Steps, npc.Buffs)) return; // a bound monster can still strike whoever is near
    const double speed = 1 - world.EffectOfAll(npc.Buffs, Effect::Slowness);
    // Slowness stretches the time: at 0.5, 400 ms become 800. The floor of 0.1 limits that to ten
    // times and keeps the divisor above 0. The time is set before a way is found, so that a
    // blocked NPC waits too instead of trying again at once.
    npc.NextStepAt = now + static_cast<int64_t>((runs ? npc.Kind->RunMs : npc.Kind->WalkMs) / std::max(speed, 0.1));
    const Spot ahead = npc.At.StepCloserTo(goal);
    if (ahead == npc.At) return;
    const int x = ahead.X - npc.At.X, y = ahead.Y - npc.At.Y;
    const auto goes = [&](Spot step) {
        const Spot to{npc.At.X + step.X, npc.At.Y + step.Y};
        const bool isFree = IsFree(to);
        if (isFree) MoveNpc(npc, to, runs);
        return isFree;
    };
    // `goes` also moves the NPC, and any_of stops at the first success, so it takes one step at
    // most.
    if (std::ranges::any_of(StepsOn(x, y), goes)) return;
    const bool isDiagonal = x != 0 && y != 0; // there are two more steps then, farther aside
    if (isDiagonal && !goes({x, -y})) goes({-x, y});
}

bool Field::Leap(Npc& npc) {
    constexpr int Least = 4, Most = 9, PauseMs = 8000; // Least, Most: how far the boss jumps, in tiles
    const Spot prey = npc.Target->Self->At;
    const int steps = npc.At.StepsTo(prey);
    if (!npc.Kind->IsBoss || npc.Kind->WalkMs == 0 || now < npc.LeapsAt || steps < Least || steps > Most ||
        IsKeptFrom(StateRules::Steps, npc.Buffs))
        return false;
    Spot to = npc.At;
    // The whole way is tried before anything changes: one tile that isn't free calls off the jump,
    // and FightTarget lets the boss walk instead.
    while (to.StepsTo(prey) > Arm) {
        const Spot next = to.StepCloserTo(prey);
        if (!IsFree(next)) return false;
        to = next;
    }
    npc.LeapsAt = now + PauseMs;
    npc.NextStepAt = now + npc.Kind->RunMs;
    MoveNpc(npc, to, true, MoveKind::Leap);
    return true;
}

// Doesn't ask whether the place is free, nor set when the NPC may step next; callers see to both
// beforehand.
void Field::MoveNpc(Npc& npc, Spot to, bool runs, MoveKind how) {
    npc.At = to;
    SP_NPCMove move;
    move.dwFieldUnique = npc.Id;
    move._NpcIndex = npc.Kind->Index;
    move._position = to.Packed();
    move._NpcState = runs ? SP_NPCMove::Runs : SP_NPCMove::Walks;
    move._i32Type = ToInt(how);
    TellMove(npc.Id, to, move, [&](Player& player) { Show(player, npc); });
}

} // namespace Server
