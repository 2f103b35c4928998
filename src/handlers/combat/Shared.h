// What the handlers of combat reach often.
#pragma once

#include "protocol/PackedDetails.h"

class TextData_SKillInfo;

constexpr float LogoutHold = 10; // seconds in which a fighter can't leave

// What the server says of a blow or a skill, in one number.
struct HitWord {
    uint32_t Value;
    int Outcome() const { return HitDetail::Outcome.In(Value); }
    int Life() const { return HitDetail::LifePercent.In(Value); }
    int Animation() const { return HitDetail::Animation.In(Value); }
};

const TextData_SKillInfo& Skills();
