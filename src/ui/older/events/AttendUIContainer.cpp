/*
 * Asks the server about today's attendance and builds two lists of days from the answer, one for
 * single days and one for days in a row. Open hides the lists and sends the request;
 * ServerCheckResult shows them again and notes the day in checkedOn, which Step compares with the
 * clock to start over on a new day. Rows are kept and refilled at each answer. A row plays its own
 * stamp through delayed calls and hands a press to the window, which looks up the reward and
 * explains it beside the row.
 */
#include "ui/older/events/AttendUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/template/Templates.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Events.h"
#include "protocol/Limits.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/framework/StampedReward.h"
#include "ui/framework/UICon.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(ListItem_Attend, Component, FIELDS(ItemIcon, Text_Day, Image_AttendBg, EFF_Stamp),
          ACTIONS(ClickInfo, EffStart, EffEnd))
COMPONENT(AttendUIContainer, Component,
          FIELDS(Text_EventPeriod, Text_Continuous, Text_SimpleExplain, Text_TodayAttend, SimpleExplain,
                 GridLayoutGroup_Attend, GridLayoutGroup_Continuous, AttendScrollRect),
          ACTIONS(Open, ChangeDay, Close, OnText_TodayAttend, SimpleExplainOff))

using Reward = _TextData_AttendInfo::Reward;

// The item of that day; null when it brings something else, or when the tables lack it.
static const OlderItems::Row* RewardItem(const _TextData_AttendInfo& info) {
    // The list of item numbers is consulted only for rewards of the item kind; money rewards give
    // null without a lookup.
    return Reward{info.iAttend_RewardType} == Reward::Item ? OlderItems::ForOwnClass(info.list_RewardItemIDX) : nullptr;
}

// --- A day

void ListItem_Attend::ClickInfo() {
    const auto root = Game().PlayUIManager_;
    // The row passes itself on, because the window finds the reward by its AttendIDX and places
    // the explanation next to it.
    if (root && root->AttendUIContainer_) root->AttendUIContainer_->ClickAttendItem(this);
}
void ListItem_Attend::StampEffect(bool bEff) {
    // Rows are reused, so a delayed EffStart or EffEnd from an earlier answer could otherwise
    // stamp or mark a row that no longer stands for today.
    CancelAllDelayed();
    ShowPart(EFF_Stamp, false);
    if (bEff) After("EffStart", StampedReward::ComesDown);
}
void ListItem_Attend::EffStart() {
    ShowPart(EFF_Stamp, true);
    After("EffEnd", 1);
}
// Today's mark first appears here, since SetListItem leaves it hidden on a row that is about to be
// stamped.
void ListItem_Attend::EffEnd() {
    ShowPart(EFF_Stamp, false);
    ShowPart(Image_AttendBg, true);
}

// --- The window

bool AttendUIContainer::bAttendServerCheck() const {
    // An empty checkedOn equals no day, so this is false before the first answer and while a new
    // one is awaited.
    return checkedOn == Limits::DayAt(Game().GetTImestampNowRealTime());
}
void AttendUIContainer::Open() {
    SimpleExplainOff();
    // If today has been answered, the text shows at once and the lists stay as they were filled.
    // Otherwise it is hidden until OnText_TodayAttend runs after the answer.
    ShowPart(Text_TodayAttend, bAttendServerCheck());
    if (bAttendServerCheck()) return;
    ShowPart(GridLayoutGroup_Attend, false);
    ShowPart(GridLayoutGroup_Continuous, false);
    // Forgetting the old day keeps Step quiet until the answer arrives. If it stayed, it would
    // differ from today at every step and each step would send another request.
    checkedOn.reset();
    Game().networkMain->AttendCheck();
}
void AttendUIContainer::Step() {
    // Acts only on a day that was noted and has since passed; with nothing noted there is either
    // no request yet or one under way.
    if (checkedOn && !bAttendServerCheck()) ChangeDay();
}
void AttendUIContainer::ChangeDay() {
    Open();
}
void AttendUIContainer::Close() {
    UICon::GoOutOfView(Object());
}
void AttendUIContainer::OnText_TodayAttend() {
    ShowPart(Text_TodayAttend, true);
}

// Adds at most one row per call, so places must be asked for in order from 0. A place below the
// count reuses the row that stands there.
static ListItem_Attend& RowAt(List<Ref<ListItem_Attend>>& rows, int place, const Ref<SceneObject>& grid) {
    if (place == rows.Count()) rows.Add(Templates::Make<ListItem_Attend>("ListItem_Attend", grid));
    return *rows[place];
}

void AttendUIContainer::ServerCheckResult(const SP_Attend& answer) {
    constexpr int LastDayInView = 20;
    // Relies on the order of the result values: whatever lies above Earlier ends here. checkedOn
    // then stays empty, so the next Open asks again.
    if (answer.m_iResult > SP_Attend::Earlier) return Close(); // the event doesn't run
    if (const auto badges = OlderBadges()) badges->AttendCheck();
    checkedOn = Limits::DayAt(Game().GetTImestampNowRealTime());
    After("OnText_TodayAttend", 2);
    ShowPart(GridLayoutGroup_Attend, true);
    ShowPart(GridLayoutGroup_Continuous, true);
    const TextData_AttendInfo& table = TextDataHolder::GetTextData_AttendInfo();
    Text_EventPeriod->SetText(Words("AttendUIContainer.ServerCheckResult.75.33") +
                              EventPages::Period(table.uTimestemp_Start, table.uTimestemp_End) +
                              (table.iRepeat == 1 ? Words("AttendUIContainer.ServerCheckResult.77.38") : ""));
    Text_Continuous->SetText(Words("AttendUIContainer.ServerCheckResult.78.32") +
                             DaysInRowText(answer.m_iAttend_Continuous) +
                             Words("AttendUIContainer.ServerCheckResult.78.77"));
    // Rows from an earlier answer are all hidden first; SetListItem turns on again just those that
    // the table still fills.
    for (const auto& row : ListItem_Attend) ShowPart(row, false);
    for (const auto& row : ListItem_Attend_C) ShowPart(row, false);
    int days = 0, daysInARow = 0;
    // Each list counts its own places. A single day, a day in a row and another single day take
    // places 0, 0 and 1, the middle one in the second list.
    for (const auto& [index, info] : table.m_dicTextData_AttendInfo)
        if (info->IsInARow())
            SetListItem(*info, RowAt(ListItem_Attend_C, daysInARow++, GridLayoutGroup_Continuous), answer);
        else
            SetListItem(*info, RowAt(ListItem_Attend, days++, GridLayoutGroup_Attend), answer);
    // Day 20 leaves the scroll position alone; day 21 is the first to move it.
    if (answer.m_iAttend > LastDayInView) AttendScrollRect->SetVerticalPosition(0);
}

void AttendUIContainer::SetListItem(const _TextData_AttendInfo& info, ::ListItem_Attend& listItem,
                                    const SP_Attend& answer) {
    listItem.Object().SetActive(true);
    listItem.AttendIDX = info.iAttend_Index;
    const bool isInARow = info.IsInARow();
    listItem.Text_Day->SetText(isInARow
                                   ? DaysInRowText(info.iAttend_Day) + Words("AttendUIContainer.SetListItem.152.68")
                                   : std::to_string(info.iAttend_Day));
    // The last day that has brought a reward. Of days in a row only some do, so today needn't be one of them.
    const int last = isInARow ? answer.m_iAttend_Continuous_Reward : answer.m_iAttend;
    // Example for days in a row: after 4 days, with the last reward on day 3, 4 differs from 3 and
    // nothing is stamped. When day 5 brings a reward, both numbers are 5 and that row gets the
    // stamp.
    const bool hasBroughtToday =
        answer.m_iResult == SP_Attend::JustNow && (!isInARow || answer.m_iAttend_Continuous == last);
    const bool isToday = hasBroughtToday && info.iAttend_Day == last;
    listItem.StampEffect(isToday);
    // Past days carry the mark at once, while today's waits for its stamp. If day 5 has just been
    // attended, days 1 to 4 are marked, day 5 is stamped and day 6 stays plain. When the answer is
    // Earlier, day 5 is marked directly.
    ShowPart(listItem.Image_AttendBg, last >= info.iAttend_Day && !isToday);

    // The day and its marks are already set by now, so a row without an icon still shows them.
    if (!listItem.ItemIcon) return;
    const Reward kind{info.iAttend_RewardType};
    if (kind == Reward::Diamonds || kind == Reward::Coins)
        listItem.ItemIcon->SetMoney(kind == Reward::Diamonds ? CostType::Dia : CostType::Coin, info.iAttend_Var,
                                    MoneyDigits::All);
    else if (const auto* item = RewardItem(info))
        listItem.ItemIcon->SetItemIcon(item->iItem_Index, info.iAttend_Var, false);
}

// --- What a day brings

void AttendUIContainer::SimpleExplainOff() {
    ShowPart(SimpleExplain, false);
}
void AttendUIContainer::ClickAttendItem(const Ref<::ListItem_Attend>& listItem) {
    // A row number that the table lacks starts nothing.
    if (const auto* info = TextDataHolder::GetTextData_AttendInfo().m_dicTextData_AttendInfo.Get(listItem->AttendIDX))
        Start(explaining, _SimpleExplainOpen(info, &listItem->Object()));
}
static std::string RewardText(const OlderItems::Row& item, int countOrStep) {
    // The same number means different things: 3 is the step of a piece of equipment but three
    // pieces of any other item.
    return item.IsEquipment() ? item.GetName(false, countOrStep) : PiecesText(item.GetName(), countOrStep);
}
Routine AttendUIContainer::_SimpleExplainOpen(const _TextData_AttendInfo* info, Ref<SceneObject> row) {
    co_await NextFrame(); // this press also closes the explanation, so it must open after the press
    const Reward kind{info->iAttend_RewardType};
    const OlderItems::Row* item = RewardItem(*info);
    // Only an item can be unknown, when its row isn't found. The explanation then stays hidden
    // instead of opening with the text of an earlier press.
    const bool isKnown = kind != Reward::Item || item;
    ShowPart(SimpleExplain, isKnown);
    if (!isKnown) co_return;
    PaintInGrade(Text_SimpleExplain, item);
    if (kind == Reward::Diamonds)
        Text_SimpleExplain->SetText(Words("AttendUIContainer._SimpleExplainOpen.219.39") +
                                    MoneyText(info->iAttend_Var, enum_CostType::Gold));
    if (kind == Reward::Coins)
        Text_SimpleExplain->SetText(Words("AttendUIContainer._SimpleExplainOpen.223.39") +
                                    MoneyText(info->iAttend_Var, enum_CostType::Coin));
    if (item) Text_SimpleExplain->SetText(RewardText(*item, info->iAttend_Var));
    SimpleNamingCon::StandBeside(*SimpleExplain, *row);
}
