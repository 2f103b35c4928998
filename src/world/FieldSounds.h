// Sounds that come from somebody or from a place in the field. How loud each kind is, the player has set.
#pragma once

#include "engine/Math.h"

class Clickable;

void PlaySoundOf(const Clickable& who, const std::string& clip); // as loud as all of his kind
void PlaySoundAt(const Vector3& place, const std::string& clip); // as loud as what else is heard there
