/*
 * Lets other code go on only after reward windows and talks are over. AfterReward starts a routine
 * on the UIManager that looks each frame whether the reward window has opened and then whether it
 * has closed, before it calls back. UntilTalksEnd is awaited by the caller's own routine instead.
 */
#include "ui/rewards/AfterReward.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/framework/UIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"

static Routine WaitForReward(Callback<void()> next) {
    constexpr float MostSeconds = 2; // how long to wait until the window with the reward has opened
    const auto isOpen = [] { return UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Reward); };
    float waited = 0;
    while (!isOpen() && waited < MostSeconds) {
        // the show of a draw comes first, and its time doesn't count
        const bool isDrawing = UIManager::instance->IsUIConActive(enum_UICon::UICon_Gacha);
        if (!isDrawing) waited += Clock::FrameTime();
        co_await NextFrame();
    }
    while (isOpen()) co_await NextFrame();
    // The game may have ended during the wait; the callback is then dropped.
    if (GameMain::Instance) next();
}

void AfterReward(Callback<void()> next) {
    UIManager::instance->Start(WaitForReward(std::move(next)));
}

Routine UntilTalksEnd() {
    constexpr float UntilNextBegins = 0.5f;
    const auto isOpen = [] {
        return IsShown(UIManager::instance->NpcTalkUIContainer_) ||
               UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Reward);
    };
    // After each closing it waits another half second and looks again. A reward that opens 0.3
    // seconds after a talk, and is still open then, is waited for as well.
    for (co_await Seconds(UntilNextBegins); isOpen(); co_await Seconds(UntilNextBegins))
        co_await Until([isOpen] { return !isOpen(); });
}
