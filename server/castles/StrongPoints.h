// The strong points, a third kind of castle, which only the older windows show. The master of a clan declares for one,
// and a minute and a half later its members can go there. If its guardian tower falls within ten minutes, the strong
// point belongs to the attackers; otherwise it stays with its owner. Invented clans send soldiers: those that hold a
// strong point defend it, and once a day its former lords attack a player's clan that has won it. Volunteers can fight
// for either side.
#pragma once

#include "game/rules/SiegeRules.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"

#include <algorithm>
#include <array>

namespace Server {

namespace StrongPoints {
// Their numbers in the older windows, which name them by the table Harvolen_StrongPointInfo.
constexpr std::array All{2, 3};
constexpr bool Has(int castle) {
    return std::ranges::find(All, castle) != All.end();
}
// Castles that have something in common with the strong points: those that are given, then all strong points.
template <size_t Count>
constexpr auto AllBehind(const int (&castles)[Count]) {
    std::array<int, Count + All.size()> all{};
    std::ranges::copy(castles, all.begin());
    std::ranges::copy(All, all.begin() + Count);
    return all;
}
constexpr int Tower = SiegeRules::TowerOfPoint;
constexpr uint32_t Length = SiegeHours::BattleForPoint; // how long a fight lasts
CastleOwner OwnerOf(const GameServer& server, int channel, int castle);
ClanBanner AttackerOf(const GameServer& server, int channel, int castle); // the clan that wants it most
// whether a fight that began at that time or later is over
bool HasBegunAndEndedSince(GameServer& server, int channel, int castle, uint32_t since);
SiegePhase PhaseOfPoints(GameServer& server, Hero& hero); // the phase that clients show for all strong points together
void Tell(GameServer& server, Session& session);          // tells who holds each, and what it brings
void TellChallengers(GameServer& server, Session& session, int castle); // tells who wants it
// The next fight in which he takes part, or the one that goes on.
struct Fight {
    int Castle = 0;
    uint32_t Start = 0, End = 0;
};
std::optional<Fight> FightAhead(GameServer& server, Hero& hero);
// the strong point for which he can go and fight, or for which he fights already; 0 none
int PointToFightFor(GameServer& server, Hero& hero);
int SideAt(GameServer& server, Hero& hero, int castle); // WarFighter::Attacks or Defends
int FoughtFor(Hero& hero);                              // the strong point that he is fighting for; 0 none
ClanBanner ClanFor(Hero& hero);                         // the clan for which he is fighting there
int SideOfFighter(Hero& hero);                          // his side there, as in WarFighter; Watches: he isn't fighting
// Whether the fight to which he has come goes on for his clan. Others may fight there longer, or begin the next one.
bool IsFighting(GameServer& server, Hero& hero);
// Brings him to where his side begins, or to the place of his choice, a CastlePlace. Who has fallen lives again.
void ComeBack(GameServer& server, Session& session, int place = 0);
void Leave(Hero& hero); // he leaves the fight for another place on that map
} // namespace StrongPoints

} // namespace Server
