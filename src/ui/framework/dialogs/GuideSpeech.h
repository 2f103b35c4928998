// What a character who explains the game says in a speech bubble.
#pragma once

#include <cstdint>
#include <string>

enum class TalkPosType : int32_t;

struct GuideSpeech {
    std::string Name, Talk, AudioClip; // Name: the sprite of the speaker
    TalkPosType Side{};
    float LifeTime = 0, Delay = 0; // in seconds; LifeTime 0: until the player closes the bubble
};
