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

void EffectCreater::MakeEffect(const EffectData& effectData, uint32_t target,
                               Dele_EffectCreateAftetr dele_EffectCreateAftetr) {
    Start(Make(effectData, target, std::move(dele_EffectCreateAftetr)));
}
Routine EffectCreater::Make(EffectData data, uint32_t target, Dele_EffectCreateAftetr then) {
    co_await Seconds(data.ShotEfff_DelayTime);
    const Ref<Clickable> on = Game()._FieldObjectManage->liveFieldDic.Get(target);
    if (!on) co_return;
    const Ref<SceneObject> effect = CreateEffect(data, on);
    if (effect && then) then(effect);
}

Vector3 EffectCreater::getCasterEffPos(const Ref<Clickable>& target, const EffectData& sid) {
    Ref<SceneObject> place = target->GetObjChildEffect(sid.ShotEff_Pos);
    return place ? place->Position() : Vector3::Zero;
}

void EffectCreater::ShowAround(const Character& middle, SKILL_TARGET where, const std::string& effect,
                               const Vector3& place, float seconds) {
    using enum SKILL_TARGET;
    const bool isNear = where == MYSELF_AROUND_TILE1 || where == TARGET_AROUND_TILE1,
               isFar = where == MYSELF_AROUND_TILE2 || where == TARGET_AROUND_TILE2;
    if (!isNear && !isFar) return;
    constexpr float Short = 1; // for an effect that stays on the character until somebody ends it
    const Int3 from = middle.finaltilexy;
    for (size_t way = 0; way < std::size(Character::DirAmountX) && Game().EffectPoolLiveCheck(); ++way) {
        const int away = isFar ? 2 : 1;
        const Int3 tile(from.X + away * Character::DirAmountX[way], from.Y + away * Character::DirAmountY[way]);
        const Vector3 there = place + Character::CelltoWorld(tile) - Character::CelltoWorld(from);
        if (const Ref<EffectEndEvent> one = Game().OutPoolEffect(nullptr, effect, there, {}, Vector3::One, true))
            one->WaitTime = seconds > 0 ? seconds : Short;
    }
}

Ref<SceneObject> EffectCreater::CreateEffect(const EffectData& data, const Ref<Clickable>& target) {
    if (data.ShotEff_Obj.empty()) return nullptr;
    const Vector3 place = getCasterEffPos(target, data);
    if (!data.ShotSound_Clip.empty())
        Game().SoundEffect(data.ShotSound_Clip, place, LoudAs::WhoIsThere, SoundFrom::Field, data.ShotSound_Delay);
    if (const Ref<Character> middle = target.As<Character>())
        ShowAround(*middle, data.Skill_Target, data.ShotEff_Obj, place, data.ShotEff_LifeTime);
    Vector3 turn;
    if (data.bShotEff_Rotation && target->_ModelSocket)
        turn = target->_ModelSocket->Object().LocalRotation().EulerAngles();
    // If the model is upside down, the effect is mirrored instead of turned.
    const bool isMirrored = turn.Z > 90 || turn.Z < -90;
    if (isMirrored) turn.Z += turn.Z > 0 ? 180.f : -180.f;
    const Ref<Character> carrier = data.bShotEff_Attach ? target.As<Character>() : nullptr;
    const Ref<EffectEndEvent> effect = Game().OutPoolEffect(carrier, data.ShotEff_Obj, place, turn, Vector3::One, true);
    if (!effect) return nullptr;
    SceneObject& object = effect->Object();
    if (isMirrored) object.SetLocalScale({-1, object.LocalScale().Y, object.LocalScale().Z});
    if (carrier) carrier->LinkEffect(effect, data.ShotEff_Pos);
    effect->WaitTime = data.ShotEff_LifeTime;
    return &object;
}

// --- Particles. The places of single particles aren't known here, so the whole system flies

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
