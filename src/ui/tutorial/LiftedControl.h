// A control that a tutorial lifts over the dimmed screen. It keeps its place meanwhile, and its parent.
#pragma once

#include "engine/SceneObject.h"

class Canvas;
class LayoutGroup;

class LiftedControl {
public:
    void Lift(const Ref<SceneObject>& control, const Ref<SceneObject>& around); // a single layout there rests meanwhile
    void Lower();                                                               // also when it is gone by now

    Ref<SceneObject> Control() const; // none while nothing is lifted

private:
    Ref<Canvas> canvas;
    Ref<LayoutGroup> restingLayout;
};
