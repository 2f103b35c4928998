// The way to a siege on the older main screen, with the time that is left of its present phase.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"

class Text;

class Button_CastleWarp : public Component {
public:
    static void CastleWarpIcon(); // shows it while there is a siege in which the player takes part

    Ref<Text> Text_CastleWarp;

    Button_CastleWarp() : Component(Steps::None) {}

protected:
    void Enabled() override { TimeProgress(); } // its menu may have been closed when the siege began

private:
    void TimeProgress(); // counts down from now on, or hides the button
    void SetRemainTime(int64_t uRemainSec);
    CountDown remaining;
};
