// Warps, and what else the player asks in the field.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class CP_CASH_ITEM_WARP_enum_Type : int32_t;

class WorldRequests {
public:
    void UIWarp(int warpIndex);
    void UI_MapSave(int i32Index, CP_CASH_ITEM_WARP_enum_Type eType, const std::string& Name);
    void SendHorseFlagAvailable(int type);
    void SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type);
};
