// Helpers for the commands of driver scripts: they read a command's words, and wait.
#pragma once

#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "game/GameMain.h"

namespace DriverWords {
using Arguments = const List<std::string>&;

inline std::string At(Arguments words, int place) {
    return words.Has(place) ? words[place] : "";
}
inline int NumberAt(Arguments words, int place, int otherwise = 0) {
    return ParseNumberOr(At(words, place), otherwise);
}
inline bool IsConnected() {
    return GameMain::Instance && Game().networkMain;
}

// For commands that wait. The driver repeats the command in each frame until isSo is true or the time is over.
inline std::string Until(bool isSo, double seconds, const std::string& otherwise) {
    static std::optional<double> end;
    if (!end) end = Clock::ExactRealTime() + seconds;
    if (!isSo && Clock::ExactRealTime() < *end) return Driver::Again;
    end.reset();
    return isSo ? "" : otherwise;
}
inline constexpr int Patience = 10; // how many seconds a command waits if the script gives no time
} // namespace DriverWords
