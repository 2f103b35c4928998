/*
 * Keeps a character's blessing points between 0 and Limits::Blessing, and lets NPCs put buffs on
 * players. SpendBlessing changes the points through GiveBlessing, so the client hears of each new
 * total. Bless works apart from the points: it looks up the NPC's buff in a client table and
 * answers with success or failure.
 */
#include "server/field/Blessings.h"

#include "protocol/Combat.h"
#include "protocol/Limits.h"
#include "protocol/World.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

void GiveBlessing(Player& player, int points) {
    int& own = player.Self->Of<Blessing>().Points;
    own = std::clamp(own + points, 0, Limits::Blessing);
    SP_Dangun news;
    news.iDangun = own;
    player.Link.Send(news);
}
bool SpendBlessing(Player& player) {
    // Needed before the call: the clamp would turn 0 - 1 into 0, and the kill would pass as paid
    // for.
    if (player.Self->Of<Blessing>().Points == 0) return false;
    GiveBlessing(player, -1);
    return true;
}
static const OwnPart ownBlessing([](Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    own.dangun = hero.Of<Blessing>().Points;
});

// Some NPCs bless whoever talks to them. For these the client's table names an item, whose buff they give.

static void Bless(GameServer& server, Session& session, const CP_Npc_Buff& request) {
    constexpr int Blesses = static_cast<int>(enum_NpcFuntion::EventBuff);
    Field& field = server.FieldOf(session);
    Player& player = *session.Playing;
    const NpcKind* npc = field.TalksTo(player, request.dwFieldUnique);
    // Stays null if the player talks to no such NPC, is dead, or the NPC has no buff to give.
    const Table::Row* row =
        npc && player.IsAlive()
            ? server.world.ClientTable("NPCInfo").Find({{"index", npc->Index}, {"function", Blesses}})
            : nullptr;
    SP_Npc_Buff answer;
    answer.dwFieldUnique = request.dwFieldUnique;
    answer.iNpcID = request.iNpcID;
    answer.iResult = row ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    if (row) field.PutBuff(player, server.world.Items.at(row->Int("functionValue")).Buff(), player.Id);
    session.Send(answer);
}
static const Answers<Bless> blessings(Stage::Playing);

} // namespace Server
