// The base of tests of what the server tells of castles. The game and the main screen take up that news without any
// window.
#pragma once

#include "ui/ScreenTest.h"

#include "game/records/Castles.h"
#include "protocol/Castles.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"

class CastlesTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        Game().bsystemmsg = true;
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }

    NetworkProcess* process = nullptr;
};
