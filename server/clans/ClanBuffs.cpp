// The buffs of clans: techniques, which the clan learns or rents, buffs that it buys for some days, and those that
// clans bid for each day.
#include "protocol/ClanPayments.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"

namespace Server {

using Days::Day;
// The buffs for which clans bid; they are called lots here.
static const Table& Lots(const GameServer& server) {
    return server.world.ClientTable("Bangpa_CoinBuffInfo");
}
// The list of techniques for raids of the clan. Only these can be rented.
static constexpr int OfRaids = _TextData_MunpaSpecialBuffInfo::OfRaids;

static Clan::Buff* HeldIn(List<Clan::Buff>& buffs, int index) { // null when the clan doesn't have it
    return buffs.Find([index](const Clan::Buff& buff) { return buff.Index == index; });
}

namespace {
// Messages give numbers to techniques and to buffs for some days, and don't say which of them they mean. So the tables
// of these two mustn't share a number. Buffs at auction have numbers of their own.
struct ClanBuffKinds {
    explicit ClanBuffKinds(const World& world) {
        for (const Table::Row& row : world.ClientTable("MunpaBuffInfo").Rows()) Techniques.insert(row.Int("buff"));
        for (const Table::Row& row : world.ClientTable("BangpaBuffInfo").Rows())
            if (IsTechnique(row.Int("index")))
                throw std::runtime_error(fmt::format("Clan buff {} is also a technique", row.Int("index")));
    }
    bool IsTechnique(int index) const { return Techniques.contains(index); } // else it is one for some days

    std::set<int> Techniques;
};

struct HighestBid {
    std::string Clan;
    int64_t Coins = 0;
};
// That of the invented clan that wins the buff if nobody bids more.
HighestBid InventedBid(int lot) {
    static const std::array<HighestBid, 3> bids{{{Invented::DragonClan.Name, 72'000'000},
                                                 {Invented::TigerClan.Name, 55'000'000},
                                                 {Invented::TortoiseClan.Name, 50'000'000}}};
    return bids[static_cast<size_t>(lot - 1) % bids.size()];
}
Clan::LotBid BidOn(uint32_t day, const Clan& clan, int lot) { // without coins if there is none
    const Clan::LotBids& bids = clan.BidsOn(day);
    const auto bid = bids.find(lot);
    return bid == bids.end() ? Clan::LotBid() : bid->second;
}
HighestBid WinnerOn(const GameServer& server, uint32_t day, int lot) {
    HighestBid highest = InventedBid(lot);
    for (const auto& clan : server.accounts.Clans)
        if (const int64_t coins = BidOn(day, *clan, lot).Coins; coins > 0 && coins >= highest.Coins)
            highest = {clan->Name, coins};
    return highest;
}
} // namespace

void EndAuctions(const GameServer& server, Clan& clan) {
    const auto own = clan.BidsByDay.find(clan.Today);
    if (own == clan.BidsByDay.end()) return;
    for (auto& [lot, bid] : own->second) {
        int higher = InventedBid(lot).Coins > bid.Coins ? 1 : 0; // how many bids are higher
        for (const auto& other : server.accounts.Clans) higher += BidOn(clan.Today, *other, lot).Coins > bid.Coins;
        bid.Place = std::min(1 + higher, Clan::LotBid::LastPlace);
    }
}

// The stats that a member gets from techniques, buffs for some days, and auctions.
static Hero::Gain GainOfBuffs(const GameServer& server, const Hero& hero) {
    const Clan& clan = *hero.OwnClan;
    const World& world = server.world;
    const bool isOnRaid = std::ranges::any_of(world.ClientTable("MunpaRaid").Rows(),
                                              [&](const Table::Row& raid) { return raid.Int("map") == hero.Map; });
    Hero::Gain gain;
    for (const Clan::Buff& technique : clan.Techniques) {
        const Table::Row* row =
            world.ClientTable("MunpaBuffInfo").Find({{"buff", technique.Index}, {"level", technique.Level}});
        const bool helpsHere = row && (isOnRaid || row->Int("list") != OfRaids);
        if (helpsHere && technique.Works(server.Clock())) gain.Add(*row, "stat", 1);
    }
    for (const Clan::Buff& buff : clan.Buffs) {
        const Table::Row* row = world.ClientTable("BangpaBuffInfo").Find({{"index", buff.Index}});
        if (row && buff.Works(server.Clock())) gain.Add(*row, "stat", 1);
    }
    for (const auto& [lot, bid] : clan.BidsOn(clan.Today - 1))
        for (const Table::Row& row : world.ClientTable("BangpaBuffRankInfo").Rows())
            if (row.Int("buff") == lot && row.Int("rank") == bid.Place) gain.Add(row, "stat", 1);
    return gain;
}
static const EachSecond countingOfClanBuffs([](GameServer& server, Session& session) {
    SetGainByClan(server, session, GainOf::ClanBuffs, GainOfBuffs);
});

// Tells the results of the last auctions, and the clan's buffs.
void TellBuffs(GameServer& server, Session& session) {
    const Clan& clan = *session.Playing->Self->OwnClan;
    const uint32_t yesterday = clan.Today - 1;
    SP_BANGPA_AUCTION_BUFF_APPEAR auction;
    int entry = 0;
    for (const Table::Row& row : Lots(server).Rows()) {
        const int lot = row.Int("index");
        auction._stWeekCoinBuffList[entry]._i32BuffIndex = lot;
        const HighestBid winner = WinnerOn(server, yesterday, lot);
        const int place = BidOn(yesterday, clan, lot).Place;
        CoinBangPaBuffI0nfo& last = auction._stLastWeekCoinBangpaList[entry++];
        last._i32BuffIndex = lot;
        last._i32IsActive = place > 0;
        last._i32Rank = place;
        last._strBangpaName = winner.Clan;
        last._ui32BangpaBid = winner.Coins;
    }
    session.Send(auction);
    session.Send(clan.BuffList(server.Clock()));
}

// Called when a clan has got a buff, a better one or more time for it.
static void TellOfNewBuff(const GameServer& server, const Clan& clan) {
    for (Session* member : MembersThere(server, clan)) member->Send(clan.BuffList(server.Clock()));
}

// Raises a technique by a level, or learns it. The client's table has the price of each level. A technique for raids
// lasts a month at first and can then be rented again.
static void RaiseClanBuff(GameServer& server, Session& session, const CP_MUNPA_BUFF_UPGRADE& request) {
    const Hero& hero = *session.Playing->Self;
    SP_MUNPA_BUFF_UPGRADE answer;
    answer._i32BuffIndex = request._i32BuffIndex;
    if (!hero.MayInClan(ClanRight::RaiseTechniques)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    Clan& clan = *hero.OwnClan;
    Clan::Buff* held = HeldIn(clan.Techniques, request._i32BuffIndex);
    const int next = held ? held->Level + 1 : 1;
    const Table::Row* row =
        server.world.ClientTable("MunpaBuffInfo").Find({{"buff", request._i32BuffIndex}, {"level", next}});
    const bool isOfRaids = row && row->Int("list") == OfRaids;
    const bool mayLearn =
        row && clan.Level >= row->Int("clan level") && (!isOfRaids || clan.Level >= Limits::ClanLevelOfRaidBuffs);
    if (!mayLearn) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!PayByClan(server, hero, Funds::InTable(row->Int("goods"), ClanPrice(row->Int("cost")))))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (held)
        held->Level = next;
    else
        clan.Techniques.Add(
            {.Index = request._i32BuffIndex, .EndsAt = isOfRaids ? server.Clock() + Limits::RentDays * Day : 0});
    answer._i32BuffLevel = next;
    session.Send(answer);
    TellOfNewBuff(server, clan);
}
// The price of renting a technique for raids for a month. None when it can't be rented.
static std::optional<Funds> RentOfTechnique(const GameServer& server, Clan& clan, int index) {
    const Clan::Buff* held = HeldIn(clan.Techniques, index);
    const bool isForGood = held && held->EndsAt == 0; // renting would take away a technique that never ends
    const Table::Row* row = server.world.ClientTable("MunpaBuffInfo")
                                .Find({{"buff", index}, {"level", held ? held->Level : 1}, {"list", OfRaids}});
    if (isForGood || !row || clan.Level < row->Int("clan level")) return std::nullopt;
    const bool isBoughtFirst = !held && row->Int("rented first") != _TextData_MunpaSpecialBuffInfo::RentedFirst;
    if (isBoughtFirst) return std::nullopt;
    return Funds::InTable(row->Int("goods of the rent"), ClanPrice(row->Int("rent")));
}
// The price of so many more days of a buff, which begin at `from`. None when that isn't possible.
static std::optional<Funds> PriceOfDays(const GameServer& server, int index, int days, uint32_t from) {
    constexpr int MostDays = Limits::BuffDays; // so many days ahead it can be paid for; a technique for longer
    if (days < 1 || days > MostDays) return std::nullopt;
    const bool isTooLong = from + static_cast<uint32_t>(days) * Day > server.Clock() + MostDays * Day;
    const Table::Row* row = server.world.ClientTable("BangpaBuffInfo").Find({{"index", index}});
    if (!row || isTooLong) return std::nullopt;
    return Funds::InTable(row->Int("goods"), ClanPrice(row->Int("price of a day"), days));
}
static void RentClanBuff(GameServer& server, Session& session, const CP_BANGPA_BUFF& request) {
    const Hero& hero = *session.Playing->Self;
    SP_BANGPA_BUFF answer;
    answer.iIndex = request.iIndex;
    if (!hero.MayInClan(ClanRight::RentBuffs)) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    Clan& clan = *hero.OwnClan;
    const bool isTechnique = server.world.Of<ClanBuffKinds>().IsTechnique(request.iIndex);
    List<Clan::Buff>& buffs = isTechnique ? clan.Techniques : clan.Buffs;
    const Clan::Buff* held = HeldIn(buffs, request.iIndex);
    const uint32_t from = std::max(held ? held->EndsAt : 0, server.Clock());
    std::optional<Funds> price;
    if (!isTechnique)
        price = PriceOfDays(server, request.iIndex, request.iDay, from);
    else if (request.iDay == Limits::RentDays)
        price = RentOfTechnique(server, clan, request.iIndex);
    if (!price) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!PayByClan(server, hero, *price)) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_ERROR_MONEY);
    if (!held) buffs.Add({.Index = request.iIndex});
    const uint32_t until = from + static_cast<uint32_t>(request.iDay) * Day;
    HeldIn(buffs, request.iIndex)->EndsAt = until;
    answer.ui32_BuffTime = until;
    session.Send(answer);
    TellOfNewBuff(server, clan);
}
static void TellBuffTimes(GameServer& server, Session& session, const CP_BANGPA_BUFF_INFO&) {
    SP_BANGPA_BUFF_INFO answer;
    if (const auto& clan = session.Playing->Self->OwnClan)
        answer.bangPaBuffInfo = clan->BuffList(server.Clock()).BangPaBuffInfo;
    session.Send(answer);
}

static void ListBids(GameServer&, Session& session, const CP_BANGPA_BUFF_BIDLIST&) {
    SP_BANGPA_BUFF_BIDLIST answer;
    int count = 0;
    if (const auto& clan = session.Playing->Self->OwnClan)
        for (const auto& [lot, bid] : clan->BidsOn(clan->Today)) {
            answer.st_BidList[count]._i32Buff_Index = lot;
            answer.st_BidList[count++]._ui32Buff_Bidbond = bid.Coins;
        }
    session.Send(answer);
}
static void DescribeBids(GameServer& server, Session& session, const CP_BANGPA_BUFF_BIDLIST_INFO& request) {
    SP_BANGPA_BUFF_BIDLIST_INFO answer;
    BangPaBuff_BidList_Info& info = answer.st_BidListInfo;
    info._i32LockState = static_cast<int>(AuctionState::UnLock);
    const uint32_t today = Days::OfClans(server.Clock());
    for (const auto& clan : server.accounts.Clans)
        info._i32BidUserCnt += clan->BidsOn(today).contains(request._i32BuffIndex);
    const auto& clan = session.Playing->Self->OwnClan;
    const int64_t own = clan ? BidOn(today, *clan, request._i32BuffIndex).Coins : 0;
    info._ui32Buff_Bidbond = own;
    info._i32BidUsable = static_cast<int>(own > 0 ? BuffBuy_State::Bid_Cancel : BuffBuy_State::Bid);
    info._ui32RemainTime = Days::StartForClans(today + 1) - server.Clock();
    session.Send(answer);
}
// Whether the clan has room for another buff or bid. All bids are paid in coins.
static bool MayBid(const GameServer& server, const Clan& clan) {
    int bought = 0, ofCoins = 0;
    for (const Clan::Buff& buff : clan.Buffs) {
        if (!buff.Works(server.Clock())) continue;
        const Table::Row* row = server.world.ClientTable("BangpaBuffInfo").Find({{"index", buff.Index}});
        ++bought;
        ofCoins += row && row->Int("goods") == 0;
    }
    return bought < Limits::BuffsOfBidders && ofCoins < MostBuffsOfCurrency &&
           std::ssize(clan.BidsOn(clan.Today)) < Limits::BuffBids;
}
// Both return false when it isn't possible; then nothing changes.
static bool PlaceBid(const GameServer& server, const Hero& hero, int lot, int64_t coins) {
    Clan& clan = *hero.OwnClan;
    const int64_t least = Limits::LeastBid(server.world.Define("AuctionCoin_Min", Limits::BuffBidsStart));
    Clan::LotBids& bids = clan.BidsByDay[clan.Today];
    if (bids.contains(lot) || coins < least || !MayBid(server, clan)) return false;
    if (!PayByClan(server, hero, {.Coins = coins})) return false;
    bids[lot].Coins = coins;
    return true;
}
static bool WithdrawBid(const GameServer& server, Clan& clan, int lot) {
    Clan::LotBids& bids = clan.BidsByDay[clan.Today];
    const auto bid = bids.find(lot);
    if (bid == bids.end()) return false;
    PayIntoClan(server, clan, {.Coins = bid->second.Coins});
    bids.erase(bid);
    return true;
}
static void BidForBuff(GameServer& server, Session& session, const CP_BANGPA_BUFF_BID& request) {
    const Hero& hero = *session.Playing->Self;
    const int lot = request._i32BuffIndex;
    bool isDone = false;
    if (hero.MayInClan(ClanRight::BidForBuffs) && Lots(server).Find({{"index", lot}})) {
        if (request._i32Type == BuffBid::Place) isDone = PlaceBid(server, hero, lot, request._ui32Bidbond);
        if (request._i32Type == BuffBid::Withdraw) isDone = WithdrawBid(server, *hero.OwnClan, lot);
    }
    SP_BANGPA_BUFF_BID answer;
    answer.iType = request._i32Type;
    session.Send(answer, isDone ? answer.Accepted : int{ENUM_ALL_ERROR_MUNPA_ERROR_MONEY});
    if (!isDone) return;
    ListBids(server, session, {});
    DescribeBids(server, session, {._i32BuffIndex = lot});
}

static const Answers<RaiseClanBuff, RentClanBuff, TellBuffTimes, ListBids, DescribeBids, BidForBuff>
    requestsOfClanBuffs(Stage::Playing);

} // namespace Server
