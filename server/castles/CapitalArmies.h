// The armies that fight for the capital, one for each server. Shared by the files behind Castles.h.
#pragma once

#include "server/Hero.h"
#include "server/Invented.h"
#include "server/castles/Castles.h"

#include <set>

namespace Server::Castles {

// The army that a clan's master raises.
struct CapitalArmy {
    static constexpr uint32_t TermsStand = Days::Minute; // for so long they can't be changed

    uint32_t RaisedAt = 0; // when he has set its terms; 0: he raises none
    int Percent = 10;      // the part of the taxes that volunteers get
    int Power = 50'000;    // the battle power that they need at least
    int JoinType = 0;      // how they come into the army: an ArmyJoining
    // Invented volunteers (see CapitalArmies.cpp): those who were answered, and those of them who were taken in.
    std::set<int> Settled, Soldiers;
};
CapitalArmy& ArmyOfClan(const GameServer& server, Hero& hero); // that of the player's clan
struct CapitalService {
    uint32_t AppliedAt = 0;   // when he, who leads no clan, has applied to the army of his server; 0: he hasn't
    bool CameForClan = false; // he has come to the last battle in the army of his own clan, as its master or behind him
    uint32_t Battle = 0;      // when that battle has begun, or was to begin
};

// What somebody is to the army that fights for the capital. In the battle he stays what he was when he came.
enum class RoleAtCapital {
    None,
    Applied,   // the army hasn't taken him in yet
    Volunteer, // he fights for the clan that leads the army of his server
    Follower,  // he fights in the army that his clan's master has raised, and so can't be a volunteer
    Master     // he leads a clan, and can raise its army
};
constexpr bool FightsForClan(RoleAtCapital role) { // for his own, and not for one that has hired him
    return role >= RoleAtCapital::Follower;
}
RoleAtCapital RoleOf(const GameServer& server, Hero& hero);
// when the army was raised in which he fights, or when he has applied to it; 0 without one
uint32_t ArmySince(const GameServer& server, Hero& hero);

// What clients are told of the army of each server.
struct ArmyOfServer {
    const Invented::Clan& Leader; // the player's own clan takes its place when that leads the army
    int Fighters, Volunteers, LeastPower;
    int Percent; // the part of the taxes that volunteers get
};
constexpr ArmyOfServer Armies[] = {{Invented::DragonClan, 4, 12, 20'000, 5},
                                   {Invented::TortoiseClan, 2, 15, 40'000, 10},
                                   {Invented::TigerClan, 3, 18, 60'000, 15}};
inline constexpr const ArmyOfServer& OwnArmy = Armies[0]; // the army of the players' own server

} // namespace Server::Castles
