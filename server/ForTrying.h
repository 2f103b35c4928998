// What a new character has only so that all of the game can be tried at once. A server that isn't asked for such riches
// takes this back, and players come by it as they play:
//
//     static const ForTrying tablets([](Hero& hero) { hero.Of<Tablets>().Held.clear(); });
#pragma once

#include <vector>

namespace Server {

struct Hero;

class ForTrying {
public:
    explicit ForTrying(void (*takeBack)(Hero& hero)) { All().push_back(takeBack); }
    static std::vector<void (*)(Hero&)>& All() {
        static std::vector<void (*)(Hero&)> all;
        return all;
    }
    static inline bool IsGiven = true; // true for tests and scripts; a server for players sets it to false
};

} // namespace Server
