// The banner with a map's name: plays its animations and hides itself when they are over.
#pragma once

#include "engine/Component.h"

class Animation;
class Skeleton;
class Text;

class WaitAndFadeInOut_CanvasGroup : public Component {
public:
    Ref<Animation> _Animation;
    Ref<Skeleton> _Spine;
    Ref<Text> _MapNameText; // set by the caller, which also shows the object

    void StartFadeInOut();

    WaitAndFadeInOut_CanvasGroup() : Component(Steps::None) {}

private:
    Routine WaitForEnd();
    RunningRoutine alphaCoroutine;
};
