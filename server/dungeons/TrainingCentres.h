// Training centres. Each clan has a set of its own, so that it finds one of each kind: two belong to it, and one of
// these is under attack. The others belong to invented clans or to nobody. Like all that a clan has, the set lies with
// its master. Players in no such clan have a set each, too, but own nothing in it. See TrainingCentres.cpp,
// TrainingAuctions.cpp and TrainingSettings.cpp.
#pragma once

#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Table.h"

namespace Server {

enum class CentreOwner {
    Nobody, // then nobody can train there
    OtherClan,
    OwnClan // the clan to which the set belongs
};
struct Centre {
    uint32_t Phase = CentrePhase::Quiet;
    CentreOwner Owner = CentreOwner::OtherClan;
    int Grade = 1;                   // higher grades give better training, and so do added points
    uint32_t Price = 1000;           // for an hour
    int64_t Money = 250'000;         // the money that lies in the centre
    int64_t LastBid = 200'000;       // the bid that won the last auction
    int64_t OwnBid = 0;              // the clan's bid in this auction; 0: none
    int64_t HighestBid = 350'000;    // the highest bid of other clans
    uint32_t PhaseEnd = 0;           // when the auction or defence ends; 0: there is none
    uint32_t NextAuction = 0;        // 0 until the player has come into the game
    std::array<uint32_t, 4> Added{}; // points added to each of four stats
    uint32_t Points = 3;             // points that aren't added yet
    // Hours of training towards the next grade, and since the last auction, where too few of them cost a grade.
    uint32_t Trained = 0, TrainedSinceAuction = 0;
    uint32_t PriceFixedUntil = 0;
    bool DefendsItself = false; // the clan keeps it for the highest bid by itself, if it can pay that
    std::string Intro = "누구나 편하게 수련하고 가십시오.";

    bool IsOwned() const { return Owner != CentreOwner::Nobody; }
    // whether he leads the clan that owns it, and so may manage it
    bool IsOf(const Hero& who) const { return Owner == CentreOwner::OwnClan && who.LeadsClan(); }
    void ReadOlder(const Json& from) { // older servers have saved seconds, and some two flags
        if (from.Has("Exp")) {
            Trained = static_cast<uint32_t>(from["Exp"].Long()) / Days::Hour;
            TrainedSinceAuction = static_cast<uint32_t>(from["Upkeep"].Long()) / Days::Hour;
        }
        if (!from.Has("IsOwned")) return;
        Owner = from["IsForLeaders"].Int() != 0 ? CentreOwner::OwnClan
                : from["IsOwned"].Int() != 0    ? CentreOwner::OtherClan
                                                : CentreOwner::Nobody;
    }
};
using Centres = std::map<int, Centre>;
struct Training {
    // The set of the clan that he leads, or his own while he is in no clan. It isn't that of a clan in which he is a
    // member: CentresOf finds the right one for everybody.
    Centres OfLedClan;
    int Used = 0;      // the centre for which he has paid time left; 0: none
    uint32_t Rest = 0; // seconds that he can still train there
    bool IsThere = false;
    int Managed = 0; // the centre that he looked at last; requests for a new introduction don't name one

    static Training& Of(Session& session) { return session.Playing->Self->Of<Training>(); }
    void ReadOlder(const Json& from) { Keeping::Read(from["Centres"], OfLedClan); } // older servers have called it that
};

Centres& CentresOf(const GameServer& server, Hero& hero); // all of Harvolen_Training, also those that came there later
const Table::Row* RowOfCentre(const GameServer& server, int centre);
// true: everything there is paid in rubies, which the client's tables call gold; false: in coins
bool TakesRubies(const GameServer& server, int centre);
bool HasOlderCentres(const World& world); // whether the client's table lets the older rules of the centres hold
uint32_t HoursForGrade(const GameServer& server, int centre); // how much training the next grade takes
constexpr int64_t PriceOfGrade(bool inRubies) {
    return inRubies ? 100 : 50'000;
}

// --- Auctions (TrainingAuctions.cpp). The functions return why not, or SUCCESS

int BidForCentre(GameServer& server, Session& session, int index, Centre& centre, int64_t amount);
int WithdrawBid(const GameServer& server, const Hero& hero, int index, Centre& centre);
int DefendCentre(const GameServer& server, const Hero& hero, int index, Centre& centre);
void FollowAuctions(GameServer& server, Session& session); // ends auctions whose time is over, and begins others

} // namespace Server
