// Events that only the older window has. Packages from the shop bring something with each level. An auction takes place
// every hour: ten minutes after its announcement players can pay tickets for half an hour to take part, and then one of
// them is drawn.
#include "protocol/Limits.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/EventActions.h"
#include "server/Days.h"
#include "server/Invented.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/events/Events.h"
#include "server/items/ForLater.h"
#include "server/shops/CashShop.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
// --- Packages

struct PackageSteps {
    std::set<int> Taken; // the rows of the table whose rewards were taken
};

const List<Table::Row>& Steps(const GameServer& server) {
    return server.world.ClientTable("GrowPackage").Rows();
}
void TellPackages(GameServer& server, Session& session, SP_OLDER_EVENTS& to) {
    const PackageSteps& own = session.Playing->Self->Of<PackageSteps>();
    List<int> packages;              // the shop's numbers of the packages
    std::map<int, List<bool>> taken; // by package: whether the reward of each step was taken
    for (const Table::Row& step : Steps(server)) {
        const int goods = step.Int("goods");
        if (!packages.Contains(goods)) packages.Add(goods);
        taken[goods].Add(own.Taken.contains(step.Int("index")));
    }
    const int shown = std::min(packages.Count(), static_cast<int>(to.m_GrowPackage.size()));
    for (int i = 0; i < shown; ++i) {
        EventInfo_1& package = to.m_GrowPackage[static_cast<size_t>(i)];
        package = Running(server, static_cast<uint32_t>(packages[i]));
        package.dwProgressInfo = HasBought(server, session, packages[i]);
        const List<bool>& steps = taken[packages[i]];
        for (int step = 0; step < steps.Count(); ++step)
            if (steps[step]) package.dwRewardInfo |= 1u << step;
    }
}
void ClaimStep(GameServer& server, Session& session, const CP_Event& request) {
    Player& player = *session.Playing;
    const Table::Row* step = server.world.ClientTable("GrowPackage").Find({{"index", request.iRewardOrder}});
    if (!step || step->Int("goods") != static_cast<int>(request.uEUnique)) return RefuseEvent(session);
    if (step->Int("level") > player.Self->Level || !HasBought(server, session, step->Int("goods")))
        return RefuseEvent(session, NotReached);
    std::set<int>& taken = player.Self->Of<PackageSteps>().Taken;
    if (taken.contains(step->Int("index"))) return RefuseEvent(session, AlreadyTaken);
    taken.insert(step->Int("index"));
    if (step->Int("diamonds") > 0) GiveRubies(player, step->Int("diamonds"));
    if (step->Int("coins") > 0) GiveMoney(player, step->Int("coins"));
    GiveThings(server, session, ItemForClass(*player.Self, step->Ints("items")), step->Int("count"));
    AnswerEvent(session, request.iEventType);
}
const RunningEvent packages({nullptr, {EventClaim::Package}, ClaimStep});

// --- The auction

constexpr uint32_t OpensAfter = 10 * Days::Minute, SoonOverAfter = 30 * Days::Minute, EndsAfter = 40 * Days::Minute;
constexpr int Ticket = KnownItem::PackageTicket;

struct Bids {
    enum Outcome { Waits, Lost, Won };
    std::map<uint32_t, Outcome> Hours; // the last hours in which the character took part, counted from 1970
};
struct Auctions {
    // only the list of winners is lost; bids and prizes are kept with the characters
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    struct Winner {
        uint32_t At = 0;
        std::string Name;
    };
    uint32_t Settled = 0; // the last hour whose auction was settled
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
    bidders.RemoveAll([hour](const auto& hero) { return !hero->template Of<Bids>().Hours.contains(hour); });
    return bidders;
}
Bids::Outcome& OutcomeOf(Hero& bidder, uint32_t hour) {
    return bidder.Of<Bids>().Hours.at(hour);
}

constexpr int Remembered = 6;       // winners in the list
constexpr uint32_t LookedBack = 24; // hours; after a restart the list is filled from the auctions of these hours
void GivePrize(GameServer& server, Hero& hero, const Table::Row& prize) {
    PutMail(hero, "행운왕", "행운왕 이벤트에 당첨되었습니다.", {Gift::Things(prize.Int("item"), prize.Int("count"))},
            server.Clock(), server.accounts.NextItem());
    if (Session* there = server.SessionOf(hero.Unique)) TellBadge(*there, BadgeNews::NewMail);
}
// Draws one of all who have taken part. Null when that is an invented person.
std::shared_ptr<Hero> DrawPlayer(GameServer& server, const List<std::shared_ptr<Hero>>& players, int invented) {
    const int drawn = server.chance.Range(0, invented + players.Count() - 1);
    return drawn < invented ? nullptr : players[drawn - invented];
}
// Tells everybody who still waits whether he has won. Results from before a restart of the server stay as they were.
void SettleBids(GameServer& server, uint32_t hour, const List<std::shared_ptr<Hero>>& players, bool isVoid) {
    List<std::shared_ptr<Hero>> waiting = players;
    waiting.RemoveAll([hour](const auto& hero) { return OutcomeOf(*hero, hour) != Bids::Waits; });
    if (waiting.Empty()) return;
    const auto winner = isVoid ? nullptr : DrawPlayer(server, players, InventedBidders(hour, EndsAfter));
    for (const auto& hero : waiting) {
        OutcomeOf(*hero, hour) = hero == winner ? Bids::Won : Bids::Lost;
        if (hero == winner) GivePrize(server, *hero, PrizeOf(server, hour));
    }
}
std::string WinnerOf(uint32_t hour, const List<std::shared_ptr<Hero>>& players) {
    for (const auto& hero : players)
        if (OutcomeOf(*hero, hour) == Bids::Won) return hero->Name;
    return Invented::People[hour % static_cast<uint32_t>(InventedBidders(hour, EndsAfter))];
}
void Settle(GameServer& server, uint32_t hour) {
    Auctions& all = server.Of<Auctions>();
    const List<std::shared_ptr<Hero>> players = Bidders(server, hour);
    const int bidders = InventedBidders(hour, EndsAfter) + players.Count();
    all.Settled = std::max(all.Settled, hour);
    all.IsVoid = bidders < PrizeOf(server, hour).Int("participants");
    SettleBids(server, hour, players, all.IsVoid);
    if (all.IsVoid) return;
    if (all.Winners.Count() == Remembered) all.Winners.RemoveAt(0);
    all.Winners.Add({hour * Days::Hour + EndsAfter, WinnerOf(hour, players)});
}
// Settles all auctions that are over, also those of hours in which nobody played.
void SettleAll(GameServer& server) {
    const bool goesOn = Since(server) < EndsAfter;
    const uint32_t last = goesOn ? HourOf(server) - 1 : HourOf(server);
    if (server.Of<Auctions>().Settled >= last) return;
    std::set<uint32_t> hours;
    const uint32_t first = std::max(server.Of<Auctions>().Settled + 1, last + 1 - LookedBack);
    for (uint32_t hour = first; hour <= last; ++hour) hours.insert(hour);
    for (const auto& hero : server.accounts.All())
        for (const auto& [hour, outcome] : hero->Of<Bids>().Hours)
            if (outcome == Bids::Waits && hour <= last) hours.insert(hour);
    for (const uint32_t hour : hours) Settle(server, hour);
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

void TellAuction(GameServer& server, Session& session, SP_OLDER_EVENTS& to) {
    SettleAll(server);
    const Auctions& all = server.Of<Auctions>();
    const uint32_t hour = HourOf(server), start = hour * Days::Hour;
    const int phase = PhaseOf(server);
    to.uAuction = static_cast<uint32_t>(PrizeOf(server, hour).Int("index"));
    to.iAuctionState = phase == LuckyAuction::Won && all.IsVoid ? int{LuckyAuction::Void} : phase;
    to.iCurrentBuyer = InventedBidders(hour, Since(server)) + Bidders(server, hour).Count();
    to.iParticipate = session.Playing->Self->Of<Bids>().Hours.contains(hour);
    to.dwEndTimestamp = start + NextChange(phase);
    for (int i = 0; i < all.Winners.Count(); ++i) {
        to.stBuyerInfo[static_cast<size_t>(i)].dwPrizeTime = all.Winners[i].At;
        to.stBuyerInfo[static_cast<size_t>(i)].wcName = all.Winners[i].Name;
    }
}
void TakePart(GameServer& server, Session& session, const CP_AUCTION& request) {
    const uint32_t hour = HourOf(server);
    const int phase = PhaseOf(server);
    const Table::Row& prize = PrizeOf(server, hour);
    std::map<uint32_t, Bids::Outcome>& own = session.Playing->Self->Of<Bids>().Hours;
    SP_AUCTION answer;
    if ((phase != LuckyAuction::Open && phase != LuckyAuction::SoonOver) || request.iAuctionIndex != prize.Int("index"))
        answer.iResult = AuctionAnswer::Over;
    else if (own.contains(hour))
        answer.iResult = AuctionAnswer::Already;
    else if (!Spend(*session.Playing, Ticket, prize.Int("tickets")))
        answer.iResult = AuctionAnswer::NoTickets;
    else {
        std::erase_if(own,
                      [hour](const auto& bid) { return bid.second != Bids::Waits && bid.first + LookedBack < hour; });
        own[hour] = Bids::Waits;
    }
    session.Send(answer);
}
const Answers<TakePart> bids(Stage::Playing);

struct ToldPhase {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // after the sign-in a player sees the phase in the window
    int Now = 0;
};
const EachSecond newsOfOlderEvents([](GameServer& server, Session& session) {
    const int phase = PhaseOf(server);
    const int before = std::exchange(session.Playing->Self->Of<ToldPhase>().Now, phase);
    if (before == 0 || before == phase) return;
    SettleAll(server);
    if (!HasReachedPart(*session.Playing->Self, server.world, "Menu_Older")) return;
    if (phase == LuckyAuction::Open)
        TellOne(session, NoticeLook::Good, "행운왕 참가 신청을 받고 있습니다. 메뉴 → 이벤트 → 행운왕 · 할인 이벤트");
    const bool isLast =
        phase == LuckyAuction::Won && Days::OfPlayers(server.Clock() + Days::Hour) != Days::OfPlayers(server.Clock());
    SP_AUCTION_STATE state;
    state.iState = isLast ? int{AuctionNews::WasLastOfDay} : phase; // the other AuctionNews have the phases' numbers
    session.Send(state);
});
} // namespace

void TellOlderEvents(GameServer& server, Session& session) {
    SP_OLDER_EVENTS events;
    TellPackages(server, session, events);
    TellAuction(server, session, events);
    session.Send(events);
}

} // namespace Server
