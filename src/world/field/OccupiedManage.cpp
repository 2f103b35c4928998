/*
 * Marks and frees the square of tiles around a character. Both ways go through EachTaken, so an
 * add and a remove with the same tile and size touch the same tiles. A clash is logged and changes
 * nothing else.
 */
#include "world/field/OccupiedManage.h"

#include "engine/Log.h"
#include "protocol/enums/World.h"

void OccupiedManage::AddOccupiedBlocks(uint32_t unique, const Int3& tile, int appeartype, int size) {
    const bool isSilent = appeartype == Arrival::AmongOthers;
    EachTaken(tile, size, [&](const Int3& taken) {
        // The set has one entry even for two characters on a tile, so the first removal frees it
        // and the second logs an error.
        const bool isNew = _OccupiedTile.insert(taken).second;
        if (isNew || isSilent) return;
        if (size < 1)
            Log::Error("tile is occupied already! : {} {} {}", unique, taken.X, taken.Y);
        else
            Log::Error("tile is occupied already!{} {}", taken.X, taken.Y);
    });
}

void OccupiedManage::RemoveOccupiedBlocks(uint32_t unique, const Int3& tile, int size) {
    EachTaken(tile, size, [&](const Int3& left) {
        const bool wasTaken = _OccupiedTile.erase(left) > 0;
        if (!wasTaken) Log::Error("not occupied tile removing ! : {} {} {}", unique, left.X, left.Y);
    });
}
