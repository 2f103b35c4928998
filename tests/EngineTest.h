// The base of tests that need a running engine: a fresh one without a window for each test, with clocks set by hand.
#pragma once

#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/Device.h"
#include "engine/Engine.h"
#include "engine/Http.h"
#include "engine/Preferences.h"
#include "engine/Random.h"

#include <gtest/gtest.h>

class EngineTest : public testing::Test {
protected:
    EngineTest();
    ~EngineTest() override;
    void SetUp() override;
    void TearDown() override;
    // Whether an entry of the log holds this text.
    bool HasLogged(std::string_view text) const;

    List<LogEntry> Logged;

private:
    int logToken = 0;
};
