// Makes the sounds for which no content pack has a clip: blows, animals, buttons and music. How a sound is made follows
// from its name, so the same name always gives the same sound.
#pragma once

#include "engine/Standard.h"

class SoundArt {
public:
    static float LengthOf(std::string_view name);   // seconds
    static std::string Make(std::string_view name); // returns a WAV file; for music this takes a while
};
