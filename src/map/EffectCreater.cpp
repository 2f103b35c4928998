/*
 * Makes the effects of buffs, and moves or labels effects. A buff's effect waits for its delay,
 * then finds its target by id, takes an object from the pool, and sets how long EffectEndEvent
 * lets it live. The other components work on their own objects: a projectile flies by a routine,
 * particles follow their target in Step, and a damage number is written once per call.
 */
#include "map/EffectCreater.h"

#include "engine/template/Optional.h"
#include "engine/ui/Text.h"
#include "engine/world/ParticleSystem.h"
#include "map/EffectEndEvent.h"
#include "world/Character.h"
#include "world/ModelSocket.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

COMPONENT(EffectCreater, Component, FIELDS(), ACTIONS())
COMPONENT(Projectile, Component, FIELDS(_Time, _Speed), ACTIONS(MoveTo, MoveOverSpeed))
OPTIONAL(Projectile, MoveTo, MoveOverSpeed) // for clips
COMPONENT(ParticleToTarget, Component, FIELDS(Target, system, targetYAddition), ACTIONS())
COMPONENT(DamageEffect, Component, FIELDS(_DamageText, _TargetTr, _DamageType), ACTIONS(SetDamage))
OPTIONAL(DamageEffect, SetDamage) // for clips

EnumMembers MembersOf(DAMAGE_TYPE) {
    using enum DAMAGE_TYPE;
    static constexpr EnumMember names[] = {{NORMAL_ATTACK, "NORMAL_ATTACK"}, {CRITICAL_ATTACK, "CRITICAL_ATTACK"},
                                           {MISS_ATTACK, "MISS_ATTACK"},     {NORMAL_HIT, "NORMAL_HIT"},
                                           {CRITICAL_HIT, "CRITICAL_HIT"},   {MISS_HIT, "MISS_HIT"}};
    return names;
}

// --- Buff effects

void EffectCreater::MakeEffect(const EffectData& effectData, uint32_t target,
                               Dele_EffectCreateAftetr dele_EffectCreateAftetr) {
    Start(Make(effectData, target, std::move(dele_EffectCreateAftetr)));
}
// The data is taken by value, because the routine goes on after the caller has returned; a
// reference could be dead after the delay.
Routine EffectCreater::Make(EffectData data, uint32_t target, Dele_EffectCreateAftetr then) {
    co_await Seconds(data.ShotEfff_DelayTime);
    // Looked up after the delay, since the target can leave the field meanwhile. Then there is
    // neither an effect nor a call of the function.
    const Ref<Clickable> on = Game()._FieldObjectManage->liveFieldDic.Get(target);
    if (!on) co_return;
    const Ref<SceneObject> effect = CreateEffect(data, on);
    if (effect && then) then(effect);
}

Vector3 EffectCreater::getCasterEffPos(const Ref<Clickable>& target, const EffectData& data) {
    Ref<SceneObject> place = target->GetObjChildEffect(data.ShotEff_Pos);
    // If the target has no such place, the effect appears at the world's origin.
    return place ? place->Position() : Vector3::Zero;
}

Ref<SceneObject> EffectCreater::CreateEffect(const EffectData& data, const Ref<Clickable>& target) {
    if (data.ShotEff_Obj.empty()) return nullptr;
    const Vector3 place = getCasterEffPos(target, data);
    // The sound comes before the pool is asked, so it plays even if the pool can't give the
    // effect.
    if (!data.ShotSound_Clip.empty())
        Game().SoundEffect(data.ShotSound_Clip, place, LoudAs::WhoIsThere, SoundFrom::Field);
    Vector3 turn;
    if (data.bShotEff_Rotation && target->_ModelSocket)
        turn = target->_ModelSocket->Object().LocalRotation().EulerAngles();
    // If the model is upside down, the effect is mirrored instead of turned.
    const bool isMirrored = turn.Z > 90 || turn.Z < -90;
    // Half a turn more puts the effect upright again: 180 becomes 360, which is the same as 0. The
    // negative X scale below then does the mirroring.
    if (isMirrored) turn.Z += turn.Z > 0 ? 180.f : -180.f;
    // Null if the target isn't a Character. The effect is still made then, but not linked to
    // anybody.
    const Ref<Character> owner = target.As<Character>();
    const Ref<EffectEndEvent> effect =
        Game().OutPoolEffect(owner, data.ShotEff_Obj, place, turn, Vector3::One, data.bShotEff_Attach);
    if (!effect) return nullptr;
    SceneObject& object = effect->Object();
    if (isMirrored) object.SetLocalScale({-1, object.LocalScale().Y, object.LocalScale().Z});
    if (owner && data.bShotEff_Attach) owner->LinkEffect(effect, data.ShotEff_Pos);
    // Replaces the time that the effect had before. With 0 or less it stays until somebody ends
    // it.
    effect->WaitTime = data.ShotEff_LifeTime;
    return &object;
}

// --- Flying

void Projectile::MoveTo(const Vector3& pos) {
    // Two flights at once would both set the position.
    Stop(flight);
    Start(flight, FlyFor(_Time, pos));
}
void Projectile::MoveOverSpeed(const Vector3& end) {
    Stop(flight);
    Start(flight, FlyAt(_Speed, end));
}
// The rotation follows the way in X and Y: an end as far up as to the right gives 45 degrees. If
// seconds is 0, the loop is skipped, so nothing is divided by 0 and the object arrives at once.
Routine Projectile::FlyFor(float seconds, Vector3 end) {
    const Vector3 from = Object().Position();
    const float slope = std::atan2(end.Y - from.Y, end.X - from.X) * 180 / std::numbers::pi_v<float>;
    Object().SetRotation(Quaternion::Euler(0, 0, slope));
    for (float passed = 0; passed < seconds; passed += Clock::FrameTime()) {
        Object().SetPosition(Vector3::Lerp(from, end, passed / seconds));
        co_await EndOfFrame();
    }
    Object().SetPosition(end);
    Game().EffectPoolManager->Pool(&Object()); // the last step: hiding it ends this routine
}
Routine Projectile::FlyAt(float speed, Vector3 end) {
    // MoveTowards doesn't go past the end but returns exactly that place, so the comparison can
    // end the loop. At speed 10, a frame of 0.02 s covers 0.2 units.
    for (Vector3 place = Object().Position(); place != end;) {
        place = Vector3::MoveTowards(place, end, speed * Clock::FrameTime());
        Object().SetPosition(place);
        co_await EndOfFrame();
    }
}

// --- Particles. The places of single particles aren't known here, so the whole system flies

void ParticleToTarget::Started() {
    // Systems that are already in the list take precedence over the search.
    if (system.Empty()) system = Object().GetComponentsInChildren<ParticleSystem>(true);
    for (const Ref<ParticleSystem>& particles : system) particles->Play();
}
void ParticleToTarget::Step() {
    if (!Target || system.Empty()) return;
    // Enabled sets flown to 0, so the start is taken in the first step after that, from wherever
    // the object has been put by then.
    if (flown == 0) from = Object().Position();
    flown += Clock::FrameTime();
    Vector3 to = Target->Position() + Vector3(0, targetYAddition, 0);
    // The target's place is read in each frame, so a moving target is followed. The flight lasts
    // as long as the first system's particles: with a lifetime of 2 s, the object is a quarter of
    // the way there after 0.5 s. The lower limit prevents a division by 0.
    Object().SetPosition(Vector3::Lerp(from, to, Clamp01(flown / std::max(system[0]->Lifetime, 0.01f))));
}

// --- Numbers in windows

void DamageEffect::SetDamage(uint64_t Damage) {
    using enum DAMAGE_TYPE;
    // _DamageType has to be set before this call, because the text, colour and size are chosen
    // here once. A miss ignores the number.
    const bool isCritical = _DamageType == CRITICAL_ATTACK || _DamageType == CRITICAL_HIT;
    const bool isMissed = _DamageType == MISS_ATTACK || _DamageType == MISS_HIT;
    _DamageText->SetText(isMissed ? "Miss" : std::to_string(Damage));
    _DamageText->SetColor(isCritical ? Color::Red : isMissed ? Color::Yellow : Color{0.8f, 0.2f, 0.2f});
    _DamageText->SetFontSize(isCritical ? 62 : 42);
    _PlayTime = 0;
}
void DamageEffect::LateStep() {
    _PlayTime += Clock::FrameTime();
}
