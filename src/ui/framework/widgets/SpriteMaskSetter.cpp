/*
 * Scales a sprite so that it covers its parent's rectangle. MaskSetting starts the work anew,
 * SettingCo does it a frame later, and Step repeats it after a change of size if _IsUpdate is set.
 */
#include "ui/framework/widgets/SpriteMaskSetter.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Renderer.h"

COMPONENT(SpriteMaskSetter, Component, FIELDS(_IsUpdate), ACTIONS())

static Vector2 SizeAround(const SceneObject& object) {
    const Ref<SceneObject> parent = object.Parent();
    const RectTransform* around = parent ? parent->Rectangle() : nullptr;
    return around ? Vector2{around->Width(), around->Height()} : Vector2{};
}

void SpriteMaskSetter::MaskSetting() {
    Stop(_SettingCo);
    Start(_SettingCo, SettingCo());
}
Routine SpriteMaskSetter::SettingCo() {
    co_await NextFrame(); // until the rectangle has its size
    const Ref<SceneObject> parent = Object().Parent();
    if (!parent || !parent->Rectangle()) co_return;
    // Noted before the picture is checked, so that Step doesn't try again each frame when there is
    // no usable sprite.
    _ParentRect = SizeAround(Object());
    const auto picture = GetComponent<SpriteRenderer>();
    if (!picture || picture->Sprite.empty() || picture->Size.X <= 0 || picture->Size.Y <= 0) co_return;
    Object().SetPosition(parent->Position());
    if (RectTransform* own = Object().Rectangle()) own->SetAnchoredPosition({0, 0});
    // A parent of 300 by 200 and a sprite of 100 by 50 give a scale of 3 by 4.
    Object().SetLocalScale({_ParentRect.X / picture->Size.X, _ParentRect.Y / picture->Size.Y, 1});
}
void SpriteMaskSetter::Step() {
    // Without the check for a running routine, Step could restart it during its wait.
    if (_IsUpdate && !_SettingCo.IsRunning() && SizeAround(Object()) != _ParentRect) MaskSetting();
}
