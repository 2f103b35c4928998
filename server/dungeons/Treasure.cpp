// The chest in the daily dungeons. Players can empty it once in each visit. The client's table says what is in it.
#include "protocol/Dungeons.h"
#include "protocol/enums/Quests.h"
#include "server/dungeons/Places.h"

namespace Server::Places {

// Lets a living player open the chest on a floor of a daily dungeon and hands him what the table
// lists for that floor. TakeTreasure passes on the client's request and sends back the result.
// HasTreasure in the visit makes it work only once.
static int OpenChest(GameServer& server, Session& session, uint32_t chest) {
    constexpr int Reach = 3; // tiles
    Player& player = *session.Playing;
    Visit& visit = player.Self->Dungeon;
    Field& field = server.FieldOf(session);
    const NpcKind* npc = field.TalksTo(player, chest);
    const bool isChest =
        npc && server.world.ClientTable("NPCInfo").Find(
                   {{"index", npc->Index}, {"function", static_cast<int>(enum_NpcFuntion::Treasure_Box)}});
    // Stays null for anything but a chest, and so one test below refuses both a wrong target and a
    // wrong place.
    const Table::Row* floor = isChest ? DailyFloor(server.world, visit) : nullptr;
    if (!floor || visit.HasTreasure || !player.IsAlive()) return ENUM_ALL_ERROR_DAILY_NPC_ERROR;
    if (!field.IsBeside(player, chest, Reach)) return ENUM_ALL_ERROR_DAILY_NPC_DISTANCE;
    // Set only after all checks, so somebody who stood too far away can try again.
    visit.HasTreasure = true;
    ReachGoal(server.world, visit, DailyDungeon_Type::Find_Target);
    field.ShowAnew(player, chest);
    for (const auto& [item, count] : floor->Pairs("boxes", "boxCounts"))
        HandItem(player, server.world.Items.at(server.world.KnownItem(item)), count);
    return SUCCESS;
}
static void TakeTreasure(GameServer& server, Session& session, const CP_DAILY_NPC_CLICK& request) {
    SP_DAILY_NPC_CLICK answer;
    answer.i32Result = OpenChest(server, session, static_cast<uint32_t>(request.i32fieldunique));
    session.Send(answer);
}
static const Answers<TakeTreasure> treasure(Stage::Playing);

} // namespace Server::Places
