#include "server/castles/War.h"
#include "game/rules/SiegeRules.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/SiegeNews.h"
#include "server/Days.h"
#include "server/castles/Allies.h"
#include "server/castles/CastleWar.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Guards.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/WarReport.h"
#include "server/clans/Clan.h"
#include "server/clans/ClanTalk.h"
#include "server/clans/Members.h"
#include "server/field/FightBook.h"
#include "server/social/Orders.h"
#include "tables/castles/TextData_CastleInfo.h"

#include <span>

namespace Server {

namespace {
using Days::Minute;
using SiegeRules::SacredObjects, SiegeRules::ListedObjects, SiegeRules::SignBoard, SiegeRules::InnerGate;

constexpr uint32_t Length = WarLasts, UntilAllFight = 8 * Minute;
constexpr uint32_t Eve = 5;            // seconds before it
constexpr uint32_t LastFight = Minute; // for the board, once it was broken
constexpr uint32_t Farewell = 20;      // after its end
constexpr std::array OuterGates{SiegeRules::SouthGate, SiegeRules::EastGate, SiegeRules::NorthGate};

struct Wars {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    // By server of the list.
    std::map<int, CastleWar> On;
    std::map<int, uint32_t> EndedAt; // the last one
};
CastleWar& WarOn(GameServer& server, const Session& session) {
    return server.Of<Wars>().On[session.Channel];
}
bool IsThere(const Session& session) {
    const Hero& hero = *session.Playing->Self;
    return session.At == Stage::Playing && hero.Map == CastleMap && session.Playing->Battle == 0; // no other one
}
void TellThere(const GameServer& server, const Session& session, const auto& news) {
    for (Session* each : PeopleInCastle(server, session)) each->Send(news);
}

// --- Clans

struct Claim {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
    Siege* What;
};
// Those that have declared war for the castle, or hold it.
List<Claim> ClaimsOn(const GameServer& server, int channel) {
    List<Claim> claims;
    for (const auto& [clan, master] : LedClansOn(server, channel))
        if (Siege& siege = master->Of<Siege>(); siege.DeclaredAt != 0) claims.Add({clan, master, &siege});
    return claims;
}
std::string NameOfClan(const GameServer& server, uint32_t unique) {
    if (const auto clan = server.ClanOf(unique)) return clan->Name;
    const Invented::Clan* invented = InventedClan(unique);
    return invented ? invented->Name : "";
}
Hero* PlayedOwner(const GameServer& server, const Session& session) { // null when nobody plays the castle's owner
    for (const Claim& claim : ClaimsOn(server, session.Channel))
        if (Holds(server, *claim.What)) return claim.Master.get();
    return nullptr;
}
CastleDefence DefenceIn(GameServer& server, const Session& session, const CastleWar& war) {
    Field& field = server.FieldOn(session, CastleMap);
    return {server, field, PlayedOwner(server, session), OwnCastle, war.LevelOfFoes};
}
uint32_t ClanFor(GameServer& server, Hero& hero) { // whoever fights there; volunteers do it for another one
    const uint32_t army = SiegeOf(server, hero).DeclaredAt != 0 ? 0 : HiredBy(server, hero);
    return army != 0 ? army : BannerOf(server, hero);
}
// Declared for this war, not for a later one.
bool IsOf(const CastleWar& war, const Siege& siege) {
    return siege.IsFought && (Invented::AreRich || StartOf(siege) <= war.Start);
}
WarFighter& FighterIn(const CastleWar& war, Hero& hero) {
    WarFighter& fighter = hero.Of<WarFighter>();
    if (fighter.War != war.Start) fighter = {.War = war.Start};
    if (WarDeeds& deeds = hero.Of<WarDeeds>(); std::exchange(deeds.War, war.Start) != war.Start)
        deeds.At.erase(OwnCastle);
    return fighter;
}

// --- What is told

SP_CASTLE_UICON StageNews(Siege_State stage, uint32_t seconds = 0, const std::string& clan = "") {
    SP_CASTLE_UICON news;
    news.iCastleType = static_cast<int>(stage);
    news.ui32_StateRemainInSec = seconds;
    news._strGuildName = clan;
    return news;
}
uint32_t Until(const GameServer& server, uint32_t time) {
    return time - std::min(time, server.Clock());
}
// What is left of each, in percent, a byte each from the lowest on.
uint32_t Lives(const Field& field, std::span<const int> kinds) {
    uint32_t word = 0;
    for (size_t i = 0; i < kinds.size(); ++i) word |= static_cast<uint32_t>(field.PercentOf(kinds[i])) << (8 * i);
    return word;
}
SP_CASTLE_LIVE HowItStands(const GameServer& server, const CastleWar& war) {
    SP_CASTLE_LIVE fight;
    fight._i32RemainSec = static_cast<int>(Until(server, war.HasBegun ? war.Start + Length : war.Start));
    fight._ui32GateAndTowerHpPer = war.Gates;
    fight._ui32SinmulHpPer = war.Lives;
    fight._wcSinmulCharacterName_1 = war.Names[0];
    fight._wcSinmulCharacterName_2 = war.Names[1];
    fight._wcSinmulCharacterName_3 = war.Names[2];
    fight._wcSinmulCharacterName_4 = war.Names[3];
    return fight;
}
SP_CASTLE_TIMER HolderOfBoard(const GameServer& server, const CastleWar& war) {
    SP_CASTLE_TIMER news;
    news.ui32_MaxEndTime = LastFight;
    news.ui32_EndTime = Until(server, war.DecidedAt);
    news.strGuildName = NameOfClan(server, war.Taker);
    const auto clan = server.ClanOf(war.Taker);
    news.i32Symbols = clan ? clan->Mark : MarkOfInvented(news.strGuildName.Text());
    return news;
}
void TellObject(const GameServer& server, const Session& session, ObjectNews event, size_t object,
                const std::string& first, const std::string& second = "") {
    SP_CASTLE_SINMUL_BROADCAST news;
    news._ui32Type = SP_CASTLE_SINMUL_BROADCAST::News.Of(static_cast<int>(event)) |
                     SP_CASTLE_SINMUL_BROADCAST::Object.Of(static_cast<int>(object) + 1);
    news._strCharName_1 = first;
    news._strCharName_2 = second;
    TellThere(server, session, news);
}
void TellCountdown(GameServer& server, Session& session, const CastleWar& war) {
    if (!war.HasBegun)
        session.Send(StageNews(Siege_State::Eve, Until(server, war.Start)));
    else
        session.Send(StageNews(Siege_State::Ing, Until(server, war.Start + UntilAllFight)));
}
// What the client shows of it.
struct ToldWar {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    Siege_State Stage = Siege_State::End;
    uint32_t Start = 0;    // to which it counts down
    int Bar = 0;           // what is left of the building beside him
    uint32_t CalledTo = 0; // the start of that war
};
struct ToldOwner {
    bool IsOwn = false; // the castle is his clan's, and he has heard of it
};
void GreetInCastle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const CastleWar& war = WarOn(server, session);
    if (!IsThere(session) || !war.IsOn()) return;
    WarFighter& fighter = FighterIn(war, hero);
    fighter.RisesAt = 0; // whoever comes is alive
    if (fighter.Side == WarFighter::Watches) fighter.Side = SideOf(server, hero);
    fighter.Clan = ClanFor(server, hero);
    hero.Of<ToldWar>().Stage = war.HasBegun ? Siege_State::Ing : Siege_State::Eve;
    hero.Of<ToldWar>().Bar = 0;
    TellCastle(server, session);
    TellCountdown(server, session, war);
    session.Send(HowItStands(server, war));
    if (war.IsInnerOpen || war.AllFight) session.Send(StageNews(Siege_State::Castle_FreeForAll_NoMsg));
    if (war.DecidedAt != 0) session.Send(HolderOfBoard(server, war));
}

// --- What the main screen shows elsewhere: an icon with the time until a fight, and who has won

struct PartInWar { // of somebody who is elsewhere
    enum { None, Fights, HasDeclared, MayVolunteer } As = None;
    uint32_t Start = 0; // of that war
};
PartInWar PartInNextWar(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    const CastleWar& war = WarOn(server, session);
    const bool isDeclared = Wants(server, siege);
    if (war.IsOn() && (!isDeclared || IsOf(war, siege)) && SideOf(server, hero) != WarFighter::Watches)
        return {PartInWar::Fights, war.Start};
    if (isDeclared) return {PartInWar::HasDeclared, StartOf(siege)};
    // Whoever can join an army, or has done so, sees at any time when the next one begins.
    const uint32_t next = war.Start != 0 ? war.Start : PlayedOwner(server, session) ? 0 : NextWar(server.Clock());
    const bool isTimeLeft = server.Clock() + WaitForWar < next || WarWithRoom(server, session.Channel) != 0;
    if (isTimeLeft && !IsExiled(hero) && (MayVolunteer(server, hero) || PhaseOfService(server, hero, OwnCastle)))
        return {PartInWar::MayVolunteer, next};
    return {};
}

struct FightIcon {
    Siege_State Stage;
    uint32_t Start; // of the fight
    uint32_t Left;  // seconds that it shows: until then, and later until what comes next
};
FightIcon IconOf(const GameServer& server, const CastleWar& war, const PartInWar& part) {
    const uint32_t left = Until(server, part.Start);
    if (left > 0) return {left > Eve ? Siege_State::Ready : Siege_State::Eve, part.Start, left};
    const bool mayFight = part.As == PartInWar::Fights || part.As == PartInWar::MayVolunteer;
    if (mayFight && war.HasBegun) return {Siege_State::Ing, part.Start, Until(server, war.Start + UntilAllFight)};
    return {Siege_State::End, part.Start, 0};
}
FightIcon IconOf(const GameServer& server, const StrongPoints::Fight& fight) {
    constexpr uint32_t LastWords = 2; // seconds: a countdown of its own tells of a strong point until then
    if (server.Clock() < fight.Start + LastWords) return {Siege_State::Ready, fight.Start, Until(server, fight.Start)};
    return {Siege_State::Ing, fight.Start, Until(server, fight.End)};
}

// Members and those who have joined an army hear of each war, a while after it was announced.
void CallFighter(GameServer& server, Session& session, const CastleWar& war) {
    constexpr uint32_t OtherNews = 20; // seconds: much begins with a round time
    Hero& hero = *session.Playing->Self;
    const uint32_t left = Until(server, war.Start);
    if (hero.LeadsClan() || left <= Eve || left + OtherNews >= NoticeOfWar()) return;
    if (std::exchange(hero.Of<ToldWar>().CalledTo, war.Start) == war.Start) return;
    const bool isHired = HiredBy(server, hero) != 0;
    TellOne(session, NoticeLook::Siege,
            isHired ? "의용대로 싸울 공성전이 곧 시작됩니다." : "우리 문파의 공성전이 곧 시작됩니다.");
    if (!isHired) TalkOfSiege(server, session, war.Start);
}
// Once; the icon is there each time.
void CallVolunteer(GameServer& server, Session& session, const CastleWar& war) {
    Hero& hero = *session.Playing->Self;
    ToldWar& told = hero.Of<ToldWar>();
    if (war.Start == 0 || told.CalledTo != 0 || !MayVolunteer(server, hero)) return;
    told.CalledTo = war.Start;
    TellOne(session, NoticeLook::Siege, "곧 공성전입니다. '의용대 모집'을 눌러 참전해 보세요!");
}
void TellStage(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map == CastleMap) return;
    const CastleWar& war = WarOn(server, session);
    const PartInWar part = PartInNextWar(server, session);
    // The same icon leads to a strong point, when the player fights for that before.
    const auto point = StrongPoints::FightAhead(server, hero);
    const bool isPointFirst = point && (part.As == PartInWar::None || point->Start < part.Start);
    const FightIcon icon = isPointFirst ? IconOf(server, *point) : IconOf(server, war, part);
    if (part.As == PartInWar::Fights && !isPointFirst) CallFighter(server, session, war);
    if (part.As == PartInWar::MayVolunteer) CallVolunteer(server, session, war);
    ToldWar& told = hero.Of<ToldWar>();
    const bool isNewTime = std::exchange(told.Start, icon.Start) != icon.Start &&
                           (icon.Stage == Siege_State::Ready || icon.Stage == Siege_State::Ing);
    if (std::exchange(told.Stage, icon.Stage) != icon.Stage || isNewTime)
        session.Send(StageNews(icon.Stage, icon.Left));
}
void TellOwner(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map == CastleMap || AwaitsReport(hero)) return; // first that
    const bool isOwn = Holds(server, SiegeOf(server, hero));
    ToldOwner& told = hero.Of<ToldOwner>();
    if (isOwn && !told.IsOwn && hero.OwnClan) session.Send(StageNews(Siege_State::CastleStolen, 0, hero.OwnClan->Name));
    told.IsOwn = isOwn;
}

// --- Its course

void Prepare(GameServer& server, const Session& session, CastleWar& war, uint32_t start) {
    war = {};
    war.Start = std::max(start, server.Clock() + 1);
    Field& field = server.FieldOn(session, CastleMap);
    field.Wage(Field::War::Ahead);
    DefenceIn(server, session, war).Fortify();
    for (int npc = SiegeRules::SouthGate; npc < SignBoard; ++npc) field.Raise(npc);
    war.Gates = Lives(field, OuterGates);
    war.Lives = Lives(field, ListedObjects);
}
List<Field::Fall> TakeFallen(Field& field) {
    List<Field::Fall> fallen = field.TakeFallen(AlliedWarriors, SignBoard);
    for (const Field::Fall& captain : field.TakeFallen(CaptainOfDefenders, CaptainOfAttackers)) fallen.Add(captain);
    return fallen;
}
void Close(GameServer& server, const Session& session, CastleWar& war) {
    Field& field = server.FieldOn(session, CastleMap);
    field.Wage(Field::War::None);
    for (int npc = AlliedWarriors; npc <= SignBoard; ++npc) field.Raze(npc);
    for (const int captain : {CaptainOfDefenders, CaptainOfAttackers}) field.Raze(captain);
    TakeFallen(field);
    war = {};
}

void GiveUp(Siege& siege, Clan& clan, bool isPaidBack) {
    if (isPaidBack) clan.Give({siege.Paid, siege.PaidRubies});
    siege.DeclaredAt = 0;
    siege.IsFought = false;
    siege.Paid = siege.PaidRubies = 0;
}
// What becomes of the castle, and of those who have it or want it.
void SettleClaims(GameServer& server, const Session& session, const CastleWar& war, bool isTaken) {
    for (const Claim& claim : ClaimsOn(server, session.Channel)) {
        Siege& siege = *claim.What;
        const bool wasOwner = Holds(server, siege);
        if (!wasOwner && !IsOf(war, siege)) continue;
        if (isTaken && claim.Of->Unique == war.Taker) {
            siege.IsFought = false; // so it is his
            siege.Defences = 0;
        } else if (wasOwner && isTaken) { // nobody else gets these taxes
            claim.Of->Give({siege.Coins, siege.Gold});
            siege = {.Gold = 0, .Coins = 0};
        } else if (wasOwner) { // as for each day's battle that nobody has seen
            siege.DefendedOn = Days::OfPlayers(server.Clock());
            siege.CountDefence();
        } else {
            GiveUp(siege, *claim.Of, StartOf(siege) > server.Clock());
        }
    }
    if (isTaken && !PlayedClan(server, war.Taker)) PassToInvented(server, session.Channel, war.Taker);
}
// How clients are told of an end.
struct EndNews {
    Siege_State ToWinners, ToLosers, Elsewhere;
};
EndNews NewsOf(WarDecision by) {
    using enum Siege_State;
    switch (by) {
    case WarDecision::Draw: return {CastleDraw, CastleDraw, CastleDraw};
    case WarDecision::Board: return {CastleTower_Broken, CastleStolen, CastleStolen};
    default: return {CastleDefence_Win, CastleStolen, CastleDefence_Win};
    }
}
bool HasWon(GameServer& server, Hero& hero, const CastleWar& war, WarDecision by) {
    if (by == WarDecision::Draw) return false;
    return by == WarDecision::Board ? ClanFor(server, hero) == war.Taker
                                    : hero.Of<WarFighter>().Side == WarFighter::Defends;
}
void End(GameServer& server, Session& session, CastleWar& war, WarDecision by) {
    const bool isTaken = by == WarDecision::Board;
    const uint32_t before = OwnerOn(server, session.Channel).Clan;
    SettleClaims(server, session, war, isTaken);
    const std::string owner = NameOfClan(server, isTaken ? war.Taker : before);
    const EndNews news = NewsOf(by);
    std::set<const Clan*> winners;
    for (Session* each : PeopleInCastle(server, session)) {
        const bool hasWon = HasWon(server, *each->Playing->Self, war, by);
        each->Send(StageNews(hasWon ? news.ToWinners : news.ToLosers, 0, owner));
        ReportWar(server, *each, by, hasWon, winners);
        if (HiredBy(server, *each->Playing->Self) == 0) TalkOfItsEnd(server, *each, hasWon);
    }
    for (Session* each : PeopleElsewhere(server, session)) {
        each->Send(StageNews(news.Elsewhere, 0, owner));
        Hero& hero = *each->Playing->Self;
        hero.Of<ToldOwner>().IsOwn = Holds(server, SiegeOf(server, hero));
    }
    if (isTaken) { // windows of castles show whose it is, and whose army pays
        for (Session* each : PeopleInCastle(server, session)) TellCastle(server, *each);
        for (Session* each : PeopleElsewhere(server, session)) TellCastle(server, *each);
    }
    Field& field = server.FieldOn(session, CastleMap);
    field.Wage(Field::War::Ahead);
    if (isTaken) field.Raze(SignBoard); // for good now
    war.OverAt = server.Clock() + Farewell;
    server.Of<Wars>().EndedAt[session.Channel] = server.Clock();
}
// Nobody has come for whom the war was declared: friends of who was first have won it.
void LeaveToFriends(GameServer& server, Session& session, CastleWar& war) {
    const List<Claim> claims = ClaimsOn(server, session.Channel);
    const auto first = std::ranges::min_element(claims, {}, [](const Claim& claim) { return claim.What->DeclaredAt; });
    for (const Claim& claim : claims)
        if (claim.Of == first->Of)
            claim.What->IsFought = false;
        else
            GiveUp(*claim.What, *claim.Of, true);
    Close(server, session, war);
}

void Announce(const GameServer& server, const Session& session, Siege_State event) {
    TellThere(server, session, StageNews(event));
}
void LetClansFight(GameServer& server, Session& session, Siege_State event) {
    server.FieldOn(session, CastleMap).Wage(Field::War::OfClans);
    Announce(server, session, event);
}

void BoardFalls(GameServer& server, Session& session, CastleWar& war, uint32_t by) {
    const auto hero = server.accounts.Numbered(by);
    const bool isSaved = hero && hero->Of<WarFighter>().Side == WarFighter::Defends;
    war.Taker = isSaved ? OwnerOn(server, session.Channel).Clan : hero ? ClanFor(server, *hero) : war.Batters;
    const bool isFirst = war.DecidedAt == 0;
    if (isFirst) war.DecidedAt = server.Clock() + LastFight;
    TellThere(server, session, HolderOfBoard(server, war)); // first: the board comes under its sign
    war.BoardRisesAt = server.Clock() + 1;
    if (isFirst && !std::exchange(war.AllFight, true)) LetClansFight(server, session, Siege_State::Castle_FreeForAll);
}
void GateFalls(GameServer& server, Session& session, CastleWar& war, int gate) {
    Field& field = server.FieldOn(session, CastleMap);
    if (gate == InnerGate) {
        if (std::exchange(war.IsInnerOpen, true)) return;
        field.Batter(InnerGate, 100); // its other doors
        Announce(server, session, Siege_State::CastleGate_Broken_InSide);
        field.Raise(SignBoard);
        LetClansFight(server, session, Siege_State::Create_CastleTower);
    } else {
        Announce(server, session,
                 gate == SiegeRules::SouthGate  ? Siege_State::CastleGate_SouthBroken
                 : gate == SiegeRules::EastGate ? Siege_State::CastleGate_EastBroken
                                                : Siege_State::CastleGate_NorthBroken);
    }
    if (Lives(field, OuterGates) != 0) return;
    if (gate != InnerGate) Announce(server, session, Siege_State::CastleGate_Broken_OutSide);
    if (war.IsInnerOpen) Announce(server, session, Siege_State::CastleGate_AllBroken);
}

// By sacred object, in the order of the windows: who carries its power now; empty for nobody.
using Carriers = std::array<std::string, SacredObjects>;
Carriers CarriersNow(const GameServer& server, const Session& session, const CastleWar& war) {
    Carriers names;
    if (war.At == Front::Board) names[ObjectOfCaptain] = CaptainOf(server, war);
    for (const Session* each : PeopleInCastle(server, session)) {
        const Hero& hero = *each->Playing->Self;
        const int power = each->Playing->IsAlive() ? PowerOn(hero) : 0;
        if (power == 0) continue;
        const int object = SiegeRules::FirstSacredObject + (power - SiegeRules::FirstBuff) % SacredObjects;
        names[static_cast<size_t>(std::ranges::find(ListedObjects, object) - ListedObjects.begin())] = hero.Name;
    }
    return names;
}
// All hear when somebody begins to strike it.
void FollowBlows(GameServer& server, const Session& session, CastleWar& war, size_t object) {
    const Field& field = server.FieldOn(session, CastleMap);
    const Player* foe = field.FoeOf(ListedObjects[object]);
    const bool isStruck = foe && field.PercentOf(ListedObjects[object]) < 100;
    if (isStruck && !war.AreStruck[object])
        TellObject(server, session, ObjectNews::Challenged, object, foe->Self->Name);
    war.AreStruck[object] = isStruck;
}
// It stands as long as nobody carries its power.
void FollowCarrier(GameServer& server, const Session& session, size_t object, const std::string& before,
                   const std::string& now) {
    Field& field = server.FieldOn(session, CastleMap);
    const bool stands = field.PercentOf(ListedObjects[object]) > 0;
    if (now.empty() && !stands) field.Raise(ListedObjects[object]);
    if (!now.empty() && stands) field.Raze(ListedObjects[object]);
    if (now == before) return;
    if (now.empty())
        TellObject(server, session, ObjectNews::Back, object, "");
    else
        TellObject(server, session, before.empty() ? ObjectNews::Taken : ObjectNews::Stolen, object, now, before);
}
void FollowPowers(GameServer& server, const Session& session, CastleWar& war) {
    const Carriers before = std::exchange(war.Names, CarriersNow(server, session, war));
    for (size_t object = 0; object < SacredObjects; ++object) {
        FollowBlows(server, session, war, object);
        FollowCarrier(server, session, object, before[object], war.Names[object]);
    }
}

// Those of whom players are members first, so that these can fight with them.
uint32_t AttackerOn(GameServer& server, const Session& session, uint32_t start) {
    const Claim* first = nullptr;
    const List<Claim> claims = ClaimsOn(server, session.Channel);
    for (const Claim& claim : claims)
        if (!Holds(server, *claim.What) && StartOf(*claim.What) <= start &&
            (!first || claim.What->DeclaredAt < first->What->DeclaredAt))
            first = &claim;
    if (first) return first->Of->Unique;
    const auto assailants = AssailantsOn(server, session.Channel);
    for (const Session* each : server.Players())
        if (const uint32_t clan = BannerOf(server, *each->Playing->Self);
            each->Channel == session.Channel && IsAssailant(server, session.Channel, clan))
            return clan;
    return assailants[0]->Unique;
}
// One of the wars that begin by themselves is near.
void CallToWar(GameServer& server, Session& session, CastleWar& war) {
    const uint32_t start = NextWar(server.Clock());
    if (server.Clock() + NoticeOfWar() < start) return;
    if (!BeginsByItself(server, session.Channel, start)) return; // its owner defends it at another time
    Prepare(server, session, war, start);
    war.By = AttackerOn(server, session, start);
    war.HasFighters = true;
}

// Everybody takes his place, with what the owner has paid for since it was announced.
void Begin(GameServer& server, Session& session, CastleWar& war) {
    Field& field = server.FieldOn(session, CastleMap);
    field.Wage(Field::War::OfSides);
    war.LevelOfFoes = LevelOfFoes(server, session, war);
    const CastleDefence defence = DefenceIn(server, session, war);
    defence.Fortify();
    constexpr Spot WhereSoldiersCome{27, 61}; // to one gate
    defence.PostGuards(Post::AtGate, war.By != 0 ? std::optional(WhereSoldiersCome) : std::nullopt);
    defence.PostGuards(Post::Within);
    Hero* owner = PlayedOwner(server, session);
    if (const int allies = owner ? Allies::Come(server, field, *owner) : 0)
        TellThere(server, session, NoticeLook::Banner, fmt::format("동맹 문파 {}곳이 싸우러 왔습니다!", allies));
    for (Session* each : PeopleInCastle(server, session)) TellCountdown(server, *each, war);
    TellThere(server, session, HowItStands(server, war));
}
// Volunteers and members may come late, and want a match, too.
void MatchWhoComes(GameServer& server, Session& session, CastleWar& war) {
    const int level = LevelOfFoes(server, session, war);
    if (level <= war.LevelOfFoes) return;
    war.LevelOfFoes = level;
    DefenceIn(server, session, war).Fortify();
}
// The inner gate gives way when all sacred objects have been felled.
void FollowFalls(GameServer& server, Session& session, CastleWar& war) {
    Field& field = server.FieldOn(session, CastleMap);
    for (const Field::Fall& fall : TakeFallen(field)) {
        const auto by = fall.By == 0 ? nullptr : server.accounts.Numbered(fall.By);
        Session* const there = by ? server.SessionOf(by->Unique) : nullptr;
        if (there && (IsGuard(fall.Npc) || IsBesieger(fall.Npc))) CountFelled(*there);
        if (by && SiegeRules::IsBuilding(fall.Npc)) ++by->Of<WarFighter>().Broken;
        if (fall.Npc == SignBoard) BoardFalls(server, session, war, fall.By);
        if (SiegeRules::IsGate(fall.Npc)) GateFalls(server, session, war, fall.Npc);
        if (!SiegeRules::IsSacredObject(fall.Npc)) continue;
        war.Felled.insert(fall.Npc);
        if (war.Felled.size() == SacredObjects) field.Batter(InnerGate, 100);
    }
}
// Who fights elsewhere hears how the buildings fare, by halves.
void FollowDamages(GameServer& server, Session& session, CastleWar& war) {
    struct Building {
        int Npc;
        const char* Name;
    };
    constexpr std::array<Building, 5> buildings{{{SiegeRules::SouthGate, "남문"},
                                                 {SiegeRules::EastGate, "동문"},
                                                 {SiegeRules::NorthGate, "서문"},
                                                 {InnerGate, "내성문"},
                                                 {SignBoard, "현판"}}};
    const Field& field = server.FieldOn(session, CastleMap);
    for (size_t i = 0; i < buildings.size(); ++i) {
        const int left = field.PercentOf(buildings[i].Npc), step = left == 0 || left > 50 ? 0 : left > 20 ? 50 : 20;
        if (std::exchange(war.Damages[i], step) == step || step == 0) continue;
        for (Session* each : PeopleInCastle(server, session))
            TellOne(*each,
                    each->Playing->Self->Of<WarFighter>().Side == WarFighter::Attacks ? NoticeLook::Good
                                                                                      : NoticeLook::Bad,
                    fmt::format("{}의 내구도가 {}% 남았습니다.", buildings[i].Name, step));
    }
}
// Gates, objects and who carries the powers: all who are there hear of a change.
void FollowState(GameServer& server, Session& session, CastleWar& war) {
    const auto told = std::tuple(war.Names, war.Gates, war.Lives);
    FollowPowers(server, session, war);
    FollowDamages(server, session, war);
    const Field& field = server.FieldOn(session, CastleMap);
    war.Gates = Lives(field, OuterGates);
    war.Lives = Lives(field, ListedObjects);
    if (told != std::tuple(war.Names, war.Gates, war.Lives)) TellThere(server, session, HowItStands(server, war));
}

void AwaitWar(GameServer& server, Session& session, CastleWar& war) {
    // Whoever has declared one that the server has forgotten comes with the next.
    Siege& siege = MasterOf(server, *session.Playing->Self).Of<Siege>();
    if (Invented::AreRich) siege.IsFought = false; // friends have taken care of it
    if (siege.IsFought && StartOf(siege) <= server.Clock()) siege.DeclaredAt = server.Clock();
    CallToWar(server, session, war);
}
// None while it goes on. Who has the board when its last minute is over has won.
std::optional<WarDecision> DecisionNow(const GameServer& server, const Session& session, const CastleWar& war) {
    if (war.DecidedAt != 0) {
        if (server.Clock() < war.DecidedAt) return std::nullopt;
        return war.Taker == OwnerOn(server, session.Channel).Clan ? WarDecision::WonBack : WarDecision::Board;
    }
    if (server.Clock() < war.Start + Length) return std::nullopt;
    return war.IsInnerOpen ? WarDecision::Draw : WarDecision::Time;
}
void FollowFight(GameServer& server, Session& session, CastleWar& war) {
    const uint32_t now = server.Clock();
    if (war.BoardRisesAt != 0 && now >= war.BoardRisesAt) {
        war.BoardRisesAt = 0;
        server.FieldOn(session, CastleMap).Raise(SignBoard, war.Taker);
    }
    FollowFalls(server, session, war);
    MatchWhoComes(server, session, war);
    if (war.By != 0 && !AttackWithSoldiers(server, session, war, DefenceIn(server, session, war)))
        return End(server, session, war, WarDecision::Soldiers);
    FollowState(server, session, war);
    if (const auto decision = DecisionNow(server, session, war)) return End(server, session, war, *decision);
    if (now < war.Start + UntilAllFight || war.AllFight) return;
    war.AllFight = true;
    LetClansFight(server, session, Siege_State::Castle_FreeForAll);
}
void StepWar(GameServer& server, Session& session) {
    CastleWar& war = WarOn(server, session);
    const uint32_t now = server.Clock();
    if (war.Start == 0) return AwaitWar(server, session, war);
    if (war.SteppedAt == now) return; // for another player
    war.SteppedAt = now;
    if (war.OverAt != 0) {
        if (now < war.OverAt) return;
        for (Session* each : PeopleInCastle(server, session)) LeaveCastle(server, *each);
        return Close(server, session, war);
    }
    if (now < war.Start) return;
    if (!war.HasFighters && now >= war.Start + war.Waits) return LeaveToFriends(server, session, war);
    if (!war.HasBegun) {
        war.HasBegun = true;
        Begin(server, session, war);
    }
    FollowFight(server, session, war);
}

// Each sees how the building beside him fares. Powers don't leave the castle, nor outlive its war.
void FollowFighter(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const CastleWar& war = WarOn(server, session);
    if (!IsThere(session) || war.Start == 0) {
        if (const int power = PowerOn(hero)) hero.Buffs[power] = 0;
        hero.Of<WarFighter>() = {};
        return;
    }
    const WarFighter& fighter = FighterIn(war, hero);
    constexpr int Beside = 10;            // tiles
    constexpr int64_t OfHolding = 15'000; // deeds of who stands there for a second
    const bool isBoardTheirs = war.DecidedAt != 0 && war.OverAt == 0 && war.Taker == fighter.Clan;
    if (isBoardTheirs && session.Playing->IsAlive() && hero.At.StepsTo(PlaceOf(Front::Board)) <= Beside)
        hero.Of<WarDeeds>().At[OwnCastle] += OfHolding;
    const Field& field = server.FieldOf(session);
    const int building = field.NearestOf(
        *session.Playing, {SiegeRules::SouthGate, SiegeRules::EastGate, SiegeRules::NorthGate, InnerGate, SignBoard});
    SP_Special_Npc_HpBar_UI news;
    news.iPer = building == 0 ? 0 : field.PercentOf(building);
    if (std::exchange(hero.Of<ToldWar>().Bar, news.iPer) != news.iPer) session.Send(news);
}

// Whoever looks is waited for.
CastleWar& AwaitFighters(GameServer& server, const Session& session, Siege& siege) {
    CastleWar& war = WarOn(server, session);
    if (war.OverAt != 0 || !Invented::AreRich) return war; // that one begins by itself
    siege.IsFought = true;
    if (war.Start == 0) Prepare(server, session, war, StartOf(siege));
    return war;
}

// --- The castle's map, as the window of sieges shows it

void TellHolders(GameServer& server, Session& session, const CP_CASTLE_WORLDMAPINFO_POS& request) {
    const CastleWar& war = WarOn(server, session);
    const auto tell = [&](uint32_t object, Spot at) {
        SP_CASTLE_WORLDMAP_POS answer;
        answer.Unique = object;
        answer._poition = at.OnMap();
        answer._mapIndex = CastleMap;
        session.Send(answer);
    };
    bool isTold = false;
    for (size_t i = 0; i < war.Names.size(); ++i) {
        const std::string& name = war.Names[i];
        if (name.empty()) continue;
        std::optional<Spot> at;
        if (const auto holder = server.accounts.Named(session.Channel, name))
            at = holder->At;
        else if (name == CaptainOf(server, war))
            at = server.FieldOn(session, CastleMap).PlaceOf(Soldiers);
        if (!at) continue;
        tell(static_cast<uint32_t>(i), *at);
        isTold = true;
    }
    if (!isTold) tell(static_cast<uint32_t>(int{request.i32_Unique}), {}); // it waits for an answer
}
// The strong point for which he fights now, and not for the castle; 0 none.
int PointInstead(GameServer& server, const Session& session, int sideAtCastle) {
    Hero& hero = *session.Playing->Self;
    if (IsThere(session)) return 0;
    const bool isFree = sideAtCastle == WarFighter::Watches || StrongPoints::FoughtFor(hero) != 0;
    return isFree ? StrongPoints::FightNow(server, hero) : 0;
}
void AddBuildings(SP_CASTLE_WORLDMAPINFO& answer, const Field& field, bool isPeace) {
    constexpr uint32_t Unhurt = 100, AllUnhurt = Unhurt * 0x01010101u; // a byte each
    const std::array gates{SiegeRules::SouthGate, SiegeRules::EastGate, InnerGate};
    for (size_t i = 0; i < gates.size(); ++i) {
        const uint32_t left = isPeace ? Unhurt : static_cast<uint32_t>(field.PercentOf(gates[i]));
        answer.ui32CastleGate |= left << (answer.FirstGate + 8 * i);
    }
    answer.ui32CastleSinmul = isPeace ? AllUnhurt : Lives(field, ListedObjects);
}
// An attacker who has fallen rises where he wants, after a while.
uint32_t SecondsToRise(const GameServer& server, Hero& hero) {
    constexpr uint32_t Rest = 5;
    uint32_t& risesAt = hero.Of<WarFighter>().RisesAt;
    if (risesAt == 0) risesAt = server.Clock() + Rest;
    return Until(server, risesAt);
}
void TellMap(GameServer& server, Session& session, const CP_CASTLE_WORLDMAPINFO&) {
    Hero& hero = *session.Playing->Self;
    Siege& siege = MasterOf(server, hero).Of<Siege>();
    CastleWar& war = WarOn(server, session);
    const int atCastle = IsThere(session) ? FighterIn(war, hero).Side : SideOf(server, hero);
    const int point = PointInstead(server, session, atCastle);
    const int side = point != 0 ? StrongPoints::SideAt(server, hero, point) : atCastle;
    const bool attacks = side == WarFighter::Attacks;
    if (attacks && point == 0 && hero.OwnClan && siege.DeclaredAt != 0) AwaitFighters(server, session, siege);
    SP_CASTLE_WORLDMAPINFO answer;
    answer.iMapIndex = CastleMap;
    answer.ui32CastleGate = attacks ? answer.Attacks : side == WarFighter::Defends ? answer.Defends : answer.LooksOn;
    if (attacks && !session.Playing->IsAlive()) answer._ui32WarpLimitTick = SecondsToRise(server, hero);
    if (point == 0) // a strong point has none
        AddBuildings(answer, server.FieldOn(session, CastleMap), war.Start == 0);
    for (size_t i = 0; i < war.Names.size(); ++i) answer.SinmulBuffInfos[static_cast<int64_t>(i)].name = war.Names[i];
    session.Send(answer);
    TellHolders(server, session, {});
}

void TellOwnSide(Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    if (hero.Map == CastleMap) own._PC_Info.dwDetail |= PersonDetail::CastleTeam.Of(hero.Of<WarFighter>().Side);
}

const Answers<TellMap, TellHolders> maps(Stage::Playing);
const OwnPart ownSide(TellOwnSide);
const Greeting greeting(GreetInCastle);
const EachSecond stage(TellStage), owners(TellOwner), wars(StepWar), fighters(FollowFighter);
} // namespace

static List<Session*> PeopleWho(const GameServer& server, const Session& session, bool areInCastle) {
    List<Session*> people;
    for (Session* each : server.Players())
        if (each->Channel == session.Channel && each->At == Stage::Playing && IsThere(*each) == areInCastle)
            people.Add(each);
    return people;
}
List<Session*> PeopleInCastle(const GameServer& server, const Session& session) {
    return PeopleWho(server, session, true);
}
List<Session*> PeopleElsewhere(const GameServer& server, const Session& session) {
    return PeopleWho(server, session, false);
}
void TellThere(const GameServer& server, const Session& session, NoticeLook look, const std::string& news) {
    for (Session* each : PeopleInCastle(server, session)) TellOne(*each, look, news);
}

// --- Sides and powers

int SideOf(GameServer& server, Hero& hero) {
    if (IsExiled(hero)) return WarFighter::Watches;
    const Siege& siege = SiegeOf(server, hero);
    if (Holds(server, siege)) return WarFighter::Defends;
    if (siege.DeclaredAt != 0) return WarFighter::Attacks;
    const uint32_t army = HiredBy(server, hero), clan = ClanFor(server, hero);
    if (clan != 0 && clan == OwnerOn(server, hero.Channel).Clan) return WarFighter::Defends;
    return army != 0 || IsAssailant(server, hero.Channel, clan) ? WarFighter::Attacks : WarFighter::Watches;
}
bool OfOneClan(const Hero& one, const Hero& other) {
    return one.OwnClan && one.OwnClan == other.OwnClan;
}
bool OnOneSide(Hero& one, Hero& other) {
    const int side = one.Of<WarFighter>().Side;
    return side != WarFighter::Watches && side == other.Of<WarFighter>().Side;
}

int PowerOn(const Hero& hero) {
    const auto power = hero.Buffs.lower_bound(SiegeRules::FirstBuff);
    return power != hero.Buffs.end() && SiegeRules::IsSiegeBuff(power->first) ? power->first : 0;
}
// Four of the attackers and four of the defenders.
static int PowerFor(Hero& hero, int object) {
    const bool defends = hero.Of<WarFighter>().Side == WarFighter::Defends;
    return PowerOn(hero) != 0 ? 0 : SiegeRules::FirstBuff + object + (defends ? SacredObjects : 0);
}
int PowerOf(Hero& hero, int npc) {
    return SiegeRules::IsSacredObject(npc) ? PowerFor(hero, npc - SiegeRules::FirstSacredObject) : 0;
}
int PowerFrom(Hero& fallen, Hero& winner) {
    const int power = PowerOn(fallen);
    return power == 0 ? 0 : PowerFor(winner, (power - SiegeRules::FirstBuff) % SacredObjects);
}

// --- Who declares, comes and goes

uint32_t NoticeOfWar() {
    return (Invented::AreRich ? 1 : 10) * Minute;
}
bool BeginsByItself(const GameServer& server, int channel, uint32_t start) {
    bool isHeld = false, isWanted = false;
    for (const Claim& claim : ClaimsOn(server, channel)) {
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
    const List<Claim> claims = ClaimsOn(server, session.Channel);
    // What other players want or have is fought for in any case.
    if (war.Start == 0 && claims.Count() < 2) return;
    bool isHeld = false; // so somebody is there who defends it
    for (const Claim& claim : claims) {
        const bool isOwner = Holds(server, *claim.What);
        isHeld |= isOwner;
        if (!isOwner) claim.What->IsFought = true;
        if (claim.Of == hero.OwnClan) continue;
        for (Session* each : MembersThere(server, *claim.Of)) each->Send(StageNews(Siege_State::Msg));
    }
    if (war.Start == 0 && Invented::AreRich) Prepare(server, session, war, StartOf(hero.Of<Siege>()));
    war.HasFighters |= isHeld;
}
bool CallOffWar(GameServer& server, Session& session) {
    CastleWar& war = WarOn(server, session);
    Siege& siege = session.Playing->Self->Of<Siege>();
    if (war.HasBegun && IsOf(war, siege)) return false;
    siege.IsFought = false;
    const List<Claim> claims = ClaimsOn(server, session.Channel);
    const bool isWanted =
        war.HasBegun || std::ranges::any_of(claims, [&](const Claim& claim) { return IsOf(war, *claim.What); });
    if (war.Start != 0 && !isWanted && PeopleInCastle(server, session).Empty()) Close(server, session, war);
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
    return isFirst && !PlayedClan(server, war.By) ? ClanFor(server, *session.Playing->Self) : war.By;
}
// He is one of the fighters from now on. In peace the war is prepared for him.
static void TakePart(GameServer& server, Session& session, uint32_t start, Cause cause, int side) {
    Hero& hero = *session.Playing->Self;
    CastleWar& war = WarOn(server, session);
    if (war.Start == 0) {
        Prepare(server, session, war, start);
        war.By = AssailantsOn(server, session.Channel)[0]->Unique;
    }
    war.HasFighters = true;
    if (cause == Cause::OwnClaim) MasterOf(server, hero).Of<Siege>().IsFought = true;
    if (side == WarFighter::Attacks) war.By = SoldiersBeside(server, session, war);
    WarFighter& fighter = FighterIn(war, hero);
    fighter.Side = side;
    fighter.Clan = ClanFor(server, hero);
}
WayIn ComeToWar(GameServer& server, Session& session, int place) {
    enum { NotNow = 2, IsThereAlready = 3, OnlyFighters = 4, Later = 1004 };
    const auto refuse = [](int why) { return WayIn{.WhyNot = why}; };
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    const CastleWar& war = WarOn(server, session);
    const int before = IsThere(session) ? FighterIn(war, hero).Side : WarFighter::Watches;
    const int side = before != WarFighter::Watches ? before : SideOf(server, hero);
    const bool attacks = side == WarFighter::Attacks;
    if (side == WarFighter::Watches) return refuse(OnlyFighters);
    if (war.OverAt != 0) return refuse(NotNow);
    if (!attacks && war.DecidedAt != 0 && IsThere(session)) return refuse(Later);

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
uint32_t WarEndsAt(GameServer& server, int channel) {
    const CastleWar& war = server.Of<Wars>().On[channel];
    return war.IsOn() ? war.Start + Length : 0;
}
bool IsWarFought(GameServer& server, int channel) {
    const uint32_t end = WarEndsAt(server, channel);
    return end != 0 && end <= server.Clock() + Length;
}
bool HasWarEndedSince(GameServer& server, int channel, uint32_t since) {
    return server.Of<Wars>().EndedAt[channel] >= since;
}
bool RisesInCastle(GameServer& server, Session& session) {
    if (!IsThere(session) || session.Playing->Self->Of<WarFighter>().Side != WarFighter::Defends) return false;
    if (!WarOn(server, session).IsOn()) return false;
    server.LoadMap(session, CastleMap, EntranceOf(false, YardOfDefenders));
    return true;
}
bool HasMissedEnd(GameServer& server, const Session& session, Hero& hero) {
    if (hero.Map != CastleMap || hero.Dungeon.Place) return false;
    const CastleWar& war = WarOn(server, session);
    return !war.IsOn() || hero.Of<WarFighter>().War != war.Start;
}
void HideWar(Session& session) {
    session.Playing->Self->Of<ToldWar>().Stage = Siege_State::End;
    session.Send(StageNews(Siege_State::End));
}
void LeaveCastle(GameServer& server, Session& session) {
    if (const int power = PowerOn(*session.Playing->Self)) session.Playing->Self->Buffs[power] = 0; // it stays there
    HideWar(session);
    const int home = MapOfRevival(server.world, *session.Playing->Self);
    server.LoadMap(session, home, server.world.Maps.at(home).Start);
}

} // namespace Server
