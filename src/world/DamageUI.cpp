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
    shift = {};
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
    shift = {};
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
        shift = FindShift(point, {Displaytext->PreferredWidth() * scale, Displaytext->FontSize() * scale});
        // A number says nothing behind a panel, nor over a field that is dimmed.
        Displaytext->SetEnabled(!OverheadCanvas::IsCovered(box));
    }
    _RectTr->SetAnchoredPosition(
        {seen.X * screen->Width() + shift.X / unit, seen.Y * screen->Height() + shift.Y / unit});
}

// As near as possible, so that it is seen who was hit: somebody else's name may hang there.
Vector2 DamageUI::FindShift(const Vector2& point, const Vector2& size) {
    constexpr int Lowest = -6, Highest = 16;      // steps
    constexpr float Step = 0.25f, Between = 0.4f; // of its height
    const float gap = Between * size.Y;           // else two numbers would read as one
    const auto boxAt = [&](const Vector2& by) {
        return Rect{point.X - size.X / 2 + by.X, point.Y - size.Y / 2 + by.Y, size.X, size.Y};
    };
    const auto isFree = [&](const Vector2& by) {
        const Rect place = boxAt(by);
        const Rect around{place.X - gap, place.Y, place.Width + 2 * gap, place.Height};
        return !OverheadCanvas::PlateUnder(place) &&
               std::ranges::none_of(Shown<DamageUI>::All(), [&](const DamageUI* other) {
                   return other->KeepsClear && other->born < born && around.Overlaps(other->box);
               });
    };
    box = boxAt(shift);
    if (isFree(shift)) return shift; // it doesn't go to and fro
    Vector2 best = shift;
    float shortest = std::numeric_limits<float>::max();
    for (int step = Lowest; step <= Highest; ++step)
        for (const float side : {0.f, 1.05f, -1.05f, 2.1f, -2.1f}) {
            const Vector2 by{side * (size.X + gap), static_cast<float>(step) * Step * size.Y};
            const float way = std::abs(by.X) * 1.5f + std::abs(by.Y); // rather above each other
            if (way >= shortest || !isFree(by)) continue;
            shortest = way;
            best = by;
        }
    box = boxAt(best);
    return best;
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
