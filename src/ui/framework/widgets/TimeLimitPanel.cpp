#include "ui/framework/widgets/TimeLimitPanel.h"

#include "engine/ui/Text.h"

COMPONENT(TimeLimitPanel, Component, FIELDS(Text_TimeLimit, Text_TimeLimitMsg, _Obj_TimeLimit), ACTIONS())

void TimeLimitPanel::Show(double seconds, const std::string& message) {
    Object().SetActive(true);
    if (Text_TimeLimitMsg) {
        Text_TimeLimitMsg->SetText(message);
        Text_TimeLimitMsg->Object().SetActive(true);
    }
    if (_Obj_TimeLimit) _Obj_TimeLimit->SetActive(true);
    Start(_IE_TimeLimit, IE_TimeLimitStart(seconds));
}

void TimeLimitPanel::Hide() {
    if (Text_TimeLimitMsg) {
        Text_TimeLimitMsg->SetText("");
        Text_TimeLimitMsg->Object().SetActive(false);
    }
    Stop(_IE_TimeLimit);
    _IE_TimeLimit = nullptr;
    if (_Obj_TimeLimit) _Obj_TimeLimit->SetActive(false);
}

Routine TimeLimitPanel::IE_TimeLimitStart(double seconds) {
    double end = Clock::ExactRealTime() + seconds;
    for (double left = seconds; left > 0; left = end - Clock::ExactRealTime()) {
        if (Text_TimeLimit) Text_TimeLimit->SetText(TimeText(left));
        co_await EndOfFrame();
    }
    TimeIsOver();
}
