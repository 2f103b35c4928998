// The music of a show, such as that of an enhancement. After the show the music of the place comes back, wherever the
// character has walked meanwhile. If something else played before, such as the music of a siege, that is resumed
// instead, as long as the character is still on the same map.
#pragma once

#include <string>

class ShowMusic {
public:
    // May be called again for each show of a series. isQuick: the music changes without fading.
    void Play(const std::string& music, bool isQuick);
    void End();                          // does nothing while no show is on
    void EndOnTheWay() { isOn = false; } // the character changes maps, and the next map starts its own music

private:
    bool isOn = false;
    std::string before; // what played before the show; empty: the music of the place
    int mapBefore = 0;  // the map on which that played
};
