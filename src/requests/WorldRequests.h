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
    // Sends a single step, with the next tile also as the goal. It leads away from whoever has turned to him to talk.
    void SendMove(const Int3& dest);
    void SendRide(int type);                       // a RideOrder
    void SendMoveTypeChange(MovementType type);    // for a character on foot
    void AskForServerMap(const Int3& around);      // for developers: the tiles of the map as the server has them
    void SendFieldItemPickup(uint32_t unique);     // the item's id in the field
    void SendLifeAction(int Direction, int iType); // one of eight directions, and a LifeStep

    // --- Warps and the rest
    void UIWarp(int warpIndex); // a row of TextData_WarpInfo. If the player can't go now, he is told so
    // The places that the player has saved, counted from 0: goes to one, saves this place, deletes or renames one. Only
    // renaming needs the name; a new place gets that of the map.
    void UI_MapSave(int i32Index, CP_CASH_ITEM_WARP_enum_Type eType, const std::string& Name);
    void SendHorseFlagAvailable(bool shows); // whether the mount shows the clan's flag
    // The item pays for the new name. _Type: a Renaming.
    void SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type);
};
