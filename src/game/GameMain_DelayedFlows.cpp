/*
 * Puts short waits between a game event and the window or tracker that answers it. The Invoke
 * methods hand After a name, a delay and a lambda that calls the method of the same name, while
 * quest completion also goes through coroutines begun with Start. What to show is read when the
 * delayed step runs, not when it is requested, so the UI objects and the reward list must be valid
 * at that later moment.
 */
#include "boot/login/LoginUIMnanger.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/QuestUIContainer.h"
#include "ui/quests/QuestTapCon.h"

// --- The rewards of several missions are shown one after the other

void GameMain::InvokeAllMissionReward_ConfirmRecive() {
    After("AllMissionReward_ConfirmRecive", 0.1f, [this] { AllMissionReward_ConfirmRecive(); });
}
void GameMain::AllMissionReward_ConfirmRecive() {
    networkProcess->AllMissionReward_ConfirmRecive();
}
void GameMain::InvokeNextMissionReward() {
    After("NextMissionReward", 0.1f, [this] { NextMissionReward(); });
}
void GameMain::NextMissionReward() {
    // The list may be empty by the time the delay ends, and element 0 is read just below.
    if (networkProcess->iQuestRewardID.Empty()) return;
    UIManager_->ConfirmWin_Reward(
        networkProcess->iQuestRewardID[0], [this] { AllMissionReward_ConfirmRecive(); }, true);
}

// --- Completed quests, after their effects

static Ref<QuestTapCon> Tracker() {
    return Game().UIManager_->BaseScreenUI_->questTapCon;
}
void GameMain::MainQuestComplete(float Delay) {
    // Delay starts counting when the UI coroutine calls back, not at this call. It is captured by
    // value because the parameter is gone once this function returns.
    Start(UIManager_->AutuQuestCoroutineCheck(
        [this, Delay] { After("DeleyQuestComplete_New", Delay, [this] { DeleyQuestComplete_New(); }); }));
}
void GameMain::DeleyQuestComplete_New() {
    Tracker()->MainQuestComplete();
}
void GameMain::DeleySpecialQuestComplete_New(int QuestIndex) {
    Tracker()->QuestComplete(QuestIndex);
}
void GameMain::_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    Start(Co_DeleySpecialQuestComplete_New(QuestIndex, waitTime));
}
// Both parameters are taken by value, so they live in the coroutine's frame and are still valid
// after the wait.
Routine GameMain::Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    co_await Seconds(waitTime);
    DeleySpecialQuestComplete_New(QuestIndex);
}

// --- The character goes on offline

void GameMain::InvokeOpenOfflineSuccesMessage() {
    After("OpenOfflineSuccesMessage", 0.5f, [this] { OpenOfflineSuccesMessage(); });
}
void GameMain::OpenOfflineSuccesMessage() {
    // A UIManager_ that exists but is hidden does not count: the notice then goes to the login
    // screen, and if that is absent too, only the log hears of it. Both windows end in
    // DisConnect_ConfirmRecive.
    if (UIManager_ && UIManager_->Object().ActiveInHierarchy())
        UIManager_->ConfirmWin_OfflineMode_Alarm(
            enum_BtnType::OneBtn, [this](bool confirm, auto&&...) { DisConnect_ConfirmRecive(confirm); },
            GetTranslationFile("SYSTEM.START.OFFLINEMODE.STATE"), "", "");
    else if (LoginUIMnanger_)
        LoginUIMnanger_->Notice(0, GetAutoTranslate("GameMain.OpenOfflineSuccesMessage.11183.79", ""),
                                [this](bool confirm) { DisConnect_ConfirmRecive(confirm); });
    else
        Log::Error("offlineMode ConfirmWindow Error");
}
