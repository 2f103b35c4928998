// Darkens a control while the character can't do what it is for, since he is stunned, asleep, frozen or the like. It
// lies over the slots of both bars, too, so that any other look of what can't be used now has its place here.
#pragma once

#include "engine/Component.h"

class HelplessVeil : public Component {
public:
    bool Moves = false; // the control makes the character walk, so it is also dark while he is bound
    Ref<SceneObject> Veil;

protected:
    void Step() override;
};
