// What the handlers of combat reach often.
#pragma once

#include <cstdint>

class TextData_SKillInfo;

constexpr float LogoutHold = 10; // seconds in which a fighter can't leave

// What the server says of a blow or a skill, in one number.
struct HitWord {
    uint32_t Value;
    int Outcome() const { return static_cast<int>(Value & 15); }           // each of both has its own
    int Life() const { return static_cast<int>(Value >> 4 & 0xFFF); }      // per cent that is left to who was hit
    int Animation() const { return static_cast<int>(Value >> 16 & 0xFF); } // of who attacks
};

const TextData_SKillInfo& Skills();
