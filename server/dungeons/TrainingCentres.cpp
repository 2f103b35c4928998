// Training centres, where players train for the time that they have paid for. How clans win and keep a centre is in
// TrainingAuctions.cpp; what a clan's master can do with it is in TrainingSettings.cpp.
#include "server/dungeons/TrainingCentres.h"
#include "protocol/CentreStats.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Hud.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/field/Ways.h"

#include <cstring>
#include <numeric>

namespace Server {

// How a centre begins in each set. Those without a state of their own belong to an invented clan, and everybody can
// train there.
static Centre FirstState(int centre) {
    // The map is built once, and each call gives out a copy, so changes in one clan's set never
    // reach the state from which other sets begin. Fields that aren't named keep the defaults of
    // Centre: centre 1 starts at grade 1 with a price of 1000.
    static const Centres own{
        {1, {.Trained = 1389}},
        {2, // the clan's own, which gains grades
         {.Owner = CentreOwner::OwnClan,
          .Grade = 2,
          .Price = 20'000,
          .Trained = Limits::HoursForCentreGrade(6),
          .TrainedSinceAuction = Limits::HoursForCentreGrade(3),
          .Intro = "우리 문파의 수련장입니다."}},
        // Two centres that are up for auction.
        {3, {.Phase = CentrePhase::Bidding, .Grade = 5, .Price = 3, .Money = 900, .LastBid = 100, .HighestBid = 150}},
        {4, {.Phase = CentrePhase::Bidding, .Grade = 4}},
        {5, // the clan's own, which it has to defend
         {.Phase = CentrePhase::Defence,
          .Owner = CentreOwner::OwnClan,
          .Grade = 6,
          .Price = 5,
          .Money = 900,
          .LastBid = 50,
          .HighestBid = 80}},
        {6, {.Owner = CentreOwner::Nobody, .Grade = 0, .Price = 0, .Intro = ""}}};
    const auto found = own.find(centre);
    return found == own.end() ? Centre() : found->second;
}
// Gives the stored set itself, not a copy, so what callers change in it stays. Members share their
// master's set through MasterOf.
Centres& CentresOf(const GameServer& server, Hero& hero) {
    Centres& centres = MasterOf(server, hero).Of<Training>().OfLedClan;
    // Only centres that the set lacks are added, on each call. So a row that is new in the table
    // also reaches sets that exist already, and centres in play don't fall back to their first
    // state.
    for (const Table::Row& row : server.world.ClientTable("Training").Rows())
        if (const int centre = row.Int("centre"); !centres.contains(centre)) centres[centre] = FirstState(centre);
    return centres;
}
// Null when the table has no row for the centre, so callers have to check it or know that the row
// was found before.
const Table::Row* RowOfCentre(const GameServer& server, int centre) {
    return server.world.ClientTable("Training").Find({{"centre", centre}});
}
bool TakesRubies(const GameServer& server, int centre) {
    const Table::Row* row = RowOfCentre(server, centre);
    return row && enum_CostType{row->Int("currency")} == enum_CostType::Gold;
}
bool HasOlderCentres(const World& world) {
    constexpr int Older = 1; // also when the table says nothing
    return world.Define("Tranning_ReNewAll", Older) == Older;
}
// Without a row this is 0, and then Grow adds nothing to the centre.
uint32_t HoursForGrade(const GameServer& server, int centre) {
    const Table::Row* row = RowOfCentre(server, centre);
    return row ? static_cast<uint32_t>(Limits::HoursForCentreGrade(row->Int("size"))) : 0;
}

namespace {
struct FreeTraining {
    static constexpr Lasts Kept = Lasts::Today; // each day has free hours of its own
    int Used = 0;                               // hours

    void ReadOlder(const Json& from) { // older servers have saved what was left
        if (from.Has("Hours")) Used = Limits::FreeTrainingHours - from["Hours"].Int();
    }
};

// The difference is cut off at 0 before the cast. A negative one would turn into billions of free
// hours.
uint32_t FreeHoursLeft(const Session& session) {
    const int left = Limits::FreeTrainingHours - session.Playing->Self->Of<FreeTraining>().Used;
    return static_cast<uint32_t>(std::max(left, 0));
}

// --- Time in a centre

void Tell(Session& session, int type, int centre) {
    SP_Training news;
    news.Int32Type = type;
    news.Int32TID = centre;
    session.Send(news);
}
// Only the first call after a stay sends news, so it does no harm to call this for somebody who is
// outside. Used and Rest stay as they are, which lets him come back later with the time that he
// has left.
void GoOut(Session& session) {
    Training& own = Training::Of(session);
    if (std::exchange(own.IsThere, false)) Tell(session, TrainingTime::HasLeft, own.Used);
}
// A player who goes to another map leaves the centre, and keeps the time that he has left.
const Greeting greetingOfTrainingCentres([](GameServer&, Session& session) { GoOut(session); });

// A centre gains an hour for each second in which somebody trains, so that players live to see its next grade.
void Grow(Centre& centre, uint32_t mostHours) {
    // Each counter stops by itself at the limit. With a limit of 10, a centre at 10 and 4 goes to
    // 10 and 5.
    for (uint32_t* hours : {&centre.Trained, &centre.TrainedSinceAuction})
        if (*hours < mostHours) ++*hours;
}
int TrainingIn(const Centre& centre) {
    constexpr int EachGrade = 2;
    // Every added point counts for one, whichever stat it belongs to: grade 3 with the points 1,
    // 0, 2, 0 gives 2 * 3 + 3 = 9.
    return EachGrade * centre.Grade + static_cast<int>(std::accumulate(centre.Added.begin(), centre.Added.end(), 0u));
}
// Paid time only runs while the player is in the centre.
void Train(GameServer& server, Session& session) {
    constexpr uint32_t EverySeconds = 10;
    Training& own = Training::Of(session);
    // Use sets IsThere only together with time that is left, and the end of that time clears it.
    // So Rest is at least 1 below this line, and counting it down can't wrap around.
    if (!own.IsThere) return;
    Centre& centre = CentresOf(server, *session.Playing->Self)[own.Used];
    Grow(centre, HoursForGrade(server, own.Used));
    --own.Rest;
    // Tested after the countdown: going from 21 to 20 gives training, from 20 to 19 doesn't. The
    // last second, from 1 to 0, gives it too.
    if (own.Rest % EverySeconds == 0) GiveTraining(*session.Playing, TrainingIn(centre));
    if (own.Rest > 0) return;
    // Both this news and that of GoOut name the centre by Used, so Used may only be cleared after
    // them.
    Tell(session, TrainingTime::IsOver, own.Used);
    GoOut(session);
    own.Used = 0;
}

// --- What is told of a centre

// master: of the player's clan, so that all its members see what belongs to it
uint32_t Packed(const Hero& master, const Centre& centre, bool isUsed) {
    // Each value is put into its own bits, and the parts are joined. Both flags of use get the
    // same value, because only the player's own stay is looked at here, not that of other members.
    return CentreDetail::Grade.Of(centre.Grade) | CentreDetail::IsOwned.Of(centre.IsOwned()) |
           CentreDetail::Auction.Of(static_cast<int>(centre.Phase)) | CentreDetail::HasOwnBid.Of(centre.OwnBid != 0) |
           CentreDetail::IsOwn.Of(centre.IsOf(master)) | CentreDetail::IsInUse.Of(isUsed) |
           CentreDetail::IsUsedByPlayer.Of(isUsed);
}
// The older rules have fixed widths. The newer ones take up to four from the table, and a width
// that isn't given stays 0: a row with 6 and 5 leads to 6, 5, 0, 0.
CentreStats::Widths WidthsOfStats(const World& world) {
    if (HasOlderCentres(world)) return CentreStats::OlderRules();
    std::array<int, 4> widths{};
    for (const Table::Row& row : world.ClientTable("Define").Rows()) {
        if (row.Text("key") != "Tranning_AddStat_Bit") continue;
        const List<int> told = row.Ints("value");
        // A row may hold more numbers than there are stats; those beyond the fourth are left out
        // rather than written past the array.
        for (int i = 0; i < std::min<int>(told.Count(), static_cast<int>(widths.size())); i++)
            widths[static_cast<size_t>(i)] = told[i];
    }
    return CentreStats::NewerRules(widths);
}
// A template, because entries of the list and the detail are different messages that have these
// fields in common. For a centre without an owner, the name and mark stay as the record came.
template <typename Record>
void Describe(const GameServer& server, const Session& session, int index, const Centre& centre, Record& record) {
    static constexpr std::array others{Invented::TortoiseClan, Invented::TigerClan, Invented::BirdClan};
    const Hero& master = MasterOf(server, *session.Playing->Self);
    record.Int32TID = index;
    // IsOf is only true for someone who leads a clan, so OwnClan can be read here.
    if (centre.IsOf(master)) {
        record.StringOwnerBangpaName = master.OwnClan->Name;
        record.Int32BangpaMarkID = master.OwnClan->Mark;
    } else if (centre.IsOwned()) {
        // The owner follows from the centre's number, so it has the same name in every set and
        // after each restart: centre 3 gives 3 % 3 = 0, the first clan, and centre 4 the second.
        const Invented::Clan& other = others.at(static_cast<size_t>(index) % others.size());
        record.StringOwnerBangpaName = other.Name;
        record.Int32BangpaMarkID = MarkOfInvented(other.Name);
    }
    record.UInt32Cost = centre.Price;
    record.UInt32AuctionDate = centre.NextAuction;
}

// --- What the player asks

SP_Training_List ListOfCentres(const GameServer& server, const Session& session) {
    const Training& own = session.Playing->Self->Of<Training>();
    const Hero& master = MasterOf(server, *session.Playing->Self);
    SP_Training_List list;
    // The map is sorted by number, so the centres always come in the same order. FollowList needs
    // that to tell real changes from none.
    int place = 0;
    for (const auto& [index, centre] : CentresOf(server, *session.Playing->Self)) {
        auto& entry = list._stTrainingCenterInfo[place++];
        Describe(server, session, index, centre, entry);
        // Paid time alone doesn't mark a centre as used; the player must also be in it.
        entry.UInt32Detail = Packed(master, centre, own.Used == index && own.IsThere);
    }
    return list;
}
struct KnownCentres {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client shows no list
    std::optional<SP_Training_List> List;             // none until he has looked at it
};
void TellList(GameServer& server, Session& session, const CP_Training_List&) {
    const SP_Training_List list = ListOfCentres(server, session);
    // Kept as it was sent, as FollowList compares the next state with it.
    session.Playing->Self->Of<KnownCentres>().List = list;
    session.Send(list);
}
// While he reads the list, auctions begin and end, and his clan's master bids and sets prices.
void FollowList(GameServer& server, Session& session) {
    const std::optional<SP_Training_List>& known = session.Playing->Self->Of<KnownCentres>().List;
    if (!known) return;
    const SP_Training_List now = ListOfCentres(server, session);
    // Compares whole messages byte by byte, so one new price is enough to send the entire list.
    // TellList also replaces the known list; otherwise the same change would be sent again every
    // second. It doesn't read the request, so an empty one will do.
    if (std::memcmp(&*known, &now, sizeof now) != 0) TellList(server, session, {});
}

void TellDetail(GameServer& server, Session& session, const CP_Training_Detail& request) {
    Training& own = Training::Of(session);
    const Centres& centres = CentresOf(server, *session.Playing->Self);
    const auto found = centres.find(request.Int32TID);
    if (found == centres.end()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    const Centre& centre = found->second;
    // Introduce relies on this, since its request names no centre. It is set after the check, so a
    // request for an unknown centre leaves the last one in place.
    own.Managed = found->first;
    // True while he has time left here, even if he is outside. So the remaining time is told in
    // both cases, while the flag for use also asks for IsThere.
    const bool isUsed = own.Used == found->first;
    SP_Training_Detail detail;
    Describe(server, session, found->first, centre, detail);
    detail.UInt32Detail1 = Packed(MasterOf(server, *session.Playing->Self), centre, isUsed && own.IsThere);
    const CentreStats stats{centre.Added, FreeHoursLeft(session), centre.Points, centre.DefendsItself};
    detail.UInt32Detail2 = stats.Pack(WidthsOfStats(server.world));
    detail.UInt32UseRemainSec = isUsed ? own.Rest : 0;
    // The centre counts hours, but the message carries seconds: 2 hours are sent as 7200.
    detail.UInt32Exp = centre.Trained * Days::Hour;
    detail.UInt32LvDownExp = centre.TrainedSinceAuction * Days::Hour;
    detail.Int64Money = centre.Money;
    detail.StringIntro = centre.Intro;
    detail.UInt32UpgradeCost = static_cast<uint32_t>(PriceOfGrade(TakesRubies(server, found->first)));
    detail.UInt32CostChangeTimeStamp = centre.PriceFixedUntil;
    detail.Int64PreviousAuctionWinningBid = centre.LastBid;
    // These two are about the centre for which he has paid, whichever one he is looking at.
    // UInt32UseRemainSec above is only filled when both are the same.
    detail.Int32UseTrainingID = own.Used;
    detail.UInt32UseTrainingRemainT = own.Rest;
    session.Send(detail);
}

void TellAuction(GameServer& server, Session& session, const CP_Training_Auction& request) {
    const Centres& centres = CentresOf(server, *session.Playing->Self);
    const auto found = centres.find(request.Int32TID);
    if (found == centres.end()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    const Centre& centre = found->second;
    const auto& clan = session.Playing->Self->OwnClan;
    SP_Training_Auction auction;
    auction.Int32TID = found->first;
    auction.Int64PreviousAuctionWinningBid = centre.LastBid;
    auction.Int64MyAuctionBid = centre.OwnBid;
    // HighestBid leaves out the clan's own bid, so the higher of the two is the real one: 150 from
    // others and 200 of its own give 200.
    auction.Int64HighestBidAuctionBid = std::max(centre.HighestBid, centre.OwnBid);
    constexpr int Others = 3; // invented clans, which always bid
    auction.Int32AuctionBiddersCnt = Others + (centre.OwnBid != 0 ? 1 : 0);
    // Times are unsigned, so an end that has passed must be caught before the subtraction. This
    // also gives 0 for a centre without a phase, whose end is 0.
    auction.UInt32RemainSec = centre.PhaseEnd > server.Clock() ? centre.PhaseEnd - server.Clock() : 0;
    // The clan's funds in the currency of this centre, as bids are made in it; 0 for players
    // without a clan.
    auction.Int64HoldBangPaCoin = !clan ? 0 : TakesRubies(server, found->first) ? int64_t{clan->Rubies} : clan->Coins;
    session.Send(auction);
}

// --- Using a centre. These functions return why not, or SUCCESS

int Use(GameServer& server, Session& session, int index, Centre& centre, int hours) {
    Training& own = Training::Of(session);
    // The range is checked before the casts below, where a negative number would become a huge
    // one.
    if (!centre.IsOwned() || hours < 0 || hours > Limits::TrainingHours) return ENUM_ALL_ERROR_FAILED;
    // Free hours are used up first, and only the rest costs something: with 2 free hours left, 5
    // hours are paid as 3.
    const auto free = std::min(FreeHoursLeft(session), static_cast<uint32_t>(hours));
    const int64_t fee = Limits::TrainingFee(centre.Price, static_cast<uint32_t>(hours) - free);
    // A request for 0 hours means going back in, which needs time left in this very centre.
    if (hours == 0 && (own.Used != index || own.Rest == 0)) return ENUM_ALL_ERROR_FAILED;
    // Payment is the last thing that can fail. Up to here nothing has changed, so a refused player
    // loses neither free hours nor time.
    if (!Pay(*session.Playing, TakesRubies(server, index) ? Currency::Rubies : Currency::Coins, fee))
        return ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    // What players pay stays in the centre, from where the clan's master can take it out.
    centre.Money += fee;
    session.Playing->Self->Of<FreeTraining>().Used += static_cast<int>(free);
    // Time adds up in the same centre but is lost on a change to another. With 600 seconds left,
    // one more hour makes 4200 here, but 3600 elsewhere.
    own.Rest = (own.Used == index ? own.Rest : 0) + static_cast<uint32_t>(hours) * Days::Hour;
    own.Used = index;
    own.IsThere = true;
    return SUCCESS;
}

// Takes the fare for the way to the centre.
int PayFare(const World& world, Session& session, const Table::Row* row) {
    Player& player = *session.Playing;
    if (!row || !MayBeLed(player, world)) return ENUM_ALL_ERROR_FAILED;
    const int fare = PriceOfWay(*player.Self, world, row->Int("fare"));
    // The way is paid in coins, even to centres that take rubies. This comes after the other
    // checks, so a player who can't be led pays nothing.
    return Pay(player, Currency::Coins, fare) ? SUCCESS : ENUM_ALL_ERROR_FAILED;
}
int Act(GameServer& server, Session& session, int index, Centre& centre, const CP_Training& request) {
    const Hero& hero = *session.Playing->Self;
    switch (request.Int32Type) {
    case TrainingAction::Use: return Use(server, session, index, centre, request.Int32BuyTime);
    case TrainingAction::Leave:
        // Unlike GoOut, this sends no news of its own, because Serve answers the request. His time
        // is kept, and leaving twice fails.
        return std::exchange(Training::Of(session).IsThere, false) ? int{SUCCESS} : int{ENUM_ALL_ERROR_FAILED};
    case TrainingAction::ToCentre: return PayFare(server.world, session, RowOfCentre(server, index));
    case TrainingAction::Bid: return BidForCentre(server, session, index, centre, request.Int64BuyCost);
    case TrainingAction::Withdraw: return WithdrawBid(server, hero, index, centre);
    case TrainingAction::Defend: return DefendCentre(server, hero, index, centre);
    default: return ENUM_ALL_ERROR_FAILED;
    }
}
void Serve(GameServer& server, Session& session, const CP_Training& request) {
    Centres& centres = CentresOf(server, *session.Playing->Self);
    const auto found = centres.find(request.Int32TID);
    SP_Training answer;
    answer.Int32Type = request.Int32Type;
    answer.Int32TID = request.Int32TID;
    // A centre that isn't in the set never reaches Act, so the functions behind it can count on a
    // real one.
    const int result = found == centres.end() ? int{ENUM_ALL_ERROR_FAILED}
                                              : Act(server, session, found->first, found->second, request);
    session.Send(answer, result);
    if (result != SUCCESS) return;
    // Only now, after the fare is paid and the answer sent, does the player change maps.
    if (request.Int32Type == TrainingAction::ToCentre) {
        // PayFare fails without a row, so after a success there is one.
        const Table::Row& row = *RowOfCentre(server, found->first);
        const List<int> place = row.Ints("place");
        server.LoadMap(session, row.Int("map"), {place[0], place[1]});
    }
}

// Train takes one second off for each call, so paid time is only right while it runs exactly once
// a second.
const EachSecond training(Train), auctions(FollowAuctions), followingOfCentres(FollowList);
// The handlers read session.Playing without a check, so they may only be called for players who
// are in the game.
const Answers<TellList, TellDetail, TellAuction, Serve> answers(Stage::Playing);
} // namespace

} // namespace Server
