// Dungeons lead to one of the maps for a time. Whoever leaves that map, by whatever way, has left the dungeon.
#include "protocol/Dungeons.h"
#include "server/GameServer.h"
#include "tables/ResultCodes.h"

namespace Server {

void GameServer::EnterDungeon(Session& session, const CP_Dungeon_Start& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const auto found = world.Dungeons.find({request.iDungeonID, request.iDungeonFloor});
    SP_Dungeon_Start answer;
    if (found == world.Dungeons.end() || !world.Maps.contains(found->second.Map) || !player.IsAlive())
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (hero.Dungeon.Index != 0)
        answer.iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING;
    else if (hero.Level < found->second.Level)
        answer.iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    else if (hero.Money < found->second.Price)
        answer.iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_COST;
    if (answer.iResult != SUCCESS) return session.Send(answer);

    const DungeonKind& floor = found->second;
    answer.uRemainSec = floor.Seconds;
    session.Send(answer);
    if (floor.Price > 0) GiveMoney(player, -floor.Price, 0);
    const int home = hero.Map;
    const Spot at = hero.At;
    LoadMap(session, floor.Map, world.Maps.at(floor.Map).Start);
    const int64_t end = floor.Seconds == 0 ? std::numeric_limits<int64_t>::max() : now + floor.Seconds * int64_t{1000};
    hero.Dungeon = {request.iDungeonID, end, home, at};
}

void GameServer::LeaveDungeon(Session& session, const CP_Dungeon_Out&) {
    const auto dungeon = session.Playing->Self->Dungeon;
    if (dungeon.Index == 0) return Refuse(session, ENUM_ALL_ERROR_FAILED);
    LoadMap(session, dungeon.HomeMap, dungeon.HomeAt);
}

void GameServer::StepDungeons() {
    for (const auto& session : sessions)
        if (session->At == Stage::Playing && session->Playing->Self->Dungeon.Index != 0 &&
            session->Playing->Self->Dungeon.EndsAt <= now)
            LeaveDungeon(*session, {});
}

} // namespace Server
