// The clock that buffs use: the device's clock, in seconds since the game began. Unlike real time, it also runs while
// the device sleeps.
#pragma once

class TimeConvert {
public:
    static void Begin();
    static float realtimeSinceStartup_FromUnixEpoch();
};
