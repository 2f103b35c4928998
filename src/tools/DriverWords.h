// What the commands of driver scripts share: the words behind them, and waiting.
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

// For commands that wait: they are run again with each frame until it is so.
inline std::string Until(bool isSo, double seconds, const std::string& otherwise) {
    static std::optional<double> end;
    if (!end) end = Clock::ExactRealTime() + seconds;
    if (!isSo && Clock::ExactRealTime() < *end) return Driver::Again;
    end.reset();
    return isSo ? "" : otherwise;
}
inline constexpr int Patience = 10; // seconds, when a script doesn't say how long
} // namespace DriverWords
