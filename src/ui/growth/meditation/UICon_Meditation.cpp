/*
 * Shows one tower at a time with its price and stats, and lets the player climb it. ClickMainTab
 * sets _iTap and derives the length and the top of the tower, on which ShowStep and the rest rely.
 * Try sends a request and changes nothing on the screen; MeditationTryResult or
 * MeditationFailResult then reads the player's record anew through UpdateData. WhyItStops judges
 * the next step for the look of the buttons, for the question before a try and for the automatic
 * run, so these agree.
 */
#include "ui/growth/meditation/UICon_Meditation.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/MeditationSteps.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/MeditationTables.h"
#include "ui/books/StatSums.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/meditation/MeditationRows.h"
#include "ui/growth/meditation/MeditationStepByStep.h"
#include "ui/rewards/GainedStats.h"

COMPONENT(UICon_Meditation, UICon,
          FIELDS(_MainTab, _Image_MainTabAcvtive, _BgEffectConArr, _Text_MainTab, _InfinitScroll, _Text_MeditationPoint,
                 _Text_Power, _Text_MeditationTab, _Text_MeditationStep, _Text_MeditationMax, _Text_MaterialCount,
                 _Text_AllStat, _RectTr_Limit, _ListItem_Limit, _Dropdown, _InfoCon, _ExplainCon, _AllStatCon, _BotCon,
                 _Check_Obj, _AutoLockCon, _ListItem_MeditationStat, _MeditationStepByStep, _Button_Try,
                 _Button_AutoTry),
          ACTIONS(ClickMainTab, ClickDropEffect, ClickMeditationTry, ClickMeditationAutoTry, ClickStopAuto,
                  ClickStepByStepInfo, ClickWarnningSkip))

static const bool meditationRefreshes = WindowKinds::RefreshesWith<UICon_Meditation>(
    Refresh::Points, enum_UICon::UICon_Meditation, [](UICon_Meditation& window) { window.ShowPoints(); });

namespace {
constexpr int EmptyLines = 3; // shown above the top of a tower

// The line of a step, or the step of a line: lines count from the top of the list, steps from the foot of the tower.
// Step 0 means that no step is taken yet.
int FromOtherEnd(int place, int lines) {
    return lines - 1 - place;
}

const TextData_MeditationInfo& Table() {
    return TextDataHolder::GetTextData_MeditationInfo();
}
} // namespace

const List<_TextData_MeditationInfo*>* UICon_Meditation::StepsOf(int tab) const {
    return Table().m_dicTextData_MeditationTabInfo.Find(tab);
}

// --- What a step gives

void UICon_Meditation::AddStats(const _TextData_MeditationInfo& step, Dictionary<int, int>& to) {
    for (const MeditationStatData& stat : step.List_MeditationStatData) {
        // The first index 0 ends the stats of a step; entries after it are not read.
        if (stat.iStat_Index == 0) return;
        // Adds to what the dictionary already holds, so calls for several steps make one sum, as
        // ShowStats needs.
        to.Ensure(stat.iStat_Index) += stat.iStat_Value;
    }
}
std::string UICon_Meditation::StepTitle(const _TextData_MeditationInfo& step) {
    return GameMain::GetTranslationFile("UI.MEDITATION.SETP_STAT_TITLE", List<std::string>{"<TAB_NAME>", "<STEP>"},
                                        List<std::string>{step.strName, MeditationStageText(step.iStep)});
}

// --- Opening, and the tabs

void UICon_Meditation::Created() {
    _MeditationStepByStep->_InfoCon = _InfoCon;
}
void UICon_Meditation::Open() {
    UICon::Open();
    // ClickMainTab returns early if the tower has no steps; these zeros then replace what the last
    // opening left behind.
    _iStep = _iTap = _iDataCount = 0;
    _Text_MeditationPoint->SetText(UnspentPointsText(Game()._iMeditationPoint));
    int place = 0;
    // Labels are filled in the order of the dictionary, while ShowTab compares places with _iTap
    // and StepsOf takes it as a key. These match as long as the keys run 0, 1, 2 in that order. A
    // tab needs at least one row, since its name comes from the first.
    for (const auto& [tab, steps] : Table().m_dicTextData_MeditationTabInfo)
        if (_Text_MainTab.Has(place)) _Text_MainTab[place++]->SetText(steps[0]->strName);
    _Dropdown->SetOptions({Words("UI.MEDITATION.EFFECT"), Words("UI.MEDITATION.ALL_EFFECT")});
    _Check_Obj->SetActive(_bWarnnigSkip());
    UpdateContentsPower();
    ClickMainTab(0);
}

void UICon_Meditation::Close() {
    _AutoLockCon->SetActive(false);
    UICon::Close();
}

void UICon_Meditation::UpdateContentsPower() {
    ShowContentsPower(_Text_Power, PowerOf::Meditation);
}

void UICon_Meditation::ClickMainTab(int iTab) {
    _iTap = iTab;
    const auto* steps = StepsOf(iTab);
    if (!steps) return;
    ShowTab();
    // This and _iMaxStep have to be set before ShowStep, which sizes the list and limits the
    // chosen step with them. ShowStep in turn sets _iStep for CheckLimit and ShowChosenStep.
    _iDataCount = steps->Count() + EmptyLines;
    _Text_MeditationTab->SetText(
        GameMain::GetTranslationFile("UI.MEDITATION.TAB_NAME", "<TAB_NAME>", Table().GetTabName(iTab)));
    _iMaxStep = Table().GetMaxStep(iTab);
    ShowStep();
    _AutoLockCon->SetActive(false);
    _MeditationStepByStep->Close();
    // A newly opened tower starts with the single step again, whatever the drop-down showed for
    // the last one.
    _Dropdown->SetSilently(OfChosenStep);
    ShowStats(OfChosenStep);
    CheckLimit();
    ShowChosenStep();
}

void UICon_Meditation::ShowTab() {
    for (int i = 0; i < _MainTab.Count(); ++i) {
        _MainTab[i]->SetActive(i < Table().m_dicTextData_MeditationTabInfo.Count());
        PaintTab(_Text_MainTab[i], i == _iTap);
        _Image_MainTabAcvtive[i]->SetActive(i == _iTap);
    }
    for (int i = 0; i < _BgEffectConArr.Count(); ++i) _BgEffectConArr[i]->SetActive(i == _iTap);
}
void UICon_Meditation::ShowStep() {
    _iStep = Game().Dic_MeditationStep.Get(_iTap);
    // At the top there is no next step, so the top itself stays chosen: 4 of 10 gives 5, and 10 of
    // 10 gives 10.
    _iSelectStep = std::min(_iStep + 1, _iMaxStep); // the next step, whose price is shown
    _Text_MeditationStep->SetText(MeditationStageText(_iStep));
    _Text_MeditationMax->SetText(_iStep == _iMaxStep ? Words("UI.MEDITATION.STEP_MAX") : "");
    _InfinitScroll->ScrollListSet(_iDataCount);
    _InfinitScroll->SetLine(FromOtherEnd(_iSelectStep, _iDataCount));
}

static ListItem_MeditationTower::Piece PieceAt(int step, int top) {
    // Catches step 0 at the foot as well as the empty lines above the top.
    if (step < 1 || step > top) return ListItem_MeditationTower::None;
    // Tested before the bottom, so a tower with a single step shows its top piece.
    if (step == top) return ListItem_MeditationTower::Top;
    return step == 1 ? ListItem_MeditationTower::Bottom : ListItem_MeditationTower::Between;
}
void UICon_Meditation::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_MeditationTower> piece = listItem.As<ListItem_MeditationTower>();
    if (!piece) return;
    const int step = FromOtherEnd(listArr, _iDataCount);
    piece->SetListItem(PieceAt(step, _iMaxStep), _iStep >= step, step);
    // A row may be filled after the choice was made, so the mark is set here as well as in
    // ShowChosenStep.
    piece->SelectListItemEffect(_iSelectStep == piece->_iStep);
}

// --- The chosen step

void UICon_Meditation::ClickLisItem(const Ref<ListItem_MeditationTower>& listItem) {
    _iSelectStep = listItem->_iStep;
    ShowChosenStep();
}
void UICon_Meditation::ShowChosenStep() {
    // The buttons depend on the step after _iStep and not on the chosen one, so a click on another
    // row doesn't change what they would try.
    for (const Ref<Button>& button : {_Button_Try, _Button_AutoTry})
        SetUsableUnless(button->GetComponent<Image>(), WhyItStops());
    for (const Ref<ListItem>& row : _InfinitScroll->list_ListItem)
        if (const auto piece = row.As<ListItem_MeditationTower>())
            piece->SelectListItemEffect(piece->_iStep == _iSelectStep);
    // Without a row for the chosen step _iIndex gives 0. If the table then yields nothing, the
    // price is blanked and the stats are left alone.
    const _TextData_MeditationInfo* step = Table().m_dicTextData_MeditationInfo.Get(_iIndex());
    if (!step) return _Text_MaterialCount->SetText("");
    PriceLook::ShowPointsNeeded(_Text_MaterialCount, step->iCost, Game()._iMeditationPoint);
    Dictionary<int, int> stats;
    AddStats(*step, stats);
    _ListItem_MeditationStat->SetListItem(StepTitle(*step), StatSumLines(stats), true);
}

// The order decides which text the player gets. The top comes first because GetCostCheck also
// fails when there is no next step, and would blame the points. Someone who lacks points and also
// has to wait for other towers is told about the points.
const char* UICon_Meditation::WhyItStops() const {
    if (_iStep >= _iMaxStep) return "SYSTEM.MEDITATION_TRY_ERROR_MAX_STEP";
    if (!GetCostCheck()) return "SYSTEM.MEDITATION_TRY_ERROR_COST";
    return IsMeditationStep(_iStep + 1) ? nullptr : "SYSTEM.MEDITATION_TRY_ERROR_LIMIT";
}
bool UICon_Meditation::GetCostCheck() const {
    const _TextData_MeditationInfo* next = StepAt(_iStep + 1);
    return next && Game()._iMeditationPoint >= next->iCost;
}

// The steps at which a tower waits for the others.
static List<int> WaitingSteps() {
    List<int> steps;
    for (const auto& [index, row] : TextDataHolder::GetTextData_MeditationLimitInfo().m_dicTextData_MeditationLimitInfo)
        steps.Add(row->iLimit);
    return steps;
}
bool UICon_Meditation::IsMeditationStep(int iStep) {
    // Collects the steps of the towers that are in the player's record, the shown one included.
    // Towers without an entry are left out and not counted as 0.
    List<int> towers;
    for (const auto& [tab, steps] : Table().m_dicTextData_MeditationTabInfo)
        if (const int* step = Game().Dic_MeditationStep.Find(tab)) towers.Add(*step);
    return CanMeditateTo(iStep, WaitingSteps(), towers);
}
// Shows which towers the player still has to climb before this one goes on.
void UICon_Meditation::CheckLimit() {
    // The panel belongs to the reached step, not to the next one: with a limit at 10 it is hidden
    // at step 9 and appears at step 10, where a row is fulfilled once its tower has reached 10 as
    // well. At the top nothing is left to wait for.
    const bool waits = _iStep != _iMaxStep && WaitingSteps().Contains(_iStep);
    _RectTr_Limit->Object().SetActive(waits);
    if (!waits) return;
    List<int> others;
    // Keeping to towers with an entry in the record means that the lookup below finds each of
    // them.
    for (const auto& [tab, steps] : Table().m_dicTextData_MeditationTabInfo)
        if (tab != _iTap && Game().Dic_MeditationStep.Contains(tab)) others.Add(tab);
    ShowRows(_ListItem_Limit, others.Count(), [&](int i, ListItem_MeditationLimit& row) {
        row.SetListItem(Game().Dic_MeditationStep[others[i]] >= _iStep,
                        GameMain::GetTranslationFile(
                            "UI.MEDITATION.LIMIT_CHECK", List<std::string>{"<TAB>", "<STEP>"},
                            List<std::string>{Table().GetTabName(others[i]), MeditationStageText(_iStep)}));
    });
}

void UICon_Meditation::ClickDropEffect() {
    ShowStats(static_cast<Stats>(_Dropdown->Value()));
}
void UICon_Meditation::ShowStats(Stats which) {
    _ExplainCon->SetActive(which == OfChosenStep);
    _BotCon->SetActive(which == OfChosenStep);
    _AllStatCon->SetActive(which == OfStepsSoFar);
    if (which != OfStepsSoFar) return;
    Dictionary<int, int> sum;
    // The sum runs from step 0 up to and including the reached step, and ends sooner if the table
    // has fewer rows.
    if (const auto* steps = StepsOf(_iTap))
        for (int i = 0; i <= _iStep && steps->Has(i); ++i) AddStats(*(*steps)[i], sum);
    _Text_AllStat->SetText(StatSumLines(sum));
}

void UICon_Meditation::ClickStepByStepInfo() {
    _MeditationStepByStep->Open(_iTap);
}

static constexpr const char* TriesUnasked = "Meditation";
bool UICon_Meditation::_bWarnnigSkip() {
    return UIManager::instance->IsConfirmSkipCheck(TriesUnasked);
}
void UICon_Meditation::ClickWarnningSkip() {
    UIManager::instance->SetConfirmSkip(TriesUnasked, !_bWarnnigSkip());
    // Read back from the UIManager, which keeps the choice, so the mark shows what AskBefore will
    // find.
    _Check_Obj->SetActive(_bWarnnigSkip());
}

// --- Trying

void UICon_Meditation::AskBefore(const char* content, const char* title, void (UICon_Meditation::*start)()) {
    if (WhyItStops()) return; // the message of the pale button says why
    if (_bWarnnigSkip()) return (this->*start)();
    const _TextData_MeditationInfo* next = StepAt(_iStep + 1);
    // The price is that of the next step, also before an automatic run that may take several.
    // WhyItStops has found nothing here, which implies a next step, so the 0 is a mere fallback.
    const std::string text =
        ReplaceAll(Words(content), "<POINTS>", PriceLook::CostText(next ? next->iCost : 0, enum_CostType::Null));
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(std::bind_front(start, this))},
                                          {.Content = text, .Title = Words(title)});
}

void UICon_Meditation::ClickMeditationTry() {
    AskBefore("UI.MEDITATION.TRY_WARNNING_CONTENT", "UI.MEDITATION.TRY_WARNNING_TITLE", &UICon_Meditation::Try);
}
void UICon_Meditation::ClickMeditationAutoTry() {
    AskBefore("UI.MEDITATION.AUTO_TRY_WARNNING_CONTENT", "UI.MEDITATION.AUTO_TRY_WARNNING_TITLE",
              &UICon_Meditation::AutoTry);
}
void UICon_Meditation::Try() {
    // Names the tower but no step. _iStep stays as it is until the answer arrives.
    Game().networkMain->SendMeditationTry(_iTap);
}
void UICon_Meditation::AutoTry() {
    _AutoLockCon->SetActive(true);
    // Next is the same test that the buttons use, and its text becomes the reason for the end. The
    // step is copied into Ended when the run starts, because _iStep moves on with each success and
    // the gains are counted from the start.
    climbing.Start(*this, {.Next =
                               [this] {
                                   const char* why = WhyItStops();
                                   return why ? AutoMode::End(Words(why)) : AutoMode::GoOn();
                               },
                           .Send = [this] { Try(); },
                           .Pause = 1,
                           .Ended = [this, start = _iStep] { AutoMeditationResultStat(start); }});
}
void UICon_Meditation::AutoMeditationResultStat(int start) {
    _AutoLockCon->SetActive(false);
    // A run that took no step has nothing to tell. One from step 4 to step 7 tells the difference
    // between these two in one window.
    if (_iStep != start) TellGains(start);
}
void UICon_Meditation::TellGains(int before) {
    // Both rows are looked up in the shown tower, and _iStep must already be the new step.
    UIManager::instance->Confirm_Win_StatReward(GainedStats::OfMeditation(RowOf(_iStep), RowOf(before)));
}

const _TextData_MeditationInfo* UICon_Meditation::StepAt(int step) const {
    const auto* steps = StepsOf(_iTap);
    // The step number serves as the place in the list, so the rows of a tower have to start with
    // step 0 and leave no gaps.
    return steps && steps->Has(step) ? (*steps)[step] : nullptr;
}
int UICon_Meditation::RowOf(int step) const {
    const _TextData_MeditationInfo* row = StepAt(step);
    return row ? row->iIndex : 0;
}

void UICon_Meditation::MeditationTryResult() {
    // Must come first: it sets _iStep to the new step, which the search below and TellGains use.
    UpdateData();
    for (const Ref<ListItem>& row : _InfinitScroll->list_ListItem)
        if (const auto piece = row.As<ListItem_MeditationTower>(); piece && piece->_iStep == _iStep) {
            // Switched off first, so that an effect still on from an earlier success starts again.
            piece->_SuccessEffectCon->SetActive(false);
            piece->_SuccessEffectCon->SetActive(true);
            break;
        }
    // A try takes one step, so the gain is counted from the step below. During an automatic run
    // AutoMeditationResultStat tells the whole sum at the end instead.
    if (!climbing.IsRunning()) TellGains(_iStep - 1);
}

void UICon_Meditation::MeditationFailResult() {
    // Read before the run is stopped, so that its end is judged by the step in the record.
    UpdateData();
    ClickStopAuto();
}

void UICon_Meditation::ClickStopAuto() {
    // Also reached after a single try was refused, when no run is going on.
    climbing.Stop();
}

void UICon_Meditation::UpdateData() {
    // ShowStep goes first because the other two use the _iStep and _iSelectStep that it sets. It
    // also moves the choice to the next step, even if the player had clicked another.
    ShowStep();
    CheckLimit();
    ShowPoints();
}

void UICon_Meditation::ShowPoints() {
    _Text_MeditationPoint->SetText(UnspentPointsText(Game()._iMeditationPoint));
    // New points can change the colour of the price and whether the buttons look usable, so both
    // are refreshed; the chosen step stays.
    ShowChosenStep();
}
