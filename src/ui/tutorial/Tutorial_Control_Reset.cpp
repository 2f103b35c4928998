// When the player doesn't go on, the tutorial offers to begin its quest anew.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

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
void Tutorial_Control::RestartWatchdog() {
    StopWatchdog();
    Start(TutorialDelayError, Watch());
}
Routine Tutorial_Control::Watch() {
    constexpr float Patience = 10;
    const auto place = [] { return OwnCharacter() ? OwnCharacter()->finaltilexy : Int3(); };
    Int3 before = place();
    co_await Seconds(Patience);
    // Who is on the way isn't asked.
    while (tutorialInfo.Has(iSaveOrder) && StepAt(iSaveOrder).tutorialType == TutorialType::이동 &&
           std::exchange(before, place()) != place())
        co_await Seconds(Patience);
    if (!tutorialInfo.Has(iSaveOrder)) co_return;
    // Nobody goes through the air after all.
    if (StepAt(iSaveOrder).tutorialType == TutorialType::워프 && !IsAsked(StepAt(iSaveOrder))) {
        After("GoOnWithoutWay", 0, [this] { TutorialExit(iSaveOrder); });
        co_return;
    }
    iResetOrder = iSaveOrder;
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &Tutorial_Control::ConfirmTutorialReset},
                                          GameMain::GetTranslationFile("UI.TUTORIAL.SAFE_CONFIRM.CONTENT"), "", "");
    // It must stand over the tutorial, which keeps all touches; the first time it is still loading.
    co_await Until([] { return static_cast<bool>(Question()); });
    MoveQuestion(enum_SortingLayer::UIHighOver);
    tutorialEditor->HoldMarks(true);
}

void Tutorial_Control::ConfirmTutorialReset(bool confirm) {
    iResetOrder = -1;
    if (confirm) {
        UIManager& windows = *UIManager::instance;
        const QuestData_Main& quest = *Game().mainQuest;
        const bool isOrdered = tutorialEditor->IsOrdered();
        CurTutorialExit();
        windows.BaseScreenUI_->MenuActive(false);
        windows.AllUIClose(false);
        if (isOrdered) {
            tutorialEditor->LeadThrough(QuestIndex);
        } else if (quest.bProgress) {
            windows.TutorialStartCall(nullptr, quest.iQuestIndex, 0, 1, true);
        } else {
            tutorialEditor->bTutorialClear = true;
            windows.ConfirmWin_QuestAccept(quest.iQuestIndex, {this, &Tutorial_Control::MainQuestAccept_ConfirmRecive});
        }
    } else {
        StopWatchdog();
        tutorialEditor->HoldMarks(false);
        if (!bResetCancel) RestartWatchdog();
        bResetCancel = false;
    }
    if (const auto question = Question()) MoveQuestion(question->SLayer);
}

void Tutorial_Control::MainQuestAccept_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    const int quest = Game().mainQuest->iQuestIndex;
    if (TextDataHolder::GetTextData_QuestInfo().Find(quest))
        Game().networkMain->QuestProcess(1, quest, 0, 0, true);
    else
        Log::Error("QuestTapCon MainQuestAccept_ConfirmRecive Error - _MQInfo Is Null : MainIndex {}", quest);
}
