// The siege of a castle. SiegeFighters.h lists its gates, sacred objects and soldiers.
#pragma once

#include "game/rules/SiegeFighters.h"

#include <array>
#include <string>

class _TextData_NPCInfo_New;

namespace SiegeRules {
// --- In the order in which messages and windows list them
inline constexpr std::array OuterGates{SouthGate, EastGate, NorthGate};
constexpr int FirstSacredObject = BlueDragon, SacredObjects = 4;
constexpr std::array<int, SacredObjects> ListedObjects{WhiteTiger, BlueDragon, RedBird, BlackTortoise};

// --- Buffs for holding a sacred object: first the four of the attackers, then the four of the defenders
constexpr int FirstBuff = 1201, LastBuff = 1208;
constexpr bool IsSiegeBuff(int sid) {
    return sid >= FirstBuff && sid <= LastBuff;
}
constexpr int BuffOf(int object, int side) { // object: its number in the NPC table
    return FirstBuff + (object - FirstSacredObject) + (side == Defenders ? SacredObjects : 0);
}
constexpr int ObjectOf(int buff) { // the object that such a buff is for, by its number in the NPC table
    return FirstSacredObject + (buff - FirstBuff) % SacredObjects;
}

// The player can't warp on the map of a siege for so long. Less than a second counts as a whole one.
void StartWarpDelay(int64_t milliseconds);

// --- Names
std::string NameOnMap(const _TextData_NPCInfo_New& npc); // in the battle of servers, a tower is named after its team
std::string GetGroupCastleName();                        // of the castle that this group of servers fights for
void Siege_BroadCast();                                  // from now on, names and marks show the sides of the siege
void CastleTeamCheck();                                  // updates the colours of all names, and the marks on maps

// --- The player in a siege
Side SideOfPlayer();
// Battles of the newer castle window are fought on the same maps, but have panels, times and ways back of their own.
bool IsInOtherBattle();
} // namespace SiegeRules

// The tabs of the siege window, in their order.
namespace SiegeTab {
enum : int { Declarations, Allies, Ways, Management };
}
