// Keeps its object within the part of the screen that nothing covers. The canvas gets as much wider, in its own units,
// as that part is narrower, so that the interface keeps its size there.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Canvas;

class SafeAreaFilter : public Component {
public:
    void ApplySafeArea();

    Ref<Canvas> CanvasScaler; // null: the topmost canvas around the object

protected:
    void Created() override { ApplySafeArea(); }
    void Step() override;

private:
    int lastOrientation = 0;
    Vector2 lastScreen;
};
