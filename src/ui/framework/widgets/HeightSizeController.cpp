#include "ui/framework/widgets/HeightSizeController.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"

COMPONENT(HeightSizeController, Component, FIELDS(_RectTr_Parent, _RectTr_This), ACTIONS(SizeChange))

void HeightSizeController::Started() {
    if (!_RectTr_Parent) return;
    if (width == 0) width = Object().Rectangle()->Width();
    SizeChange();
    lastResolution = Input::ScreenSize();
}
void HeightSizeController::SizeChange() {
    constexpr float Highest = 1080;
    _RectTr_This->SetMeasuredSize({width, std::min(_RectTr_Parent->Height(), Highest)});
}
void HeightSizeController::Step() {
    if (!_RectTr_Parent) return SetEnabled(false);
    const Vector2 screen = Input::ScreenSize();
    if (screen.X == lastResolution.X && screen.Y == lastResolution.Y) return;
    SizeChange();
    lastResolution = screen;
}
