// The small sounds of the interface.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

enum class SoundType : int32_t;

class UISoundManager : public Component {
public:
    static void Play(SoundType soundType); // through the window manager's; nothing without one
    void StartSound(SoundType soundType);
    // One, and another a while later.
    void Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType, float iDelay);

    Dictionary<SoundType, std::string> SoundCatalog; // the clip of each

    UISoundManager() : Component(Steps::None) {}

private:
    Routine ArraySound(SoundType first, SoundType last, float delay);
};
