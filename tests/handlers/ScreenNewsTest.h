// The base of tests of what the server tells while the player is on the main screen. No window is open, and the news
// must reach the game all the same.
#pragma once

#include "ui/ScreenTest.h"

class ScreenNewsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000; // the server's time, so late that there are times before it
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); } // the server's time

    NetworkProcess* process = nullptr; // has a function for each message of the server
};
