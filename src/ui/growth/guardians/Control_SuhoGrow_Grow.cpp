#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Growth.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"

COMPONENT(Control_SuhoGrow_Grow, SuhoGrowth,
          FIELDS(_suhoIcon, _Text_Name, _TextExpConsume, _Text_AfterPetExp, _slider_Animation_GrowExp,
                 _slider_Animation_CurExpBar, _slider_Animation_ExpBar, _slider_Animation_AddExpBar, _Obj_GrowButton,
                 _Obj_LevelUpEff_SuhoIcon, fDeActiveLevelUpEffTime),
          ACTIONS())

Control_SuhoGrow_Grow::Control_SuhoGrow_Grow() : _e_State(State::Close) {}

void Control_SuhoGrow_Grow::Prepare() {
    if (std::exchange(isPrepared, true)) return;
    SetExpSlider(0);
    const auto changed = [this](float value) { OnSliderValueChange(value); };
    _slider_Animation_GrowExp->Event_SliderEvent_On_Corutine.Add(changed);
    _slider_Animation_GrowExp->slider->OnChanged.Add(changed);
}

void Control_SuhoGrow_Grow::Open() {
    Prepare();
    Object().SetActive(true);
    UIReSet();
    _e_State = State::Ready;
}
void Control_SuhoGrow_Grow::Close() {
    if (std::exchange(growing, {}).IsRunning()) {
        StopAllRoutines();
        OnGrowAnimEnd();
    }
    Prepare();
    UIReSet();
    Object().SetActive(false);
    _e_State = State::Close;
}

void Control_SuhoGrow_Grow::UIReSet() {
    _suhoIcon->SetIcon_Null();
    _Text_Name->SetText("");
    ShowPart(_slider_Animation_AddExpBar, false);
    SetCurExpBar(-1, -1, -1);
    _slider_Animation_GrowExp->SliderAnimStop_Immediately(0);
    ShowPart(_Obj_GrowButton, false);
    ShowPart(_Obj_LevelUpEff_SuhoIcon, false);
}

// --- The guardian

void Control_SuhoGrow_Grow::Picked(const Ref<ListItem_Suho>& row) {
    if (_e_State == State::Ready && row) OnClickSuho(row->SuhoIcon->SinSuID);
}

void Control_SuhoGrow_Grow::OnClickSuho(int i32SuhoID) {
    Prepare();
    const auto guardian = Spirits::Guardians().Find(i32SuhoID);
    if (!guardian || !Spirits::Guardians().Held(i32SuhoID)) return Close();
    _suhoIcon->SetIcon(i32SuhoID);
    _Text_Name->SetText(guardian->Name);
    _Text_Name->SetColor(TextData_ItemInfo::GetColorWithRank(guardian->Grade));
    _e_State = State::Ready;
    UpdateExp();
}

void Control_SuhoGrow_Grow::UpdateExp_OutSide(int SinSuId) {
    if (SinSuId == _suhoIcon->SinSuID) UpdateExp();
}
void Control_SuhoGrow_Grow::UpdateExp() {
    if (_e_State == State::Ready && Spirits::Guardians().Find(_suhoIcon->SinSuID))
        OnSliderValueChange(_slider_Animation_GrowExp->slider->Value());
}

// --- The experience

void Control_SuhoGrow_Grow::OnSliderValueChange(float fValue) {
    const Slider& given = *_slider_Animation_GrowExp->slider;
    const int amount = TruncateToInt<int>(given.Value()), most = TruncateToInt<int>(given.Max());
    _TextExpConsume->SetText(
        amount == 0 && most == 0 ? "" : FormatNumber(amount, "#,##0") + " / " + FormatNumber(most, "#,##0"));
    _Text_AfterPetExp->SetText(FormatNumber(Game().petexp - TruncateToInt<int>(fValue), "#,##0"));
    ShowPart(_slider_Animation_AddExpBar, true);
    _slider_Animation_AddExpBar->SetValue(_slider_Animation_CurExpBar->TargetSliderValue() + fValue);
}

void Control_SuhoGrow_Grow::SetCurExpBar(int CurValue, int AddValue, int MaxValue) {
    const bool isKnown = CurValue >= 0;
    for (const Ref<Slider_Animation>& bar : _slider_Animation_ExpBar) {
        if (!isKnown) bar->SliderAnimStop_Immediately(0);
        ShowPart(bar, isKnown);
    }
    if (!isKnown) return;
    _slider_Animation_CurExpBar->slider->SetMax(static_cast<float>(MaxValue));
    _slider_Animation_AddExpBar->SetMax(static_cast<float>(MaxValue));
    _slider_Animation_CurExpBar->SliderAnimStop_Immediately(static_cast<float>(CurValue));
    if (IsShown(_slider_Animation_AddExpBar)) return;
    ShowPart(_slider_Animation_AddExpBar, true);
    _slider_Animation_AddExpBar->SetValue(static_cast<float>(CurValue + AddValue));
}
void Control_SuhoGrow_Grow::SetExpSlider(int i32MaxValue) {
    _slider_Animation_GrowExp->slider->SetMax(static_cast<float>(i32MaxValue));
}

// --- Growing

void Control_SuhoGrow_Grow::ClickGrowResult(int i32Result, std::shared_ptr<SinSuData> BeforeSinsuData,
                                            std::shared_ptr<SinSuData> AfterSinsuData) {
    if (i32Result != 0) return Close();
    _e_State = State::Grawoing;
    Stop(growing);
    Start(growing, Grow(BeforeSinsuData->_i32Exp, AfterSinsuData->_i32Exp));
}

Routine Control_SuhoGrow_Grow::Grow(int before, int after) {
    constexpr double Length = 1;
    constexpr int MostSteps = 400;
    ShowPart(_slider_Animation_AddExpBar, false);
    const double start = Clock::ExactRealTime();
    for (int step = 0; step < MostSteps; ++step) {
        const double part = std::clamp((Clock::ExactRealTime() - start) / Length, 0.0, 1.0);
        const int shown = TruncateToInt<int>(before + part * (static_cast<double>(after) - before));
        _slider_Animation_CurExpBar->SliderAnimStop_Immediately(static_cast<float>(shown));
        if (part >= 1) break;
        co_await NextFrame();
    }
    _slider_Animation_CurExpBar->SliderAnimStop_Immediately(static_cast<float>(after));
    growing = {};
    OnGrowAnimEnd();
    ShowLevelUp();
}
void Control_SuhoGrow_Grow::OnGrowAnimEnd() {
    const int guardian = _suhoIcon->SinSuID;
    UIReSet();
    Info().ReClickTab();
    OnClickSuho(guardian);
    _e_State = State::Ready;
}

void Control_SuhoGrow_Grow::ShowLevelUp() {
    CancelAllDelayed();
    ShowPart(_Obj_LevelUpEff_SuhoIcon, false);
    After("ShowLevelUp", 0, [this] { ShowPart(_Obj_LevelUpEff_SuhoIcon, true); });
    After("HideLevelUp", fDeActiveLevelUpEffTime, [this] { ShowPart(_Obj_LevelUpEff_SuhoIcon, false); });
}
