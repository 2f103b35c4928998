/*
 * Runs a round of bets as a small state machine. In Idle the player picks grades and stakes:
 * m_ActiveBetMap tells which slider serves which grade, m_BetAmountByGrade holds the stakes, and
 * RefreshBoard copies them to the controls after a change. Starting sends the stakes and waits for
 * the server. OnRecv_SP_ROULETTE_PROCESS then lays the beads and spins the needle, OnSpinFinished
 * and ShowResult show the outcome, and RefreshUI returns to Idle without bets. A request that ends
 * without a result goes back to Idle through RequestEnded and keeps the bets.
 */
#include "ui/events/RouletteEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Sequence.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/Limits.h"
#include "protocol/RouletteBeads.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/EventPages.h"
#include "ui/events/RouletteBets.h"
#include "ui/events/RouletteWheel.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/rewards/AfterReward.h"

COMPONENT(RouletteEventCon, Component,
          FIELDS(Text_Period, Icon_RemainBetItem, Obj_Explain, list_RouletteBettingSlider, list_RouletteGradeBetButton,
                 Button_Start, Text_StartButton, Text_RemainBetItem, _needle, Spawner),
          ACTIONS(OnClick_SelectBetGrade, OnClick_StartRoulette))

using State = eProcessState;

static constexpr int Grades = RouletteEventSlot::Grades;

static std::shared_ptr<EventData_1> RunningRoulette() {
    return EventPages::Running(enum_EventData::Roulette);
}

void RouletteEventCon::Created() {
    for (const auto& slider : list_RouletteBettingSlider)
        slider->OnValueChange.Add(this, &RouletteEventCon::OnSliderValueChange_UpdateBetBoard);
    // Slots that are already in the list are kept. Their order matters, as the needle computes its
    // angle from a slot's place in this list.
    if (!list_RouletteSlot.Empty() || !Spawner) return;
    Spawner->SpawnSlots();
    list_RouletteSlot = Spawner->parentTransform->GetComponentsInChildren<RouletteEventSlot>(true);
}

// --- Opening

void RouletteEventCon::Open() {
    const auto event = RunningRoulette();
    Object().SetActive(event != nullptr);
    if (!event) return;
    const auto& table = TextDataHolder::GetTextData_RouletteEventInfo().m_dicTextData_RouletteEventInfo;
    for (int i = 0; i < list_RouletteGradeBetButton.Count(); ++i) {
        RouletteEventBetGradeButton& button = *list_RouletteGradeBetButton[i];
        // The table counts from 1 and the page from 0: grade 0 has row 1.
        if (const auto* row = table.Get(i + 1)) {
            button.Enable();
            button.Init(i, row->iProbability, row->iOdds);
        } else {
            Log::Warning("[RouletteEventCon.Open] RouletteEventInfo not found for Index={}", i + 1);
            button.Disable();
        }
    }
    const RouletteEvent roulette{*event};
    indexTryItem = roulette.Bead;
    remainTryCount = roulette.Tries;
    remainBetItemCount = roulette.Beads;
    Icon_RemainBetItem->SetItemIcon(static_cast<int>(indexTryItem));
    Text_Period->SetText(Words("DrawEventCon.Open.88.33") + EventPages::Period(*event));
    // Also resets the slots' flags for running twinkles, which AllContolEffectOff in RefreshUI
    // leaves as they are; a slot with its flag set would refuse to twinkle.
    ResetAllSlotEffects();
    RefreshUI();
}
void RouletteEventCon::RefreshUI() {
    _needle->ResetNeedle();
    // The bets are emptied before the balance and the start button are updated, because
    // ShowBalance and LightStart compute from them.
    m_ActiveBetMap.Clear();
    m_BetAmountByGrade = List<int64_t>::Sized(static_cast<size_t>(list_RouletteGradeBetButton.Count()));
    ResetWheel();
    for (const auto& slider : list_RouletteBettingSlider) slider->DeActive();
    for (const auto& button : list_RouletteGradeBetButton) button->Active(false);
    ShowTries();
    ShowBalance();
    ShowPart(Obj_Explain, true);
    m_eProcessState = State::Idle;
    Button_Start->SetInteractable(true);
    LightStart();
    StartIdleAnimation();
}
void RouletteEventCon::ResetWheel() {
    const auto& table = TextDataHolder::GetTextData_RouletteEventInfo().m_dicTextData_RouletteEventInfo;
    List<int> chances;
    for (int grade = 0; grade < Grades; ++grade) {
        const auto* row = table.Get(grade + 1);
        chances.Add(row ? row->iProbability : 0);
    }
    const List<int> beads = RouletteBeads::Lay(chances, list_RouletteSlot.Count());
    for (int i = 0; i < list_RouletteSlot.Count(); ++i) {
        list_RouletteSlot[i]->SetSlotGrade(beads[i]);
        list_RouletteSlot[i]->AllContolEffectOff(true);
    }
}
void RouletteEventCon::ShowTries() {
    Text_StartButton->SetText(Words("UI.Event.RouletteEvent.BettingGo") + " " +
                              TimesLeftText(remainTryCount, Limits::RouletteTries));
}
void RouletteEventCon::ShowBalance() {
    // The stakes can exceed the beads when UpdateTextRemainTryItem has brought a lower number;
    // then 0 is shown.
    Text_RemainBetItem->SetText(PiecesInText(std::max<int64_t>(remainBetItemCount - AllStakes(), 0)));
}
void RouletteEventCon::UpdateTextRemainTryItem() {
    const auto event = RunningRoulette();
    if (!event) return;
    remainBetItemCount = RouletteEvent{*event}.Beads;
    ShowBalance();
}

std::string RouletteEventCon::GetExplain() {
    return EventPages::Explanation("UI.EVENT.RouletteEventDetail");
}
void RouletteEventCon::ClickExplainButton() {
    EventPages::Explain(GetExplain());
}

// --- Bets

void RouletteEventCon::OnClick_SelectBetGrade(int gradeIndex) {
    if (m_eProcessState != State::Idle || !list_RouletteGradeBetButton.Has(gradeIndex)) return;
    // Dropping comes before the check of the maximum, so that a player who has placed all his bets
    // can still take one back.
    if (m_ActiveBetMap.Contains(gradeIndex)) return DropBet(gradeIndex);
    if (m_ActiveBetMap.Count() >= Max_Bet_Rank_Count) return ToastWords("UI.Event.RouletteEvent.ErrorMsg.MaxBetCount");
    PlaceBet(gradeIndex);
}
void RouletteEventCon::DropBet(int grade) {
    // The slider is found through the map, so it is hidden before the entry goes; MarkBets reads
    // the map too and needs the entry gone.
    m_ActiveBetMap[grade]->DeActive();
    list_RouletteGradeBetButton[grade]->Active(false);
    m_ActiveBetMap.Remove(grade);
    // Without this the dropped stake would still count in AllStakes and take beads from the other
    // bets.
    m_BetAmountByGrade[grade] = 0;
    MarkBets();
    RefreshBoard();
}
void RouletteEventCon::PlaceBet(int grade) {
    const List<Ref<RouletteBettingSlider>> taken = m_ActiveBetMap.Values();
    const auto* free = list_RouletteBettingSlider.Find([&](const auto& slider) { return !taken.Contains(slider); });
    if (!free)
        return Log::Error("로직 오류: 사용 가능한 슬라이더가 없습니다. ActiveCount={}, Max={}", m_ActiveBetMap.Count(),
                          list_RouletteBettingSlider.Count());
    (*free)->SetGrade(grade);
    (*free)->Active();
    list_RouletteGradeBetButton[grade]->Active(true);
    // MarkBets and SetStake both work from the map, so the entry has to be there first.
    m_ActiveBetMap.Add(grade, *free);
    MarkBets();
    // The stake is 0 here, as RefreshUI and DropBet leave it; the call is needed for its
    // RefreshBoard, which gives the slider its limits and shows the stake.
    SetStake(grade, m_BetAmountByGrade[grade]);
}
void RouletteEventCon::MarkBets() {
    for (const auto& slot : list_RouletteSlot) slot->ActiveEffect_PrizeTarget(m_ActiveBetMap.Contains(slot->Grade()));
}
void RouletteEventCon::OnSliderValueChange_UpdateBetBoard(int i32Grade, int64_t i64Value) {
    SetStake(i32Grade, i64Value);
}
int64_t RouletteEventCon::AllStakes() const {
    int64_t all = 0;
    for (const int64_t stake : m_BetAmountByGrade) all += stake;
    return all;
}
// Sets the stake on a grade, but at most the beads that the other bets leave.
void RouletteEventCon::SetStake(int grade, int64_t wanted) {
    if (!m_BetAmountByGrade.Has(grade)) return;
    // The grade's own old stake doesn't count against it: with 100 beads, 20 on this grade and 30
    // on another, AllStakes is 50 and others 30, so room is 70, and a wish for 90 becomes 70.
    const int64_t others = AllStakes() - m_BetAmountByGrade[grade], room = remainBetItemCount - others;
    m_BetAmountByGrade[grade] = std::clamp<int64_t>(wanted, 0, std::max<int64_t>(room, 0));
    RefreshBoard();
}
void RouletteEventCon::RefreshBoard() {
    for (const auto& [grade, slider] : m_ActiveBetMap) {
        // The limit is the whole balance, not the room that is left, so equal stakes stand at
        // equal places on the sliders; one that was dragged too far jumps back with the next line.
        slider->SetSlider_MinMax(0, remainBetItemCount);
        slider->SetDirectValue(m_BetAmountByGrade[grade]);
    }
    ShowPart(Obj_Explain, m_ActiveBetMap.Empty());
    ShowBalance();
    LightStart();
}
void RouletteEventCon::LightStart() {
    // all_of is also true when there are no bets, hence the separate check for an empty map below.
    const bool isStaked =
        std::ranges::all_of(m_ActiveBetMap.Keys(), [this](int grade) { return m_BetAmountByGrade[grade] > 0; });
    // The light is a hint; OnClick_StartRoulette checks a press again and tells the player what is
    // missing.
    SetLit(Button_Start->GetComponent<Image>(), remainTryCount > 0 && !m_ActiveBetMap.Empty() && isStaked);
}

void RouletteEventCon::OnClick_StartRoulette() {
    if (m_eProcessState != State::Idle) return;
    if (remainTryCount < 1) return ToastWords("UI.Event.RouletteEvent.ErrorMsg.NeedTryCount");
    if (m_ActiveBetMap.Empty()) return ToastWords("UI.Event.RouletteEvent.ErrorMsg.NeedBetGrade");
    auto bets = List<uint32_t>::Sized(Grades);
    for (const auto& [grade, slider] : m_ActiveBetMap) {
        const int64_t stake = m_BetAmountByGrade[grade];
        if (stake < 1) {
            Log::Info("[Roulette] grade {} 가 0개 베팅 상태입니다.", grade);
            return ToastWords("UI.Event.RouletteEvent.ErrorMsg.NeedBetCount");
        }
        if (bets.Has(grade)) bets[grade] = TruncateToInt<uint32_t>(static_cast<double>(stake));
    }
    StopIdleAnimation();
    // Set before the request, because RequestEnded acts in this state alone; it also blocks
    // changes of the chosen grades, which need Idle.
    m_eProcessState = State::ServerWait_ForFix_SlotList;
    Button_Start->SetInteractable(false); // until the wheel has stopped and RefreshUI prepares the next bets
    Requests::Ask(
        *this, [&] { Game().networkMain->SendRouletteProcess(bets); }, [this](RequestEnd) { RequestEnded(); });
}

// --- The wheel spins

// If the result hasn't come, the wheel doesn't spin, and the player may leave the page.
void RouletteEventCon::RequestEnded() {
    // Once the result has come, the state has moved on, and the end of the request must not
    // disturb the spin.
    if (m_eProcessState != State::ServerWait_ForFix_SlotList) return;
    m_eProcessState = State::Idle;
    Button_Start->SetInteractable(true);
    StartIdleAnimation();
}
void RouletteEventCon::OnRecv_SP_ROULETTE_PROCESS(const SP_ROULETTE_PROCESS& result) {
    remainTryCount = result.i16FreeTryRemainCount + result.i16PaidTryRemainCount;
    ShowBalance(); // still without the prize, which the player should see only after the spin
    remainBetItemCount = result.i32Balance;
    ShowTries();
    // Copied, since the callbacks below run after this call has returned, when the message may be
    // gone.
    const int rewardCount = result.i32RewardCnt, stop = result.i16SelectedRouletteNumber;
    _isLastSpinWin = rewardCount > 0;

    // The loop lays the beads at once, while the sequence lights them up one after the other: 20
    // slots take 20 x 0.05 = 1 second, then half a second passes before the needle starts.
    Sequence beads(this);
    for (int i = 0; i < list_RouletteSlot.Count(); ++i) {
        // A larger wheel than the message has room for keeps its last beads: the server has laid the same ones.
        if (i < result.i8ConfirmedRouletteNumberArr.Count())
            list_RouletteSlot[i]->SetSlotGrade(result.i8ConfirmedRouletteNumberArr[i]);
        beads.Call([slot = list_RouletteSlot[i]] { slot->ActiveEffect_GradeSelect(0.5f); });
        beads.Wait(0.05f);
    }
    // The marks go by the slots' grades, which the message may have changed, so they are set anew
    // after the loop.
    MarkBets();
    m_eProcessState = State::SlotSelectAnimation;
    beads.Wait(0.5f);
    beads.OnEnd([this, stop, rewardCount] {
        _needle->PlayResultSpin(stop, list_RouletteSlot.Count(),
                                [this, stop, rewardCount] { OnSpinFinished(stop, rewardCount); });
    });
}
void RouletteEventCon::OnSpinFinished(int slot, int rewardCount) {
    m_eProcessState = State::Anim_Result;
    if (list_RouletteSlot.Has(slot)) list_RouletteSlot[slot]->ActiveEffect_GradeConfirm(2);
    Tween::Wait(1.5f, this).InRealTime().OnEnd([this, rewardCount] { ShowResult(rewardCount); });
}
void RouletteEventCon::ShowResult(int rewardCount) {
    if (!_isLastSpinWin) {
        ToastWords("UI.Event.RouletteEvent.BettingFail");
        return RefreshUI();
    }
    UIManager::instance->ConfirmWin_Reward({._strMainTitle = Words("UI.Event.RouletteEvent.BettingSuccess"),
                                            ._strSubTitle = Words("UI.Event.RouletteEvent.BettingSuccessMsg"),
                                            .Things = {static_cast<int>(indexTryItem), rewardCount}});
    const auto goOn = [this] {
        // Open may have prepared the page again while the reward was on show; another RefreshUI
        // would then clear bets made since.
        if (m_eProcessState == State::Anim_Result) RefreshUI();
    };
    AfterReward({this, goOn});
}

// --- Random beads twinkle while the player makes his bets

void RouletteEventCon::StartIdleAnimation() {
    if (!Object().ActiveInHierarchy()) return;
    _seqIdle.Kill();
    Sequence twinkling(this);
    twinkling.Call([this] {
        if (list_RouletteSlot.Empty()) return;
        const int slot = Random::Range(0, list_RouletteSlot.Count());
        // A slot that still twinkles ignores the call. With a start every 0.25 seconds and 2
        // seconds for a twinkle, about 8 slots at most twinkle at once.
        list_RouletteSlot[slot]->ActiveEffect_RandomAnim(true, 2);
    });
    twinkling.Wait(0.25f);
    twinkling.Loop(Tween::Endless);
    _seqIdle = twinkling;
}
void RouletteEventCon::StopIdleAnimation() {
    _seqIdle.Kill();
    // With false the marks on the player's bets stay, so that he can follow them during the spin.
    for (const auto& slot : list_RouletteSlot) slot->AllContolEffectOff(false);
}
void RouletteEventCon::ResetAllSlotEffects() {
    for (const auto& slot : list_RouletteSlot) slot->ActiveEffect_RandomAnim(false);
}
