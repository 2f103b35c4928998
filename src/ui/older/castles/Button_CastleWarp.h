// The button on the older main screen that leads to a siege. It shows the time that is left of the siege's present
// phase.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"

class Text;

class Button_CastleWarp : public Component {
public:
    static void CastleWarpIcon(); // shows the button if there is a siege in which the player takes part

    Ref<Text> Text_CastleWarp;

    Button_CastleWarp() : Component(Steps::None) {}

protected:
    void Enabled() override { TimeProgress(); } // the siege may have begun while the menu with the button was closed

private:
    void TimeProgress(); // starts the countdown, or hides the button if there is no siege
    void SetRemainTime(int64_t uRemainSec);
    CountDown remaining;
};
