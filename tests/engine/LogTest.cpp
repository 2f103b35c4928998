// Who listens to the log hears each entry, also those that other listeners write.
#include "EngineTest.h"

class LogTest : public EngineTest {};

TEST_F(LogTest, AListenersFailureIsHeardOnceAndDoesNotRepeatItself) {
    std::vector<std::string> failures;
    const int hears = Log::Failures.Add([&](const LogEntry& entry) { failures.push_back(entry.Text); });
    const int fails = Log::Entries.Add([](const LogEntry&) { Log::Assert("The listener fails"); });
    Log::Info("Something happens");
    Log::Entries.Remove(fails);
    Log::Failures.Remove(hears);
    EXPECT_EQ(failures, std::vector<std::string>{"The listener fails"});
    EXPECT_EQ(Logged.Count(), 2);
}
