// What stands on the map of a castle's siege, and who is on whose side.
#pragma once

#include "engine/Math.h"

#include <array>
#include <optional>
#include <string>

class Clickable;
class _TextData_NPCInfo_New;

namespace SiegeRules {
enum Side : int { NoSide = 0, Attackers = 1, Defenders = 2 }; // PC::castleteam

// --- By the NPC table
constexpr int SouthGate = 990, EastGate = 991, InnerGate = 993;
constexpr int NorthGate = 992; // where it faces the eastern one, players know it as the west gate
constexpr int BlueDragon = 994, RedBird = 995, WhiteTiger = 996, BlackTortoise = 997; // the sacred objects
constexpr int FirstSacredObject = BlueDragon, SacredObjects = 4;
constexpr std::array<int, SacredObjects> ListedObjects{WhiteTiger, BlueDragon, RedBird,
                                                       BlackTortoise}; // in the order of the windows
constexpr int SignBoard = 998;                                         // shows how the siege stands
constexpr int TowerOfPoint = 979;                                      // that a strong point is fought for
// Who leads them; soldiers: of the garrison, allies, at the gates, beside the board, and those who attack.
constexpr int CaptainOfDefenders = 971, CaptainOfAttackers = 972;
constexpr int Garrison = 973, AlliedWarriors = 980, GateCaptain = 985, GateArchers = 986, GateSwordsmen = 987,
              EscortWarriors = 988, Soldiers = 989;
constexpr int LastTower = 3;          // roles from 1 on are the towers of the teams in the battle of servers
constexpr int TeamOfTower(int role) { // its place in _List_WorldTeamData; -1 for other roles
    return role >= 1 && role <= LastTower ? role - 1 : -1;
}
constexpr bool IsGate(int index) {
    return index >= SouthGate && index <= InnerGate;
}
constexpr bool IsBuilding(int index) { // of the castle, which its owners defend
    return IsGate(index) || index == SignBoard;
}
constexpr bool IsSacredObject(int index) {
    return index >= FirstSacredObject && index < FirstSacredObject + SacredObjects;
}
constexpr bool IsWarrior(int index) {
    return (index >= CaptainOfDefenders && index <= Garrison) || index == AlliedWarriors ||
           (index >= GateCaptain && index <= Soldiers);
}

// --- The buffs of who holds a sacred object: four of the attackers, then four of the defenders
constexpr int FirstBuff = 1201, LastBuff = 1208;
constexpr bool IsSiegeBuff(int sid) {
    return sid >= FirstBuff && sid <= LastBuff;
}
constexpr int BuffOf(int object, int side) { // by the NPC table
    return FirstBuff + (object - FirstSacredObject) + (side == Defenders ? SacredObjects : 0);
}

// --- (SiegeRules.cpp)
bool IsOwnSide(const Clickable& who); // of the siege on the map of a castle, else of the player's faction
constexpr const char *ColourOfFriends = "#61CB77", *ColourOfFoes = "#DB564D"; // on that map, of names and marks
std::string NameOnMap(const _TextData_NPCInfo_New& npc); // in the battle of servers a tower has that of its clan
void Siege_BroadCast();                                  // the sides of a siege show from now on
void CastleTeamCheck();                                  // in the names of all players
// --- The way of who fights there by himself (SiegeGoals.cpp)
// Where the hunt goes when nobody to fight is in view: attackers from gate to gate to the signboard, defenders back to
// the inner gates. None where no siege is fought, or the player only watches.
std::optional<Int3> NextGoal();
// Attackers who are nearer to the signboard than a gate have it behind them, and needn't break it any more.
bool IsPassed(const Clickable& gate);
// Whoever defends a castle is brought to where he is needed: its gates are shut for him, too. False for others.
bool GoToFront();
} // namespace SiegeRules
