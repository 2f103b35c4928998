// Follows the siege of one kind of castle as the server tells it.
#pragma once

#include "engine/Component.h"

enum class enum_CastleState : int32_t;

class CastleProcess : public Component {
public:
    // The word holds the new state, and more; the time is the end of the war.
    void SetCastleState(uint32_t var, uint32_t varT);
    void CastleBroadCast(uint32_t uType); // tells everybody how long it is until the war

    enum_CastleState CastleState{-1}; // None
    uint32_t uCastleWarEnd_TimeStamp = 0; // server time
};
