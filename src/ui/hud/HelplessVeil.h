// Darkens a control while the character can't do what it asks for: stunned, asleep, frozen and the like.
#pragma once

#include "engine/Component.h"

class HelplessVeil : public Component {
public:
    bool Moves = false; // it makes him walk, which being bound prevents, too
    Ref<SceneObject> Veil;

protected:
    void Step() override;
};
