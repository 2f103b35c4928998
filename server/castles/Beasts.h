// The beasts that come into the battles for castles some minutes after the beginning. Whoever fells one makes all who
// fight for his clan stronger for a while. Later the beast comes again.
#pragma once

#include "server/Feature.h"

namespace Server::Castles {

struct Beast {
    int Life = 0;        // in hundredths of a per cent
    uint32_t FellAt = 0; // when it fell, from which clients work out when it comes again; 0 while it stands
    bool operator==(const Beast&) const = default;
};
Beast BeastIn(GameServer& server, const Session& session, int castle);

} // namespace Server::Castles
