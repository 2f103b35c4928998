// Repeats a request by itself: asks whether to go on, sends one, waits for its answer and for the effect that shows it,
// and asks again. Windows keep one as a member.
//
//     enchanting.Start(*this, {
//         .Next = [this] { return HasMaterial() ? AutoMode::GoOn() : AutoMode::End(notEnough); },
//         .Send = [this] { SendEnchant(slot); },
//         .Pause = 0.5f,
//         .Ended = [this] { ShowAutoButton(false); }});
//     enchanting.Stop();                 the stop button: what is under way still ends as it does
#pragma once

#include "engine/Component.h"

class AutoMode {
public:
    struct Verdict {
        bool GoesOn;
        std::string Toast; // shown at the end; empty for none
        bool IsGood = false;
    };
    static Verdict GoOn() { return {true, {}}; }
    static Verdict End(std::string toast = {}, bool isGood = false) { return {false, std::move(toast), isGood}; }

    struct Steps {
        std::function<Verdict()> Next; // before each request: cost, limit, goal
        std::function<void()> Send;    // one that is refused or gets no answer ends it
        float Pause = 0.5f;            // seconds between an answer and the next request
        bool ShowsLast = false;        // the pause holds after the last answer, too, whose effect would be cut off
        std::function<void()> Ended;   // however it ends, but for hiding the owner
    };
    void Start(Component& owner, Steps steps); // nothing while it runs
    void Stop();
    void Abort(); // at once, as when the window closes; Ended is called
    bool IsRunning() const { return running.IsRunning(); }
    bool IsStopping() const { return IsRunning() && isStopping; }

private:
    Routine Run();
    void Finish();

    Ref<Component> owner;
    Steps steps;
    RunningRoutine running;
    bool isWaiting = false, isAnswered = false, isStopping = false;
};
