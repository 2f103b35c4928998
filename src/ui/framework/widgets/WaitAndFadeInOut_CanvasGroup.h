// The banner that shows the name of a map. It plays its animations, and then hides itself.
#pragma once

#include "engine/Component.h"

class Animation;
class Skeleton;
class Text;

class WaitAndFadeInOut_CanvasGroup : public Component {
public:
    Ref<Animation> _Animation;
    Ref<Skeleton> _Spine;
    Ref<Text> _MapNameText; // written by the caller, who also has to show the object

    void StartFadeInOut();

    WaitAndFadeInOut_CanvasGroup() : Component(Steps::None) {}

private:
    Routine WaitForEnd();
    RunningRoutine alphaCoroutine;
};
