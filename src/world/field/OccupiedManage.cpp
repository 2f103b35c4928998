#include "world/field/OccupiedManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void OccupiedManage::AddOccupiedBlocks(uint32_t, const Int3&, int, int) {
    NotBuilt("OccupiedManage::AddOccupiedBlocks");
}

[[gnu::weak]] void OccupiedManage::RemoveOccupiedBlocks(uint32_t, const Int3&, int) {
    NotBuilt("OccupiedManage::RemoveOccupiedBlocks");
}
