// New characters have some things only so that all of the game can be tried at once. A server without the option
// --trying takes these back, and players earn them as they play. Each feature says how to take back its own:
//
//     static const ForTrying tablets([](Hero& hero) { hero.Of<Tablets>().Held.clear(); });
#pragma once

#include "server/Called.h"

namespace Server {

struct Hero;

class ForTrying : public Called<ForTrying, Hero&> {
public:
    using Called::Called;

    // Two switches for all servers of a process. The option --trying sets both; tests begin with the first one only.

    // Players have these things, and some of what takes long is done already, such as a mission of their clan.
    static inline bool IsGiven = true;
    // Clans and castles are ready, too: new clans are grown and rich, castles and stations have brought plenty, and a
    // siege begins seconds after its declaration.
    static inline bool IsWorldReady = false;

    // Takes from a new character what it has only for trying.
    static void TakeBackUnlessGiven(Hero& hero) {
        if (!IsGiven) CallAll(hero);
    }
};

} // namespace Server
