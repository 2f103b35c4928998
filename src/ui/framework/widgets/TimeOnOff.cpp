#include "ui/framework/widgets/TimeOnOff.h"

COMPONENT(TimeOnOff, Component, FIELDS(Target, fTime), ACTIONS())

void TimeOnOff::Enabled() {
    Start(Blink());
}
Routine TimeOnOff::Blink() {
    for (bool shown = false;; shown = !shown) {
        co_await Seconds(fTime);
        Target->SetActive(shown);
    }
}
