/*
 * Runs a countdown as a routine that rewrites the remaining time each frame and hides the parts at
 * the end. A new countdown first goes through OffTimeLimit, so Changed is called twice then: once
 * after the old one is cleared, once after the new one has begun.
 */
#include "ui/framework/widgets/TimeLimitPanel.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/CountDown.h"

COMPONENT(TimeLimitPanel, Component, FIELDS(Text_TimeLimit, Text_TimeLimitMsg, _Obj_TimeLimit), ACTIONS())

void TimeLimitPanel::TimeLimit(int64_t TimeTic, const std::string& Msg) {
    OffTimeLimit();
    Object().SetActive(true);
    WriteText(Text_TimeLimitMsg, Msg);
    ShowWithBox(Text_TimeLimitMsg, !Msg.empty());
    ShowPart(_Obj_TimeLimit, true);
    // 90500 milliseconds become 90.5 seconds.
    Start(_IE_TimeLimit, IE_TimeLimitStart(static_cast<double>(TimeTic) / 1000));
    Changed();
}

void TimeLimitPanel::OffTimeLimit() {
    WriteText(Text_TimeLimitMsg, "");
    ShowWithBox(Text_TimeLimitMsg, false);
    Stop(_IE_TimeLimit);
    _IE_TimeLimit = nullptr;
    ShowPart(_Obj_TimeLimit, false);
    Changed();
}

Routine TimeLimitPanel::IE_TimeLimitStart(double seconds) {
    // The end is fixed once and the rest is measured against it, so uneven frames don't add up to
    // an error.
    const double end = Clock::ExactRealTime() + seconds;
    for (double left = seconds; left > 0; left = end - Clock::ExactRealTime()) {
        CountDown::Write(Text_TimeLimit, static_cast<int64_t>(left), TextOf(left, seconds));
        co_await EndOfFrame();
    }
    OffTimeLimit();
}
