// Finds the controls in older windows to which steps of the tutorial point.
#pragma once

#include "ui/older/tutorial/TutorialSteps.h"

class SceneObject;

namespace TutorialSpots {
// null when the window is closed, and for steps whose control depends on what the player has
Ref<SceneObject> Of(enum_TutorialProcess step);
// The first skill of the teacher's list that the character hasn't learned. hasBook: only skills whose book he has.
Ref<SceneObject> ToLearn(bool hasBook);
} // namespace TutorialSpots
