// A countdown of the main screen to a time of the server's clock. It also goes on while the screen is hidden.
#pragma once

class BaseScreenUI;

class ScreenCountDown {
public:
    void SetEnd(uint32_t seconds); // so many seconds from now
    int64_t Left() const;          // seconds; 0 when it is over

    // Takes a step now, and goes on until it is stopped. step: an operation of the screen, which writes how much is
    // left and says what follows when nothing is.
    void Run(BaseScreenUI& screen, const char* step);
    void Stop(BaseScreenUI& screen) const;

    uint32_t End = 0; // by the server's clock

private:
    const char* running = ""; // the step
};
