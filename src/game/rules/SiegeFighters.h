// All that fights or is fought for at castles, for the client and the server: soldiers, gates and sacred objects, with
// the side for which each of them stands.
#pragma once

#include <algorithm>
#include <iterator>

namespace SiegeRules {
enum Side : int { NoSide = 0, Attackers = 1, Defenders = 2 }; // values of PC::castleteam

// --- Numbers of the NPC table
constexpr int Garrison = 973, AlliedWarriors = 980, GateArchers = 986, GateSwordsmen = 987, EscortWarriors = 988;
constexpr int Soldiers = 989; // of the attackers
constexpr int SouthGate = 990, EastGate = 991, InnerGate = 993;
constexpr int NorthGate = 992; // on maps where it faces the eastern gate, players call it the west gate
constexpr int BlueDragon = 994, RedBird = 995, WhiteTiger = 996, BlackTortoise = 997; // the sacred objects
constexpr int SignBoard = 998;                                                        // shows how the siege stands
constexpr int TowerOfPoint = 979; // the tower that a fight for a strong point is about
// In the battles of the newer castle window: two towers and the keep of the home castle; the towers of the three
// servers that fight for the capital, its wall, and the captain behind that, against whom all players fight.
constexpr int FirstHomeTower = 976, HomeKeep = 978;
constexpr int FirstServerTower = 981, LastServerTower = 983, WallOfCapital = 984, GateCaptain = 985;

// --- What each of them is. Towers aren't listed: they only count in fights that know them by their numbers
enum class Kind { None, Captain, Soldier, Gate, SacredObject, Board };
struct Fighter {
    int Npc; // its number in the NPC table
    Kind Is = Kind::None;
    Side For = NoSide;
};
inline constexpr Fighter Fighters[]{
    // in the order of their numbers
    {Garrison, Kind::Soldier, Defenders},
    {AlliedWarriors, Kind::Soldier, Defenders},
    {GateCaptain, Kind::Captain},
    {GateArchers, Kind::Soldier, Defenders},
    {GateSwordsmen, Kind::Soldier, Defenders},
    {EscortWarriors, Kind::Soldier, Defenders},
    {Soldiers, Kind::Soldier, Attackers},
    {SouthGate, Kind::Gate, Defenders},
    {EastGate, Kind::Gate, Defenders},
    {NorthGate, Kind::Gate, Defenders},
    {InnerGate, Kind::Gate, Defenders},
    {BlueDragon, Kind::SacredObject},
    {RedBird, Kind::SacredObject},
    {WhiteTiger, Kind::SacredObject},
    {BlackTortoise, Kind::SacredObject},
    {SignBoard, Kind::Board, Defenders},
};
static_assert(std::ranges::is_sorted(Fighters, {}, &Fighter::Npc));
constexpr Fighter FighterOf(int npc) { // of Kind::None if it isn't listed
    // the server asks this of all monsters again and again, and most have higher numbers
    if (npc > std::rbegin(Fighters)->Npc) return {npc};
    const auto* found = std::ranges::find(Fighters, npc, &Fighter::Npc);
    return found != std::end(Fighters) ? *found : Fighter{npc};
}

constexpr bool IsGate(int npc) {
    return FighterOf(npc).Is == Kind::Gate;
}
constexpr bool IsSacredObject(int npc) {
    return FighterOf(npc).Is == Kind::SacredObject;
}
constexpr bool IsBuilding(int npc) { // a building of the castle, which the owner's clan defends
    return IsGate(npc) || FighterOf(npc).Is == Kind::Board;
}
constexpr bool IsCaptain(int npc) {
    return FighterOf(npc).Is == Kind::Captain;
}
constexpr bool IsWarrior(int npc) {
    return IsCaptain(npc) || FighterOf(npc).Is == Kind::Soldier;
}
} // namespace SiegeRules
