/*
 * Lets the player choose an amount of stored experience on a slider, asks the server to give it,
 * and fills the bar over one second when the answer comes. _e_State guards this path: picks and
 * clicks count only in Ready, Grow_Ready waits for the answer, Grawoing plays the animation, and
 * OnClickSuho leads back to Ready. ShowGrowth sets exp, need and the slider's range from the held
 * record, and OnSliderValueChange derives the preview from them.
 */
#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"

COMPONENT(Control_SuhoGrow_Grow, SuhoGrowth,
          FIELDS(_suhoIcon, _Text_Name, _Text_Level, _Text_ExpBar, _TextExpConsume, _Text_AfterPetExp,
                 _slider_Animation_GrowExp, _slider_Animation_ExpBar, _slider_Animation_CurExpBar,
                 _slider_Animation_AddExpBar, _Obj_GrowButton, Obj_Consume, _Obj_LevelUpEff_SuhoIcon, _Image_Button,
                 fDeActiveLevelUpEffTime),
          ACTIONS(UpdateExp_OutSide, ClickMax, ClickGrow))
OPTIONAL(Control_SuhoGrow_Grow, UpdateExp_OutSide)

static float Share(int part, int all) {
    // 30 of 120 gives 0.25. After the last star the need is 0, and the bar is then empty instead
    // of dividing by zero.
    return all > 0 ? static_cast<float>(part) / static_cast<float>(all) : 0;
}

Control_SuhoGrow_Grow::Control_SuhoGrow_Grow() : _e_State(State::Close) {}

void Control_SuhoGrow_Grow::Created() {
    _slider_Animation_GrowExp->ChooseNumber(this, &Control_SuhoGrow_Grow::OnSliderValueChange);
}

void Control_SuhoGrow_Grow::Open() {
    Object().SetActive(true);
    UIReSet();
    _e_State = State::Ready;
    // Checked here because OnClickSuho closes the panel for a guardian that isn't held, and the
    // page should open empty in that case.
    if (const int chosen = Info().ClickedListItemKey(); Spirits::Guardians().Held(chosen)) OnClickSuho(chosen);
}
void Control_SuhoGrow_Grow::Close() {
    // Closing during the animation finishes it at once, so the list of guardians is still renewed.
    if (growing.IsRunning()) {
        Stop(growing);
        OnGrowAnimEnd();
    }
    UIReSet();
    Object().SetActive(false);
    // Has to come last: OnGrowAnimEnd above passes through OnClickSuho, which sets Ready.
    _e_State = State::Close;
}

void Control_SuhoGrow_Grow::UIReSet() {
    exp = need = 0;
    _suhoIcon->SetIcon_Null();
    ShowPart(_suhoIcon, false);
    for (const Ref<Text>& label : {_Text_Name, _Text_Level, _Text_ExpBar}) label->SetText("");
    // The range and the two numbers are cleared before OnSliderValueChange, which reads them to
    // blank the amount and empty the preview bar.
    _slider_Animation_GrowExp->slider->SetRange(0, 0);
    OnSliderValueChange(0);
    for (const Ref<SceneObject>& part : {_slider_Animation_ExpBar, _Obj_GrowButton, _Obj_LevelUpEff_SuhoIcon})
        ShowPart(part, false);
}

// --- The guardian

void Control_SuhoGrow_Grow::Picked(const Ref<ListItem_Suho>& row) {
    // Picks are ignored while a request or the animation runs, so the result plays on the guardian
    // it was asked for.
    if (_e_State == State::Ready && row) OnClickSuho(row->DataKey);
}

void Control_SuhoGrow_Grow::OnClickSuho(int i32SuhoID) {
    const auto guardian = Spirits::Guardians().Find(i32SuhoID);
    const auto held = Game().dicSinSu_HoldData.Get(i32SuhoID);
    if (!guardian || !held) return Close();
    _suhoIcon->SetIcon(i32SuhoID);
    guardian->ShowName(_Text_Name);
    // This is also what ends Grawoing, when OnGrowAnimEnd shows the guardian again.
    _e_State = State::Ready;
    ShowGrowth(*held);
}

void Control_SuhoGrow_Grow::UpdateExp_OutSide(int SinSuId) {
    const auto held = Game().dicSinSu_HoldData.Get(SinSuId);
    // Skipped outside Ready, so need keeps its old value while the bar fills. The record is read
    // afresh when the animation ends.
    if (_e_State == State::Ready && held && SinSuId == _suhoIcon->Guardian()) ShowGrowth(*held);
}

void Control_SuhoGrow_Grow::ShowGrowth(const SinSuData& guardian) {
    const TextData_SinSuInfo& table = TextDataHolder::GetTextData_SinSuInfo();
    const auto* next = table.GetNextStar(guardian.iSinSu_Index, guardian._i32AwakeStep);
    const int last = table.GetTextdata(guardian.iSinSu_Index)->List_AwakeningIndex.Count();
    need = next ? next->_i32NeedExp : 0;
    // Capped so that need - exp can't go below 0: 130 held with a need of 100 counts as 100.
    // Without a next star both become 0.
    exp = std::min(guardian._i32Exp, need);
    _Text_Level->SetText(OutOfText(AwakeningText(guardian._i32AwakeStep), AwakeningText(last)));
    _Text_ExpBar->SetText(next ? ExpText(exp, need) : Words("UI.SINSUINFO.ERROR.MSG.3"));
    ShowPart(_slider_Animation_ExpBar, next != nullptr);
    ShowPart(_Obj_GrowButton, next != nullptr);
    _slider_Animation_CurExpBar->SetFillAmount(Share(exp, need));
    // With a need of 300 and 120 reached, 180 fit in; a store of 500 allows 180, a store of 50
    // only 50.
    _slider_Animation_GrowExp->slider->SetRange(0, static_cast<float>(std::min(Game().petexp, need - exp)));
    // Called directly, so that texts, preview and button follow the new numbers even if the
    // slider's value hasn't moved.
    OnSliderValueChange(_slider_Animation_GrowExp->slider->Value());
}

// --- The experience

void Control_SuhoGrow_Grow::OnSliderValueChange(float fValue) {
    // Fractions are cut off here just as in ClickGrow, so the amount shown is the amount sent:
    // 12.9 gives 12.
    const int amount = TruncateToInt<int>(fValue), most = TruncateToInt<int>(_slider_Animation_GrowExp->slider->Max());
    ShowPart(Obj_Consume, most > 0);
    _TextExpConsume->SetText(amount == 0 && most == 0 ? "" : ExpText(amount, most));
    _Text_AfterPetExp->SetText(ExpText(Game().petexp - amount));
    // With 120 reached, 60 chosen and a need of 300, this bar stands at 0.6 while the current one
    // stands at 0.4.
    _slider_Animation_AddExpBar->SetFillAmount(Share(exp + amount, need));
    SetUsableUnless(_Image_Button, WhyNotGive(amount));
}
const char* Control_SuhoGrow_Grow::WhyNotGive(int amount) const {
    if (amount > 0) return nullptr;
    // The order sorts out the reasons: a slider that can move only needs a choice. If it can't,
    // experience left in the store means that the guardian can take no more, and otherwise the
    // store is empty.
    if (_slider_Animation_GrowExp->slider->Max() >= 1) return "UI.SUHO.GROW.CHOOSE";
    return Game().petexp > 0 ? "UI.SUHO.GROW.FULL" : "UI.SINSUINFO.ERROR.MSG.4";
}
void Control_SuhoGrow_Grow::ClickMax() {
    _slider_Animation_GrowExp->ClickMax();
}

// --- Growing

void Control_SuhoGrow_Grow::ClickGrow() {
    CP_SINSUGROW request;
    request._i32Type = GuardianGrowth::GiveExperience;
    request._i32SinsuId = _suhoIcon->Guardian();
    request._i32Exp = TruncateToInt<int>(_slider_Animation_GrowExp->slider->Value());
    if (_e_State != State::Ready || request._i32Exp <= 0) return;
    // Set before asking, so that a second click is turned away until the request has ended.
    _e_State = State::Grow_Ready;
    Requests::Ask(
        *this,
        [&] {
            Requests::Send(request, UILock::SinSuExpUp, "CM_SINSUGROW : {} / {}", int{request._i32SinsuId},
                           int{request._i32Exp});
        },
        [this](RequestEnd) {
            // Only a request that is still waiting goes back to Ready. If the result has already
            // started the animation, or the panel was closed, that state stays.
            if (_e_State == State::Grow_Ready) _e_State = State::Ready;
        });
}

void Control_SuhoGrow_Grow::ClickGrowResult(int i32Result, std::shared_ptr<SinSuData> BeforeSinsuData,
                                            std::shared_ptr<SinSuData> AfterSinsuData) {
    if (_e_State == State::Close) return; // the player has closed the panel
    if (i32Result != 0 || !BeforeSinsuData || !AfterSinsuData) return Close();
    _e_State = State::Grawoing;
    Stop(growing);
    Start(growing, Grow(BeforeSinsuData->_i32Exp, AfterSinsuData->_i32Exp));
}

Routine Control_SuhoGrow_Grow::Grow(int before, int after) {
    constexpr double Length = 1;
    ShowPart(_slider_Animation_AddExpBar, false);
    const double start = Clock::ExactRealTime();
    for (double part = 0; part < 1;) {
        co_await NextFrame();
        // Real time sets the pace, not the number of frames. The clamp makes the last pass exactly
        // 1, so the count ends on after: from 100 to 300, a quarter of a second shows 150.
        part = std::clamp((Clock::ExactRealTime() - start) / Length, 0.0, 1.0);
        const int shown = TruncateToInt<int>(before + part * (static_cast<double>(after) - before));
        _Text_ExpBar->SetText(ExpText(shown, need));
        _slider_Animation_CurExpBar->SetFillAmount(Share(shown, need));
    }
    // Cleared first because OnGrowAnimEnd can reach Close, which would otherwise take this routine
    // for a running one, stop it and end the animation a second time.
    growing = {};
    OnGrowAnimEnd();
    // Comes after OnGrowAnimEnd, whose UIReSet hides the effect.
    ShowLevelUp();
}
void Control_SuhoGrow_Grow::OnGrowAnimEnd() {
    // Read before UIReSet empties the icon, which is where the shown guardian's key is kept.
    const int guardian = _suhoIcon->Guardian();
    ShowPart(_slider_Animation_AddExpBar, true);
    UIReSet();
    Info().UpdateList();
    OnClickSuho(guardian);
}

void Control_SuhoGrow_Grow::ShowLevelUp() {
    // A hiding still pending from the last growth would cut the new effect short.
    CancelAllDelayed();
    // Switched off here and on in the delayed call, so that an effect that is still showing is
    // activated anew.
    ShowPart(_Obj_LevelUpEff_SuhoIcon, false);
    After("ShowLevelUp", 0, [this] { ShowPart(_Obj_LevelUpEff_SuhoIcon, true); });
    After("HideLevelUp", fDeActiveLevelUpEffTime, [this] { ShowPart(_Obj_LevelUpEff_SuhoIcon, false); });
}
