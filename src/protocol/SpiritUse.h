// Whether a player can have a guardian with him, summoned or in a slot, and whether he can turn into a transform. The
// client tells why not, and the server refuses.
#pragma once

#include "protocol/Stated.h"

// What it depends on. WhyNotUse in ui/growth/guardians/Spirits.cpp fills it in for the client, MayUseSpirit in
// server/growth/GuardianCalls.cpp for the server.
struct SpiritUse {
    Stated<bool> IsHeld;
    bool IsForClass = true; // some transforms aren't for all classes
};

// The text that tells why he can't; null if he can.
constexpr const char* WhyNotUseGuardian(const SpiritUse& use) {
    return use.IsHeld ? nullptr : "UI.SUHO.SELECT_HELD";
}
constexpr const char* WhyNotUseTransform(const SpiritUse& use) {
    return use.IsHeld && use.IsForClass ? nullptr : "UI.TRANSFORM.CANT_USE";
}
