#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"

#include "engine/Random.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/Skeleton.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/login/LoadingUIManager.h"

COMPONENT(UICon_Confirm_SuhoUpGradeResult, UICon,
          FIELDS(Text_Confirm, Text_ItemName, _SuhoIcon, Effect_GradeBg, WaitEffect, UpEffect, FaildEffect,
                 GimmickSpine, Cherry_BlossomSpine),
          ACTIONS(ClickConfirm, AnimationEvent, SoundPlay))

// --- Opening and closing

void UICon_Confirm_SuhoUpGradeResult::SetConfirm_UpgradeResult(
    int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
    Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
    Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm) {
    constexpr int withoutGrade = 7, firstEffect = 2;
    for (const auto* effects : {&WaitEffect, &UpEffect, &FaildEffect})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    const auto guardian = Spirits::Guardians().Find(i32SuhoId);
    if (!guardian) return Close();
    for (int i = 0; i < Effect_GradeBg.Count(); ++i) ShowPart(Effect_GradeBg[i], guardian->Grade == i + firstEffect);
    _SuhoIcon->SetIcon(i32SuhoId);
    ShowName();
    _Dele_ClickCheck = std::move(Dele_ClickCheck);
    _Dele_Prcessing = std::move(Dele_Processing);
    _Dele_ClickConfirm_AfterClosing = std::move(Dele_ClickConfirm);
    _CurState = State::Ready;
    ShowWaiting(guardian->Grade == 0 ? withoutGrade : guardian->Grade);
}
void UICon_Confirm_SuhoUpGradeResult::ShowWaiting(int place) {
    if (!WaitEffect.Empty()) ShowPart(WaitEffect[std::min(place, WaitEffect.Count() - 1)], true);
    Open();
    if (!Animator_Base) Animator_Base = GetComponent<Animator>(); // beside it, so that its events arrive here
    if (Animator_Base && Animator_Base->Controller.empty()) Animator_Base->SetController("UpgradeResult");
    Start(Gimmicks());
    if (IsShown(LoadingUIManager::instance)) LoadingUIManager::instance->StartFadeIn4(nullptr, nullptr, nullptr);
}
void UICon_Confirm_SuhoUpGradeResult::ShowName() {
    if (const auto guardian = Spirits::Guardians().Find(_SuhoIcon->SinSuID)) {
        Text_ItemName->SetText(guardian->Name);
        Text_ItemName->SetColor(TextData_ItemInfo::GetColorWithRank(guardian->Grade));
    }
    Text_Confirm->SetText(GameMain::GetTranslationFile("UI.Confirm.UpgradeResult.Confirm"));
}

void UICon_Confirm_SuhoUpGradeResult::Close() {
    StopAllRoutines();
    if (const auto& messages = UIManager::instance->SimpleAlarmManager_) messages->BigAlarmOff();
    ShowPart(Cherry_BlossomSpine, false);
    UICon::Close();
}
void UICon_Confirm_SuhoUpGradeResult::OpenSound() {
    if (GameMain::Instance) SoundPlay("Sound_UI_Open");
}
void UICon_Confirm_SuhoUpGradeResult::SoundPlay(const std::string& clip) {
    Game().SoundEffect(clip, false, true);
}

// --- The attempt

void UICon_Confirm_SuhoUpGradeResult::ClickConfirm() {
    if (_CurState == State::Ready) {
        _CurState = State::ServerWait;
        Text_ItemName->SetText("");
        Text_Confirm->SetText("");
        if (_Dele_ClickCheck) _Dele_ClickCheck();
    } else if (_CurState == State::Processing_After_ServerCallBack) {
        _CurState = State::CloseReady;
        const Ref<LoadingUIManager> cover = LoadingUIManager::instance;
        if (!cover) return Leave();
        cover->Object().SetActive(true);
        cover->StartFadeOut4(
            0, 0,
            [self = Ref(this)](int, int) {
                if (self) self->Leave();
            },
            nullptr, nullptr);
    }
}
void UICon_Confirm_SuhoUpGradeResult::Leave() {
    _CurState = State::Closing;
    Close();
    if (const Ref<LoadingUIManager> cover = LoadingUIManager::instance) cover->StartFadeIn4(nullptr, nullptr, nullptr);
    if (_Dele_ClickConfirm_AfterClosing) _Dele_ClickConfirm_AfterClosing();
}

void UICon_Confirm_SuhoUpGradeResult::ResultProcessing(int result) {
    if (result < 0 || result == ToInt(ResultType::Error)) return Close();
    const bool isGood = result == ToInt(ResultType::success);
    for (const Ref<SceneObject>& effect : isGood ? UpEffect : FaildEffect) ShowPart(effect, true);
    if (Animator_Base) Animator_Base->Play(isGood ? "Success" : "Faild", 0);
    if (isGood) Start(Blossoms());
}

void UICon_Confirm_SuhoUpGradeResult::AnimationEvent(int i) {
    if (i == 10)
        Text_Confirm->SetText(GameMain::GetTranslationFile("UI.Confirm.UpgradeResult.Result"));
    else if (i == 11) {
        if (_Dele_Prcessing) _Dele_Prcessing();
        ShowName();
        _CurState = State::Processing_After_ServerCallBack;
    }
}

// --- What moves beside it

Routine UICon_Confirm_SuhoUpGradeResult::Gimmicks() {
    while (GimmickSpine) {
        co_await Seconds(Random::Range(10.f, 100.f));
        co_await Seconds(GimmickSpine->SetAnimation(0, "Gimmick_On", true));
        GimmickSpine->SetAnimation(0, "Gimmick_Off", true);
    }
}
Routine UICon_Confirm_SuhoUpGradeResult::Blossoms() {
    co_await Seconds(8);
    if (!Cherry_BlossomSpine) co_return;
    ShowPart(Cherry_BlossomSpine, true);
    co_await Seconds(Cherry_BlossomSpine->SetAnimation(0, "R_Cherry_Blossom_On", true));
    Cherry_BlossomSpine->SetAnimation(0, "R_Cherry_Blossom_OnEnd", true);
}
