#include "ui/quests/QuestEndings.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/LootFirst.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/quests/QuestDots.h"
#include "ui/quests/QuestTalk.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/tutorial/QuestLessons.h"
#include "world/QuestPrey.h"
#include "world/auto/AutoPlay.h"

static Ref<QuestTapCon> TrackerOnScreen() {
    return Game().UIManager_->BaseScreenUI_->questTapCon;
}
static bool IsPresentQuest(int quest) {
    return Game().mainQuest->iQuestIndex == quest; // false once its reward has been taken
}
// Waits until the player is idle. While quests run automatically he isn't asked, so only a loading screen counts.
static Routine AwaitPlayer(int quest) {
    if (!IsPresentQuest(quest)) co_return;
    QuestEndings::EndHunt(quest);
    co_await QuestTalk::UntilIdle([quest] { return IsPresentQuest(quest) && !Game().bautoQuest; });
    while (IsPresentQuest(quest) && LoadingUIManager::IsLoadingScreenPlaying()) co_await NextFrame();
}
static void DeleyQuestComplete_New() { // ends the main quest at once
    TrackerOnScreen()->MainQuestComplete();
}
// If the player fights by hand, the quest waits until he has picked up what the monsters left.
static Routine EndMainQuest(int quest, float delay) {
    co_await Game().UIManager_->AutuQuestCoroutineCheck(nullptr);
    co_await Seconds(delay);
    co_await AwaitPlayer(quest);
    if (IsPresentQuest(quest) && !AutoPlay::IsOn()) {
        const auto isLootTaken = std::make_shared<bool>(false);
        AfterLoot([isLootTaken] { *isLootTaken = true; });
        const auto isOver = [isLootTaken] { return *isLootTaken || !MainScreen(); };
        co_await Until(isOver);
        co_await AwaitPlayer(quest);
    }
    if (IsPresentQuest(quest) && MainScreen()) DeleyQuestComplete_New();
}
static RunningRoutine mainQuestEnding;

void QuestEndings::MainQuestComplete(float Delay) {
    ForgetMainQuest();
    Game().Start(mainQuestEnding, EndMainQuest(Game().mainQuest->iQuestIndex, Delay));
}
void QuestEndings::ForgetMainQuest() {
    Game().Stop(mainQuestEnding);
}
// Ends automatic hunting for this quest, unless the main quest needs monsters on the same map.
void QuestEndings::EndHunt(int QuestIndex) {
    if (Game().bautoQuest || !MainScreen()) return;
    const _TextData_QuestInfo_New* story = TextDataHolder::GetTextData_QuestInfo().HuntOfStory();
    if (!story || story->iQuest_Index == QuestIndex || story->iQuest_GoalLocationMapIDX != Game().MyMapIndex ||
        IsFoughtByHand(*story))
        MainScreen()->EndHuntForQuest();
}

// --- Side quests and the special quest

// While the character hunts automatically, the player isn't asked about the end of a side quest. The tracker shows it
// as done, and a press on it takes the reward.
static bool HuntsOn() {
    return AutoPlay::IsOn() && !Game().bautoQuest;
}
static bool WaitsForReward(int quest) {
    return QuestDots::Rewarded(QuestTapCon::FindRegistQuestType(quest)).Contains(quest);
}
static void ShowAsDone(int quest) {
    TrackerOnScreen()->ReachGoals(quest);
    TrackerOnScreen()->Update_QuestCon();
    News::Tell(Refresh::QuestStages);
}
static bool IsStillDue(int quest) { // he may have taken the reward already by a press
    return MainScreen() && WaitsForReward(quest);
}

static Wait EndOfHunt() {
    return Until([] { return !HuntsOn(); });
}

static Routine Co_DeleySpecialQuestComplete_New(int quest, float waitTime) {
    co_await Seconds(waitTime);
    QuestEndings::EndHunt(quest);
    ShowAsDone(quest);
    if (HuntsOn()) co_await EndOfHunt();
    if (!IsStillDue(quest)) co_return;
    QuestTalk::OnceIdle([quest] { return IsStillDue(quest); }, [quest] { TrackerOnScreen()->QuestComplete(quest); });
}
void QuestEndings::_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    Game().Start(Co_DeleySpecialQuestComplete_New(QuestIndex, waitTime));
}

static Routine EndAfterTalk(int quest) {
    co_await NextFrame(); // within this frame the closing words would replace the conversation that is open now
    QuestEndings::EndHunt(quest);
    if (HuntsOn()) {
        ShowAsDone(quest);
        co_await EndOfHunt();
        if (!IsStillDue(quest)) co_return;
    }
    // Presses aren't waited for: the last one has ended the quest.
    while (QuestTalk::IsPlayerBusy()) {
        co_await Until([] { return !QuestTalk::IsPlayerBusy(); });
        co_await Seconds(0.5f); // another window may follow
    }
    if (Game().UIManager_) TrackerOnScreen()->QuestComplete(quest);
}
void QuestEndings::DeleySpecialQuestComplete_New(int QuestIndex) {
    Game().Start(EndAfterTalk(QuestIndex));
}

void QuestEndings::Complete(const _TextData_QuestInfo_New& quest, float waitTime) {
    if (quest.IsHunt())
        _DeleySpecialQuestComplete_New(quest.iQuest_Index, waitTime);
    else
        DeleySpecialQuestComplete_New(quest.iQuest_Index);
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
// After a hunt, windows stay open if the player is reading.
static void CloseDoneWindows(const _TextData_QuestInfo_New& quest) {
    UIManager& windows = *UIManager::instance;
    if ((Game().bautoQuest || quest.IsHunt()) && windows.IsPlayerReading())
        return Log::Info("The quest waits for who reads");
    if (IsShown(MainScreen()->MenuCon)) return MainScreen()->Click_MainMenu();
    const bool isAnotherOffered = windows.IsUIConActive(enum_UICon::UICon_Confirm_QuestAccept);
    if (!isAnotherOffered) windows.AllUIClose(false);
}
void QuestEndings::GoalsReached(const _TextData_QuestInfo_New& quest, QuestType_New held) {
    constexpr float Pause = 1.5f;
    UIManager& windows = *UIManager::instance;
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
    default: return;
    }
    windows.ClearDirectionArrowOf(quest.iQuest_Index);
    CloseDoneWindows(quest);
    QuestLessons::GoalsReached();
}
