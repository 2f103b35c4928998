// What is earned in the hunting ground of all servers, and what its merchant takes.
#pragma once

#include "server/Session.h"

namespace Server {

struct HuntingTokens {
    static constexpr int Currency = 8; // of stores

    int Held = 0;
};
struct TokensToday {
    static constexpr Lasts Kept = Lasts::Today; // the ground gives so many a day
    int Earned = 0;
};
void TellTokens(Session& session);

} // namespace Server
