// The effects that go with the own character.
#pragma once

#include "engine/Component.h"

class Text;

class MyCharacterEffect : public Component {
public:
    // Shows a new level, every hundredth one in a grander way.
    void LevelUp(int level);
    void End(); // of what it shows; comes by itself

    Ref<SceneObject> normalEffGrp, specialEffGrp;
    Ref<SceneObject> LevelUpEff; // over the head; may carry an animation
    Ref<Text> LevelUpText;
};
