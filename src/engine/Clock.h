// The clocks of the client. Each rule of the game uses one of them, and times of different clocks are never mixed.
// Tests set the clocks themselves.
#pragma once

#include "engine/Standard.h"

class Clock {
public:
    static constexpr float FixedStep = 0.02f; // seconds

    // Game time in seconds since the start. It is the same during a whole frame, and stands still while TimeScale is 0.
    static float GameTime();
    static double ExactGameTime();
    // Length of the last frame in seconds of game time. In fixed steps, and in routines that go on after one, it is
    // FixedStep.
    static float FrameTime();
    static float UnscaledFrameTime(); // of the last frame in real time, whatever TimeScale is
    static int FrameNumber();
    // Seconds since the client started. This clock is never paused, and it also runs during a frame.
    static float RealTime();
    static double ExactRealTime();
    // Milliseconds since the system started. The 32 bits overflow, so only use differences of two ticks.
    static int Tick();
    // The device's clock: seconds since 1970 in UTC, and the seconds to add for local time.
    static double UtcSeconds();
    static int LocalOffsetSeconds();

    static float TimeScale; // how fast game time passes: 1 is as fast as real time, 0 stops it

    // Starts a manual clock at this date: from now on time only passes through frames and Advance.
    static void UseManual(double utcSeconds = 1'700'000'000, int localOffsetSeconds = 9 * 3600);
    static void Advance(double seconds);
    static void SetUtcSeconds(double seconds); // only changes the date of the manual clock

private:
    friend class App;
    static void Reset();
    static void BeginFrame(double seconds);
    static void InFixedStep(bool on);
};
