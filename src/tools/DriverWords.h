// What the game's commands for driver scripts share, beside what engine/Driver.h offers to all.
#pragma once

#include "engine/Clock.h"
#include "engine/Driver.h"
#include "game/GameMain.h"

namespace DriverWords {
inline bool IsConnected() {
    return GameMain::Instance && Game().networkMain;
}

// For commands that wait. The driver repeats the command in each frame until isSo is true or the time is over.
inline std::optional<std::string> Until(bool isSo, double seconds, const std::string& otherwise) {
    static std::optional<double> end;
    if (!end) end = Clock::ExactRealTime() + seconds;
    if (!isSo && Clock::ExactRealTime() < *end) return std::nullopt;
    end.reset();
    return isSo ? "" : otherwise;
}
inline constexpr int Patience = 10; // how many seconds a command waits if the script gives no time
} // namespace DriverWords
