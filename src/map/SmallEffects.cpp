/*
 * Moves small things frame by frame or by tween: a sphere that swells and fades, objects that
 * turn, parts of windows that shake, and skeletons that begin again. The search effect and the
 * turning components work from the frame time in Step, so their speed doesn't depend on the frame
 * rate. The shaking ones have no step of their own: Shake_Object starts a tween and keeps its
 * handle, and Manage_Shake_Object passes its calls on to the entries of a list. ResetSpineAni acts
 * only when it is shown or told to.
 */
#include "map/SmallEffects.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SearchEffect, Component, FIELDS(_MeshRenderers, _PlayTime, _StartScale, _EndScale), ACTIONS())
COMPONENT(PlayerLookEffect, Component, FIELDS(), ACTIONS())
COMPONENT(ObjectRotatePlay, Component, FIELDS(_RotateVector3), ACTIONS())
COMPONENT(Rotation, Component, FIELDS(RotX, RotY, RotZ), ACTIONS())
COMPONENT(Shake_Object, Component, FIELDS(_ShakeTarget, duration, strength, vibrato),
          ACTIONS(ShakeAsSettingTime, Keep_Shake, StopShake))
OPTIONAL(Shake_Object, _ShakeTarget)
COMPONENT(Manage_Shake_Object, Component, FIELDS(shake_Objects),
          ACTIONS(ShakeAll_AsSettingTime, KeepShakeAll, StopAllShake, Shake_Index_AsSettingTime, KeepShake_Index,
                  Stop_Index_Shake))
OPTIONAL(Manage_Shake_Object, ShakeAll_AsSettingTime, KeepShakeAll, KeepShake_Index, Stop_Index_Shake) // for layouts
COMPONENT(ResetSpineAni, Component,
          FIELDS(_SkeletonGraphic, _TrackIndex_Graphic, _ClipName_Graphic, _bLoop_Graphic, _SkeletonAnimation,
                 _TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani),
          ACTIONS(ReStart))

// --- The search

void SearchEffect::Enabled() {
    // The time starts over and the first size is set at once, so that no frame shows the faded end
    // of the last search.
    _Time = 0;
    Show(0);
}
void SearchEffect::Step() {
    _Time += Clock::FrameTime();
    // Without a play time there is nothing to divide by, so the effect goes straight to its end:
    // full size and invisible. Otherwise it stays there once the time is over.
    Show(_PlayTime > 0 ? Clamp01(_Time / _PlayTime) : 1);
}
void SearchEffect::Show(float part) {
    for (const Ref<ParticleSystem>& sphere : _MeshRenderers) {
        if (!sphere) continue;
        // Halfway from 3 to 100 the width is 51.5, so the size set is 25.75 and the alpha 0.5.
        sphere->StartSize = Lerp(_StartScale, _EndScale, part) / 2; // effects reach so far to each side
        sphere->StartColor.A = 1 - part;
    }
}

// --- Turning

void PlayerLookEffect::Step() {
    const Ref<PC> own = GameMain::Instance ? OwnCharacter() : nullptr;
    if (!own) return;
    const Vector3 to = own->Object().Position();
    // It looks at a point at its own height, so it turns only sideways and doesn't tilt when the
    // player stands higher or lower.
    Object().LookAt({to.X, Object().Position().Y, to.Z});
}

void ObjectRotatePlay::Step() {
    constexpr float Whole = 360;
    _Angle = _Angle + _RotateVector3 * Clock::FrameTime();
    // Whole turns are taken off, since a float that grew for hours would lose the small steps of
    // each frame. The sign stays: -370 becomes -10.
    for (float* angle : {&_Angle.X, &_Angle.Y, &_Angle.Z}) *angle = std::fmod(*angle, Whole);
    Object().SetLocalRotation(Quaternion::Euler(_Angle));
}
void Rotation::Step() {
    const Vector3 turn = Vector3(RotX, RotY, RotZ) * Clock::FrameTime();
    // The small turn is multiplied on the right, which makes it one about the object's own axes.
    // It adds to whatever rotation the object has now, and no angle is kept.
    Object().SetLocalRotation(Object().LocalRotation() * Quaternion::Euler(turn));
}

// --- Shaking

void Shake_Object::Created() {
    if (!_ShakeTarget) _ShakeTarget = &Object();
}
void Shake_Object::Shake(float seconds) {
    if (!_ShakeTarget) return; // it was destroyed
    // The running shake ends first, so that the new one takes the resting place as its middle and
    // not a point to which the old one had moved it.
    StopShake();
    shaking = Tween::Shake(_ShakeTarget, seconds, {strength, strength, 0}, static_cast<float>(vibrato));
}
void Shake_Object::ShakeAsSettingTime() {
    Shake(duration);
}
void Shake_Object::Keep_Shake() {
    // In seconds, more than 27 hours.
    constexpr float Endless = 99999;
    Shake(Endless);
}
void Shake_Object::StopShake() {
    shaking.Kill(true); // back at its place
    // Other tweens of the same target end too, not just the one started here.
    Tween::KillOf(_ShakeTarget);
}

namespace {
using Shaken = List<Ref<Shake_Object>>;
void ForOne(const Shaken& all, int index, void (Shake_Object::*call)()) {
    // An index outside the list and a null entry are both passed over, so callers needn't check
    // either.
    if (all.Has(index) && all[index]) (*all[index].*call)();
}
void ForAll(const Shaken& all, void (Shake_Object::*call)()) {
    for (int i = 0; i < all.Count(); ++i) ForOne(all, i, call);
}
} // namespace
void Manage_Shake_Object::ShakeAll_AsSettingTime() {
    ForAll(shake_Objects, &Shake_Object::ShakeAsSettingTime);
}
void Manage_Shake_Object::KeepShakeAll() {
    ForAll(shake_Objects, &Shake_Object::Keep_Shake);
}
void Manage_Shake_Object::StopAllShake() {
    ForAll(shake_Objects, &Shake_Object::StopShake);
}
void Manage_Shake_Object::Shake_Index_AsSettingTime(int i32Index) {
    ForOne(shake_Objects, i32Index, &Shake_Object::ShakeAsSettingTime);
}
void Manage_Shake_Object::KeepShake_Index(int i32Index) {
    ForOne(shake_Objects, i32Index, &Shake_Object::Keep_Shake);
}
void Manage_Shake_Object::Stop_Index_Shake(int i32Index) {
    ForOne(shake_Objects, i32Index, &Shake_Object::StopShake);
}

// --- Skeletons

static void PlayFromStart(const Ref<Skeleton>& skeleton, int track, const std::string& clip, bool loop) {
    if (!skeleton) return;
    skeleton->ClearTrack(0);
    skeleton->SetAnimation(track, clip, loop);
}
void ResetSpineAni::ReStart() {
    PlayFromStart(_SkeletonGraphic, _TrackIndex_Graphic, _ClipName_Graphic, _bLoop_Graphic);
    PlayFromStart(_SkeletonAnimation, _TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani);
}
