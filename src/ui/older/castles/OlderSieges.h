// What windows ask of a castle of the older sieges, and of its siege. Castles are numbered as in OlderCastle here; the
// newer ones are in CastleViews.h.
#pragma once

#include "engine/Standard.h"

class _TextData_CastleInfo;
enum class enum_CastleState : int32_t;
enum class enum_CastleType : int32_t;
struct class_CastleInfo;

const _TextData_CastleInfo* CastleRowOf(int castle); // null when the table has no such castle
bool AreAllCastlesTold();                            // whether the server has told of each one in the table

// --- Clans and their armies
bool HasOwner(const class_CastleInfo& castle);
bool IsOwnCastle(const class_CastleInfo& castle);              // the player's clan holds it
bool TakesPart(const class_CastleInfo& castle, uint32_t clan); // the clan defends or attacks the castle
bool TakesPart(const class_CastleInfo& castle);                // the player's own clan does
// The player's side in the siege, an ArmySide. A mercenary is on the side of the clan that pays him. Allies of a clan
// are on its side only at the two great castles, not at strong points.
int OwnSideIn(const class_CastleInfo& castle);
// Whether a clan is on the player's side in the siege on this map (1) or on the other one (2). 0: there is no siege, or
// he takes no part in it. For names and marks ask Clickable::IsOnOwnSide.
int GetCastleTeamType(uint32_t castleTeamUnique);
bool CommandsArmy(int castle);                            // the player is the master of a clan that takes part there
int MostInArmy(const class_CastleInfo& castle, int side); // side: an ArmySide

// --- The course of a siege, which all castles of one kind share
enum_CastleType KindOfCastle(int castle);
enum_CastleState SiegeOf(enum_CastleType type);
uint32_t SiegeEndOf(enum_CastleType type); // in the server's time
bool IsRecruiting(enum_CastleType type);   // only then do soldiers join and leave armies
bool CanBeReached(enum_CastleType type);   // players can go to the siege: from then on until the battle is over
bool IsInFightForPoint();                  // the player is where a strong point is fought for now

// How far a siege is; see SiegeSchedule.h.
struct SiegePhase {
    enum Kind { Battle, Waiting, Recruiting } Now;
    int64_t Left; // seconds until this phase ends

    static SiegePhase At(int64_t untilEnd);
};
