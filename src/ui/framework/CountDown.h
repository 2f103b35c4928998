// Counts the seconds until a time of the server's clock, for a label in a window.
//
//     remaining.Start(*this, record.EndTime, [this](int64_t left) { Text_Time->SetText(ClockText(left)); });
//
// It is a member of a component and stops when that component is hidden. The window starts it again when it opens.
#pragma once

#include "engine/Component.h"

class CountDown {
public:
    using Tell = std::function<void(int64_t secondsLeft)>;

    // Calls tell at once and then each second, the last time with 0. A countdown that runs already is replaced.
    void Start(Component& owner, uint32_t until, Tell tell);
    void Stop();
    bool IsRunning() const { return counting.IsRunning(); }

    // The seconds until that time; 0 if it has passed.
    static int64_t SecondsUntil(uint32_t stamp);
    // The server's time in seconds since 1970. Tests can replace it.
    static std::function<uint32_t()> ServerNow;

private:
    Routine Count(uint32_t until, Tell tell);
    Ref<Component> owner;
    RunningRoutine counting;
};
