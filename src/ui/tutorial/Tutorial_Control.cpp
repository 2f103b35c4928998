#include "ui/tutorial/Tutorial_Control.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "map/MapObject.h"
#include "protocol/KnownNumbers.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/UICon_Confirm_TutorialClear.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Tutorial_Control, Component, FIELDS(QuestIndex), ACTIONS())

using enum TutorialType;

static TutorialJobType OwnJob() {
    const Ref<PC> me = OwnCharacter();
    return static_cast<TutorialJobType>(me ? ToInt(me->Job()) : 0);
}

void Tutorial_Control::Created() {
    tutorialEditor = Object().GetComponentInParent<TutorialEditor>();
    tutorialInfo = Object().GetComponentsInChildren<TutorialInfo>(true);
}

void Tutorial_Control::Begin(int order) {
    tutorialEditor->bTutorialClear = false;
    TutorialCheck = false;
    isStepDone = false;
    soughtAgain = -1;
    TutorialClearCheck();
    TypeSetting(order);
}
void Tutorial_Control::TutorialClearCheck() {
    Stop(corou_ClearCheck);
    Start(corou_ClearCheck, WaitForQuest());
}
Routine Tutorial_Control::WaitForQuest() {
    constexpr float Pause = 0.02f;
    do {
        co_await Seconds(Pause);
        if (bCurTutorilExit()) co_return; // the run has ended before the quest
    } while (!tutorialEditor->bTutorialClear);
    Log::Info("CurTutorialExit 들어옴");
    CurTutorialExit();
}

// --- Setting a step up

void Tutorial_Control::TypeSetting(int order) {
    CancelSearch(); // for the step before, which something else may have ended
    iFindIndex = 0;
    isMeant = nullptr;
    tutorialEditor->TutorialBG();
    iSaveOrder = order;
    if (!tutorialInfo.Has(order)) return;
    UIManager& windows = *UIManager::instance;
    const int first = StepAt(0).bUseQuestAccept ? 1 : 0; // the step after the quest's offer, if there is one
    if (order == first) windows.AllUIClose(false);       // begins on a clean screen
    // The last lesson isn't given on the tutorial's own map.
    if (QuestIndex == TextDataHolder::GetTextData_QuestInfo().iTutorialClear && Game().MyMapIndex == KnownMap::Tutorial)
        return EndRun();
    if (TutorialCheck) return;

    TutorialInfo& step = StepAt(order);
    iFindIndex = step.JobTypeAndItemIndex(OwnJob());
    if (ToInt(step.talkPosType) > ToInt(TalkPosType::우측중단)) // a side that isn't known
        step.talkPosType = TalkPosType::좌측중단;
    if (step.tutorialType == 공격) windows.ClearDirectionArrow();
    // Loaded now, so that a step about an item needn't wait.
    if (!windows.dic_UICon.Contains(enum_UICon::UICon_Item_Detail))
        windows.UIOpen_DetailItem(nullptr, enum_UICon_Item_DetailOpenType::BaseInfo);
    if (step.tutorialType != 이동 && step.tutorialType != 공격 && step.tutorialType != 완료)
        tutorialEditor->FakeBlock(true);
    if (step.tutorialType == 토글 && step.FindName == "Toggle_Auto" && windows.BaseScreenUI_->Toggle_Auto->IsOn()) {
        Log::Info("자준경 켜져있어서 넘어감");
        return NextTutorial(order);
    }
    Log::Info("Tutorial Menu : {} / {}", QuestIndex, order);
    if (step.Parent_UICon == enum_UICon::UICon_Max)
        Schedule(0.1f, [this] { GroupFind(); });
    else
        Start(ParentUIConSetCo, GroupFindCo(step.Parent_UICon));
}

// --- Leading through it

void Tutorial_Control::TutorialProcess() {
    tempGo = nullptr;
    Game().tutorialData->iTutorialSubIndex = iSaveOrder;
    RestartWatchdog(IsAboutDialog() ? 0 : Patience); // once such a dialog has closed, nothing is left to be pressed
    MapObject::ShowTutorialProp(Present().MapProp);
    (this->*RulesOf(Present()).Show)();
}

void Tutorial_Control::Click() {
    action = [self = Ref(this), order = iSaveOrder] {
        if (self) self->TutorialExit(order);
    };
    if (const auto bubble = UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_MiniChat))
        bubble->Object().SetAsLastSibling();
    (this->*RulesOf(Present()).Wait)();
}

// --- Its end

void Tutorial_Control::InvokeTutorExit() {
    tutorialEditor->SilbingSetting();
    NextTutorial();
}

void Tutorial_Control::TutorialExit(int order) {
    if (TutorialCheck) return; // pressed or reported after the run was over
    iSaveOrder = order;
    isStepDone = true;
    if (Present().Parent_UICon == enum_UICon::UICon_Mapae) {
        const auto tablets = Visible<UICon_Mapae>(enum_UICon::UICon_Mapae);
        if (tablets && tablets->InfoCon && tablets->InfoCon->isAutoEquipActivating()) return;
    }
    Lower();
    Close();
}
void Tutorial_Control::TutorialObjectCheck(int order) {
    const TutorialInfo& step = StepAt(order);
    if (step.tutorialType == 이동) return;
    if (step.button_Parant && tempGo)
        Lower();
    else
        NextTutorial(order);
}

void Tutorial_Control::ResetStep(TutorialInfo& step) {
    MapObject::ShowTutorialProp("");
    iFindIndex = 0;
    tutorialEditor->FakeBlock(false);
    tutorialEditor->NPCTalkOff(step);
    tutorialEditor->RemoveEffectButton();
    tutorialEditor->RemoveMoveEffect();
    tutorialEditor->EndDrag();
}

void Tutorial_Control::Close() {
    StopWatchdog();
    PutBack(Present());
    ResetStep(Present());
    NextTutorial();
}

void Tutorial_Control::NextTutorial(int order) {
    // The player has gone on while he was being asked whether to begin anew.
    const auto question = Visible<UICon>(enum_UICon::UICon_Confirm_Type1);
    const bool bResetCancel = iResetOrder && question;
    if (bResetCancel) question->Close(); // which starts the watchdog again
    StopWatchdog();
    Lower();
    iSaveOrder = order;
    Game().tutorialData->iTutorialSubIndex = order + 1;
    if (tutorialInfo.Has(order + 1))
        TypeSetting(order + 1);
    else
        Finish();
}

// --- The end of the run

void Tutorial_Control::StopLeading() {
    CancelSearch();
    TutorialCheck = true;
    if (tutorialInfo.Has(iSaveOrder))
        tutorialEditor->EndDim(Present());
    else // the rest of the steps was skipped
        tutorialEditor->TutorialBGOff();
    Game().SetTutorial();
}

void Tutorial_Control::Finish() {
    StopLeading();
    if (!tutorialInfo.Has(iSaveOrder)) iSaveOrder = -1;
    tutorialEditor->ReceiveQueset();
    if (QuestIndex != TextDataHolder::GetTextData_QuestInfo().iTutorialClear) return;
    // That was the last tutorial. Its end is only celebrated once, and not for who has come back and had nothing left
    // to learn.
    if (isStepDone && Preferences().GetInt(UICon_Confirm_TutorialClear::SeenKey) == 0)
        tutorialEditor->InvokeTutorialClaer();
    else
        Game()._bTutorialClear = true;
}

void Tutorial_Control::EndRun() {
    StopWatchdog();
    MapObject::ShowTutorialProp("");
    tutorialEditor->FakeBlock(false);
    StopLeading();
    iSaveOrder = -1;
    action = nullptr;
    Lower();
    tutorialEditor->NPCTalkDie();
}

void Tutorial_Control::CancelSearch() {
    CancelDelayed(NextPart);
    CancelDelayed("WatchWay");
    Stop(ParentUIConSetCo);
}

void Tutorial_Control::CurTutorialExit() {
    StopWatchdog();
    if (bCurTutorilExit()) return;
    if (!tutorialInfo.Has(iSaveOrder)) return EndRun();
    TutorialInfo& step = StepAt(iSaveOrder);
    if (step.tutorialType != 이동) {
        if (!step.button_Parant || !tempGo) return EndRun();
        Lower();
    }
    PutBack(step);
    ResetStep(step);
    Log::Info("CurTutorialExit 종료됨");
    EndRun();
}
