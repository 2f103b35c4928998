// For tests of what other threads do.
#pragma once

#include <chrono>
#include <functional>
#include <thread>

// Asks again each millisecond until it is so, and says whether it is. After a minute it gives up.
inline bool WaitUntil(const std::function<bool()>& isSo) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1);
    while (!isSo()) {
        if (std::chrono::steady_clock::now() > end) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}
