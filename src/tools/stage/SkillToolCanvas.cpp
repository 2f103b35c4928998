/*
 * Projects the target into the camera's viewport and scales the result by this object's own size
 * to place the label.
 */
#include "tools/stage/SkillToolCanvas.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"

COMPONENT(SkillToolCanvas, Component, FIELDS(_NameText), ACTIONS())

void SkillToolCanvas::LateStep() {
    if (!_TargetTr || !_Camera) return;
    // A result of (0.5, 0.25) on a 1280 by 720 rectangle puts the name at (640, 180).
    const Vector3 seen = _Camera->WorldToViewport(_TargetTr->Position());
    const Vector2 size = Object().Rectangle()->MeasuredSize();
    _NameText->Object().Rectangle()->SetAnchoredPosition({seen.X * size.X, seen.Y * size.Y});
}
