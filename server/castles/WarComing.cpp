// Declaring a war for the castle, coming to it and leaving it.
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/Castles.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/field/Villains.h"

#include <span>

namespace Server {

bool BeginsByItself(const GameServer& server, int channel, uint32_t start) {
    bool isHeld = false, isWanted = false;
    for (const WarClaim& claim : ClaimsOnCastle(server, channel)) {
        isHeld |= claim.What->Holds();
        isWanted |= IsDeclaredFor(start, *claim.What);
    }
    return !isHeld || isWanted;
}
void AnnounceWar(GameServer& server, Session& session) {
    for (const WarClaim& claim : ClaimsOnCastle(server, session.Channel))
        if (claim.Of != session.Playing->Self->OwnClan)
            for (Session* each : MembersThere(server, *claim.Of)) each->Send(StageNews(Siege_State::Msg));
}
// Ends a war that was announced, once nobody has declared it any more and nobody has come yet. If it begins by itself
// each half hour, CallToWar prepares it anew a second later.
static void CloseUnwanted(GameServer& server, int channel, CastleWar& war) {
    if (war.Phase != WarPhase::Announced || !PeopleInCastle(server, channel).Empty()) return;
    const List<WarClaim> claims = ClaimsOnCastle(server, channel);
    const auto wantsIt = [&](const WarClaim& claim) { return IsDeclaredFor(war.Start, *claim.What); };
    if (std::ranges::none_of(claims, wantsIt)) CloseWar(server, channel, war);
}
std::optional<Funds> CallOffWar(GameServer& server, Session& session) {
    CastleWar& war = WarOn(server, session.Channel);
    Siege& siege = session.Playing->Self->Of<Siege>();
    if (war.HasBegun() && IsDeclaredFor(war.Start, siege)) return std::nullopt;
    const Funds paid = siege.GiveUp();
    const bool hasSoldiers = war.Besiegers == BannerOf(*session.Playing->Self);
    if (hasSoldiers)
        war.Besiegers =
            BesiegersAtAnnouncement(server, session.Channel, war.Start); // those of another clan attack instead
    CloseUnwanted(server, session.Channel, war);
    TellStage(server, session); // first, since the client then asks what it can do
    return paid;
}

Spot EntranceOf(int side, int place) {
    using namespace CastlePlace;
    struct Entrance {
        int Place;
        Spot At;
    };
    // The first one is for players who can't choose.
    static constexpr std::array ofAttackers{Entrance{SouthCamp, {17, 61}}, Entrance{EastCamp, {61, 17}}};
    static constexpr std::array ofDefenders{Entrance{YardOfDefenders, {69, 61}}, Entrance{LowerCourt, {50, 50}},
                                            Entrance{RightCourt, {73, 50}}, Entrance{UpperCourt, {73, 73}},
                                            Entrance{LeftCourt, {50, 73}}};
    const std::span<const Entrance> entrances =
        side == WarFighter::Attacks ? std::span<const Entrance>(ofAttackers) : ofDefenders;
    const auto chosen = std::ranges::find(entrances, place, &Entrance::Place);
    return chosen == entrances.end() ? entrances.front().At : chosen->At;
}
// Where defenders are needed: before the most damaged outer gate, or, once one is broken, at the inner gate, and at
// last beside the board.
static Spot PlaceToDefend(const Field& field, const CastleWar& war) {
    constexpr std::array BeforeGates{Spot{29, 64}, Spot{64, 29}, Spot{64, 94}}; // in the order of OuterGates
    if (war.IsInnerOpen()) return PlaceOf(Front::Board);
    const auto weakest = std::ranges::min_element(OuterGates, {}, [&](int gate) { return field.PercentOf(gate); });
    if (field.PercentOf(*weakest) == 0) return PlaceOf(Front::InnerGate);
    return BeforeGates.at(static_cast<size_t>(weakest - OuterGates.begin()));
}
// Why somebody comes: to defend his clan's castle, to fight the war that his clan has declared, or to help another
// clan.
enum class Cause { OwnCastle, OwnClaim, Others };
// When the war begins that he begins by coming in peace: only the owner does, shortly before he has to defend his
// castle. None when he can't begin one now.
static std::optional<uint32_t> StartOfNewWar(uint32_t now, const Siege& siege, Cause cause) {
    constexpr uint32_t ToPrepare = 10;
    const uint32_t defence = NextDefence(siege, now);
    if (cause != Cause::OwnCastle || defence > now + NoticeOfWar()) return std::nullopt;
    return std::max(now + ToPrepare, defence);
}
// When the war begins, or has begun, to which he comes. None when it isn't time for his war.
static std::optional<uint32_t> StartFor(const GameServer& server, const CastleWar& war, const Siege& siege,
                                        Cause cause) {
    if (war.IsPeace()) return StartOfNewWar(server.Clock(), siege, cause);
    const bool isForLaterOne = cause == Cause::OwnClaim && !IsDeclaredFor(war.Start, siege);
    return isForLaterOne ? std::nullopt : std::optional(war.Start);
}
// Makes him a fighter in the war. In peace the war is prepared now.
static void TakePart(GameServer& server, Session& session, uint32_t start, int side) {
    CastleWar& war = WarOn(server, session.Channel);
    const ClanBanner besiegers = BesiegersAtArrival(server, session, side);
    if (war.IsPeace()) PrepareWar(server, session.Channel, war, start);
    war.Besiegers = besiegers;
    war.HasFighters = true;
    JoinWar(server, war, *session.Playing->Self, side);
}
WayIn ComeToWar(GameServer& server, Session& session, int place) {
    using enum WayRefusal;
    const auto refuse = [](WayRefusal why) { return WayIn{.WhyNot = why}; };
    Hero& hero = *session.Playing->Self;
    if (Castles::IsInBattle(hero)) return refuse(NoWay); // that battle has the same map, and ways of its own
    const Siege& siege = SiegeOf(server, hero);
    const CastleWar& war = WarOn(server, session.Channel);
    const int before = IsInCastle(session) ? FighterOfThisWar(war, hero).Side : WarFighter::Watches;
    const int side = before != WarFighter::Watches ? before : SideOf(server, hero);
    const bool attacks = side == WarFighter::Attacks;
    if (side == WarFighter::Watches) return refuse(OnlyFighters);
    if (war.Phase == WarPhase::Over) return refuse(TooEarly);
    // defenders can't change their place while the board is fought for
    if (!attacks && war.Phase == WarPhase::LastMinute && IsInCastle(session)) return refuse(Later);

    const Cause cause = siege.IsNone() ? Cause::Others : attacks ? Cause::OwnClaim : Cause::OwnCastle;
    const std::optional<uint32_t> start = StartFor(server, war, siege, cause);
    if (!start) return refuse(TooEarly);
    TakePart(server, session, *start, side);

    constexpr int Near = 5; // tiles
    const Spot to = !attacks && place == CastlePlace::WhereNeeded
                        ? PlaceToDefend(server.FieldOn(session.Channel, CastleMap), war)
                        : EntranceOf(side, place);
    const bool isThere = before != WarFighter::Watches && session.Playing->IsAlive() && hero.At.StepsTo(to) <= Near;
    return {.To = to, .IsThere = isThere};
}
bool RisesInCastle(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    if (StrongPoints::IsFighting(server, hero)) return true;
    const bool takesPart = hero.Of<WarFighter>().Side != WarFighter::Watches;
    return IsInCastle(session) && takesPart && WarOn(server, session.Channel).IsOn();
}
void ReviveInCastle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (StrongPoints::IsFighting(server, hero)) return StrongPoints::ComeBack(server, session);
    server.LoadMap(session, CastleMap, EntranceOf(hero.Of<WarFighter>().Side));
}
bool HasMissedEnd(GameServer& server, const Session& session, Hero& hero) {
    if (hero.Map != CastleMap || hero.Dungeon.Place) return false;
    if (StrongPoints::FoughtFor(hero) != 0) return !StrongPoints::IsFighting(server, hero);
    const CastleWar& war = WarOn(server, session.Channel);
    return !war.IsOn() || hero.Of<WarFighter>().War != war.Start;
}
void LeaveCastle(GameServer& server, Session& session) {
    // the power stays in the castle
    if (const int power = PowerOn(*session.Playing->Self)) session.Playing->Self->Buffs[power] = 0;
    HideWar(session);
    const int home = MapOfRevival(server.world, *session.Playing->Self);
    server.LoadMap(session, home, server.world.Maps.at(home).Start);
}

} // namespace Server
