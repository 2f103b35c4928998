// Follows the siege of one kind of castle as the server tells it.
#pragma once

#include "engine/Component.h"

enum class enum_CastleState : int32_t;

class CastleProcess : public Component {
public:
    enum_CastleState CastleState{-1}; // None
};
