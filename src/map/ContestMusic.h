// The music of the fight for a sacred object of a castle. While it is on, SoundTrigger::MusicHere names it in place of
// the music of the place. It ends when no object is hurt any more, or when the player comes to another place.
#pragma once

#include "engine/Handlers.h"

#include <array>

namespace ContestMusic {
void Begin();                                   // somebody challenges an object
void Follow(const std::array<float, 4>& lives); // the life of all objects in per cent, whenever the server tells it
void PlaceEntered();
bool IsOn();
inline constinit Handlers<> Ended; // called when the fight is over while the player is still there
inline constexpr const char* Name = "bgm_53_original";
} // namespace ContestMusic
