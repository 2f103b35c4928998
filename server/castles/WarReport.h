// The report on a war for the castle: what a player has done there, and what that brings him.
#pragma once

#include <cstdint>
#include <set>

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

enum class WarDecision {
    Board,    // attackers broke the board and held it until the last minute was over
    WonBack,  // the castle's owner won the board back and held it
    Soldiers, // all of the attackers' soldiers have fallen
    Time,     // the inner gate has held until the end
    Draw      // the inner gate was open at the end, but nobody had broken the board
};
// Pays a fighter and prepares his report. `winners` remembers which clans have had their reward, since each gets it
// once.
void PayAndReport(GameServer& server, Session& session, WarDecision how, bool hasWon, std::set<const Clan*>& winners);
void RememberVictory(const GameServer& server, Hero& hero); // for the following mornings (Aftermath.cpp)
bool AwaitsReport(Hero& hero);                              // he hasn't read it yet
void CountFelled(Session& session);                         // counts one more, and praises him now and then

} // namespace Server
