// The effects that go with the own character.
#pragma once

#include "engine/Component.h"

class MyCharacterEffect : public Component {
public:
    // Glows for a new level, for every hundredth one in a grander way.
    void LevelUp(int level);
    void End(); // of what it shows; comes by itself

    Ref<SceneObject> normalEffGrp, specialEffGrp;
};
