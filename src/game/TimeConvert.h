// The clock of applied buffs: the device's, in seconds since it was first read. It goes on while the client sleeps.
#pragma once

class TimeConvert {
public:
    static float realtimeSinceStartup_FromUnixEpoch(); // (TimeConvert.cpp)
};
