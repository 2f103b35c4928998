// The base of tests of what the server tells of castles.
#pragma once

#include "handlers/ScreenNewsTest.h"

#include "game/records/CastleRecords.h"
#include "protocol/Castles.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"

class CastlesTest : public ScreenNewsTest {
protected:
    void SetUp() override {
        ScreenNewsTest::SetUp();
        ShowToasts();
    }
};
