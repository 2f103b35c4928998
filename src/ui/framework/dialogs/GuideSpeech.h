// What somebody who explains the game says in his bubble.
#pragma once

#include <cstdint>
#include <string>

enum class TalkPosType : int32_t;

struct GuideSpeech {
    std::string Name, Talk, AudioClip; // Name: the sprite of the speaker
    TalkPosType Side{};
    float LifeTime = 0, Delay = 0; // seconds; a life of 0 lasts until the bubble is closed
};
