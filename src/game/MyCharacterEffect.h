// The show of a new level: what is seen and heard around whoever has reached it.
#pragma once

#include "engine/Component.h"

class PC;
class Text;

// A glow, rings of light, the level over the head and a sound. False if effects are switched off.
bool ShowLevelUp(const Ref<PC>& risen, int level);

// The rings and the level. They go with the own character, and the rings are brighter at great levels.
class MyCharacterEffect : public Component {
public:
    void LevelUp(int level);
    void End(); // called after some seconds without a caller's help

    Ref<SceneObject> normalEffGrp, specialEffGrp;
    Ref<SceneObject> LevelUpEff; // over the head; may carry an animation
    Ref<Text> LevelUpText;

protected:
    void Created() override;
};
