// The base of tests that play on the main screen.
#pragma once

#include "ui/WindowFixture.h"

#include "ui/hud/BaseScreenUI.h"

class ScreenTest : public WindowFixture {
protected:
    ScreenTest();
    ~ScreenTest() override;
    void SetUp() override;

    Ref<BaseScreenUI> screen;
};
