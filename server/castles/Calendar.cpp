// Tells each player the next battles for castles in which he can take part: with his clan, as a volunteer who has been
// taken in, or as one who could still apply. Also tells when each castle is fought for. CallsToBattles.cpp calls him
// there.
#include "protocol/WarsAhead.h"
#include "server/Feature.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Castles.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/field/Villains.h"

namespace Server {

namespace {
stWarAhead WarForCastle(GameServer& server, const Session& session) {
    const PartInWar part = PartInNextWar(server, session);
    if (part.As == PartInWar::None) return {};
    const bool mayVolunteer = part.As == PartInWar::MayVolunteer;
    return {.i32Castle = OlderCastle::Main,
            .i32Part = mayVolunteer ? stWarAhead::CanVolunteer : stWarAhead::Fights,
            .ui32Start = part.Start,
            .ui32From = part.From,
            .ui32Last = mayVolunteer ? LastApplication(OlderCastle::Main, part.Start) : 0};
}
stWarAhead FightForPoint(GameServer& server, Hero& hero) {
    if (const auto fight = StrongPoints::FightAhead(server, hero)) {
        const bool canGoNow = StrongPoints::PointToFightFor(server, hero) == fight->Castle;
        return {.i32Castle = fight->Castle,
                .i32Part = stWarAhead::Fights,
                .ui32Start = fight->Start,
                .ui32From = canGoNow ? 0 : fight->Start - WaitForWar};
    }
    const int castle = StrongPoints::All[0]; // the battles for both begin at the same time
    const uint32_t start = BattleToJoin(server, hero, castle);
    if (start == 0) return {};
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

stBattleTimes TimesOfCastle(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    const auto warFrom = [](uint32_t start) { return stBattleTimes{start, start + WarLasts}; };
    const Siege& siege = SiegeOf(server, hero);
    const bool awaitsOwnWar = siege.Wants() && PhaseOf(server, hero).State != enum_CastleState::War;
    if (awaitsOwnWar) return warFrom(ToldStartOf(siege)); // as the phases of the older windows say
    const PartInWar part = PartInNextWar(server, session);
    const bool looksOn = part.As == PartInWar::None || part.As == PartInWar::MayVolunteer;
    if (!looksOn) return warFrom(part.Start);
    if (const uint32_t end = WarEndsAt(server, session.Channel)) return {end - WarLasts, end};
    const ComingWar next = NextWarOn(server, session.Channel);
    return next.WaitsForDefenders ? stBattleTimes() : warFrom(next.Start);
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
} // namespace
void TellWars(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (IsExiled(hero)) return;
    List<stWarAhead> wars{WarForCastle(server, session), FightForPoint(server, hero),
                          BattleAhead(server, hero, HomeCastle, OlderCastle::Keep),
                          BattleAhead(server, hero, CastleOfServers, OlderCastle::OfServers)};
    wars.RemoveAll([](const stWarAhead& war) { return war.i32Castle == 0; });
    wars.Sort([](const stWarAhead& a, const stWarAhead& b) { return a.ui32Start < b.ui32Start; });
    SP_WARS_AHEAD news;
    for (int i = 0; i < wars.Count(); ++i) news.stWars[i] = wars[i];
    news.stBattles[static_cast<int>(enum_CastleType::MainCastle)] = TimesOfCastle(server, session);
    news.stBattles[static_cast<int>(enum_CastleType::StrongPoint)] = TimesOfPoints(server, hero);
    news.stBattles[static_cast<int>(enum_CastleType::WorldCastle)] = TimesOfCapital(server, hero);
    const std::string all = BytesOf(news.stWars) + BytesOf(news.stBattles);
    if (std::exchange(hero.Of<ToldWars>().All, all) != all) session.Send(news);
}
static const EachSecond calendar(TellWars);

} // namespace Server
