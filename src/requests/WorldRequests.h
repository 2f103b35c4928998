// The player's requests about warps and other things in the field.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class CP_CASH_ITEM_WARP_enum_Type : int32_t;
enum class MovementType : int32_t;
struct Int3;

class WorldRequests {
public:
    // --- Walking and riding
    void SendMove(const Int3& dest); // sends a single step, with the next tile also as the goal
    void SendRide(int type);         // a RideOrder
    void SendMoveTypeChange(MovementType type);
    void AskForServerMap(const Int3& around); // for developers: the tiles of the map as the server has them
    void SendFieldItemPickup(uint32_t unique);
    void SendLifeAction(int Direction, int iType); // a LifeStep

    // --- Warps and the rest
    void UIWarp(int warpIndex);
    void UI_MapSave(int i32Index, CP_CASH_ITEM_WARP_enum_Type eType, const std::string& Name);
    void SendHorseFlagAvailable(bool shows); // whether the mount shows the clan's flag
    // The item pays for the new name. _Type: a Renaming.
    void SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type);
};
