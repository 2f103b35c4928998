// What clients are told of this server's castle: who holds it, and who wants it.
#include "protocol/Castles.h"
#include "protocol/ChallengePoints.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/Taxes.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

#include <ctime>

namespace Server {

namespace {
// A clan that wants this castle, with what it has paid for the declaration.
struct Assailant {
    // For invented clans this is the number from AsSeenBy, which depends on the player who is
    // told.
    uint32_t Clan;
    std::string Name, Master;
    stMunpaSymbolInfo Mark;
    // An invented clan that players can't join counts one member, its master, and no experience.
    int Members, Exp;
    Funds Paid;
};
// All clans that want the castle. The first one fights: the player's own clan if it has declared war. Then come clans
// of other players in the order of their declarations, and then invented ones, of which the player's own is the first.
List<Assailant> AllAssailants(const GameServer& server, Hero& hero) {
    // The pointers lead to the Siege records of the masters themselves, so they are used only
    // within this call.
    List<std::pair<std::shared_ptr<Clan>, const Siege*>> played;
    for (const auto& [clan, master] : LedClansOn(server, hero.Channel))
        if (const Siege& siege = master->Of<Siege>(); siege.Wants()) played.Add({clan, &siege});
    // False sorts before true, so the player's own clan comes first whenever it declared. If it
    // declared at 500 and others at 100 and 300, the order is 500, 100, 300. A player without a
    // clan sees them by time alone.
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
    // Stable, so the other clans keep their order: A, B, own, C becomes own, A, B, C.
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

// The offset is added first and gmtime_r applies no time zone, so the result doesn't depend on the
// zone set on the server's machine. tm_year counts from 1900 and tm_mon from 0, so 124 and 0
// become 2024 and 1.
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
// Gathers the owner, the taxes and the time to the next war into one message. Parts of it depend
// on the player: the owner's number, the count of assailants and what he may do about the castle.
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
    // Also needed below for the date, so it must be set before. With the clock at 1000 and 600
    // seconds left, the date shown is that of 1600.
    castle._ui32RemainBattleSecond = SecondsToWar(server, hero);
    // Counts the same list from which TellDeclarations sends one message per clan, so both agree.
    castle._i32DeclareCount = AllAssailants(server, hero).Count();
    // Only masters get a state other than None. A master whose clan holds the castle defends, and
    // any other attacks, whether he has declared war yet or not.
    castle._ui32DeclareInfo = static_cast<uint32_t>(!hero.LeadsClan() ? DeclaerState::None
                                                    : isOwn           ? DeclaerState::Defence
                                                                      : DeclaerState::Attack);
    // clients show this as the start of the next war, or of the one that goes on
    castle._stServerTime = DateOf(IsWarFought(server, hero.Channel) ? WarEndsAt(server, hero.Channel) - WarLasts
                                                                    : server.Clock() + castle._ui32RemainBattleSecond);
    session.Send(answer);
}

// Shared by played and invented clans. The mark is sent as a single number here, unlike in
// TellCastle, which sends it whole.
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
// Uses the plain number of the banner, not the one from AsSeenBy. Lists made for one player
// therefore take their numbers from AllAssailants.
MunpaSimpleInfo NamesOf(const Invented::Clan& clan) {
    return NamesWith(NumberOf(clan.Banner), clan.Name, clan.Master, MarkOfInvented(clan.Name));
}
CastleChallengeInfo ChallengerWith(const MunpaSimpleInfo& names, int members, int exp, const Funds& paid) {
    constexpr int64_t Most = std::numeric_limits<int>::max(); // there is no room for more
    CastleChallengeInfo clan;
    clan.m_MunpaSimpleInfo = names;
    clan.iMunpaMemberCnt = members;
    clan.iMunpaExp = exp;
    // Compared as 64-bit numbers before the cast, so 5,000,000,000 coins are shown as
    // 2,147,483,647 and don't wrap around.
    clan.iChallengeDeposit_Coin = static_cast<int>(std::min(paid.Coins, Most));
    clan.iChallengeDeposit_Dia = static_cast<int>(paid.Rubies);
    return clan;
}
// Gives the first count entries the ranks from 1 to count without moving them. The caller must
// have set iCastleID, on which the points depend, and filled those entries.
void RankChallengers(SP_CastleChallengeInfo& list, int count) {
    auto& clans = list.m_CastleChallengeInfoList;
    const auto points = [&](int clan) { return ChallengePoints::Of(clans[clan], list.iCastleID).Sum(); };
    for (int i = 0; i < count; ++i) {
        int rank = 1;
        for (int other = 0; other < count; ++other) {
            const int ahead = points(other) - points(i);
            // Among equals the earlier entry is ahead, so no rank is given twice. Points of 50, 80
            // and 50 give the ranks 2, 1 and 3.
            if (ahead > 0 || (ahead == 0 && other < i)) ++rank;
        }
        clans[i].iRank = rank;
    }
}

namespace {
// Sends a message for each assailant, in the order of AllAssailants, and nothing if there are
// none.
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

// --- The list of the older windows: who wants a castle

void TellChallengers(const GameServer& server, Session& session, int castle) {
    SP_CastleChallengeInfo answer;
    answer.iCastleID = castle;
    int count = 0;
    for (const Assailant& one : AllAssailants(server, *session.Playing->Self)) {
        // The message has a fixed number of places, and clans beyond them are left out. The
        // player's own clan is kept if it has declared war, as it comes first.
        if (count == answer.m_CastleChallengeInfoList.Count()) break;
        answer.m_CastleChallengeInfoList[count++] =
            ChallengerWith(NamesWith(one.Clan, one.Name, one.Master, one.Mark), one.Members, one.Exp, one.Paid);
    }
    // Ranks compare all entries with each other, so this has to wait until the list is filled.
    RankChallengers(answer, count);
    session.Send(answer);
}
void AnswerChallengers(GameServer& server, Session& session, const CP_CastleChallengeInfo& request) {
    Hero& hero = *session.Playing->Self;
    const int castle = request.iCastleID;
    // Comes before the returns below, so that the castle is remembered whichever list is sent.
    LookAtArmies(server, hero, castle);
    if (castle == OlderCastle::OfServers) return Castles::TellArmiesAsChallengers(server, session);
    if (StrongPoints::Has(castle)) return StrongPoints::TellChallengers(server, session, castle);
    TellChallengers(server, session, castle);
}

// Limited to the playing stage, on which the handlers rely when they use session.Playing.
const Answers<TellAllCastles, TellDeclarations, AnswerChallengers> listsOfCastle(Stage::Playing);
} // namespace

} // namespace Server
