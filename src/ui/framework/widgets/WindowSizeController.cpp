/*
 * Keeps the given place and derives position and scale from it anew whenever the measured size of
 * the screen object changes, so factors never pile up. A place set before Started takes precedence
 * over the object's own.
 */
#include "ui/framework/widgets/WindowSizeController.h"

#include "engine/ui/RectTransform.h"

COMPONENT(WindowSizeController, Component, FIELDS(), ACTIONS())

void WindowSizeController::Started() {
    if (!isPlaced) SetSize(Object().Rectangle()->AnchoredPosition3D());
}
void WindowSizeController::SetSize(const Vector3& vec) {
    _OldVec = vec;
    isPlaced = true;
    if (_MainRectTr) SizeChange();
}
void WindowSizeController::Step() {
    if (_MainRectTr && _MainRectTr->MeasuredSize() != fittedTo) SizeChange();
}
void WindowSizeController::SizeChange() {
    fittedTo = _MainRectTr->MeasuredSize();
    if (fittedTo.X <= 0) return;
    // A screen of 1600 by 1200 gives 133.3 / 100, about 1.33; at 16:9 the factor is 1.
    float factor = (fittedTo.Y / 9) / (fittedTo.X / 16);
    Object().Rectangle()->SetAnchoredPosition3D({_OldVec.X, factor * _OldVec.Y, _OldVec.Z});
    Object().SetLocalScale({factor, factor, 1});
}
