#include "world/field/OccupiedManage.h"

#include "engine/Log.h"
#include "protocol/enums/World.h"

void OccupiedManage::AddOccupiedBlocks(uint32_t unique, const Int3& tile, int appeartype, int size) {
    const bool isSilent = appeartype == Arrival::AmongOthers;
    if (size < 1) {
        if (!_OccupiedTile.insert(tile).second && !isSilent)
            Log::Error("tile is occupied already! : {} {} {}", unique, tile.X, tile.Y);
        return;
    }
    for (int i = -size; i <= size; ++i)
        for (int j = -size; j <= size; ++j)
            if (!_OccupiedTile.insert({tile.X + i, tile.Y + j}).second && !isSilent)
                Log::Error("tile is occupied already!{} {}", tile.X + i, tile.Y + j);
}

void OccupiedManage::RemoveOccupiedBlocks(uint32_t unique, const Int3& tile, int size) {
    for (int i = -size; i <= size; ++i)
        for (int j = -size; j <= size; ++j)
            if (!_OccupiedTile.erase({tile.X + i, tile.Y + j}))
                Log::Error("not occupied tile removing ! : {} {} {}", unique, tile.X + i, tile.Y + j);
}
