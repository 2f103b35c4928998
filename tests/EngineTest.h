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
    void SetUp() override {
        App::Reset();
        Audio::SetPaused(false);
        Device() = {};
        Random::SetSeed(1);
        Preferences().Detach();
        SecureStore().Detach();
        // Nothing leaves the machine; tests that need answers give their own.
        Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "No network in tests"}; };
        logToken = Log::Entries.Add([this](const LogEntry& entry) { Logged.Add(entry); });
    }
    void TearDown() override {
        App::Reset();
        Http::StandIn = nullptr;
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
