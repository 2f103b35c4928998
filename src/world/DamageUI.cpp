#include "world/DamageUI.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "engine/world/Shown.h"
#include "world/HudManage.h"
#include "world/OverheadCanvas.h"
#include "world/camera/BasicCameraFollow.h"

COMPONENT(DamageUI, Component, FIELDS(WaitTime, Displaytext), ACTIONS())

// The whole screen; null before there is one.
static const RectTransform* Screen() {
    return GameMain::Instance && Game()._HudManage ? Game()._HudManage->_MainCanvasTr.Get() : nullptr;
}

void DamageUI::Disabled() {
    Shown<DamageUI>::Remove(this);
}
void DamageUI::Enabled() {
    Shown<DamageUI>::Add(this);
    timer = 0;
    lift = 0;
    static int count = 0;
    born = ++count;
    KeepsClear = false;
    if (Displaytext) Displaytext->SetEnabled(true);
    if (!_RectTr) _RectTr = GetComponent<RectTransform>();
    _RectTr->SetAnchor({0, 0});
    _RectTr->SetPivot({0.5f, 0.5f});
    if (Displaytext && Displaytext->Effect().Outline == 0) Displaytext->SetEffect({.Outline = 3});
    Resize();
}

void DamageUI::Resize() {
    if (const RectTransform* screen = Screen()) Object().SetLocalScale(Vector3::One * (screen->Height() / 1080));
}

void DamageUI::SetDamage(const std::string& damage, const Color& color, const Vector3& point) {
    Displaytext->SetText(damage);
    Displaytext->SetColor(color);
    SetTarget(point);
}

void DamageUI::SetTarget(const Vector3& point) {
    _TargetPos = point;
    lift = 0;
    Place();
}

void DamageUI::Place() {
    if (!_RectTr) return; // made while the interface is hidden; placed when it shows
    Ref<BasicCameraFollow> rig = GameMain::Instance ? Game().basicCameraFollow : nullptr;
    const RectTransform* screen = Screen();
    if (!rig || !rig->_Camera || !screen) return;
    Vector3 seen = rig->_Camera->WorldToViewport(_TargetPos);
    const Vector2 pixels = Input::ScreenSize();
    const float unit = pixels.Y / std::max(screen->Height(), 1.f); // pixels for one of the screen's
    if (KeepsClear && Displaytext) {
        const float scale = Object().LocalScale().Y * unit;
        const Vector2 point{seen.X * pixels.X, seen.Y * pixels.Y};
        lift = FindLift(point, {Displaytext->PreferredWidth() * scale, Displaytext->FontSize() * scale});
        // A number says nothing behind a panel, nor over a field that is dimmed.
        Displaytext->SetEnabled(!OverheadCanvas::IsCovered(box));
    }
    _RectTr->SetAnchoredPosition({seen.X * screen->Width(), seen.Y * screen->Height() + lift / unit});
}

float DamageUI::FindLift(const Vector2& point, const Vector2& size) {
    constexpr int MostInPile = 8;
    const auto overlap = [&](const Rect& other) {
        return box.X < other.X + other.Width && other.X < box.X + box.Width && box.Y < other.Y + other.Height &&
               other.Y < box.Y + box.Height;
    };
    float higher = lift; // it never comes down again
    for (int i = 0; i < MostInPile; ++i) {
        box = {point.X - size.X / 2, point.Y - size.Y / 2 + higher, size.X, size.Y};
        std::optional<Rect> under = OverheadCanvas::PlateUnder(box);
        for (const DamageUI* other : Shown<DamageUI>::All())
            if (!under && other->KeepsClear && other->born < born && overlap(other->box)) under = other->box;
        if (!under) break;
        higher += under->Y + under->Height - box.Y + 1;
    }
    return higher;
}

void DamageUI::Step() {
    if (!GameMain::Instance || !Game().basicCameraFollow || !Game().basicCameraFollow->_Camera) return;
    Place();
    if (WaitTime <= 0) return;
    timer += Clock::FrameTime();
    if (timer < WaitTime) return;
    timer = 0;
    PoolMe();
}

void DamageUI::PoolMe() {
    if (GameMain::Instance && Game()._HudManage)
        Game()._HudManage->PoolDamage(this);
    else
        SceneObject::Destroy(&Object());
}
