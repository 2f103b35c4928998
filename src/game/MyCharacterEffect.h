// The effects that go with the own character.
#pragma once

#include "engine/Component.h"

class Text;

class MyCharacterEffect : public Component {
public:
    // Shows a new level, every hundredth one in a grander way.
    void LevelUp(int level);

    Ref<SceneObject> normalEffGrp, specialEffGrp;
    Ref<SceneObject> LevelUpEff; // carries the animation
    Ref<Text> LevelUpText;
};
