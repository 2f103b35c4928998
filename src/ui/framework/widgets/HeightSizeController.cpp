/*
 * Gives one rectangle the height of another, up to a limit, whenever the screen size differs from
 * the last one seen. The width is measured once at the start and set again each time.
 */
#include "ui/framework/widgets/HeightSizeController.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"

COMPONENT(HeightSizeController, Component, FIELDS(_RectTr_Parent, _RectTr_This), ACTIONS(SizeChange))
OPTIONAL(HeightSizeController, SizeChange) // for layouts

void HeightSizeController::Started() {
    const Ref<SceneObject> parent = Object().Parent();
    if (!_RectTr_Parent && parent) _RectTr_Parent = parent->Rectangle();
    if (!_RectTr_This) _RectTr_This = Object().Rectangle();
    // SizeChange uses both without asking, so the component turns itself off if either is missing.
    if (!_RectTr_Parent || !_RectTr_This) return SetEnabled(false);
    width = _RectTr_This->Width();
}
void HeightSizeController::SizeChange() {
    constexpr float Highest = 1080;
    // A parent 1440 high gives 1080, one 900 high gives 900.
    _RectTr_This->SetMeasuredSize({width, std::min(_RectTr_Parent->Height(), Highest)});
}
void HeightSizeController::Step() {
    const Vector2 screen = Input::ScreenSize();
    if (screen == lastResolution) return;
    lastResolution = screen;
    SizeChange();
}
