// Stations that clans hold for a season, which is a week. Clans give money for a station, and the one that gives the
// most gets it for the next season. All others get their money back. At the end of a season each station brings its
// clan money, which the master shares out.
#include "server/clans/Stations.h"
#include "protocol/Clans.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Hud.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"

namespace Server {

namespace {
using Days::Day;
constexpr size_t MostStations = decltype(SP_STATION_LIST::_stStationInfoList)::Count(); // clients can be told of
constexpr uint32_t SeasonLength = 7 * Day;
constexpr size_t InLists(int station) { // stations count from 1
    return static_cast<size_t>(station - 1);
}

struct KnownStations {
    explicit KnownStations(const World& world) {
        for (const Table::Row& row : world.OwnTable("stations").Rows()) Levels[row.Int("station")] = row.Int("level");
        if (Levels.empty() || Levels.begin()->first < 1 || Levels.rbegin()->first > static_cast<int>(MostStations))
            throw std::runtime_error(fmt::format("Stations have the numbers from 1 to {}", MostStations));
    }
    std::map<int, int> Levels;
};

struct Income {      // what a station has brought in a past season
    uint32_t At = 0; // the end of that season
    int Station = 0, Points = 0, Rubies = 0;
    int64_t Coins = 0;
};
struct Share {                                  // what a clan has given and earned; kept with its master
    std::array<uint32_t, MostStations> Given{}; // the points for what was given this season, by station
    std::array<Funds, MostStations> Paid{};     // the money that was given for these points
    int64_t Coins = 0;
    int Rubies = 0;
    List<Income> History; // past seasons, the latest first

    void ReadOlder(const Json&) { // older servers have saved an invented season without a time
        History.RemoveAll([](const Income& season) { return season.At == 0; });
    }
};

// The clans that hold the stations.
struct StationHolders {
    struct Holder {
        ClanBanner Clan{}; // None: nobody holds the station
        int Points = 0;    // the points with which the clan has won it

        void ReadOlder(const Json& from) { // older servers have saved invented clans by their names
            for (const Invented::Clan& invented : Invented::Clans)
                if (Clan == ClanBanner::None && from["Name"].Text() == invented.Name) Clan = invented.Banner;
        }
    };
    std::array<Holder, MostStations> Of{{{Invented::DragonClan.Banner},
                                         {Invented::TigerClan.Banner},
                                         {Invented::TortoiseClan.Banner},
                                         {Invented::BirdClan.Banner}}}; // nobody holds the others
    uint32_t Season = 0;
};
ClanBanner HolderOf(const GameServer& server, int station) {
    return server.accounts.Common.Of<StationHolders>().Of[InLists(station)].Clan;
}
Funds IncomeOf(int station) { // the money that a station brings in a season
    return {6'400'000 * station, 180 * (station + 1)};
}

uint32_t SeasonAt(uint32_t clock) {
    return clock / SeasonLength;
}
struct Giver {
    uint32_t Points = 0;
    ClanBanner Clan{};
};
// The clans that have given for a station this season, the highest first. Three are invented, and each prefers another
// station.
List<Giver> GiversFor(const GameServer& server, int station) {
    static constexpr ClanBanner rivals[]{Invented::TigerClan.Banner, Invented::DragonClan.Banner,
                                         Invented::TortoiseClan.Banner};
    static constexpr uint32_t points[]{9'000, 6'200, 1'450};
    List<Giver> clans;
    for (size_t i = 0; i < std::size(rivals); ++i)
        clans.Add({points[i], rivals[(i + InLists(station)) % std::size(rivals)]});
    for (const auto& clan : server.accounts.Clans) {
        const auto master = PlayedMaster(server, *clan);
        const uint32_t own = master ? master->Of<Share>().Given[InLists(station)] : 0;
        if (own > 0) clans.Add({own, clan->Banner()});
    }
    clans.Sort([](const Giver& a, const Giver& b) { return a.Points > b.Points; });
    return clans;
}

Share* ShareOf(const GameServer& server, const Clan& clan) { // null when the clan's master is invented
    const auto master = PlayedMaster(server, clan);
    return master ? &master->Of<Share>() : nullptr;
}
// Pays the clan that has held the station, and gives the station to the clan that has given the most.
void EndSeasonAt(GameServer& server, int station, StationHolders::Holder& holder) {
    const auto last = PlayedClan(server, holder.Clan);
    if (Share* share = last ? ShareOf(server, *last) : nullptr) {
        const Funds income = IncomeOf(station);
        const int rubies = static_cast<int>(income.Rubies);
        share->Coins += income.Coins;
        share->Rubies += rubies;
        share->History.Insert(0, {.At = server.Clock(),
                                  .Station = station,
                                  .Points = holder.Points,
                                  .Rubies = rubies,
                                  .Coins = income.Coins});
    }
    const Giver best = GiversFor(server, station).First();
    holder = {best.Clan, static_cast<int>(best.Points)};
    const auto next = PlayedClan(server, best.Clan);
    if (last && last != next) last->Note(server, ClanEvent::StationLost, "", station);
    if (!next) return;
    if (last != next) next->Note(server, ClanEvent::StationGained, "", station);
    ShareOf(server, *next)->Paid[InLists(station)] = {}; // the winner's money is spent; the others get theirs back
}
void GiveBackGifts(const GameServer& server, Clan& clan, Share& share) {
    share.Given = {};
    Funds back;
    for (const Funds& paid : share.Paid) back += paid;
    share.Paid = {};
    if (!back.IsNone()) PayIntoClan(server, clan, back);
}
void EndSeason(GameServer& server) {
    StationHolders& holders = server.Of<StationHolders>();
    const uint32_t season = SeasonAt(server.Clock()), before = holders.Season;
    holders.Season = season;
    if (before == season || before == 0) return; // 0: this is the first season of a new server
    for (const auto& [station, level] : StationLevels(server.world))
        EndSeasonAt(server, station, holders.Of[InLists(station)]);
    for (const auto& clan : server.accounts.Clans)
        if (Share* share = ShareOf(server, *clan)) GiveBackGifts(server, *clan, *share);
}

// In which season a client was told of the stations, and as a member of which clan.
struct ToldStations {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a client keeps them when its connection is lost
    uint32_t Season = 0;                                     // 0: it wasn't told yet
    ClanBanner Clan{};
};
void ListStations(GameServer& server, Session& session, const CP_STATION_LIST&) {
    session.Playing->Self->Of<ToldStations>() = {SeasonAt(server.Clock()), BannerOf(*session.Playing->Self)};
    SP_STATION_LIST answer;
    for (const auto& [station, level] : StationLevels(server.world)) {
        const ClanBanner holder = HolderOf(server, station);
        const std::string name = NameOfClan(server, holder);
        const auto clan = ClanWith(server, holder); // null for invented clans that nobody can join
        const Funds income = IncomeOf(station);
        stStationInfo_Client& entry = answer._stStationInfoList[InLists(station)];
        entry._i32StationIndex = station;
        entry._i32StationGrade = level;
        entry._wMunpaName = name.empty() ? " " : name;                   // a blank stands for nobody
        entry._dwMunpaUnique = AsSeenBy(*session.Playing->Self, holder); // whose members pay less there
        entry._i32StationIcon = clan ? clan->Mark : MarkOfInvented(name);
        entry._wTopMunpaName = NameOfClan(server, GiversFor(server, station).First().Clan);
        entry._i32StationExp = 120 * station;
        entry._i32StationDiamond = static_cast<int>(income.Rubies);
        entry._i64StationYepjeon = income.Coins;
    }
    session.Send(answer);
}

// Clients keep the list, and go by it when they say what growing a tablet costs, which is less at the own station.
void FollowStations(GameServer& server, Session& session) {
    const ToldStations told = session.Playing->Self->Of<ToldStations>();
    const bool isOld = told.Season != SeasonAt(server.Clock()) || told.Clan != BannerOf(*session.Playing->Self);
    if (told.Season != 0 && isOld) ListStations(server, session, {});
}

void TellSeason(GameServer& server, Session& session, const CP_STATION_INFO&) {
    const Share& share = MasterOf(server, *session.Playing->Self).Of<Share>();
    SP_STATION_INFO answer;
    answer.dwEndDate = StationsEndAt(server.Clock());
    answer._stStationDetailInfo._i64Money = share.Coins;
    answer._stStationDetailInfo._i32Diamond = share.Rubies;
    for (int i = 0; i < std::min<int>(share.History.Count(), answer._stStationHistory.Count()); ++i) {
        const Income& last = share.History[i];
        stStationHistory& season = answer._stStationHistory[i];
        season._dwSaveTimeStamp = last.At;
        season._i32StationIndex = last.Station;
        season._i32BidCost = last.Points;
        season._i32Diamond = last.Rubies;
        season._i64Coin = last.Coins;
    }
    session.Send(answer);
}

void RankClans(GameServer& server, Session& session, const CP_STATION_OBLATION_RANK& request) {
    const int station = request._i32StationIndex;
    SP_STATION_OBLATION_RANK answer;
    if (!StationLevels(server.world).contains(station)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const List<Giver> clans = GiversFor(server, station);
    for (int i = 0; i < std::min<int>(clans.Count(), answer._stStationBidRank.Count()); ++i) {
        answer._stStationBidRank[i]._dwPoint = clans[i].Points;
        answer._stStationBidRank[i]._wMunpaName = NameOfClan(server, clans[i].Clan);
    }
    session.Send(answer);
}

void TakeGift(GameServer& server, Session& session, const CP_STATION_OBLATION& request) {
    constexpr uint32_t AfterGifts = CP_STATION_OBLATION::HoursWithoutGifts * Days::Hour;
    const uint32_t now = server.Clock();
    Hero& hero = *session.Playing->Self;
    const int station = request._i32StationIndex;
    const int64_t amount = request._i64Cost;
    const bool isCoins = request._i32CostType == static_cast<int>(PayType::Coin);
    SP_STATION_OBLATION answer;
    const bool areTaken = now + AfterGifts < StationsEndAt(now);
    const bool isGift = StationLevels(server.world).contains(station) && amount > 0;
    const Funds gift = Funds::In(!isCoins, amount);
    if (!areTaken || !isGift || !hero.LeadsClan() || !PayByClan(server, hero, gift))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    answer._i32AddPoint = request.PointsFor(amount, isCoins);
    Share& share = hero.Of<Share>();
    share.Given[InLists(station)] += static_cast<uint32_t>(int{answer._i32AddPoint});
    share.Paid[InLists(station)] += gift;
    session.Send(answer);
}

void ShareOut(GameServer& server, Session& session, const CP_STATION_DISTRIBUTION& request) {
    Hero& hero = *session.Playing->Self;
    Share& share = hero.Of<Share>();
    SP_STATION_DISTRIBUTION answer;
    answer._i32Type = request._i32DistributionType;
    if (!hero.LeadsClan() || (share.Coins == 0 && share.Rubies == 0))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int64_t coins = std::exchange(share.Coins, 0);
    const int rubies = std::exchange(share.Rubies, 0);
    const int parts =
        PrepareSet{request._i32DistributionType} == PrepareSet::Master ? 1 : hero.OwnClan->Members.Count();
    answer._i64Yepjeon = coins / parts;
    answer._i32Diamond = rubies / parts;
    if (parts == 1)
        GiveToMember(*session.Playing, {coins, rubies});
    else
        ShareInClan(server, *hero.OwnClan, coins, rubies);
    session.Send(answer);
    TellSeason(server, session, {});
}

const Answers<ListStations, TellSeason, RankClans, TakeGift, ShareOut> stations(Stage::Playing);
const EachSecondForAll seasons(EndSeason);
const EachSecond followingOfStations(FollowStations);
} // namespace

const std::map<int, int>& StationLevels(const World& world) {
    return world.Of<KnownStations>().Levels;
}
uint32_t StationsEndAt(uint32_t clock) {
    return (SeasonAt(clock) + 1) * SeasonLength;
}
void FillStationsForTrying(const GameServer& server, Hero& master) {
    const Income last{.At = StationsEndAt(server.Clock()) - SeasonLength,
                      .Station = StationLevels(server.world).rbegin()->first,
                      .Points = 720,
                      .Rubies = 1'250,
                      .Coins = Invented::TaxCoins()};
    master.Of<Share>() = {.Coins = last.Coins, .Rubies = last.Rubies, .History = {last}};
}
int StationHeldBy(const GameServer& server, const Clan& clan) {
    const ClanBanner banner = clan.Banner();
    for (const auto& [station, level] : StationLevels(server.world))
        if (HolderOf(server, station) == banner) return station;
    return 0;
}
static const EachNewMaster stationsPassOn([](GameServer&, Hero& from, Clan& clan, Hero* to) {
    // The old master could found another clan, which begins with nothing.
    const Share share = std::exchange(from.Of<Share>(), {});
    if (to) {
        to->Of<Share>() = share;
        return;
    }
    clan.Give({share.Coins, share.Rubies});
    for (const Funds& paid : share.Paid) clan.Give(paid);
});
bool HoldsStation(const GameServer& server, const Hero& hero, int station) {
    return hero.OwnClan && StationLevels(server.world).contains(station) && BannerOf(hero) == HolderOf(server, station);
}

} // namespace Server
