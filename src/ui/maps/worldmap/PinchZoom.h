// Zooms the world map with two fingers: moving them together zooms out, spreading them zooms in. The mouse wheel zooms,
// too.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class PinchZoom : public Component, public ScrollHandler {
public:
    float fZomeCheck = 200; // how many pixels the fingers move for one step

    void OnScroll(PointerData& pointer) override;

protected:
    void Step() override;

private:
    void Zoom(bool isNearer);

    float fZomeSum = 0; // how many pixels the fingers have come nearer to each other
    float turned = 0;   // notches that the wheel has turned; some mice report parts of a notch
};
