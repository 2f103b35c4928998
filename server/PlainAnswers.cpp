// Requests for what isn't there. Each gets the answer that its client waits for: a list without entries.
#include "protocol/AllRecords.h"
#include "server/Feature.h"

namespace Server {

template <typename Answer, typename Request>
static void Empty(GameServer&, Session& session, const Request&) {
    session.Send(Answer());
}

static const Answers<Empty<SP_CastleUpgradeInfo, CP_CastleUpgradeInfo>,
                     Empty<SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, CP_MUNPA_CASTLE_RAID_DUNGEON_INFO>>
    plainAnswers(Stage::AtServer);

} // namespace Server
