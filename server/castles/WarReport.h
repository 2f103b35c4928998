// What somebody has done in a war for the castle, what that brings him, and what he reads of it.
#pragma once

#include <cstdint>
#include <set>

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

enum class WarDecision {
    Board,    // broken, and held until the time for it was up
    WonBack,  // the same, by the castle's owner
    Soldiers, // the attackers' have fallen
    Time,
    Draw
};
// Each clan that has won gets its part once.
void ReportWar(GameServer& server, Session& session, WarDecision how, bool hasWon, std::set<const Clan*>& winners);
void RememberVictory(const GameServer& server, Hero& hero); // for the next mornings (Aftermath.cpp)
bool AwaitsReport(Hero& hero);
void CountFelled(Session& session); // one more; he hears of it now and then

} // namespace Server
