/*
 * Lets the player pick grades and set stakes, and keeps what the controls show in step with the
 * stake behind them. Dragging and typing both end in TellValue, which shows the stake and then
 * reports it through OnValueChange. The page may answer with a smaller stake through
 * SetDirectValue, which writes to the slider and the input field silently, so that no new round of
 * calls starts. Limits have to be set before a stake, since stakes are clamped to them.
 */
#include "ui/events/RouletteBets.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/texts/CountTexts.h"
#include "protocol/RouletteBeads.h"
#include "ui/events/RouletteWheel.h"
#include "ui/framework/TypedNumber.h"

COMPONENT(RouletteEventBetGradeButton, Component,
          FIELDS(_RectBody, _Image_Grade, _Text_Prob, _Text_Odds, _GObj_ActiveEffect), ACTIONS())
COMPONENT(RouletteBettingSlider, Component, FIELDS(_Slider, _Image_Grade, _Text_Count, _InputField),
          ACTIONS(OnSliderDrag, OnEdit, ClearData))
OPTIONAL(RouletteBettingSlider, ClearData) // for layouts; the page keeps its sliders

// --- The buttons for the grades

void RouletteEventBetGradeButton::Created() {
    // Active moves the button relative to this place, not to where it is, so that repeated or
    // interrupted moves don't add up.
    if (_RectBody) _originalAnchoredPos = _RectBody->AnchoredPosition();
}
void RouletteEventBetGradeButton::Init(int i32Grade, int prob, int odds) {
    RouletteEventSlot::ShowBead(_Image_Grade, i32Grade);
    WriteText(_Text_Prob, ChanceText(static_cast<double>(prob) / RouletteBeads::Certain, {.All = true}));
    // Cuts to two decimals instead of rounding, so that the odds don't look better than they are:
    // 25678 gives 256, then 2.56, where rounding would show 2.57.
    WriteText(_Text_Odds, "x " + FormatNumber(std::floor(odds / 100.0) / 100, "F2"));
    Active(false);
}
void RouletteEventBetGradeButton::Active(bool bActive) {
    constexpr float Raised = 30;
    if (!_RectBody) return;
    ShowPart(_GObj_ActiveEffect, bActive);
    Tween::KillOf(_RectBody);
    Tween::MoveTo(_RectBody, _originalAnchoredPos + Vector2{0, bActive ? Raised : 0}, 0.2f);
}
void RouletteEventBetGradeButton::Enable() {
    Object().SetActive(true);
}
void RouletteEventBetGradeButton::Disable() {
    Object().SetActive(false);
}

// --- The sliders for the stakes

void RouletteBettingSlider::SetGrade(int i32Grade) {
    RouletteEventSlot::ShowBead(_Image_Grade, i32Grade);
    _i32SetGrade = i32Grade;
}
void RouletteBettingSlider::SetSlider_MinMax(int64_t i64Min, int64_t i64Max) {
    constexpr int64_t Most = std::numeric_limits<int>::max();
    _i64MinCount = i64Min;
    // The upper limit is at least 1, so that a range from 0 isn't empty; without beads the player
    // can drag to 1, and the page's SetStake puts it back to 0.
    _i64MaxCount = std::clamp<int64_t>(i64Max, 1, Most);
}
int64_t RouletteBettingSlider::ClampToRange(int64_t stake) const {
    return PossibleNumber(stake, _i64MinCount, _i64MaxCount);
}
int64_t RouletteBettingSlider::LerpLong(int64_t a, int64_t b, double t) {
    return TruncateToInt<int64_t>(static_cast<double>(a) + std::clamp(t, 0.0, 1.0) * static_cast<double>(b - a));
}
int64_t RouletteBettingSlider::GetCurrentBetAmount() const {
    return ClampToRange(shown);
}
void RouletteBettingSlider::SetDirectValue(int64_t i64SliderValue) {
    shown = ClampToRange(i64SliderValue);
    const auto part = static_cast<double>(shown - _i64MinCount),
               whole = static_cast<double>(_i64MaxCount - _i64MinCount);
    // After ClearData both limits are 0, and the division would have no usable result.
    _Slider->SetSilently(whole == 0 ? 0 : Clamp01(static_cast<float>(part / whole)));
    const std::string text = FormatNumber(shown, "#,##0.###");
    _Text_Count->SetText(text);
    if (_InputField) _InputField->SetSilently(text);
}

void RouletteBettingSlider::TellValue(int64_t stake) {
    SetDirectValue(stake);
    // Comes last, because the page's handler may call SetDirectValue with a lower stake, and that
    // one has to stay on the display.
    OnValueChange.Fire(_i32SetGrade, stake);
}
void RouletteBettingSlider::OnSliderDrag(float f) {
    TellValue(LerpLong(_i64MinCount, _i64MaxCount, f));
}
void RouletteBettingSlider::OnEdit(const std::string& text) {
    TellValue(ClampToRange(TypedNumber(text, GetCurrentBetAmount())));
}

void RouletteBettingSlider::Active() {
    Object().SetActive(true);
    const auto fader = GetComponent<CanvasGroup>();
    if (!fader) return;
    Tween::KillOf(fader);
    fader->SetAlpha(0);
    Tween::Fade(fader, 1, 0.2f);
}
void RouletteBettingSlider::DeActive() {
    Object().SetActive(false);
}
void RouletteBettingSlider::ClearData() {
    // The page adds its handler once, in Created, so a slider cleared here no longer reports to
    // it.
    OnValueChange.Clear();
    _i32SetGrade = -1;
    _i64MinCount = _i64MaxCount = 0;
}
