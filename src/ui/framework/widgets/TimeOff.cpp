#include "ui/framework/widgets/TimeOff.h"

COMPONENT(TimeOff, Component, FIELDS(fTime), ACTIONS())

void TimeOff::Enabled() {
    Start(HideLater());
}
Routine TimeOff::HideLater() {
    co_await Seconds(fTime);
    Object().SetActive(false);
}
