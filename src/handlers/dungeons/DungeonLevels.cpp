// Receives the levels for which the server has made the dungeons.
#include "game/state/DungeonLevels.h"
#include "game/state/OwnState.h"
#include "handlers/Receives.h"
#include "protocol/DungeonLevels.h"

static void ReceiveLevels(const SP_DUNGEON_LEVELS& packet) {
    auto& levels = OwnState<DungeonLevels>().Levels;
    levels.clear();
    for (const stDungeonLevel& told : packet.stLevels)
        if (told.i32Level > 0) levels[{Enum_DungeonType{told.i32Type}, told.i32Dungeon, told.i32Floor}] = told.i32Level;
}
static const Receives<ReceiveLevels> levelMessages;
