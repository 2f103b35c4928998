// When the battles of Castles.h are: those that a clan has declared, those for which it has raised an army, and those
// that others fight.
#include "server/GameServer.h"
#include "server/castles/BattleHours.h"
#include "server/castles/CastleBattles.h"

namespace Server::Castles {

// How soon the battle for the home castle follows a declaration.
static constexpr uint32_t AfterDeclaration = 2 * Minute;
// How soon the battle for the capital begins after a volunteer has applied to an army, and after a master has set the
// terms of his own army.
static constexpr uint32_t AfterApplication = Minute, AfterTerms = 3 * Minute;

// The course for those whose clan has declared nothing. If no player leads it, they fight each evening.
static Course CourseOfEvening(const GameServer& server, const Hero& hero) {
    constexpr uint32_t Evening = BattleHours::EveningAtHome;
    const uint32_t now = server.Clock(), last = (now - Evening) / Day * Day + Evening;
    const bool isFought = IsOfInventedClan(hero) && now < Course::EndOf(last);
    return isFought ? Course{CoursePhase::Battle, last} : Course{CoursePhase::Open, last + Day};
}
static Course CourseOfHome(const GameServer& server, Hero& hero) {
    constexpr uint32_t Last = 10; // seconds in which nothing can be declared: clients show that the battle is near
    const Declaration& declared = DeclarationOf(server, hero);
    if (declared.Paid == 0) return CourseOfEvening(server, hero);
    const uint32_t now = server.Clock(), start = declared.DeclaredAt + AfterDeclaration;
    if (now >= Course::EndOf(start)) // the master settles it
        return hero.LeadsClan() ? Course{CoursePhase::Over, start} : CourseOfEvening(server, hero);
    if (now >= start) return {CoursePhase::Battle, start};
    return {now + Last < start ? CoursePhase::Open : CoursePhase::Closed, start};
}
static CoursePhase PhaseAtCapital(uint32_t start, uint32_t now, bool setsTerms) {
    // ToJoin: how long others can join an army; Last: seconds before the battle in which nobody can
    constexpr uint32_t ToJoin = Minute, Last = 10;
    if (now >= Course::EndOf(start)) return CoursePhase::Over;
    if (now >= start) return CoursePhase::Battle;
    if (now + Last >= start) return CoursePhase::Closed;
    return setsTerms && now + ToJoin < start ? CoursePhase::Open : CoursePhase::Joining;
}
static Course CourseOfCapital(const GameServer& server, Hero& hero) {
    constexpr uint32_t Usual = BattleHours::EachAtCapital; // from one battle without him to the next
    const RoleAtCapital role = RoleOf(server, hero);
    const bool isOfClan = FightsForClan(role);
    const uint32_t now = server.Clock(), since = ArmySince(server, hero);
    const uint32_t start = since + (isOfClan ? AfterTerms : AfterApplication);
    const Course own{PhaseAtCapital(start, now, isOfClan), start};
    const bool isSettledByMaster = own.Phase == CoursePhase::Over && role == RoleAtCapital::Follower;
    if (since != 0 && !isSettledByMaster) return own;
    // Nobody comes too late for the next one: whoever joins an army has a battle of his own.
    return {isOfClan ? CoursePhase::Open : CoursePhase::Joining, (now / Usual + 1) * Usual};
}
Course CourseOf(const GameServer& server, Hero& hero, int castle) {
    return castle == HomeCastle ? CourseOfHome(server, hero) : CourseOfCapital(server, hero);
}

bool IsBattleFor(const GameServer& server, Hero& hero, int castle) {
    return CourseOf(server, hero, castle).IsBattle();
}

} // namespace Server::Castles
