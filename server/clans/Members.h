// Which members of a clan are players (the others are invented), what it gives them, and what they are told of its
// money.
#pragma once

#include "server/Player.h"

namespace Server {

class GameServer;
struct Clan;
struct Funds;

List<Session*> MembersThere(const GameServer& server, const Clan& clan); // those who are in the game now
// Pays out of his clan's money for what a member orders, whatever it is. False when there isn't enough; then nothing is
// paid.
bool PayByClan(const GameServer& server, const Hero& member, const Funds& price);
// Gives the clan money, such as a gift or a bid that it gets back, and tells its members what it has now. Of what
// it gets by Clan::Give alone, clients learn when a page asks.
void PayIntoClan(const GameServer& server, Clan& clan, const Funds& money);
// Sets what a part of a player's clan adds to his stats: its buffs and techniques, or its armories. Nothing without a
// clan.
void SetGainByClan(const GameServer& server, Session& session, GainOf part,
                   Hero::Gain (*work)(const GameServer& server, const Hero& member));
std::shared_ptr<Hero> PlayedMaster(const GameServer& server, const Clan& clan); // null when the master is invented
// The master of the player's clan, with whom lies what features keep of clans. If no player leads it, this is the
// player himself, who has nothing of the kind.
Hero& MasterOf(const GameServer& server, Hero& hero);

struct LedClan {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
};
// clans whose masters are players on that server of the list
List<LedClan> LedClansOn(const GameServer& server, int channel);

} // namespace Server
