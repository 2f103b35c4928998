#include "map/PostProcessManage.h"

#include "engine/world/PostProcessing.h"

COMPONENT(PostProcessManage, Component, FIELDS(_Volume, _VignetteOriginColor, _VignetteDangerColor), ACTIONS())

void PostProcessManage::Created() {
    if (!_Volume) _Volume = GetComponent<PostProcessing>();
    for (const char* name : {"MotionBlur", "DepthOfField", "GrayScale", "FilmGrain", "SideBlur", "ChromaticAberration"})
        Switch(name, false);
}

VolumeEffect* PostProcessManage::Effect(const char* name) const {
    return _Volume && _Volume->Profile ? _Volume->Profile->Find(name) : nullptr;
}
void PostProcessManage::Switch(const char* name, bool on) {
    if (VolumeEffect* effect = Effect(name)) effect->IsActive = on;
}
void PostProcessManage::Set(const char* name, const char* value, float number) {
    if (VolumeEffect* effect = Effect(name)) effect->Set(value, number);
}
bool PostProcessManage::IsOn(const char* name) const {
    const VolumeEffect* effect = Effect(name);
    return effect && effect->IsActive;
}

void PostProcessManage::SetMotionBlur(bool Active) {
    Switch("MotionBlur", Active);
}
void PostProcessManage::SetGrayScale(float Amount) {
    Set("GrayScale", "amount", Amount);
}
void PostProcessManage::SetFilmGrain(float Amount) {
    Set("FilmGrain", "intensity", Amount);
}

void PostProcessManage::SetDie(bool IsDie) {
    Switch("GrayScale", IsDie);
    Switch("FilmGrain", IsDie);
    if (!IsDie) return StopDieCoroutine();
    if (_DieCoroutine) return;
    SetGrayScale(0);
    SetFilmGrain(0);
    Start(_DieCoroutine, Die());
}
void PostProcessManage::StopDieCoroutine() {
    Stop(_DieCoroutine);
    _DieCoroutine = nullptr;
}
Routine PostProcessManage::Die() {
    co_await Seconds(0.5f);
    for (float time = 0; time < 0.5f; time += Clock::FrameTime()) {
        SetGrayScale(2 * time);
        SetFilmGrain(2 * time);
        co_await NextFrame();
    }
    SetGrayScale(1);
    SetFilmGrain(1);
    _DieCoroutine = nullptr;
}

void PostProcessManage::SetDanger(bool bDanger) {
    VolumeEffect* vignette = Effect("Vignette");
    if (!vignette || bDanger == static_cast<bool>(_DangerCoroutine)) return;
    if (bDanger) {
        Start(_DangerCoroutine, Danger());
        return;
    }
    Stop(_DangerCoroutine);
    _DangerCoroutine = nullptr;
    vignette->SetColor("color", _VignetteOriginColor);
    vignette->Set("smoothness", 0.25f);
}
Routine PostProcessManage::Danger() {
    Effect("Vignette")->SetColor("color", _VignetteDangerColor);
    for (float goal = 0.4f;; goal = goal == 0.4f ? 0.14f : 0.4f) {
        float from = Effect("Vignette")->Get("smoothness");
        for (float time = 0; time < 0.8f;) {
            co_await NextFrame();
            time += Clock::FrameTime();
            Set("Vignette", "smoothness", Lerp(from, goal, Clamp01(time / 0.8f)));
        }
    }
}

void PostProcessManage::SetConfirmUI(bool IsOpen) {
    Switch("DepthOfField", IsOpen);
    Set("DepthOfField", "focalLength", _OldFocalLength);
}
bool PostProcessManage::GetSideBlurCheck() const {
    return IsOn("SideBlur");
}
bool PostProcessManage::GetChromaticAberrationCheck() const {
    return IsOn("ChromaticAberration");
}

void PostProcessManage::ChangeSideBlur(float fAmountValue, float fRadiusValue) {
    Switch("SideBlur", fAmountValue != 0);
    if (fAmountValue == 0) return;
    Set("SideBlur", "amount", fAmountValue);
    Set("SideBlur", "radius", fRadiusValue);
}
void PostProcessManage::ChangeChromaticAberration(float fValue) {
    Switch("ChromaticAberration", fValue != 0);
    if (fValue != 0) Set("ChromaticAberration", "intensity", fValue);
}
