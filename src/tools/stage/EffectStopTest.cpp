/*
 * Sets up a meadow with a camera and keeps one effect at a time below a holder in its middle.
 * ChangeEffect builds the chosen effect and collects its particle systems; the buttons then play,
 * stop or move these. The move is a routine whose handle they all share: each of them stops it
 * first, so that no old move goes on shifting the effect. The first effect is made in Created, and
 * so the buttons can count on having one.
 */
#include "tools/stage/EffectStopTest.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Dropdown.h"
#include "engine/world/Camera.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PostProcessing.h"
#include "map/NamedEffect.h"
#include "map/Shockwave.h"
#include "tools/stage/ParticleRateController.h"

COMPONENT(EffectStopTest, ToolStage, FIELDS(_MoveTime, _MovePoxX, Dropdown_Effect),
          ACTIONS(ChangeEffect, Play, Stop, Move))

namespace {
enum class EffectKind { Named, Wave, Plume, Embers };
struct EffectChoice {
    const char *Label, *Name;
    EffectKind Is = EffectKind::Named;
};
// The place here is the place in Dropdown_Effect, as Created fills the list in this order. Entries
// without a kind are Named.
constexpr EffectChoice effectChoices[] = {{"연기 (스페이스로 끄기)", "Smoke", EffectKind::Plume},
                                          {"불티 (스페이스로 끄기)", "Sparks", EffectKind::Embers},
                                          {"충격파", "EFF_Shockwave", EffectKind::Wave},
                                          {"타격", "EFF_Hit_Blade"},
                                          {"치명타", "EFF_Hit_Blade_Critical"},
                                          {"휘두르기", "EFF_Swing"},
                                          {"시전", "EFF_Skill_Fire_Cast"},
                                          {"불", "EFF_Skill_Fire_Shot"},
                                          {"얼음", "EFF_Skill_Ice_Shot"},
                                          {"강화 효과", "EFF_Buff_Light"},
                                          {"레벨 업", "EFF_LVUP"},
                                          {"순간 이동", "EFF_Warp"},
                                          {"기절", "State_Stun"},
                                          {"빙결", "State_Freeze"},
                                          {"수면", "State_Sleep"},
                                          {"떨어진 물건", "UI_DropItem_Rare"},
                                          {"안개", "EFF_Map_Weather_Fog"}};

// Values for particles that come at a steady rate until the effect is stopped.
struct SteadyLook {
    EffectShape Shape{};
    float Lifetime = 1, Size = 1, PerSecond = 1;
    Color Tint;
};
// Lets the rate rise to its value: at first, and after the space key has let it sink.
void RaiseRate(const Ref<ParticleRateController>& rate) {
    rate->SetEnabled(false);
    rate->SetEnabled(true); // it does so whenever it is switched on
}
void MakeSteady(ParticleSystem& particles, const SteadyLook& look) {
    particles.Shape = look.Shape;
    particles.Lifetime = look.Lifetime;
    particles.StartSize = look.Size;
    particles.StartColor = look.Tint;
    // The controller brings the rate up from 0. Its goal is set before RaiseRate, since switching
    // it on starts the rise.
    particles.EmissionRate = 0;
    const Ref<ParticleRateController> rate = particles.Object().AddComponent<ParticleRateController>();
    rate->rateoverTime = look.PerSecond;
    RaiseRate(rate);
}
} // namespace

void EffectStopTest::Created() {
    ToolStage::Created();
    MakeMeadow();
    Eye->FieldOfView = 40;
    const Vector3 middle = Stage->Position() + MiddleOfMeadow;
    // The camera looks at a point 0.8 above the middle, from 7 units to the side on both axes and
    // 8.2 above that point, so from about 12.9 units away.
    Eye->Object().SetPosition(middle + Vector3(-7, 9, -7));
    Eye->Object().LookAt(middle + Vector3(0, 0.8f, 0));
    Eye->Object().AddComponent<PostProcessing>(); // some effects distort the picture and need it
    holder = SceneObject::Create("Holder", Stage);
    holder->SetLocalPosition(MiddleOfMeadow);
    List<std::string> labels;
    for (const EffectChoice& choice : effectChoices) labels.Add(choice.Label);
    Dropdown_Effect->SetOptions(labels);
    ChangeEffect(0);
}

void EffectStopTest::ChangeEffect(int place) {
    if (place < 0 || place >= static_cast<int>(std::size(effectChoices))) return;
    // The base's Stop has to be named in full, as the Stop of this class hides it. A move left
    // running would shift the new effect and then stop it.
    Component::Stop(_Coroutine);
    if (effect) SceneObject::Destroy(effect);
    const EffectChoice& choice = effectChoices[place];
    effect = SceneObject::Create(choice.Name, holder);
    const Ref<ParticleSystem> particles = effect->AddComponent<ParticleSystem>();
    switch (choice.Is) {
    case EffectKind::Named: NamedEffect::Apply(choice.Name, *particles); break;
    case EffectKind::Wave:
        NamedEffect::Apply("EFF_Ride", *particles); // the dust of the wave
        effect->AddComponent<Shockwave>();
        break;
    case EffectKind::Plume:
        MakeSteady(*particles, {.Shape = EffectShape::Plume,
                                .Lifetime = 3.2f,
                                .Size = 1.4f,
                                .PerSecond = 4,
                                .Tint = Color::Bytes(189, 184, 174)});
        break;
    case EffectKind::Embers:
        MakeSteady(*particles, {.Shape = EffectShape::Embers,
                                .Lifetime = 0.8f,
                                .Size = 0.7f,
                                .PerSecond = 16,
                                .Tint = Color::Bytes(255, 180, 90)});
        break;
    }
    // Collected only when the effect is complete, and anew each time, so that none of the
    // destroyed one's systems stay in the list.
    _Particles = effect->GetComponentsInChildren<ParticleSystem>(true);
}

void EffectStopTest::PlayAll() {
    // An earlier move may have left the effect at the side.
    effect->SetLocalPosition({});
    for (const Ref<ParticleSystem>& particles : _Particles) {
        particles->Clear(false); // removes the old particles, so that an effect that is still playing starts anew
        particles->Play(false);
    }
    if (const Ref<Shockwave> wave = effect->GetComponent<Shockwave>()) wave->StartWave();
    if (const Ref<ParticleRateController> rate = effect->GetComponent<ParticleRateController>()) RaiseRate(rate);
}
void EffectStopTest::Play() {
    Component::Stop(_Coroutine);
    PlayAll();
}
void EffectStopTest::Stop() {
    // Ends a move halfway: the effect stays there until PlayAll puts it back.
    Component::Stop(_Coroutine);
    for (const Ref<ParticleSystem>& particles : _Particles) particles->Stop();
}
void EffectStopTest::Move() {
    Component::Stop(_Coroutine);
    Start(_Coroutine, MoveOver());
}
Routine EffectStopTest::MoveOver() {
    PlayAll();
    // With the default values the effect is at 1.5 after half a second. If _MoveTime is 0 the loop
    // doesn't run, so nothing is divided by 0.
    for (float time = 0; time < _MoveTime; time += Clock::FrameTime()) {
        effect->SetLocalPosition({_MovePoxX * Clamp01(time / _MoveTime), 0, 0});
        co_await NextFrame();
    }
    // The last pass comes before the full time, say at 0.98 seconds with x at 2.94, so the end is
    // set here.
    effect->SetLocalPosition({_MovePoxX, 0, 0});
    for (const Ref<ParticleSystem>& particles : _Particles) particles->Stop();
    // The routine is over, and the handle must not go on naming it for the next button.
    _Coroutine = nullptr;
}
