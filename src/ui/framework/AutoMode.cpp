/*
 * Runs a loop of asking, sending, waiting and pausing as a routine of the owner. Stop sets a flag
 * that Run heeds, while Abort ends the routine from outside; both lead to Finish, which calls
 * Ended.
 */
#include "ui/framework/AutoMode.h"

#include "game/GameScreen.h"
#include "net/Requests.h"

void AutoMode::Start(Component& newOwner, Steps newSteps) {
    if (IsRunning()) return;
    owner = &newOwner;
    steps = std::move(newSteps);
    isStopping = false;
    newOwner.Start(running, Run());
}

void AutoMode::Stop() {
    if (IsRunning()) isStopping = true;
}

void AutoMode::Abort() {
    if (!IsRunning()) return;
    owner->Stop(running);
    Finish();
}

void AutoMode::Finish() {
    // Cleared first, so that Ended no longer finds the mode running.
    running = nullptr;
    if (steps.Ended) steps.Ended();
}

Routine AutoMode::Run() {
    for (bool isFirst = true; !isStopping; isFirst = false) {
        const Verdict next = isFirst && steps.AsksLater ? GoOn() : steps.Next();
        if (!next.GoesOn) {
            if (!next.Toast.empty()) GameScreen::Toast(next.Toast, next.IsGood);
            break;
        }
        end.reset();
        Requests::Ask(*owner, steps.Send, [this](RequestEnd how) {
            end = how;
            if (how != RequestEnd::Answered) isStopping = true;
        });
        co_await Until([this] { return end.has_value(); });
        // After Stop or a failed request the pause is cut short, unless ShowsLast is set and the
        // request was answered.
        const auto isPause = [this] { return !isStopping || (steps.ShowsLast && end == RequestEnd::Answered); };
        for (float time = 0; time < steps.Pause && isPause(); time += Clock::FrameTime()) co_await NextFrame();
    }
    Finish();
}
