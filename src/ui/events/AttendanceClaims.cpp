#include "ui/events/AttendanceClaims.h"

#include "engine/Component.h"
#include "game/GameMain.h"
#include "game/records/Events.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "ui/events/EventPages.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"

namespace {
struct Attendance {
    enum_EventData Kind;
    AttendanceClaims::Rewards GameMain::*Days;
    int Answer;                       // to its claims: an EventAnswer
    std::optional<int> OtherAnswer{}; // another one, where two events share the page
};
constexpr Attendance attendances[] = {
    {enum_EventData::NewOrReturnMemberAttend, &GameMain::dic_event_NewAttend, EventAnswer::Welcome,
     EventAnswer::Return},
    {enum_EventData::EventAttend, &GameMain::list_Event_AttendanceEvent, EventAnswer::Fortnight},
    {enum_EventData::SevenDaysAttend, &GameMain::list_Event_SevenDaysAttendanceEvent, EventAnswer::Week},
};

// What a press of the player takes. Begin sends the first claim. With the answer the event's page calls Received, and
// after a short pause ClaimNext sends the next one, until nothing waits any more or a claim fails. ShowTaken ends it.
// There is only one such record, as only one claim can be under way.
struct PressForRewards {
    Ref<Component> Page;                   // on which he has pressed
    enum_EventData Pressed{};              // the event of that page
    std::optional<enum_EventData> Claimed; // the event of the claim that is under way
    RewardThings Things;
    Dictionary<enum_CostType, uint32_t> Coins;
} taking;

void ShowTaken() {
    const auto things = std::exchange(taking.Things, {});
    const auto coins = std::exchange(taking.Coins, {});
    if (!things._iIndexArr.Empty() || !coins.Empty())
        UIManager::instance->ConfirmWin_Reward_AfterDraw(
            {._strMainTitle = Words("UI.EVENT.NewMemberAttendCon.RewardConfirm"),
             .Things = things,
             ._Dic_Cost = coins});
}
bool ClaimDay(enum_EventData kind, int day) { // false if nothing was sent
    bool isSent = false;
    Requests::Ask(
        *taking.Page, [&] { isSent = EventPages::Claim(EventClaim::Attendance, day, kind); },
        [](RequestEnd how) {
            if (how == RequestEnd::Refused) taking.Claimed.reset(); // the next reward isn't for this claim
            if (how != RequestEnd::Answered) ShowTaken();           // no further claim follows
        });
    if (isSent) taking.Claimed = kind;
    return isSent;
}
bool ClaimWaiting(enum_EventData kind) {
    const auto event = EventPages::Running(kind);
    const std::optional<int> day = AttendanceClaims::FirstWaiting(kind);
    return day && EventPages::IsOn(event->uStartTime, event->uEndTime) && ClaimDay(kind, *day);
}
void ClaimNext() { // first those of the page that the player sees
    const auto claims = [](const Attendance& each) { return each.Kind != taking.Pressed && ClaimWaiting(each.Kind); };
    if (!ClaimWaiting(taking.Pressed) && !std::ranges::any_of(attendances, claims)) ShowTaken();
}
} // namespace

bool AttendanceClaims::IsAttendance(enum_EventData kind) {
    return std::ranges::find(attendances, kind, &Attendance::Kind) != std::end(attendances);
}
auto AttendanceClaims::RewardsOf(enum_EventData kind) -> const Rewards& {
    for (const Attendance& each : attendances)
        if (each.Kind == kind) return Game().*each.Days;
    throw std::invalid_argument("not an attendance event");
}
std::optional<enum_EventData> AttendanceClaims::AnsweredBy(int answer) {
    for (const Attendance& each : attendances)
        if (answer == each.Answer || answer == each.OtherAnswer) return each.Kind;
    return std::nullopt;
}
std::optional<int> AttendanceClaims::FirstWaiting(enum_EventData kind) {
    const auto days = EventPages::Running<AttendanceEvent>(kind);
    if (!days) return std::nullopt;
    const bool isWelcome = kind == enum_EventData::NewOrReturnMemberAttend;
    const uint32_t waiting = (isWelcome ? days->ReachedOrFirst() : days->Reached) & ~days->Taken;
    for (const auto& [day, reward] : RewardsOf(kind))
        if (AttendanceEvent::Has(waiting, day) && EventPages::IsKnown(*reward)) return day;
    return std::nullopt;
}

void AttendanceClaims::Begin(Component& page, enum_EventData kind, int day) {
    if (!taking.Page) taking = {}; // forgets what is left from before a sign-out
    taking.Page = &page;
    taking.Pressed = kind;
    ClaimDay(kind, day);
}
std::optional<int> AttendanceClaims::Received(enum_EventData kind) {
    if (!taking.Page || taking.Claimed != kind) return std::nullopt;
    taking.Claimed.reset();
    const int day = Game().networkMain->iEventRewardOrder;
    const auto reward = RewardsOf(kind).Get(day);
    if (reward && EventPages::IsKnown(*reward)) { // also if the event has ended meanwhile
        const enum_CoinType coin{reward->m_byType};
        if (coin == enum_CoinType::Item) taking.Things.Add(reward->Item(), reward->Count(), reward->IsBound());
        if (const auto currency = EventPages::CurrencyOf(coin))
            taking.Coins.Ensure(*currency) += static_cast<uint32_t>(reward->Count());
    }
    EventPages::TakeNext(*taking.Page, ClaimNext, ShowTaken);
    return day;
}
