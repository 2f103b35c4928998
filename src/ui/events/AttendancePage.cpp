/*
 * Fills the page of an attendance with one row for each day and passes presses on to
 * AttendanceClaims. Open writes the texts and lets SetListItem fill the rows; once the reward has
 * come, RewardResult fills only the row of its day again. The page doesn't store its event but
 * derives it from its own place in the window, so it works only inside UICon_Event. Subclasses
 * change the scrolling, the reached days or the texts by overriding.
 */
#include "ui/events/AttendancePage.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "ui/events/AttendanceEventCon.h"
#include "ui/events/EventPages.h"
#include "ui/events/NewOrReturnMemberAttendCon.h"
#include "ui/events/SevenDaysAttendanceEventCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_NewMemberDay, Component,
          FIELDS(ItemIcon_New, Text_Day, Text_Reward, Button_Type1_Reward, Button_Type_Reward_Img, Obj_Complete),
          ACTIONS(ClickReward))
COMPONENT(AttendancePage, Component,
          FIELDS(Text_EventPeriod, Text_Warning, ListItem_NewMemberDay, ScrollRect_Progress, _Image_Lock), ACTIONS())
COMPONENT(AttendanceEventCon, AttendancePage, FIELDS(), ACTIONS(OpenCashShop))
COMPONENT(SevenDaysAttendanceEventCon, AttendancePage, FIELDS(), ACTIONS())
COMPONENT(NewOrReturnMemberAttendCon, AttendancePage,
          FIELDS(Text_Title, Image_Bg, Image_Character, Sprite_Bgs, Sprite_Characters), ACTIONS())
OPTIONAL(NewOrReturnMemberAttendCon, _Image_Lock) // its first day can always be claimed

void ListItem_NewMemberDay::ClickReward() {
    if (!Opened<UICon_Event>(enum_UICon::UICon_Event)) return;
    if (const auto page = Object().GetComponentInParent<AttendancePage>()) page->ClickReward(this);
}

// --- What all attendances have

enum_EventData AttendancePage::Kind() const {
    const List<Ref<SceneObject>>& pages = Object().GetComponentInParent<UICon_Event>()->InnerEventCon;
    // The page's index in InnerEventCon is the value of its event: the page at index 3 shows the
    // event with value 3. The list in the layout must therefore keep the order of the enum.
    return enum_EventData{pages.IndexOf(&Object())};
}
void AttendancePage::Open() {
    const auto event = EventPages::Start(*this, Kind());
    if (!event) return;
    ShowPart(_Image_Lock, AttendanceEvent{*event}.Reached == 0);
    Text_EventPeriod->SetText(Words(PeriodKey()) + EventPages::Period(*event));
    Text_Warning->SetText(Words("UI.EVENT.FOURTEENDAYS_ATTENDANCE"));
    ShowDays();
}
void AttendancePage::Renew() {
    const auto days = EventPages::Running<AttendanceEvent>(Kind());
    // Looks only at the reached days. A reward that was taken is shown by RewardResult instead.
    if (days && days->Reached != shownProgress) Open();
}
bool AttendancePage::IsReached(const AttendanceEvent& event, int day) const {
    return AttendanceEvent::Has(event.Reached, day);
}
void AttendancePage::ShowDays() {
    if (const auto days = EventPages::Running<AttendanceEvent>(Kind())) shownProgress = days->Reached;
    for (int row = 0; row < _arrOffset(); ++row) ShowPart(ListItem_NewMemberDay[row], false);
    // Runs over the rows, not the rewards, so that spare rows get hidden. With 16 rows and an
    // offset of 2, days 0 to 13 go to rows 2 to 15.
    for (int day = 0; day < ListItem_NewMemberDay.Count() - _arrOffset(); ++day) SetListItem(day);
}
void AttendancePage::SetListItem(int day) {
    if (!ListItem_NewMemberDay.Has(_arrOffset() + day)) return; // a long event can have more days than rows
    const Ref<::ListItem_NewMemberDay> row = ListItem_NewMemberDay[_arrOffset() + day];
    const auto reward = Days().Get(day);
    ShowPart(row, reward != nullptr);
    if (!reward) return;
    row->iStep = day + 1;
    row->Text_Day->SetText(EventPages::DayText(row->iStep));
    const auto event = EventPages::Running<AttendanceEvent>(Kind());
    // If the event has ended, the day counts as neither taken nor reached.
    const bool isTaken = event && AttendanceEvent::Has(event->Taken, day);
    // ShowDays goes through the days in ascending order, so the last taken day decides: day 3
    // scrolls to 3 / 7, about 0.43.
    if (isTaken && ScrollRect_Progress) ScrollRect_Progress->SetHorizontalPosition(PlaceOf(day));
    ShowPart(row->Button_Type1_Reward, !isTaken);
    EventPages::ShowClaim(row->Button_Type_Reward_Img, row->Obj_Complete,
                          EventPages::StateOf(event && IsReached(*event, day), isTaken),
                          EventPages::EarlyPress::TellsWhy);
    // Stays last, as it has to override the ShowPart above that showed the row.
    if (!EventPages::ShowReward(row->ItemIcon_New, *reward, row->Text_Reward)) ShowPart(row, false);
}

void AttendancePage::ClickReward(const Ref<::ListItem_NewMemberDay>& listItem) {
    // Day() relies on iStep, which SetListItem sets; in a row that was never filled it gives -1.
    AttendanceClaims::Begin(*this, Kind(), listItem->Day());
}
void AttendancePage::RewardResult() {
    // Asked even if the page is hidden, so that the claim is used up and its dialog appears; only
    // the row waits for the next Open.
    const std::optional<int> day = AttendanceClaims::Received(Kind());
    if (day && Object().ActiveSelf()) SetListItem(*day);
}

// --- What only some have

void AttendanceEventCon::OpenCashShop(int cashId) {
    Game().OpenCashShopFromContents(cashId);
}

float NewOrReturnMemberAttendCon::PlaceOf(int day) const {
    // Counts the day itself: of 7 days, day 0 gives 1 / 7 and day 6 gives 1. Days() isn't empty
    // here, as SetListItem has just found a reward in it.
    return static_cast<float>(day + 1) / static_cast<float>(Days().Count());
}
bool NewOrReturnMemberAttendCon::IsReached(const AttendanceEvent& event, int day) const {
    // AttendanceClaims::FirstWaiting uses the same set for this event. Change both together, or
    // the button and the waiting day disagree.
    return AttendanceEvent::Has(event.ReachedOrFirst(), day);
}
void NewOrReturnMemberAttendCon::Open() {
    // Comes first, because it writes the general Text_Warning that is replaced below.
    AttendancePage::Open();
    const int attendType = ToInt(Game().EventAttendType);
    // Only TitleKeys is checked, so the sprites and WarningKeys need an entry for each of its
    // types.
    if (!TitleKeys.Has(attendType)) return; // neither event runs
    Text_Title->SetText(Words(TitleKeys[attendType]));
    Image_Bg->SetSprite(Sprite_Bgs[attendType]->GetSprite());
    Image_Character->SetSprite(Sprite_Characters[attendType]->GetSprite());
    Text_Warning->SetText(Words(WarningKeys[attendType]));
}
