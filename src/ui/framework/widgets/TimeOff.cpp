#include "ui/framework/widgets/TimeOff.h"

COMPONENT(TimeOff, Component, FIELDS(fTime), ACTIONS())
COMPONENT(TimeOnOff, Component, FIELDS(Target, fTime), ACTIONS())

void TimeOff::Enabled() {
    Start(HideLater());
}
Routine TimeOff::HideLater() {
    co_await Seconds(fTime);
    Object().SetActive(false);
}

void TimeOnOff::Enabled() {
    Start(Blink());
}
Routine TimeOnOff::Blink() {
    for (bool shown = false;; shown = !shown) {
        co_await Seconds(fTime);
        Target->SetActive(shown);
    }
}
