// Who declares war for the castle, comes to it and leaves it.
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/field/FightBook.h"

#include <span>

namespace Server {

// Whoever looks is waited for.
CastleWar& AwaitFighters(GameServer& server, const Session& session, Siege& siege) {
    CastleWar& war = WarOn(server, session);
    if (war.OverAt != 0 || !Invented::AreRich) return war; // that one begins by itself
    siege.IsFought = true;
    if (war.Start == 0) PrepareWar(server, session, war, StartOf(siege));
    return war;
}
bool BeginsByItself(const GameServer& server, int channel, uint32_t start) {
    bool isHeld = false, isWanted = false;
    for (const WarClaim& claim : ClaimsOnCastle(server, channel)) {
        const bool holds = Holds(server, *claim.What);
        isHeld |= holds;
        isWanted |= !holds && StartOf(*claim.What) <= start;
    }
    return !isHeld || isWanted;
}
void WaitForOlderWay(GameServer& server, Session& session) {
    Siege& siege = session.Playing->Self->Of<Siege>();
    AwaitFighters(server, session, siege).Waits = CastleWar::LongPatience;
}
void AnnounceWar(GameServer& server, Session& session) {
    CastleWar& war = WarOn(server, session);
    Hero& hero = *session.Playing->Self;
    const List<WarClaim> claims = ClaimsOnCastle(server, session.Channel);
    // What other players want or have is fought for in any case.
    if (war.Start == 0 && claims.Count() < 2) return;
    bool isHeld = false; // so somebody is there who defends it
    for (const WarClaim& claim : claims) {
        const bool isOwner = Holds(server, *claim.What);
        isHeld |= isOwner;
        if (!isOwner) claim.What->IsFought = true;
        if (claim.Of == hero.OwnClan) continue;
        for (Session* each : MembersThere(server, *claim.Of)) each->Send(StageNews(Siege_State::Msg));
    }
    if (war.Start == 0 && Invented::AreRich) PrepareWar(server, session, war, StartOf(hero.Of<Siege>()));
    war.HasFighters |= isHeld;
}
bool CallOffWar(GameServer& server, Session& session) {
    CastleWar& war = WarOn(server, session);
    Siege& siege = session.Playing->Self->Of<Siege>();
    if (war.HasBegun && IsDeclaredFor(war, siege)) return false;
    siege.IsFought = false;
    const List<WarClaim> claims = ClaimsOnCastle(server, session.Channel);
    const bool isWanted = war.HasBegun || std::ranges::any_of(claims, [&](const WarClaim& claim) {
                              return IsDeclaredFor(war, *claim.What);
                          });
    if (war.Start != 0 && !isWanted && PeopleInCastle(server, session).Empty()) CloseWar(server, session, war);
    siege.DeclaredAt = 0;
    TellStage(server, session); // before the client asks what it may do now
    return true;
}

// Where the sides come into the castle, by the places that clients name.
static Spot EntranceOf(bool attacks, int place) {
    using namespace CastleAction;
    struct Entrance {
        int Place;
        Spot At;
    };
    // The first one is for whoever has no choice.
    static constexpr std::array ofAttackers{Entrance{CampOfAttackers, {17, 61}},
                                            Entrance{CampOfAttackers + 1, {61, 17}}};
    static constexpr std::array ofDefenders{
        Entrance{YardOfDefenders, {69, 61}},      Entrance{WhereNeeded, {36, 61}},
        Entrance{CourtOfDefenders, {50, 50}},     Entrance{CourtOfDefenders + 1, {73, 50}},
        Entrance{CourtOfDefenders + 2, {73, 73}}, Entrance{CourtOfDefenders + 3, {50, 73}},
        Entrance{BeforeGate, {29, 64}},           Entrance{BeforeGate + 1, {64, 29}},
        Entrance{BeforeGate + 2, {64, 94}}};
    const std::span<const Entrance> entrances = attacks ? std::span<const Entrance>(ofAttackers) : ofDefenders;
    const auto chosen = std::ranges::find(entrances, place, &Entrance::Place);
    return chosen == entrances.end() ? entrances.front().At : chosen->At;
}
// Before the gate that has suffered most, else behind it, and at last beside the board.
static Spot PlaceToDefend(const Field& field, const CastleWar& war) {
    if (!war.HasBegun) return EntranceOf(false, CastleAction::WhereNeeded);
    if (war.IsInnerOpen) return PlaceOf(Front::Board);
    const auto weakest = std::ranges::min_element(OuterGates, {}, [&](int gate) { return field.PercentOf(gate); });
    if (field.PercentOf(*weakest) == 0) return PlaceOf(Front::InnerGate);
    return EntranceOf(false, CastleAction::BeforeGate + static_cast<int>(weakest - OuterGates.begin()));
}
// For whose sake somebody comes to the castle.
enum class Cause { OwnCastle, OwnClaim, Others };
// When the war begins to which he comes. In peace that is a new one; none while it isn't time for it.
static std::optional<uint32_t> StartFor(const GameServer& server, const CastleWar& war, const Siege& siege,
                                        Cause cause) {
    constexpr uint32_t ToPrepare = 10;
    if (war.Start != 0) {
        const bool isForLaterOne = cause == Cause::OwnClaim && !Invented::AreRich && StartOf(siege) > war.Start;
        return isForLaterOne ? std::nullopt : std::optional(war.Start);
    }
    const uint32_t now = server.Clock(), soon = now + ToPrepare;
    if (cause == Cause::OwnCastle) {
        const uint32_t defence = NextDefence(siege, now);
        if (defence > now + NoticeOfWar()) return std::nullopt;
        return std::max(soon, defence);
    }
    if (!Invented::AreRich) return std::nullopt; // the others begin by themselves
    return cause == Cause::OwnClaim ? StartOf(siege) : soon;
}
// The clan whose soldiers attack, now that a player does so, too.
static uint32_t SoldiersBeside(GameServer& server, const Session& session, const CastleWar& war) {
    if (Invented::AreRich) return 0; // whoever tries it out sees each stage
    const bool isFirst = !war.HasBegun && PeopleInCastle(server, session).Empty();
    return isFirst && !PlayedClan(server, war.By) ? ClanInWar(server, *session.Playing->Self) : war.By;
}
// He is one of the fighters from now on. In peace the war is prepared for him.
static void TakePart(GameServer& server, Session& session, uint32_t start, Cause cause, int side) {
    Hero& hero = *session.Playing->Self;
    CastleWar& war = WarOn(server, session);
    if (war.Start == 0) {
        PrepareWar(server, session, war, start);
        war.By = AssailantsOn(server, session.Channel)[0]->Unique;
    }
    war.HasFighters = true;
    if (cause == Cause::OwnClaim) MasterOf(server, hero).Of<Siege>().IsFought = true;
    if (side == WarFighter::Attacks) war.By = SoldiersBeside(server, session, war);
    WarFighter& fighter = FighterIn(war, hero);
    fighter.Side = side;
    fighter.Clan = ClanInWar(server, hero);
}
WayIn ComeToWar(GameServer& server, Session& session, int place) {
    enum { NotNow = 2, IsThereAlready = 3, OnlyFighters = 4, Later = 1004 }; // as clients know the reasons
    const auto refuse = [](int why) { return WayIn{.WhyNot = why}; };
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    const CastleWar& war = WarOn(server, session);
    const int before = IsInCastle(session) ? FighterIn(war, hero).Side : WarFighter::Watches;
    const int side = before != WarFighter::Watches ? before : SideOf(server, hero);
    const bool attacks = side == WarFighter::Attacks;
    if (side == WarFighter::Watches) return refuse(OnlyFighters);
    if (war.OverAt != 0) return refuse(NotNow);
    const bool isLastFight = war.DecidedAt != 0; // defenders go nowhere else then
    if (!attacks && isLastFight && IsInCastle(session)) return refuse(Later);

    const Cause cause = siege.DeclaredAt == 0 ? Cause::Others : attacks ? Cause::OwnClaim : Cause::OwnCastle;
    const std::optional<uint32_t> start = StartFor(server, war, siege, cause);
    if (!start) return refuse(NotNow);
    TakePart(server, session, *start, cause, side);

    constexpr int Near = 5; // tiles
    const Spot to = !attacks && place == CastleAction::WhereNeeded
                        ? PlaceToDefend(server.FieldOn(session, CastleMap), war)
                        : EntranceOf(attacks, place);
    if (before != WarFighter::Watches && session.Playing->IsAlive() && hero.At.StepsTo(to) <= Near)
        return refuse(IsThereAlready);
    return {.To = to};
}
bool RisesInCastle(GameServer& server, Session& session) {
    if (!IsInCastle(session) || session.Playing->Self->Of<WarFighter>().Side != WarFighter::Defends) return false;
    if (!WarOn(server, session).IsOn()) return false;
    server.LoadMap(session, CastleMap, EntranceOf(false, CastleAction::YardOfDefenders));
    return true;
}
bool HasMissedEnd(GameServer& server, const Session& session, Hero& hero) {
    if (hero.Map != CastleMap || hero.Dungeon.Place) return false;
    const CastleWar& war = WarOn(server, session);
    return !war.IsOn() || hero.Of<WarFighter>().War != war.Start;
}
void LeaveCastle(GameServer& server, Session& session) {
    if (const int power = PowerOn(*session.Playing->Self)) session.Playing->Self->Buffs[power] = 0; // it stays there
    HideWar(session);
    const int home = MapOfRevival(server.world, *session.Playing->Self);
    server.LoadMap(session, home, server.world.Maps.at(home).Start);
}

} // namespace Server
