#include "server/Mornings.h"
#include "server/Days.h"

namespace Server {

void BeginDay(GameServer& server, Session& session) {
    session.Playing->Self->BeginDay(Days::OfPlayers(server.Clock()));
}

struct ToldOfToday {
    static constexpr Lasts Kept = Lasts::Today;
    bool IsDone = false; // he was greeted on this day
};
struct LastMorning {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // nobody has played through the night who has just signed in
    uint32_t Day = 0;
};
static const Greeting arrival([](GameServer&, Session& session) { // whoever comes into a map gets all greetings there
    session.Playing->Self->Of<ToldOfToday>().IsDone = true;
});
static const EachSecond dawn([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Dungeon.Place) return; // a visit counts for the day it began on
    const uint32_t today = Days::OfPlayers(server.Clock());
    BeginDay(server, session); // a new one forgets whether he was greeted
    const uint32_t before = std::exchange(hero.Of<LastMorning>().Day, today);
    const bool hasPlayedThroughNight = before != 0 && before != today;
    if (hasPlayedThroughNight) EachMorning::CallAll(server, session);
    const bool isGreeted = std::exchange(hero.Of<ToldOfToday>().IsDone, true);
    if (!isGreeted) DailyGreeting::CallAll(server, session);
});

} // namespace Server
