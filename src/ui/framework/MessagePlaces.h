// How large a short message is and where it stands, so that it covers nothing the player may want to read or press.
#pragma once

#include "engine/Math.h"

class SceneObject;

namespace MessagePlaces {
// Makes the plate as wide as its text. A long text gets a second line.
void FitToText(SceneObject& plate);
// The usual place at the upper edge of the screen, or the nearest free one, in pixels, with the space around the plate.
Rect FreePlaceFor(const SceneObject& plate);
} // namespace MessagePlaces
