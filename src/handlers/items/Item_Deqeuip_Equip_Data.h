// An item that is taken off only to put another on: what the character could do before, to tell the player the change.
#pragma once

#include "protocol/Structures.h"

struct Item_Deqeuip_Equip_Data {
    std::optional<BalanceInfo> Temp_BalanceInfo;
    uint64_t DequipUnique = 0, EquipUnique = 0;
    void Clear() { *this = {}; }
};
