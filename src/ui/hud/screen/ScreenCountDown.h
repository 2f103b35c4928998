// A countdown of the main screen to a time of the server's clock. It also goes on while the screen is hidden.
#pragma once

class BaseScreenUI;

struct ScreenCountDown {
    const char* Step; // an operation of the screen: writes how much is left, and says what follows when nothing is
    uint32_t End = 0; // by the server's clock

    void SetEnd(uint32_t seconds);        // so many seconds from now
    int64_t Left() const;                 // seconds; 0 when it is over
    void Run(BaseScreenUI& screen) const; // takes a step now, and goes on until it is stopped
    void Stop(BaseScreenUI& screen) const;
};
