// Tells players what is new each day, such as how often something can be done. Clients don't ask for that again, so
// players who stay on a map over night are told in the morning.
#pragma once

#include "server/Feature.h"

namespace Server {

// Calls the function for players who are in the game when a new day begins. A DailyGreeting also calls it for each
// player who comes into a map.
class EachMorning {
public:
    explicit EachMorning(void (*tell)(GameServer&, Session&));
};

class DailyGreeting : Greeting {
public:
    explicit DailyGreeting(void (*tell)(GameServer&, Session&));
};

} // namespace Server
