// A move of a boss besides its plain blows. Players are warned before it comes. Visitors and common monsters make the
// same moves in their own way: see Mover.
#pragma once

#include "protocol/KnownNumbers.h"
#include "protocol/StruckGround.h"
#include "server/Table.h"
#include "server/World.h"

namespace Server {

struct BossMove {
    static constexpr int Hard = KnownBuff::Hardened;
    static constexpr int Dizzy = KnownBuff::Dizzy;
    static constexpr int AtStone = 2;     // a boss runs into a stone if its foe stood at most so many tiles from it
    static constexpr int OpenMs = 45'000; // how long it can be hurt after it has broken a stone
    // What kinds have in common is in the table of their traits (BossMoves.cpp). Where a kind does something that no
    // other does, Field::Moves names it.
    enum Kind {
        Strikes,
        Charges, // it runs to where its foe stood
        Hardens, // it can't be hurt until a skill breaks the shell, or until it strikes
        Calls,
        Flees, // it runs away after it has struck
        // The following moves are the rules of raids (RaidRules.cpp).
        Guards,  // it can't be hurt while the monsters live that it has called
        Darkens, // it hits everybody who doesn't stand beside a light
        Mirrors, // it gives blows back
        Rams,    // nothing hurts it until a player makes it run into a stone
        Gathers, // it gathers strength and hits everybody, unless skills stop it
        Watches, // it hits players who walk while it looks at them
        Whirls,  // it hits everybody who doesn't stand beside it
        Kindles  // it sets embers, and hits everybody unless players tread all of them out
    };
    struct KindTraits {
        Kind Does{};
        std::string_view Name;      // in world/bossmoves.txt and world/raidrules.txt
        std::string_view Advice;    // what players are told whom the move has killed
        bool IsRule = false;        // a rule of raids
        bool CallsOthers = false;   // it calls monsters, and hits nobody
        bool NeedsThing = false;    // a light, stones or embers must be nearby
        bool IsHard = false;        // the boss is hard during the move
        bool ShieldsBoss = false;   // on steps with this rule the boss has a shield that players must open
        bool RunsToMark = false;    // it hits where it has run to
        bool HitsAll = false;       // it hits everybody nearby
        bool TiresIfMissed = false; // the boss is dizzy if nobody was hit
        bool HitsFaults = false;    // it hits who does the wrong thing meanwhile, and nobody at its end
    };
    Kind Does{};
    int Skill = 0;     // the skill with which clients show the move
    int Times = 1;     // how often it comes in a row
    int Comers = 0;    // how many monsters, torches, stones or embers come; see Called
    int Stoppers = 0;  // how many skills stop it; 0: none do
    int RestMs = 0;    // the pause after the move
    int WarningMs = 0; // from the warning until it comes
    // Where it hits players. If it spares somebody, that is who stands close to the thing that it needs, or else to the
    // boss: its shelter.
    StruckGround Ground;
    // the part of a player's life that it takes; more for players who were hit several times in a row
    int PercentOfLife = 0;
    const NpcKind* Called = nullptr; // who or what comes for the move; null: monsters of the hunting ground
    const NpcKind* Shape = nullptr;  // what it looks like during the move; null: as always
    int OneOf = 1;                   // how rarely it comes: once in so many times; common monsters rarely make a move

    const KindTraits& Traits() const;
};

// What is different when bosses, visitors or common monsters make a move. The table is in BossMoves.cpp.
struct Mover {
    int FirstPauseMs = 0;          // from the start of a fight until its first move
    int HarmPercent = 100;         // how much of the move's harm it does
    int FleesTiles = 0;            // how far it runs away at a time
    bool BeginsWithAny = false;    // its first move is any of its moves
    bool HitsOnlyFoe = false;      // others may go on hunting beside it
    bool LeavesAfterHits = false;  // its hits in a row are counted (HitsOnFoe), and after some it leaves
    bool CanBeOutwitted = false;   // who answers its move gets more for killing it, see Moves::Outwit
    bool AlarmsCompanions = false; // they call for healing before it strikes, and withstand the blow if they get it
};
const Mover& MoverOf(const NpcKind& kind);

BossMove MoveOf(const World& world, const Table::Row& row);
const List<BossMove>& MovesOf(const World& world, const NpcKind& npc);  // empty: it only strikes
const List<BossMove>& RulesOn(const World& world, const NpcKind& boss); // the rules that hold on this step of its raid
// the rule that shields the boss on this step; null: none does
const BossMove* ShieldOn(const World& world, const NpcKind& boss);

} // namespace Server
