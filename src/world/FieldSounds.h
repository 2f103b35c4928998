// Sounds that come from somebody or from a place in the field. How loud each kind is, the player has set.
#pragma once

#include "engine/Math.h"

class Clickable;

// As loud as the player has set for characters of this kind.
void PlaySoundOf(const Clickable& who, const std::string& clip);
void PlaySoundAt(const Vector3& place, const std::string& clip); // as loud as the player has set for other players
