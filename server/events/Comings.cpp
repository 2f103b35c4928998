// Events for coming every day: the calendar, whose rewards come without asking, and attendances, whose rewards must be
// claimed.
#include "protocol/enums/EventActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/events/Gifts.h"

namespace Server {

// --- The calendar

struct Comings {
    int Days = 0, InRow = 0;
    uint32_t Last = 0;      // the last day that was counted for all events here, see CountDay
    bool OwesStamp = false; // the client wasn't told yet that it is a new one
};
// Whoever has come on so many days in a row gets another reward.
struct RewardInRow {
    int Days, Coins; // Coins: 0 for a thing
};
static constexpr RewardInRow rewardsInRow[]{{3, 0}, {7, 10'000}, {14, 0}, {21, 0}, {28, 0}};
static_assert(std::size(rewardsInRow) == CalendarRewards::InRow);
// The one at this place of CalendarRewards; null for the other places.
static const RewardInRow* InRowAt(int place) {
    const bool isInRow = place >= CalendarRewards::FirstInRow && place < CalendarRewards::LaterDays;
    return isInRow ? &rewardsInRow[place - CalendarRewards::FirstInRow] : nullptr;
}

// The second day of each week brings coins, more in later weeks. `day` counts from 0; returns 0 when it brings a thing.
static int CoinsOfDay(int day) {
    constexpr int Week = 7, OfCoins = 1, InFirstWeek = 2000;
    return day % Week == OfCoins ? InFirstWeek * (1 + day / Week) : 0;
}
// `place` is one of those in CalendarRewards.
static EventInfo_2 CalendarReward(const GameServer& server, const Session& session, int place) {
    const RewardInRow* inRow = InRowAt(place);
    const int coins = inRow ? inRow->Coins : place < CalendarRewards::Days ? CoinsOfDay(place) : 0;
    return coins != 0 ? RewardOfCoins(session, coins) : RewardOf(server, session, place);
}
// Counts a new day on the calendar, and gives its rewards. comesOn: it follows the last one.
static void CountOnCalendar(GameServer& server, Session& session, bool comesOn) {
    constexpr int Longest = 35; // days until the calendar begins anew
    Comings& own = session.Playing->Self->Of<Comings>();
    own.InRow = Days::CountOn(own.InRow, rewardsInRow[CalendarRewards::InRow - 1].Days, comesOn);
    own.Days = Days::CountOn(own.Days, Longest);
    own.OwesStamp = true;
    const int ofToday = own.Days <= CalendarRewards::Days ? own.Days - 1 : CalendarRewards::LaterDays;
    GiveEventReward(server, session, CalendarReward(server, session, ofToday));
    for (int i = 0; i < CalendarRewards::InRow; ++i)
        if (rewardsInRow[i].Days == own.InRow)
            GiveEventReward(server, session, CalendarReward(server, session, CalendarRewards::FirstInRow + i));
}

// --- The attendances: Welcome or Return, and two that everybody has

struct AttendanceCard {
    int Days = 0;
    uint32_t Taken = 0; // a bit for each reward that was taken

    uint32_t Reached() const { return (1u << Days) - 1; } // a bit for each day that was reached
    bool HasTaken(int day) const { return (Taken >> day & 1) != 0; }
    void Take(int day) { Taken |= 1u << day; }
};
struct Attendances {
    std::map<uint32_t, AttendanceCard> Cards; // by the client's number of the event
};
enum Attendance : uint32_t { Welcome = 1, Fortnight, Week, Return };
struct AttendanceKind {
    int Days;        // how many days it rewards
    int Answer;      // to a claim: an EventAnswer
    int FirstReward; // each begins with another thing, see RewardOf
};
static const std::map<uint32_t, AttendanceKind> attendanceKinds{{Welcome, {7, EventAnswer::Welcome, 1}},
                                                                {Fortnight, {14, EventAnswer::Fortnight, 2}},
                                                                {Week, {7, EventAnswer::Week, 3}},
                                                                {Return, {7, EventAnswer::Return, 4}}};

// `day` counts from 0.
static EventInfo_2 RewardOfDay(const GameServer& server, const Session& session, uint32_t kind, int day) {
    return RewardOf(server, session, attendanceKinds.at(kind).FirstReward + day);
}

// Players who come back after two weeks get the event Return instead of Welcome. It begins when they take part, and
// stays until all its days are over.
struct Absence {
    enum class Comeback { None, Offered, Begun } Event = Comeback::None; // of Return; None: he sees Welcome instead

    bool IsBack() const { return Event != Comeback::None; }
    bool TakesPart() const { return Event == Comeback::Begun; }
    bool Counts(uint32_t kind) const { // whether his days count for that attendance
        switch (kind) {
        case Welcome: return !IsBack();
        case Return: return TakesPart();
        default: return true;
        }
    }
    void ReadOlder(const Json& from) { // older servers have saved two flags
        if (from["IsBack"].Int() != 0) Event = Comeback::Offered;
        if (from["TakesPart"].Int() != 0) Event = Comeback::Begun;
    }
};
static void TakePartInReturn(const Session& session) {
    Hero& hero = *session.Playing->Self;
    Absence& own = hero.Of<Absence>();
    if (own.TakesPart()) return;
    own.Event = Absence::Comeback::Begun;
    hero.Of<Attendances>().Cards[Return] = {.Days = 1};
}

// Counts one more day for all events here. before: the day on which he came last
static void CountOneDay(GameServer& server, Session& session, uint32_t before, uint32_t today) {
    Hero& hero = *session.Playing->Self;
    if (IsEventOn(server, EventId::Calendar)) CountOnCalendar(server, session, Days::ComesOn(before, today));

    Absence& absence = hero.Of<Absence>();
    auto& cards = hero.Of<Attendances>().Cards;
    const bool isOver = absence.TakesPart() && cards[Return].Days >= attendanceKinds.at(Return).Days;
    if (isOver) absence.Event = Absence::Comeback::None;
    if (Days::IsLongAway(before, today)) absence.Event = Absence::Comeback::Offered;
    for (const auto& [kind, event] : attendanceKinds) {
        if (!absence.Counts(kind) || !IsEventOn(server, kind)) continue;
        AttendanceCard& card = cards[kind];
        if (card.Days >= event.Days) card = {}; // after the last day a new card begins
        ++card.Days;
    }
}
// Counts what is new today. Clients ask for the list as soon as somebody comes into the game, so it is called wherever
// something is told or claimed.
static void CountDay(GameServer& server, Session& session) {
    const uint32_t today = Days::OfPlayers(server.Clock());
    const uint32_t before = std::exchange(session.Playing->Self->Of<Comings>().Last, today);
    for (int left = Days::NewDays(before, today); left > 0; --left) CountOneDay(server, session, before, today);
}

static void TellCalendar(GameServer& server, Session& session, SP_EventList& list) {
    CountDay(server, session);
    Comings& own = session.Playing->Self->Of<Comings>();
    list.m_AttendInfo = Running(server, EventId::Calendar);
    const CalendarEvent calendar{list.m_AttendInfo};
    calendar.DaysInRow = static_cast<uint32_t>(own.InRow);
    calendar.LastDay = own.Days;
    calendar.State = std::exchange(own.OwesStamp, false) ? calendar.HasNewDays : calendar.IsStamped;
    for (int i = 0; i < list.m_AttendRewardInfo.Count(); ++i) {
        EventInfo_2& reward = list.m_AttendRewardInfo[i];
        reward = CalendarReward(server, session, i);
        const RewardInRow* inRow = InRowAt(i);
        if (!inRow) continue;
        reward.iVar3 = inRow->Days;
        reward.bReward = inRow->Days <= own.InRow;
    }
}
static void TellAttendances(GameServer& server, Session& session, SP_EventList& list) {
    Hero& hero = *session.Playing->Self;
    const auto tell = [&](EventInfo_1& event, auto& rewards, Attendance kind) {
        if (!IsEventOn(server, kind)) return;
        event = Running(server, kind);
        for (int i = 0; i < attendanceKinds.at(kind).Days; ++i) rewards[i] = RewardOfDay(server, session, kind, i);
        if (!hero.Of<Absence>().Counts(kind)) return; // Return hasn't begun
        const AttendanceCard& card = hero.Of<Attendances>().Cards[kind];
        const AttendanceEvent days{event};
        days.Reached = card.Reached();
        days.Taken = card.Taken;
    };
    CountDay(server, session);
    if (hero.Of<Absence>().IsBack())
        tell(list._ReturnUserInfo, list._ReturnUserRewardItemList, Return);
    else
        tell(list.m_NewUser7, list.m_NewUser7_Reward, Welcome);
    tell(list.m_AttendanceEvent, list.m_AttendanceEvent_Reward, Fortnight);
    tell(list._SpecialAtt7DaysUserInfo, list._SpecialAtt7DaysUserRewardItemList, Week);
}
static void ClaimAttendance(GameServer& server, Session& session, const CP_Event& request) {
    CountDay(server, session);
    Hero& hero = *session.Playing->Self;
    const bool isBack = hero.Of<Absence>().IsBack();
    if (request.iEventType == EventClaim::TakePart) {
        if (!isBack) return RefuseEvent(session);
        TakePartInReturn(session);
        return AnswerEvent(session, EventAnswer::TakePart);
    }
    if (request.uEUnique == Return && !isBack) return RefuseEvent(session);
    if (request.uEUnique == Return) TakePartInReturn(session); // claiming a reward means to take part
    const auto kind = attendanceKinds.find(request.uEUnique);
    const int day = request.Place();
    if (kind == attendanceKinds.end() || day < 0 || !IsEventOn(server, request.uEUnique)) return RefuseEvent(session);
    AttendanceCard& card = hero.Of<Attendances>().Cards[request.uEUnique];
    if (day >= card.Days) return RefuseEvent(session, NotReached);
    if (card.HasTaken(day)) return RefuseEvent(session, AlreadyTaken);
    card.Take(day);
    GiveEventReward(server, session, RewardOfDay(server, session, request.uEUnique, day));
    AnswerEvent(session, kind->second.Answer);
}
static const RunningEvent calendar({.Id = EventId::Calendar, .Tell = TellCalendar});
static const RunningEvent attendances({.Tell = TellAttendances,
                                       .Claims = {EventClaim::Attendance, EventClaim::TakePart},
                                       .Claim = ClaimAttendance});

} // namespace Server
