// The handle that ends the power-saving mode. The player drags it far enough in any direction. On its way it moves only
// sideways, grows and fades; if he lets go too early, it jumps back.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class Image;

class DragUnlockObj : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler {
public:
    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    float unlockDistance = 145; // in units of the layout, so that it ends before the arrows on any screen
    float fmaxSize = 2;
    float smoothTime = 0.1f; // seconds by which the handle lags behind the pointer
    Ref<Image> Img_Toggle;   // if the layout sets none, the image on this object

    DragUnlockObj() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    float PartOfWay(const PointerData& pointer) const; // 1 where the handle opens

    Vector3 startSize, startPos;
    Vector2 startDragPosition;
    float velocity = 0;
};
