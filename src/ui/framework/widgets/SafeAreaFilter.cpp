/*
 * Fits the object into the safe area and adapts the reference size of a canvas to it, again
 * whenever the screen size or the orientation changes.
 */
#include "ui/framework/widgets/SafeAreaFilter.h"

#include "engine/ClassInfo.h"
#include "engine/Device.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/SafeArea.h"

COMPONENT(SafeAreaFilter, Component, FIELDS(CanvasScaler), ACTIONS(ApplySafeArea))
OPTIONAL(SafeAreaFilter, ApplySafeArea) // for layouts

void SafeAreaFilter::ApplySafeArea() {
    const SafeArea area = SafeArea::Now();
    area.Fit(*Object().Rectangle());
    Ref<Canvas> canvas = CanvasScaler;
    // Goes up to the root without stopping, so that the last canvas found, the topmost, wins. A
    // canvas named by the layout skips the search.
    for (Ref<SceneObject> at = &Object(); at && !CanvasScaler; at = at->Parent())
        if (const Ref<Canvas> around = Canvas::At(*at)) canvas = around;
    if (canvas && area.Width() > 0 && area.Width() < 1) canvas->ReferenceSize = area.SizeOfCanvas();
    // Remembered for Step, which compares them in each frame and otherwise leaves the layout
    // alone.
    lastScreen = Input::ScreenSize();
    lastOrientation = Device().Orientation;
}
void SafeAreaFilter::Step() {
    if (lastOrientation != Device().Orientation || lastScreen != Input::ScreenSize()) ApplySafeArea();
}
