// Meditation. Players spend its points on towers, which rise step by step and give stats.
#include "server/growth/Meditation.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/MeditationSteps.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
// Keeps a balance of points for each hero and trades it for steps of towers. GiveMeditation adds
// points, here once a minute, and Meditate takes the price of one step and raises the tower by
// one. The stats aren't kept with the steps: CountMeditation sums them up anew from the table, so
// it has to run after a step has risen and when a player is greeted.
struct Calm {
    int Points = 2000; // to spend; the steps that they have brought are in Hero::Meditation
};

void TellPoints(Session& session) {
    SP_MEDITATION_POINT points;
    points.i32MeditationPoint = session.Playing->Self->Of<Calm>().Points;
    session.Send(points);
}

// Counts the stats of all steps that the character has reached.
void CountMeditation(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    Hero::Gain gain;
    for (const Table::Row& step : server.world.ClientTable("MeditationInfo").Rows()) {
        const auto tower = static_cast<size_t>(step.Int("tab"));
        // Steps add up: a tower at step 3 gets the rows of steps 1, 2 and 3. A negative tab
        // becomes a very large number and is skipped, too.
        if (tower >= hero.Meditation.size() || step.Int("step") > hero.Meditation[tower]) continue;
        gain.Add(step, "stat1", 4);
    }
    SetGain(*session.Playing, server.world, GainOf::Meditation, gain);
}

// Whether the other towers are high enough for this step.
bool IsOpen(const World& world, const Hero& hero, int step) {
    List<int> waitsAt, towers;
    for (const Table::Row& limit : world.ClientTable("MeditationLimitInfo").Rows()) waitsAt.Add(limit.Int(1));
    for (const Table::Row& row : world.ClientTable("MeditationInfo").Rows())
        if (row.Int("step") == 1) towers.Add(hero.Meditation.at(static_cast<size_t>(row.Int("tab"))));
    return CanMeditateTo(step, waitsAt, towers);
}

void Meditate(GameServer& server, Session& session, const CP_MEDITATION_TRY& request) {
    Hero& hero = *session.Playing->Self;
    const int tower = request.i32Meditation_Tap;
    SP_MEDITATION_TRY answer;
    answer.i32Meditation_Tap = tower;
    if (tower < 0 || tower >= static_cast<int>(hero.Meditation.size()))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    int& step = hero.Meditation[static_cast<size_t>(tower)];
    int& points = hero.Of<Calm>().Points;
    const Table::Row* next = server.world.ClientTable("MeditationInfo").Find({{"tab", tower}, {"step", step + 1}});
    const int price = next ? next->Int("cost") : 0;
    // Without a next row the price is 0, so the points alone wouldn't stop a try past the last
    // step. At a price of 50, 49 points are refused and 50 leave 0.
    if (!next || points < price || !IsOpen(server.world, hero, step + 1))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    points -= price;
    answer.i32MeditationStep = ++step;
    TellPoints(session);
    session.Send(answer);
    CountMeditation(server, session);
}

const EachSecond calming([](GameServer& server, Session& session) {
    constexpr int PointsOfMinute = 5;
    // The points come when the clock reaches a full minute, not a minute after a player's login.
    if (server.Clock() % Days::Minute == 0) GiveMeditation(session, PointsOfMinute);
});
const Greeting greetingOfMeditation([](GameServer& server, Session& session) {
    TellPoints(session);
    CountMeditation(server, session);
});
// The place in the list is the tower's number, as in requests and in the table's "tab".
const OwnSubPart reachedSteps([](Hero& hero, SP_MYCHARACTERINFO_SUB& to) {
    for (size_t i = 0; i < hero.Meditation.size(); i++)
        to._i32MeditationList[static_cast<int64_t>(i)] = hero.Meditation[i];
});
const Answers<Meditate> requestsOfMeditation(Stage::Playing);
} // namespace

void GiveMeditation(Session& session, int points) {
    session.Playing->Self->Of<Calm>().Points += points;
    TellPoints(session);
}

} // namespace Server
