// Sounds that wait for their time.
#pragma once

#include "engine/Math.h"

struct PlaySoundEffectData {
    std::string clipName;
    float PlayTiming; // real time since the start
    Vector3 targetPos;
    bool operator==(const PlaySoundEffectData&) const = default;
};
