// Runs a war for the castle, second by second.
#include "server/castles/War.h"
#include "game/rules/SiegeRules.h"
#include "protocol/enums/Castles.h"
#include "server/ForTrying.h"
#include "server/castles/Allies.h"
#include "server/castles/CastleWar.h"
#include "server/castles/Guards.h"
#include "server/castles/SiegeArmies.h"
#include "server/clans/Clan.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

namespace {
using Days::Minute;
using SiegeRules::SacredObjects, SiegeRules::ListedObjects, SiegeRules::SignBoard, SiegeRules::InnerGate;

struct Wars {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<int, CastleWar> On; // by server of the list
};
CastleDefence DefenceIn(GameServer& server, int channel, const CastleWar& war) {
    Field& field = server.FieldOn(channel, CastleMap);
    return {server, field, PlayedOwner(server, channel), OlderCastle::Main, war.Besiegers != ClanBanner::None};
}

void Announce(const GameServer& server, int channel, Siege_State event) {
    TellThere(server, channel, StageNews(event));
}
// Each clan fights for itself from now on, if it doesn't already since the inner gate is open. Players are told once.
void AnnounceFreeForAll(GameServer& server, int channel, CastleWar& war) {
    if (std::exchange(war.IsFreeForAllTold, true)) return;
    server.FieldOn(channel, CastleMap).Wage(Field::War::OfClans);
    Announce(server, channel, Siege_State::Castle_FreeForAll);
}

// The clan that has the board after `by`, or soldiers when that is 0, have broken it.
ClanBanner TakerOfBoard(GameServer& server, int channel, const CastleWar& war, uint32_t by) {
    const auto hero = server.accounts.Numbered(by);
    if (!hero) return server.FieldOn(channel, CastleMap).ClanOf(Soldiers, war.Besiegers);
    const bool isSaved = hero->Of<WarFighter>().Side == WarFighter::Defends;
    return isSaved ? OwnerOn(server, channel).Banner : ClanInWar(server, *hero);
}
void BoardFalls(GameServer& server, int channel, CastleWar& war, uint32_t by) {
    war.Taker = TakerOfBoard(server, channel, war, by);
    const bool isFirst = war.Phase != WarPhase::LastMinute;
    if (isFirst) {
        war.Phase = WarPhase::LastMinute;
        war.LastMinuteEnds = server.Clock() + SiegeHours::LastFight;
    }
    // clients take the new board's owner from this, so it comes before the board
    TellThere(server, channel, HolderOfBoard(server, war));
    war.BoardRisesAt = server.Clock() + 1;
    if (isFirst) AnnounceFreeForAll(server, channel, war);
}
Siege_State NewsOfOuterGate(int gate) {
    if (gate == SiegeRules::SouthGate) return Siege_State::CastleGate_SouthBroken;
    if (gate == SiegeRules::EastGate) return Siege_State::CastleGate_EastBroken;
    return Siege_State::CastleGate_NorthBroken;
}
void GateFalls(GameServer& server, int channel, CastleWar& war, int gate) {
    Field& field = server.FieldOn(channel, CastleMap);
    const bool areOuterOpen = LivesOf(field, OuterGates) == 0;
    if (gate == InnerGate) {
        if (war.IsInnerOpen()) return;
        war.Phase = WarPhase::AtBoard;
        field.Wear(InnerGate, 100 * Field::Percent); // the inner gate has several doors
        Announce(server, channel, Siege_State::CastleGate_Broken_InSide);
        field.Raise(SignBoard);
        field.Wage(Field::War::OfClans);
        Announce(server, channel, Siege_State::Create_CastleTower);
    } else {
        Announce(server, channel, NewsOfOuterGate(gate));
        if (areOuterOpen) Announce(server, channel, Siege_State::CastleGate_Broken_OutSide);
    }
    if (areOuterOpen && war.IsInnerOpen()) Announce(server, channel, Siege_State::CastleGate_AllBroken);
}

// Prepares the next of the wars that begin every half hour, once it is near.
void CallToWar(GameServer& server, int channel, CastleWar& war) {
    const uint32_t start = NextWar(server.Clock());
    if (server.Clock() + NoticeOfWar() < start) return;
    if (!BeginsByItself(server, channel, start)) return; // the castle's owner defends it at another time
    PrepareWar(server, channel, war, start);
    war.Besiegers = BesiegersAtAnnouncement(server, channel, start);
    war.HasFighters = true;
}

// The war begins: guards, soldiers and allies come. Their strength includes what the owner has paid for since the war
// was announced.
void Begin(GameServer& server, int channel, CastleWar& war) {
    Field& field = server.FieldOn(channel, CastleMap);
    field.Wage(Field::War::OfSides);
    const CastleDefence defence = DefenceIn(server, channel, war);
    defence.Fortify();
    constexpr Spot WhereSoldiersCome{27, 61}; // beside one gate
    defence.PostGuards(Post::AtGate,
                       war.Besiegers != ClanBanner::None ? std::optional(WhereSoldiersCome) : std::nullopt);
    defence.PostGuards(Post::Within);
    if (Hero* owner = PlayedOwner(server, channel)) Allies::Come(server, field, *owner);
    field.Raise(Garrison, ClanBanner::None, WhereSoldiersCome,
                VolunteersOf(server, OwnerOn(server, channel).Banner, OlderCastle::Main));
    for (Session* each : PeopleInCastle(server, channel)) TellCountdown(server, *each, war);
    TellThere(server, channel, HowItStands(server, war));
}
// Follows what has fallen. The inner gate gives way when all sacred objects have been felled.
void FollowFalls(GameServer& server, int channel, CastleWar& war) {
    Field& field = server.FieldOn(channel, CastleMap);
    for (const Field::Fall& fall : field.TakeFallen()) {
        if (fall.Npc == SignBoard) BoardFalls(server, channel, war, fall.By);
        if (SiegeRules::IsGate(fall.Npc)) GateFalls(server, channel, war, fall.Npc);
        if (!SiegeRules::IsSacredObject(fall.Npc)) continue;
        war.Felled.insert(fall.Npc);
        if (war.Felled.size() == SacredObjects) field.Wear(InnerGate, 100 * Field::Percent);
    }
}
// Tells everybody in the castle when gates or sacred objects lose life, or a power has another carrier.
void FollowState(GameServer& server, int channel, CastleWar& war) {
    const auto told = std::tuple(war.Carriers, war.LivesOfGates, war.LivesOfObjects);
    FollowPowers(server, channel, war);
    const Field& field = server.FieldOn(channel, CastleMap);
    war.LivesOfGates = LivesOf(field, OuterGates);
    war.LivesOfObjects = LivesOf(field, ListedObjects);
    if (told != std::tuple(war.Carriers, war.LivesOfGates, war.LivesOfObjects))
        TellThere(server, channel, HowItStands(server, war));
}

// In peace: what brings about the next war.
void AwaitWar(GameServer& server, int channel, CastleWar& war) {
    // The server may have forgotten a declared war when it was restarted. Its clan then fights in the next one.
    for (const WarClaim& claim : ClaimsOnCastle(server, channel))
        if (claim.What->Wants() && TimesOf(*claim.What).Start <= server.Clock())
            claim.What->DeclaredAt = server.Clock();
    PrepareTrial(server, channel);
    if (war.IsPeace()) CallToWar(server, channel, war);
}
// No player has come to a war that is only tried out, so friends win it for the clan.
void LeaveToFriends(GameServer& server, int channel, CastleWar& war) {
    if (const auto first = FirstToDeclare(server, channel, war.Start)) first->What->Win();
    CloseWar(server, channel, war);
}
// How the war is decided; none while it goes on. Once the board is broken, whoever has it at the end of the last minute
// wins.
std::optional<WarDecision> DecisionNow(const GameServer& server, int channel, const CastleWar& war) {
    if (war.Phase == WarPhase::LastMinute) {
        if (server.Clock() < war.LastMinuteEnds) return std::nullopt;
        return war.Taker == OwnerOn(server, channel).Banner ? WarDecision::WonBack : WarDecision::Board;
    }
    if (server.Clock() < war.Start + WarLasts) return std::nullopt;
    return war.IsInnerOpen() ? WarDecision::Draw : WarDecision::Time;
}
void FollowFight(GameServer& server, int channel, CastleWar& war) {
    const uint32_t now = server.Clock();
    if (war.BoardRisesAt != 0 && now >= war.BoardRisesAt) {
        war.BoardRisesAt = 0;
        Field& field = server.FieldOn(channel, CastleMap);
        field.ClearRuin(SignBoard);
        field.Raise(SignBoard, war.Taker);
    }
    FollowFalls(server, channel, war);
    if (war.Besiegers != ClanBanner::None) {
        const bool fightOn = AttackWithSoldiers(server, channel, war, DefenceIn(server, channel, war));
        if (!fightOn) return EndWar(server, channel, war, WarDecision::Soldiers);
    }
    FollowState(server, channel, war);
    if (const auto decision = DecisionNow(server, channel, war)) return EndWar(server, channel, war, *decision);
    if (now >= war.Start + CastleWar::UntilAllFight) AnnounceFreeForAll(server, channel, war);
}
// One second of the war, or of peace.
void StepWar(GameServer& server, int channel) {
    CastleWar& war = WarOn(server, channel);
    const uint32_t now = server.Clock();
    if (war.IsPeace()) return AwaitWar(server, channel, war);
    if (war.Phase == WarPhase::Over) {
        if (now < war.LeaveAt) return;
        for (Session* each : PeopleInCastle(server, channel)) LeaveCastle(server, *each);
        return CloseWar(server, channel, war);
    }
    if (now < war.Start) return;
    constexpr uint32_t Patience = 20;
    if (!war.HasFighters && now >= war.Start + Patience) return LeaveToFriends(server, channel, war);
    if (war.Phase == WarPhase::Announced) {
        war.Phase = WarPhase::AtGates;
        Begin(server, channel, war);
    }
    FollowFight(server, channel, war);
}
void FollowWars(GameServer& server) {
    std::set<int> stepped; // servers of the list
    for (Session* each : server.Players())
        if (stepped.insert(each->Channel).second) StepWar(server, each->Channel);
}

// Whoever stands beside the board while his clan has it does something for his clan.
void CountHolding(const CastleWar& war, const Player& player, const WarFighter& fighter) {
    constexpr int Beside = 10; // tiles
    Hero& hero = *player.Self;
    const bool isBoardTheirs = war.Phase == WarPhase::LastMinute && war.Taker == fighter.Banner;
    if (isBoardTheirs && player.IsAlive() && hero.At.StepsTo(PlaceOf(Front::Board)) <= Beside) CountSecondAtBoard(hero);
}
// A player who leaves the castle loses the power of a sacred object; at the end of the war everybody does.
void FollowFighter(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const CastleWar& war = WarOn(server, session.Channel);
    if (!IsInCastle(session) || war.IsPeace()) {
        if (const int power = PowerOn(hero)) hero.Buffs[power] = 0;
        hero.Of<WarFighter>() = {};
        return;
    }
    CountHolding(war, *session.Playing, FighterOfThisWar(war, hero));
    TellBuildingBeside(server, session);
}

// Who has come for a side keeps it. The others, such as those who enter the game there, fight on their clan's.
void ComeIntoCastle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const CastleWar& war = WarOn(server, session.Channel);
    if (!IsInCastle(session) || !war.IsOn()) return;
    const int before = FighterOfThisWar(war, hero).Side;
    WarFighter& fighter = JoinWar(server, war, hero, before != WarFighter::Watches ? before : SideOf(server, hero));
    fighter.RisesAt = 0; // everybody who comes into the castle is alive
    TellWar(server, session, war);
}

void TellOwnSide(Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    if (hero.Map == CastleMap) own._PC_Info.dwDetail |= PersonDetail::CastleTeam.Of(SideHere(hero));
}

const OwnPart ownSide(TellOwnSide);
const Greeting greeting(ComeIntoCastle);
// The wars go on first, then each player is told how they stand.
const EachSecondForAll wars(FollowWars);
const EachSecond stage(TellStage), owners(TellOwner), fighters(FollowFighter);
} // namespace

CastleWar& WarOn(GameServer& server, int channel) {
    return server.Of<Wars>().On[channel];
}
void PrepareWar(GameServer& server, int channel, CastleWar& war, uint32_t start) {
    war = {};
    war.Phase = WarPhase::Announced;
    war.Start = std::max(start, server.Clock() + 1);
    Field& field = server.FieldOn(channel, CastleMap);
    field.Wage(Field::War::Ahead);
    DefenceIn(server, channel, war).Fortify();
    for (const SiegeRules::Fighter& each : SiegeRules::Fighters) // the board comes when the inner gate is broken
        if (each.Is == SiegeRules::Kind::Gate || each.Is == SiegeRules::Kind::SacredObject) field.Raise(each.Npc);
    war.LivesOfGates = LivesOf(field, OuterGates);
    war.LivesOfObjects = LivesOf(field, ListedObjects);
}
void CloseWar(GameServer& server, int channel, CastleWar& war) {
    Field& field = server.FieldOn(channel, CastleMap);
    field.Wage(Field::War::None);
    for (const SiegeRules::Fighter& each : SiegeRules::Fighters) field.Remove(each.Npc);
    field.TakeFallen();
    war = {};
}
void PrepareTrial(GameServer& server, int channel) {
    constexpr uint32_t Any = std::numeric_limits<uint32_t>::max();
    CastleWar& war = WarOn(server, channel);
    const auto first = FirstToDeclare(server, channel, Any);
    if (!ForTrying::IsWorldReady || !war.IsPeace() || !first) return;
    PrepareWar(server, channel, war, TimesOf(*first->What).Start);
    war.HasFighters = PlayedOwner(server, channel) != nullptr; // there is somebody to defend it
}
uint32_t NoticeOfWar() {
    return ForTrying::IsWorldReady ? Minute : SiegeHours::NoticeOfWar;
}
uint32_t WarEndsAt(GameServer& server, int channel) {
    const CastleWar& war = WarOn(server, channel);
    return war.IsOn() ? war.Start + WarLasts : 0;
}
bool IsWarFought(GameServer& server, int channel) {
    const CastleWar& war = WarOn(server, channel);
    return war.IsOn() && war.Start <= server.Clock();
}

} // namespace Server
