// The server's clock stands still in a test, and moves only when the test sets it.
#pragma once

#include "ui/framework/CountDown.h"

class HeldServerClock {
public:
    explicit HeldServerClock(uint32_t now) : Now(now) {
        CountDown::ServerNow = [this] { return Now; };
    }
    ~HeldServerClock() { CountDown::ServerNow = usual; }
    HeldServerClock(const HeldServerClock&) = delete;
    HeldServerClock& operator=(const HeldServerClock&) = delete;

    uint32_t Now; // in seconds

private:
    std::function<uint32_t()> usual = CountDown::ServerNow;
};
