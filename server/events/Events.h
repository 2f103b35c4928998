// The events of the event window. Each says itself how it stands in the list of events, and what a claim does:
//
//     static void Tell(GameServer& server, Session& session, SP_EventList& list) {
//         list.m_TeaEvent = Running(server, EventId::Tea);
//     }
//     static void Claim(GameServer& server, Session& session, const CP_Event& request) { ... }
//     static const RunningEvent tea({Tell, {77}, Claim}); // 77: the types of its claims
#pragma once

#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "server/Feature.h"

namespace Server {

// Each day gives anew, so that there is always something to take. What was won or begun stays.
constexpr Lasts EventsLast = Lasts::Today;

// What monsters give more of today, in percent. Who is paid for a kill asks here, and so does the page that tells it.
struct DayBonus {
    int Exp = 0, Coins = 0;
};
constexpr DayBonus BonusOfDay() {
    return {.Exp = 50, .Coins = 30};
}

// The numbers by which clients know them. Those of attendance and of packages have their own.
namespace EventId {
enum : uint32_t {
    Calendar = 10,
    PlayedTime = 20,
    Levels = 21,
    Exchange = 22,
    Payments = 23,
    PaidBack = 24,
    SevenDays = 25,
    Draw = 26,
    FirstBonus = 40, // of today
    Bingo = 50,
    Match = 51,
    Roulette = 52,
    BoardGame = 53,
    CommonHunt = 54
};
} // namespace EventId

struct EventKind {
    void (*Tell)(GameServer& server, Session& session, SP_EventList& list) = nullptr; // none: another one tells of it
    List<int> Claims;
    void (*Claim)(GameServer& server, Session& session, const CP_Event& request) = nullptr; // none without claims
};
class RunningEvent {
public:
    explicit RunningEvent(const EventKind& kind) { All().Add(kind); }
    static List<EventKind>& All();
};

void ListEvents(GameServer& server, Session& session,
                const CP_EventList& = {});                      // all of them, with what he has of each
EventInfo_1 Running(const GameServer& server, uint32_t unique); // since three days, and for ten more
void AnswerEvent(Session& session, int type, int value = 0);    // an EventAnswer
void RefuseEvent(Session& session, int why = ENUM_ALL_ERROR_FAILED);
constexpr int AlreadyTaken = ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR,
              NotReached = ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK, TooFew = ENUM_ALL_ERROR_ITEM_USE_ONE_COUNT_DOWN;
void TellProgress(Session& session, int type, int value, uint32_t unique = 0); // an EventNumber
// Something for each day or step, a little more each time round. Potions are those of his level.
EventInfo_2 RewardOf(const GameServer& server, const Session& session, int place);
void TellOlderEvents(GameServer& server, Session& session); // which the list has no room for
void GiveThings(GameServer& server, Session& session, int item, int count);
// For the board game and for the match, beside those of the day. They stay until they are used.
void AddBoardThrows(Session& session, int count);
void AddMatchPoints(Session& session, int count);
bool JoinsFeasts(const GameServer& server, const Session& session); // beginners have other things to look at
// What the exchange and the roulette take, and the draw. Each day brings some; monsters leave more of the first.
constexpr int FeastBead = 3993, DrawTicket = 3994;
int HeldForEvents(GameServer& server, Session& session, int item);
// A reward as event lists have it: an item, coins, or anything else for nothing.
void GiveEventReward(GameServer& server, Session& session, const EventInfo_2& reward);

} // namespace Server
