// The small sounds of the interface.
#pragma once

#include "engine/Component.h"

enum class SoundType : int32_t;

class UISoundManager : public Component {
public:
    // Plays it with the window manager's UISoundManager; silent while there is none.
    static void Play(SoundType soundType);
    // How a try came out: to enhance a piece, or to make or change one. All windows play these.
    static void PlayEnhanced(bool hasWorked, float delay = 0); // delay: in seconds
    static void PlayMade(bool hasWorked);
    void StartSound(SoundType soundType);
    // Plays the first sound, and the last one iDelay seconds later.
    void Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType, float iDelay);

    UISoundManager() : Component(Steps::None) {}

private:
    Routine ArraySound(SoundType first, SoundType last, float delay);
};
