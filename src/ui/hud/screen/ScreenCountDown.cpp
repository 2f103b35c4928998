#include "ui/hud/screen/ScreenCountDown.h"

#include "ui/framework/CountDown.h"
#include "ui/hud/BaseScreenUI.h"

void ScreenCountDown::SetEnd(uint32_t seconds) {
    End = seconds + CountDown::ServerNow();
}
int64_t ScreenCountDown::Left() const {
    return CountDown::SecondsUntil(End);
}
void ScreenCountDown::Run(BaseScreenUI& screen, const char* step) {
    constexpr float Often = 0.1f; // so that all clocks on the screen change together
    running = step;
    if (!screen.IsDelayed(step)) screen.Repeat(step, Often, Often);
    screen.RunAction(step); // the first step may stop it already
}
void ScreenCountDown::Stop(BaseScreenUI& screen) const {
    screen.CancelDelayed(running);
}
