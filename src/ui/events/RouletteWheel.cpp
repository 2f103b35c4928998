#include "ui/events/RouletteWheel.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Sequence.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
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
constexpr RouletteEventSlot::OneForEachGrade glowingBeads{
    "UI_EFF_Roulette_Bead_03_White",  "UI_EFF_Roulette_Bead_03_Green", "UI_EFF_Roulette_Bead_03_Blue",
    "UI_EFF_Roulette_Bead_03_Purple", "UI_EFF_Roulette_Bead_03_Red",   "UI_EFF_Roulette_Bead_03_Yellow"};
constexpr RouletteEventSlot::OneForEachGrade prizeGlows{
    "WheelGrade_GlowingCircle_Normal", "WheelGrade_GlowingCircle_Common", "WheelGrade_GlowingCircle_Uncommon",
    "WheelGrade_GlowingCircle_Rare",   "WheelGrade_GlowingCircle_Hero",   "WheelGrade_GlowingCircle_Legend"};
} // namespace

void RouletteEventSlot::SetSlotGrade(int i32Grade) {
    _i32Grade = i32Grade;
    ShowPart(Image_WheelSlots, IsKnown());
    if (IsKnown()) ShowBead(Image_WheelSlots, i32Grade);
}
void RouletteEventSlot::ShowBead(const Ref<Image>& image, int grade) {
    const std::string picture = fmt::format("Roulette_Bead_{}", grade + 1);
    image->SetSprite(UIManager::instance->GetSprite(picture, AtlasType::BundleIconAtlas));
}
const char* RouletteEventSlot::OfGrade(const OneForEachGrade& list) const {
    return IsKnown() ? list[static_cast<size_t>(_i32Grade)] : nullptr;
}

// --- Effects of a slot

Ref<EffectEndEvent> RouletteEventSlot::PlayEffectCommon(const char* name, float seconds, float scale) {
    if (!name || !Object().ActiveInHierarchy()) return nullptr;
    const auto effect =
        Game().OutPoolEffect_UI(name, &Image_WheelSlots->Object(), Vector3::Zero, Vector3::Zero, {scale, scale, scale});
    if (effect) effect->WaitTime = seconds;
    return effect;
}
void RouletteEventSlot::ActiveEffect(float seconds) {
    _TP_EffectActive = PlayEffectCommon(beadEffect, seconds);
}
void RouletteEventSlot::ActiveEffect_GradeSelect(float seconds) {
    _TP_EffectGradeSelect = PlayEffectCommon(OfGrade(glowingBeads), seconds);
}
void RouletteEventSlot::ActiveEffect_GradeConfirm(float seconds) {
    ActiveEffect_GradeSelect(seconds); // the same look
}
void RouletteEventSlot::ActiveEffect_RandomAnim(bool on, float seconds) {
    if (on && _isPlayingRandomAnim) return;
    twinkle.Kill();
    _isPlayingRandomAnim = on;
    if (!on) return;
    ActiveEffect(seconds);
    twinkle = Tween::Wait(seconds, this).InRealTime().OnEnd([this] { _isPlayingRandomAnim = false; });
}
void RouletteEventSlot::ActiveEffect_PrizeTarget(bool on) {
    if (_TP_EffectPrizeTarget) _TP_EffectPrizeTarget->PoolMe();
    _TP_EffectPrizeTarget = on ? PlayEffectCommon(OfGrade(prizeGlows), 0, 100) : nullptr;
}
void RouletteEventSlot::AllContolEffectOff(bool bClear_PrizeTarget) {
    for (Ref<EffectEndEvent>* effect : {&_TP_EffectActive, &_TP_EffectGradeSelect}) {
        // One that has ended by itself may be shown elsewhere by now.
        if (*effect && (*effect)->Object().Parent().Get() == &Image_WheelSlots->Object()) (*effect)->PoolMe();
        *effect = nullptr;
    }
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
