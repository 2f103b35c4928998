// What members do for their clan each day: they attend, and give coins or rubies.
#pragma once

#include "server/clans/Clan.h"

namespace Server {

class Session;

// A gift that members can give.
struct Donation {
    bool InRubies = false; // whether its price is in rubies, not in coins
    int Exp = 0;           // for the clan
    int Tokens = 0;        // items that the giver gets, for the clan's shop
    int Credit = 0;        // contribution of the giver
    int Price = 0;
};
List<Donation> DonationsIn(const World& world); // those in the client's table, and a big one in rubies

// Both return a result code.
int Attend(Session& session, const World& world, const Clan& clan, Clan::Member& own);
int Donate(GameServer& server, Session& session, int kind, int count); // the kind of gift counts from 1
void TellGifts(Session& session); // tells what he has given, and what all members have given together

} // namespace Server
