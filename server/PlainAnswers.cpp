<<<<<<< HEAD
// Requests for what isn't there. Each gets the answer that its client waits for: a refusal that shows as a message.
=======
// Requests for what isn't there. Each gets the answer that its client waits for: a list without entries.
>>>>>>> main
#include "protocol/AllRecords.h"
#include "server/Feature.h"

namespace Server {

<<<<<<< HEAD
template <typename Request, typename Answer, typename Number>
static void Refuse(GameServer& server, Session& session, Number Answer::*result) {
    server.Say("{} asks for {}, which is not understood", session.Account, NameOfMessage(Request::ProtocolId));
    Answer answer;
    answer.*result = static_cast<Number>(ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
}
template <typename Request, auto Result>
static void Refusal(GameServer& server, Session& session, const Request&) {
    Refuse<Request>(server, session, Result);
}

static const Answers<Refusal<CP_DAILY_NPC_CLICK, &SP_DAILY_NPC_CLICK::i32Result>>
=======
template <typename Answer, typename Request>
static void Empty(GameServer&, Session& session, const Request&) {
    session.Send(Answer());
}

static const Answers<Empty<SP_CastleUpgradeInfo, CP_CastleUpgradeInfo>,
                     Empty<SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, CP_MUNPA_CASTLE_RAID_DUNGEON_INFO>>
>>>>>>> main
    plainAnswers(Stage::AtServer);

} // namespace Server
