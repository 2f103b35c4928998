#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"

#include "boot/LoadingUIManager.h"
#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(Control_SuhoGrow_GrowStar, SuhoGrowth,
          FIELDS(_suhoIcon, _Text_Name, _ItemIcon, _GrowTrySuho, _GrowSucessSuho, _GrowFail, _Obj_Skip),
          ACTIONS(ClickSkipButton, ClickGrow))

namespace {
void ShowOf(const List<Ref<SceneObject>>& effects, int grade, bool on) {
    if (effects.Has(grade)) ShowPart(effects[grade], on);
}
} // namespace

Control_SuhoGrow_GrowStar::Control_SuhoGrow_GrowStar() : _e_State(State::Close) {}

void Control_SuhoGrow_GrowStar::Open() {
    Object().SetActive(true);
    UIReSet(true);
    ClearMaterial();
    _e_State = State::Ready;
}
void Control_SuhoGrow_GrowStar::Close() {
    if (std::exchange(showing, {}).IsRunning()) {
        StopAllRoutines();
        if (Temp_BeforeSinsuData && Temp_AfterSinsuData) OnGrowAnimEnd(Temp_BeforeSinsuData, Temp_AfterSinsuData);
    }
    UIReSet(true);
    Object().SetActive(false);
    _e_State = State::Close;
}

void Control_SuhoGrow_GrowStar::UIReSet(bool hidesEffects) {
    _suhoIcon->SetIcon_Null();
    _Text_Name->SetText("");
    _Text_Name->SetColor(Color::White);
    if (!hidesEffects) return;
    for (const auto* effects : {&_GrowTrySuho, &_GrowSucessSuho})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    ShowPart(_GrowFail, false);
}
void Control_SuhoGrow_GrowStar::ClearMaterial() {
    if (_ItemIcon) _ItemIcon->Init();
}

// --- The guardian

void Control_SuhoGrow_GrowStar::Picked(const Ref<ListItem_Suho>& row) {
    if (_e_State == State::Ready && row) OnClickSuho(row->SuhoIcon->SinSuID, false);
}

void Control_SuhoGrow_GrowStar::OnClickSuho(int i32SuhoID, bool IsGrowEnd) {
    using enum e_CheckCanGrowStar;
    const auto guardian = Spirits::Guardians().Find(i32SuhoID);
    if (!guardian || !Spirits::Guardians().Held(i32SuhoID)) return Close();
    List<e_CheckCanGrowStar> except{NotEnughExp, NotEnughItem};
    if (IsGrowEnd) except.Add(MaxStar);
    if (TextDataHolder::GetTextData_SinSuInfo().CheckCanGrowStar(i32SuhoID, GrowType::Normal, except) != 0)
        return Close();
    _suhoIcon->SetIcon(i32SuhoID);
    _Text_Name->SetText(guardian->Name);
    UIManager::SetTextColor(UIManager::Get_enum_TextColor_Rank(guardian->Grade), _Text_Name);
    _e_State = State::Ready;
}

void Control_SuhoGrow_GrowStar::ClickSkipButton() {
    ShowPart(_Obj_Skip, !IsShown(_Obj_Skip));
}

// --- Growing

void Control_SuhoGrow_GrowStar::ClickGrow() {
    if (_e_State != State::Ready || _suhoIcon->EState() == SuhoIcon_e_State::None) return;
    const int guardian = _suhoIcon->SinSuID;
    if (!Spirits::Guardians().Held(guardian)) return;
    if (const int reasons = TextDataHolder::GetTextData_SinSuInfo().CheckCanGrowStar(guardian, GrowType::Normal, {}))
        return TextData_SinSuInfo::ErrorMsg_CheckCanGrowStar(reasons);
    _e_State = State::Grow_ReadyServer;
    if (!IsShown(_Obj_Skip)) Present(guardian);
}

// Behind a fade, in a window of its own.
void Control_SuhoGrow_GrowStar::Present(int guardian) {
    const auto before = std::make_shared<SinSuData>(*Game().dicSinSu_HoldData[guardian]);
    Close();
    const Ref<Control_SuhoGrow_GrowStar> self = this;
    const auto show = [self, guardian, before](int, int) {
        const auto applied = [self, guardian, before] {
            const Guardian now = Game().dicSinSu_HoldData.Get(guardian);
            if (self && now) self->OnGrowAnimEnd(before, now);
        };
        UIManager::instance->ConfirmWin_SuhoUpgradeTry(UpgradeType::SinSu, guardian, nullptr, applied, nullptr);
    };
    const Ref<LoadingUIManager> cover = Game()._LoadingUI;
    if (!cover) return show(0, 0);
    cover->Object().SetActive(true);
    cover->StartFadeOut4(0, 0, show, nullptr, nullptr);
}

void Control_SuhoGrow_GrowStar::ClickGrowResult(const Guardian& BeforeSinsuData, const Guardian& AfterSinsuData) {
    if (!Spirits::Guardians().Find(AfterSinsuData->iSinSu_Index)) ClearMaterial();
    if (!IsShown(_Obj_Skip)) return;
    Temp_BeforeSinsuData = BeforeSinsuData;
    Temp_AfterSinsuData = AfterSinsuData;
    _e_State = State::Grawoing;
    Stop(showing);
    Start(showing, ShowShortly(BeforeSinsuData, AfterSinsuData));
}
void Control_SuhoGrow_GrowStar::ClickGrowResultFail(int) {
    _e_State = State::Ready;
}

Routine Control_SuhoGrow_GrowStar::ShowShortly(Guardian before, Guardian after) {
    const auto guardian = Spirits::Guardians().Find(after->iSinSu_Index);
    const int grade = guardian ? guardian->Grade : 0;
    const bool hasGrown = before->_i32AwakeStep < after->_i32AwakeStep;
    for (const auto* effects : {&_GrowTrySuho, &_GrowSucessSuho})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    ShowPart(_GrowFail, false);
    ShowOf(_GrowTrySuho, grade, true);
    UISoundManager::Play(SoundType::강화_시도);
    co_await RealSeconds(0.5f);
    if (!hasGrown) {
        co_await NextFrame();
        UISoundManager::Play(SoundType::강화_하향);
        ShowPart(_GrowFail, true);
    }
    co_await RealSeconds(0.5f);
    if (hasGrown) {
        UISoundManager::Play(SoundType::강화_성공);
        ShowOf(_GrowSucessSuho, grade, true);
    }
    co_await RealSeconds(1);
    OnGrowAnimEnd(before, after);
}

void Control_SuhoGrow_GrowStar::OnGrowAnimEnd(const Guardian& before, const Guardian& after) {
    const bool hasGrown = before->_i32AwakeStep < after->_i32AwakeStep;
    showing = {};
    Temp_BeforeSinsuData = Temp_AfterSinsuData = nullptr;
    UIReSet(false);
    Info().ReClickTab();
    if (hasGrown) return Close();
    OnClickSuho(_suhoIcon->SinSuID, true);
    _e_State = State::Ready;
    SimpleAlarmManager::Toast(GameMain::GetTranslationFile("UI.SUHO.GROW.MSG.3"));
}
