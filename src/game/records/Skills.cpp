#include "game/records/Skills.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool QuickSlot_Info::RegistItem(uint64_t, int, int) {
    NotBuilt("QuickSlot_Info::RegistItem");
    return false;
}

[[gnu::weak]] bool QuickSlot_Info::RegistSkill(int, int) {
    NotBuilt("QuickSlot_Info::RegistSkill");
    return false;
}
