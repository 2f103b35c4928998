/*
 * Shows a day's timetable of visiting NPCs as tabs, with a row for each NPC of the chosen time.
 * Open reads the times into List_TimeKeys, which Renew and ClickTimeTab then use, so it has to
 * come first. An index means the same time in List_TimeKeys, in List_TimeTabs and in a click. What
 * is over, present or still to come is worked out from the server time at each call and not
 * stored.
 */
#include "ui/events/NpcSummonEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "tables/events/EventTables.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/events/EventPages.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/dialogs/AskedPrice.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/maps/WarpQuestion.h"

COMPONENT(ListItem_NpcSummonEvent, Component, FIELDS(Text_NpcName, Text_Level, Image_NpcPortrait),
          ACTIONS(ClickDropButton, ClickWarpButton))
COMPONENT(NpcSummonEventCon, Component,
          FIELDS(Text_Title, Text_Period, Text_Now, List_TimeTabs, List_NpcSummonEventItems, TimeTabSelect,
                 AfterTimeTabColor, BeforeTimeTabColor, delayMinute),
          ACTIONS(ClickTimeTab))

namespace {
using Limits::DayBegins;

using Time = NpcSummonEventCon::Time;

// The timetable of a day goes on until DayBegins of the next day: it calls two in the morning 26 o'clock.
int HourOfTimetable(const Time& time) {
    return time.Hour < DayBegins ? time.Hour + 24 : time.Hour;
}
List<Time> TimesInOrder() {
    // The table's keys are minutes since midnight: 1230 becomes 20:30.
    List<Time> times;
    for (const auto& [minute, npcs] : TextDataHolder::GetTextData_NpcSummonEventInfo().TimeSummonDict)
        times.Add({minute / 60, minute % 60});
    // By its plain hour, two in the morning would come before 20 o'clock; as 26 it comes after.
    // ShowTimes needs this order to find the next visit.
    times.Sort([](const Time& a, const Time& b) { return HourOfTimetable(a) < HourOfTimetable(b); });
    return times;
}
// When that time comes in the current timetable, as server time.
uint32_t MomentOf(const Time& time, uint32_t now) {
    constexpr uint32_t Hour = 3600;
    // Going back by DayBegins hours keeps the early morning on the date on which its timetable
    // began. At one in the morning, 20 o'clock is thus the evening just past, and 26 o'clock is an
    // hour away.
    return Limits::MomentOn(now - DayBegins * Hour, HourOfTimetable(time), time.Minute);
}

// The parent of a tab's label is the tab itself, which MakeTabs clones for further tabs.
Ref<SceneObject> TabOf(const Ref<Text>& label) {
    return label->Object().Parent();
}
void MakeTabs(NpcSummonEventCon& page, int count) {
    // Tabs are added but not removed, and the page needs at least one from the start to clone.
    // ShowTabs hides those left over.
    while (page.List_TimeTabs.Count() < count) {
        const Ref<SceneObject> tab = UIManager::CloneTab(TabOf(page.List_TimeTabs.First()));
        const int place = page.List_TimeTabs.Count();
        Handlers<>& click = tab->GetComponent<Button>()->OnClick;
        // The clone must report its own place alone, so whatever handlers it has are dropped
        // first.
        click.Clear();
        click.Add([self = Ref<NpcSummonEventCon>(&page), place] { self->ClickTimeTab(place); });
        page.List_TimeTabs.Add(tab->GetComponentInChildren<Text>(true));
    }
}
} // namespace

void NpcSummonEventCon::Open() {
    const auto* event =
        TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Get(_TextData_EventInfo::NPCSummonEvent);
    if (!event) return Log::Error("EventInfo {} not found", _TextData_EventInfo::NPCSummonEvent);
    Text_Title->SetText(event->str_EventName);
    Text_Period->SetText(Words("YutnoriManager.Open.63.34") +
                         EventPages::Period(event->uiStart_Time, event->uiEnd_Time));

    List_TimeKeys = TimesInOrder();
    const int next = ShowTimes();
    Object().SetActive(true);
    // ClickTimeTab copies the position of a tab for the mark, so the layout has to be brought up
    // to date before it, after tabs were added or hidden.
    TimeTabSelect->Object().Parent()->GetComponent<RectTransform>()->RebuildNow();
    ShowPart(TimeTabSelect, !List_TimeKeys.Empty());
    ClickTimeTab(next);
}
void NpcSummonEventCon::Renew() {
    ShowTimes();
    // The result of ShowTimes is not used here, so the player stays on his tab even when another
    // visit is next.
    ClickTimeTab(chosenTime);
}
int NpcSummonEventCon::ShowTimes() {
    const uint32_t now = Game().GetTImestampNowRealTime();
    ShowTabs(now);
    // Stays empty if every time is over or there are none.
    Text_Now->SetText("");
    for (int i = 0; i < List_TimeKeys.Count(); ++i)
        if (!IsOver(List_TimeKeys[i], now)) {
            TellNext(List_TimeKeys[i], now);
            return i;
        }
    // This is -1 for an empty timetable, which ClickTimeTab takes as no tab and answers with no
    // NPCs.
    return List_TimeKeys.Count() - 1; // all NPCs of the day have left
}

uint32_t NpcSummonEventCon::LeavesAt(const Time& time, uint32_t now) const {
    constexpr uint32_t Minute = 60;
    return MomentOf(time, now) + static_cast<uint32_t>(delayMinute) * Minute;
}
bool NpcSummonEventCon::IsOver(const Time& time, uint32_t now) const {
    // The moment of leaving already counts as over: a visit at 20:00 with a stay of 30 minutes is
    // on at 20:29 and over at 20:30.
    return LeavesAt(time, now) <= now;
}

void NpcSummonEventCon::ShowTabs(uint32_t now) {
    MakeTabs(*this, List_TimeKeys.Count());
    for (int i = 0; i < List_TimeKeys.Count(); ++i) {
        const Time& time = List_TimeKeys[i];
        ShowPart(TabOf(List_TimeTabs[i]), true);
        List_TimeTabs[i]->SetText(TimeOfDayText(MomentOf(time, now)));
        List_TimeTabs[i]->SetColor(IsOver(time, now) ? AfterTimeTabColor : BeforeTimeTabColor);
    }
    for (int i = List_TimeKeys.Count(); i < List_TimeTabs.Count(); ++i) ShowPart(TabOf(List_TimeTabs[i]), false);
}

void NpcSummonEventCon::TellNext(const Time& next, uint32_t now) {
    const uint32_t comes = MomentOf(next, now);
    // ShowTimes passes a time that is not over, so one that has come is still going on. For 20:00
    // with a stay of 30 minutes, 20:10 tells of 20:30 as the end, and 19:00 tells of 20:00 as the
    // beginning.
    const bool isThere = comes <= now;
    Text_Now->SetText(GameMain::GetTranslationFile(isThere ? "UI.EVENT.VISIT.NOW" : "UI.EVENT.VISIT.NEXT", "<TIME>",
                                                   TimeOfDayText(isThere ? LeavesAt(next, now) : comes)));
}

void NpcSummonEventCon::ClickTimeTab(int index) {
    // Kept even if there is no such tab, so that Renew repeats the same choice.
    chosenTime = index;
    List<_TextData_NpcSummonEventInfo*> npcs;
    std::string when;
    if (List_TimeKeys.Has(index)) {
        const Time& time = List_TimeKeys[index];
        const uint32_t now = Game().GetTImestampNowRealTime();
        // Filled both before the visit and after it, with the time of its beginning; it stays
        // empty during the visit.
        if (now < MomentOf(time, now) || IsOver(time, now))
            when = GameMain::GetTranslationFile("UI.EVENT.VISIT.AWAY", "<TIME>", TimeOfDayText(MomentOf(time, now)));
        TimeTabSelect->Object().SetPosition(TabOf(List_TimeTabs[index])->Position());
        // Turns the time back into the table's key, 20:30 into 1230. This takes the plain hour,
        // not the one counted past 24.
        npcs = TextDataHolder::GetTextData_NpcSummonEventInfo().TimeSummonDict.Get(time.Hour * 60 + time.Minute);
    }
    ShowRows(List_NpcSummonEventItems, npcs.Count(),
             [&](int i, ListItem_NpcSummonEvent& row) { row.SetInfo(*npcs[i], when); });
}

// --- An NPC

void ListItem_NpcSummonEvent::SetInfo(const _TextData_NpcSummonEventInfo& info, const std::string& whenHere) {
    // The row keeps a pointer to the table's entry, which must outlive it. ClickDropButton uses it
    // without a check, so SetInfo has to come before any press.
    _summonInfo = &info;
    when = whenHere;
    _warpInfo = TextDataHolder::GetTextData_WarpInfo().Find(info.iWarpInfo);
    Text_NpcName->SetText(info.NpcName);
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(info.iNpcIndex);
    // An NPC missing from the table gets an empty level. A row may also lack this label, hence the
    // check before its colour is set.
    WriteText(Text_Level, npc ? LevelOfMonsterText(npc->iNPC_Level) : "");
    if (Text_Level) TextColours::SetTextColor(enum_TextColor::White, Text_Level);
    ShowNpcPicture(Image_NpcPortrait, info.iNpcIndex, AtlasType::BundleDogam, info.NpcPortrait);
}
void ListItem_NpcSummonEvent::ClickDropButton() {
    UIManager::instance->Confirm_DropItem(_summonInfo->iDropList);
}
void ListItem_NpcSummonEvent::ClickWarpButton() {
    // Without an entry for the way there, a press does nothing.
    if (!_warpInfo) return;
    AskedPrice price = WarpQuestion::PriceInCoins(*_warpInfo);
    price.Explanation = when;
    WarpQuestion::AskInCoins(*_warpInfo, price);
}
