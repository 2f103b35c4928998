// The show of a new level: what is seen and heard around whoever has reached it.
#pragma once

#include "engine/Component.h"

class PC;

// A glow, rings of light and a sound. False if effects are switched off.
bool ShowLevelUp(const Ref<PC>& risen, int level);

// The rings. They go with the own character, and are brighter at great levels.
class MyCharacterEffect : public Component {
public:
    void LevelUp(int level);
    void End(); // called after some seconds without a caller's help

    Ref<SceneObject> normalEffGrp, specialEffGrp;
};
