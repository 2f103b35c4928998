// Events for coming every day: the calendar, whose rewards come without asking, and attendances, whose rewards must be
// claimed.
#include "protocol/enums/EventActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/events/Gifts.h"

namespace Server {

// --- The calendar

struct Comings {
    int Days = 2, InRow = 2; // new characters get two days as a gift
    uint32_t Last = 0;       // the day on which the character came last
};
static constexpr int DaysInRow[]{3, 7, 14, 21, 28}; // these numbers of days in a row bring another reward
static_assert(std::size(DaysInRow) == CalendarRewards::InRow);

static EventInfo_2 CalendarReward(const GameServer& server, const Session& session, int place) {
    // OfCoins: the second day of each week brings coins, more in later weeks
    constexpr int Week = 7, OfCoins = 1, CoinsOfFirstWeek = 2000;
    const bool isOfCoins = place % Week == OfCoins;
    return isOfCoins ? RewardOfCoins(session, CoinsOfFirstWeek * (1 + place / Week)) : RewardOf(server, session, place);
}
// Counts the character's first coming on each day, and gives the rewards. False when today is counted already.
static bool CountComing(GameServer& server, Session& session) {
    constexpr int Longest = 35; // days until the calendar begins anew
    Comings& own = session.Playing->Self->Of<Comings>();
    const uint32_t today = Days::OfPlayers(server.Clock());
    if (own.Last == today) return false;
    const bool isNew = own.Last == 0; // a new character goes on from the days that it got as a gift
    own.InRow = Days::CountOn(own.InRow, std::ranges::max(DaysInRow), isNew || own.Last + 1 == today);
    own.Days = Days::CountOn(own.Days, Longest);
    own.Last = today;
    const int ofToday = own.Days <= CalendarRewards::Days ? own.Days - 1 : CalendarRewards::LaterDays;
    GiveEventReward(server, session, CalendarReward(server, session, ofToday));
    for (int i = 0; i < static_cast<int>(std::size(DaysInRow)); ++i)
        if (DaysInRow[i] == own.InRow)
            GiveEventReward(server, session, CalendarReward(server, session, CalendarRewards::FirstInRow + i));
    return true;
}

// --- The attendances: Welcome or Return, and two that everybody has

struct AttendanceCard {
    int Days = 2; // new characters get two days as a gift
    // Last: the day on which the character came last; Taken: a bit for each reward that was taken
    uint32_t Last = 0, Taken = 0;

    uint32_t Reached() const { return (1u << Days) - 1; } // a bit for each day that was reached
    bool HasTaken(int day) const { return (Taken >> day & 1) != 0; }
    void Take(int day) { Taken |= 1u << day; }
};
struct Attendances {
    std::map<uint32_t, AttendanceCard> Cards; // by the client's number of the event
};
enum Attendance : uint32_t { Welcome = 1, Fortnight, Week, Return };
struct AttendanceKind {
    int Days;   // how many days it rewards
    int Answer; // to a claim: an EventAnswer
};
static const std::map<uint32_t, AttendanceKind> attendanceKinds{{Welcome, {7, EventAnswer::Welcome}},
                                                                {Fortnight, {14, EventAnswer::Fortnight}},
                                                                {Week, {7, EventAnswer::Week}},
                                                                {Return, {7, EventAnswer::Return}}};

// `day` counts from 0.
static EventInfo_2 RewardOfDay(const GameServer& server, const Session& session, uint32_t kind, int day) {
    return RewardOf(server, session, day + static_cast<int>(kind));
}
// Counts today on the character's card, if that wasn't done yet. After the last day a new card begins.
static void CountOnCard(const GameServer& server, AttendanceCard& card, uint32_t kind) {
    const uint32_t today = Days::OfPlayers(server.Clock());
    if (card.Last == today) return;
    if (card.Days >= attendanceKinds.at(kind).Days) card = {.Days = 0};
    card.Last = today;
    ++card.Days;
}

// Players who come back after two weeks get the event Return instead of Welcome. It begins when they take part, and
// stays until all its days are over.
struct Absence {
    uint32_t Last = 0;                                                   // the last day on which the character came
    enum class Comeback { None, Offered, Begun } Event = Comeback::None; // of Return; None: he sees Welcome instead

    bool IsBack() const { return Event != Comeback::None; }
    bool TakesPart() const { return Event == Comeback::Begun; }
    void ReadOlder(const Json& from) { // older servers have saved two flags
        if (from["IsBack"].Int() != 0) Event = Comeback::Offered;
        if (from["TakesPart"].Int() != 0) Event = Comeback::Begun;
    }
};
// Notes that the character has come today, and whether he was away for long before that.
static void NotePresence(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Absence& own = hero.Of<Absence>();
    const uint32_t today = Days::OfPlayers(server.Clock()), before = std::exchange(own.Last, today);
    const AttendanceCard& card = hero.Of<Attendances>().Cards[Return];
    const bool isOver = own.TakesPart() && card.Days >= attendanceKinds.at(Return).Days && card.Last != today;
    if (isOver) own.Event = Absence::Comeback::None;
    if (Days::IsLongAway(before, today)) own.Event = Absence::Comeback::Offered;
}
static const DailyGreeting returns(NotePresence);
static void TakePartInReturn(const GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    Absence& own = hero.Of<Absence>();
    if (own.TakesPart()) return;
    own.Event = Absence::Comeback::Begun;
    hero.Of<Attendances>().Cards[Return] = {.Days = 1, .Last = Days::OfPlayers(server.Clock())};
}

// Whoever asks for the list has come today, so this also counts the day and gives its rewards.
static void TellCalendar(GameServer& server, Session& session, SP_EventList& list) {
    const bool isNewDay = CountComing(server, session);
    const Comings& own = session.Playing->Self->Of<Comings>();
    list.m_AttendInfo = Running(server, EventId::Calendar);
    list.m_AttendInfo.uEndTime = list.m_AttendInfo.uStartTime + (CalendarRewards::Days - 1) * Days::Day;
    list.m_AttendInfo.dwProgressInfo = static_cast<uint32_t>(own.InRow);
    list.m_AttendInfo.iVar1 = own.Days;
    list.m_AttendInfo.iVar2 = !isNewDay; // the client only shows a stamp for a new day
    for (int i = 0; i < list.m_AttendRewardInfo.Count(); ++i) {
        EventInfo_2& reward = list.m_AttendRewardInfo[i];
        reward = CalendarReward(server, session, i);
        const bool isForDaysInRow = i >= CalendarRewards::FirstInRow && i < CalendarRewards::LaterDays;
        if (!isForDaysInRow) continue;
        reward.iVar3 = DaysInRow[i - CalendarRewards::FirstInRow];
        reward.bReward = reward.iVar3 <= own.InRow;
    }
}
static void TellAttendances(GameServer& server, Session& session, SP_EventList& list) {
    Hero& hero = *session.Playing->Self;
    const auto tell = [&](EventInfo_1& event, auto& rewards, Attendance kind) {
        event = Running(server, kind);
        for (int i = 0; i < attendanceKinds.at(kind).Days; ++i) rewards[i] = RewardOfDay(server, session, kind, i);
        const bool hasBegun = kind != Return || hero.Of<Absence>().TakesPart();
        if (!hasBegun) return;
        AttendanceCard& card = hero.Of<Attendances>().Cards[kind];
        CountOnCard(server, card, kind);
        event.dwProgressInfo = card.Reached();
        event.dwRewardInfo = card.Taken;
    };
    NotePresence(server, session);
    if (hero.Of<Absence>().IsBack())
        tell(list._ReturnUserInfo, list._ReturnUserRewardItemList, Return);
    else
        tell(list.m_NewUser7, list.m_NewUser7_Reward, Welcome);
    tell(list.m_AttendanceEvent, list.m_AttendanceEvent_Reward, Fortnight);
    tell(list._SpecialAtt7DaysUserInfo, list._SpecialAtt7DaysUserRewardItemList, Week);
}
static void ClaimAttendance(GameServer& server, Session& session, const CP_Event& request) {
    NotePresence(server, session);
    const bool isBack = session.Playing->Self->Of<Absence>().IsBack();
    if (request.iEventType == EventClaim::TakePart) {
        if (!isBack) return RefuseEvent(session);
        TakePartInReturn(server, session);
        return AnswerEvent(session, EventClaim::TakePart);
    }
    if (request.uEUnique == Return && !isBack) return RefuseEvent(session);
    if (request.uEUnique == Return) TakePartInReturn(server, session); // claiming a reward means to take part
    const auto kind = attendanceKinds.find(request.uEUnique);
    const int day = request.Place();
    if (kind == attendanceKinds.end() || day < 0) return RefuseEvent(session);
    AttendanceCard& card = session.Playing->Self->Of<Attendances>().Cards[request.uEUnique];
    CountOnCard(server, card, request.uEUnique);
    if (day >= card.Days) return RefuseEvent(session, NotReached);
    if (card.HasTaken(day)) return RefuseEvent(session, AlreadyTaken);
    card.Take(day);
    GiveEventReward(server, session, RewardOfDay(server, session, request.uEUnique, day));
    AnswerEvent(session, kind->second.Answer);
}
static const RunningEvent calendar({TellCalendar, {}, nullptr});
static const RunningEvent
    attendances({TellAttendances, {EventClaim::Attendance, EventClaim::TakePart}, ClaimAttendance});

} // namespace Server
