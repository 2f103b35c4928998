// Finds the button that a player without a plan of his own would press next.
#pragma once

#include "engine/ui/Pointer.h"

namespace Offers {
// The button to press next. The one that was pressed last comes last, so that he makes a choice first and confirms it
// then. Of several with the same text the highest one comes first. goal: the map whose dungeon he would enter; 0: none.
std::optional<Pointer::Target> First(const Ref<SceneObject>& answered, int goal);
std::optional<Vector2> Marked(); // the place that the tutorial marks with one of its frames
} // namespace Offers
