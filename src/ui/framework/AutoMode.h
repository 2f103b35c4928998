// Repeats a request automatically. Before each request it asks Next whether to go on. Then it sends the request, waits
// for the answer and pauses, so that the player can see the result. A window has it as a member.
//
//     enchanting.Start(*this, {
//         .Next = [this] { return HasMaterial() ? AutoMode::GoOn() : AutoMode::End(notEnough); },
//         .Send = [this] { SendEnchant(slot); },
//         .Pause = 0.5f,
//         .Ended = [this] { ShowAutoButton(false); }});
//     enchanting.Stop();                 sends no further request; the current one is still answered
#pragma once

#include "engine/Component.h"

enum class RequestEnd;

class AutoMode {
public:
    struct Verdict {
        bool GoesOn;
        std::string Toast; // shown when the mode ends; empty for no message
        bool IsGood = false;
    };
    static Verdict GoOn() { return {true, {}}; }
    static Verdict End(std::string toast = {}, bool isGood = false) { return {false, std::move(toast), isGood}; }

    struct Steps {
        std::function<Verdict()> Next; // called before each request: checks costs, limits and the goal
        std::function<void()> Send;    // sends a request; the mode ends if it is refused or gets no answer
        float Pause = 0.5f;            // seconds between an answer and the next request
        bool ShowsLast = false;        // whether to pause after the last answer, too, so that its effect can be seen
        bool AsksLater = false;        // the first request is sent without Next, which judges what the last one brought
        std::function<void()> Ended;   // called at the end, also after Abort, but not if the owner is hidden
    };
    void Start(Component& owner, Steps steps); // does nothing if it runs already
    void Stop();
    void Abort(); // ends at once, for example when the window closes; calls Ended
    bool IsRunning() const { return running.IsRunning(); }
    bool IsStopping() const { return IsRunning() && isStopping; }

private:
    Routine Run();
    void Finish();

    Ref<Component> owner;
    Steps steps;
    RunningRoutine running;
    std::optional<RequestEnd> end; // of the last request; empty while it is under way
    bool isStopping = false;
};
