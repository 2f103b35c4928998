// Sends presses, drags and the wheel to the topmost element of the interface that takes touches. It runs before the
// steps of the frame. So when a step sees that a touch has ended, the element has already been told of the tap.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"

class Canvas;

struct PointerHit {
    Ref<SceneObject> Object;
    Ref<Canvas> On; // the nearest canvas above it
};

class Pointer {
public:
    // Everything under a point that takes touches, the topmost first.
    static List<PointerHit> HitsUnder(Vector2 screenPoint);
    static Ref<SceneObject> TopUnder(Vector2 screenPoint);
    static bool Reaches(const SceneObject& object); // false if something covers its middle
    // What would take a press at the point; none where nothing does, and where the field or its names take it.
    static Ref<SceneObject> TakerAt(Vector2 screenPoint);
    // Everything that would react to a tap now, the topmost first, without controls that are switched off, although
    // some of those tell why. Each comes with a point of the screen at which it can be pressed.
    struct Target {
        Ref<SceneObject> Object;
        Vector2 Point;
    };
    static List<Target> Targets();
    // Whether a finger or the mouse is over the interface. It is already right in the frame in which the finger comes
    // down.
    static bool IsOverInterface(int pointer);

    // The object that the player last pressed or focused. Only a selected input field gets typed text.
    static Ref<SceneObject> Selected();
    static void Select(const Ref<SceneObject>& object);

    // How many pixels a tap may slip: about a millimetre on a phone, whatever its resolution, since quick thumbs do. A
    // press that moves further becomes a drag.
    static float SlipOfTap();
    // Prevents the present press from becoming a tap, because a handler has already used it, for example as a long
    // press.
    static void CancelTap(int pointer);
    // Passes a tap to what is below the object, when the object itself has no use for it.
    static void PassTapOn(const SceneObject& object, PointerData& tap);

private:
    friend class Input;
    friend class App;
    static void Process();
    static void Reset();
};
