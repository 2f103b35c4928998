#include "ui/quests/QuestEndings.h"

#include "engine/ui/ShowPart.h"
#include "game/records/Quests.h"
#include "net/Requests.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestingAlone.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestTapCon.h"

static Ref<QuestTapCon> Tracker() {
    return Game().UIManager_->BaseScreenUI_->questTapCon;
}
// The player reads in a window, is being told or asked something about a quest, or the server is, or he is on his way
// to another place.
static bool IsPlayerBusy() {
    const Ref<UIManager>& windows = Game().UIManager_;
    if (LoadingUIManager::IsLoadingScreenPlaying()) return true;
    return windows && (IsShown(windows->NpcTalkUIContainer_) || Requests::IsLocked(UILock::QuestProcess) ||
                       windows->IsUIConActive(enum_UICon::UICon_Confirm_QuestAccept) ||
                       windows->IsUIConActive(enum_UICon::UICon_Confirm_Reward) || windows->IsPlayerReading());
}
// Words about another quest come first, unless nobody reads them. The question follows a moment after the talk, and
// whoever fights by hand takes his loot before.
static void CompleteStoryAfter(int quest, float seconds, bool wasTalking = false, bool tookLoot = false) {
    Game().After("DeleyQuestComplete_New", seconds, [quest, wasTalking, tookLoot] {
        if (Game().mainQuest->iQuestIndex != quest) return; // it has been paid already
        const bool isTalking = LoadingUIManager::IsLoadingScreenPlaying() || (IsPlayerBusy() && !Game().bautoQuest);
        if (isTalking || wasTalking)
            CompleteStoryAfter(quest, 0.5f, isTalking, tookLoot);
        else if (!tookLoot && !IsHuntingAlone())
            AfterLoot([quest] { CompleteStoryAfter(quest, 0, false, true); });
        else
            QuestEndings::DeleyQuestComplete_New();
    });
}
void QuestEndings::MainQuestComplete(float Delay) {
    Game().Start(Game().UIManager_->AutuQuestCoroutineCheck(
        [Delay, quest = Game().mainQuest->iQuestIndex] { CompleteStoryAfter(quest, Delay); }));
}
void QuestEndings::DeleyQuestComplete_New() {
    Tracker()->MainQuestComplete();
}
void QuestEndings::DeleySpecialQuestComplete_New(int QuestIndex) {
    Tracker()->QuestComplete(QuestIndex);
}
void QuestEndings::_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    Game().Start(Co_DeleySpecialQuestComplete_New(QuestIndex, waitTime));
}
Routine QuestEndings::Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    co_await Seconds(waitTime);
    // Its closing words would take the place of what is being offered. The question follows a moment after the talk.
    while (IsPlayerBusy()) {
        co_await NextFrame();
        if (!IsPlayerBusy()) co_await Seconds(0.5f);
    }
    if (Game().UIManager_) DeleySpecialQuestComplete_New(QuestIndex);
}
