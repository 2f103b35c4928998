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

// How far a siege is; see SiegeHours.h.
struct SiegePhase {
    enum Kind { Battle, Waiting, Recruiting } Now;
    int64_t Left; // seconds of this phase

    static SiegePhase At(int64_t untilEnd);
};
