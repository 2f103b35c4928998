// The base of tests that play on the main screen: all layouts, the window manager and the main screen, on a screen that
// can be pressed.
#pragma once

#include "net/ConnectedTest.h"

#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "game/GameOption.h"
#include "ui/hud/BaseScreenUI.h"

class ScreenTest : public ConnectedTest {
protected:
    ScreenTest();
    ~ScreenTest() override;
    void SetUp() override;

    Ref<Canvas> canvas;
    Ref<UIManager> windows;
    Ref<BaseScreenUI> screen;
};
