// What members do for their clan each day: they attend, and give coins or rubies.
#pragma once

#include "protocol/ClanPayments.h"
#include "server/clans/Clan.h"

namespace Server {

class Session;

List<ClanDonation> KindsOfGifts(const World& world);
// Both return a result code.
int Attend(Session& session, const World& world);
int Donate(GameServer& server, Session& session, int kind, int count); // the kind of gift counts from 1
void TellGifts(Session& session); // tells what he has given, and what all members have given together

} // namespace Server
