// The banner of a new level; hides itself with the end of its animation.
#pragma once

#include "engine/Component.h"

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
};
