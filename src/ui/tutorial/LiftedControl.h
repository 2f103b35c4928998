// Lifts a control over the screen while a tutorial dims it. The control keeps its place and its parent, and whoever
// drags it doesn't scroll the list around it. What lies over the tutorial, such as a question, lies over the control,
// too.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"

class Button;
class Canvas;
class CanvasGroup;
class Control;
class LayoutElement;
class LayoutGroup;
class ScrollView;

class LiftedControl {
public:
    // around: the parent, whose layout is switched off meanwhile. cover: what dims the screen.
    void Lift(const Ref<SceneObject>& control, const Ref<SceneObject>& around, const Ref<SceneObject>& cover);
    // Until Lower is called, presses on the row's other buttons fall through to what is behind them.
    void LetOnly(const Button& wanted, const SceneObject& row);
    void Lower(); // puts the control back, if it still exists

    const Ref<SceneObject>& Control() const { return lifted; } // null while nothing is lifted

    // Whether the player could do nothing with it for a second: it has gone, it is dead, or something covers it.
    // Whoever has lifted it asks again and again, since nothing else on the screen can be pressed. taker: the button or
    // toggle that is meant; null for others, such as a slider or a group of buttons.
    bool IsOutOfReach(const Ref<::Control>& taker);
    bool HasLeftView() const; // the list around it was filled anew and has scrolled

private:
    void KeepRoom(SceneObject& object);
    bool CanBePressed(const Ref<::Control>& taker) const;

    Ref<SceneObject> lifted;
    Ref<Canvas> canvas;
    Ref<LayoutGroup> restingLayout;
    Ref<LayoutElement> room; // keeps the size of that layout meanwhile
    Vector2 usualRoom;
    List<Ref<CanvasGroup>> passedBy;
    Ref<ScrollView> list;   // around it; null if it isn't in view there anyway
    Ref<Component> holding; // keeps drags and the wheel from that list
    float reachedAt = 0;    // when it could last be pressed
};
