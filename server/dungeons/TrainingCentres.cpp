// Training centres. Each player has his own view of them: whoever leads a clan owns two, one of them under attack. The
// others belong to invented clans or to nobody.
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"

#include <numeric>

namespace Server {

namespace {
constexpr int Gold = 2;
// An auction, or the time for a defence: from midnight on, as the list of centres says.
constexpr uint32_t PhaseLasts = 20 * Days::Hour;
constexpr uint32_t DaysBetween = 3;
enum Phase { Quiet, Bidding, Defence };

struct Centre {
    int Phase = Quiet;
    bool IsOwned = true;
    bool IsForLeaders = false;    // it is the player's, whenever he leads a clan
    int Grade = 1;                // its training is the better, the higher that is, and with each point that was added
    uint32_t Price = 1000;        // of an hour
    int64_t Money = 250'000;      // that lies in it
    int64_t LastBid = 200'000;    // that has won it
    int64_t OwnBid = 0;           // in this auction; 0 none
    int64_t HighestBid = 350'000; // of others
    uint32_t PhaseEnd = 0;        // 0 while it is quiet
    uint32_t Bidder = 0;          // the own clan, as it was then
    uint32_t NextAuction = 0;     // 0 before its owner has come
    std::array<uint32_t, 4> Added{}; // points, by stat
    uint32_t Points = 3;             // that can still be added
    uint32_t Exp = 0;                // towards the next grade
    uint32_t Upkeep = 0;             // to keep this one at the next auction
    uint32_t PriceFixedUntil = 0;
    bool DefendsItself = false;
    std::string Intro = "누구나 편하게 수련하고 가십시오.";
};
constexpr uint32_t Month = Limits::CentreGradeDays * Days::Day; // a centre has a size of so many
struct Training {
    // As a new player finds them: one of each kind, so that everything can be tried.
    std::map<int, Centre> Centres{
        {1, {.Exp = 5'000'000}}, // somebody's, to train in
        {2,                      // his own, which grows
         {.IsForLeaders = true,
          .Grade = 2,
          .Price = 20'000,
          .Exp = 6 * Month,
          .Upkeep = 3 * Month,
          .Intro = "우리 문파의 수련장입니다."}},
        // Two that are up for auction.
        {3, {.Phase = Bidding, .Grade = 5, .Price = 3, .Money = 900, .LastBid = 100, .HighestBid = 150}},
        {4, {.Phase = Bidding, .Grade = 4}},
        {5, // his own, which he has to defend
         {.Phase = Defence,
          .IsForLeaders = true,
          .Grade = 6,
          .Price = 5,
          .Money = 900,
          .LastBid = 50,
          .HighestBid = 80}},
        {6, {.IsOwned = false, .Grade = 0, .Price = 0, .Intro = ""}}}; // nobody's
    int Used = 0;                                                      // the centre with time left; 0 for none
    uint32_t Rest = 0;                                                 // seconds there
    bool IsThere = false;
    int Managed = 0; // was asked for last: a new text names no centre
};
struct FreeTraining {
    static constexpr Lasts Kept = Lasts::Today; // each day has its own
    uint32_t Hours = Limits::FreeTrainingHours;
};

Training& Of(Session& session) {
    return session.Playing->Self->Of<Training>();
}
uint32_t& FreeHours(Session& session) {
    return session.Playing->Self->Of<FreeTraining>().Hours;
}
bool Owns(const Hero& hero, const Centre& centre) {
    return centre.IsForLeaders && hero.LeadsClan();
}
const Table::Row* RowOf(const GameServer& server, int centre) {
    return server.world.ClientTable("Training").Find({{"centre", centre}});
}
bool IsInGold(const GameServer& server, int centre) {
    const Table::Row* row = RowOf(server, centre);
    return row && row->Int("currency") == Gold;
}
uint32_t WholeExp(const GameServer& server, int centre) {
    const Table::Row* row = RowOf(server, centre);
    return row ? static_cast<uint32_t>(row->Int("size")) * Month : 0;
}
int64_t GradePrice(bool isGold) {
    return isGold ? 100 : 50'000;
}

// --- Time in a centre

void Tell(Session& session, int type, int centre) {
    SP_Training news;
    news.Int32Type = type;
    news.Int32TID = centre;
    session.Send(news);
}
void GoOut(Session& session) {
    Training& own = Of(session);
    if (std::exchange(own.IsThere, false)) Tell(session, TrainingTime::HasLeft, own.Used);
}
// Who comes into a map has left the centre, and his time waits for him.
const Greeting greetingOfTrainingCentres([](GameServer&, Session& session) { GoOut(session); });

// By an hour each second, so that its next grade can be seen.
void Grow(Centre& centre, uint32_t wholeExp) {
    for (uint32_t* exp : {&centre.Exp, &centre.Upkeep})
        if (*exp < wholeExp) *exp = std::min(*exp + Days::Hour, wholeExp);
}
int TrainingIn(const Centre& centre) {
    constexpr int EachGrade = 2;
    return EachGrade * centre.Grade + static_cast<int>(std::accumulate(centre.Added.begin(), centre.Added.end(), 0u));
}
// Paid time runs only while it is played.
void Train(GameServer& server, Session& session) {
    constexpr uint32_t EverySeconds = 10;
    Training& own = Of(session);
    if (!own.IsThere) return;
    Centre& centre = own.Centres[own.Used];
    Grow(centre, WholeExp(server, own.Used));
    --own.Rest;
    if (own.Rest % EverySeconds == 0) GiveTraining(*session.Playing, TrainingIn(centre));
    if (own.Rest > 0) return;
    Tell(session, TrainingTime::IsOver, own.Used);
    GoOut(session);
    own.Used = 0;
}

// --- What is told of a centre

uint32_t Packed(const Hero& hero, const Centre& centre, bool isUsed) {
    return CentreDetail::Grade.Of(centre.Grade) | CentreDetail::IsOwned.Of(centre.IsOwned) |
           CentreDetail::Auction.Of(static_cast<int>(centre.Phase)) | CentreDetail::HasOwnBid.Of(centre.OwnBid != 0) |
           CentreDetail::IsOwn.Of(Owns(hero, centre)) | CentreDetail::IsInUse.Of(isUsed) |
           CentreDetail::IsUsedByPlayer.Of(isUsed);
}
// As UInt32Detail2 has it under the newer rules, which give the points a fifth bit.
uint32_t PackedStats(const Centre& centre, uint32_t freeHours) {
    constexpr int EachStat = 4, FreeHours = 16, Points = 20, DefendsItself = 25; // bits
    uint32_t packed =
        freeHours << FreeHours | centre.Points << Points | uint32_t{centre.DefendsItself} << DefendsItself;
    for (size_t i = 0; i < centre.Added.size(); i++) packed |= centre.Added[i] << (EachStat * i);
    return packed;
}
template <typename Record>
void Describe(Session& session, int index, const Centre& centre, Record& record) {
    static constexpr const char* owners[] = {Invented::Tortoises, Invented::Tigers, Invented::Birds};
    const Hero& hero = *session.Playing->Self;
    record.Int32TID = index;
    if (centre.IsOwned) {
        record.StringOwnerBangpaName = Owns(hero, centre) ? hero.OwnClan->Name : owners[index % 3];
        record.Int32BangpaMarkID = Owns(hero, centre) ? hero.OwnClan->Mark : MarkOfInvented(owners[index % 3]);
    }
    record.UInt32Cost = centre.Price;
    record.UInt32AuctionDate = centre.NextAuction;
}

// --- What the player asks

void TellList(GameServer&, Session& session, const CP_Training_List&) {
    Training& own = Of(session);
    SP_Training_List list;
    int place = 0;
    for (const auto& [index, centre] : own.Centres) {
        auto& entry = list._stTrainingCenterInfo[place++];
        Describe(session, index, centre, entry);
        entry.UInt32Detail = Packed(*session.Playing->Self, centre, own.Used == index && own.IsThere);
    }
    session.Send(list);
}

void TellDetail(GameServer& server, Session& session, const CP_Training_Detail& request) {
    Training& own = Of(session);
    const auto found = own.Centres.find(request.Int32TID);
    if (found == own.Centres.end()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    const Centre& centre = found->second;
    own.Managed = found->first;
    const bool isUsed = own.Used == found->first;
    SP_Training_Detail detail;
    Describe(session, found->first, centre, detail);
    detail.UInt32Detail1 = Packed(*session.Playing->Self, centre, isUsed && own.IsThere);
    detail.UInt32Detail2 = PackedStats(centre, FreeHours(session));
    detail.UInt32UseRemainSec = isUsed ? own.Rest : 0;
    detail.UInt32Exp = centre.Exp;
    detail.UInt32LvDownExp = centre.Upkeep;
    detail.Int64Money = centre.Money;
    detail.StringIntro = centre.Intro;
    detail.UInt32UpgradeCost = static_cast<uint32_t>(GradePrice(IsInGold(server, found->first)));
    detail.UInt32CostChangeTimeStamp = centre.PriceFixedUntil;
    detail.Int64PreviousAuctionWinningBid = centre.LastBid;
    detail.Int32UseTrainingID = own.Used;
    detail.UInt32UseTrainingRemainT = own.Rest;
    session.Send(detail);
}

void TellAuction(GameServer& server, Session& session, const CP_Training_Auction& request) {
    const auto found = Of(session).Centres.find(request.Int32TID);
    if (found == Of(session).Centres.end()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    const Centre& centre = found->second;
    const auto& clan = session.Playing->Self->OwnClan;
    SP_Training_Auction auction;
    auction.Int32TID = found->first;
    auction.Int64PreviousAuctionWinningBid = centre.LastBid;
    auction.Int64MyAuctionBid = centre.OwnBid;
    auction.Int64HighestBidAuctionBid = std::max(centre.HighestBid, centre.OwnBid);
    auction.Int32AuctionBiddersCnt = centre.OwnBid != 0 ? 4 : 3;
    auction.UInt32RemainSec = centre.PhaseEnd > server.Clock() ? centre.PhaseEnd - server.Clock() : 0;
    auction.Int64HoldBangPaCoin = !clan ? 0 : IsInGold(server, found->first) ? int64_t{clan->Rubies} : clan->Coins;
    session.Send(auction);
}

// --- Using a centre, and its auctions. Each says why not, or SUCCESS.

int Use(GameServer& server, Session& session, int index, const Centre& centre, int hours) {
    Training& own = Of(session);
    if (!centre.IsOwned || hours < 0 || hours > Limits::TrainingHours) return ENUM_ALL_ERROR_FAILED;
    const auto free = std::min(FreeHours(session), static_cast<uint32_t>(hours));
    const int64_t fee = int64_t{centre.Price} * (hours - static_cast<int>(free));
    const bool isGold = IsInGold(server, index);
    if (hours == 0 && (own.Used != index || own.Rest == 0)) return ENUM_ALL_ERROR_FAILED;
    if (!Pay(*session.Playing, isGold ? Currency::Rubies : Currency::Coins, fee))
        return ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    FreeHours(session) -= free;
    own.Rest = (own.Used == index ? own.Rest : 0) + static_cast<uint32_t>(hours) * Days::Hour;
    own.Used = index;
    own.IsThere = true;
    return SUCCESS;
}

void GiveBack(const GameServer& server, int index, Centre& centre) {
    const int64_t bid = std::exchange(centre.OwnBid, 0);
    if (const auto clan = server.ClanOf(centre.Bidder)) clan->Give(IsInGold(server, index), bid);
}
uint32_t EndOfPhaseAt(uint32_t clock) {
    return Days::StartForClans(Days::OfClans(clock)) + PhaseLasts;
}
// What a new player finds under way ends today, or begins tomorrow when it is too late for that.
void BeginFirst(Centre& centre, uint32_t now) {
    const bool isLate = now >= EndOfPhaseAt(now), isContested = centre.Phase != Quiet;
    centre.NextAuction = Days::StartForClans(Days::OfClans(now) + (isLate && isContested ? 1 : DaysBetween));
    if (isLate)
        centre.Phase = Quiet;
    else if (isContested)
        centre.PhaseEnd = EndOfPhaseAt(now);
}
// With too little training since the last auction an own centre loses a grade, and the point for stats that came with
// it. Whoever wins one begins anew.
void CheckUpkeep(const GameServer& server, int index, Centre& centre, bool isOwn) {
    const uint32_t trained = std::exchange(centre.Upkeep, 0);
    if (!isOwn || centre.Grade < 2 || trained >= WholeExp(server, index)) return;
    --centre.Grade;
    uint32_t& point = centre.Points > 0 ? centre.Points : *std::ranges::max_element(centre.Added);
    if (point > 0) --point;
}
// The clan pays as much as the highest bid, and keeps it. False when it can't.
bool KeepForBid(const GameServer& server, Clan& clan, int index, Centre& centre) {
    if (!clan.Pay(IsInGold(server, index), centre.HighestBid)) return false;
    centre.LastBid = centre.HighestBid;
    return true;
}
// Every three days a centre is up for auction, unless its clan has it defend itself and can pay. Of those that have
// begun while the player was away only the last one counts.
void BeginAuctions(GameServer& server, Session& session) {
    constexpr uint32_t Between = DaysBetween * Days::Day;
    const Hero& hero = *session.Playing->Self;
    for (auto& [index, centre] : Of(session).Centres) {
        if (centre.NextAuction == 0) BeginFirst(centre, server.Clock());
        if (centre.NextAuction > server.Clock() || centre.Phase != Quiet) continue;
        const uint32_t start = centre.NextAuction + (server.Clock() - centre.NextAuction) / Between * Between;
        centre.NextAuction = Days::StartForClans(Days::OfClans(start) + DaysBetween);
        CheckUpkeep(server, index, centre, Owns(hero, centre));
        centre.HighestBid = std::max(centre.HighestBid, centre.LastBid + centre.LastBid / 4);
        const bool defendsItself = Owns(hero, centre) && centre.DefendsItself;
        const bool isKept = defendsItself && KeepForBid(server, *hero.OwnClan, index, centre);
        if (isKept) {
            session.Send(hero.OwnClan->Treasury());
            continue;
        }
        centre.Phase = centre.IsForLeaders ? Defence : Bidding;
        centre.PhaseEnd = EndOfPhaseAt(start);
    }
}
// The highest bid wins the centre; a lower one comes back. Who hasn't defended a centre loses it, but not what lies in
// it. Without a clan nobody has one to lose.
void EndPhase(const GameServer& server, const Hero& hero, int index, Centre& centre) {
    const bool isLost = centre.Phase == Defence && Owns(hero, centre);
    if (isLost) hero.OwnClan->Give(IsInGold(server, index), std::exchange(centre.Money, 0));
    const bool isOurs = hero.LeadsClan() && hero.OwnClan->Unique == centre.Bidder;
    if (isOurs && centre.OwnBid != 0 && centre.OwnBid >= centre.HighestBid) {
        centre.LastBid = std::exchange(centre.OwnBid, 0);
        centre.IsForLeaders = true;
    } else {
        GiveBack(server, index, centre);
        centre.LastBid = centre.HighestBid;
        if (isLost) centre.IsForLeaders = centre.DefendsItself = false;
    }
    centre.PhaseEnd = 0;
    centre.Phase = Quiet;
    centre.IsOwned = true;
}
void EndAuctions(GameServer& server, Session& session) {
    BeginAuctions(server, session);
    const Hero& hero = *session.Playing->Self;
    for (auto& [index, centre] : Of(session).Centres) {
        if (centre.Phase == Quiet || centre.PhaseEnd > server.Clock()) continue;
        EndPhase(server, hero, index, centre);
        if (hero.LeadsClan()) session.Send(hero.OwnClan->Treasury());
    }
}
int Bid(GameServer& server, Session& session, int index, Centre& centre, int64_t amount) {
    const Hero& hero = *session.Playing->Self;
    if (centre.Phase != Bidding || !hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    if (amount < std::max(centre.LastBid, centre.OwnBid)) return ENUM_ALL_ERROR_FAILED;
    if (!hero.OwnClan->Pay(IsInGold(server, index), amount - centre.OwnBid)) return ENUM_ALL_ERROR_FAILED;
    centre.OwnBid = amount;
    centre.Bidder = hero.OwnClan->Unique;
    return SUCCESS;
}

int Defend(const GameServer& server, const Hero& hero, int index, Centre& centre) {
    if (centre.Phase != Defence || !Owns(hero, centre)) return ENUM_ALL_ERROR_FAILED;
    if (!KeepForBid(server, *hero.OwnClan, index, centre)) return ENUM_ALL_ERROR_FAILED;
    centre.Phase = Quiet;
    centre.PhaseEnd = 0;
    return SUCCESS;
}

// Who can pay the fare is taken there.
int PayFare(Session& session, const Table::Row* row) {
    const Hero& hero = *session.Playing->Self;
    if (!row || IsExiled(*session.Playing->Self) || hero.Money < row->Int("fare")) return ENUM_ALL_ERROR_FAILED;
    GiveMoney(*session.Playing, -row->Int("fare"), 0);
    return SUCCESS;
}
int Withdraw(const GameServer& server, const Hero& hero, int index, Centre& centre) {
    if (centre.OwnBid == 0 || !hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    GiveBack(server, index, centre);
    return SUCCESS;
}
int Act(GameServer& server, Session& session, int index, Centre& centre, const CP_Training& request) {
    const Hero& hero = *session.Playing->Self;
    switch (request.Int32Type) {
    case TrainingAction::Use: return Use(server, session, index, centre, request.Int32BuyTime);
    case TrainingAction::Leave:
        return std::exchange(Of(session).IsThere, false) ? int{SUCCESS} : int{ENUM_ALL_ERROR_FAILED};
    case TrainingAction::ToCentre: return PayFare(session, RowOf(server, index));
    case TrainingAction::Bid: return Bid(server, session, index, centre, request.Int64BuyCost);
    case TrainingAction::Withdraw: return Withdraw(server, hero, index, centre);
    case TrainingAction::Defend: return Defend(server, hero, index, centre);
    default: return ENUM_ALL_ERROR_FAILED;
    }
}
void Serve(GameServer& server, Session& session, const CP_Training& request) {
    auto& centres = Of(session).Centres;
    const auto found = centres.find(request.Int32TID);
    SP_Training answer;
    answer.Int32Type = request.Int32Type;
    answer.Int32TID = request.Int32TID;
    const int result = found == centres.end() ? int{ENUM_ALL_ERROR_FAILED}
                                              : Act(server, session, found->first, found->second, request);
    session.Send(answer, result);
    if (result != SUCCESS) return;
    if (request.Int32Type == TrainingAction::ToCentre) {
        const Table::Row& row = *RowOf(server, found->first);
        const List<int> place = row.Ints("place");
        return server.LoadMap(session, row.Int("map"), {place[0], place[1]});
    }
    if (request.Int32Type >= TrainingAction::Bid) session.Send(session.Playing->Self->OwnClan->Treasury());
}

// --- Managing one

// Each is false when it can't be, and then changes nothing.
bool ChangePrice(Centre& centre, int64_t price, uint32_t now) {
    constexpr int64_t Highest = 1'000'000'000;
    if (price < 1 || price > Highest || now < centre.PriceFixedUntil) return false;
    centre.Price = static_cast<uint32_t>(price);
    centre.PriceFixedUntil = now + Days::Hour;
    return true;
}
bool PayIn(Session& session, Centre& centre, bool isGold, CentreSetting from, int64_t money) {
    if (money < 1) return false;
    const bool isPaid = from == CentreSetting::OwnDeposit
                            ? Pay(*session.Playing, isGold ? Currency::Rubies : Currency::Coins, money)
                            : session.Playing->Self->OwnClan->Pay(isGold, money);
    if (isPaid) centre.Money += money;
    return isPaid;
}
bool PayOut(const GameServer& server, Session& session, Centre& centre, bool isGold, CentreSetting to, int64_t money) {
    if (money < 1 || money > centre.Money) return false;
    centre.Money -= money;
    Clan& clan = *session.Playing->Self->OwnClan;
    if (to == CentreSetting::ToClan)
        clan.Give(isGold, money);
    else if (to == CentreSetting::ToMembers)
        ShareInClan(server, clan, isGold ? 0 : money, isGold ? money : 0);
    else if (isGold)
        GiveRubies(*session.Playing, static_cast<int>(money));
    else
        GiveMoney(*session.Playing, money, 0);
    return true;
}
bool GoToNextGrade(Clan& clan, Centre& centre, bool isGold, uint32_t wholeExp) {
    if (centre.Exp < wholeExp || centre.Grade >= Limits::CentreGrades || !clan.Pay(isGold, GradePrice(isGold)))
        return false;
    ++centre.Grade;
    ++centre.Points;
    centre.Exp = 0;
    return true;
}
bool TakePointsBack(const World& world, Clan& clan, Centre& centre) {
    const bool hasNone = centre.Added == decltype(centre.Added){};
    const bool isInGold = world.Define("Traninng_bAccept_ResetStat_CostType") == Gold;
    if (hasNone || !clan.Pay(isInGold, world.Define("Traninng_bAccept_ResetStat_Cost"))) return false;
    for (uint32_t& added : centre.Added) centre.Points += std::exchange(added, 0);
    return true;
}
bool SpendPoint(Centre& centre, int64_t stat) { // from 1 on
    if (centre.Points == 0 || stat < 1 || stat > static_cast<int64_t>(centre.Added.size())) return false;
    --centre.Points;
    ++centre.Added[static_cast<size_t>(stat - 1)];
    return true;
}
bool Change(const GameServer& server, Session& session, int index, Centre& centre, CentreSetting what, int64_t value) {
    using enum CentreSetting;
    const Hero& hero = *session.Playing->Self;
    if (!Owns(hero, centre)) return false;
    const bool isGold = IsInGold(server, index);
    switch (what) {
    case Price: return ChangePrice(centre, value, server.Clock());
    case Deposit:
    case OwnDeposit: return PayIn(session, centre, isGold, what, value);
    case ToClan:
    case ToMembers:
    case ToMaster: return PayOut(server, session, centre, isGold, what, value);
    case AutoDefence: centre.DefendsItself = value != 0; return true;
    case RaiseGrade: return GoToNextGrade(*hero.OwnClan, centre, isGold, WholeExp(server, index));
    case ResetStats: return TakePointsBack(server.world, *hero.OwnClan, centre);
    case RaiseStat: return SpendPoint(centre, value);
    default: return false;
    }
}

void Manage(GameServer& server, Session& session, const CP_Training_Setting& request) {
    auto& centres = Of(session).Centres;
    const auto found = centres.find(request.Int32TID);
    SP_Training_Setting answer;
    answer.Int32Type = request.Int32Type;
    const bool isDone = found != centres.end() && Change(server, session, found->first, found->second,
                                                         CentreSetting{request.Int32Type}, request.Int64Value);
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (isDone) session.Send(session.Playing->Self->OwnClan->Treasury());
}
void Introduce(GameServer&, Session& session, const CP_Training_Setting_Intro& request) {
    Training& own = Of(session);
    const auto found = own.Centres.find(own.Managed);
    SP_Training_Setting_Intro answer;
    answer.StringIntro = request.StringIntro;
    if (found != own.Centres.end() && Owns(*session.Playing->Self, found->second))
        found->second.Intro = request.StringIntro;
    else
        answer.Int32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

const EachSecond training(Train), auctions(EndAuctions);
const Answers<TellList, TellDetail, TellAuction, Serve, Manage, Introduce> answers(Stage::Playing);
} // namespace

void PassOnTrainingCentres(const GameServer& server, Hero& from, Clan& clan, Hero* to) {
    auto& centres = from.Of<Training>().Centres;
    if (to) {
        to->Of<Training>().Centres = centres;
    } else {
        for (auto& [index, centre] : centres) {
            GiveBack(server, index, centre);
            if (centre.IsForLeaders) clan.Give(IsInGold(server, index), centre.Money);
        }
    }
    for (auto& [index, centre] : centres) { // nothing is left for who founds another clan
        centre.OwnBid = 0;
        if (!centre.IsForLeaders) continue;
        centre.Money = 0;
        centre.IsForLeaders = centre.DefendsItself = false;
    }
}

} // namespace Server
