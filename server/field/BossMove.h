// Something that a boss does besides plain blows, told before it comes.
#pragma once

#include "server/Table.h"
#include "server/World.h"

namespace Server {

struct BossMove {
    static constexpr int Hard = 2031; // the buff that shows it
    static constexpr int Dizzy = 10;  // a state after it, in which blows do twice the harm
    static constexpr int AtStone = 2; // tiles from one that it will run into
    enum Kind {
        Strikes,
        Charges, // over where its foe stood
        Hardens, // until a skill breaks it, or it strikes
        Calls,
        Flees,   // from its foe, after it has struck
        Guards,  // itself, by those whom it calls: the first of the rules of raids (RaidRules.cpp)
        Darkens, // hits all who don't stand beside a light
        Mirrors, // gives blows back
        Rams,    // a stone, if somebody leads it there: nothing hurts it before
        Gathers  // what hits everybody, unless skills stop it
    };
    Kind Does{};
    int Skill = 0, Times = 1; // in a row; of who is called, so many come; of skills, so many stop it
    int RestMs = 0;           // after it
    int ComesMs = 0;
    int Around = 0, AtFoe = 0;       // tiles that it hits around itself, or around where a foe stood
    int PercentOfLife = 0;           // half as much more after each that has hit
    const NpcKind* Called = nullptr; // null: of those that are hunted there
    const NpcKind* Shape = nullptr;  // that it has meanwhile
    int OneOf = 1;                   // it does so once in so many times, as common monsters do
};

BossMove MoveOf(const World& world, const Table::Row& row);
const List<BossMove>& RulesOn(const World& world, const NpcKind& boss); // on that step of its raid

} // namespace Server
