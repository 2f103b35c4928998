/*
 * Leads an attempt through its states: ShowWaiting sets Ready, the first press asks the server,
 * ResultProcessing starts the animation, and its Applies event puts the outcome into effect and
 * lets the next press leave. Presses in other states do nothing. The animation and Close share
 * isToApply: whichever comes first applies the outcome, so it counts even if the window closes
 * early. Derived windows supply the request, the effect of the outcome and the name.
 */
#include "ui/growth/UpgradeStage.h"

#include "engine/Guard.h"
#include "engine/Random.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/Skeleton.h"
#include "game/texts/Words.h"
#include "protocol/enums/Enhancement.h"
#include "ui/framework/widgets/Alarm.h"
#include "ui/login/LoadingUIManager.h"

COMPONENT(UpgradeStage, UICon,
          FIELDS(Text_Confirm, Text_ItemName, Text_Outcome, WaitEffect, UpEffect, FaildEffect, GimmickSpine,
                 Cherry_BlossomSpine),
          ACTIONS(ClickConfirm, AnimationEvent, SoundPlay))

// --- Opening and closing

void UpgradeStage::Clear() {
    // ShowWaiting doesn't call this; without it, the effects of an earlier attempt would stay
    // visible in a window that is used again.
    Text_Outcome->SetText("");
    for (const auto* effects : {&WaitEffect, &UpEffect, &FaildEffect})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    isToApply = false;
}

// The animations of an attempt, and the keys of the question and of the words for the press.
struct StageLook {
    const char *Controller, *AskKey, *PressKey;
};
static StageLook StageLookOf(UpgradeType type) {
    if (type == UpgradeType::SinSu) return {"UpgradeResult", "UI.SUHO.STAR.STAGE.ASK", "UI.SUHO.STAR.STAGE.PRESS"};
    return {"ItemUpgradeResult", "UI.UPGRADE.STAGE.ASK", "UI.UPGRADE.STAGE.PRESS"};
}
void UpgradeStage::ShowWaiting(UpgradeType type, int effect) {
    const StageLook look = StageLookOf(type);
    _CurState = State::Ready;
    // Grades past the end take the last effect: with five effects, grade 7 shows place 4.
    if (!WaitEffect.Empty()) ShowPart(WaitEffect[std::min(effect, WaitEffect.Count() - 1)], true);
    Text_Outcome->SetText(Words(look.AskKey));
    Text_Outcome->SetColor(Color::White);
    Text_Confirm->SetText(Words(look.PressKey));
    Open();
    // The animator is on the same object, so that the events of its animations arrive here.
    if (!Animator_Base) Animator_Base = GetComponent<Animator>();
    if (Animator_Base && Animator_Base->Controller.empty()) Animator_Base->SetController(look.Controller);
    Start(Gimmicks());
    LoadingUIManager::Uncover();
}

void UpgradeStage::Close() {
    StopAllRoutines();
    OutcomeLook::End();
    // ApplyOnce gives empty words, and so no message, if the animation has applied the outcome
    // already or there was none.
    OutcomeLook::Toast(ApplyOnce());
    ShowPart(Cherry_BlossomSpine, false);
    UICon::Close();
}
void UpgradeStage::OpenSound() {
    if (GameMain::Instance) SoundPlay("Sound_UI_Open");
}
void UpgradeStage::SoundPlay(const std::string& clip) {
    Game().SoundEffect(clip);
}

// --- The attempt

void UpgradeStage::ClickConfirm() {
    if (_CurState == State::Ready) {
        _CurState = State::ServerWait;
        Text_Outcome->SetText("");
        Text_Confirm->SetText("");
        Ask();
    } else if (_CurState == State::Processing_After_ServerCallBack) {
        // Set before the fade begins, so that further presses during it don't start a second one.
        _CurState = State::CloseReady;
        LoadingUIManager::Cover(*this, [this] { Leave(); });
    }
}
void UpgradeStage::Leave() {
    _CurState = State::Closing;
    Close();
    LoadingUIManager::Uncover();
    Left();
}

void UpgradeStage::ResultProcessing(int result) {
    // This way skips Leave, so Left isn't called, and this result doesn't set isToApply.
    if (result < 0 || result == ToInt(ResultType::Error)) return Close();
    const bool isGood = result == ToInt(ResultType::success);
    // Both flags are set before the animation starts, since its events read them.
    isToApply = true;
    hasGoneWell = isGood;
    constexpr float untilOutcome = 0.8f; // seconds that the animations take to get to the outcome
    OutcomeLook::Await(untilOutcome);
    for (const Ref<SceneObject>& effect : isGood ? UpEffect : FaildEffect) ShowPart(effect, true);
    if (Animator_Base) Animator_Base->PlayFrom(isGood ? "Success" : "Faild", 0);
    if (isGood) Start(Blossoms());
    Play(result);
}
OutcomeWords UpgradeStage::ApplyOnce() {
    OutcomeWords words;
    // The flag falls before Apply runs, so a Close from within Apply can't apply the outcome
    // twice.
    if (std::exchange(isToApply, false))
        Guarded("outcome of an attempt", [&] { words = Apply(); }); // else the player couldn't leave the stage
    return words;
}

void UpgradeStage::AnimationEvent(Event event) {
    if (event == ShowsOutcome) {
        Text_Confirm->SetText(Words("UI.Confirm.UpgradeResult.Result"));
        OutcomeLook::Tell(hasGoneWell);
    } else if (event == Applies) {
        OutcomeWords words = ApplyOnce();
        if (words.Text.empty()) {
            const char* usual = hasGoneWell ? "UI.UPGRADE.RESULT_SUCCESS" : "UI.UPGRADE.RESULT_FAIL";
            words = {.Text = Words(usual), .IsGood = hasGoneWell};
        }
        Text_Outcome->SetText(words.Text);
        Text_Outcome->SetColor(Alarm::ColourOf(words.IsGood ? MessageTone::Good : MessageTone::Bad));
        // Comes after ApplyOnce, so that the name shows the state that the outcome has led to.
        SetItemName();
        Text_Confirm->SetText(Words("UI.Confirm.UpgradeResult.Confirm"));
        _CurState = State::Processing_After_ServerCallBack;
    }
}

// --- What moves beside it

Routine UpgradeStage::Gimmicks() {
    // Waits 10 to 100 seconds, plays one movement for the time that SetAnimation returns, then
    // rests again; StopAllRoutines in Close ends the loop.
    while (GimmickSpine) {
        co_await Seconds(Random::Range(10.f, 100.f));
        co_await Seconds(GimmickSpine->SetAnimation(0, "Gimmick_On", true));
        GimmickSpine->SetAnimation(0, "Gimmick_Off", true);
    }
}
Routine UpgradeStage::Blossoms() {
    // Closing within these 8 seconds cancels the blossoms.
    co_await Seconds(8);
    if (!Cherry_BlossomSpine) co_return;
    ShowPart(Cherry_BlossomSpine, true);
    co_await Seconds(Cherry_BlossomSpine->SetAnimation(0, "R_Cherry_Blossom_On", false));
    Cherry_BlossomSpine->SetAnimation(0, "R_Cherry_Blossom_OnEnd", true);
}
