// Keeps its rectangle in the part of the screen that nothing takes. The canvas gets as much wider in its own units as
// that part is narrower, so that the interface keeps its size.
#pragma once

#include "engine/Component.h"

class Canvas;

class SafeAreaFilter : public Component {
public:
    void ApplySafeArea();

    Ref<Canvas> CanvasScaler; // its own when left out

protected:
    void Created() override { ApplySafeArea(); }
    void Step() override; // the device was turned, or the window changed its size

private:
    int lastOrientation = 0;
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;
};
