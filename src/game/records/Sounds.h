// Sounds that wait for their time.
#pragma once

#include "engine/Math.h"

enum class LoudAs : int32_t;
enum class SoundFrom : int32_t;

struct PlaySoundEffectData {
    std::string clipName;
    float PlayTiming; // real time since the start
    Vector3 targetPos;
    LoudAs Whose;
    SoundFrom From;
    bool operator==(const PlaySoundEffectData&) const = default;
};
