// What players ask and order about the siege of this server's castle. The master of a clan declares war, which begins
// minutes later: see War.h. The winner can ask for allies and sets the castle's taxes. Who holds the castle is in
// SiegeOwners.cpp.
#include "server/castles/Siege.h"
#include "protocol/Castles.h"
#include "protocol/ChallengePoints.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/castles/Allies.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Castles.h"
#include "server/castles/HeldCastles.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/Taxes.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/shops/MarketPages.h"
#include "tables/castles/TextData_CastleInfo.h"

#include <ctime>

namespace Server {

namespace {
// A clan that wants this castle, with what it has paid for the declaration.
struct Assailant {
    uint32_t Clan;
    std::string Name, Master;
    stMunpaSymbolInfo Mark;
    int Members, Exp;
    Funds Paid;
};
// All clans that want the castle. The first one fights: the player's own clan if it has declared war. Then come clans
// of other players in the order of their declarations, and then invented ones, of which the player's own is the first.
List<Assailant> AllAssailants(const GameServer& server, Hero& hero) {
    List<std::pair<std::shared_ptr<Clan>, const Siege*>> played;
    for (const auto& [clan, master] : LedClansOn(server, hero.Channel))
        if (const Siege& siege = master->Of<Siege>(); siege.Wants()) played.Add({clan, &siege});
    played.Sort([&](const auto& a, const auto& b) {
        return std::pair(a.first != hero.OwnClan, a.second->DeclaredAt) <
               std::pair(b.first != hero.OwnClan, b.second->DeclaredAt);
    });
    List<Assailant> all;
    for (const auto& [clan, siege] : played)
        all.Add({.Clan = clan->Unique,
                 .Name = clan->Name,
                 .Master = clan->Master().Name,
                 .Mark = clan->Mark,
                 .Members = clan->Members.Count(),
                 .Exp = clan->Exp,
                 .Paid = siege->Paid});
    auto invented = AssailantsOn(server, hero.Channel);
    const ClanBanner own = BannerOf(hero);
    std::ranges::stable_partition(invented, [own](const Invented::Clan* other) { return other->Banner == own; });
    for (const Invented::Clan* other : invented) {
        // null when players can't join it; then only its master is known
        const auto clan = ClanWith(server, other->Banner);
        all.Add({.Clan = AsSeenBy(hero, other->Banner),
                 .Name = other->Name,
                 .Master = other->Master,
                 .Mark = MarkOfInvented(other->Name),
                 .Members = clan ? clan->Members.Count() : 1,
                 .Exp = clan ? clan->Exp : 0,
                 .Paid = {.Coins = CastleAction::LeastPaid}});
    }
    return all;
}
} // namespace

static DateTime_2914kM DateOf(std::time_t time) { // by the clock of the players
    time += Days::Korea;
    std::tm date{};
    gmtime_r(&time, &date);
    const auto part = [](int number) { return static_cast<int16_t>(number); };
    return {part(date.tm_year + 1900), part(date.tm_mon + 1), part(date.tm_mday),
            part(date.tm_hour),        part(date.tm_min),     part(date.tm_sec)};
}
static void TellAllCastles(GameServer& server, Session& session, const CP_CastleInfo&) {
    TellCastle(server, session);
    StrongPoints::Tell(server, session);
}
void TellCastle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    const bool isOwn = hero.OwnClan && siege.Holds();
    SP_CastleInfo answer;
    answer._i32CastleEnterType = answer.AreaIsOpen;
    CastleInfo_2914kM& castle = answer._CastleInfo;
    castle._iCastleIndex = OlderCastle::Main;
    const TaxRates taxes = TaxesOn(server, hero.Channel);
    castle._iTrainingCenterTax = taxes.Training;
    castle._i32DefenceTradeTax = taxes.Trade;
    castle._i32DefenceRegionTax = taxes.Region;
    const CastleOwner owner = OwnerOn(server, hero.Channel);
    castle._iContinueConquer = owner.Defences;
    castle._ui32GuildUnique = AsSeenBy(hero, owner.Banner);
    castle._strGuildName = owner.Name;
    castle._strOwnerCharName = owner.Master;
    castle._iGuildSymbolindex = owner.Mark;
    castle._ui32RemainBattleSecond = SecondsToWar(server, hero);
    castle._i32DeclareCount = AllAssailants(server, hero).Count();
    castle._ui32DeclareInfo = static_cast<uint32_t>(!hero.LeadsClan() ? DeclaerState::None
                                                    : isOwn           ? DeclaerState::Defence
                                                                      : DeclaerState::Attack);
    // clients show this as the time of the next war
    castle._stServerTime = DateOf(server.Clock() + castle._ui32RemainBattleSecond);
    session.Send(answer);
}

static MunpaSimpleInfo NamesWith(uint32_t clan, const std::string& name, const std::string& master,
                                 const stMunpaSymbolInfo& mark) {
    MunpaSimpleInfo names;
    names.uMUnique = clan;
    names.strName = name;
    names.strMasterName = master;
    names.iMarkIDX = NumberOfMark(mark);
    return names;
}
MunpaSimpleInfo NamesOf(const Clan& clan) {
    return NamesWith(clan.Unique, clan.Name, clan.Master().Name, clan.Mark);
}
MunpaSimpleInfo NamesOf(const Invented::Clan& clan) {
    return NamesWith(NumberOf(clan.Banner), clan.Name, clan.Master, MarkOfInvented(clan.Name));
}
CastleChallengeInfo ChallengerWith(const MunpaSimpleInfo& names, int members, int exp, const Funds& paid) {
    constexpr int64_t Most = std::numeric_limits<int>::max(); // there is no room for more
    CastleChallengeInfo clan;
    clan.m_MunpaSimpleInfo = names;
    clan.iMunpaMemberCnt = members;
    clan.iMunpaExp = exp;
    clan.iChallengeDeposit_Coin = static_cast<int>(std::min(paid.Coins, Most));
    clan.iChallengeDeposit_Dia = static_cast<int>(paid.Rubies);
    return clan;
}
int PayDeclaration(const GameServer& server, Session& session, const Funds& paid) {
    Clan& clan = *session.Playing->Self->OwnClan;
    if (paid.Coins < CastleAction::LeastPaid) return CastleRefusal::TooLittlePaid;
    if (!clan.Pay(paid)) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    TellTreasury(server, clan);
    return SUCCESS;
}
void RankChallengers(SP_CastleChallengeInfo& list, int count) {
    auto& clans = list.m_CastleChallengeInfoList;
    const auto points = [&](int clan) { return ChallengePoints::Of(clans[clan], list.iCastleID).Sum(); };
    for (int i = 0; i < count; ++i) {
        int rank = 1;
        for (int other = 0; other < count; ++other) {
            const int ahead = points(other) - points(i);
            if (ahead > 0 || (ahead == 0 && other < i)) ++rank;
        }
        clans[i].iRank = rank;
    }
}

namespace {
void TellDeclarations(GameServer& server, Session& session, const CP_CastleInfo_Declare_Info&) {
    for (const Assailant& one : AllAssailants(server, *session.Playing->Self)) {
        SP_CASTLE_DECLARE_INFO clan;
        clan._ui32BangPaUnique = one.Clan;
        clan._i32SymbolsIndex = one.Mark;
        clan._stGuildName = one.Name;
        clan._stMasterName = one.Master;
        clan._i64DeclareCost = one.Paid.Coins;
        session.Send(clan);
    }
}

// --- Requests of the older windows

void TellChallengers(GameServer& server, Session& session, const CP_CastleChallengeInfo& request) {
    LookAtArmies(server, *session.Playing->Self, request.iCastleID);
    if (request.iCastleID == OlderCastle::OfServers) return Castles::TellArmiesAsChallengers(server, session);
    if (StrongPoints::Has(request.iCastleID)) return StrongPoints::TellChallengers(server, session, request.iCastleID);
    Hero& hero = *session.Playing->Self;
    SP_CastleChallengeInfo answer;
    answer.iCastleID = request.iCastleID;
    int count = 0;
    const List<Assailant> all = AllAssailants(server, hero);
    for (const Assailant& one : all) {
        if (count == answer.m_CastleChallengeInfoList.Count()) break;
        answer.m_CastleChallengeInfoList[count++] =
            ChallengerWith(NamesWith(one.Clan, one.Name, one.Master, one.Mark), one.Members, one.Exp, one.Paid);
    }
    RankChallengers(answer, count);
    const bool attacks = hero.OwnClan && hero.OwnClan->Unique == all.First().Clan;
    // clients with these windows call him to the war later
    if (attacks && hero.LeadsClan()) WaitForOlderWay(server, session);
    session.Send(answer);
}

// --- What the master can do

int Declare(GameServer& server, Session& session, const Funds& paid) {
    Hero& hero = *session.Playing->Self;
    Siege& siege = hero.Of<Siege>();
    if (!hero.LeadsClan() || !siege.IsNone()) return ENUM_ALL_ERROR_FAILED;
    if (const int reason = PayDeclaration(server, session, paid)) return reason;
    siege.Stands = Siege::Standing::Wants;
    siege.DeclaredAt = server.Clock();
    siege.Paid = paid;
    AnnounceWar(server, session);
    TryOutClaims(server, session.Channel);
    return SUCCESS;
}
void TellTaxes(GameServer& server, Session& session, const CP_Castle_Tax_UI&) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    SP_Castle_Tax_UI answer;
    answer._i32Owner = hero.LeadsClan() && siege.Holds() ? 1 : 0;
    answer._i32TradingTax = TaxesOn(server, hero.Channel).Trade;
    answer._i32RegionTax = TaxOnPurchases(server, hero);
    answer._i32UsableGoldTax = siege.Earned.Rubies;
    answer._i32UsableMoneyTax = siege.Earned.Coins;
    answer._i64DefenceRewardGold = TextData_CastleInfo::DefenceGold;
    answer._i64DefenceRewardMoney = TextData_CastleInfo::DefenceCoins;
    answer._i32GuildMembers = hero.OwnClan ? hero.OwnClan->Members.Count() : 0;
    session.Send(answer);
}
int HandOut(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    if (const int reason = WhyNotOrder(server, hero, OlderCastle::Main)) return reason;
    return HandOutTaxes(server, session, request, hero.Of<Siege>().Earned);
}
int Withdraw(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = hero.Of<Siege>();
    if (!hero.LeadsClan() || !siege.Wants()) return ENUM_ALL_ERROR_FAILED;
    const std::optional<Funds> paid = CallOffWar(server, session);
    if (!paid) return ENUM_ALL_ERROR_FAILED; // the war has begun
    hero.OwnClan->Give(PaidBack(*paid));
    TellTreasury(server, *hero.OwnClan);
    return SUCCESS;
}
int SetTaxes(GameServer& server, Session& session, const CP_CastleProcess& request) {
    Hero& hero = *session.Playing->Self;
    if (const int reason = WhyNotSetTaxes(server, hero, OlderCastle::Main)) return reason;
    Siege& siege = hero.Of<Siege>();
    siege.Trade = CastleTax::Trade.In(request._i32Value3);
    siege.Region = CastleTax::Region.In(request._i32Value3);
    siege.Training = CastleTax::Training.In(request._i32Value3);
    TellTaxRates(server, session); // everybody else on the server hears of them within a second
    return SUCCESS;
}
// The place in the castle to which somebody wants to go. Newer windows name it by a number, older ones only say what he
// wants to do there.
int PlaceIn(const CP_CastleProcess& request) {
    switch (request._i32Type) {
    case CastleAction::DefendInside: return CastlePlace::LowerCourt;
    case CastleAction::Defend: return CastlePlace::YardOfDefenders;
    case CastleAction::Attack: return CastlePlace::SouthCamp;
    default: return static_cast<int>(request._i64Value1);
    }
}
// Brings a player to the castle's map, or to another place on it. Older windows can't show him a reason why not.
void BringToCastle(GameServer& server, Session& session, int place, SP_CastleProcess& answer, bool canShowReason) {
    const WayIn way = ComeToWar(server, session, place);
    if (!way.To || way.IsThere) {
        const WayRefusal why = way.IsThere ? WayRefusal::IsThereAlready : way.WhyNot;
        return session.Send(answer, canShowReason ? static_cast<int>(why) : int{ENUM_ALL_ERROR_FAILED});
    }
    session.Send(answer);
    StrongPoints::Leave(*session.Playing->Self);
    server.LoadMap(session, CastleMap, *way.To);
}
// Brings somebody who has fallen there back to life.
void ComeBack(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    if (session.Playing->IsAlive()) return session.Send(answer, static_cast<int>(WayRefusal::NoWay));
    if (session.Playing->Self->Of<WarFighter>().HasToRest(server.Clock()))
        return session.Send(answer, static_cast<int>(WayRefusal::Later));
    BringToCastle(server, session, PlaceIn(request), answer, true);
}
void GoToCastle(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    if (!session.Playing->IsAlive()) return session.Send(answer, static_cast<int>(WayRefusal::NoWay));
    Hero& hero = *session.Playing->Self;
    const bool isFromNewerWindow = request._i32Type == CastleAction::Move;
    // The same button leads to a strong point if the player has no part in the war for the castle.
    if (isFromNewerWindow && hero.Map != CastleMap && SideOf(server, hero) == WarFighter::Watches)
        if (const int point = StrongPoints::PointToFightFor(server, hero)) {
            CP_CastleProcess there = request;
            there._i32CastleIndex = point;
            return StrongPoints::Serve(server, session, there);
        }
    BringToCastle(server, session, PlaceIn(request), answer, isFromNewerWindow);
}

// The actions whose answer is only a result. Returns it.
int Order(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    const auto ally = static_cast<uint32_t>(int{request._i32Value2});
    switch (request._i32Type) {
    case CastleAction::Declare:
        return Declare(server, session, {.Coins = request._i64Value1, .Rubies = request._i32Value2});
    case CastleAction::Withdraw: return Withdraw(server, session);
    case CastleAction::SetTaxes: return SetTaxes(server, session, request);
    case CastleAction::PayToOne:
    case CastleAction::PayToMembers: return HandOut(server, session, request);
    case CastleAction::AskForSupport: return Allies::Ask(server, session, ally);
    case CastleAction::TakeSupportBack: return Allies::TakeBack(session, ally);
    default: return OrderArmy(server, session, request, answer); // those of IsOfArmy
    }
}
// Every CastleAction comes here. CastleWorks.cpp answers those about buildings and defenders, for all castles. The
// others belong to a castle: to the capital (OlderCapital.cpp), a strong point (StrongPoints.cpp), or else this one.
void Process(GameServer& server, Session& session, const CP_CastleProcess& request) {
    if (CastleAction::IsOfWorks(request._i32Type)) return ServeWorks(server, session, request);
    if (request._i32CastleIndex == OlderCastle::OfServers) return Castles::ServeCapital(server, session, request);
    if (StrongPoints::Has(request._i32CastleIndex)) return StrongPoints::Serve(server, session, request);
    SP_CastleProcess answer;
    answer._i32Type = request._i32Type;
    answer._i32CastleIndex = request._i32CastleIndex;
    switch (request._i32Type) {
    case CastleAction::ListAllies: return Allies::Tell(session);
    case CastleAction::ListAlliedMembers:
        return Allies::TellMembers(session, static_cast<uint32_t>(int{request._i32Value2}));
    case CastleAction::ComeBack: return ComeBack(server, session, request, answer);
    case CastleAction::Move:
    case CastleAction::Defend:
    case CastleAction::DefendInside:
    case CastleAction::Attack: return GoToCastle(server, session, request, answer);
    case CastleAction::Escape:
        if (session.Playing->Self->Map != CastleMap) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
        session.Send(answer);
        return LeaveCastle(server, session);
    default: break;
    }
    answer._i32Result = Order(server, session, request, answer);
    session.Send(answer);
}

const Answers<TellAllCastles, TellDeclarations, TellChallengers, Process, TellTaxes> sieges(Stage::Playing);
} // namespace

} // namespace Server
