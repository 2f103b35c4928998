/*
 * Plays a restored part's result as timed states. SetResult starts it, and Step moves on by
 * elapsed time: PrintEffect follows Open, PrintResult follows Result, and after End the effect
 * returns under this object, which switches itself off. The state also records whether the result
 * was told: it becomes End just before the list or toast, so EndEarly, called by Disabled, sends
 * no second message.
 */
#include "ui/older/relics/RelicRestoreResult.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"

COMPONENT(RelicRestoreResult, Component, FIELDS(EffRectTr, EffObjects, LockObject), ACTIONS())

static constexpr float OpenTime = 0.5f, EndTime = 0.5f;

void RelicRestoreResult::SetResult(int _RelicPartsIndex, RelicResult _Result, const Ref<RectTransform>& _EffParent) {
    RelicPartsIndex = _RelicPartsIndex;
    Result = _Result;
    state = State::Open;
    time = 0;
    Object().SetActive(true);
    // A hidden parent leaves the effect unseen, so the result is told now. The state was set to
    // Open above, which is why EndEarly still sends its toast.
    if (!Object().ActiveInHierarchy()) return EndEarly();
    if (!_EffParent) {
        ShowPartAnew();
        ShowEffect(NoEffect);
        return PrintResult();
    }
    ShowPart(LockObject, true);
    EffRectTr->Object().SetParent(&_EffParent->Object(), Keep::Local);
    EffRectTr->SetAnchoredPosition({});
    ShowEffect(LightsUp);
}

void RelicRestoreResult::ShowEffect(int effect) {
    constexpr float Growing = 0.4f, Small = 0.3f;
    // NoEffect is -1 and matches no index, so the loop then hides all effects.
    for (int i = 0; i < EffObjects.Count(); ++i) EffObjects[i]->SetActive(i == effect);
    if (!EffObjects.Has(effect)) return;
    EffObjects[effect]->SetLocalScale(Vector3::One * Small);
    Tween::ScaleTo(EffObjects[effect], 1, Growing);
}

void RelicRestoreResult::Step() {
    const float length = state == State::Open ? OpenTime : state == State::Result ? ResultTime : EndTime;
    time += Clock::FrameTime();
    if (time < length) return;
    // The remainder passes to the next state: if Open ends at 0.53 s, the next state begins at
    // 0.03 s.
    time -= length;
    if (state == State::Open) return PrintEffect();
    if (state == State::Result) return PrintResult();
    // The effect comes back before this object is switched off. Switching off runs EndEarly
    // through Disabled, which finds the state at End and sends no toast.
    EffRectTr->Object().SetParent(&Object(), Keep::Local);
    Object().SetActive(false);
}

void RelicRestoreResult::ShowPartAnew() {
    if (const auto board = Object().GetComponentInParent<RelicRegistCon>()) board->ShowRestored(RelicPartsIndex);
}
int RelicRestoreResult::EffectOfResult() const {
    const auto* part = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(RelicPartsIndex);
    const auto held = Game().dicRelicParts_HoldData.Get(RelicPartsIndex);
    if (Result == RelicResult::Fail || !part || !held) return Failure;
    // A part restored by chance shows the effect of its outcome, held within 1 to 3; other parts
    // get Best.
    return part->iType == RelicOutcome::ByChance ? std::clamp<int>(held->iRelic_Option, 1, Best) : Best;
}
void RelicRestoreResult::PrintEffect() {
    static constexpr float lengths[]{1.0f, 1.3f, 1.5f, 0.7f}; // seconds for each result, beginning with effect 1
    ShowPartAnew();
    const int effect = EffectOfResult();
    ShowEffect(effect);
    // The End state adds its 0.5 s after the list appears, so that is taken off here. Outcome 2
    // has 1.3 s: 0.8 s until the list, then 0.5 s.
    ResultTime = lengths[effect - 1] - EndTime;
    state = State::Result;
}

std::string RelicRestoreResult::Title() const {
    return Words(Result == RelicResult::Fail      ? "UI.RELIC.RESTORE.FAIL"
                 : Result == RelicResult::Restore ? "UI.STAT_REWARD.RELIC_TITLE_SUB"
                                                  : "UI.RELIC.RESTORE_RETRY.SUCCESS");
}
List<std::string> RelicRestoreResult::Gains() const {
    List<std::string> gains;
    const auto* part = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(RelicPartsIndex);
    const auto held = Game().dicRelicParts_HoldData.Get(RelicPartsIndex);
    if (!part || !held) return gains;
    const auto add = [&gains](const RelicGains& stats) {
        for (const auto& [stat, value] : stats) gains.Add(StatGainText(stat, value));
    };
    const int outcome = held->iRelic_Option;
    // An outcome below 1 or beyond OutcomesOf adds nothing; the gains of StatsOfCompletion are
    // added either way.
    if (outcome >= 1 && outcome <= RelicEffects::OutcomesOf(*part)) add(RelicEffects::StatsOf(*part, outcome));
    add(RelicEffects::StatsOfCompletion(*part));
    return gains;
}
void RelicRestoreResult::PrintResult() {
    ShowPart(LockObject, false);
    state = State::End;
    const List<std::string> gains = Gains();
    // Without gains there is nothing to list, so a toast tells the result, as for a failure.
    if (Result == RelicResult::Fail || gains.Empty()) return GameScreen::Toast(Title(), Result != RelicResult::Fail);
    Game().PlayUIManager_->ConfirmManager_StatResult_->SetConfirm_QuestReward([] {}, Title(), gains);
}

// A toast tells the result, since the list would cover the field.
void RelicRestoreResult::EndEarly() {
    for (const Ref<SceneObject>& effect : EffObjects) ShowPart(effect, false);
    ShowPart(LockObject, false);
    if (state == State::End) return;
    state = State::End;
    GameScreen::Toast(Title(), Result != RelicResult::Fail);
}
