// Tells players what is new each day, such as how often something can be done. Clients don't ask for that again, so
// players who stay on a map over night are told in the morning.
#pragma once

#include "server/Feature.h"

namespace Server {

// For players a new day begins at Limits::DayBegins, but during a visit to a dungeon only after it.

// Begins the new day for a player, if there is one. Here ends what lasts only a day, such as the rewards of events that
// he hasn't claimed.
void BeginDay(GameServer& server, Session& session);

// Called for players who were in the game before the new day began.
class EachMorning : public Called<EachMorning, GameServer&, Session&> {
public:
    using Called::Called;
};
// Called for each player who comes into a map, and for those who stay on one when a new day begins.
class DailyGreeting : public Called<DailyGreeting, GameServer&, Session&> {
public:
    explicit DailyGreeting(Function tell) : Called(tell), onMaps(tell) {}

private:
    Greeting onMaps; // greets whoever comes into a map
};

} // namespace Server
