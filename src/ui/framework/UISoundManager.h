// The small sounds of the interface.
#pragma once

#include "engine/Component.h"

enum class SoundType : int32_t;

class UISoundManager : public Component {
public:
    // Plays it with the window manager's UISoundManager; silent while there is none.
    static void Play(SoundType soundType);
    static void PlayTick(bool isTicked);            // for whatever the player ticks: it is heard when the tick is set
    static std::string ClipOf(SoundType soundType); // empty if it has none
    void StartSound(SoundType soundType);
    // Plays the first sound, and the last one iDelay seconds later.
    void Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType, float iDelay);

    UISoundManager() : Component(Steps::None) {}

private:
    Routine ArraySound(SoundType first, SoundType last, float delay);
};
