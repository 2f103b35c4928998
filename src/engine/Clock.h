// The clocks of the client. Each rule of the game names the one it uses; they are never mixed. Tests set them.
#pragma once

#include "engine/Standard.h"

class Clock {
public:
    static constexpr float FixedStep = 0.02f;

    // Game time in seconds since the start, the same within a frame; stands still with TimeScale 0.
    static float GameTime();
    static double ExactGameTime();
    // Length of the last frame in game time. In fixed steps, and in routines resumed after one, that step's length.
    static float FrameTime();
    static float UnscaledFrameTime();
    static int FrameNumber();
    // Seconds since the client started, never paused; goes on within a frame.
    static float RealTime();
    static double ExactRealTime();
    // Milliseconds since system start in 32 bits, wrapping: take differences only.
    static int Tick();
    // The device's clock: seconds since 1970 in UTC, and what must be added for local time.
    static double UtcSeconds();
    static int LocalOffsetSeconds();

    static float TimeScale;

    // From here on time passes only by frames and Advance, starting at these readings.
    static void UseManual(double utcSeconds = 1'700'000'000, int localOffsetSeconds = 9 * 3600);
    static void Advance(double seconds);
    static void SetUtcSeconds(double seconds);

private:
    friend class App;
    static void Reset();
    static void BeginFrame(double seconds);
    static void InFixedStep(bool on);
};
