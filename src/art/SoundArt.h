// Makes sounds for the names of clips that no content brings: blows, voices of beasts, presses, and music on the five
// notes of old songs. Always the same for the same name.
#pragma once

#include "engine/Standard.h"

class SoundArt {
public:
    static float LengthOf(std::string_view name);   // seconds
    static std::string Make(std::string_view name); // as a WAV file; takes a while for music
};
