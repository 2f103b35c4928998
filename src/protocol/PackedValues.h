// Reads and makes the packed values of tiles and appearances.
#pragma once

#include "engine/Math.h"

enum class DeadOrAlive : int32_t;

// What the detail of somebody who comes into view says: SP_Appear::_detail or SP_NPCAppear::_detail.
struct detailApart {
    int dir = 0;        // where he looks
    int appearType = 0; // an Arrival; of SP_DisAppear::_detail a Departure
    int atkSpeed = 0;
    DeadOrAlive deadOrAlive{};
    uint32_t disappearTime = 0;                  // when his body dissolves if he is dead already, in milliseconds
    bool atkFirst = false;                       // an NPC that attacks by itself
    bool ourside = false, CastleOutSide = false; // on the player's side, of his clan
    static constexpr int PCworldTeam = 0, NPCworldTeam = 0; // no detail names a team
};

struct PackedValues {
    // A tile's position: x in the upper 16 bits, y in the lower ones.
    static uint32_t CombineXY(int x, int y) { return static_cast<uint32_t>(x) << 16 | static_cast<uint32_t>(y); }
    static uint32_t UncombineX(uint32_t position) { return position >> 16; }
    static uint32_t UncombineY(uint32_t position) { return position & 0xFFFF; }
    static Int3 TileOf(uint32_t position) {
        return {static_cast<int>(UncombineX(position)), static_cast<int>(UncombineY(position))};
    }

    static detailApart ApartDetail(uint32_t detail);
};
