// The base of tests that need a running engine: a fresh one without a window for each test, with clocks set by hand.
#pragma once

#include "engine/App.h"
#include "engine/Engine.h"

#include <gtest/gtest.h>

class EngineTest : public testing::Test {
protected:
    void SetUp() override {
        App::Reset();
        logToken = Log::Entries.Add([this](const LogEntry& entry) { Logged.Add(entry); });
    }
    void TearDown() override {
        App::Reset();
        Log::Entries.Remove(logToken);
    }
    // Whether an entry of the log holds this text.
    bool HasLogged(std::string_view text) const {
        for (const LogEntry& entry : Logged)
            if (entry.Text.find(text) != std::string::npos) return true;
        return false;
    }

    List<LogEntry> Logged;

private:
    int logToken = 0;
};
