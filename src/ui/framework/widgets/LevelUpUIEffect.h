// The banner of a new level: over the head of the character, or beside it while something is read or pressed there. It
// hides itself with the end of its animation.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Animation;
class Text;

class LevelUpUIEffect : public Component {
public:
    Ref<Animation> _Animation;
    Ref<Text> _LevelText;

    void EffectStart(int Level); // the caller has shown the object

    LevelUpUIEffect() : Component(Steps::None) {}

private:
    Routine HideLater(float seconds);
    RunningRoutine _DelayCoroutine;
    std::optional<Vector2> home; // where the layout has it
};
