// The banner of a new level: over the character's head, or beside it if something there is being read or pressed. It
// hides itself when its animation ends.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Animation;
class Text;

class LevelUpUIEffect : public Component {
public:
    Ref<Animation> _Animation;
    Ref<Text> _LevelText;

    void EffectStart(int Level);

    LevelUpUIEffect() : Component(Steps::None) {}

private:
    Routine HideLater(float seconds);
    RunningRoutine _DelayCoroutine;
    std::optional<Vector2> home; // its place in the layout
};
