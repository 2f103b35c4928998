// What the older windows ask of a castle and of its siege.
#pragma once

#include "engine/Standard.h"

class _TextData_CastleInfo;
struct class_CastleInfo;

const _TextData_CastleInfo* CastleRowOf(int castle); // null when the table has no such castle
bool HasOwner(const class_CastleInfo& castle);
bool TakesPart(const class_CastleInfo& castle, uint32_t clan); // the clan defends or attacks the castle
bool TakesPart(const class_CastleInfo& castle);                // the player's own clan does
int MostInArmy(const class_CastleInfo& castle, int side);      // side: an ArmySide

// How far a siege is; see SiegeHours.h.
struct SiegePhase {
    enum Kind { Battle, Waiting, Recruiting } Now;
    int64_t Left; // seconds until this phase ends

    static SiegePhase At(int64_t untilEnd);
};
