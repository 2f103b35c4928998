// Darkens a control while the character can't do what it is for, since he is stunned, asleep, frozen or the like.
//
// It lies over all slots of both bars, with a layout of its own. So what every slot shows of its skill has its place
// here, such as a flash when it can be used again: HeldSkills::ReadyAt(slot->SkillIndex) tells when that is.
#pragma once

#include "engine/Component.h"

class HelplessVeil : public Component {
public:
    bool Moves = false; // the control makes the character walk, so it is also dark while he is bound
    Ref<SceneObject> Veil;

protected:
    void Step() override;
};
