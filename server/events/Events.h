// The events of the event window. Each event fills in its part of the list that the window shows, and tells which
// rewards it has. Events.cpp pays them to players who have reached them:
//
//     static List<EventReward> CupsOfTea(GameServer& server, Session& session) { ... }
//     static void Drink(GameServer&, Session& session, const EventReward& cup) {
//         session.Playing->Self->Of<Tea>().Taken.insert(cup.Place);
//     }
//     static void Tell(GameServer& server, Session& session, SP_EventList& list) {
//         list.m_TeaEvent = Running(server, EventId::Tea);
//         for (const EventReward& cup : CupsOfTea(server, session)) list.m_TeaEvent_Reward[cup.Place] = cup.Told();
//     }
//     static const RunningEvent tea(
//         {.Id = EventId::Tea, .Tell = Tell, .Claims = {EventClaim::Tea}, .Rewards = CupsOfTea, .Take = Drink});
//
// Where players do something else than to claim rewards, the event answers its claims itself. From when until when an
// event takes place, PeriodOf in Events.cpp says.
#pragma once

#include "protocol/EventValues.h"
#include "protocol/enums/EventActions.h"
#include "server/Feature.h"

namespace Server {

// Daily gifts and limits of events begin anew each day, so there is always something to take. What a player has won or
// begun stays.
constexpr Lasts EventsLast = Lasts::Today;

// The clients' numbers of the events. Attendances and packages have numbers of their own.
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
    FirstBonus = 40, // the first of today's bonuses
    Bingo = 50,
    Match = 51,
    Roulette = 52,
    BoardGame = 53,
    CommonHunt = 54
};
} // namespace EventId

// A reward that each player can claim once, when he has reached it.
struct EventReward {
    int Place = 0; // its number in claims: CP_Event::Place
    bool IsReached = false, IsTaken = false;
    List<EventInfo_2> Things; // what it is

    EventInfo_2 Told() const { // as the lists of events have a reward of one thing
        EventInfo_2 told = Things[0];
        told.bReward = IsTaken;
        return told;
    }
};
struct EventKind {
    uint32_t Id = 0; // its EventId; 0: it has several, and asks IsEventOn itself where it matters
    // null: another event tells of this one
    void (*Tell)(GameServer& server, Session& session, SP_EventList& list) = nullptr;
    List<int> Claims; // each EventClaim that is for this event; no other event has the same
    // null when the event has Rewards, or when nothing can be claimed
    void (*Claim)(GameServer& server, Session& session, const CP_Event& request) = nullptr;
    void (*BeginDay)(GameServer& server, Session& session) = nullptr; // brings what each day has anew; null: nothing

    // What the player can claim, has claimed, or hasn't reached yet.
    List<EventReward> (*Rewards)(GameServer& server, Session& session) = nullptr;
    void (*Take)(GameServer& server, Session& session, const EventReward& reward) = nullptr; // notes that he has it now
    // tells the client that he has it; null: the answer is the number of the claim
    void (*Answer)(GameServer& server, Session& session, const EventReward& reward) = nullptr;
};
class RunningEvent {
public:
    explicit RunningEvent(const EventKind& kind); // throws when another event answers one of its claims
    static List<EventKind>& All();
};

// Whether it takes place now. At other times nothing of the event is there.
bool IsEventOn(const GameServer& server, uint32_t event);
void BeginEventDay(GameServer& server, Session& session); // lets the day begin in all events, once a day
// Begins the day, and refuses the request when the event doesn't take place now. An event that answers requests of its
// own calls this first; for the claims it is done.
bool LetPlay(GameServer& server, Session& session, uint32_t event);
void ListEvents(GameServer& server, Session& session,
                const CP_EventList& = {});                      // sends all events, with what he has reached in each
EventInfo_1 Running(const GameServer& server, uint32_t unique); // the event with its period
void AnswerEvent(Session& session, int type, int value = 0);    // type: an EventAnswer or a TodaysBonus
void RefuseEvent(Session& session, int why = ENUM_ALL_ERROR_FAILED);
constexpr int AlreadyTaken = ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR,
              NotReached = ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK, TooFew = ENUM_ALL_ERROR_ITEM_USE_ONE_COUNT_DOWN;
void TellProgress(Session& session, int type, int value, uint32_t unique = 0); // type: an EventNumber
// A reward for the day or step with this number, from 0. After a round through all things, the next round gives one
// more of each; the first one gives `count` of each. Potions fit the player's level.
EventInfo_2 RewardOf(const GameServer& server, const Session& session, int place, int count = 1);

void TellOlderEvents(GameServer& server, Session& session); // events for which SP_EventList has no room
void TellAuction(GameServer& server, Session& session, SP_OLDER_EVENTS& to); // one of these
void GiveThings(GameServer& server, Session& session, int item, int count);  // items; a full bag gets them by mail
int ItemForClass(const Hero& hero, const List<int>& items); // of a table's cell with an item for each class
// These give more throws for the board game and more points for the match. They stay until they are used.
void AddBoardThrows(Session& session, int count);
void AddMatchPoints(Session& session, int count);
// Beads are for the exchange and the roulette, tickets for the draw. Players get some each day, and monsters leave
// beads.
constexpr int FeastBead = 3993, DrawTicket = 3994;
// Gives a reward from the lists of events if it is an item, coins, silver or rubies. Other kinds give nothing.
void GiveEventReward(GameServer& server, Session& session, const EventInfo_2& reward);

} // namespace Server
