#include "ui/quests/QuestEndings.h"

#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/LootFirst.h"
#include "ui/hud/QuestingAlone.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/quests/QuestDots.h"
#include "ui/quests/QuestTalk.h"
#include "ui/quests/QuestTapCon.h"
#include "world/QuestPrey.h"

static Ref<QuestTapCon> TrackerOnScreen() {
    return Game().UIManager_->BaseScreenUI_->questTapCon;
}
// True while the player is busy with something else, is pressing something or moves the mouse. While quests run
// automatically he isn't asked.
static bool MustWait(QuestTalk::Hand& hand) {
    const bool isBusy = QuestTalk::IsPlayerBusy() || QuestTalk::IsPlayerPressing() || hand.IsReaching();
    return LoadingUIManager::IsLoadingScreenPlaying() || (isBusy && !Game().bautoQuest);
}
// Calls `then` after some seconds, unless the reward of the quest has been taken meanwhile.
static void WhileItRuns(int quest, float seconds, std::function<void()> then) {
    Game().After("DeleyQuestComplete_New", seconds, [quest, then = std::move(then)] {
        if (Game().mainQuest->iQuestIndex == quest) then();
    });
}
static void OnceNobodyTalks(int quest, float seconds, std::function<void()> then, QuestTalk::Hand hand = {});
// After the player was busy, this waits another moment before it goes on.
static void WaitForPlayer(int quest, std::function<void()> then, QuestTalk::Hand hand) {
    constexpr float Moment = 0.5f;
    WhileItRuns(quest, Moment, [quest, then = std::move(then), hand]() mutable {
        if (MustWait(hand))
            WaitForPlayer(quest, then, hand);
        else
            OnceNobodyTalks(quest, Moment, then, hand);
    });
}
static void OnceNobodyTalks(int quest, float seconds, std::function<void()> then, QuestTalk::Hand hand) {
    WhileItRuns(quest, seconds, [quest, then = std::move(then), hand]() mutable {
        QuestEndings::EndHunt(quest);
        if (MustWait(hand))
            WaitForPlayer(quest, then, hand);
        else
            then();
    });
}

// If the player fights by hand, the quest waits until he has picked up what the monsters left.
void QuestEndings::MainQuestComplete(float Delay) {
    const int quest = Game().mainQuest->iQuestIndex;
    const auto complete = [quest] {
        if (IsHuntingAlone()) return DeleyQuestComplete_New();
        AfterLoot([quest] { OnceNobodyTalks(quest, 0, DeleyQuestComplete_New); });
    };
    Game().Start(Game().UIManager_->AutuQuestCoroutineCheck(
        [Delay, quest, complete] { OnceNobodyTalks(quest, Delay, complete); }));
}
// Ends automatic hunting for this quest, unless the main quest needs monsters on the same map.
void QuestEndings::EndHunt(int QuestIndex) {
    if (Game().bautoQuest || !MainScreen()) return;
    const _TextData_QuestInfo_New* story = TextDataHolder::GetTextData_QuestInfo().HuntOfStory();
    if (!story || story->iQuest_Index == QuestIndex || story->iQuest_GoalLocationMapIDX != Game().MyMapIndex ||
        IsFoughtByHand(*story))
        MainScreen()->EndHuntForQuest();
}
void QuestEndings::DeleyQuestComplete_New() {
    TrackerOnScreen()->MainQuestComplete();
}
void QuestEndings::DeleySpecialQuestComplete_New(int QuestIndex) {
    TrackerOnScreen()->QuestComplete(QuestIndex);
}
void QuestEndings::_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    Game().Start(Co_DeleySpecialQuestComplete_New(QuestIndex, waitTime));
}
// While the character hunts automatically, the player isn't asked about the end of a side quest. The tracker shows it
// as done, and a press on it takes the reward.
static bool HuntsOn() {
    return IsHuntingAlone() && !Game().bautoQuest;
}
static bool WaitsForReward(int quest) {
    return QuestDots::Rewarded(QuestTapCon::FindRegistQuestType(quest)).Contains(quest);
}
static void ShowAsDone(int quest) {
    TrackerOnScreen()->ReachGoals(quest);
    TrackerOnScreen()->Update_QuestCon();
    QuestDots::QuestsChanged();
}
Routine QuestEndings::Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    co_await Seconds(waitTime);
    EndHunt(QuestIndex);
    const bool wasFoughtFor = waitTime > 0;
    // he may have taken the reward already by a press
    const auto isMeant = [QuestIndex] { return MainScreen() && WaitsForReward(QuestIndex); };
    if (wasFoughtFor || HuntsOn()) ShowAsDone(QuestIndex);
    if (HuntsOn()) {
        co_await Until([] { return !HuntsOn(); });
        if (!isMeant()) co_return;
    }
    if (wasFoughtFor)
        co_return QuestTalk::OnceIdle(isMeant, [QuestIndex] { DeleySpecialQuestComplete_New(QuestIndex); });
    // The player has asked for the end of this quest himself, but its closing words would replace the conversation that
    // is open now. So they follow a moment later.
    while (QuestTalk::IsPlayerBusy()) {
        co_await NextFrame();
        if (!QuestTalk::IsPlayerBusy()) co_await Seconds(0.5f);
    }
    if (Game().UIManager_) DeleySpecialQuestComplete_New(QuestIndex);
}
