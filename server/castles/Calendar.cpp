// Tells each player the next battles for castles in which he can take part: with his clan, as a volunteer who has been
// taken in, or as one who could still apply. Also tells when each castle is fought for, and calls him to the battles.
#include "protocol/WarsAhead.h"
#include "server/Feature.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Castles.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/ClanTalk.h"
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
    const int castle = StrongPoints::Both[0]; // the battles for both begin at the same time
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
    const auto from = [](uint32_t start) { return stBattleTimes{start, start + WarLasts}; };
    const Siege& siege = SiegeOf(server, hero);
    const bool awaitsOwnWar = siege.Wants() && PhaseOf(server, hero).State != enum_CastleState::War;
    if (awaitsOwnWar) return from(ToldStartOf(siege)); // as the phases of the older windows say
    const PartInWar part = PartInNextWar(server, session);
    const bool looksOn = part.As == PartInWar::None || part.As == PartInWar::MayVolunteer;
    if (!looksOn) return from(part.Start);
    if (const uint32_t end = WarEndsAt(server, session.Channel)) return from(end - WarLasts);
    const uint32_t next = NextWarOn(server, session.Channel);
    return next > server.Clock() ? from(next) : stBattleTimes();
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

// --- Who is called to a battle, when, and with which words

namespace {
struct CalledTo {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // whoever signs in anew is called again
    uint32_t War = 0; // the start of the last war for the castle of which he got a message; 0: none so far
    int Point = 0;    // the strong point where he was told that he can fight
    enum_CastleState Phase = enum_CastleState::None; // that of the siege, as it was a second ago
};

// Members of the clan that holds the castle are called as soon as its defenders recruit.
void CallOwners(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const enum_CastleState now = PhaseOf(server, hero).State, before = std::exchange(hero.Of<CalledTo>().Phase, now);
    if (before == enum_CastleState::Peace && now == enum_CastleState::MercenaryRecruit && SiegeOf(server, hero).Holds())
        TellOne(session, NoticeLook::Siege, "곧 우리 성이 공격받습니다. '공성 이동'으로 지키러 가세요.");
}
// Members of the clans that fight, and volunteers, are called some time after the war was announced.
void CallFighter(GameServer& server, Session& session, uint32_t start) {
    // seconds: after the announcement, since much else happens at round times; and before the war, when it is too late
    constexpr uint32_t OtherNews = 20, Last = 5;
    Hero& hero = *session.Playing->Self;
    const uint32_t left = SecondsUntil(server, start);
    if (hero.LeadsClan() || left <= Last || left + OtherNews >= NoticeOfWar()) return;
    if (std::exchange(hero.Of<CalledTo>().War, start) == start) return;
    const bool isHired = HiredBy(server, hero) != 0;
    TellOne(session, NoticeLook::Siege,
            isHired ? "의용대로 싸울 공성전이 곧 시작됩니다." : "우리 문파의 공성전이 곧 시작됩니다.");
    if (!isHired) TalkOfSiege(server, session, start);
}
// Others are invited to volunteer, only once after each sign-in; the icon is there for each war.
void InviteVolunteer(Session& session, const CastleWar& war) {
    uint32_t& last = session.Playing->Self->Of<CalledTo>().War;
    if (!war.IsOn() || last != 0) return;
    last = war.Start;
    TellOne(session, NoticeLook::Siege, "곧 공성전입니다. '의용대 모집'을 눌러 참전해 보세요!");
}
void CallToCastle(GameServer& server, Session& session) {
    const PartInWar part = PartInNextWar(server, session);
    const auto point = StrongPoints::FightAhead(server, *session.Playing->Self);
    const bool isPointFirst = point && point->Start < part.Start;
    if (part.As == PartInWar::Fights && !isPointFirst) CallFighter(server, session, part.Start);
    if (part.As == PartInWar::MayVolunteer && server.Clock() >= part.From)
        InviteVolunteer(session, WarOn(server, session.Channel));
}
// Whoever can fight for a strong point is called when the fight has begun.
void CallToPoint(GameServer& server, Session& session) {
    constexpr uint32_t CountDownEnds = 4; // seconds after the start, so that he can first read the end of the countdown
    Hero& hero = *session.Playing->Self;
    const auto ahead = StrongPoints::FightAhead(server, hero);
    if (ahead && server.Clock() < ahead->Start + CountDownEnds) return;
    const int castle = StrongPoints::PointToFightFor(server, hero);
    const bool isNews = std::exchange(hero.Of<CalledTo>().Point, castle) != castle;
    if (isNews && castle != 0 && hero.Map != CastleMap)
        TellOne(session, NoticeLook::Siege, "거점 전투가 시작됩니다. '공성전'을 눌러 싸우러 가세요.");
}
void CallToBattles(GameServer& server, Session& session) {
    CallOwners(server, session);
    if (session.Playing->Self->Map != CastleMap) CallToCastle(server, session);
    CallToPoint(server, session);
}
const EachSecond calendar(TellWars), callsToBattles(CallToBattles);
} // namespace

} // namespace Server
