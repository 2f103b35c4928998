// What the screen offers to who plays by himself.
#pragma once

#include "engine/ui/Pointer.h"

namespace Offers {
// The button to press next. What has just been answered comes last, so that a choice is made first and confirmed then;
// of several that read the same the uppermost comes first.
std::optional<Pointer::Target> First(const Ref<SceneObject>& answered);
bool AnswersBoss(const SceneObject& button); // in a fight that goes on
std::optional<Vector2> Marked();             // framed by the tutorial, in either shape
} // namespace Offers
