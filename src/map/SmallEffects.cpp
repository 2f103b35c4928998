#include "map/SmallEffects.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animator.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Shockwave, Component, FIELDS(_Renderer, _Size, _ShockWaveStrangth, _DelayTime, _PlayTime, _LookAtCamera),
          ACTIONS(StartWave))
OPTIONAL(Shockwave, StartWave) // for clips
COMPONENT(SearchEffect, Component, FIELDS(_MeshRenderers, _PlayTime, _StartScale, _EndScale), ACTIONS())
COMPONENT(PlayerLookEffect, Component, FIELDS(), ACTIONS())
COMPONENT(TabSelectEffect, Component, FIELDS(_ParticleSystems, _fDelayTime), ACTIONS())
COMPONENT(Rotation, Component, FIELDS(RotX, RotY, RotZ), ACTIONS())
COMPONENT(Shake_Object, Component, FIELDS(_ShakeTarget, duration, strength, vibrato), ACTIONS())
COMPONENT(Manage_Shake_Object, Component, FIELDS(shake_Objects), ACTIONS())
COMPONENT(ResetSpineAni, Component,
          FIELDS(_SkeletonGraphic, _TrackIndex_Graphic, _ClipName_Graphic, _bLoop_Graphic, _SkeletonAnimation,
                 _TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani),
          ACTIONS(ReStart))
COMPONENT(SpineSceneController, Component, FIELDS(_Animator, _Image_Fade), ACTIONS(ClickLoopAnim, ClickEndAnim))
OPTIONAL(SpineSceneController, ClickLoopAnim, ClickEndAnim) // for layouts to bind

// --- The ring. Over the last part of its way it thins out.

void Shockwave::Ready() {
    const std::shared_ptr<Material> material = _Renderer->OwnMaterial();
    if (material) {
        material->SetFloat("_WaveDistanceFromCenter", -0.1f);
        material->SetFloat("_Size", _Size);
        material->SetFloat("_ShockWaveStrangth", _ShockWaveStrangth);
    }
    _Renderer->SetEnabled(false);
}
void Shockwave::Enabled() {
    Ready();
    Start(Wave(_DelayTime));
}
void Shockwave::StartWave() {
    Ready();
    Start(Wave(0));
}
Routine Shockwave::Wave(float delay) {
    if (delay > 0) co_await Seconds(delay);
    _Renderer->SetEnabled(true);
    for (float time = 0; time < _PlayTime; time += Clock::FrameTime()) {
        SetValue(time / _PlayTime);
        co_await NextFrame();
    }
    SetValue(1);
    _Renderer->SetEnabled(false);
}
void Shockwave::SetValue(float value) {
    const std::shared_ptr<Material> material = _Renderer->OwnMaterial();
    if (!material) return;
    const float way = -0.1f + 0.6f * Clamp01(value);
    material->SetFloat("_WaveDistanceFromCenter", way);
    if (way > 0.4f) material->SetFloat("_Size", _Size * (1 - Clamp01((way - 0.4f) / 0.1f)));
}
void Shockwave::LateStep() {
    if (!_LookAtCamera || !GameMain::Instance || !Game().basicCameraFollow) return;
    if (const Ref<SceneObject>& camera = Game().basicCameraFollow->_MainCameraTr) Object().LookAt(camera->Position());
}

// --- The search

void SearchEffect::SetVertexAlpha(float Alpha) {
    for (const Ref<Renderer>& renderer : _MeshRenderers)
        if (std::shared_ptr<Material> material = renderer ? renderer->OwnMaterial() : nullptr)
            material->SetFloat("_IntersectionAlpha", Alpha);
}
void SearchEffect::Enabled() {
    _Time = 0;
    SetVertexAlpha(1);
    Object().SetLocalScale(Vector3::One * _StartScale);
}
void SearchEffect::Step() {
    _Time += Clock::FrameTime();
    const float part = Clamp01(_Time / _PlayTime);
    Object().SetLocalScale(Vector3::One * Lerp(_StartScale, _EndScale, part));
    SetVertexAlpha(1 - part);
}

void PlayerLookEffect::Step() {
    const Ref<PC> me = GameMain::Instance ? Game()._FieldObjectManage->GetMyPC() : nullptr;
    if (!me) return;
    const Vector3 to = me->Object().Position();
    Object().LookAt({to.X, Object().Position().Y, to.Z});
}

// --- Tabs

void TabSelectEffect::Started() {
    _List_PaticleColor.Clear();
    for (const Ref<ParticleSystem>& particles : _ParticleSystems)
        _List_PaticleColor.Add(particles ? particles->StartColor : Color::White);
    SetColorAlpha(0);
}
void TabSelectEffect::Enabled() {
    _fAlpha = 0;
    _bColor = true;
}
void TabSelectEffect::Disabled() {
    _bColor = false;
    SetColorAlpha(0);
}
void TabSelectEffect::Step() {
    if (_fDelayTime > 0) {
        _fDelayTime -= Clock::FrameTime();
        return;
    }
    if (!_bColor) return;
    SetColorAlpha(_fAlpha);
    _fAlpha += 0.05f;
    _bColor = _fAlpha <= 1;
}
// A particle keeps the colour that it was made with, so they begin anew.
void TabSelectEffect::SetColorAlpha(float fAlpha) {
    for (int i = 0; i < std::min(_List_PaticleColor.Count(), _ParticleSystems.Count()); ++i) {
        const Ref<ParticleSystem>& particles = _ParticleSystems[i];
        if (!particles) continue;
        particles->StartColor = _List_PaticleColor[i].WithAlpha(_List_PaticleColor[i].A * fAlpha);
        if (!particles->Object().ActiveSelf()) continue;
        particles->Object().SetActive(false);
        particles->Object().SetActive(true);
    }
}

void Rotation::Step() {
    Object().SetLocalRotation(Object().LocalRotation() *
                              Quaternion::Euler(Vector3(RotX, RotY, RotZ) * Clock::FrameTime()));
}

// --- Shaking

void Shake_Object::Shake(float seconds) {
    if (!_ShakeTarget) return;
    Tween::KillOf(_ShakeTarget);
    Tween::Shake(_ShakeTarget, seconds, {strength, strength, 0}, static_cast<float>(vibrato));
}
void Shake_Object::ShakeAsSettingTime() {
    Shake(duration);
}
void Shake_Object::Keep_Shake() {
    Shake(99999);
}
void Shake_Object::StopShake() {
    if (_ShakeTarget) Tween::KillOf(_ShakeTarget);
}

namespace {
void Tell(const List<Ref<Shake_Object>>& all, void (Shake_Object::*what)()) {
    for (const Ref<Shake_Object>& each : all)
        if (each) ((*each).*what)();
}
void Tell(const List<Ref<Shake_Object>>& all, int index, void (Shake_Object::*what)()) {
    if (all.Has(index) && all[index]) ((*all[index]).*what)();
}
} // namespace
void Manage_Shake_Object::ShakeAll_AsSettingTime() {
    Tell(shake_Objects, &Shake_Object::ShakeAsSettingTime);
}
void Manage_Shake_Object::KeepShakeAll() {
    Tell(shake_Objects, &Shake_Object::Keep_Shake);
}
void Manage_Shake_Object::StopAllShake() {
    Tell(shake_Objects, &Shake_Object::StopShake);
}
void Manage_Shake_Object::Shake_Index_AsSettingTime(int i32Index) {
    Tell(shake_Objects, i32Index, &Shake_Object::ShakeAsSettingTime);
}
void Manage_Shake_Object::KeepShake_Index(int i32Index) {
    Tell(shake_Objects, i32Index, &Shake_Object::Keep_Shake);
}
void Manage_Shake_Object::Stop_Index_Shake(int i32Index) {
    Tell(shake_Objects, i32Index, &Shake_Object::StopShake);
}

// --- Skeletons

void ResetSpineAni::ReStart() {
    const auto play = [](const Ref<Skeleton>& skeleton, int track, const std::string& clip, bool loop) {
        if (!skeleton) return;
        skeleton->ClearTrack(0);
        skeleton->SetAnimation(track, clip, loop);
    };
    play(_SkeletonGraphic, _TrackIndex_Graphic, _ClipName_Graphic, _bLoop_Graphic);
    play(_SkeletonAnimation, _TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani);
}

void SpineSceneController::Play(const char* state, bool covered) {
    if (_Image_Fade) _Image_Fade->SetActive(covered);
    if (_Animator) _Animator->Play(state);
}
void SpineSceneController::Started() {
    Play("Intro", false);
}
void SpineSceneController::ClickLoopAnim() {
    Play("Loop", false);
}
void SpineSceneController::ClickEndAnim() {
    Play("End", true);
}
