/*
 * Fills the page with one row per reward step, keeps the played time and the rows' states current,
 * and claims rewards. Open builds the rows from the server's list and starts a check that repeats
 * each minute. A press goes from the row through the open event window to the page, which sends
 * the claim and remembers the row in tempListItem; RewardResult later redraws that row. A row
 * finds its step again through iStep, so the list is looked up afresh each time.
 */
#include "ui/events/AccessTimeCon.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_AccessTime_Step, StampedReward,
          FIELDS(ItemIcon_New, Text_Complete, Text_Time, Text_Reward, Button_Type1_Reward, Img_Bg, Img_BgTitle,
                 Button_Try),
          ACTIONS(ClickReward))
COMPONENT(AccessTimeCon, Component, FIELDS(Text_SumTimeExplain, ScrollRect_Progress, ListItem_AccessTime_Step),
          ACTIONS(AccessTimeCheck))

using Kind = enum_EventData;

static constexpr int Minute = 60; // seconds

// --- A step

void ListItem_AccessTime_Step::ClickReward() {
    // A press at 10 s blocks further ones until 10.5 s with the default fRefreshTime. The wait
    // starts even if the press claims nothing.
    const auto now = static_cast<float>(Clock::GameTime());
    if (fCool > now) return ToastWords("UI.EVENT.ACCESSTIME.RECEIVECOOL");
    fCool = now + fRefreshTime;
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event)) window->accessTimeCon()->ClickReward(this);
}
void ListItem_AccessTime_Step::SetLastItem(bool isLast) {
    if (!Img_Bg || !Img_BgTitle) return;
    const std::string slot = isLast ? "UI_AccessTimeCon_slot_2" : "UI_AccessTimeCon_slot_1";
    Img_Bg->SetSprite(UIManager::instance->GetSprite(slot, AtlasType::BundleUIAtlas));
    Img_BgTitle->SetSprite(UIManager::instance->GetSprite(slot + "_box", AtlasType::BundleUIAtlas));
}

// --- The page

// Null if the server's latest list has fewer steps than the page shows.
static std::shared_ptr<EventData_2> StepOf(const ListItem_AccessTime_Step& row) {
    const auto& steps = Game().list_Event_AccessTime_Reward;
    return steps.Has(row.iStep) ? steps[row.iStep] : nullptr;
}
// False as well when the event isn't running, so nothing can be claimed then.
static bool IsWaiting(const EventData_2& step) {
    const auto played = EventPages::Running<PlayedTimeEvent>(Kind::AccessTime);
    return played && played->IsWaiting(step);
}
// Whole minutes are shown, rounded down: 359 seconds appear as 5. Without a running event the time
// is 0.
void AccessTimeCon::ShowTime() {
    const auto played = EventPages::Running<PlayedTimeEvent>(Kind::AccessTime);
    SumAccessTime_Sec = played ? played->Seconds : 0;
    Text_SumTimeExplain->SetText(
        Words("UI.EVENT.AccessTimeCon.TodayAccessTime") + std::to_string(SumAccessTime_Sec / Minute) +
        GameMain::GetTranslationFile("UI.EVENT.Minute5Reset", "<RESET_TIME>", DayBeginsText()));
}

// Shows whether the reward waits, is still to come, or was taken.
static void ShowState(const ListItem_AccessTime_Step& row, const EventData_2& step) {
    const auto played = EventPages::Running<PlayedTimeEvent>(Kind::AccessTime);
    const bool isTaken = played && played->IsReached(step) && step.bReward; // on a new day, all are still to come
    const EventPages::RewardIs state = EventPages::StateOf(IsWaiting(step), isTaken);
    EventPages::ShowClaim(row.Button_Type1_Reward, row.Text_Complete, state);
    EventPages::ShowClaim(row.Button_Try->GetComponent<Image>(), nullptr, state);
}

void AccessTimeCon::Open() {
    if (!EventPages::Start(*this, Kind::AccessTime)) return;
    ShowTime();
    // Rows are kept between openings, so all are hidden first; otherwise those beyond a shorter
    // new list would stay visible.
    for (const auto& row : ListItem_AccessTime_Step) ShowPart(row, false);
    const auto& steps = Game().list_Event_AccessTime_Reward;
    // Needs of 300, 600 and 0 give a count of 2, and row 1 gets the look of the last row. Has is
    // asked first, so a list without such an end stops at its own end.
    int count = 0; // the server's list ends with a step that needs no time
    while (steps.Has(count) && steps[count]->Needs() != 0) ++count;
    for (int i = 0; i < count; ++i) {
        SetListItem(i, steps[i]);
        const auto& row = ListItem_AccessTime_Step[i];
        row->SetLastItem(i == count - 1);
        ShowPart(row->Obj_Completed, steps[i]->bReward);
        ShowPart(row->Obj_Filter, steps[i]->bReward);
    }
    Repeat("AccessTimeCheck", 0, Minute);
}

// The member list has the same name as the row class and hides it, hence the leading :: on the
// type.
void AccessTimeCon::SetListItem(int arr, const std::shared_ptr<EventData_2>& _data) {
    UIManager::CheckAndCreateTab(ListItem_AccessTime_Step, arr);
    ::ListItem_AccessTime_Step& row = *ListItem_AccessTime_Step[arr];
    row.iStep = arr;
    row.Object().SetActive(true);
    row.Text_Time->SetText(MinutesText(_data->Needs()));
    ShowState(row, *_data);
    // The row was switched on above and goes again if its reward can't be shown.
    if (!EventPages::ShowReward(row.ItemIcon_New, *_data, row.Text_Reward)) row.Object().SetActive(false);
}

void AccessTimeCon::AccessTimeCheck() {
    ShowTime();
    // Just the state is renewed, not the reward or the time needed. A row whose step has left the
    // list keeps its look.
    for (const auto& row : ListItem_AccessTime_Step)
        if (const auto step = StepOf(*row)) ShowState(*row, *step);
}

void AccessTimeCon::ClickReward(const Ref<::ListItem_AccessTime_Step>& listItem) {
    const auto step = StepOf(*listItem);
    // Tested again at the press, because the row's look can be up to a minute old.
    if (!step || !IsWaiting(*step)) return;
    const bool isSent = EventPages::Claim(EventClaim::PlayedTime, listItem->iStep, Kind::AccessTime);
    // Set only when the claim went out, so a press that sends nothing leaves the row of an earlier
    // claim in place for RewardResult.
    if (isSent) tempListItem = listItem;
}
// Without a remembered row or its step there is nothing to stamp. SetListItem then reads the step
// again, so the row shows what the list says now.
void AccessTimeCon::RewardResult() {
    const auto step = tempListItem ? StepOf(*tempListItem) : nullptr;
    if (!step) return;
    tempListItem->StampEffect(true);
    SetListItem(tempListItem->iStep, step);
}
