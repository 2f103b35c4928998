#include "game/rules/QuestFlow.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "net/Requests.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/quests/QuestTapCon.h"

// --- The rewards of several missions are shown one after the other

void QuestFlow::InvokeAllMissionReward_ConfirmRecive() {
    Game().After("AllMissionReward_ConfirmRecive", 0.1f, [this] { AllMissionReward_ConfirmRecive(); });
}
void QuestFlow::AllMissionReward_ConfirmRecive() {
    Game().networkProcess->AllMissionReward_ConfirmRecive();
}
void QuestFlow::InvokeNextMissionReward() {
    Game().After("NextMissionReward", 0.1f, [this] { NextMissionReward(); });
}
void QuestFlow::NextMissionReward() {
    if (Game().networkProcess->iQuestRewardID.Empty()) return;
    Game().UIManager_->ConfirmWin_Reward(
        Game().networkProcess->iQuestRewardID[0], [this] { AllMissionReward_ConfirmRecive(); }, true);
}

// --- Completed quests, after their effects

static Ref<QuestTapCon> Tracker() {
    return Game().UIManager_->BaseScreenUI_->questTapCon;
}
// The player is being told or asked something about a quest, or the server is.
static bool IsTalkingOfQuests() {
    const Ref<UIManager>& windows = Game().UIManager_;
    return windows && (IsShown(windows->NpcTalkUIContainer_) || Requests::IsLocked(UILock::QuestProcess) ||
                       windows->IsUIConActive(enum_UICon::UICon_Confirm_QuestAccept) ||
                       windows->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
}
// Words about another quest come first, unless nobody reads them. The question follows a moment after the talk.
static void CompleteStoryAfter(QuestFlow& flow, int quest, float seconds, bool wasTalking = false) {
    Game().After("DeleyQuestComplete_New", seconds, [&flow, quest, wasTalking] {
        if (Game().mainQuest->iQuestIndex != quest) return; // it has been paid already
        const bool isTalking = IsTalkingOfQuests() && !Game().bautoQuest;
        if (isTalking || wasTalking)
            CompleteStoryAfter(flow, quest, 0.5f, isTalking);
        else
            flow.DeleyQuestComplete_New();
    });
}
void QuestFlow::MainQuestComplete(float Delay) {
    Game().Start(Game().UIManager_->AutuQuestCoroutineCheck(
        [this, Delay, quest = Game().mainQuest->iQuestIndex] { CompleteStoryAfter(*this, quest, Delay); }));
}
void QuestFlow::DeleyQuestComplete_New() {
    Tracker()->MainQuestComplete();
}
void QuestFlow::DeleySpecialQuestComplete_New(int QuestIndex) {
    Tracker()->QuestComplete(QuestIndex);
}
void QuestFlow::_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    Game().Start(Co_DeleySpecialQuestComplete_New(QuestIndex, waitTime));
}
Routine QuestFlow::Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
    co_await Seconds(waitTime);
    // Its closing words would take the place of what is being offered. The question follows a moment after the talk.
    while (IsTalkingOfQuests()) {
        co_await NextFrame();
        if (!IsTalkingOfQuests()) co_await Seconds(0.5f);
    }
    if (Game().UIManager_) DeleySpecialQuestComplete_New(QuestIndex);
}

// --- The character goes on offline

void QuestFlow::InvokeOpenOfflineSuccesMessage() {
    Game().After("OpenOfflineSuccesMessage", 0.5f, [this] { OpenOfflineSuccesMessage(); });
}
void QuestFlow::OpenOfflineSuccesMessage() {
    if (Game().UIManager_ && Game().UIManager_->Object().ActiveInHierarchy())
        Game().UIManager_->ConfirmWin_OfflineMode_Alarm(
            enum_BtnType::OneBtn, [](bool confirm, auto&&...) { Game().DisConnect_ConfirmRecive(confirm); },
            GameMain::GetTranslationFile("SYSTEM.START.OFFLINEMODE.STATE"), "", "");
    else if (Game().LoginUIMnanger_)
        Game().LoginUIMnanger_->Notice(0, GameMain::GetAutoTranslate("GameMain.OpenOfflineSuccesMessage.11183.79", ""),
                                       [](bool confirm) { Game().DisConnect_ConfirmRecive(confirm); });
    else
        Log::Error("offlineMode ConfirmWindow Error");
}
