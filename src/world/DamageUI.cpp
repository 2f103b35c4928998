#include "world/DamageUI.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "ui/framework/UIManager.h"
#include "world/HudManage.h"
#include "world/camera/BasicCameraFollow.h"

COMPONENT(DamageUI, Component, FIELDS(WaitTime, Displaytext), ACTIONS())

void DamageUI::Enabled() {
    timer = 0;
    if (!_RectTr) _RectTr = GetComponent<RectTransform>();
    _RectTr->SetAnchor({0, 0});
    _RectTr->SetPivot({0.5f, 0.5f});
    if (Displaytext && Displaytext->Effect().Outline == 0) Displaytext->SetEffect({.Outline = 3});
    Resize();
}

void DamageUI::Resize() {
    if (!UIManager::instance || !UIManager::instance->_MainCanvasTr) return;
    Object().SetLocalScale(Vector3::One * (UIManager::instance->_MainCanvasTr->Height() / 1080));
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
    if (!rig || !rig->_Camera || !UIManager::instance || !UIManager::instance->_MainCanvasTr) return;
    Vector3 seen = rig->_Camera->WorldToViewport(_TargetPos);
    const RectTransform& canvas = *UIManager::instance->_MainCanvasTr;
    _RectTr->SetAnchoredPosition({seen.X * canvas.Width(), seen.Y * canvas.Height()});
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
    if (UIManager::instance && UIManager::instance->_HudManage)
        UIManager::instance->_HudManage->PoolDamage(this);
    else
        SceneObject::Destroy(&Object());
}
