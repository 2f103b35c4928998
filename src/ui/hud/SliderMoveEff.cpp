/*
 * Moves a gauge to its value in a routine, and feeds such gauges with the own character's
 * experience. SliderMoveEff_Stat works out the part, the text and the colour, and then has its
 * SliderMoveEff glide or jump there. A gauge has at most one glide at a time, held in playRoutine,
 * while flashes run independently on copies kept in covers. Disabling the gauge ends the glide and
 * hides the copies.
 */
#include "ui/hud/SliderMoveEff.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "ui/framework/widgets/TimeOff.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SliderMoveEff, Component,
          FIELDS(targetSliderFill, Text_Exp, Text_Lv, Obj_Background_Cover_Base, BackGroundPosition),
          ACTIONS(PlayBackground_Anim))
OPTIONAL(SliderMoveEff, Obj_Background_Cover_Base, BackGroundPosition, PlayBackground_Anim) // only some gauges flash
COMPONENT(SliderMoveEff_Stat, Component,
          FIELDS(sliderMoveEff, statType, PerMsgOverride, _bColorOverRide, _bColorOverride_Exp, _ColorOverRide,
                 UseLevelText, UseExpText, delay, time, Animaion_StatLimit, UI_EFF_StatEff),
          ACTIONS())
OPTIONAL(SliderMoveEff_Stat, Animaion_StatLimit, UI_EFF_StatEff)

// --- The gauge

void SliderMoveEff::StartEff(float delay, float time, float to, bool bReset, const std::string& opt) {
    if (!IsActiveAndEnabled()) return SetOnly(to, opt); // nothing can glide then
    if (!myAni) myAni = GetComponent<Animation>();
    if (myAni) myAni->Play();
    // A hidden fill doesn't glide; only the text is brought up to date.
    if (!targetSliderFill->Object().ActiveSelf()) {
        if (Text_Exp) Text_Exp->SetText(opt);
        return;
    }
    // Two routines at once would both add to the same fill, so the earlier one has to end first.
    StopEff();
    Start(playRoutine, PlayEff(delay, time, to, bReset, opt));
}

Routine SliderMoveEff::PlayEff(float delay, float time, float to, bool bReset, std::string opt) {
    co_await Seconds(delay);
    // The gap is measured after the delay, from what the gauge shows by then. From 0.2 to 0.6 in
    // 0.4 seconds, a frame of 0.02 seconds adds 0.4 * 0.02 / 0.4 = 0.02.
    const float target = bReset ? 1 : to, gap = target - targetSliderFill->FillAmount();
    if (Text_Exp) Text_Exp->SetText(opt);
    // The limit of 1 lets the loop end when the value is above 1 and the gauge can't get any
    // fuller.
    while (targetSliderFill->FillAmount() < std::min(target, 1.f)) {
        co_await NextFrame();
        targetSliderFill->SetFillAmount(targetSliderFill->FillAmount() + gap * Clock::FrameTime() / time);
    }
    // The last step can overshoot, and after bReset the gauge is full, so the exact value is set
    // here.
    targetSliderFill->SetFillAmount(to); // it only glides upwards; to a lower value, as after a new level, it jumps
    playRoutine = nullptr;
}

bool SliderMoveEff::StopEff() {
    const bool wasMoving = playRoutine.IsRunning();
    Stop(playRoutine);
    playRoutine = nullptr;
    return wasMoving;
}

void SliderMoveEff::SetOnly(float to, const std::string& opt) {
    targetSliderFill->SetFillAmount(to);
    if (Text_Exp) Text_Exp->SetText(opt);
}

void SliderMoveEff::SetColor(const Color& color, bool ChangeText) {
    if (targetSliderFill) targetSliderFill->SetColor(color);
    if (Text_Exp) Text_Exp->SetColor(ChangeText ? color : Color::White);
}

void SliderMoveEff::PlayBackground_Anim() {
    if (!Obj_Background_Cover_Base || !BackGroundPosition || !IsActiveAndEnabled()) return;
    int ready = 0;
    while (ready < covers.Count() && covers[ready]->ActiveSelf()) ++ready;
    // If all copies are still showing, the new one is added at the end, which is just where
    // `ready` points.
    if (ready == covers.Count()) covers.Add(SceneObject::Copy(Obj_Background_Cover_Base, BackGroundPosition));
    const Ref<SceneObject> cover = covers[ready];
    // The copy spans only the filled part: at 0.3 it covers the left 30 percent of its parent.
    cover->Rectangle()->SetAnchors({0, 0}, {targetSliderFill->FillAmount(), 1});
    cover->SetActive(true);
    // This routine isn't kept in playRoutine, so flashes can overlap and StopEff doesn't end them.
    Start(HideCover(cover));
}
Routine SliderMoveEff::HideCover(Ref<SceneObject> cover) {
    constexpr float AnimTime = 1;
    co_await Seconds(AnimTime);
    // The copy may have been destroyed during the wait.
    if (cover) cover->SetActive(false);
}
void SliderMoveEff::Disabled() {
    StopEff();
    // A copy whose HideCover doesn't get to finish would otherwise still be showing when the gauge
    // comes back.
    for (const Ref<SceneObject>& cover : covers) ShowPart(cover, false);
}

// --- The own character's values

static bool IsAtHighestLevel() {
    const Ref<PC> own = OwnCharacter();
    const int highest = TextDataHolder::GetTextData_ExpInfo().MaxLevel;
    // Without the check for 0, a table with no levels would put every character at the highest
    // one.
    return own && highest > 0 && own->level >= highest;
}
float SliderMoveEff_Stat::ExperiencePart() {
    if (IsAtHighestLevel()) return 1; // the player can't gain any more experience
    const Ref<PC> own = OwnCharacter();
    if (!own) return 0;
    const double part =
        TextDataHolder::GetTextData_ExpInfo().PartOfLevel(own->level, Game()._PlayData->_Stat._expPoint);
    return static_cast<float>(std::min(part, 1.0)); // the server tells of the new level a moment later
}
static constexpr Decimals ExactPart{.Most = 4, .All = true};
std::string SliderMoveEff_Stat::ExperienceText(float part) {
    return IsAtHighestLevel() ? Words("UI.MUNPA.STATION.HIGHEST") : "Exp " + ExpPartText(part, ExactPart);
}

Color SliderMoveEff_Stat::ExperienceColour() {
    return TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(enum_TextColor::Level));
}

std::string SliderMoveEff_Stat::LabelOf(float part) const {
    if (!UseExpText) return "";
    // The text for the highest level is no number, so it isn't put into the sentence.
    if (!PerMsgOverride || IsAtHighestLevel()) return ExperienceText(part);
    return "Exp " + ReplaceAll(Words("SliderMoveEff_Stat.PercentMSG.14.32"), "#", ExpPartText(part, ExactPart));
}

void SliderMoveEff_Stat::Set(bool NeedEffect) {
    if (!sliderMoveEff) return;
    const bool isOfLevel = statType == StatType2914K::Level;
    // Only the level has a value here; gauges of other stats are set to 0.
    const float part = isOfLevel ? ExperiencePart() : 0;
    if (NeedEffect)
        sliderMoveEff->StartEff(delay, time, part, false, LabelOf(part));
    else
        sliderMoveEff->SetOnly(part, LabelOf(part));
    const Color usual = isOfLevel ? ExperienceColour() : Color::White;
    sliderMoveEff->SetColor(_bColorOverRide ? _ColorOverRide : usual, _bColorOverride_Exp);
    if (!UseLevelText && sliderMoveEff->Text_Lv) sliderMoveEff->Text_Lv->Object().SetActive(false);
}

void SliderMoveEff_Stat::LevelUp() {
    // This is already the part within the new level. A gauge at 0.9 with 0.05 as the new part
    // fills up to 1 and then drops to 0.05.
    const float part = ExperiencePart();
    if (sliderMoveEff) sliderMoveEff->StartEff(delay, time, part, true, ExperienceText(part));
}

void SliderMoveEff_Stat::FailedEffect() {
    if (Animaion_StatLimit) {
        Restart(&Animaion_StatLimit->Object());
        Animaion_StatLimit->Play();
    }
    Restart(UI_EFF_StatEff);
}
