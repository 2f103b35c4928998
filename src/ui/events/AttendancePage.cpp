#include "ui/events/AttendancePage.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/AttendanceEventCon.h"
#include "ui/events/EventDots.h"
#include "ui/events/EventPages.h"
#include "ui/events/NewOrReturnMemberAttendCon.h"
#include "ui/events/SevenDaysAttendanceEventCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/ItemIcon_New.h"

#include <optional>

COMPONENT(ListItem_NewMemberDay, Component,
          FIELDS(ItemIcon_New, Text_Day, Text_Reward, Button_Type1_Reward, Button_Type_Reward_Img, Obj_Complete),
          ACTIONS(ClickReward))
COMPONENT(AttendancePage, Component, FIELDS(Text_EventPeriod, Text_Warning, ListItem_NewMemberDay, ScrollRect_Progress),
          ACTIONS())
COMPONENT(AttendanceEventCon, AttendancePage, FIELDS(_Image_Lock), ACTIONS(OpenCashShop))
COMPONENT(SevenDaysAttendanceEventCon, AttendancePage, FIELDS(_Image_Lock), ACTIONS())
COMPONENT(NewOrReturnMemberAttendCon, AttendancePage,
          FIELDS(Text_Title, Image_Bg, Image_Character, Sprite_Bgs, Sprite_Characters), ACTIONS())

void ListItem_NewMemberDay::ClickReward() {
    if (!Opened<UICon_Event>(enum_UICon::UICon_Event)) return;
    if (const auto page = Object().GetComponentInParent<AttendancePage>()) page->ClickReward(this);
}

// --- What all have

void AttendancePage::ShowPeriod(const EventData_1& event, const char* title) {
    Text_EventPeriod->SetText(Words(title) + EventPages::Period(event));
}
void AttendancePage::Renew() {
    const auto days = EventPages::Running<AttendanceEvent>(Kind());
    if (days && days->Reached != shownProgress) Open();
}
bool AttendancePage::IsReached(const AttendanceEvent& event, int day) const {
    return AttendanceEvent::Has(event.Reached, day);
}
void AttendancePage::ShowDays() {
    if (const auto days = EventPages::Running<AttendanceEvent>(Kind())) shownProgress = days->Reached;
    for (int i = 0; i < ListItem_NewMemberDay.Count(); ++i)
        if (i < FirstRow())
            ShowPart(ListItem_NewMemberDay[i], false);
        else
            SetListItem(i);
}
void AttendancePage::SetListItem(int arr) {
    const Ref<::ListItem_NewMemberDay> row = ListItem_NewMemberDay[arr];
    const int day = arr - FirstRow();
    const auto reward = Days().Get(day);
    ShowPart(row, reward != nullptr);
    if (!reward) return;
    row->iStep = day + 1;
    row->Text_Day->SetText(std::to_string(row->iStep) + Words("UI.EVENT.BlankDay"));
    const auto event = EventPages::Running<AttendanceEvent>(Kind());
    const bool isTaken = event && AttendanceEvent::Has(event->Taken, day);
    if (isTaken && ScrollRect_Progress) ScrollRect_Progress->SetHorizontalPosition(PlaceOf(day));
    ShowPart(row->Obj_Complete, isTaken);
    ShowPart(row->Button_Type1_Reward, !isTaken);
    // The server decides, but a day to come doesn't look ready.
    SetLit(row->Button_Type_Reward_Img, event && IsReached(*event, day));
    if (!EventPages::ShowReward(row->ItemIcon_New, *reward, row->Text_Reward)) ShowPart(row, false);
}

// One press takes what waits on all pages, and one dialog shows it.
namespace {
struct Gained {
    RewardThings Things;
    Dictionary<enum_CostType, uint32_t> Coins;
    std::optional<enum_EventData> PressedOn; // the page that is shown again at the end
};
Gained gained;

bool TakeOnOtherPages() {
    using enum enum_EventData;
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    if (!window) return false;
    for (const enum_EventData kind : {NewOrReturnMemberAttend, EventAttend, SevenDaysAttend}) {
        if (kind == window->currentEvent || !EventDots::NeedEvent_Badge(kind)) continue;
        window->ClickSubTab(ToInt(kind));
        const Ref<SceneObject> shown = window->InnerEventCon[ToInt(kind)];
        const auto page = IsShown(shown) ? shown->GetComponent<AttendancePage>() : nullptr;
        if (page && page->TakeWaiting()) return true;
    }
    return false;
}
void ShowGained() {
    const Gained all = std::exchange(gained, {});
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    if (window && all.PressedOn && window->currentEvent != *all.PressedOn) window->ClickSubTab(ToInt(*all.PressedOn));
    if (!all.Things._iIndexArr.Empty() || !all.Coins.Empty())
        UIManager::instance->ConfirmWin_Reward(
            Words("UI.EVENT.NewMemberAttendCon.RewardConfirm"), "", [] {}, all.Things, all.Coins, 0);
}
} // namespace

void AttendancePage::ClickReward(const Ref<::ListItem_NewMemberDay>& listItem) {
    const auto event = EventPages::Running<AttendanceEvent>(Kind());
    if (event && !IsReached(*event, listItem->iStep - 1)) return ToastWords("UI.EVENT.ATTENDANCE.NOT_YET");
    if (!EventPages::Claim(EventClaim::Attendance, listItem->iStep, Kind())) return;
    tempListItem = listItem;
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event)) gained.PressedOn = window->currentEvent;
}
void AttendancePage::ShowReceived() {
    if (!tempListItem) return;
    const int day = tempListItem->iStep - 1;
    const auto reward = Days().Get(day);
    const auto event = EventPages::Running<AttendanceEvent>(Kind());
    if (!reward || !event) return;
    const enum_CoinType kind{reward->m_byType};
    const auto currency = EventPages::CurrencyOf(kind);
    if (kind == enum_CoinType::Item) {
        if (!TextDataHolder::GetTextData_ItemInfo().Find(reward->Item())) return ShowPart(tempListItem, false);
        gained.Things.Add(reward->Item(), reward->Count(), reward->IsBound());
    }
    if (currency) gained.Coins.Ensure(*currency) += static_cast<uint32_t>(reward->Count());
    event->Taken |= 1u << day;
    SetListItem(FirstRow() + day);
    const auto goOn = [this] {
        if (!TakeWaiting() && !TakeOnOtherPages()) ShowGained();
    };
    EventPages::TakeNext(*this, goOn, [] {
        gained.PressedOn.reset(); // he stays where he has gone
        ShowGained();
    });
}

bool AttendancePage::TakeWaiting() {
    const auto event = EventPages::Running<AttendanceEvent>(Kind());
    if (!event) return false;
    for (const auto& row : ListItem_NewMemberDay) {
        const int day = row->iStep - 1;
        if (!IsShown(row) || day < 0 || !IsReached(*event, day) || AttendanceEvent::Has(event->Taken, day)) continue;
        tempListItem = row;
        return EventPages::Claim(EventClaim::Attendance, row->iStep, Kind());
    }
    return false;
}

// --- The attendance event, and the same for seven days

void AttendancePage::OpenLocked(const Ref<SceneObject>& lock, const char* title) {
    const auto event = EventPages::Start(*this, Kind());
    if (!event) return;
    ShowPart(lock, AttendanceEvent{*event}.Reached == 0);
    ShowPeriod(*event, title);
    Text_Warning->SetText(Words("UI.EVENT.FOURTEENDAYS_ATTENDANCE"));
    ShowDays();
}
enum_EventData AttendanceEventCon::Kind() const {
    return enum_EventData::EventAttend;
}
const AttendancePage::Rewards& AttendanceEventCon::Days() const {
    return Game().list_Event_AttendanceEvent;
}
void AttendanceEventCon::RewardResult() {
    ShowReceived();
}
void AttendanceEventCon::Open() {
    OpenLocked(_Image_Lock, "AttendanceEventCon.Open.60.33");
}
void AttendanceEventCon::OpenCashShop(int cashId) {
    Game().OpenCashShopFromContents(cashId);
}

enum_EventData SevenDaysAttendanceEventCon::Kind() const {
    return enum_EventData::SevenDaysAttend;
}
const AttendancePage::Rewards& SevenDaysAttendanceEventCon::Days() const {
    return Game().list_Event_SevenDaysAttendanceEvent;
}
void SevenDaysAttendanceEventCon::RewardResult() {
    ShowReceived();
}
void SevenDaysAttendanceEventCon::Open() {
    OpenLocked(_Image_Lock, "SevenDaysAttendanceEventCon.Open.61.33");
}

// --- Who is new, or has come back

enum_EventData NewOrReturnMemberAttendCon::Kind() const {
    return enum_EventData::NewOrReturnMemberAttend;
}
const AttendancePage::Rewards& NewOrReturnMemberAttendCon::Days() const {
    return Game().dic_event_NewAttend;
}
float NewOrReturnMemberAttendCon::PlaceOf(int day) const {
    return static_cast<float>(day + 1) / static_cast<float>(Rows - _arrOffset);
}
// Whoever has come back takes part by claiming the first day.
bool NewOrReturnMemberAttendCon::IsReached(const AttendanceEvent& event, int day) const {
    return AttendancePage::IsReached(event, day) || (day == 0 && event.Reached == 0);
}
void NewOrReturnMemberAttendCon::RewardResult() {
    if (const auto days = EventPages::Running<AttendanceEvent>(Kind())) days->Reached |= 1;
    ShowReceived();
}
void NewOrReturnMemberAttendCon::Open() {
    const auto event = EventPages::Start(*this, Kind());
    if (!event) return;
    attendType = Game().EventAttendType;
    const int type = ToInt(attendType);
    Text_Title->SetText(Words(TitleKeys[type]));
    Image_Bg->SetSprite(Sprite_Bgs[type]->GetSprite());
    Image_Character->SetSprite(Sprite_Characters[type]->GetSprite());
    Text_Warning->SetText(Words(WarningKeys[type]));
    ShowPeriod(*event, "AttendanceEventCon.Open.60.33");
    _arrOffset = Rows - Days().Count();
    ShowDays();
}
