// The map of a castle under siege.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

#include <span>

enum class CastleTeam : int32_t;

class Castle_WorldMap : public Component {
public:
    void Open(); // asks for the state of the siege
    void Receive_CastleWorldMapPosInfo(std::span<const SinmulBuffInfo> sinmulBuffInfos);
    void Receive_CastleWorldMapInfo(int iMapIndex, uint32_t ui32CastleGate, uint32_t CastleSinmul,
                                    uint32_t ui32RemainSec);

    // --- The sacred objects, by their place
    void SinmulPosSet(int charUnique, uint32_t _postion, uint32_t _mapindex); // its holder has moved
    void SinmulMemberMove(int unique);
    void HPState_CheckIcon(int iType);

    CastleTeam _CastleTeam{}; // the player's side
};
