/*
 * Switches the target on and off in an endless routine, which a new start replaces.
 */
#include "ui/framework/widgets/TimeOnOff.h"

#include "engine/ui/ShowPart.h"

COMPONENT(TimeOnOff, Component, FIELDS(Target, fTime), ACTIONS())

void TimeOnOff::OnOffStart() {
    Stop(blinking);
    Start(blinking, Blink());
}
Routine TimeOnOff::Blink() {
    // Keeps a pause between two switches even if fTime is 0.
    constexpr float Shortest = 0.05f;
    for (bool on = true;; on = !on) {
        ShowPart(Target, on);
        co_await Seconds(std::max(fTime, Shortest));
    }
}
