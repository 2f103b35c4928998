// New characters have some things only so that all of the game can be tried at once. A server without the option
// --trying takes these back, and players earn them as they play. Each feature says how to take back its own:
//
//     static const ForTrying tablets([](Hero& hero) { hero.Of<Tablets>().Held.clear(); });
//
// How rich clans and castles are, and how soon sieges begin, is a switch of its own: Invented::IsTrial. The option sets
// both. Tests begin with the things of characters, but with usual clans and castles.
#pragma once

#include "server/Called.h"

namespace Server {

struct Hero;

class ForTrying : public Called<ForTrying, Hero&> {
public:
    using Called::Called;
    static inline bool IsGiven = true; // true for tests and scripts; a server for players sets it to false
};

} // namespace Server
