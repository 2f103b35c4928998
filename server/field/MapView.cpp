// What developers see of the server's own map: the tiles around a place that one can stand on, and who stands there.
#include "protocol/World.h"
#include "server/Feature.h"

namespace Server {

SP_DebugMapInfo Field::Describe(Spot around) const {
    constexpr int Reach = 6;
    SP_DebugMapInfo told;
    std::map<std::pair<int, int>, _tileInfo> taken;
    for (const Npc& npc : npcs)
        if (npc.IsAlive()) taken[{npc.At.X, npc.At.Y}] = {.unittype = _tileInfo::Monster, .dwCharUnique = npc.Id};
    for (const Player* player : players) {
        _tileInfo& tile = taken[{player->Self->At.X, player->Self->At.Y}];
        tile.unittype = tile.Person;
        tile.dwCharUnique = player->Id;
        tile.name = player->Self->Name;
    }
    // Ring by ring, so that the nearest have a place in the message.
    for (int ring = 0; ring <= Reach; ++ring)
        for (int x = around.X - ring; x <= around.X + ring; ++x)
            for (int y = around.Y - ring; y <= around.Y + ring; ++y) {
                const auto found = taken.find({x, y});
                if (around.StepsTo({x, y}) != ring || !told.tileInfo.Has(told.iCnt)) continue;
                if (found == taken.end() && !map.IsWalkable({x, y})) continue;
                _tileInfo& tile = told.tileInfo[told.iCnt++];
                if (found != taken.end()) tile = found->second;
                tile.x = x;
                tile.y = y;
            }
    return told;
}

// It also shows who hides.
static void ShowMap(GameServer& server, Session& session, const CP_Debuging& request) {
    if (!server.IsOperator(session)) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    const Spot around = Spot::Of(Spot{request.X, request.Y}.Packed()); // as far as tiles are counted
    session.Send(server.FieldOf(session).Describe(around));
}
static const Answers<ShowMap> developersView(Stage::Playing);

} // namespace Server
