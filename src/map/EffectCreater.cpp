#include "map/EffectCreater.h"

#include "engine/world/ParticleSystem.h"
#include "map/EffectEndEvent.h"
#include "world/Character.h"
#include "world/ModelSocket.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

COMPONENT(EffectCreater, Component, FIELDS(), ACTIONS())
COMPONENT(ParticleToTarget, Component, FIELDS(Target, system, targetYAddition), ACTIONS())

// --- Buff effects

void EffectCreater::MakeEffect(Dele_EffectCreateAftetr dele_EffectCreateAftetr, const EffectData& effectData,
                               float fDelayT, uint32_t who, uint32_t target, float ShotSoundDeleay, int) {
    Start(Make(std::move(dele_EffectCreateAftetr), effectData, effectData.ShotEfff_DelayTime + fDelayT, who, target,
               ShotSoundDeleay));
}
Routine EffectCreater::Make(Dele_EffectCreateAftetr then, EffectData data, float delay, uint32_t who, uint32_t target,
                            float soundDelay) {
    co_await Seconds(delay);
    const auto& field = Game()._FieldObjectManage->liveFieldDic;
    Ref<Clickable> on = field.Get(target), from = field.Get(who);
    if (!on || !from) co_return;
    Vector3 turn;
    if (data.bShotEff_Rotation && from->_ModelSocket) turn = from->_ModelSocket->Object().LocalRotation().EulerAngles();
    Ref<Character> carrier = data.bShotEff_Attach ? on.As<Character>() : nullptr;
    Ref<SceneObject> effect = CreateEffect(data.ShotEff_Obj, data.ShotSound_Clip, soundDelay, getCasterEffPos(on, data),
                                           turn, data.ShotEff_LifeTime, carrier, false, data.ShotEff_Pos);
    if (effect && then) then(effect);
}

Vector3 EffectCreater::getCasterEffPos(const Ref<Clickable>& target, const EffectData& sid) {
    Ref<SceneObject> place = target->GetObjChildEffect(sid.ShotEff_Pos);
    return place ? place->Position() : Vector3::Zero;
}

Ref<SceneObject> EffectCreater::CreateEffect(const std::string& strEffectName, const std::string& audioclip,
                                             float SoundDelay, const Vector3& effpos, Vector3 effangles, float lifeTime,
                                             const Ref<Character>& character, bool, SKILL_EFFECT_POS Pos) {
    if (strEffectName.empty()) return nullptr;
    if (!audioclip.empty()) Game().SoundEffect(audioclip, effpos, LoudAs::WhoIsThere, SoundFrom::Field, SoundDelay);
    // Turned over, it is shown in a mirror instead.
    bool isMirrored = effangles.Z > 90 || effangles.Z < -90;
    if (isMirrored) effangles.Z += effangles.Z > -90 ? 180.f : -180.f;
    Ref<EffectEndEvent> effect = Game().OutPoolEffect(character, strEffectName, effpos, effangles, Vector3::One, true);
    if (!effect) return nullptr;
    SceneObject& object = effect->Object();
    if (isMirrored) object.SetLocalScale({-1, object.LocalScale().Y, object.LocalScale().Z});
    if (character) character->LinkEffect(effect, Pos);
    effect->WaitTime = lifeTime;
    return &object;
}

// --- Particles. Where each one is isn't known here, so the whole system flies.

void ParticleToTarget::Started() {
    if (system.Empty()) system = Object().GetComponentsInChildren<ParticleSystem>(true);
    for (const Ref<ParticleSystem>& particles : system) particles->Play();
}
void ParticleToTarget::Step() {
    if (!Target || system.Empty()) return;
    if (flown == 0) from = Object().Position();
    flown += Clock::FrameTime();
    Vector3 to = Target->Position() + Vector3(0, targetYAddition, 0);
    Object().SetPosition(Vector3::Lerp(from, to, Clamp01(flown / std::max(system[0]->Lifetime, 0.01f))));
}
