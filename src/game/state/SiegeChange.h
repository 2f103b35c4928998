// The server has told the phase of the siege of one kind of castle, and when its battle ends. Either may be as before.
#pragma once

#include "engine/Handlers.h"
#include "protocol/enums/Castles.h"

struct SiegeChange {
    static inline Handlers<const SiegeChange&> Told;

    enum_CastleType Type;
    enum_CastleState Before, Now;
    uint32_t WarEnd; // server time

    // Another siege begins. What was known of all castles held for the last one only, and is forgotten.
    bool IsNextSiege() const {
        using enum enum_CastleState;
        if (Now == ChallengeWait) return Before == ChallengeRequest || Before == ChallengeSelect;
        return Now == Peace && Before == War;
    }
};
