// The button on the older main screen that leads to a siege. It shows the time that is left of the siege's present
// phase.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"

class Text;

class Button_CastleWarp : public Component {
public:
    static void CastleWarpIcon(); // news of sieges: the main screen's button follows them

    Ref<Text> Text_CastleWarp;

    Button_CastleWarp() : Component(Steps::None) {}

protected:
    void Enabled() override { TimeProgress(); } // the countdown stops while the menu with the button is closed

private:
    void TimeProgress(); // shows the button with its countdown if a siege calls the player, and hides it otherwise
    void SetRemainTime(int64_t uRemainSec);
    CountDown remaining;
};
