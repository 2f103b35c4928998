// The beasts that come into the battles for castles, each some minutes after the battle has begun. Whoever fells one
// makes all who fight for his clan stronger for a while; later it comes again.
#pragma once

#include "server/Feature.h"

namespace Server::Castles {

struct Beast {
    int Life = 0;        // in hundredths of a per cent
    uint32_t FellAt = 0; // as clients reckon from there when it comes; 0 while it stands
    bool operator==(const Beast&) const = default;
};
Beast BeastIn(GameServer& server, const Session& session, int castle);

} // namespace Server::Castles
