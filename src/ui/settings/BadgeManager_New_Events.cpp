// Dots of the event window's tabs, and that of the season pass.
#include "ui/settings/BadgeManager_New.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Events.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Both the period of the playing time's timer and the amount added at each tick; the two must stay
// equal or the client's count drifts from real time.
constexpr float Minute = 60;

// Callers take an empty result to mean that the event isn't running, and test it before reading
// any field.
std::shared_ptr<EventData_1> Running(enum_EventData kind) {
    return Game().dic_Event.Get(kind);
}
void RefreshWindow() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}

// A row counts when its iVar3 is covered by the event's iVar2 and it hasn't been used up. With
// iVar2 at 50, a row that needs 30 and was taken 1 of 3 times lights the dot; at 3 of 3 it
// doesn't.
bool CanExchange() {
    const auto event = Running(enum_EventData::Exchange);
    if (!event) return false;
    for (const auto& [index, row] : Game().dic_Event_Exchange)
        if (row->iVar3 <= event->iVar2 && row->iRewardVar1 < row->iRewardVar2) return true;
    return false;
}

// Each of today's bonuses comes with one.
bool IsGiftWaiting() {
    const uint32_t now = Game().GetTImestampNowRealTime();
    // A bonus still counts in the very second in which it ends.
    for (const auto& bonus : Game().list_Event_Buff)
        if (bonus->iVar2 == 0 && bonus->uEndTime >= now) return true;
    return false;
}

bool IsBingoRewardWaiting() {
    const auto& bingo = Game().event_NewYearBingo;
    if (!bingo || bingo->uStartTime == 0) return false;
    // Steps with iVar3 of 0 are left out, since any count would reach them and the dot would stay
    // on.
    for (const auto& [index, step] : Game().dic_Event_NewYearBingoCum)
        if (!step->bReward && step->iVar3 > 0 && bingo->iVar4 >= step->iVar3) return true;
    return false;
}
} // namespace

// Works out the tabs' dots one by one from the current records. The menu's icon is derived from
// Button_Tab, so it has to come after them all.
void BadgeManager_New::CheckTabBadge_Invoke() {
    using enum enum_EventData;
    GameMain& game = Game();
    CheckLoginBadge();
    Button_Tab.Set(TodaysBuff, IsGiftWaiting());
    // A timer that already runs is left alone. Starting it anew at each call would put off the
    // next tick, and calls less than a minute apart would stop the playing time from growing.
    if (!IsDelayed("CheckTime_New_Delay_Update")) CheckDelay_AccessLoginTime();
    CheckTime_New(true);
    CheckFirstDays(false);
    CheckSeasonPassBadge();
    // LevelAttanceCheck can turn this dot on but not off, so it is cleared first; otherwise it
    // would outlive the last reward taken.
    Button_Tab.Set(LevelUp, false);
    LevelAttanceCheck(false);
    Button_Tab.Set(enum_EventData::Exchange, CanExchange());
    const auto draw = Running(Draw);
    Button_Tab.Set(Draw, draw && draw->m_byType == 1);
    Button_Tab.Set(AccumulatePayment, Running(AccumulatePayment) && game._i32_accumulatePayment_CheckBadge == 2);
    const auto payBack = Running(PayBack);
    Button_Tab.Set(PayBack, payBack && payBack->iVar1 > 0);
    if (Running(NpcContribution) && TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Contains(
                                        _TextData_EventInfo::NpcContribution))
        CheckDelay_NpcContribuitonEventTime();
    CheckEvent_SevenDayMission(false);
    for (const auto kind : {EventAttend, SevenDaysAttend}) {
        const auto days = Running(kind);
        // Each bit is a day: set in dwProgressInfo when reached, in dwRewardInfo when taken.
        // Progress 0111 with rewards 0011 leaves 0100, so the dot is on; with rewards 0111 nothing
        // is left.
        Button_Tab.Set(kind, days && (days->dwProgressInfo & ~days->dwRewardInfo) != 0);
    }
    Button_Tab.Set(NewYearBingo, IsBingoRewardWaiting());
    Update_EventMenuBadge();
}

// A single day with 0 is enough; without any days the dot goes off.
void BadgeManager_New::CheckLoginBadge() {
    bool isWaiting = false;
    for (const auto& [day, taken] : Game().dic_event_AttendReward) isWaiting = isWaiting || taken == 0;
    Button_Tab.Set(enum_EventData::LoginCheck, isWaiting);
}

// --- Rewards for playing long enough: the client counts on between the server's news

void BadgeManager_New::CheckTime_New(bool NeedUpdate) {
    // Stays false when the event isn't running, which also puts out a dot left from before. With a
    // progress of 600, a step at 600 is reached and one at 900 isn't.
    bool isWaiting = false;
    if (const auto event = Running(enum_EventData::AccessTime))
        for (const auto& step : Game().list_Event_AccessTime_Reward)
            isWaiting = isWaiting || (step->iVar3 > 0 && // empty ones end the list
                                      step->iVar3 <= static_cast<int64_t>(event->dwProgressInfo) && !step->bReward);
    Button_Tab.Set(enum_EventData::AccessTime, isWaiting);
    if (NeedUpdate) RefreshWindow();
}
// Cancelling first makes the next minute count from this call and keeps one timer at a time.
void BadgeManager_New::CheckDelay_AccessLoginTime() {
    CancelDelayed("CheckTime_New_Delay_Update");
    CheckTime_New(true);
    Repeat("CheckTime_New_Delay_Update", Minute, Minute);
}
void BadgeManager_New::CheckTime_New_Delay_Update() {
    const auto event = Running(enum_EventData::AccessTime);
    if (!event) return;
    // The event is shared with dic_Event, so the new sum is what the next check and the next tick
    // find there. It is an estimate in seconds that grows by 60 per tick.
    event->dwProgressInfo += static_cast<uint32_t>(Minute);
    CheckTime_New(true);
}

// --- Rewards of levels and of the first week

void BadgeManager_New::LevelAttanceCheck(bool bMenuCheck) {
    const auto event = Running(enum_EventData::LevelUp);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // An iVar1 of 2 rules the event out, and without the own character there is no level to
    // compare. Nothing is switched off here; whoever needs that must clear the tab first.
    if (event && event->iVar1 != 2 && own)
        for (const auto& [index, step] : Game().dic_Event_Level)
            if (step->iVar3 <= own->level && !step->bReward && step->uEUnique != 0)
                Button_Tab.Set(enum_EventData::LevelUp, true);
    // CheckTabBadge_Invoke passes false, because it updates the menu itself once all tabs are
    // done.
    if (bMenuCheck) Update_EventMenuBadge();
}

// A check that still waits is dropped in both cases. Several delayed calls within two seconds thus
// end in one check, and an immediate one isn't repeated later.
void BadgeManager_New::CheckEvent_SevenDayMission(bool NeedInvoke) {
    CancelDelayed("CheckEvent_SevenDayMission_Invoke");
    if (NeedInvoke)
        After("CheckEvent_SevenDayMission_Invoke", 2);
    else
        CheckEvent_SevenDayMission_Invoke();
}
void BadgeManager_New::CheckEvent_SevenDayMission_Invoke() {
    bool isWaiting = false;
    for (const auto& [index, mission] : Game().dic_Event_SevenDayMission)
        isWaiting = isWaiting || (mission->iVar4 >= mission->iVar3 && !mission->bReward);
    Button_Tab.Set(enum_EventData::SevenDayMission, isWaiting);
}

// --- What shows them

void BadgeManager_New::Update_EventMenuBadge() {
    // The menu's icon is on as long as one tab is, so a single tab going off doesn't put it out
    // while another still waits.
    bool isAny = false;
    for (const auto& [tab, isOn] : Button_Tab) isAny = isAny || isOn;
    OnOffMeNuIcon(enum_MenuIcon_New::Event, isAny);
    RefreshWindow();
}

// The season pass has a dot of its own outside Button_Tab. One category that needs a badge lights
// it.
void BadgeManager_New::CheckSeasonPassBadge() {
    bool isAny = false;
    for (const auto& [category, pass] : TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass)
        isAny = isAny || pass->bNeedBadge;
    CheckEvent_SeasonPassBadge(isAny);
}
void BadgeManager_New::CheckEvent_SeasonPassBadge(bool bNeedBadge) {
    ShowPart(_obj_Badge_SeasonPass, bNeedBadge);
    CheckMenuIcon();
}
