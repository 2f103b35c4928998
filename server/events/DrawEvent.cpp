// The draw. Each floor is a board of lots, and a ticket opens one. One lot has the prize: with it the player gets the
// reward that he has chosen for this floor, and can go on to the next floor.
#include "protocol/enums/EventActions.h"
#include "server/Table.h"
#include "server/events/Events.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
// All lots, and the rewards that can be chosen on each floor.
struct EventLots {
    struct Lot {
        int Floor = 0, Item = 0, Count = 0, Chance = 0;
        bool IsReward = false, IsPrize = false;
    };
    explicit EventLots(const World& world) {
        for (const Table::Row& row : world.ClientTable("DrawEventInfo").Rows())
            All[row.Int("index")] = {row.Int("floor"),    world.KnownItem(row.Int("item")),
                                     row.Int("count"),    row.Int("chance"),
                                     row.Int("tab") == 1, row.Int("prize") == 1};
    }
    std::map<int, Lot> All;
};
} // namespace

struct Draws { // how far the player has come
    int State = DrawFloor::Drawing, Floor = 1;
    int Reward = 0;             // the reward that he has chosen for this floor, by its index in the table; 0: none yet
    std::array<int, 36> Lots{}; // what each opened lot contained, by its index in the table; 0: not opened
};

// After the last floor the draw begins again with the first one on the next day.
static void RenewDraw(GameServer& server, Session& session) {
    Draws& own = session.Playing->Self->Of<Draws>();
    const int last = server.world.Of<EventLots>().All.rbegin()->second.Floor;
    if (own.State == DrawFloor::Received && own.Floor >= last) own = {};
}

static bool IsOfferedOnFloor(const EventLots::Lot& lot, const Draws& own) {
    return lot.IsReward && lot.Floor == own.Floor;
}
// The table may have lost the reward that he has chosen. Then he gets the first one that his floor has now.
static const EachSignIn retiredReward([](Hero& hero, const World& world) {
    Draws& own = hero.Of<Draws>();
    const std::map<int, EventLots::Lot>& lots = world.Of<EventLots>().All;
    if (own.Reward == 0 || lots.contains(own.Reward)) return;
    const auto other = std::ranges::find_if(lots, [&](const auto& lot) { return IsOfferedOnFloor(lot.second, own); });
    if (other == lots.end())
        own = {}; // there is no such floor any more
    else
        own.Reward = other->first;
});

static void TellDraw(GameServer& server, Session& session, SP_EventList& list) {
    Hero& hero = *session.Playing->Self;
    const Draws& own = hero.Of<Draws>();
    list.m_DrawEvent = Running(server, EventId::Draw);
    const DrawEvent draw{list.m_DrawEvent};
    draw.State = static_cast<uint8_t>(own.State);
    draw.Floor = static_cast<uint32_t>(own.Floor);
    draw.Reward = static_cast<uint32_t>(own.Reward);
    draw.Ticket = DrawTicket;
    draw.Tickets = CountFree(hero, DrawTicket);
    for (int i = 0; i < list.m_DrawEventList.Count(); ++i) list.m_DrawEventList[i] = own.Lots[static_cast<size_t>(i)];
}
// Draws what a lot contains, by the chances in the table. If nothing else was the prize, the last lot of a floor is.
static int DrawLot(GameServer& server, const Draws& own) {
    const bool isLast = std::count(own.Lots.begin(), own.Lots.end(), 0) == 1;
    const bool isPrizeLeft = own.State == DrawFloor::Drawing;
    const auto chanceOf = [&](const EventLots::Lot& lot) {
        if (lot.Floor != own.Floor || lot.IsReward) return 0;
        const bool canCome = lot.IsPrize ? isPrizeLeft : !(isLast && isPrizeLeft);
        return canCome ? lot.Chance : 0;
    };
    return server.chance.Draw(server.world.Of<EventLots>().All, [&](const auto& one) { return chanceOf(one.second); })
        .first;
}

// The steps of a floor. These functions return why a step isn't possible, or SUCCESS.
static int ChooseReward(const GameServer& server, Draws& own, int index) {
    const auto& lots = server.world.Of<EventLots>().All;
    const auto reward = lots.find(index);
    const bool isOffered = reward != lots.end() && IsOfferedOnFloor(reward->second, own);
    if (own.State != DrawFloor::Drawing || !isOffered) return ENUM_ALL_ERROR_FAILED;
    own.Reward = index;
    return SUCCESS;
}
static void Give(GameServer& server, Session& session, const EventLots::Lot& lot) {
    GiveThings(server, session, lot.Item, lot.Count);
}
static int OpenLot(GameServer& server, Session& session, Draws& own, int place) {
    const bool isOnBoard = place >= 0 && place < static_cast<int>(own.Lots.size());
    if (own.Reward == 0 || !isOnBoard || own.Lots[static_cast<size_t>(place)] != 0) return ENUM_ALL_ERROR_FAILED;
    if (!Spend(*session.Playing, DrawTicket, 1)) return TooFew;
    const int found = DrawLot(server, own);
    own.Lots[static_cast<size_t>(place)] = found;
    const EventLots::Lot& lot = server.world.Of<EventLots>().All.at(found);
    if (lot.IsPrize) own.State = DrawFloor::Won;
    Give(server, session, lot);
    return SUCCESS;
}
static int TakeChosenReward(GameServer& server, Session& session, Draws& own) {
    if (own.State == DrawFloor::Received) return AlreadyTaken;
    if (own.State != DrawFloor::Won) return NotReached;
    own.State = DrawFloor::Received;
    Give(server, session, server.world.Of<EventLots>().All.at(own.Reward));
    return SUCCESS;
}
static int GoToNextFloor(const GameServer& server, Draws& own) {
    const int last = server.world.Of<EventLots>().All.rbegin()->second.Floor;
    if (own.State != DrawFloor::Received || own.Floor >= last) return ENUM_ALL_ERROR_FAILED;
    own = {.Floor = own.Floor + 1};
    return SUCCESS;
}
static int TakeStep(GameServer& server, Session& session, Draws& own, int type, int order) {
    switch (type) {
    case EventClaim::DrawChosen: return ChooseReward(server, own, order);
    case EventClaim::Drawn: return OpenLot(server, session, own, order);
    case EventClaim::DrawTaken: return TakeChosenReward(server, session, own);
    default: return GoToNextFloor(server, own);
    }
}
static void Draw(GameServer& server, Session& session, const CP_Event& request) {
    Draws& own = session.Playing->Self->Of<Draws>();
    const int type = request.iEventType, order = request.Place();
    const int result = TakeStep(server, session, own, type, order);
    if (result != SUCCESS) return RefuseEvent(session, result);
    AnswerEvent(session, type, type == EventClaim::Drawn ? own.Lots[static_cast<size_t>(order)] : 0);
    TellProgress(session, EventNumber::HeldForDraw, CountFree(*session.Playing->Self, DrawTicket)); // what is left
}
static const RunningEvent
    draw({EventId::Draw,
          TellDraw,
          {EventClaim::DrawChosen, EventClaim::Drawn, EventClaim::DrawTaken, EventClaim::DrawGoesOn},
          Draw,
          RenewDraw});

} // namespace Server
