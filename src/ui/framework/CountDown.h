// Counts the seconds until a time of the server's clock, and writes them into a label of a window.
//
//     remaining.Start(*this, record.EndTime, [this](int64_t left) {
//         CountDown::Write(Text_Time, left, TimeLeftText(left, TimeForm::Clock));
//     });
//
// It is a member of a component and stops when that component is hidden. The window starts it again when it opens.
#pragma once

#include "engine/Component.h"

class Text;

class CountDown {
public:
    using Tell = std::function<void(int64_t secondsLeft)>;

    // Calls tell at once and then each second, the last time with 0. A countdown that runs already is replaced.
    void Start(Component& owner, uint32_t until, Tell tell);
    void Stop();
    bool IsRunning() const { return counting.IsRunning(); }

    // Writes how much time is left, in whatever form. Windows that count by themselves call it, too, some several times
    // a second, so that all countdowns look alike. With `redBelow` the label is white, and red once fewer seconds are
    // left; without it, it keeps its colour.
    static void Write(const Ref<Text>& label, int64_t left, const std::string& text, int64_t redBelow = 0);
    // The same where no label counts but a short message each second.
    static void Toast(const std::string& text, bool isGood = false);

    // The seconds until that time; 0 if it has passed.
    static int64_t SecondsUntil(uint32_t stamp);
    // Whether that time has come: what ends then is over as soon as its countdown shows 0.
    static bool IsOver(uint32_t stamp) { return SecondsUntil(stamp) == 0; }
    // The server's time in seconds since 1970. Tests can replace it.
    static std::function<uint32_t()> ServerNow;

private:
    Routine Count(uint32_t until, Tell tell);
    Ref<Component> owner;
    RunningRoutine counting;
};
