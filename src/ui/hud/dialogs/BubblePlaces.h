// Where the speech bubble of a guide stands: it explains what the player sees, so it mustn't cover that.
#pragma once

#include "engine/Math.h"

class RectTransform;
class SceneObject;

namespace BubblePlaces {
// While a window is open: the place on the whole screen where the bubble disturbs least. It is `now`, the present one,
// unless another is clearly better.
Rect AmongWindows(const Rect& now, const SceneObject& bubble);
// On the main screen: the height, measured from the upper edge, at which the bubble doesn't cover what the tutorial
// points at. `usual` is tried first.
float HeightBesideTarget(const RectTransform& bubble, float usual);
} // namespace BubblePlaces
