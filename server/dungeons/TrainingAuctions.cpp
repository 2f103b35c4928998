// The auctions of training centres. Clans bid for centres, and a clan can keep its own centre by paying as much as the
// highest bid.
#include "protocol/Limits.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "server/dungeons/TrainingCentres.h"

namespace Server {

namespace {
constexpr int DaysBetween = 3;

Funds TakeBid(const GameServer& server, int index, Centre& centre) { // what the clan has bid; then there is no bid
    return Funds::In(TakesRubies(server, index), std::exchange(centre.OwnBid, 0));
}
uint32_t EndOfPhaseAt(uint32_t clock) {
    return Limits::MomentOn(clock, Limits::CentreAuctionEnds);
}
uint32_t AuctionAfter(int days, uint32_t clock) {
    return Limits::MomentOn(clock, 24 * days + Limits::CentreAuctionBegins);
}
// Sets the first times for a new set of centres. An auction or defence in it ends today; late in the evening, when
// those of the day are over, it begins tomorrow instead.
void BeginFirst(Centre& centre, uint32_t now) {
    const bool isLate = now >= EndOfPhaseAt(now), isContested = centre.Phase != CentrePhase::Quiet;
    centre.NextAuction = AuctionAfter(isLate && isContested ? 1 : DaysBetween, now);
    if (isLate)
        centre.Phase = CentrePhase::Quiet;
    else if (isContested)
        centre.PhaseEnd = EndOfPhaseAt(now);
}
// A clan's centre with too little training since the last auction loses a grade, and a point for stats. A clan that has
// just won a centre begins without training.
void CheckUpkeep(const GameServer& server, int index, Centre& centre, bool isOwn) {
    const uint32_t trained = std::exchange(centre.TrainedSinceAuction, 0);
    if (!isOwn || centre.Grade < 2 || trained >= HoursForGrade(server, index)) return;
    --centre.Grade;
    uint32_t& point = centre.Points > 0 ? centre.Points : *std::ranges::max_element(centre.Added);
    if (point > 0) --point;
}
// Other clans bid a quarter more than the last winner, but never more than a centre is worth to them.
int64_t BidOfOthers(int64_t lastBid, bool inRubies) {
    constexpr int64_t MostRubies = 400, MostCoins = 1'000'000;
    return std::min(lastBid + lastBid / 4, inRubies ? MostRubies : MostCoins);
}
// The clan pays as much as the highest bid and keeps its centre. False when it hasn't enough money.
bool KeepForBid(const GameServer& server, const Hero& master, int index, Centre& centre) {
    if (!PayByClan(server, master, Funds::In(TakesRubies(server, index), centre.HighestBid))) return false;
    centre.LastBid = centre.HighestBid;
    return true;
}
// A centre comes up for auction every three days, unless its clan has chosen to defend it automatically and can pay. Of
// the auctions that began while nobody of the clan was there, only the last one is held: in the others nobody could bid
// any more.
void BeginAuctions(GameServer& server, Hero& master) {
    constexpr uint32_t Between = DaysBetween * Days::Day;
    for (auto& [index, centre] : CentresOf(server, master)) {
        if (centre.NextAuction == 0) BeginFirst(centre, server.Clock());
        if (centre.NextAuction > server.Clock() || centre.Phase != CentrePhase::Quiet) continue;
        const uint32_t start = centre.NextAuction + (server.Clock() - centre.NextAuction) / Between * Between;
        centre.NextAuction = AuctionAfter(DaysBetween, start);
        CheckUpkeep(server, index, centre, centre.IsOf(master));
        centre.HighestBid = BidOfOthers(centre.LastBid, TakesRubies(server, index));
        const bool defendsItself = centre.IsOf(master) && centre.DefendsItself;
        if (defendsItself && KeepForBid(server, master, index, centre)) continue;
        centre.Phase = centre.Owner == CentreOwner::OwnClan ? CentrePhase::Defence : CentrePhase::Bidding;
        centre.PhaseEnd = EndOfPhaseAt(start);
    }
}
// A clan that hasn't defended its centre loses it, but gets the money that lay in it.
void LoseCentre(const GameServer& server, Clan& clan, int index, Centre& centre) {
    PayIntoClan(server, clan, Funds::In(TakesRubies(server, index), std::exchange(centre.Money, 0)));
    centre.LastBid = centre.HighestBid;
    centre.Owner = CentreOwner::OtherClan;
    centre.DefendsItself = false;
}
// The highest bid wins the centre. The clan gets its own one back if that was lower.
void SettleBids(const GameServer& server, const Hero& master, int index, Centre& centre) {
    const bool hasBid = master.LeadsClan() && centre.OwnBid != 0;
    if (hasBid && centre.OwnBid >= centre.HighestBid) {
        centre.LastBid = std::exchange(centre.OwnBid, 0);
        centre.Owner = CentreOwner::OwnClan;
        return;
    }
    if (hasBid) PayIntoClan(server, *master.OwnClan, TakeBid(server, index, centre));
    centre.LastBid = centre.HighestBid;
    if (!centre.IsOwned()) centre.Owner = CentreOwner::OtherClan;
}
void EndPhase(const GameServer& server, const Hero& master, int index, Centre& centre) {
    if (centre.Phase == CentrePhase::Defence && centre.IsOf(master))
        LoseCentre(server, *master.OwnClan, index, centre);
    else
        SettleBids(server, master, index, centre);
    centre.PhaseEnd = 0;
    centre.Phase = CentrePhase::Quiet;
}
} // namespace

void FollowAuctions(GameServer& server, Session& session) {
    Hero& master = MasterOf(server, *session.Playing->Self);
    BeginAuctions(server, master);
    for (auto& [index, centre] : CentresOf(server, master)) {
        if (centre.Phase == CentrePhase::Quiet || centre.PhaseEnd > server.Clock()) continue;
        EndPhase(server, master, index, centre);
    }
}

int BidForCentre(GameServer& server, Session& session, int index, Centre& centre, int64_t amount) {
    const Hero& hero = *session.Playing->Self;
    if (centre.Phase != CentrePhase::Bidding || !hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    if (amount < std::max(Limits::LeastBid(centre.LastBid), centre.OwnBid)) return ENUM_ALL_ERROR_FAILED;
    if (centre.IsOwned() && amount > Limits::HighestCentreBid(centre.LastBid)) return ENUM_ALL_ERROR_FAILED;
    const Funds more = Funds::In(TakesRubies(server, index), amount - centre.OwnBid);
    if (!PayByClan(server, hero, more)) return ENUM_ALL_ERROR_FAILED;
    centre.OwnBid = amount;
    return SUCCESS;
}
int WithdrawBid(const GameServer& server, const Hero& hero, int index, Centre& centre) {
    if (centre.OwnBid == 0 || !hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    PayIntoClan(server, *hero.OwnClan, TakeBid(server, index, centre));
    return SUCCESS;
}
int DefendCentre(const GameServer& server, const Hero& hero, int index, Centre& centre) {
    if (centre.Phase != CentrePhase::Defence || !centre.IsOf(hero)) return ENUM_ALL_ERROR_FAILED;
    if (!KeepForBid(server, hero, index, centre)) return ENUM_ALL_ERROR_FAILED;
    centre.Phase = CentrePhase::Quiet;
    centre.PhaseEnd = 0;
    return SUCCESS;
}

static const EachNewMaster centresPassOn([](GameServer& server, Hero& from, Clan& clan, Hero* to) {
    Centres& centres = from.Of<Training>().OfLedClan;
    if (to) {
        to->Of<Training>().OfLedClan = centres;
    } else {
        for (auto& [index, centre] : centres) {
            clan.Give(TakeBid(server, index, centre));
            if (centre.Owner == CentreOwner::OwnClan) clan.Give(Funds::In(TakesRubies(server, index), centre.Money));
        }
    }
    for (auto& [index, centre] : centres) { // nothing is left for who founds another clan
        centre.OwnBid = 0;
        if (centre.Owner != CentreOwner::OwnClan) continue;
        centre.Money = 0;
        centre.Owner = CentreOwner::OtherClan;
        centre.DefendsItself = false;
    }
});

} // namespace Server
