// Who is called to a battle for a castle, when, and with which words.
#include "server/Feature.h"
#include "server/castles/CastleWar.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/ClanTalk.h"

namespace Server {

namespace {
struct CalledTo {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // whoever signs in anew is called again
    uint32_t War = 0; // the start of the last war for the castle of which he got a message; 0: none so far
    bool HasHeardOfWars() const { return War != 0; }
    int Point = 0;                                   // the strong point where he was told that he can fight
    enum_CastleState Phase = enum_CastleState::None; // that of the siege, as it was a second ago
};

// Members of the clan that holds the castle are called as soon as its defenders recruit.
void CallOwners(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const enum_CastleState now = PhaseOf(server, hero).State, before = std::exchange(hero.Of<CalledTo>().Phase, now);
    if (before == enum_CastleState::Peace && now == enum_CastleState::MercenaryRecruit && SiegeOf(server, hero).Holds())
        TellOne(session, NoticeLook::Banner, "곧 우리 성이 공격받습니다. '공성 이동'으로 지키러 가세요.");
}
// Members of the clans that fight, and volunteers, are called some time after the war was announced.
void CallFighter(GameServer& server, Session& session, uint32_t start) {
    // seconds: after the announcement, since much else happens at round times; and before the war, when it is too late
    constexpr uint32_t OtherNews = 20, Last = 5;
    Hero& hero = *session.Playing->Self;
    const uint32_t now = server.Clock(), announced = start - NoticeOfWar();
    const bool isTime = now > announced + OtherNews && now + Last < start;
    CalledTo& called = hero.Of<CalledTo>();
    if (hero.LeadsClan() || !isTime || called.War == start) return;
    called.War = start;
    const bool isHired = HiredBy(server, hero) != ClanBanner::None;
    TellOne(session, NoticeLook::Banner,
            isHired ? "의용대로 싸울 공성전이 곧 시작됩니다." : "우리 문파의 공성전이 곧 시작됩니다.");
    if (!isHired) TalkOfSiege(server, session, start);
}
// Others are invited to volunteer, only once after each sign-in; the icon is there for each war.
void InviteVolunteer(Session& session, const CastleWar& war) {
    CalledTo& called = session.Playing->Self->Of<CalledTo>();
    if (!war.IsOn() || called.HasHeardOfWars()) return;
    called.War = war.Start;
    TellOne(session, NoticeLook::Banner, "곧 공성전입니다. '의용대 모집'을 눌러 참전해 보세요!");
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
        TellOne(session, NoticeLook::Banner, "거점 전투가 시작됩니다. '공성전'을 눌러 싸우러 가세요.");
}
void CallToBattles(GameServer& server, Session& session) {
    CallOwners(server, session);
    if (session.Playing->Self->Map != CastleMap) CallToCastle(server, session);
    CallToPoint(server, session);
}
const EachSecond callsToBattles(CallToBattles);
} // namespace

} // namespace Server
