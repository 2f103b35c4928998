#include "ui/framework/AutoMode.h"

#include "game/GameScreen.h"
#include "net/Requests.h"

void AutoMode::Start(Component& newOwner, Steps newSteps) {
    if (IsRunning()) return;
    owner = &newOwner;
    steps = std::move(newSteps);
    isWaiting = isStopping = false;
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
    running = nullptr;
    isWaiting = false;
    if (steps.Ended) steps.Ended();
}

Routine AutoMode::Run() {
    while (!isStopping) {
        Verdict next = steps.Next();
        if (!next.GoesOn) {
            if (!next.Toast.empty()) GameScreen::Toast(next.Toast, next.IsGood);
            break;
        }
        isWaiting = true;
        Requests::Ask(*owner, steps.Send, [this](RequestEnd how) {
            isWaiting = false;
            isAnswered = how == RequestEnd::Answered;
            if (!isAnswered) isStopping = true;
        });
        co_await Until([this] { return !isWaiting; });
        const auto isPause = [this] { return !isStopping || (steps.ShowsLast && isAnswered); };
        for (float time = 0; time < steps.Pause && isPause(); time += Clock::FrameTime()) co_await NextFrame();
    }
    Finish();
}
