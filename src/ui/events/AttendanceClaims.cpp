/*
 * Ties each attendance to its rewards and answer codes through one table, and carries a claim from
 * the press to the dialog with the reward. Begin sends the request and notes the event in claimed;
 * Received takes that note back once, shows the reward and names its day. A refusal clears the
 * note as well, so a reward that finds no matching note shows nothing from here.
 */
#include "ui/events/AttendanceClaims.h"

#include "engine/Component.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "ui/events/EventPages.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"

namespace {
// Days is a pointer to a member, so the table can be constexpr while RewardsOf reads the present
// dictionary of Game() at each call.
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

// The event whose reward the player has claimed, until the answer. The older event window claims there, too.
std::optional<enum_EventData> claimed;

void ShowTaken(const EventData_2& reward) {
    const enum_CoinType coin{reward.m_byType};
    // Leaves out the dialog for a currency that CurrencyOf doesn't know; the dereference below
    // relies on this check.
    if (coin != enum_CoinType::Item && !EventPages::CurrencyOf(coin)) return;
    RewardThings things;
    Dictionary<enum_CostType, uint32_t> coins;
    if (coin == enum_CoinType::Item)
        things.Add(reward.Item(), reward.Count(), reward.IsBound());
    else
        coins.Add(*EventPages::CurrencyOf(coin), static_cast<uint32_t>(reward.Count()));
    UIManager::instance->ConfirmWin_Reward_AfterDraw(
        {._strMainTitle = Words("UI.EVENT.NewMemberAttendCon.RewardConfirm"), .Things = things, ._Dic_Cost = coins});
}
} // namespace

bool AttendanceClaims::IsAttendance(enum_EventData kind) {
    return std::ranges::find(attendances, kind, &Attendance::Kind) != std::end(attendances);
}
// Throws for an event outside the table, so ask IsAttendance first if the kind can be another one.
auto AttendanceClaims::RewardsOf(enum_EventData kind) -> const Rewards& {
    for (const Attendance& each : attendances)
        if (each.Kind == kind) return Game().*each.Days;
    throw std::invalid_argument("not an attendance event");
}
std::optional<enum_EventData> AttendanceClaims::AnsweredBy(int answer) {
    // An empty OtherAnswer equals no answer, so rows without a second code match only their own.
    for (const Attendance& each : attendances)
        if (answer == each.Answer || answer == each.OtherAnswer) return each.Kind;
    return std::nullopt;
}
std::optional<int> AttendanceClaims::FirstWaiting(enum_EventData kind) {
    const auto days = EventPages::Running<AttendanceEvent>(kind);
    if (!days) return std::nullopt;
    const bool isWelcome = kind == enum_EventData::NewOrReturnMemberAttend;
    // Both are sets of days: with days 0 to 2 reached and 0 and 1 taken, only day 2 is left.
    const uint32_t waiting = (isWelcome ? days->ReachedOrFirst() : days->Reached) & ~days->Taken;
    for (const auto& [day, reward] : RewardsOf(kind))
        if (AttendanceEvent::Has(waiting, day) && EventPages::IsKnown(*reward)) return day;
    return std::nullopt;
}

void AttendanceClaims::Begin(Component& page, enum_EventData kind, int day) {
    Requests::Ask(
        page,
        [&] {
            // Noted only if Claim returns true. Ends other than a refusal leave the note, so a
            // reward that comes later still finds it.
            if (EventPages::Claim(EventClaim::Attendance, day, kind)) claimed = kind;
        },
        [](RequestEnd how) {
            if (how == RequestEnd::Refused) claimed.reset(); // the next reward isn't for this claim
        });
}
std::optional<int> AttendanceClaims::Received(enum_EventData kind) {
    if (claimed != kind) return std::nullopt;
    // Cleared before the dialog, so one claim is shown only once.
    claimed.reset();
    // The day comes from networkMain, not from the press, and is returned even if its reward is
    // unknown.
    const int day = Game().networkMain->iEventRewardOrder;
    const auto reward = RewardsOf(kind).Get(day);
    if (reward && EventPages::IsKnown(*reward)) ShowTaken(*reward); // also if the event has ended meanwhile
    return day;
}
