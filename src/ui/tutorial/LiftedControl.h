// A control that a tutorial lifts over the dimmed screen. It keeps its place meanwhile, and its parent.
#pragma once

#include "engine/Containers.h"
#include "engine/SceneObject.h"

class Button;
class Canvas;
class CanvasGroup;
class LayoutGroup;

class LiftedControl {
public:
    void Lift(const Ref<SceneObject>& control, const Ref<SceneObject>& around); // a single layout there rests meanwhile
    // Presses on the other buttons of a row go through to what lies below them until it is lowered.
    void LetOnly(const Button& wanted, const SceneObject& row);
    void Lower(); // also when it is gone by now

    Ref<SceneObject> Control() const; // none while nothing is lifted

private:
    Ref<Canvas> canvas;
    Ref<LayoutGroup> restingLayout;
    List<Ref<CanvasGroup>> passedBy;
};
