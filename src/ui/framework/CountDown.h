// Counts down to a moment of the server's clock, for the labels of windows.
//
//     remaining.Start(*this, record.EndTime, [this](int64_t left) { Text_Time->SetText(ClockText(left)); });
//
// It belongs to the component that it is a member of: hidden, it stops, and the window starts it again when it opens.
#pragma once

#include "engine/Component.h"

class CountDown {
public:
    using Tell = std::function<void(int64_t secondsLeft)>;

    // Tells at once and then each second; the last time with 0. A running one is replaced.
    void Start(Component& owner, uint32_t until, Tell tell);
    void Stop();
    bool IsRunning() const { return counting.IsRunning(); }

    // What is left until then; 0 when it has passed.
    static int64_t SecondsUntil(uint32_t stamp);
    // The server's clock in seconds since 1970. Tests set it.
    static std::function<uint32_t()> ServerNow;

private:
    Routine Count(uint32_t until, Tell tell);
    Ref<Component> owner;
    RunningRoutine counting;
};
