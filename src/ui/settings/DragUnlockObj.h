// The handle that lights the dark screen up again, once the pointer has drawn it far enough, in any direction. It
// only moves sideways, grows and fades on its way, and jumps back when it is let go too early.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class Image;

class DragUnlockObj : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler {
public:
    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    float unlockDistance = 145; // pixels
    float fmaxSize = 2;
    float smoothTime = 0.1f; // seconds by which it lags behind
    Ref<Image> Img_Toggle;   // the one on the same object when left out

    DragUnlockObj() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Vector3 startSize, startPos;
    Vector2 startDragPosition;
    float velocity = 0;
};
