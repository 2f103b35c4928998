// Darkens a control while the character can't do what it is for, since he is stunned, asleep, frozen or the like.
// HelplessVeil.layout puts it over the places of both bars, so that any other look of what can't be used now has its
// place here. What else shall show on all these places, such as a flash when a skill is ready again, is a component
// like this one in that layout: AutoUseSlot around it has the skill, and HeldSkills::ReadyAt tells the time.
#pragma once

#include "engine/Component.h"

class HelplessVeil : public Component {
public:
    bool Moves = false; // the control makes the character walk, so it is also dark while he is bound
    Ref<SceneObject> Veil;

protected:
    void Step() override;
};
