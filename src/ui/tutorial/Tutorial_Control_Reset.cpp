// When the player doesn't go on, the tutorial offers to begin its quest anew.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"

namespace {
Ref<UICon> Question() {
    return UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_Type1);
}
void MoveQuestion(enum_SortingLayer layer) {
    if (const auto question = Question())
        question->Object().SetParent(UIManager::instance->UIParent[ToInt(layer)], Keep::Local);
}
} // namespace

void Tutorial_Control::StopWatchdog() {
    Stop(TutorialDelayError);
    TutorialDelayError = nullptr;
}
void Tutorial_Control::RestartWatchdog(float patience) {
    StopWatchdog();
    Start(TutorialDelayError, Watch(patience));
}
bool Tutorial_Control::IsAboutDialog() const {
    const Ref<UICon> dialog = Question();
    if (!dialog || !tutorialInfo.Has(iSaveOrder)) return false; // the run may end while the question is open
    const Ref<Button>& button = Present().button;
    return button && button->Object().GetComponentInParent<UICon>() == dialog;
}
Routine Tutorial_Control::Watch(float patience) {
    co_await Seconds(patience);
    co_await Until([] { return !IsShown(Question()); }); // the question would take the place of what is asked there
    if (!tutorialInfo.Has(iSaveOrder)) co_return;
    if (Present().tutorialType == TutorialType::워프 && !IsAsked(Present())) { // the player doesn't warp after all
        Schedule(0, [this] { TutorialExit(iSaveOrder); }); // not now, since that stops this very routine
        co_return;
    }
    iResetOrder = iSaveOrder;
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &Tutorial_Control::ConfirmTutorialReset},
                                          Words("UI.TUTORIAL.SAFE_CONFIRM.CONTENT"));
    // The question must be in front of the tutorial, which blocks all touches. The first time it is still loading.
    co_await Until([] { return static_cast<bool>(Question()); });
    MoveQuestion(enum_SortingLayer::UIHighOver);
    tutorialEditor->HoldMarks(true);
}

void Tutorial_Control::BeginAnew() {
    UIManager& windows = *UIManager::instance;
    const QuestData_Main& quest = *Game().mainQuest;
    CurTutorialExit();
    windows.BaseScreenUI_->MenuActive(false);
    windows.AllUIClose(false);
    if (quest.bProgress) return windows.TutorialStartCall(quest.iQuestIndex, 0);
    tutorialEditor->EndWithQuest(); // so that the tutorial can begin in the offer
    windows.ConfirmWin_QuestAccept(quest.iQuestIndex, {this, &Tutorial_Control::MainQuestAccept_ConfirmRecive});
}

void Tutorial_Control::ConfirmTutorialReset(bool confirm) {
    iResetOrder.reset();
    if (confirm) {
        BeginAnew();
    } else {
        tutorialEditor->HoldMarks(false);
        RestartWatchdog(Patience);
    }
    if (const auto question = Question()) MoveQuestion(question->SLayer);
}

void Tutorial_Control::MainQuestAccept_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    const int quest = Game().mainQuest->iQuestIndex;
    if (TextDataHolder::GetTextData_QuestInfo().Find(quest))
        Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT), quest);
    else
        Log::Error("QuestTapCon MainQuestAccept_ConfirmRecive Error - _MQInfo Is Null : MainIndex {}", quest);
}
