// Warps, and what else the player asks in the field.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class CP_CASH_ITEM_WARP_enum_Type : int32_t;
enum class MovementType : int32_t;
struct Int3;

class WorldRequests {
public:
    // --- Walking and riding
    void SendMove(const Int3& dest); // one step: the next tile is also the goal that the server hears of
    void SendRide(int type);         // a RideOrder
    void SendMoveTypeChange(MovementType type);
    void AskForServerMap(const Int3& around); // as developers see it
    void SendFieldItemPickup(uint32_t unique);
    void SendLifeAction(int Direction, int iType); // a LifeStep

    // --- Warps and the rest
    void UIWarp(int warpIndex);
    void UI_MapSave(int i32Index, CP_CASH_ITEM_WARP_enum_Type eType, const std::string& Name);
    void SendHorseFlagAvailable(int type); // whether the mount shows its flag: 1 or 0
    // The item pays for another name; type is a Renaming.
    void SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type);
};
