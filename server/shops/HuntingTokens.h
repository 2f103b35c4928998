// What is earned in the hunting grounds of all servers, and what their merchants take. Each ground has tokens of its
// own.
#pragma once

#include "protocol/enums/Interface.h"
#include "server/GameServer.h"

namespace Server {

struct HuntingTokens {
    static constexpr int OfClouds = static_cast<int>(enum_CoinType::WorldHuntGoods); // currencies of stores
    static constexpr int OfSunset = static_cast<int>(enum_CoinType::IntegrationWorldHuntGoods);
    static bool Are(int currency) { return currency == OfClouds || currency == OfSunset; }

    int Held = 0, HeldOfSunset = 0;
    int& Of(int currency) { return currency == OfSunset ? HeldOfSunset : Held; }
};
void TellTokens(const GameServer& server, Session& session);
// The panel of the ground; what was slain since the last time brings tokens.
void TellHunt(const GameServer& server, Session& session, bool isBeginning);

} // namespace Server
