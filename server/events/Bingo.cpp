// The bingo event: whole rows, columns and diagonals of five cells give rewards.
#include "server/events/Events.h"

#include "protocol/enums/EventActions.h"
#include "server/items/Bag.h"

namespace Server {

struct Bingo {
    static constexpr int Side = BingoBoard::Side, Cells = BingoBoard::Cells, Lines = BingoBoard::Lines;
    // The tickets of a day, for any cell and for a chosen one. They are too few to fill the board.
    static constexpr int TicketsForAny = 12, TicketsForChosen = 5, Tickets = TicketsForAny + TicketsForChosen;
    std::array<bool, Cells> Marked{};
    std::array<bool, Lines> Done{};  // lines of this board that are whole
    std::array<bool, Lines> Taken{}; // rewards taken for a total of one, two, three and more bingos on all boards
    int All = 0, Resets = 0;         // All: how many bingos there were on all boards
    int OnBoard() const { return static_cast<int>(std::ranges::count(Done, true)); }

    // The cell at a place of a line. Lines are numbered: first the rows, then the columns, and then both diagonals.
    static int CellOf(int line, int place) {
        constexpr int Down = 2 * Side; // the diagonal from the first cell
        if (line < Side) return CellAt(line, place);
        if (line < Down) return CellAt(place, line - Side);
        return line == Down ? CellAt(place, place) : CellAt(place, Side - 1 - place);
    }
    static int CellAt(int row, int column) { return row * Side + column; }
    bool IsWhole(int line) const {
        for (int place = 0; place < Side; ++place)
            if (!Marked[static_cast<size_t>(CellOf(line, place))]) return false;
        return true;
    }
};
static constexpr int MostResets = 3;
static int TicketForAnyCell(const GameServer& server) {
    return server.world.Define("BingoRandomID");
}
static int TicketForChosenCell(const GameServer& server) {
    return server.world.Define("BingoChoiceID");
}

static void GiveBingoTickets(GameServer& server, Session& session) {
    GiveThings(server, session, TicketForAnyCell(server), Bingo::TicketsForAny);
    GiveThings(server, session, TicketForChosenCell(server), Bingo::TicketsForChosen);
}

static EventInfo_2 RewardOfCell(const GameServer& server, const Session& session, int cell) {
    constexpr int Different = 10; // then the same rewards come again
    return RewardOf(server, session, cell % Different);
}
static EventInfo_2 RewardOfLine(const GameServer& server, const Session& session, int line) {
    constexpr int TimesOfCell = 3;
    return RewardOf(server, session, line, TimesOfCell);
}
// The reward for a total number of bingos on all boards.
static EventInfo_2 RewardOfBingos(const GameServer& server, const Session& session, int place) {
    constexpr int TimesOfCell = 4;
    return RewardOf(server, session, place, TimesOfCell);
}

static void TellBingo(GameServer& server, Session& session, SP_EventList& list) {
    Bingo& own = session.Playing->Self->Of<Bingo>();
    // Once all rewards are taken, everything begins anew. Only this list tells clients of that, so it happens here.
    if (std::ranges::all_of(own.Taken, std::identity())) own = {};
    const EventInfo_1 event = Running(server, EventId::Bingo);
    list.m_NewYearBingoInfo.uEUnique = event.uEUnique;
    list.m_NewYearBingoInfo.uStartTime = event.uStartTime;
    list.m_NewYearBingoInfo.uEndTime = event.uEndTime;
    const BingoEvent bingo{list.m_NewYearBingoInfo};
    bingo.i32Earn_Ticket_Count = bingo.MostTickets = Bingo::Tickets;
    bingo.i32Bingo_Count = own.OnBoard();
    bingo.i32Bingo_Accumulate_Count = own.All;
    bingo.i32Bingo_Reset_Count = own.Resets;
    bingo.MostResets = MostResets;
    for (int i = 0; i < Bingo::Cells; ++i) {
        list.m_NewYearBingoCellInfo[i] = RewardOfCell(server, session, i);
        list.m_NewYearBingoCellInfo[i].bReward = own.Marked[static_cast<size_t>(i)];
    }
    for (int i = 0; i < Bingo::Lines; ++i) {
        list.m_NewYearBingoLineInfo[i] = RewardOfLine(server, session, i);
        list.m_NewYearBingoLineInfo[i].bReward = own.Done[static_cast<size_t>(i)];
        list.m_NewYearBingoCumuInfo[i] = RewardOfBingos(server, session, i);
        list.m_NewYearBingoCumuInfo[i].iVar3 = i + 1;
        list.m_NewYearBingoCumuInfo[i].bReward = own.Taken[static_cast<size_t>(i)];
    }
}
static void ResetBingo(const GameServer& server, Session& session, Bingo& own) {
    const int needed = server.world.Define("BingoChangeCount");
    if (own.OnBoard() < needed || own.Resets >= MostResets) return RefuseEvent(session);
    own.Marked = {};
    own.Done = {};
    AnswerEvent(session, EventAnswer::BingoReset);
    TellProgress(session, EventNumber::BingoResets, ++own.Resets);
}
static void TakeRewardOfBingos(GameServer& server, Session& session, Bingo& own, int place) {
    if (place < 0 || place >= Bingo::Lines || own.All <= place) return RefuseEvent(session, NotReached);
    if (std::exchange(own.Taken[static_cast<size_t>(place)], true)) return RefuseEvent(session, AlreadyTaken);
    GiveEventReward(server, session, RewardOfBingos(server, session, place));
    AnswerEvent(session, EventAnswer::BingoCumReward, place);
}
static int AnyFreeCell(GameServer& server, const Bingo& own) {
    while (true) {
        const int cell = server.chance.Range(0, Bingo::Cells - 1);
        if (!own.Marked[static_cast<size_t>(cell)]) return cell;
    }
}
static void MarkCell(GameServer& server, Session& session, Bingo& own, int claim, int chosen) {
    if (std::ranges::all_of(own.Marked, std::identity())) return RefuseEvent(session);
    const bool isRandom = claim == EventClaim::BingoRandom;
    const int cell = isRandom ? AnyFreeCell(server, own) : chosen;
    if (cell < 0 || cell >= Bingo::Cells) return RefuseEvent(session);
    if (own.Marked[static_cast<size_t>(cell)]) return RefuseEvent(session, AlreadyTaken);
    const int ticket = isRandom ? TicketForAnyCell(server) : TicketForChosenCell(server);
    if (!Spend(*session.Playing, ticket, 1)) return RefuseEvent(session, TooFew);
    own.Marked[static_cast<size_t>(cell)] = true;
    GiveEventReward(server, session, RewardOfCell(server, session, cell));
    AnswerEvent(session, claim, cell);
    for (int line = 0; line < Bingo::Lines; ++line) {
        bool& isDone = own.Done[static_cast<size_t>(line)];
        if (!own.IsWhole(line) || isDone) continue;
        isDone = true;
        GiveEventReward(server, session, RewardOfLine(server, session, line));
        AnswerEvent(session, EventAnswer::BingoLineReward, line);
        TellProgress(session, EventNumber::BingosOnBoard, own.OnBoard());
        TellProgress(session, EventNumber::Bingos, ++own.All);
    }
}
static void PlayBingo(GameServer& server, Session& session, const CP_Event& request) {
    Bingo& own = session.Playing->Self->Of<Bingo>();
    switch (request.iEventType) {
    case EventClaim::BingoReset: return ResetBingo(server, session, own);
    case EventClaim::BingoCumReward: return TakeRewardOfBingos(server, session, own, request.Place());
    default: return MarkCell(server, session, own, request.iEventType, request.Place());
    }
}
static const RunningEvent
    bingo({EventId::Bingo,
           TellBingo,
           {EventClaim::BingoRandom, EventClaim::BingoChoice, EventClaim::BingoReset, EventClaim::BingoCumReward},
           PlayBingo,
           GiveBingoTickets});

} // namespace Server
