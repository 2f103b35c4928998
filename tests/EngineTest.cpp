#include "EngineTest.h"

EngineTest::EngineTest() = default;
EngineTest::~EngineTest() = default;

void EngineTest::SetUp() {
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

void EngineTest::TearDown() {
    App::Reset();
    Http::StandIn = nullptr;
    Log::Entries.Remove(logToken);
}

bool EngineTest::HasLogged(std::string_view text) const {
    for (const LogEntry& entry : Logged)
        if (entry.Text.find(text) != std::string::npos) return true;
    return false;
}
