// Brings presses, drags and the wheel to the interface: to the topmost element that takes touches. It runs with the
// input, before the steps of the frame, so that a tap has reached its handler when a step sees the release.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"

class Canvas;

struct PointerHit {
    Ref<SceneObject> Object;
    Ref<Canvas> On; // the nearest canvas above it; its object's name tells the layer
};

class Pointer {
public:
    // Everything under a point that takes touches, topmost first.
    static List<PointerHit> HitsUnder(Vector2 screenPoint);
    static Ref<SceneObject> TopUnder(Vector2 screenPoint);
    static bool Reaches(const SceneObject& object); // nothing lies over its middle
    // All that a tap would operate now, topmost first, each with a point of the screen where it does.
    struct Target {
        Ref<SceneObject> Object;
        Vector2 Point;
    };
    static List<Target> Targets();
    // Whether a finger, or the mouse, is over the interface; right from the frame in which it comes down.
    static bool IsOverInterface(int pointer);

    // What the player last pressed or focused; input fields take typed text while selected.
    static Ref<SceneObject> Selected();
    static void Select(const Ref<SceneObject>& object);

    // A press that moves further than this many pixels becomes a drag, and no tap.
    static float DragThreshold;
    // Ends the press of a pointer without a tap: for handlers that take over, such as a long press.
    static void CancelTap(int pointer);
    // Gives a tap to what the object lies on, for who has found nothing to do with it.
    static void PassTapOn(const SceneObject& object, PointerData& tap);

private:
    friend class Input;
    friend class App;
    static void Process();
    static void Reset();
};
