// Some NPCs bless whoever talks to them. The client's tables name the item whose buff that is.
#include "protocol/Combat.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

static void Bless(GameServer& server, Session& session, const CP_Npc_Buff& request) {
    constexpr int Blesses = 15;
    Field& field = server.FieldOf(session);
    const NpcKind* npc = field.TalksTo(*session.Playing, request.dwFieldUnique);
    SP_Npc_Buff answer;
    answer.dwFieldUnique = request.dwFieldUnique;
    answer.iNpcID = request.iNpcID;
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    for (const Table::Row& row : server.world.ClientTable("NPCInfo").Rows()) {
        if (!npc || row.Int("index") != npc->Index || row.Int("function") != Blesses || !session.Playing->IsAlive())
            continue;
        field.PutBuff(*session.Playing, server.world.Items.at(row.Int("functionValue")).Buff(), session.Playing->Id);
        answer.iResult = SUCCESS;
    }
    session.Send(answer);
}
static const Answers<Bless> blessings(Stage::Playing);

} // namespace Server
