// Training centres. Each player has his own view of them: whoever leads a clan owns two, one of them under attack. The
// others belong to invented clans or to nobody.
#pragma once

#include "protocol/enums/GrowthLimits.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Table.h"

namespace Server {

namespace CentrePhase {
enum : int { Quiet, Bidding, Defence };
}

struct Centre {
    int Phase = CentrePhase::Quiet;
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

    bool IsOf(const Hero& hero) const { return IsForLeaders && hero.LeadsClan(); }
};
constexpr uint32_t CentreMonth = Limits::CentreGradeDays * Days::Day; // a centre has a size of so many
struct Training {
    // As a new player finds them: one of each kind, so that everything can be tried.
    std::map<int, Centre> Centres{
        {1, {.Exp = 5'000'000}}, // somebody's, to train in
        {2,                      // his own, which grows
         {.IsForLeaders = true,
          .Grade = 2,
          .Price = 20'000,
          .Exp = 6 * CentreMonth,
          .Upkeep = 3 * CentreMonth,
          .Intro = "우리 문파의 수련장입니다."}},
        // Two that are up for auction.
        {3, {.Phase = CentrePhase::Bidding, .Grade = 5, .Price = 3, .Money = 900, .LastBid = 100, .HighestBid = 150}},
        {4, {.Phase = CentrePhase::Bidding, .Grade = 4}},
        {5, // his own, which he has to defend
         {.Phase = CentrePhase::Defence,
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

    static Training& Of(Session& session) { return session.Playing->Self->Of<Training>(); }
};

const Table::Row* RowOfCentre(const GameServer& server, int centre);
bool TakesGold(const GameServer& server, int centre); // all that is paid there and for it; others take coins
uint32_t ExpForGrade(const GameServer& server, int centre);
constexpr int64_t PriceOfGrade(bool isGold) {
    return isGold ? 100 : 50'000;
}

// --- Its auctions (TrainingAuctions.cpp). These say why not, or SUCCESS.

int BidForCentre(GameServer& server, Session& session, int index, Centre& centre, int64_t amount);
int WithdrawBid(const GameServer& server, const Hero& hero, int index, Centre& centre);
int DefendCentre(const GameServer& server, const Hero& hero, int index, Centre& centre);
void EndAuctions(GameServer& server, Session& session); // whose time is over; others begin

} // namespace Server
