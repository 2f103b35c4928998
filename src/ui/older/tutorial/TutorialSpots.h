// Finds the controls in older windows to which steps of the tutorial point.
#pragma once

#include "ui/older/tutorial/TutorialSteps.h"

class SceneObject;

namespace TutorialSpots {
// Null when the window is closed, and for steps about a skill or a thing of the player's, which
// TutorialUIContainer::ControlOf chooses.
Ref<SceneObject> Of(enum_TutorialProcess step);
const char* MenuButton(enum_TutorialProcess step); // its name, if the control stands in the older menu; otherwise null
// The first skill of the teacher's list that the character hasn't learned. hasBook: only skills whose book he has.
Ref<SceneObject> ToLearn(bool hasBook);
} // namespace TutorialSpots
