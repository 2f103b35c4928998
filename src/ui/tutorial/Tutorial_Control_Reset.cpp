// When the player doesn't go on, the tutorial offers to begin its quest anew.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/Log.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

namespace {
Ref<UICon> Question() {
    return UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_Type1);
}
void MoveQuestion(enum_SortingLayer layer) {
    if (const auto question = Question())
        question->Object().SetParent(UIManager::instance->UIParent[ToInt(layer)], Keep::Local);
}

// What shows that the player does something, be it only that he walks or points at things.
struct Signs {
    int LastPress;
    Vector2 Mouse;
    Int3 Place;
    bool operator==(const Signs&) const = default;
    static Signs Now() {
        return {UIManager::instance->iLastClickTime, Input::MousePosition(),
                OwnCharacter() ? OwnCharacter()->finaltilexy : Int3()};
    }
};

bool CanPressBeside(const TutorialEditor& tutorial) {
    return std::ranges::any_of(Pointer::Targets(), [&](const Pointer::Target& target) {
        return !target.Object->IsChildOf(tutorial.Object());
    });
}
// Interrupts automatic hunting while the player should press something.
void HoldUpHunt(const TutorialInfo& step) {
    constexpr float UntilNextLook = 1.5f; // seconds
    const bool asksToPress =
        !step.IsFree && step.tutorialType != TutorialType::공격 && step.tutorialType != TutorialType::이동;
    if (asksToPress && !Game().bautoQuest && Game().autoPlay) Game().autoPlay->Rest(UntilNextLook);
}
} // namespace

// Whether the player reads or answers something, from which he can go on by himself.
bool Tutorial_Control::IsOccupied() const {
    UIManager& windows = *UIManager::instance;
    if (IsShown(windows.NpcTalkUIContainer_) || Game()._bCamera_Action) return true;
    return (windows.HasOpenWindow() || IsShown(windows.BaseScreenUI_->MenuCon)) && CanPressBeside(*tutorialEditor);
}

bool Tutorial_Control::HasShutIn() const {
    if (!tutorialEditor->CoversScreen() || Requests::IsLocked() || Game()._bCamera_Action ||
        LoadingUIManager::IsLoadingScreenPlaying())
        return false;
    const Ref<SceneObject> control = lifted.Control();
    const bool isWithinReach = control && control->ActiveInHierarchy() && Pointer::Reaches(*control);
    return !isWithinReach && !CanPressBeside(*tutorialEditor);
}
// Helps a player who can't press anything, since the step's button has disappeared or is covered. It closes all windows
// and sets the step up once more. If that happens again in the same step, the tutorial ends.
void Tutorial_Control::FindWayOut() {
    const int order = iSaveOrder;
    if (!tutorialInfo.Has(order)) return;
    if (order == iLostOrder) return CurTutorialExit();
    iLostOrder = order;
    StopWatchdog();
    Lower();
    PutBack(StepAt(order));
    ResetStep(StepAt(order));
    UIManager::instance->AllUIClose(false);
    TypeSetting(order);
}

void Tutorial_Control::StopWatchdog() {
    Stop(TutorialDelayError);
    TutorialDelayError = nullptr;
}
void Tutorial_Control::RestartWatchdog() {
    StopWatchdog();
    Start(TutorialDelayError, Watch());
}
// The end of a step stops this very routine. So whatever ends one waits until Schedule calls it, once the routine is
// over.
Routine Tutorial_Control::Watch() {
    constexpr int Patience = 120; // seconds in which the player does nothing at all: he may be reading
    constexpr int WayPatience = 10, ShutInPatience = 3;
    int shutIn = 0;
    Signs before = Signs::Now();
    for (int waited = 0; waited < Patience; ++waited) {
        co_await Seconds(1);
        if (!tutorialInfo.Has(iSaveOrder)) co_return;
        const TutorialInfo& step = StepAt(iSaveOrder);
        if (tutorialEditor->CoversScreen()) HoldUpHunt(step);
        // The player doesn't warp after all, so the step ends.
        if (waited >= WayPatience && step.tutorialType == TutorialType::워프 && !IsAsked(step)) {
            Schedule(0, [this] { TutorialExit(iSaveOrder); });
            co_return;
        }
        shutIn = HasShutIn() ? shutIn + 1 : 0;
        if (shutIn == ShutInPatience) {
            Schedule(0, [this] { FindWayOut(); });
            co_return;
        }
        const Signs now = Signs::Now();
        if (now != before || IsOccupied()) waited = 0;
        before = now;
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
    const bool isOrdered = tutorialEditor->IsOrdered();
    CurTutorialExit();
    windows.BaseScreenUI_->MenuActive(false);
    windows.AllUIClose(false);
    if (isOrdered) return tutorialEditor->LeadThrough(QuestIndex);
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
        RestartWatchdog();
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
