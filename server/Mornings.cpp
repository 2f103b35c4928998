#include "server/Mornings.h"
#include "server/Days.h"

namespace Server {

static List<void (*)(GameServer&, Session&)>& All() {
    static List<void (*)(GameServer&, Session&)> all;
    return all;
}
EachMorning::EachMorning(void (*tell)(GameServer&, Session&)) {
    All().Add(tell);
}
DailyGreeting::DailyGreeting(void (*tell)(GameServer&, Session&)) : Greeting(tell) {
    All().Add(tell);
}

struct ToldOfToday {
    static constexpr Lasts Kept = Lasts::Today;
    bool IsDone = false;
};
static const Greeting arrival([](GameServer&, Session& session) { // other greetings have told the limits
    session.Playing->Self->Of<ToldOfToday>().IsDone = true;
});
static const EachSecond dawn([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Dungeon.Place) return; // a visit counts for the day it began on
    hero.BeginDay(Days::OfPlayers(server.Clock()));
    if (std::exchange(hero.Of<ToldOfToday>().IsDone, true)) return;
    for (const auto tell : All()) tell(server, session);
});

} // namespace Server
