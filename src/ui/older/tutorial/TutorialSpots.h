// Finds the controls in older windows to which steps of the tutorial point, for all steps.
#pragma once

#include "engine/Ref.h"
#include "ui/older/tutorial/TutorialSteps.h"

class QuickSlotBtn;
class SceneObject;

namespace TutorialSpots {
// What a lesson is about among the player's own.
struct Own {
    uint64_t Thing = 0;     // the unique id of the item that the step names; 0: none
    int Skill = 0;          // the skill that he has to put on the bar, unless it is there already
    Ref<QuickSlotBtn> Slot; // the slot of the bar for it

    bool IsSkillInSlot() const;
};
// Null when the window is closed, or when the player has nothing of that kind. If any skill or any slot will do, it
// chooses one and notes it in `own` for later steps.
Ref<SceneObject> Choose(enum_TutorialProcess step, Own& own);
const char* MenuButton(enum_TutorialProcess step); // its name, if the control stands in the older menu; otherwise null
Ref<SceneObject> ToLearn(); // the first skill of the teacher's open list that the character can learn now
} // namespace TutorialSpots
