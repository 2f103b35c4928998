// Tokens from the hunting grounds that all servers share. Each ground has its own kind, and merchants there take them
// as money.
#pragma once

#include "protocol/enums/Interface.h"
#include "server/GameServer.h"

namespace Server {

struct HuntingTokens {
    // The currencies' numbers in the client's table of stores.
    static constexpr int OfClouds = static_cast<int>(enum_CoinType::WorldHuntGoods);
    static constexpr int OfSunset = static_cast<int>(enum_CoinType::IntegrationWorldHuntGoods);

    int HeldOfClouds = 0, HeldOfSunset = 0;
    int& Of(int currency) { return currency == OfSunset ? HeldOfSunset : HeldOfClouds; }
    void ReadOlder(const Json& from) { // older servers have called those of clouds just Held
        if (from.Has("Held")) HeldOfClouds = static_cast<int>(from["Held"].Long());
    }
};
void TellTokens(Session& session); // how many he has, and how many he has earned today
// Both tell the panel of the hunting ground how many of today's tokens are left there. FollowHunt is for every other
// time than the first, and also gives tokens for the kills since the last call.
void BeginHunt(Session& session);
void FollowHunt(const GameServer& server, Session& session);

} // namespace Server
