// Something that a boss does besides plain blows, told before it comes.
#pragma once

#include "protocol/Limits.h"
#include "server/Table.h"
#include "server/World.h"

namespace Server {

struct BossMove {
    static constexpr int Hard = KnownBuff::Hardened;
    static constexpr int Dizzy = 10;  // a state after it, in which blows do twice the harm
    static constexpr int AtStone = 2; // tiles from one that it will run into
    enum Kind {
        Strikes,
        Charges, // over where its foe stood
        Hardens, // until a skill breaks it, or it strikes
        Calls,
        Flees, // from its foe, after it has struck
        // From here on the rules of raids (RaidRules.cpp); see IsRule.
        Guards,  // itself, by those whom it calls
        Darkens, // hits all who don't stand beside a light
        Mirrors, // gives blows back
        Rams,    // a stone, if somebody leads it there: nothing hurts it before
        Gathers, // what hits everybody, unless skills stop it
        Watches, // who walks: it hits them
        Whirls,  // what hits all who don't stand beside itself
        Kindles  // embers, and hits everybody unless all of them are trodden out
    };
    Kind Does{};
    int Skill = 0;                         // that shows it
    int Times = 1;                         // in a row
    int Comers() const { return Times; }   // whom it calls, and embers: the table has their number there, too
    int Stoppers() const { return Times; } // skills that stop what it gathers; the same
    int RestMs = 0;                        // after it
    int WarningMs = 0;                     // from its announcement until it comes
    int Around = 0, AtFoe = 0;             // tiles that it hits around itself, or around where a foe stood
    int PercentOfLife = 0;                 // that it takes; more with each in a row that hits
    const NpcKind* Called = nullptr;       // null: of those that are hunted there
    const NpcKind* Shape = nullptr;        // that it has meanwhile
    int OneOf = 1;                         // it does so once in so many times, as common monsters do

    bool IsRule() const { return Does >= Guards; }
    bool CallsOthers() const { return Does == Calls || Does == Guards; }
    bool NeedsThing() const { return Does == Darkens || Does == Rams || Does == Kindles; } // a light, stones, embers
    bool HasShelter() const { return Does == Darkens || Does == Whirls; }                  // all around it are hit
    bool IsHard() const { return Does == Hardens || Does == Mirrors; }                     // as long as it lasts
};

BossMove MoveOf(const World& world, const Table::Row& row);
const List<BossMove>& MovesOf(const World& world, const NpcKind& npc);  // none: it only strikes
const List<BossMove>& RulesOn(const World& world, const NpcKind& boss); // on that step of its raid
const BossMove* ShieldOn(const World& world, const NpcKind& boss);      // the one that shields it there; null without

} // namespace Server
