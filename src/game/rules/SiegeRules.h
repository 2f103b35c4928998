// The siege of a castle: its gates, sacred objects and soldiers, and who is on whose side.
#pragma once

#include "engine/Math.h"

#include <array>
#include <optional>
#include <string>

class Clickable;
class _TextData_NPCInfo_New;

namespace SiegeRules {
enum Side : int { NoSide = 0, Attackers = 1, Defenders = 2 }; // values of PC::castleteam

// --- Numbers of the NPC table
constexpr int SouthGate = 990, EastGate = 991, InnerGate = 993;
constexpr int NorthGate = 992; // on maps where it faces the eastern gate, players call it the west gate
// In the order in which messages and windows list them.
inline constexpr std::array OuterGates{SouthGate, EastGate, NorthGate};
constexpr int BlueDragon = 994, RedBird = 995, WhiteTiger = 996, BlackTortoise = 997; // the sacred objects
constexpr int FirstSacredObject = BlueDragon, SacredObjects = 4;
// In the order in which windows list them.
constexpr std::array<int, SacredObjects> ListedObjects{WhiteTiger, BlueDragon, RedBird, BlackTortoise};
constexpr int SignBoard = 998;    // a board that shows how the siege stands
constexpr int TowerOfPoint = 979; // the tower that a fight for a strong point is about
// In the battles of the newer castle window: two towers and the keep of the home castle; the towers of the three
// servers that fight for the capital, and its wall.
constexpr int FirstHomeTower = 976, HomeKeep = 978;
constexpr int FirstServerTower = 981, LastServerTower = 983, WallOfCapital = 984;
// The commanders of both sides, and their soldiers: Garrison to EscortWarriors belong to the defenders, Soldiers to the
// attackers.
constexpr int CaptainOfDefenders = 971, CaptainOfAttackers = 972;
constexpr int Garrison = 973, AlliedWarriors = 980, GateCaptain = 985, GateArchers = 986, GateSwordsmen = 987,
              EscortWarriors = 988, Soldiers = 989;
constexpr bool IsGate(int index) {
    return index >= SouthGate && index <= InnerGate;
}
constexpr bool IsBuilding(int index) { // a building of the castle, which the owner's clan defends
    return IsGate(index) || index == SignBoard;
}
constexpr bool IsSacredObject(int index) {
    return index >= FirstSacredObject && index < FirstSacredObject + SacredObjects;
}
constexpr bool IsCaptain(int index) {
    return index == CaptainOfDefenders || index == CaptainOfAttackers;
}
constexpr bool IsWarrior(int index) {
    return (index >= CaptainOfDefenders && index <= Garrison) || index == AlliedWarriors ||
           (index >= GateCaptain && index <= Soldiers);
}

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

// --- Sides and names (SiegeRules.cpp)
// On the map of a siege: whether he is on the own side of the siege; elsewhere: of the own faction.
bool IsOwnSide(const Clickable& who);
std::string NameOnMap(const _TextData_NPCInfo_New& npc); // in the battle of servers, a tower is named after its team
std::string GetGroupCastleName();                        // of the castle that this group of servers fights for
void Siege_BroadCast();                                  // from now on, names and marks show the sides of the siege
void CastleTeamCheck();                                  // updates the colours of all names

// --- What there is to do in a siege (SiegeGoals.cpp)
int SideOfPlayer(); // a Side
// Battles of the newer castle window are fought on the same maps, but have panels, times and ways back of their own.
bool IsInOtherBattle();
enum class Goal {
    Gates,       // attackers: break an outer gate
    Inner,       // attackers: break the inner gate
    Board,       // attackers: strike the signboard that shows who holds the castle
    Retake,      // both sides: strike the signboard, which the other side has taken
    Defend,      // defenders: guard the outer gates
    DefendInner, // defenders: guard the inner gate
    Guard,       // defenders: guard the signboard
    Hold         // both sides: keep the signboard, which the own side has taken, until the time is up
};
Goal GoalNow();                         // of the player's side
bool IsBuildingOf(Goal goal, int npc);  // whether this building is what the goal is about
std::optional<Int3> PlaceOf(Goal goal); // the nearest such building on the map; empty if it has none
// Where auto-hunting goes when there is no enemy in view: towards the present goal, but defenders of a gate only go
// back to the inner one. Empty if there is no siege, or if the player only watches.
std::optional<Int3> NextGoal();
// Whether an attacker is already behind this gate, because he is nearer to the signboard than the gate. He then needn't
// break it.
bool IsPassed(const Clickable& gate);
// Asks the server to bring a defender to the place that needs him, because the gates are shut for him, too.
bool CanGoToFront(); // whether the player defends the castle in a fight
void GoToFront();
} // namespace SiegeRules
