// Who is on a map beside the players, and what lies there, as the field keeps it.
#pragma once

#include "protocol/enums/GrowthActions.h"
#include "server/Player.h"

namespace Server {

struct BossMove;

namespace OnMap {

using Lasting = std::map<int, int64_t>; // buffs and when each ends, as heroes keep them
constexpr int64_t Never = std::numeric_limits<int64_t>::max(), NextVisit = Never - 1;

// --- Monsters and people, each in the state that its parts tell

// What a monster has in hand besides plain blows (BossMoves.cpp).
struct MoveState {
    const BossMove* Move = nullptr;    // that it is about to do
    const BossMove* HitWith = nullptr; // the last one that has hit somebody
    int64_t MoveAt = 0;                // when that comes, or another may
    int MoveTurn = 0;                  // goes on with each move, and tells which one is next
    int MovesMade = 0;                 // of the present one, in a row
    int Hits = 0;                      // in a row
    List<Spot> Marks;                  // that it will hit
    Spot Light;                        // where it will not, in the dark
    bool IsMeant = false;              // its foe stood where that would hit when it was announced
    std::set<uint32_t> HaveLeft;       // players who were out of what it will hit since it was announced
    int Answers = 0;                   // to its move: blows that it gives back, or skills that stop it
};
// What the rules of its raid have made of a boss (RaidRules.cpp).
struct RaidState {
    int RulesIgnored = 0; // in a row
    bool IsShielded = false;
    int64_t OpenUntil = Never;        // of one that stones break: from the first of them on, not longer
    int64_t CallsAt = 0;              // those who guard it, and not earlier
    std::map<uint32_t, Spot> Watched; // where they stood whom it looks at
};
// Whether and why it is there.
struct ComingState {
    int64_t ReturnsAt = 0; // to life
    bool IsCalled = false; // comes with a wave, and not again by itself
    int ComesAt = -1;      // the event's: a second of the day; -1 always there
    List<int> Turns;       // the kinds that take turns there; empty: always the same
    int Turn = 0;
    std::string SlainBy;
    int64_t GoneAt = 0; // of what a player has set down; 0 stays
};
// Who fights it, and since when.
struct FightState {
    Player* Target = nullptr;
    uint32_t Owner = 0;             // who has hit it first; others may leave it to him
    uint32_t Clone = 0;             // that it fights while no player is near
    uint32_t Clan = 0;              // for which it stands in a war
    int64_t FoughtSince = 0;        // 0: nobody has hurt it yet
    std::set<uint32_t> SeenFalling; // by these players, who have stayed since
    int64_t RecoversAt = 0;
    int64_t StaggersUntil = 0;
};
struct Npc : MoveState, RaidState, ComingState, FightState {
    const NpcKind* Kind = nullptr; // as it looks now
    const NpcKind* Born = nullptr; // what it is, while it shows another shape
    uint32_t Id = 0;
    Spot At, Home, Lair; // Home: from where it strays; Lair: where it comes to life
    int Radius = 0, Facing = 4;
    int Hp = 0;
    Lasting Buffs;
    int64_t MovesAt = 0, LeapsAt = 0, AttacksAt = 0; // when it can do so again
    const NpcKind& TrueKind() const { return Born ? *Born : *Kind; }
    bool Is(int kind) const { return TrueKind().Index == kind; }
    bool IsNear(const Npc& thing) const { // else it belongs to another fight
        constexpr int Tiles = 25;
        return At.StepsTo(thing.At) <= Tiles;
    }
    int HpPercent() const { return Kind->Hp == 0 ? 100 : std::max(Hp > 0 ? 1 : 0, Hp * 100 / Kind->Hp); }
    bool IsAlive() const { return Hp > 0 || !Kind->IsMonster; }
};

// --- Clones, and whoever goes along with a player

struct CloneOrders {
    int Role = CloneRole::Hunts;
    bool SparesOthers = true; // leaves them what they fight
    HeroStats Stats;          // of its master, in what it wears
};
struct CloneNews {
    int Life = 0; // none: it has fallen, and lies there until it is dismissed
    bool HasStruck = false;
    List<const NpcKind*> Slain;
};
struct Manner {
    int Life = 100;            // percent that he comes with
    bool Waits = false;        // he only stands there until somebody has healed him
    bool GoesFirst = false;    // whom he strikes fights him, also while the player is near
    std::string Comes, Thanks; // what he says
};
// Of somebody who goes along, in place of a clone (Companions.cpp).
struct CompanionState {
    std::shared_ptr<Hero> Own; // himself; null for a clone, which looks and fights like its master
    Manner Ways;
    int64_t StrikesAt = 0, HealsAt = 0, RisesAt = 0, SpeaksAt = 0, ThanksAt = 0; // when he does so again
    int64_t CallsAt = 0, CallsUntil = 0; // when he calls for a healer: until the announced blow comes
    int64_t HealedAt = 0;                // when somebody has healed him last
    int64_t Damage = 0;                  // that he has done
};
struct CloneOf : CompanionState {
    Player* Master = nullptr;
    std::string Name;
    CloneOrders Orders;
    CloneNews News;
    Spot Home, At;
    int64_t RestsFrom = 0; // when nobody has struck it for a while
    Lasting Buffs;         // none: what a skill leaves doesn't last on it
    const Hero& Body() const { return Own ? *Own : *Master->Self; }
    int HpPercent() const { return News.Life * 100 / std::max(1, Orders.Stats.MaxHp); }
    int DefenceAgainst(Power attacks) const { return Orders.Stats.Defence[static_cast<size_t>(attacks)]; }
};

struct GroundItem {
    const ItemKind* Kind = nullptr;
    int Count = 0;
    Spot At;
    uint32_t Owner = 0;
    int64_t FreeAt = 0, GoneAt = 0; // when everybody may take it, and when it is gone
    uint32_t WonBy = 0;             // who has won it from a boss: he gets it even when he leaves it lying
    int64_t ComesAt = Never;        // when a common thing comes to its owner by itself, if he is near
};

} // namespace OnMap
} // namespace Server
