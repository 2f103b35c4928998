// Sound effects that are to be played later.
#pragma once

#include "engine/Math.h"

enum class LoudAs : int32_t;
enum class SoundFrom : int32_t;

struct PlaySoundEffectData {
    std::string clipName;
    float PlayTiming; // when to play it, in real time since the client's start
    Vector3 targetPos;
    LoudAs Whose;
    SoundFrom From;
    bool operator==(const PlaySoundEffectData&) const = default;
};
