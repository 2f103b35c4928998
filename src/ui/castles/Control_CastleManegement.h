// The bosses of the own castle and the way to it, in the window of the siege.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

#include <span>

class Control_CastleManegement : public Component {
public:
    void Receive_CastleManegement(std::span<const BangpaCastleBossInfo> infos);
    void Receive_Warp(int iResult);
};
