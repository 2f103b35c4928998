// Tells each player the next battles for castles in which he can take part: with his clan, as a volunteer who has been
// taken in, or as one who could still apply. Also tells when each castle is fought for.
#include "protocol/WarsAhead.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Castles.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/field/Villains.h"

namespace Server {

namespace {
// When his next war for the castle begins, or when the present one has begun. 0 while it has no fixed time: then it
// begins once one of the castle's owners comes to defend it.
uint32_t StartOfWar(GameServer& server, Hero& hero) {
    if (const auto service = TimesOfService(server, hero, OlderCastle::Main)) return service->Start;
    const Siege& siege = SiegeOf(server, hero);
    if (Wants(server, siege) && server.Clock() < StartOf(siege))
        return StartOf(siege); // meanwhile others may fight an earlier war
    const SiegePhase phase = PhaseOf(server, hero);
    const uint32_t end = phase.State == enum_CastleState::War ? phase.EndsAt : WarEndsAt(server, hero.Channel);
    if (end != 0) return end - WarLasts;
    const uint32_t left = SecondsToWar(server, hero);
    return left == 0 ? 0 : server.Clock() + left;
}
stWarAhead WarForCastle(GameServer& server, Hero& hero) {
    const uint32_t now = server.Clock(), start = StartOfWar(server, hero);
    const bool isInService = TimesOfService(server, hero, OlderCastle::Main).has_value();
    if (isInService || SideOf(server, hero) != WarFighter::Watches) {
        // Without a fixed time it begins when he comes: now, in whole minutes, so that not each second tells a new one.
        const uint32_t own = start != 0 ? start : now / Days::Minute * Days::Minute;
        return {.i32Castle = OlderCastle::Main,
                .i32Part = stWarAhead::Fights,
                .ui32Start = own,
                .ui32From = own - NoticeOfWar()};
    }
    if (start == 0 || !MayVolunteer(server, hero)) return {};
    stWarAhead war{.i32Castle = OlderCastle::Main, .i32Part = stWarAhead::CanVolunteer, .ui32Start = start};
    const bool isTooLate = now > LastApplication(OlderCastle::Main, start);
    if (isTooLate) { // he can still apply for the next war, once this one is over
        war.ui32Start = NextWar(std::max(now, start));
        war.ui32From = start + WarLasts;
    }
    war.ui32Last = LastApplication(OlderCastle::Main, war.ui32Start);
    return war;
}
stWarAhead FightForPoint(GameServer& server, Hero& hero) {
    if (const auto fight = StrongPoints::FightAhead(server, hero)) {
        const bool canGoNow = StrongPoints::PointToFightFor(server, hero) == fight->Castle;
        return {.i32Castle = fight->Castle,
                .i32Part = stWarAhead::Fights,
                .ui32Start = fight->Start,
                .ui32From = canGoNow ? 0 : fight->Start - WaitForWar};
    }
    const int castle = StrongPoints::Both[0]; // the battles for both begin at the same time
    if (!MayVolunteer(server, hero, castle)) return {};
    uint32_t start = NextBattleFor(castle, server.Clock());
    if (server.Clock() > LastApplication(castle, start)) start = NextBattleFor(castle, start);
    return {.i32Castle = castle,
            .i32Part = stWarAhead::CanVolunteer,
            .ui32Start = start,
            .ui32Last = LastApplication(castle, start)};
}
// The next battle for a castle of the newer window. `olderNumber` is what this list calls the castle.
stWarAhead BattleAhead(const GameServer& server, Hero& hero, int castle, int olderNumber) {
    const uint32_t start = Castles::NextBattle(server, hero, castle);
    if (start == 0) return {};
    return {.i32Castle = olderNumber, .i32Part = stWarAhead::Fights, .ui32Start = start, .ui32From = start};
}

// --- When the next battle for each kind of castle begins, or when the present one ends, also where he only looks on

stBattleTimes TimesOfCastle(GameServer& server, Hero& hero) {
    if (const auto service = TimesOfService(server, hero, OlderCastle::Main)) return {service->Start, service->End};
    const Siege& siege = SiegeOf(server, hero);
    // Where all is only tried out, a declared war waits for players until the phases have led them there. So here it
    // begins later than in the list above, by which they can come at once.
    const bool isAwaited =
        ForTrying::IsWorldReady && siege.DeclaredAt != 0 && PhaseOf(server, hero).State != enum_CastleState::War;
    const uint32_t start = isAwaited ? NextDefence(siege, server.Clock()) : StartOfWar(server, hero);
    return start == 0 ? stBattleTimes() : stBattleTimes{start, start + WarLasts};
}
stBattleTimes TimesOfPoints(GameServer& server, Hero& hero) {
    const auto fight = StrongPoints::FightToTellOf(server, hero);
    return fight ? stBattleTimes{fight->Start, fight->End} : stBattleTimes();
}
stBattleTimes TimesOfCapital(const GameServer& server, Hero& hero) {
    const Castles::Course course = Castles::CourseOf(server, hero, CastleOfServers);
    return {course.Start, course.End()};
}

struct ToldWars {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    std::string All; // the lists as they were last sent
};
std::string BytesOf(const auto& list) {
    return {reinterpret_cast<const char*>(&list), sizeof list};
}
void TellWars(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (IsExiled(hero)) return;
    List<stWarAhead> wars{WarForCastle(server, hero), FightForPoint(server, hero),
                          BattleAhead(server, hero, HomeCastle, OlderCastle::Keep),
                          BattleAhead(server, hero, CastleOfServers, OlderCastle::OfServers)};
    wars.RemoveAll([](const stWarAhead& war) { return war.i32Castle == 0; });
    wars.Sort([](const stWarAhead& a, const stWarAhead& b) { return a.ui32Start < b.ui32Start; });
    SP_WARS_AHEAD news;
    for (int i = 0; i < wars.Count(); ++i) news.stWars[i] = wars[i];
    news.stBattles[static_cast<int>(enum_CastleType::MainCastle)] = TimesOfCastle(server, hero);
    news.stBattles[static_cast<int>(enum_CastleType::StrongPoint)] = TimesOfPoints(server, hero);
    news.stBattles[static_cast<int>(enum_CastleType::WorldCastle)] = TimesOfCapital(server, hero);
    const std::string all = BytesOf(news.stWars) + BytesOf(news.stBattles);
    if (std::exchange(hero.Of<ToldWars>().All, all) != all) session.Send(news);
}
const EachSecond calendar(TellWars);
} // namespace

} // namespace Server
