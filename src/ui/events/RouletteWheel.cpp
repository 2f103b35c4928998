/*
 * Draws the beads of a wheel with their effects, spins a needle to a slot and can lay out slots in
 * a circle. A slot keeps its grade and looks up pictures and effect names in a table that its
 * subclass hands over, so both kinds of slot share the same code. It also keeps most of the
 * effects it plays, so that they can be taken away early. Needle and spawner both divide the full
 * circle evenly by the number of slots, so the slots' order and the needle's direction have to
 * agree with the layout.
 */
#include "ui/events/RouletteWheel.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Sequence.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "ui/framework/UIManager.h"

COMPONENT(RouletteSlot, Component, FIELDS(Image_WheelSlots, i32WiningEffectIndex),
          ACTIONS(SetSlotGrade, Effect_On_As_Winning))
OPTIONAL(RouletteSlot, Effect_On_As_Winning) // for layouts
COMPONENT(RouletteEventSlot, RouletteSlot, FIELDS(), ACTIONS())
COMPONENT(RouletteEventWheelSlot, RouletteSlot, FIELDS(), ACTIONS())
COMPONENT(RouletteEventNeedle, Component,
          FIELDS(Arrow, BaseAngle, SlowRounds, SlowDuration, FastRounds, FastDuration, DecelExtraRounds, DecelDuration,
                 ResultDelay, Clockwise),
          ACTIONS(ResetNeedle))
COMPONENT(RouletteSlotSpawner, Component, FIELDS(slotPrefab, parentTransform, slotCount, radius), ACTIONS(SpawnSlots))

// --- Slots

void RouletteSlot::ShowPicture(const Ref<Image>& image, const char* bead) {
    ShowPart(image, bead != nullptr);
    if (bead) image->SetSprite(UIManager::instance->GetSprite(bead, AtlasType::BundleIconAtlas));
}
const char* RouletteSlot::Pick(const OneForEachGrade& list, int place) {
    // A place outside the table gives no name; ShowPicture then hides the image, and Play does
    // nothing.
    return place >= 0 && place < Grades ? list[static_cast<size_t>(place)] : nullptr;
}
const char* RouletteSlot::OfGrade(const OneForEachGrade& list) const {
    // With FirstGrade 1, grade 1 is place 0, while grade 0 becomes -1 and has no picture.
    return Pick(list, _i32Grade - looks.FirstGrade);
}
void RouletteSlot::SetSlotGrade(int i32Grade) {
    _i32Grade = i32Grade;
    ShowPicture(Image_WheelSlots, OfGrade(looks.Beads));
}

// --- Effects of a slot

Ref<EffectEndEvent> RouletteSlot::Play(const char* name, float scale) {
    if (!name || !CanPlay()) return nullptr;
    return Game().OutPoolEffect_UI(name, &Image_WheelSlots->Object(), Vector3::Zero, Vector3::Zero,
                                   {scale, scale, scale});
}
Ref<EffectEndEvent> RouletteSlot::PlayEffectCommon(const char* name, float seconds, float scale) {
    const auto effect = Play(name, scale);
    if (effect) effect->WaitTime = seconds;
    return effect;
}
void RouletteSlot::End(Ref<EffectEndEvent>& effect) {
    // One that has ended by itself may be shown elsewhere by now.
    if (effect && effect->Object().Parent().Get() == &Image_WheelSlots->Object()) effect->PoolMe();
    effect = nullptr;
}
void RouletteSlot::ActiveEffect(float seconds) {
    _TP_EffectActive = PlayEffectCommon(looks.Effects[1], seconds);
}
void RouletteSlot::ActiveEffect_RandomAnim(bool on, float seconds) {
    if (on)
        _TP_EffectActive = PlayEffectCommon(looks.Effects[0], seconds);
    else
        End(_TP_EffectActive);
}
void RouletteSlot::ActiveEffect_GradeSelect(float seconds) {
    _TP_EffectGradeSelect = PlayEffectCommon(OfGrade(looks.Selected), seconds);
}
void RouletteSlot::ActiveEffect_GradeConfirm(float seconds) {
    // Uses the same reference as ActiveEffect_GradeSelect, so AllContolEffectOff ends whichever of
    // the two was started last.
    _TP_EffectGradeSelect = PlayEffectCommon(OfGrade(looks.Confirmed), seconds);
}
void RouletteSlot::Effect_On_As_Winning() {
    // A negative index turns into a huge number here, so the check against the size catches it as
    // well.
    const auto place = static_cast<size_t>(i32WiningEffectIndex);
    // This effect isn't kept in a field, so AllContolEffectOff can't end it; it has to end by its
    // own time.
    const auto effect = place < looks.Effects.size() ? Play(looks.Effects[place], 1.2f) : nullptr;
    if (effect && effect->WaitTime <= 0) effect->WaitTime = 1; // or it would stay
}
void RouletteSlot::ActiveEffect_PrizeTarget(bool on) {
    // The mark is played with time 0 and stays until the next call, so the old one is returned
    // first, or two would lie on the slot.
    if (_TP_EffectPrizeTarget) _TP_EffectPrizeTarget->PoolMe();
    _TP_EffectPrizeTarget = on ? PlayEffectCommon(OfGrade(looks.Marked), 0, 100) : nullptr;
}
void RouletteSlot::AllContolEffectOff(bool bClear_PrizeTarget) {
    End(_TP_EffectActive);
    End(_TP_EffectGradeSelect);
    if (bClear_PrizeTarget) ActiveEffect_PrizeTarget(false);
}

// --- The slots of the page's wheel

static constexpr RouletteSlot::OneForEachGrade glowingBeads{
    "UI_EFF_Roulette_Bead_03_White",  "UI_EFF_Roulette_Bead_03_Green", "UI_EFF_Roulette_Bead_03_Blue",
    "UI_EFF_Roulette_Bead_03_Purple", "UI_EFF_Roulette_Bead_03_Red",   "UI_EFF_Roulette_Bead_03_Yellow"};
const RouletteSlot::Looks RouletteEventSlot::beads{
    .FirstGrade = 0,
    .Beads = {"Roulette_Bead_1", "Roulette_Bead_2", "Roulette_Bead_3", "Roulette_Bead_4", "Roulette_Bead_5",
              "Roulette_Bead_6"},
    .Effects = {"UI_EFF_Roulette_Bead_01", "UI_EFF_Roulette_Bead_01"},
    .Selected = glowingBeads,
    .Confirmed = glowingBeads,
    .Marked = {"WheelGrade_GlowingCircle_Normal", "WheelGrade_GlowingCircle_Common",
               "WheelGrade_GlowingCircle_Uncommon", "WheelGrade_GlowingCircle_Rare", "WheelGrade_GlowingCircle_Hero",
               "WheelGrade_GlowingCircle_Legend"}};

RouletteEventSlot::RouletteEventSlot() : RouletteSlot(beads) {}
void RouletteEventSlot::ShowBead(const Ref<Image>& image, int grade) {
    ShowPicture(image, Pick(beads.Beads, grade));
}
bool RouletteEventSlot::CanPlay() const {
    return Object().ActiveInHierarchy();
}
void RouletteEventSlot::ActiveEffect_RandomAnim(bool on, float seconds) {
    // Refusing while the slot twinkles protects the reference to the running effect, which a
    // second one would overwrite, so that End could no longer reach the first.
    if (on && _isPlayingRandomAnim) return;
    // When a twinkle is switched off and a new one starts soon after, the old timer would clear
    // the flag too early.
    twinkle.Kill();
    _isPlayingRandomAnim = on;
    RouletteSlot::ActiveEffect_RandomAnim(on, seconds);
    if (on) twinkle = Tween::Wait(seconds, this).InRealTime().OnEnd([this] { _isPlayingRandomAnim = false; });
}

// --- The other kind

const RouletteSlot::Looks RouletteEventWheelSlot::letters{
    .FirstGrade = 1,
    .Beads = {"Img_Bead_D", "Img_Bead_C", "Img_Bead_B", "Img_Bead_A", "Img_Bead_S", "Img_Bead_R"},
    .Effects = {"UI_EFF_WheelRandom", "UI_EFF_WheelHighlight"},
    .Selected = {"UI_EFF_WheelGradeD", "UI_EFF_WheelGradeC", "UI_EFF_WheelGradeB", "UI_EFF_WheelGradeA",
                 "UI_EFF_WheelGradeS", "UI_EFF_WheelGradeR"},
    .Confirmed = {"UI_EFF_WheelConfirmD", "UI_EFF_WheelConfirmC", "UI_EFF_WheelConfirmB", "UI_EFF_WheelConfirmA",
                  "UI_EFF_WheelConfirmS", "UI_EFF_WheelConfirmR"},
    .Marked = {"WheelGrade_GlowingCircle_D", "WheelGrade_GlowingCircle_C", "WheelGrade_GlowingCircle_B",
               "WheelGrade_GlowingCircle_A", "WheelGrade_GlowingCircle_S", "WheelGrade_GlowingCircle_R"}};

RouletteEventWheelSlot::RouletteEventWheelSlot() : RouletteSlot(letters) {}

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
    // The page waits for this call to go on, so it has to come even when there is nothing to turn.
    if (slotCount <= 0 || !Arrow) return onComplete();
    KillTween();
    const float way = Clockwise ? -1 : 1;
    // With BaseAngle 0, 20 slots and Clockwise, slot 5 lies 360 / 20 x 5 = 90 degrees along the
    // circle, so the target is -90.
    const float target = BaseAngle + Round / static_cast<float>(slotCount) * static_cast<float>(slotIndex) * way;

    Sequence spin(this);
    float angle = Arrow->Object().LocalRotation().EulerAngles().Z;
    // Keeps the angle between 0 and 360 at the start of each part of the spin.
    const auto turn = [&](float to, float seconds, Ease ease) {
        spin.Add(Tween::Value(angle, to, seconds, [this](float at) { TurnTo(at); }).With(ease));
        // fmod keeps the sign, so one alone would leave -90 as it is; adding a round makes 270,
        // and the second fmod brings values from 360 upwards back below 360.
        angle = std::fmod(std::fmod(to, Round) + Round, Round);
    };
    turn(angle + way * SlowRounds * Round, SlowDuration, Ease::InQuad);
    turn(angle + way * FastRounds * Round, FastDuration, Ease::Linear);
    // Ends in the target's direction if DecelExtraRounds is a whole number: from -90, two more
    // rounds clockwise lead to -810, which is kept as 270.
    turn(target + way * DecelExtraRounds * Round, DecelDuration, Ease::OutCubic);
    // Turns whatever is left by the shorter way; 270 and -90 are the same direction, so in that
    // example nothing remains.
    turn(angle + DeltaAngle(angle, target), 0.05f, Ease::Linear);
    spin.Wait(ResultDelay);
    spin.OnEnd([this, target, onComplete = std::move(onComplete)] {
        TurnTo(target);
        onComplete();
    });
    // Kept so that ResetNeedle or the next spin can stop this one.
    _tween = spin;
}

// --- The circle of slots

void RouletteSlotSpawner::SpawnSlots() {
    constexpr float Round = 360, Degree = 3.14159265f / 180;
    for (int i = 0; i < slotCount; ++i) {
        const float angle = Round / static_cast<float>(slotCount) * static_cast<float>(i);
        const Ref<SceneObject> slot = SceneObject::Copy(slotPrefab, parentTransform);
        slot->SetName(fmt::format("{}_{}", slotPrefab->Name(), i));
        // Sine for x and cosine for y put slot 0 at the top and the next ones clockwise: with 4
        // slots and radius 100, slot 1 stands at (100, 0).
        slot->SetLocalPosition({radius * std::sin(angle * Degree), radius * std::cos(angle * Degree), 0});
        // Points the slot's top away from the centre; positive angles turn counterclockwise, hence
        // the minus.
        slot->SetLocalRotation(Quaternion::Euler(0, 0, -angle));
    }
}
