/*
 * Opens a reward window and, if ClosesByItself says so, counts down on its button. The end of the
 * countdown calls Finish, just as a press on the button does, so a derived window needs only one
 * way out.
 */
#include "ui/rewards/RewardPopup.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"

void RewardPopup::PlayFanfare() {
    if (GameMain::Instance) Play_Sound("EFF_Sound_Quest_Reward");
}
void RewardPopup::Open() {
    UICon::Open();
    // An earlier countdown may still run when the window is opened again; two at once would both
    // lower countdownTime.
    Stop(countdownCoroutine);
    if (ClosesByItself()) Start(countdownCoroutine, StartCountdown());
}

// False while a talk, another dialog or the loading screen hides the window.
static bool IsSeen(const RewardPopup& window) {
    if (LoadingUIManager::instance && LoadingUIManager::IsLoadingProgressShown()) return false;
    const Ref<CanvasGroup> group = window.GetComponent<CanvasGroup>();
    return !IsShown(UIManager::instance->NpcTalkUIContainer_) && (!group || group->Alpha() > 0);
}
Routine RewardPopup::StartCountdown() {
    countdownTime = 5;
    while (true) {
        ShowTimeLeft();
        // Checked after writing, so the button shows 5, 4, 3, 2, 1 and finally 0.
        if (countdownTime <= 0) break;
        co_await Seconds(1);
        // A second in which the window is hidden is waited for but not counted.
        if (IsSeen(*this)) countdownTime -= 1;
    }
    Finish();
}
void RewardPopup::ShowTimeLeft() {
    CountDown::Write(
        Text_Countdown, static_cast<int64_t>(countdownTime),
        fmt::format("{}({})", Words("UI.CONFIRM.REWARD.DOWNTIME"), TimeLeftText(countdownTime, TimeForm::InWords)));
}
