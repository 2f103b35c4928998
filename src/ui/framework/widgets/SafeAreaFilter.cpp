#include "ui/framework/widgets/SafeAreaFilter.h"

#include "engine/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/SafeArea.h"

COMPONENT(SafeAreaFilter, Component, FIELDS(CanvasScaler), ACTIONS(ApplySafeArea))

void SafeAreaFilter::ApplySafeArea() {
    const SafeArea area = SafeArea::Now();
    area.Fit(*Object().Rectangle());
    const Ref<Canvas> canvas = CanvasScaler ? CanvasScaler : Canvas::Of(Object());
    if (canvas && area.Width() > 0 && area.Width() < 1) canvas->ReferenceSize = {1920 / area.Width(), 1080};
    const Vector2 screen = Input::ScreenSize();
    _fOldScreenWidth = screen.X;
    _fOldScreenHeight = screen.Y;
    lastOrientation = Device().Orientation;
}

void SafeAreaFilter::Step() {
    const Vector2 screen = Input::ScreenSize();
    if (lastOrientation != Device().Orientation || _fOldScreenWidth != screen.X || _fOldScreenHeight != screen.Y)
        ApplySafeArea();
}
