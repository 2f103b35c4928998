// Scales something that was made for a 16:9 screen, and moves it up or down, so that it fits other screens.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;

class WindowSizeController : public Component {
public:
    Ref<RectTransform> _MainRectTr; // an object as large as the screen, set by the code that uses this

    void SetPlace(const Vector3& place) { SetSize(place); } // the object's place on a 16:9 screen
    void SetSize(const Vector3& vec);                       // the same; the size follows from the screen

protected:
    void Started() override;
    void Step() override;

private:
    void SizeChange();
    Vector3 _OldVec;
    Vector2 fittedTo;
    bool isPlaced = false;
};
