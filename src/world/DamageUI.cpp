#include "world/DamageUI.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "engine/world/Shown.h"
#include "world/HudManage.h"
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
    Place();
}

void DamageUI::Place() {
    if (!_RectTr) return; // made while the interface is hidden; placed when it shows
    Ref<BasicCameraFollow> rig = GameMain::Instance ? Game().basicCameraFollow : nullptr;
    const RectTransform* screen = Screen();
    if (!rig || !rig->_Camera || !screen) return;
    Vector3 seen = rig->_Camera->WorldToViewport(_TargetPos);
    _RectTr->SetAnchoredPosition({seen.X * screen->Width(), seen.Y * screen->Height()});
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
