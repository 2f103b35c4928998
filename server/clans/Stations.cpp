// Stations that clans hold. What a clan gives for one counts in its ranking; what the last season has brought
// a clan its master shares out once.
#include "protocol/Clans.h"
#include "protocol/enums/Network.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"
#include "server/growth/Tablets.h"

namespace Server {

namespace {
using Days::Day;
constexpr int Stations = static_cast<int>(StationLevels.size());
constexpr const char* Holders[] = {"청룡문", "백호단", "청룡문", "주작대", "현무회", " "}; // blank: nobody

struct Share {                                          // of a clan; it lies with its master
    std::array<uint32_t, StationLevels.size()> Given{}; // points of this season, by station
    int64_t GivenCoins = 0, GivenRubies = 0;
    uint32_t Season = 0;
    int64_t Coins = Invented::AreRich ? Invented::TaxCoins() : 0;
    int Rubies = Invented::AreRich ? 1'250 : 0;
};

uint32_t SeasonAt(uint32_t clock) {
    return clock / (7 * Day);
}
// The invented clans keep their stations, and whoever gets none has back what he has given.
void EndSeason(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!hero.OwnClan) return;
    Share& share = MasterOf(server, hero).Of<Share>();
    const uint32_t season = SeasonAt(server.Clock());
    if (std::exchange(share.Season, season) == season) return;
    share.Given = {};
    const Funds given{std::exchange(share.GivenCoins, 0), std::exchange(share.GivenRubies, 0)};
    if (given.Coins == 0 && given.Rubies == 0) return;
    hero.OwnClan->Give(given);
    session.Send(hero.OwnClan->Treasury());
}

void ListStations(GameServer& server, Session& session, const CP_STATION_LIST&) {
    Hero& hero = *session.Playing->Self;
    const Share& share = MasterOf(server, hero).Of<Share>();
    SP_STATION_LIST answer;
    for (int i = 0; i < Stations; ++i) {
        const auto place = static_cast<size_t>(i);
        stStationInfo_Client& station = answer._stStationInfoList[i];
        station._i32StationIndex = i + 1;
        station._i32StationGrade = StationLevels[place];
        station._wMunpaName = Holders[i];
        for (const auto& clan : server.accounts.Clans) // who joins it later pays less, too
            if (clan->Name == Holders[i]) station._dwMunpaUnique = clan->Unique;
        station._wTopMunpaName = hero.OwnClan && share.Given[place] > 9'000 ? hero.OwnClan->Name : "백호단";
        station._i32StationIcon = MarkOfInvented(Holders[i]);
        station._i32StationExp = 120 * (i + 1);
        station._i32StationDiamond = 180 * (i + 2);
        station._i64StationYepjeon = 6'400'000 * (i + 1);
    }
    session.Send(answer);
}

void TellSeason(GameServer& server, Session& session, const CP_STATION_INFO&) {
    const Share& share = MasterOf(server, *session.Playing->Self).Of<Share>();
    SP_STATION_INFO answer;
    answer.dwEndDate = StationsEndAt(server.Clock());
    answer._stStationDetailInfo._i64Money = share.Coins;
    answer._stStationDetailInfo._i32Diamond = share.Rubies;
    for (int i = 0; i < 3; ++i) {
        stStationHistory& season = answer._stStationHistory[i];
        season._dwSaveTimeStamp = server.Clock() - static_cast<uint32_t>(i + 1) * 7 * Day;
        season._i32StationIndex = i + 1;
        season._i32BidCost = 8'400 - 1'700 * i;
        season._i32Diamond = 900 + 210 * i;
        season._i64Coin = 31'500'000 + 4'000'000 * i;
    }
    session.Send(answer);
}

void RankClans(GameServer& server, Session& session, const CP_STATION_OBLATION_RANK& request) {
    const int place = request._i32StationIndex - 1;
    Hero& hero = *session.Playing->Self;
    SP_STATION_OBLATION_RANK answer;
    if (place < 0 || place >= Stations) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    List<std::pair<uint32_t, std::string>> clans{{9'000, "백호단"}, {6'200, "청룡문"}, {1'450, "현무회"}};
    const uint32_t own = MasterOf(server, hero).Of<Share>().Given[static_cast<size_t>(place)];
    if (own > 0 && hero.OwnClan) clans.Add({own, hero.OwnClan->Name});
    clans.Sort([](const auto& a, const auto& b) { return a.first > b.first; });
    for (int i = 0; i < clans.Count(); ++i) {
        answer._stStationBidRank[i]._dwPoint = clans[i].first;
        answer._stStationBidRank[i]._wMunpaName = clans[i].second;
    }
    session.Send(answer);
}

void TakeGift(GameServer& server, Session& session, const CP_STATION_OBLATION& request) {
    constexpr uint32_t AfterGifts =
        10 * Days::Hour; // clients tell that none are taken so shortly before the season's end
    const uint32_t now = server.Clock();
    Hero& hero = *session.Playing->Self;
    const int place = request._i32StationIndex - 1;
    const int64_t amount = request._i64Cost;
    const bool isCoins = request._i32CostType == static_cast<int>(PayType::Coin);
    SP_STATION_OBLATION answer;
    if (now + AfterGifts >= StationsEndAt(now) || !hero.LeadsClan() || place < 0 || place >= Stations || amount <= 0 ||
        !hero.OwnClan->Pay(!isCoins, amount))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    answer._i32AddPoint = static_cast<int>(isCoins ? amount / 100'000 * 10 : amount / 100 * 150);
    Share& share = hero.Of<Share>();
    share.Given[static_cast<size_t>(place)] += static_cast<uint32_t>(int{answer._i32AddPoint});
    (isCoins ? share.GivenCoins : share.GivenRubies) += amount;
    session.Send(answer);
}

void ShareOut(GameServer& server, Session& session, const CP_STATION_DISTRIBUTION& request) {
    constexpr int ToMaster = 0;
    Hero& hero = *session.Playing->Self;
    Share& share = hero.Of<Share>();
    SP_STATION_DISTRIBUTION answer;
    answer._i32Type = request._i32DistributionType;
    if (!hero.LeadsClan() || (share.Coins == 0 && share.Rubies == 0))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int64_t coins = std::exchange(share.Coins, 0);
    const int rubies = std::exchange(share.Rubies, 0);
    const int parts = request._i32DistributionType == ToMaster ? 1 : hero.OwnClan->Members.Count();
    answer._i64Yepjeon = coins / parts;
    answer._i32Diamond = rubies / parts;
    if (parts == 1) {
        GiveMoney(*session.Playing, coins, 0);
        GiveRubies(*session.Playing, rubies);
    } else {
        ShareInClan(server, *hero.OwnClan, coins, rubies);
        session.Send(hero.OwnClan->Treasury());
    }
    session.Send(answer);
    TellSeason(server, session, {});
}

const Answers<ListStations, TellSeason, RankClans, TakeGift, ShareOut> stations(Stage::Playing);
const EachSecond seasons(EndSeason);
} // namespace

uint32_t StationsEndAt(uint32_t clock) {
    return (SeasonAt(clock) + 1) * 7 * Day;
}
int StationOf(const std::string& clan) {
    for (int i = 0; i < Stations; ++i)
        if (Holders[i] == clan) return i + 1;
    return 0;
}
void PassOnStations(Hero& from, Hero& to) {
    // Nothing is left to share out for who founds another clan.
    to.Of<Share>() = std::exchange(from.Of<Share>(), {.Coins = 0, .Rubies = 0});
}
bool HoldsStation(const Hero& hero, int index) {
    return hero.OwnClan && index >= 1 && index <= Stations && hero.OwnClan->Name == Holders[index - 1];
}

} // namespace Server
