// The clock of applied buffs: the device's, in seconds since the game began. It goes on while the client sleeps.
#pragma once

class TimeConvert {
public:
    static void Begin();
    static float realtimeSinceStartup_FromUnixEpoch();
};
