#include "ui/events/LoginCheckCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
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
    CancelAllDelayed();
    ShowPart(EFF_Stamp, false);
    if (!bEff) return;
    After("stamp", StampedReward::ComesDown, [this] { ShowPart(EFF_Stamp, true); });
    After("mark", StampedReward::ComesDown + StampedReward::LeavesMark, [this] { ShowPart(Go_AttainCheck, true); });
}

static void Stamp(ListItem_Event_Clickable& row) {
    ShowPart(row.Go_AttainCheck, false);
    row.StampEffect(true);
    Game().SoundEffect("Sound_UI_stamp", SoundFrom::Field);
}
// Whether the stamp of that day hasn't been shown yet.
static bool IsNew(int day) {
    const int* told = Game().dic_event_AttendReward.Find(day);
    return told && *told == 0;
}
static void RememberAllAsShown() {
    auto& told = Game().dic_event_AttendReward;
    for (const int day : told.Keys()) told.Set(day, 1);
}
static bool IsEmpty(const EventData_2& info) {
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
    Text_Attend_C->SetText(ReplaceAll(Words("UI.EVENT.CONTINUITY_DAY"), "$", std::to_string(calendar.DaysInRow)));
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event); // no new day waits any more, so the dot goes out
}
void LoginCheckCon::Close() {
    Object().SetActive(false);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}

// Whether that day is new and has completed a streak, which is a number of days in a row that has a reward.
static bool HasNewStreak(int day) {
    const GameMain& game = Game();
    if (!game.eventAttendInfo || !IsNew(day)) return false;
    const int daysInRow = static_cast<int>(CalendarEvent{*game.eventAttendInfo}.DaysInRow);
    return std::ranges::any_of(game.dic_event_Continuity.Values(),
                               [=](const auto& reward) { return reward->bReward && reward->Needs() == daysInRow; });
}

void LoginCheckCon::ServerCheckResult(int attend) {
    ShowPart(ListItem_ExtraAttend, false);
    for (const auto& row : list_Event_Clickable) ShowPart(row, false);
    for (const auto& row : ListItem_Attend_C) ShowPart(row, false);

    for (const auto& [place, reward] : Game().dic_event_Attend) {
        if (place >= CalendarRewards::LaterDays)
            SetExtraListItem(*reward);
        else if (IsEmpty(*reward))
            Log::Info("출석체크 초기화 상태");
        else if (place >= CalendarRewards::FirstInRow)
            ShowStreak(*reward, *ListItem_Attend_C[place - CalendarRewards::FirstInRow]);
        else
            SetListItem(*reward, *list_Event_Clickable[place], attend, place + 1);
    }
    MarkStreaks(HasNewStreak(attend));
    RememberAllAsShown();
}

void LoginCheckCon::MarkStreaks(bool isLastNew) {
    for (const auto& row : ListItem_Attend_C) {
        row->StampEffect(false);
        ShowPart(row->Go_AttainCheck, false);
    }
    const auto rewards = Game().dic_event_Continuity.Values();
    int last = 0; // the last reward that the player has got
    for (int i = 0; i < rewards.Count(); ++i) {
        if (!rewards[i]->bReward) continue;
        last = i;
        ShowPart(ListItem_Attend_C[i]->Go_AttainCheck, true);
    }
    if (isLastNew && ListItem_Attend_C.Has(last)) Stamp(*ListItem_Attend_C[last]);
}

void LoginCheckCon::SetListItem(const EventData_2& info, ListItem_Event_Clickable& listItem, int attend, int day) {
    listItem.Object().SetActive(true);
    listItem.Text_Days->SetText(std::to_string(day) + Words("UI.EVENT.BlankDay"));
    listItem.StampEffect(false);
    if (day == attend && IsNew(day))
        Stamp(listItem);
    else
        ShowPart(listItem.Go_AttainCheck, day <= attend);
    EventPages::ShowReward(listItem.itemIcon_New, info);
}

void LoginCheckCon::ShowStreak(const EventData_2& info, ListItem_Event_Clickable& listItem) {
    listItem.Object().SetActive(true);
    if (info.Needs() == 0) return;
    listItem.Text_Days->SetText(std::to_string(info.Needs()) + Words("LoginCheckCon.SetListItem.473.63"));
    EventPages::ShowReward(listItem.itemIcon_New, info);
}

void LoginCheckCon::SetExtraListItem(const EventData_2& info) {
    int last = 0; // the last day in the server's list
    for (const int day : Game().dic_event_AttendReward.Keys()) last = std::max(last, day);
    ShowPart(ListItem_ExtraAttend, last > CalendarRewards::Days);
    if (last <= CalendarRewards::Days) return ShowPart(ListItem_ExtraAttend->Go_AttainCheck, false);
    ListItem_ExtraAttend->StampEffect(false);
    if (IsNew(last))
        Stamp(*ListItem_ExtraAttend);
    else
        ShowPart(ListItem_ExtraAttend->Go_AttainCheck, true);
    EventPages::ShowReward(ListItem_ExtraAttend->itemIcon_New, info);
}
