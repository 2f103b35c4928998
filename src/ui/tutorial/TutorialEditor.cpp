/*
 * Runs the tutorial of the present main quest. dic_Tutorial maps a quest to the child that holds
 * its steps. TutorialStart breaks off earlier runs and begins one; news from the game, such as an
 * attack or a warp, comes back through EndPresentStep to TutorialEnd, which passes it to that
 * child. WatchCover runs on a timer and frees a screen that stays covered with nothing lifted.
 * TutorialClear ends the whole tutorial, which is separate from the end of one quest.
 */
#include "ui/tutorial/TutorialEditor.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/Tutorial_Control.h"
#include "world/FieldNews.h"
#include "world/control/PlayerControl.h"

COMPONENT(TutorialEditor, UICon,
          FIELDS(TutorialBack, Block, NPCEffcet, MoveEffect, DragEffect, _ButtonEffect_Obj, _ArrowEffect_Obj,
                 _DragEffect_Obj, TutorialClearObject, MaxAlpha, MinAlpha, OrignMin, OrignMax, TempMin, TempMax,
                 TempMin_Menu, TempMax_Menu),
          ACTIONS(FakeSilbingIndex, ArrowActiveDelay, DragActiveDelay, BlockCancel, TutorialClear))

using enum TutorialType;

void TutorialEditor::Created() {
    InitUI();
    FadeColor = TutorialBack->GetColor();
    TutorialBack->SetEnabled(false);
    if (const auto mark = NPCEffcet->GetComponent<Canvas>()) mark->RenderMode = Canvas::Mode::World;
    for (const auto& control : Object().GetComponentsInChildren<Tutorial_Control>(true))
        dic_Tutorial.Set(control->QuestIndex, control);
    constexpr float Often = 0.5f;
    Repeat("WatchCover", Often, Often, [this] { WatchCover(); });
}

void TutorialEditor::WatchCover() {
    constexpr float Patience = 1.5f; // a step may take a moment to find what it is about
    // Time counts from the last check that found a free screen or a lifted part. If that was at
    // 10.0, with a check every 0.5 seconds, 11.5 is not yet past the patience of 1.5, and LetGo
    // comes at 12.0.
    bool isWayOn = !CoversScreen();
    for (const auto& [quest, run] : dic_Tutorial) isWayOn |= run->HasLifted();
    if (isWayOn) wayOnAt = Clock::GameTime();
    if (Clock::GameTime() - wayOnAt > Patience) LetGo();
}

void TutorialEditor::Close() { // closing all windows leaves the tutorial open
    Log::Info("호출 됨");
}
bool TutorialEditor::CheckMove() const {
    return TutorialBack->IsEnabled();
}
bool TutorialEditor::CoversScreen() const {
    return Object().ActiveSelf() && (CheckMove() || IsShown(Block));
}
void TutorialEditor::ReceiveQueset() {
    // Emptied before the call, so the function runs once, and one that is stored during the call
    // isn't lost.
    if (const auto call = std::exchange(del_TurtorialQuest, nullptr)) call();
}

Tutorial_Control* TutorialEditor::StepsOf(int quest) const {
    const Ref<Tutorial_Control> control = dic_Tutorial.Get(quest);
    // A control without steps counts as none, which lets Begins read tutorialInfo[0].
    return control && !control->tutorialInfo.Empty() ? control.Get() : nullptr;
}

bool TutorialEditor::Begins(int quest, Moment now) const {
    const Tutorial_Control* control = StepsOf(quest);
    if (!control) {
        Log::Info("튜토리얼 오브젝트에 {}가 존재하지 않습니다.", quest);
        return false;
    }
    const bool isInOffer = control->tutorialInfo[0]->bUseQuestAccept;
    if (now == Offered && !isInOffer) return false;
    // With the first step in the offer, Offered begins the run and Accepted doesn't, unless
    // bTutorialClear says that the last run is over. With the first step elsewhere, Offered does
    // nothing and Accepted begins it.
    const bool hasBegun = now == Accepted && isInOffer && !bTutorialClear; // in the offer
    return !hasBegun;
}

void TutorialEditor::GetReady() {
    Object().SetActive(true);
    Object().SetAsLastSibling();
    Object().SetActive(false);
}
void TutorialEditor::TutorialStart(int mainquest, int order, const Delegate_ConfirmReceive_TutorialQuest& dele) {
    if (dele) del_TurtorialQuest = dele;
    Object().SetActive(true);
    Object().SetAsLastSibling();
    const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(mainquest);
    if (!quest) return;
    if (quest->iQuest_Tutorial != QuestTutorial::Leads) return LetGo();
    Tutorial_Control* control = StepsOf(mainquest);
    if (!control) return;
    // Earlier runs end before the new one begins, since all of them share this window's marks and
    // dimming.
    BreakOff();
    control->Begin(order);
}

void TutorialEditor::BreakOff() {
    for (const auto& [quest, control] : dic_Tutorial)
        if (!control->TutorialCheck) control->CurTutorialExit();
}

void TutorialEditor::EndWithQuest() {
    bTutorialClear = true;
}

void TutorialEditor::ExceptionTutorialCheck(int mainquest) {
    if (Tutorial_Control* control = StepsOf(mainquest)) control->ExceptionTutorialCheck();
}

// --- What has become of a step

static Ref<TutorialEditor> OpenTutorial() {
    // The listeners below are registered during static initialisation, which doesn't wait for a
    // UIManager; hence the null check.
    return UIManager::instance ? Opened<TutorialEditor>(enum_UICon::Tutorial) : nullptr;
}
// The variable exists so that its initialiser calls Add when the program starts.
static const int deadLearnNothing = FieldNews::OwnCharacterDies.Add([] {
    if (const auto tutorial = OpenTutorial()) tutorial->BreakOff();
});
// A step that asks for a warp ends when the character appears at the other place.
static const int wayThroughAirEnds = FieldNews::OwnCharacterAppears.Add([] {
    const Ref<TutorialEditor> tutorial = OpenTutorial();
    if (!tutorial) return;
    const TutorialInfo* step = tutorial->ShownStep();
    if (step && step->tutorialType == 워프) tutorial->EndPresentStep(TutorialEditor::Done);
});

// Tells the step that the player attacks the marked monster.
static const int markedIsAttacked = PlayerControl::FightWanted.Add([] {
    const Ref<TutorialEditor> tutorial = OpenTutorial();
    if (tutorial && IsShown(tutorial->NPCEffcet)) tutorial->EndPresentStep(TutorialEditor::Happened);
});
void GameScreen::EndTutorialStep() {
    const Ref<TutorialEditor> tutorial = OpenTutorial();
    // Counts only for a step that dims the screen; one that merely blocks touches isn't told.
    if (tutorial && tutorial->CheckMove()) tutorial->EndPresentStep(TutorialEditor::Happened);
}
void TutorialEditor::EndPresentStep(StepNews news) {
    // While either record is absent, there is no present step to name, and the news is dropped.
    if (Game().mainQuest && Game().tutorialData)
        TutorialEnd(Game().mainQuest->iQuestIndex, Game().tutorialData->iTutorialSubIndex, news);
}

void TutorialEditor::TutorialEnd(int mainquest, int order, StepNews news) {
    Tutorial_Control* control = StepsOf(mainquest);
    const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(mainquest);
    if (!control || !quest) return;
    if (quest->iQuest_Tutorial != QuestTutorial::Leads) return LetGo();
    // The order usually comes from the saved tutorial data, so it is checked against the steps
    // this quest has.
    if (!control->tutorialInfo.Has(order)) return;
    if (control->bCurTutorilExit()) return; // the tutorial isn't running, since automatic quests skip it
    if (news == Done)
        control->StepIsDone(order);
    else
        control->StepHappened(order);
}

// --- The end of the whole tutorial

void TutorialEditor::InvokeTutorialClaer() {
    // TutorialClear is named by a string here, so a new name has to be entered in this call and in
    // ACTIONS too.
    After("TutorialClear", 1.5f);
}

void TutorialEditor::TutorialClear() {
    // These two lines run on each call, so touches are free and the flag is set even if the
    // celebration has been shown before.
    ShowPart(Block, false);
    Game()._bTutorialClear = true;
    if (!_bClearEffect) return;
    // Cleared before the dialog opens, so a further call can't open a second one.
    _bClearEffect = false;
    // Whatever the answer, EndCelebration follows, and only there do automatic quests start.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, {this, WhateverAnswered([this] { EndCelebration(); })},
                                          Words("UI.Confirm.TutorialClear"));
    Game().SoundEffect("Enhanced_TutorialEnd");
    ShowPart(TutorialClearObject, true);
}

void TutorialEditor::EndCelebration() {
    ShowPart(TutorialClearObject, false);
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->AutoQuestStart();
}
