// Where the controls are in the older windows that steps of the tutorial point at.
#pragma once

#include "ui/older/tutorial/TutorialSteps.h"

class SceneObject;

namespace TutorialSpots {
Ref<SceneObject> Of(enum_TutorialProcess step); // null where it depends on what the player has, and for closed windows
// Of what the teacher shows, the first that the character hasn't learned; of those whose book he has, or of all.
Ref<SceneObject> ToLearn(bool hasBook);
} // namespace TutorialSpots
