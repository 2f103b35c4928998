#include "server/Mornings.h"
#include "server/Days.h"

namespace Server {

using Calls = List<void (*)(GameServer&, Session&)>;

static Calls& OfMorning() {
    static Calls all;
    return all;
}
static Calls& OfGreeting() {
    static Calls all;
    return all;
}
EachMorning::EachMorning(void (*tell)(GameServer&, Session&)) {
    OfMorning().Add(tell);
}
DailyGreeting::DailyGreeting(void (*tell)(GameServer&, Session&)) : Greeting(tell) {
    OfGreeting().Add(tell);
}

struct ToldOfToday {
    static constexpr Lasts Kept = Lasts::Today;
    bool IsDone = false;
};
struct LastMorning {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // nobody has played through the night who has just signed in
    uint32_t Day = 0;
};
static const Greeting arrival([](GameServer&, Session& session) { // other greetings have told the limits
    session.Playing->Self->Of<ToldOfToday>().IsDone = true;
});
static const EachSecond dawn([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Dungeon.Place) return; // a visit counts for the day it began on
    const uint32_t today = Days::OfPlayers(server.Clock());
    hero.BeginDay(today);
    const uint32_t before = std::exchange(hero.Of<LastMorning>().Day, today);
    if (before != 0 && before != today)
        for (const auto tell : OfMorning()) tell(server, session);
    if (!std::exchange(hero.Of<ToldOfToday>().IsDone, true))
        for (const auto tell : OfGreeting()) tell(server, session);
});

} // namespace Server
