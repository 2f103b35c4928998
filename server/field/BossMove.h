// A move of a boss besides its plain blows. Players are warned before it comes.
#pragma once

#include "protocol/Limits.h"
#include "server/Table.h"
#include "server/World.h"

namespace Server {

struct BossMove {
    static constexpr int Hard = KnownBuff::Hardened;
    static constexpr int Dizzy = KnownBuff::Dizzy;
    static constexpr int AtStone = 2;     // a boss runs into a stone if its foe stood at most so many tiles from it
    static constexpr int OpenMs = 45'000; // how long it can be hurt after it has broken a stone
    // Each kind has a name and an advice in BossMoves.cpp. What it does is in these functions of Field:
    //     SetUpThingFor                    what it needs nearby
    //     Aim, WillHit, MustAnswer         how it is announced, whom it will hit, and whether he must answer it
    //     FollowRules, GiveBack, Break     what happens until it comes: in each step, after a blow, by a skill
    //     EndsByRule, Finish, TireAfter    what happens when it comes
    //     Felt, LeaveGround                what its boss bears meanwhile, and where companions go
    enum Kind {
        Strikes,
        Charges, // it runs to where its foe stood
        Hardens, // it can't be hurt until a skill breaks the shell, or until it strikes
        Calls,
        Flees, // it runs away after it has struck
        // The following moves are the rules of raids (RaidRules.cpp); see IsRule.
        Guards,  // it can't be hurt while the monsters live that it has called
        Darkens, // it hits everybody who doesn't stand beside a light
        Mirrors, // it gives blows back
        Rams,    // nothing hurts it until a player makes it run into a stone
        Gathers, // it gathers strength and hits everybody, unless skills stop it
        Watches, // it hits players who walk while it looks at them
        Whirls,  // it hits everybody who doesn't stand beside it
        Kindles  // it sets embers, and hits everybody unless players tread all of them out
    };
    Kind Does{};
    int Skill = 0;             // the skill with which clients show the move
    int Times = 1;             // how often it comes in a row
    int Comers = 0;            // how many monsters it calls, or how many torches, stones or embers it sets up
    int Stoppers = 0;          // how many skills stop it; 0: none do
    int RestMs = 0;            // the pause after the move
    int WarningMs = 0;         // from the warning until it comes
    int Around = 0, AtFoe = 0; // how many tiles it hits around itself, and around the place where a foe stood
    int Shelter = 0;           // if it HasShelter: nobody is hit within so many tiles of the light, or of the boss
    // the part of a player's life that it takes; more for players who were hit several times in a row
    int PercentOfLife = 0;
    const NpcKind* Called = nullptr; // whom it calls; null: monsters of the hunting ground
    const NpcKind* Shape = nullptr;  // what it looks like during the move; null: as always
    int OneOf = 1;                   // how rarely it comes: once in so many times; common monsters rarely make a move

    bool IsRule() const { return Does >= Guards; }
    bool CallsOthers() const { return Does == Calls || Does == Guards; }
    // it needs a light, stones or embers nearby
    bool NeedsThing() const { return Does == Darkens || Does == Rams || Does == Kindles; }
    // it hits everybody except in a sheltered place
    bool HasShelter() const { return Does == Darkens || Does == Whirls; }
    bool IsHard() const { return Does == Hardens || Does == Mirrors; } // the boss is hard during the move
};

BossMove MoveOf(const World& world, const Table::Row& row);
const List<BossMove>& MovesOf(const World& world, const NpcKind& npc);  // empty: it only strikes
const List<BossMove>& RulesOn(const World& world, const NpcKind& boss); // the rules that hold on this step of its raid
// the rule that shields the boss on this step; null: none does
const BossMove* ShieldOn(const World& world, const NpcKind& boss);

} // namespace Server
