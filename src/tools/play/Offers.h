// Finds the button that a player without a plan of his own would press next.
#pragma once

#include "engine/ui/Pointer.h"

namespace Offers {
// The button to press next. The one that was pressed last comes last, so that he makes a choice first and confirms it
// then. Of several with the same text the highest one comes first.
std::optional<Pointer::Target> First(const Ref<SceneObject>& answered);
bool AnswersBoss(const SceneObject& button); // whether the button is an answer to a boss in a running fight
std::optional<Vector2> Marked();             // the place that the tutorial marks with one of its frames
} // namespace Offers
