// What the older windows ask of a castle and of its siege.
#pragma once

#include "engine/Standard.h"

class _TextData_CastleInfo;
struct class_CastleInfo;

const _TextData_CastleInfo* CastleRowOf(int castle); // null without one
bool HasOwner(const class_CastleInfo& castle);
bool TakesPart(const class_CastleInfo& castle, uint32_t clan); // in its siege, on either side
bool TakesPart(const class_CastleInfo& castle);                // the own clan
int MostInArmy(const class_CastleInfo& castle, int side);      // an ArmySide

// The end of a siege is known, and all before is counted back from that: the armies take people until an hour and a
// quarter before it, and the last hour is the battle.
struct SiegePhase {
    static constexpr int64_t RecruitingEnds = 75 * 60, BattleBegins = 60 * 60; // seconds before the end

    enum Kind { Battle, Waiting, Recruiting } Now;
    int64_t Left; // seconds of this phase

    static SiegePhase At(int64_t untilEnd);
};
