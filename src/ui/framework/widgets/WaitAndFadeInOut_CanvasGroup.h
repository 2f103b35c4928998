// The banner that shows the name of a map. It plays its animations, and then hides itself. BaseScreenUI::ShowMapName
// writes the name, shows the banner and starts it.
#pragma once

#include "engine/Component.h"

class Animation;
class Skeleton;
class Text;

class WaitAndFadeInOut_CanvasGroup : public Component {
public:
    Ref<Animation> _Animation;
    Ref<Skeleton> _Spine;
    Ref<Text> _MapNameText;

    void StartFadeInOut(); // the object has to be shown already

    WaitAndFadeInOut_CanvasGroup() : Component(Steps::None) {}

private:
    Routine WaitForEnd();
    RunningRoutine alphaCoroutine;
};
