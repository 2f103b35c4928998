#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void FieldObjectManage::RefreshOccupiedBlocks() {
    NotBuilt("FieldObjectManage::RefreshOccupiedBlocks");
}

[[gnu::weak]] void FieldObjectManage::MoveFailPC(uint32_t, int, int, int) {
    NotBuilt("FieldObjectManage::MoveFailPC");
}
