// Lifts a control over the screen while a tutorial dims it. The control keeps its place and its parent.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"

class Button;
class Canvas;
class CanvasGroup;
class LayoutElement;
class LayoutGroup;

class LiftedControl {
public:
    // around: the parent, whose layout is switched off meanwhile.
    void Lift(const Ref<SceneObject>& control, const Ref<SceneObject>& around);
    // Until Lower is called, presses on the row's other buttons fall through to what is behind them.
    void LetOnly(const Button& wanted, const SceneObject& row);
    void Lower(); // puts the control back, if it still exists

    Ref<SceneObject> Control() const; // null while nothing is lifted

private:
    void KeepRoom(SceneObject& object);

    Ref<Canvas> canvas;
    Ref<LayoutGroup> restingLayout;
    Ref<LayoutElement> room; // keeps the size of that layout meanwhile
    Vector2 usualRoom;
    List<Ref<CanvasGroup>> passedBy;
};
