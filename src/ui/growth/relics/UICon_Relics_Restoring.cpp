// Restoring parts of a relic, one try at a time or automatically.
#include "ui/growth/relics/UICon_Relics.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/growth/relics/RelicCollectionCon.h"
#include "ui/growth/relics/RelicDetailCon.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/growth/relics/RelicInnerTabButton.h"
#include "ui/growth/relics/RelicPartsInfoCon.h"
#include "ui/rewards/GainedStats.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Seconds that SetOpenResult waits: the first after the effect has started, the second after the
// panel and the board have been redrawn. Each try of a run therefore takes at least 0.9 seconds
// besides the request itself.
constexpr float EffectTime = 0.6f, RestTime = 0.3f;

// Compares the part's place within its relic with the number of parts, so places count from 1: of
// 8 parts, the one at place 8 is the last. An index that the table doesn't know gives false.
bool IsLastPart(int index) {
    const auto& table = TextDataHolder::GetTextData_RelicPartsInfo();
    const _TextData_RelicPartsInfo* part = table.m_dicTextData_RelicPartsInfo.Get(index);
    return part && part->iRelicMaterial_Index == table.GetCountOfRelicPart(part->iRelic_Index);
}
bool IsPlayerAlive() {
    return OwnCharacter()->deadOrAlive == DeadOrAlive::ALIVE;
}
} // namespace

// --- Asking

void UICon_Relics::Ask(const std::string& title, const std::string& question, std::function<void()> yes) {
    // The price is added only if restoring costs diamonds. CurrentPart() is read without a check,
    // so a part must have been chosen before anything is asked.
    std::string price;
    if (const int diamonds = RelicEffects::DiamondsFor(*CurrentPart()))
        price = "\n" +
                GameMain::GetTranslationFile("UI.RELIC.RESTORE_RETRY.PRICE", "<COUNT>",
                                             PriceLook::CostText(diamonds, enum_CostType::Gold)) +
                "\n" + PriceLook::PaidDiamondsHeld();
    // The answer comes later than the question, and a try may have begun in between, so this is
    // checked again here. Otherwise two requests could run at once.
    const auto answer = [this, yes = std::move(yes)] {
        if (!bisRestoring()) Pay(yes);
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)},
                                          {.Content = question + price, .Title = title});
}

void UICon_Relics::Pay(const std::function<void()>& restore) {
    Dialogs::Pay(RelicEffects::DiamondsFor(*CurrentPart()), enum_CostType::Gold, {this, restore});
}

// The cover goes up before the request is sent and isn't taken away here. If a result is shown,
// SetOpenResult ends the restoring; if not, the callback at the end of the request does so through
// EndRun.
void UICon_Relics::Request() {
    SetRestoring(true);
    ShowPart(OpenEffConfirm, false); // the panel may show the part that changes now
    Requests::Ask(
        *this,
        [this] {
            // The part is read when the request is sent, not passed in. A run through all parts
            // relies on this: it chooses the next part on the board and then simply calls Request
            // again.
            Game().networkMain->RestoreRelic(CurrentPart()->iRelicParts_Index, PartsInfoCon->ChosenMaterial(),
                                             RelicTry::Restore);
        },
        [this](RequestEnd how) {
            if (!ShowsResult(how)) EndRun();
        });
}

void UICon_Relics::ClickRestoreBtn() {
    if (bisRestoring()) return;
    if (const char* why = PartsInfoCon->ReasonAgainst()) return ToastWords(why);
    const bool isRestored = PartsInfoCon->IsRestored();
    if (!bIsSkipConfirm)
        return Ask(Words("UI.RELIC.RESTORE.CONFIRM_TITLE"),
                   Words("UI.RELIC.RESTORE.CONFIRM_CONTENT") + (isRestored ? "\n" + Words("UI.RELIC.DRAWS_AGAIN") : ""),
                   [this] { Request(); });
    Pay([this] {
        Request();
        Play_Sound("Sound_UI_Upgrading");
    });
}

void UICon_Relics::ClickAutoBtn() {
    // This has to come before the check for bisRestoring: a run is nearly always in the middle of
    // a try, so the other way round it could hardly be stopped.
    if (IsRunning()) return StopRun();
    if (bisRestoring()) return;
    if (const char* why = PartsInfoCon->ReasonAgainst()) return ToastWords(why);
    // The chosen part decides the kind of run: one that is already restored is tried again until
    // it has its best outcome, while one that isn't yet starts a run through the parts.
    const bool repeatsPart = PartsInfoCon->IsRestored();
    const Run newRun = repeatsPart ? Run::OnePart : Run::AllParts;
    if (bIsSkipConfirm) return Pay([this, newRun] { StartRun(newRun); });
    const std::string key = repeatsPart ? "UI.RELIC.AUTO_RESTORE_RETRY.CONFIRM_" : "UI.RELIC.AUTO_RESTORE.CONFIRM_";
    Ask(Words(key + "TITLE"), Words(key + "CONTENT"), [this, newRun] { StartRun(newRun); });
}

void UICon_Relics::SetRun(Run now) {
    // Set before anything else, because the lines below ask IsRunning() and must see the new
    // state.
    run = now;
    // Whoever is asked before a run is also shown what it has brought, so he can't leave before it ends.
    if (Btn_Close) Btn_Close->SetInteractable(!IsRunning() || bIsSkipConfirm);
    PartsInfoCon->SelectRelicInfo(CurrentPart()->iRelicParts_Index); // its buttons start a run, or stop it
    // The same button does both. Who presses it to stop a run that has just ended must not start another one.
    if (!IsRunning()) Restart(&PartsInfoCon->AutoOpenBtn->Object());
}
void UICon_Relics::StartRun(Run newRun) {
    SetRun(newRun);
    // Forgets the result of an earlier run or try. If the player stops before the first result of
    // this run, StopRun must not show that old reward.
    lastResultId = 0;
    Request();
}
// Leaves the cover and the request alone. Stopped during the second try, it shows the reward of
// the first; the second then finds no run in RunGoesOn and ends like a single try, with a reward
// of its own.
void UICon_Relics::StopRun() {
    SetRun(Run::None);
    if (const auto held = Game().dicRelicParts_HoldData.Get(lastResultId))
        ShowReward(lastResultId, held->iRelic_Option);
}
void UICon_Relics::EndRun() {
    SetRestoring(false);
    // After a single try, or once StopRun was called, there is no run left, and the panel needn't
    // be set up again.
    if (IsRunning()) SetRun(Run::None);
}

void UICon_Relics::ClickSkipBtn() {
    bIsSkipConfirm = !bIsSkipConfirm;
    Obj_SkipCheckMark->SetActive(bIsSkipConfirm);
    UISoundManager::PlayTick(bIsSkipConfirm);
}

void UICon_Relics::SetRestoring(bool on) {
    isRestoring = on;
    Obj_Block->SetActive(on);
}

// --- The answer

void UICon_Relics::ReceiveEnchantResult(const SP_RELICS_OPEN& result, int iOldOption) {
    if (IsActiveAndEnabled()) Start(showing, SetOpenResult(result, iOldOption)); // a closed window has nothing to show
}
// For a try that failed the server sends a refusal with a result, which is shown. Other refusals have no result.
bool UICon_Relics::ShowsResult(RequestEnd how) const {
    // ReceiveEnchantResult must have started the routine before the request ends with a refusal.
    // Otherwise the refusal counts as one without a result, and Request calls EndRun.
    return how == RequestEnd::Answered || (how == RequestEnd::Refused && showing.IsRunning());
}

void UICon_Relics::ShowResultEffect(const SP_RELICS_OPEN& result) {
    // The effect is moved onto the shown board first, since the position set next is relative to
    // its parent. SelectRelic must not be null here; the caller checks it.
    _EffectTr->Object().SetParent(&SelectRelic->Object(), Keep::Local);
    _EffectTr->SetAnchoredPosition(SelectRelic->GetStepAnchoredPosition());
    // Restoring is good whenever the server reports success. A try for a climax also needs an
    // outcome: success with option 0 still shows the effect of a failure.
    const bool isGood =
        result.i32Result == SUCCESS && (result.i32Type == RelicTry::Restore || result.i32RelicsOption != 0);
    ShowPart(isGood ? _SuccessEffect : _FailEffect, true);
    OutcomeLook::SoundOfMaking(isGood);
}

// Takes the result by value, because the routine goes on after ReceiveEnchantResult has returned,
// and a reference could have died by then.
Routine UICon_Relics::SetOpenResult(SP_RELICS_OPEN result, int iOldOption) {
    if (SelectRelic) {
        ShowResultEffect(result);
        co_await Seconds(EffectTime);
    }
    if (result.i32Type == RelicTry::Restore)
        PartsInfoCon->SelectRelicInfo(result.i32RelicsIndex);
    else
        PartsInfoCon->SelectRelicClimaxInfo(result.i32RelicsIndex);
    if (currentInnerTab) currentInnerTab->SetRelicInfo(currentInnerTab->GetRelicInfo());
    ResetNextSlot();
    if (SelectRelic) SelectRelic->Open();
    co_await Seconds(RestTime);

    // Cleared before it is decided what follows: the next try of a run needs its effect to start
    // afresh, and AfterClimax or TellRestored may switch Eff_Success on again.
    for (const Ref<SceneObject>& effect : {_SuccessEffect, _FailEffect, Eff_Success}) ShowPart(effect, false);
    lastResultId = result.i32RelicsIndex;
    if (result.i32Type != RelicTry::Restore) co_return AfterClimax(result);
    if (RunGoesOn(result)) {
        // Only a success moves a run through all parts onward: after part 1203 it asks for 1204. A
        // failed try leaves the choice as it is, so Request tries the same part again.
        if (bAuto() && result.i32Result == SUCCESS) SelectRelic->SelectNextRelic(result.i32RelicsIndex + 1);
        co_return Request();
    }
    // Comes before the reward, so that the cover is gone and the run is over when TellRestored
    // opens its window.
    EndRun();
    if (result.i32Result == SUCCESS && IsPlayerAlive())
        TellRestored(result, iOldOption);
    else
        ToastWords(result.i32Result == ENUM_ALL_ERROR_RELICS_ITEM_COUNT ? "UI.RELIC.RESTORE.COST_ERROR"
                                                                        : "UI.RELIC.RESTORE.FAIL");
}

void UICon_Relics::AfterClimax(const SP_RELICS_OPEN& result) {
    // The glow belongs to the moment when the relic is finished: only a first climax of the last
    // part shows it, not a later try on the same part.
    if (SelectRelic && SelectRelic->IsRelicClimaxComplete() && result.i32Type == RelicTry::FirstClimax &&
        IsLastPart(result.i32RelicsIndex))
        ShowPart(Eff_Success, true);
    SetRestoring(false);
}

bool UICon_Relics::RunGoesOn(const SP_RELICS_OPEN& result) const {
    // Asked after each result, so a run also ends when the player has stopped it, has died or
    // can't pay for another try.
    if (!IsRunning() || !IsPlayerAlive() || !PartsInfoCon->CanPay()) return false;
    // Only a run through all parts makes a failed try again.
    if (result.i32Result != SUCCESS) return bAuto() && result.i32Result == ENUM_ALL_ERROR_RELICS_FAIL;
    if (bRestoreAuto()) {
        const Ref<RelicIcon> slot = SelectRelic->GetCurrentRelic();
        return slot && !slot->isMaxLevel;
    }
    // Reached only after a success in a run through all parts. Success on part 8 of 8 ends the
    // run, while a failure there has already returned true above and is tried again.
    return !IsLastPart(result.i32RelicsIndex);
}

void UICon_Relics::TellRestored(const SP_RELICS_OPEN& result, int iOldOption) {
    if (IsLastPart(result.i32RelicsIndex)) {
        // Once all parts have their best outcome, the panel is shown again by a press on one of them.
        if (!SelectRelic->SelectUnfinished()) ShowPart(PartsInfoCon, false);
        // An old outcome of 0 means that the part was restored for the first time. Drawing again
        // for a last part that had, say, outcome 3 doesn't show the glow.
        if (iOldOption == 0) ShowPart(Eff_Success, true);
    } else {
        const Ref<RelicIcon> slot = SelectRelic->GetCurrentRelic();
        // Moves on only if this part can't get any better; otherwise it stays chosen, and the
        // player can try it again at once.
        if (slot && slot->isMaxLevel) SelectRelic->SelectNextRelic(result.i32RelicsIndex + 1);
        ResetNextSlot();
    }
    SelectRelic->RedrawChosen();
    ShowReward(result.i32RelicsIndex, result.i32RelicsOption);
}

void UICon_Relics::ShowReward(int part, int option) {
    // Cleared even if no window is shown, so that StopRun can't bring up the same reward a second
    // time.
    lastResultId = 0;
    if (!bIsSkipConfirm) UIManager::instance->Confirm_Win_StatReward(GainedStats::OfRelicPart(part, option));
}
