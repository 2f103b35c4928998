// The auction of the older event window. It takes place every hour: ten minutes after its announcement players can pay
// tickets for half an hour to take part, and then one of them is drawn.
#include "protocol/KnownNumbers.h"
#include "protocol/enums/EventActions.h"
#include "server/Days.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/events/Events.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
constexpr uint32_t OpensAfter = 10 * Days::Minute, SoonOverAfter = 30 * Days::Minute, EndsAfter = 40 * Days::Minute;
constexpr int Ticket = KnownItem::PackageTicket;

// Hours are counted from 1970.
struct Bids {
    uint32_t Last = 0; // the last hour in which the character took part; 0: none

    void ReadOlder(const Json& from) { // older servers have saved more hours, each with its result; 0: not settled yet
        const Json hours = from["Hours"];
        for (int i = 0; i < hours.Count(); ++i)
            if (hours[i][1].Int() == 0) Last = static_cast<uint32_t>(hours[i][0].Long());
    }
};
struct Auctions {
    struct Winner {
        uint32_t At = 0;
        std::string Name;
    };
    uint32_t Settled = 0; // the last hour whose auction was settled; 0: none yet
    bool IsVoid = false;  // that auction had too few participants
    List<Winner> Winners;
};

uint32_t HourOf(const GameServer& server) {
    return server.Clock() / Days::Hour;
}
uint32_t Since(const GameServer& server) { // seconds since the auction was announced
    return server.Clock() % Days::Hour;
}
const Table::Row& PrizeOf(const GameServer& server, uint32_t hour) {
    const List<Table::Row>& all = server.world.ClientTable("AuctionEventInfo").Rows();
    return all[static_cast<int>(hour % static_cast<uint32_t>(all.Count()))];
}
// How many invented people have taken part by now. They come one after another, in some hours more than in others.
int InventedBidders(uint32_t hour, uint32_t since) {
    constexpr uint32_t Each = 4 * Days::Minute;
    if (since < OpensAfter) return 0;
    const uint32_t open = std::min(since, EndsAfter) - OpensAfter, most = 2 + hour % 5;
    return static_cast<int>(std::min(open / Each, most));
}
List<std::shared_ptr<Hero>> Bidders(const GameServer& server, uint32_t hour) {
    List<std::shared_ptr<Hero>> bidders = server.accounts.All();
    bidders.RemoveAll([hour](const auto& hero) { return hero->template Of<Bids>().Last != hour; });
    return bidders;
}

void GivePrize(GameServer& server, Hero& hero, const Table::Row& prize) {
    SendMail(server, hero, MailFrom::LuckyAuction, "행운왕 이벤트에 당첨되었습니다.",
             {Gift::Things(prize.Int("item"), prize.Int("count"))});
}
// Draws one of all who have taken part. Null when that is an invented person.
std::shared_ptr<Hero> DrawPlayer(GameServer& server, const List<std::shared_ptr<Hero>>& players, int invented) {
    if (players.Empty()) return nullptr;
    const int drawn = server.chance.Range(0, invented + players.Count() - 1);
    return drawn < invented ? nullptr : players[drawn - invented];
}
void Settle(GameServer& server, uint32_t hour) {
    constexpr int Remembered = 6; // winners in the list
    Auctions& all = server.Of<Auctions>();
    const List<std::shared_ptr<Hero>> players = Bidders(server, hour);
    const int invented = InventedBidders(hour, EndsAfter);
    const Table::Row& prize = PrizeOf(server, hour);
    all.Settled = hour;
    all.IsVoid = invented + players.Count() < prize.Int("participants");
    if (all.IsVoid) return;
    const std::shared_ptr<Hero> winner = DrawPlayer(server, players, invented);
    if (winner) GivePrize(server, *winner, prize);
    if (all.Winners.Count() == Remembered) all.Winners.RemoveAt(0);
    all.Winners.Add({hour * Days::Hour + EndsAfter,
                     winner ? winner->Name : Invented::People[hour % static_cast<uint32_t>(invented)]});
}
// Settles all auctions that are over, also those of hours in which nobody played.
void SettleAll(GameServer& server) {
    constexpr uint32_t AWeek = 7 * 24; // hours, which fill the list of winners on a new server
    const bool goesOn = Since(server) < EndsAfter;
    const uint32_t last = goesOn ? HourOf(server) - 1 : HourOf(server);
    uint32_t& settled = server.Of<Auctions>().Settled;
    if (settled == 0) settled = last - AWeek;
    settled = std::min(settled, last); // it was ahead if the clock was moved on before a restart
    while (settled < last) Settle(server, settled + 1);
}
int PhaseOf(const GameServer& server) {
    const uint32_t since = Since(server);
    if (since < OpensAfter) return LuckyAuction::Announced;
    if (since < SoonOverAfter) return LuckyAuction::Open;
    return since < EndsAfter ? LuckyAuction::SoonOver : LuckyAuction::Won;
}
// When the window's countdown ends, in seconds since the announcement: when players can begin to take part, or when
// they no longer can.
uint32_t NextChange(int phase) {
    if (phase == LuckyAuction::Announced) return OpensAfter;
    return phase == LuckyAuction::Won ? Days::Hour + OpensAfter : EndsAfter;
}
} // namespace

void TellAuction(GameServer& server, Session& session, SP_OLDER_EVENTS& to) {
    SettleAll(server);
    const Auctions& all = server.Of<Auctions>();
    const uint32_t hour = HourOf(server), start = hour * Days::Hour;
    const int phase = PhaseOf(server);
    to.uAuction = static_cast<uint32_t>(PrizeOf(server, hour).Int("index"));
    to.iAuctionState = phase == LuckyAuction::Won && all.IsVoid ? int{LuckyAuction::Void} : phase;
    to.iCurrentBuyer = InventedBidders(hour, Since(server)) + Bidders(server, hour).Count();
    to.iParticipate = session.Playing->Self->Of<Bids>().Last == hour;
    to.dwEndTimestamp = start + NextChange(phase);
    for (int i = 0; i < all.Winners.Count(); ++i) {
        to.stBuyerInfo[static_cast<size_t>(i)].dwPrizeTime = all.Winners[i].At;
        to.stBuyerInfo[static_cast<size_t>(i)].wcName = all.Winners[i].Name;
    }
}

namespace {
void TakePart(GameServer& server, Session& session, const CP_AUCTION& request) {
    const uint32_t hour = HourOf(server);
    const int phase = PhaseOf(server);
    const Table::Row& prize = PrizeOf(server, hour);
    uint32_t& own = session.Playing->Self->Of<Bids>().Last;
    SP_AUCTION answer;
    if ((phase != LuckyAuction::Open && phase != LuckyAuction::SoonOver) || request.iAuctionIndex != prize.Int("index"))
        answer.iResult = AuctionAnswer::Over;
    else if (own == hour)
        answer.iResult = AuctionAnswer::Already;
    else if (!Spend(*session.Playing, Ticket, prize.Int("tickets")))
        answer.iResult = AuctionAnswer::NoTickets;
    else {
        SettleAll(server); // also the one of his last bid, which is forgotten now
        own = hour;
    }
    session.Send(answer);
}
const Answers<TakePart> bids(Stage::Playing);

struct ToldPhase {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // after the sign-in a player sees the phase in the window
    int Now = 0;
};
const EachSecond newsOfAuction([](GameServer& server, Session& session) {
    const int phase = PhaseOf(server);
    const int before = std::exchange(session.Playing->Self->Of<ToldPhase>().Now, phase);
    if (before == 0 || before == phase) return;
    SettleAll(server);
    const bool isLast =
        phase == LuckyAuction::Won && Days::OfPlayers(server.Clock() + Days::Hour) != Days::OfPlayers(server.Clock());
    SP_AUCTION_STATE state;
    state.iState = isLast ? int{AuctionNews::WasLastOfDay} : phase; // the other AuctionNews have the phases' numbers
    session.Send(state);
});
} // namespace

} // namespace Server
