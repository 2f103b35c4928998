/*
 * Decides when a quest whose goals are reached may end. GoalsReached takes the report and chooses
 * by the kind of quest and by what is on the screen. EndAfter then starts one waiting routine per
 * quest, and this hands the quest to the tracker's QuestComplete once no conversation or loading
 * screen is in the way. Forget stops that wait when the quest goes on by another path.
 */
#include "ui/quests/QuestEndings.h"

#include "engine/Routine.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/state/OwnState.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/tutorial/QuestLessons.h"

namespace {
struct EndingQuests {
    std::map<int, RunningRoutine> All; // by quest
};

Ref<QuestTapCon> TrackerOnScreen() {
    return MainScreen()->questTapCon;
}
bool IsOccupied() {
    return IsShown(UIManager::instance->NpcTalkUIContainer_) || LoadingUIManager::IsLoadingScreenPlaying();
}
Routine End(int quest, float delay) {
    if (quest == Game().mainQuest->iQuestIndex) co_await UIManager::instance->AutuQuestCoroutineCheck(nullptr);
    co_await Seconds(delay);
    co_await Until([] { return !IsOccupied(); });
    // Has to stay the last step: QuestComplete leads to Forget, which stops this very routine.
    TrackerOnScreen()->QuestComplete(quest);
}
void EndAfter(int quest, float delay) {
    // The first use of a quest's index creates an empty entry. While a routine runs for it,
    // further reports are ignored, so they neither restart the delay nor end the quest twice.
    RunningRoutine& ending = OwnState<EndingQuests>().All[quest];
    if (!ending.IsRunning()) UIManager::instance->Start(ending, End(quest, delay));
}
} // namespace

void QuestEndings::MainQuestComplete(float Delay) {
    EndAfter(Game().mainQuest->iQuestIndex, Delay);
}
void QuestEndings::_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    EndAfter(QuestIndex, waitTime);
}
void QuestEndings::Forget(int QuestIndex) {
    UIManager::instance->Stop(OwnState<EndingQuests>().All[QuestIndex]);
}

void QuestEndings::Complete(const _TextData_QuestInfo_New& quest, float waitTime) {
    // Only a hunt keeps the delay. From GoalsReached that is 1.5 seconds, while other quests get 0
    // and wait only for the screen to be free.
    _DeleySpecialQuestComplete_New(quest.iQuest_Index, quest.IsHunt() ? waitTime : 0);
}

// --- All kinds of quests

// A draw is open. It goes on with the main quest when it closes; other quests wait in the tracker.
static void WaitForDraw(int quest, QuestType_New held) {
    if (held == QuestType_New::Main) {
        Game()._bQuestComplete = true;
    } else if (held != QuestType_New::Null) {
        TrackerOnScreen()->ReachGoals(quest);
        News::Tell(Refresh::QuestStages);
    }
}
static void CloseDoneWindows() {
    UIManager& windows = *UIManager::instance;
    if (IsShown(MainScreen()->MenuCon)) return MainScreen()->Click_MainMenu();
    // The question whether to accept another quest stays open, since closing all windows would
    // take the player's choice away.
    const bool isAnotherOffered = windows.IsUIConActive(enum_UICon::UICon_Confirm_QuestAccept);
    if (!isAnotherOffered) windows.AllUIClose(false);
}
void QuestEndings::GoalsReached(const _TextData_QuestInfo_New& quest, QuestType_New held) {
    constexpr float Pause = 1.5f;
    UIManager& windows = *UIManager::instance;
    // Checked before anything else, so that neither the ending nor CloseDoneWindows disturbs the
    // draw.
    if (windows.IsUIConActive(enum_UICon::UICon_Gacha)) return WaitForDraw(quest.iQuest_Index, held);
    switch (held) {
    case QuestType_New::Sub:
    case QuestType_New::Special: Complete(quest, Pause); break;
    case QuestType_New::Main:
        if (quest.IsHunt())
            MainQuestComplete(Pause);
        else
            TrackerOnScreen()->MainQuestAutQuestCheking();
        break;
    // A quest that the player doesn't hold leaves at once, so no arrow is cleared and no window
    // closed for it.
    default: return;
    }
    windows.ClearDirectionArrowOf(quest.iQuest_Index);
    CloseDoneWindows();
    QuestLessons::GoalsReached();
}
