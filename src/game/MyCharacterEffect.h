// The effects that go with the own character.
#pragma once

#include "engine/Component.h"

class MyCharacterEffect : public Component {
public:
    // Glows when the character reaches a level; more brightly at every hundredth level.
    void LevelUp(int level);
    void End(); // ends the glow; called after some seconds without a caller's help

    Ref<SceneObject> normalEffGrp, specialEffGrp;
};
