// For developers: the tiles around a place on which one can stand by the server's own map, and who stands there.
#include "protocol/World.h"
#include "server/Feature.h"

namespace Server {

SP_DebugMapInfo Scene::Describe(Spot around) const {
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
    // Ring by ring from the inside: the message has only room for the nearest tiles.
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

// Only for operators, since the answer also contains players who are hidden.
static void ShowMap(GameServer& server, Session& session, const CP_Debuging& request) {
    if (!server.IsOperator(session)) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    // Cuts the numbers of the request to those that a tile can have.
    const Spot around = Spot::Of(Spot{request.X, request.Y}.Packed());
    session.Send(server.FieldOf(session).Describe(around));
}
static const Answers<ShowMap> developersView(Stage::Playing);

} // namespace Server
