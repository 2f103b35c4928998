// Tiles where somebody stands, so that nobody else can walk there, and what happens if the server refuses a step.
#include "engine/Log.h"
#include "game/GameMain.h"
#include "map/MapControl.h"
#include "map/ObjectManage.h"
#include "world/PC.h"
#include "world/control/DevMarks.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/ShutGates.h"

#include <unordered_set>

// Rebuilds the set of tiles on which nobody else can walk, and puts the own character right after
// the server has refused a step. A refresh empties the shared set, adds the ground of living NPCs
// and other players, and then lets the shut gates add theirs. The own character has the type YOU
// and so never blocks itself here. A refusal moves the figure first and then, for the own
// character alone, brings the controls and the map in line with the tile that the server named.
static bool IsInTheWay(const Clickable& object) {
    const bool isSomebody = object.myType == CharacterType::NPC || object.myType == CharacterType::PC;
    return isSomebody && object.deadOrAlive == DeadOrAlive::ALIVE;
}
static void TakeGround(const Clickable& object, std::unordered_set<Int3>& occupied) {
    OccupiedManage::EachTaken(object.finaltilexy, object.tileSize, [&](const Int3& tile) {
        // A body with a size can reach over the edge of the map, and such tiles are dropped
        // silently. One of size 0 skips this test, so a bad tile of its own ends in the error
        // below.
        const bool isBeyondMap = object.tileSize > 0 && (tile.X <= 0 || tile.Y <= 0);
        if (isBeyondMap) return;
        if (Game().IsTileAvailable(tile))
            occupied.insert(tile);
        else
            Log::Error("unique : [ {} ] overlapped tile occupied {} {}", object.unique, tile.X, tile.Y);
    });
}
void FieldObjectManage::RefreshOccupiedBlocks() {
    Log::Info("************************ RefreshOccupiedBlocks **********************************");
    std::unordered_set<Int3>& occupied = _OccupiedManage._OccupiedTile;
    occupied.clear();
    for (const auto& [unique, object] : liveFieldDic)
        if (object && IsInTheWay(*object)) TakeGround(*object, occupied);
    // Has to come after the clear, which also removes the tiles of the gates.
    ShutGates::Bar(occupied);
}

void FieldObjectManage::MoveFailPC(uint32_t unique, int x, int y, int result) {
    // Null both for an unknown unique and for an object that isn't a character.
    const Ref<Character> character = liveFieldDic.Get(unique).As<Character>();
    if (!character) return Log::Error("unkown PC Movefail: {} : {}", unique, result);
    Log::Info("Unique : {}x : {}result : {}", unique, x, result);
    character->MoveFail({x, y});
    if (character->myType != CharacterType::YOU) return Log::Error("Movefail : {}", result);
    Game().playerControl->AttackAnswered();
    // The controls take the server's tile as the requested one, so that they don't hold on to the
    // refused target.
    Game().playerControl->requestedTile = {x, y};
    if (const Ref<MapControl> blocks = MapControl::Loaded()) blocks->MoveFail({x, y});
    if (Game()._ObjectManage) Game()._ObjectManage->CheckUpdate();
    DevMarks::Get().ShowMoveTarget({x, y});
    enum Reason { SomebodyStandsThere = 11, TileIsBlocked = 12, Unexplained = 15, SomebodyInvisibleStandsThere = 16 };
    // The reason only decides the log line; the position has been corrected by now, whatever it
    // is.
    switch (result) {
    case SomebodyStandsThere: return Log::Info("My Movefail Another character : {} {} {}", result, x, y);
    case TileIsBlocked: return Log::Error("My Movefail [Blocked Tile] : {} {} {}", result, x, y);
    case Unexplained: return Log::Info("My Movefail because  : {} {} {}", result, x, y);
    case SomebodyInvisibleStandsThere:
        return Log::Info("My Movefail because of an Invisiable : {} {} {}", result, x, y);
    default: return;
    }
}
