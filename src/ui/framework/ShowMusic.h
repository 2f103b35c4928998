// Music of a show, such as that of an enhancement. After it what played before comes back, or what belongs to the
// place.
#pragma once

#include <string>

class ShowMusic {
public:
    void Play(const std::string& music, bool isQuick); // also for the next show of a run
    void End();                                        // nothing when it doesn't play

private:
    bool isOn = false;
    std::string before; // empty: silence
};
