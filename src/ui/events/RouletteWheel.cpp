#include "ui/events/RouletteWheel.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Sequence.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/UIManager.h"

COMPONENT(RouletteEventSlot, Component, FIELDS(Image_WheelSlots), ACTIONS())
COMPONENT(RouletteEventNeedle, Component,
          FIELDS(Arrow, BaseAngle, SlowRounds, SlowDuration, FastRounds, FastDuration, DecelExtraRounds, DecelDuration,
                 ResultDelay, Clockwise),
          ACTIONS(ResetNeedle))
COMPONENT(RouletteSlotSpawner, Component, FIELDS(slotPrefab, parentTransform, slotCount, radius), ACTIONS(SpawnSlots))

// --- Slots

namespace {
constexpr const char* beadEffect = "UI_EFF_Roulette_Bead_01"; // for a bead that twinkles or is highlighted
constexpr RouletteEventSlot::OneForEachGrade beadPictures{"Roulette_Bead_1", "Roulette_Bead_2", "Roulette_Bead_3",
                                                          "Roulette_Bead_4", "Roulette_Bead_5", "Roulette_Bead_6"};
constexpr RouletteEventSlot::OneForEachGrade glowingBeads{
    "UI_EFF_Roulette_Bead_03_White",  "UI_EFF_Roulette_Bead_03_Green", "UI_EFF_Roulette_Bead_03_Blue",
    "UI_EFF_Roulette_Bead_03_Purple", "UI_EFF_Roulette_Bead_03_Red",   "UI_EFF_Roulette_Bead_03_Yellow"};
constexpr RouletteEventSlot::OneForEachGrade prizeGlows{
    "WheelGrade_GlowingCircle_Normal", "WheelGrade_GlowingCircle_Common", "WheelGrade_GlowingCircle_Uncommon",
    "WheelGrade_GlowingCircle_Rare",   "WheelGrade_GlowingCircle_Hero",   "WheelGrade_GlowingCircle_Legend"};
} // namespace

void RouletteEventSlot::SetSlotGrade(int i32Grade) {
    _i32Grade = i32Grade;
    const char* picture = OfGrade(beadPictures);
    ShowPart(Image_WheelSlots, picture != nullptr);
    if (picture) Image_WheelSlots->SetSprite(UIManager::instance->GetSprite(picture, AtlasType::SprietAtlas));
}
const char* RouletteEventSlot::OfGrade(const OneForEachGrade& list) const {
    const bool isKnown = _i32Grade >= 0 && _i32Grade < Grades; // the server may send a grade that has no picture
    return isKnown ? list[static_cast<size_t>(_i32Grade)] : nullptr;
}

// --- Effects of a slot

static bool IsRouletteShown() {
    const auto window = UIManager::instance->Find<UICon_Event>(enum_UICon::UICon_Event);
    return window && window->_RouletteEventCon && window->_RouletteEventCon->IsActiveAndEnabled();
}
void RouletteEventSlot::HeldEffect::End() {
    if (Effect) {
        Effect->WaitTime = Lifetime;
        Effect->PoolMe();
    }
    *this = {};
}
void RouletteEventSlot::PlayEffectCommon(HeldEffect& held, bool on, const char* name, SlotEffectTime time,
                                         float scale) {
    if (!IsRouletteShown()) return;
    if (!on) return held.End();
    const bool isHeldAlready = time.Stays && held.Effect;
    if (!name || isHeldAlready) return;
    const auto effect =
        Game().OutPoolEffect_UI(name, &Image_WheelSlots->Object(), Vector3::Zero, Vector3::Zero, {scale, scale, scale});
    if (!effect) return;
    if (time.Stays) held = {effect, effect->WaitTime};
    effect->WaitTime = time.Stays ? 0 : time.Seconds;
}
void RouletteEventSlot::ActiveEffect(bool on, SlotEffectTime time) {
    PlayEffectCommon(_TP_EffectActive, on, beadEffect, time);
}
void RouletteEventSlot::ActiveEffect_GradeSelect(bool on, SlotEffectTime time) {
    PlayEffectCommon(_TP_EffectGradeSelect, on, OfGrade(glowingBeads), time);
}
void RouletteEventSlot::ActiveEffect_GradeConfirm(bool on, SlotEffectTime time) {
    PlayEffectCommon(_TP_EffectGradeSelect, on, OfGrade(glowingBeads), time);
}
void RouletteEventSlot::ActiveEffect_PrizeTarget(bool on) {
    PlayEffectCommon(_TP_EffectPrizeTarget, on, OfGrade(prizeGlows), {.Stays = true}, 100);
}
void RouletteEventSlot::ActiveEffect_RandomAnim(bool on, SlotEffectTime time) {
    if (on && _isPlayingRandomAnim) return;
    twinkle.Kill();
    PlayEffectCommon(_TP_EffectActive, on, beadEffect, time);
    _isPlayingRandomAnim = on;
    if (!on) return;
    twinkle = Tween::Wait(time.Seconds, this).InRealTime().OnEnd([this] { ActiveEffect_RandomAnim(false); });
}
void RouletteEventSlot::AllContolEffectOff(bool bClear_PrizeTarget) {
    ActiveEffect(false);
    ActiveEffect_GradeSelect(false);
    ActiveEffect_GradeConfirm(false);
    if (bClear_PrizeTarget) ActiveEffect_PrizeTarget(false);
}

// --- The needle

void RouletteEventNeedle::TurnTo(float angle) {
    Arrow->Object().SetLocalRotation(Quaternion::Euler(0, 0, angle));
}
void RouletteEventNeedle::KillTween() {
    _tween.Kill();
    _tween = {};
}
void RouletteEventNeedle::ResetNeedle() {
    KillTween();
    if (Arrow) TurnTo(BaseAngle);
}
void RouletteEventNeedle::PlayResultSpin(int slotIndex, int slotCount, std::function<void()> onComplete) {
    constexpr float Round = 360;
    if (slotCount <= 0 || !Arrow) return onComplete();
    KillTween();
    const float way = Clockwise ? -1 : 1;
    const float target = BaseAngle + Round / static_cast<float>(slotCount) * static_cast<float>(slotIndex) * way;

    Sequence spin(this);
    float angle = Arrow->Object().LocalRotation().EulerAngles().Z;
    // Keeps the angle between 0 and 360 at the start of each part of the spin.
    const auto turn = [&](float to, float seconds, Ease ease) {
        spin.Add(Tween::Value(angle, to, seconds, [this](float at) { TurnTo(at); }).With(ease));
        angle = std::fmod(std::fmod(to, Round) + Round, Round);
    };
    turn(angle + way * SlowRounds * Round, SlowDuration, Ease::InQuad);
    turn(angle + way * FastRounds * Round, FastDuration, Ease::Linear);
    turn(target + way * DecelExtraRounds * Round, DecelDuration, Ease::OutCubic);
    turn(angle + DeltaAngle(angle, target), 0.05f, Ease::Linear);
    spin.Wait(ResultDelay);
    spin.OnEnd([this, target, onComplete = std::move(onComplete)] {
        TurnTo(target);
        onComplete();
    });
    _tween = spin;
}

// --- The circle of slots

void RouletteSlotSpawner::SpawnSlots() {
    constexpr float Round = 360, Degree = 3.14159265f / 180;
    for (int i = 0; i < slotCount; ++i) {
        const float angle = Round / static_cast<float>(slotCount) * static_cast<float>(i);
        const Ref<SceneObject> slot = SceneObject::Copy(slotPrefab, parentTransform);
        slot->SetName(fmt::format("{}_{}", slotPrefab->Name(), i));
        slot->SetLocalPosition({radius * std::sin(angle * Degree), radius * std::cos(angle * Degree), 0});
        slot->SetLocalRotation(Quaternion::Euler(0, 0, -angle));
    }
}
