/*
 * Shows the attendance rewards and lets a stamp come down on those that are new. Open passes the
 * last day to ServerCheckResult, which fills the days, the rewards for days in a row and the extra
 * reward. All of them share dic_event_AttendReward, where a day has 0 until its stamp was shown
 * and 1 afterwards. The rows therefore have to be drawn before the days are remembered as shown,
 * and the badges are renewed after that.
 */
#include "ui/events/LoginCheckCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "ui/events/EventPages.h"
#include "ui/events/ListItem_Event_Clickable.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/StampedReward.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Event_Clickable, Component, FIELDS(itemIcon_New, Go_AttainCheck, EFF_Stamp, Text_Days), ACTIONS())
COMPONENT(LoginCheckCon, Component,
          FIELDS(list_Event_Clickable, ListItem_Attend_C, ListItem_ExtraAttend, Text_Day, Text_Attend_C),
          ACTIONS(Close))

void ListItem_Event_Clickable::StampEffect(bool bEff) {
    // Steps still waiting from an earlier stamp would otherwise show their stamp or mark on a row
    // that has been filled anew.
    CancelAllDelayed();
    ShowPart(EFF_Stamp, false);
    if (!bEff) return;
    After("stamp", StampedReward::ComesDown, [this] { ShowPart(EFF_Stamp, true); });
    // Both delays start now, so this one includes the time of the first: the mark appears
    // LeavesMark after the stamp.
    After("mark", StampedReward::ComesDown + StampedReward::LeavesMark, [this] { ShowPart(Go_AttainCheck, true); });
}

// Marks a reward that the player has got. On a new one, a stamp comes down and leaves the mark.
static void Mark(ListItem_Event_Clickable& row, bool isGiven, bool isNew) {
    // A new reward starts without its mark, because StampEffect adds it later.
    ShowPart(row.Go_AttainCheck, isGiven && !isNew);
    row.StampEffect(isNew);
    if (isNew) Game().SoundEffect("Sound_UI_stamp", SoundFrom::Field);
}
// Whether the stamp of that day hasn't been shown yet.
static bool IsNew(int day) {
    const int* told = Game().dic_event_AttendReward.Find(day);
    // A day that isn't in the list counts as not new.
    return told && *told == 0;
}
static void RememberAllAsShown() {
    auto& told = Game().dic_event_AttendReward;
    for (const int day : told.Keys()) told.Set(day, 1);
}
static bool IsEmpty(const EventData_2& info) {
    // All five values must be 0; a record with just one of them set still counts as a reward.
    return info.uEUnique == 0 && info.m_byType == 0 && info.Item() == 0 && info.Count() == 0 && info.Needs() == 0;
}

void LoginCheckCon::Open() {
    Object().SetActive(true);
    const auto info = Game().eventAttendInfo;
    if (!info) return Log::Info("eventAttendInfo에 정보가 할당되지 않았습니다.");
    const CalendarEvent calendar{*info};
    if (calendar.State >= CalendarEvent::IsComplete) return Close();
    ServerCheckResult(calendar.LastDay);
    Text_Day->SetText(Words("LoginCheckCon.Open.82.24") + "\n" + EventPages::Period(*info, true));
    Text_Attend_C->SetText(ReplaceAll(Words("UI.EVENT.CONTINUITY_DAY"), "$", DaysInRowText(calendar.DaysInRow)));
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event); // no new day waits any more, so the dot goes out
}
void LoginCheckCon::Close() {
    Object().SetActive(false);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}

void LoginCheckCon::ServerCheckResult(int attend) {
    ShowPart(ListItem_ExtraAttend, false);
    for (const auto& row : list_Event_Clickable) ShowPart(row, false);
    for (const auto& row : ListItem_Attend_C) ShowPart(row, false);

    const auto& rewards = Game().dic_event_Attend;
    // Places count from 0 and days from 1, so place 6 is day 7. A place without a record leaves
    // its row hidden.
    for (int place = 0; place < CalendarRewards::Days; ++place)
        if (const auto reward = rewards.Get(place))
            SetListItem(*reward, *list_Event_Clickable[place], attend, place + 1);
    ShowDaysInRow(IsNew(attend));
    if (const auto reward = rewards.Get(CalendarRewards::LaterDays)) SetExtraListItem(*reward);
    // Has to stay last: every IsNew above reads these entries, and no stamp would come down if
    // they were set earlier.
    RememberAllAsShown();
}

void LoginCheckCon::SetListItem(const EventData_2& info, ListItem_Event_Clickable& listItem, int attend, int day) {
    if (IsEmpty(info)) return Log::Info("출석체크 초기화 상태");
    listItem.Object().SetActive(true);
    listItem.Text_Days->SetText(EventPages::DayText(day));
    // If attend is 5, days 1 to 4 get their mark at once, and day 5 gets a stamp if its entry is
    // still 0. Day 6 stays unmarked.
    Mark(listItem, day <= attend, day == attend && IsNew(day));
    EventPages::ShowReward(listItem.itemIcon_New, info);
}

void LoginCheckCon::ShowDaysInRow(bool isNewDay) {
    // Relies on the check in Open that eventAttendInfo isn't null.
    const auto daysInRow = static_cast<int>(CalendarEvent{*Game().eventAttendInfo}.DaysInRow);
    for (const auto& [place, reward] : Game().dic_event_Continuity) {
        if (IsEmpty(*reward)) {
            Log::Info("출석체크 초기화 상태");
            continue;
        }
        // The places of these rewards start at FirstInRow, while the rows start at 0.
        ListItem_Event_Clickable& row = *ListItem_Attend_C[place - CalendarRewards::FirstInRow];
        row.Object().SetActive(true);
        // The stamp goes to the reward that today's attendance has earned: on the fifth day in a
        // row, the one for 5 days is stamped, while the one for 3 just keeps its mark.
        Mark(row, reward->bReward, reward->bReward && isNewDay && reward->Needs() == daysInRow);
        if (reward->Needs() == 0) continue;
        row.Text_Days->SetText(DaysInRowText(reward->Needs()) + Words("LoginCheckCon.SetListItem.473.63"));
        EventPages::ShowReward(row.itemIcon_New, *reward);
    }
}

void LoginCheckCon::SetExtraListItem(const EventData_2& info) {
    int last = 0; // the last day in the server's list
    for (const int day : Game().dic_event_AttendReward.Keys()) last = std::max(last, day);
    // Up to Days, the row stays hidden. If the list ends with day 30, the reward counts as given,
    // and the entry of day 30 decides about the stamp.
    if (last <= CalendarRewards::Days) return;
    ListItem_ExtraAttend->Object().SetActive(true);
    Mark(*ListItem_ExtraAttend, true, IsNew(last));
    EventPages::ShowReward(ListItem_ExtraAttend->itemIcon_New, info);
}
