// The roulette event. Players bet beads on the grades of the wheel, and the grade at which it stops pays by its odds.
#include "server/events/Events.h"

#include "protocol/Limits.h"
#include "protocol/RouletteBeads.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

struct Bets {
    static constexpr Lasts Kept = EventsLast;
    int Used = 0; // of today's tries

    int TriesLeft() const { return std::max(Limits::RouletteTries - Used, 0); }
    void ReadOlder(const Json& from) { // older servers have saved what was left
        if (from.Has("Tries")) Used = Limits::RouletteTries - from["Tries"].Int();
    }
};
static void TellRoulette(GameServer& server, Session& session, SP_EventList& list) {
    const Bets& own = session.Playing->Self->Of<Bets>();
    list.m_RouletteEventData = Running(server, EventId::Roulette);
    const RouletteEvent roulette{list.m_RouletteEventData};
    roulette.Bead = FeastBead;
    roulette.Tries = own.TriesLeft();
    roulette.Beads = CountFree(*session.Playing->Self, FeastBead);
}
using RouletteBeads::Certain;

// Draws the grade at which the wheel stops, by the exact chances. The wheel can't show these: grades with one bead each
// can have different chances.
static int DrawGrade(GameServer& server, const List<Table::Row>& grades) {
    int roll = server.chance.Range(1, Certain);
    for (int grade = 0; grade < grades.Count() - 1; ++grade) {
        roll -= grades[grade].Int("chance");
        if (roll <= 0) return grade;
    }
    return grades.Count() - 1;
}
// Lays beads of the grades around the wheel, by their chances.
static List<int> LayBeads(const List<Table::Row>& grades) {
    List<int> chances;
    for (const Table::Row& row : grades) chances.Add(row.Int("chance"));
    return RouletteBeads::Lay(chances, RouletteBeads::Places);
}
// The slot where the wheel stops: one with a bead of that grade, or any if the grade is too rare to have one.
static int StopOn(GameServer& server, const List<int>& slots, int grade) {
    int stop = server.chance.Range(0, slots.Count() - 1);
    for (int i = 0; i < slots.Count() && slots[stop] != grade; ++i) stop = (stop + 1) % slots.Count();
    return stop;
}
static void Spin(GameServer& server, Session& session, const CP_ROULETTE_PROCESS& request) {
    if (!LetPlay(server, session, EventId::Roulette)) return;
    Bets& own = session.Playing->Self->Of<Bets>();
    SP_ROULETTE_PROCESS answer;
    uint64_t stake = 0;
    for (uint32_t bet : request.ui32BetCostArr) stake += bet;
    const auto held = static_cast<uint64_t>(CountFree(*session.Playing->Self, FeastBead));
    if (own.TriesLeft() < 1) return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (stake == 0) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (stake > held) return session.Send(answer, TooFew);
    if (!Spend(*session.Playing, FeastBead, static_cast<int>(stake))) return session.Send(answer, TooFew);
    const List<Table::Row>& grades = server.world.ClientTable("RouletteEventInfo").Rows();
    const List<int> beads = LayBeads(grades);
    auto& told = answer.i8ConfirmedRouletteNumberArr; // of a larger wheel only the first ones; clients know the others
    for (int i = 0; i < std::min(told.Count(), beads.Count()); ++i) told[i] = static_cast<int8_t>(beads[i]);
    const int grade = DrawGrade(server, grades), stop = StopOn(server, beads, grade);
    const int64_t won = int64_t{request.ui32BetCostArr[grade]} * grades[grade].Int("odds") / Certain;
    ++own.Used;
    if (won > 0) GiveThings(server, session, FeastBead, static_cast<int>(won));
    answer.i16SelectedRouletteNumber = static_cast<int16_t>(stop);
    answer.i16FreeTryRemainCount = static_cast<int16_t>(own.TriesLeft());
    answer.i32Balance = CountFree(*session.Playing->Self, FeastBead);
    answer.i32RewardCnt = static_cast<int>(won);
    session.Send(answer);
    TellProgress(session, EventNumber::HeldForExchange, answer.i32Balance);
}
static const RunningEvent roulette({.Id = EventId::Roulette, .Tell = TellRoulette});
static const Answers<Spin> spins(Stage::Playing);

} // namespace Server
