// What the field keeps of each monster, villager, clone and companion on its map, and of the things that lie there.
#pragma once

#include "protocol/enums/GrowthActions.h"
#include "server/Player.h"
#include "server/clans/ClanBanner.h"
#include "server/dungeons/BossAreas.h"

#include <optional>

namespace Server {

struct BossMove;

// What somebody has left of his life, as clients are told it: only who has fallen has nothing.
constexpr int LifeInPercent(int life, int most) {
    return std::max(life > 0 ? 1 : 0, static_cast<int>(int64_t{life} * 100 / std::max(1, most)));
}

namespace OnMap {

using Lasting = std::map<int, int64_t>; // buffs, and when each ends, in milliseconds
// Two values for times that are no times. NextVisit: when somebody next comes to fight, see Field::Rest
constexpr int64_t Never = std::numeric_limits<int64_t>::max(), NextVisit = Never - 1;

// --- Monsters and villagers

// The blows that a boss announces before they come (BossMoves.cpp), until nobody has fought it for a while.
struct MoveState {
    const BossMove* Move = nullptr; // the announced one; null between two
    int64_t LandsAt = 0;            // when it comes
    Spot Struck;                    // the middle of the ground that it will hit
    int64_t NextMoveAt = 0;         // when the next one is announced; 0 before the fight has begun
    int MoveTurn = 0;               // how many this fight has had; it decides which one is next
};
// When the monster comes to its place, and when it leaves.
struct ComingState {
    int64_t ReturnsAt = 0; // when the monster comes to life again; can be Never or NextVisit
    bool IsCalled = false; // it was called by a boss, an event or a dungeon, and doesn't come back once it has fallen
    std::optional<int> SecondOfDay; // only for monsters of an event: from when on they are there
    List<BossTurn> Turns;           // the bosses that take turns at this place; empty: it is always the same monster
    int Turn = 0;
    std::string SlainBy;
    int64_t GoneAt = Never; // when a called one that stays only for a while disappears

    int TurnAfter(int turn) const { return Turns.Empty() ? 0 : (turn + 1) % Turns.Count(); }
};
// Whom the monster fights, and since when.
struct FightState {
    Player* Target = nullptr;
    uint32_t Owner = 0;             // the player who has hit the monster first; others may leave it to him
    uint32_t Clone = 0;             // the clone that the monster fights while no player is near; 0 for none
    ClanBanner Clan{};              // for which it stands in a war
    int64_t FoughtSince = 0;        // when the monster was first hurt in this fight; 0: not yet
    std::set<uint32_t> SeenFalling; // players who have seen the monster fall and haven't left the map since
    int64_t RecoversAt = 0;
    int64_t StaggersUntil = 0;
};
struct Npc : MoveState, ComingState, FightState {
    const NpcKind* Kind = nullptr; // the kind that the monster looks like now
    const NpcKind* Born = nullptr; // its own kind while it has another shape; null otherwise
    uint32_t Id = 0;
    Spot At, Home, Lair; // Home: the middle of the area where it strolls; Lair: where it comes to life
    int Radius = 0, Facing = TowardsViewer;
    int Hp = 0;
    Lasting Buffs;
    int64_t NextStepAt = 0, LeapsAt = 0, AttacksAt = 0; // the earliest time for its next step, leap and blow
    void RestAfterBlow(int64_t now) { AttacksAt = now + Kind->AttackMs; }
    void ForgetMoves() { static_cast<MoveState&>(*this) = MoveState(); }
    const NpcKind& TrueKind() const { return Born ? *Born : *Kind; }
    void TakeOwnShape() { // without telling clients; see Field::ChangeBack
        if (Born) Kind = std::exchange(Born, nullptr);
    }
    bool Is(int kind) const { return TrueKind().Index == kind; }
    // Its life when it is unhurt.
    int MaxHp() const { return Kind->Hp; }
    int HpPercent() const { return MaxHp() == 0 ? 100 : LifeInPercent(Hp, MaxHp()); }
    bool IsAlive() const { return Hp > 0 || !Kind->IsMonster; } // nobody can fell whoever has no row in monsters.txt
};

// --- Clones of players, and companions

struct CloneOrders {
    int Role = CloneRole::Hunts;
    bool SparesOthers = true; // whether the clone leaves monsters alone that other players fight
    HeroStats Stats;          // the strength of its master in the preset of equipment that the clone uses
};
// What the feature that has called a clone is told of it: see Field::NewsOfClone.
struct CloneNews {
    int Life = 0;               // what it has left; 0: it has fallen
    bool HasStruck = false;     // since it was told the last time
    List<const NpcKind*> Slain; // whom the clone has felled since then
};
// Only for companions: people whom nobody plays and who fight beside a player (Companions.cpp).
struct CompanionState {
    // The companion's own character; null for a clone, which looks and fights like its master.
    std::shared_ptr<Hero> Own;
    int64_t StrikesAt = 0; // the earliest time for his next blow
    int64_t Damage = 0;    // the damage that he has done so far
};
struct CloneOf : CompanionState {
    uint32_t Id = 0;
    Player* Master = nullptr;
    std::string Name;
    CloneOrders Orders;
    int Life = 0;               // 0: it has fallen, and lies there until it is dismissed
    bool HasStruck = false;     // since the last NewsOfClone
    List<const NpcKind*> Slain; // whom it has felled since then
    Spot Home, At;
    int64_t RestsFrom = 0; // from when on it recovers, because nobody has struck it for a while
    Lasting Buffs;         // always empty: buffs don't stay on clones and companions
    bool IsCompanion() const { return Own != nullptr; }
    const Hero& Body() const { return Own ? *Own : *Master->Self; }
    void Recover() { // in a second in which nobody fights it
        const int most = std::max(1, Orders.Stats.MaxHp);
        Life = std::min(most, Life + 1 + most / 20);
    }
    int DefenceAgainst(Power attacks) const { return Orders.Stats.Defence[static_cast<size_t>(attacks)]; }
};

struct GroundItem {
    const ItemKind* Kind = nullptr;
    int Count = 0;
    Spot At;
    uint32_t Owner = 0;
    int64_t FreeAt = 0, GoneAt = 0; // when everybody may take the thing, and when it disappears
};

} // namespace OnMap
} // namespace Server
