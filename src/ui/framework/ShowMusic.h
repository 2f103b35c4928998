// Music of a show, such as that of an enhancement. After it comes what belongs to the place, wherever the character has
// walked meanwhile; if something else played before, such as the music of a siege, that comes back on the same map.
#pragma once

#include <string>

class ShowMusic {
public:
    void Play(const std::string& music, bool isQuick); // also for the next show of a run
    void End();                                        // nothing when it doesn't play
    void EndOnTheWay() { isOn = false; }               // the map that comes begins its own

private:
    bool isOn = false;
    std::string before; // empty: what belongs to the place
    int mapBefore = 0;  // where that played
};
