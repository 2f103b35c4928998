// What clients are told of a day's limits. They ask for none of it again, so whoever stays on a map over night hears it
// in the morning, too.
#pragma once

#include "server/Feature.h"

namespace Server {

// Whoever plays in the morning hears it then, and nobody else.
class EachMorning {
public:
    explicit EachMorning(void (*tell)(GameServer&, Session&));
};

class DailyGreeting : Greeting {
public:
    explicit DailyGreeting(void (*tell)(GameServer&, Session&));
};

} // namespace Server
