// The base of tests of what the server tells of a character's growth, without an interface.
#pragma once

#include "net/ConnectedTest.h"

#include "game/records/GrowthRecords.h"
#include "handlers/NetworkProcess.h"
#include "tables/TextDataHolder.h"

class GrowthTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        process = Game().networkProcess.get();
    }

    NetworkProcess* process = nullptr;
};
