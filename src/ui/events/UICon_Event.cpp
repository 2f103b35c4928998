/*
 * Drives a window in which each kind of event has a tab and a page that is created when it is
 * first needed. Opening the window asks the server for the list of events; ReceiveEventList then
 * shows the tabs and opens the first page, reopens the current one on a new day, or lets it follow
 * the news. What differs between the pages stands in one table, PageOf, and the window calls those
 * of its functions that are set. currentEvent names the shown page and is also the key to that
 * table, so it must be set before a page is opened. MustStay blocks closing and changing tabs
 * while a page waits.
 */
#include "ui/events/UICon_Event.h"

#include "engine/Assets.h"
#include "engine/ClassInfo.h"
#include "engine/ContentPack.h"
#include "engine/FrameTimes.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "tables/events/EventTables.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/AccumulatePaymentCon.h"
#include "ui/events/AttendanceClaims.h"
#include "ui/events/AttendancePage.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/BingoEventCon.h"
#include "ui/events/CommonUseListCon.h"
#include "ui/events/DrawEventCon.h"
#include "ui/events/EventDots.h"
#include "ui/events/EventPages.h"
#include "ui/events/ExchangeEventCon.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/events/LoginCheckCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/NpcSummonEventCon.h"
#include "ui/events/PayBackEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/SevenDayMissionCon.h"
#include "ui/events/YutnoriManager.h"
#include "ui/events/YutnoriRewardCon.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(UICon_Event, UICon,
          FIELDS(SubTab, MainCon, Button_Explain, InnerTab, Img_SubTabSelected, Badge_InnerTab, Text_InnerTab,
                 _Image_Dropdown, AttendTab, AttendLine, _Img_AttendTab_Activelist),
          ACTIONS(ClickSubTab, ClickExplain, OpenOlderEvents))

static const bool eventHasDots[] = {
    WindowKinds::RefreshesWith<UICon_Event>(Refresh::Badges, enum_UICon::UICon_Event,
                                            [](UICon_Event& window) { window.UpdateBadge(); }),
    WindowKinds::RefreshesWith<UICon_Event>(Refresh::Level, enum_UICon::UICon_Event,
                                            [](UICon_Event& window) {
                                                // Has an effect only while the level page is shown,
                                                // whereas the dots are updated whichever page is
                                                // open.
                                                window.FollowOn(enum_EventData::LevelUp);
                                                window.UpdateBadge();
                                            }),
};
static const bool eventsHaveCome = News::Hears(Refresh::Events, [] { // also while power-saving mode hides the window
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event)) window->ReceiveEventList();
});

using Kind = enum_EventData;

namespace {
// What the window does with the page of one kind of event.
struct EventPage {
    using Act = void (*)(UICon_Event& window);
    // Called while the player uses the page: when the list of events comes, each minute, and by FollowOn.
    Act Follow = nullptr;
    // Null also hides that button, as InnerEventOpen shows it only for pages that set this.
    Act Explain = nullptr; // tells how the event goes; the window has a button for it
    // Null counts as no. The functions given for it accept a page that doesn't exist yet.
    bool (*HoldsPlayer)(const UICon_Event& window) = nullptr; // whether the player can't leave the page now
    bool (*IsInGame)(const UICon_Event& window) = nullptr; // whether he plays, so that a new day doesn't interrupt him
    Act Open = nullptr; // called when the player chooses the tab, and when a new day begins; PageOn fills it in
};
// The page that the window shows. Page: its class.
template <typename Page>
Ref<Page> ShownPage(const UICon_Event& window) {
    // The kind comes from currentEvent and only the class from the caller, so call this only while
    // a page of that class is the current one. Gives null if the page hasn't been created.
    return window.FindEventCon(EventPanel<Page>{window.currentEvent});
}
template <typename Page>
void OpenPage(UICon_Event& window) {
    // Unlike ShownPage, this creates a missing page, so it can be the first call on a page.
    // RenewPage and ExplainPage don't check for null and rely on this having run before.
    window.GetEventCon(EventPanel<Page>{window.currentEvent})->Open();
}
template <>
void OpenPage<LevelAttainCon>(UICon_Event& window) {
    // The level page is opened and refreshed by this call instead of Open, so the general OpenPage
    // doesn't fit it. levelAttainCon() creates the page if needed.
    window.levelAttainCon()->SetLevelUp(false);
}
template <typename Page>
void RenewPage(UICon_Event& window) {
    ShownPage<Page>(window)->Renew();
}
template <typename Page>
void ExplainPage(UICon_Event& window) {
    ShownPage<Page>(window)->ClickExplainButton();
}
template <typename Page>
std::pair<const Kind, EventPage> PageOn(EventPanel<Page> panel, EventPage page = {}) {
    // The class comes from the panel, so an entry can't join a kind to the Open of another class.
    // Being set last, it replaces any Open that the entry gives.
    page.Open = OpenPage<Page>;
    return {panel.Kind, page};
}
const EventPage& PageOf(Kind kind) {
    using Window = UICon_Event&;
    using Shown = const UICon_Event&;
    // Built at the first call and kept from then on, so the references that PageOf returns stay
    // valid. Each kind may have one entry; the map would drop a second one.
    static const std::map<Kind, EventPage> pages{
        PageOn(_loginCheckCon, {.Follow = OpenPage<LoginCheckCon>}), // as a new day may have begun
        PageOn(_sevenDayMissionCon, {.Follow = RenewPage<SevenDayMissionCon>}),
        PageOn(_bingoEventCon, {.Follow = RenewPage<BingoEventCon>}),
        PageOn(_accumulatePaymentCon),
        PageOn(_accessTimeCon),
        PageOn(_levelAttainCon, {.Follow = OpenPage<LevelAttainCon>}),
        PageOn(_exchangeEventCon, {.Follow =
                                       [](Window window) {
                                           const auto page = ShownPage<ExchangeEventCon>(window);
                                           // News that comes during an exchange is skipped, not
                                           // kept for later, so the page isn't reopened under the
                                           // pending request.
                                           if (!page->isRequestPending) page->Open();
                                       },
                                   .Explain = ExplainPage<ExchangeEventCon>,
                                   .HoldsPlayer =
                                       [](Shown window) {
                                           const auto page = ShownPage<ExchangeEventCon>(window);
                                           // The same flag that stops Follow from reopening the
                                           // page also keeps the player on it until the exchange
                                           // is over.
                                           return page && page->isRequestPending;
                                       }}),
        PageOn(_drawEventCon, {.Follow = [](Window window) { ShownPage<DrawEventCon>(window)->UpadateUI(); },
                               .Explain = ExplainPage<DrawEventCon>}),
        PageOn(_commonUseListCon, {.Follow = OpenPage<CommonUseListCon>}),
        PageOn(_yutnoriManager,
               {.Follow = [](Window window) { ShownPage<YutnoriManager>(window)->EventProgressResult(); },
                .IsInGame = [](Shown window) { return ShownPage<YutnoriManager>(window)->MovingCheck(); }}),
        PageOn(_npcSummonEventCon, {.Follow = RenewPage<NpcSummonEventCon>}),
        PageOn(
            _RockPaperScissorsEventCon,
            {.Explain = ExplainPage<BettingEventCon>,
             .IsInGame = [](Shown window) { return IsShown(ShownPage<BettingEventCon>(window)->objEventFrame_Game); }}),
        PageOn(_RouletteEventCon, {.Follow =
                                       [](Window window) {
                                           const auto page = ShownPage<RouletteEventCon>(window);
                                           // The number of tries stays as it is while the roulette
                                           // is in any other state; the next news after that
                                           // brings it up to date.
                                           if (page->m_eProcessState == eProcessState::Idle)
                                               page->UpdateTextRemainTryItem();
                                       },
                                   .Explain = ExplainPage<RouletteEventCon>,
                                   .HoldsPlayer =
                                       [](Shown window) {
                                           const auto page = ShownPage<RouletteEventCon>(window);
                                           // Tests for Idle and not for single states, so a state
                                           // added later holds the player too.
                                           return page && page->m_eProcessState != eProcessState::Idle;
                                       }}),
        PageOn(_NpcContributionEventCon, {.Follow = RenewPage<NpcContributionEventCon>}),
        PageOn(_PayBackEventCon, {.Follow = OpenPage<PayBackEventCon>}),
    };
    // One entry serves all attendances, since their pages share AttendancePage. It doesn't go
    // through PageOn and so names its Open itself. The other entry, none, has only null functions:
    // it answers for Max and for kinds without a page, so callers test the function they want and
    // not the entry.
    static const EventPage attendance{.Follow = RenewPage<AttendancePage>, .Open = OpenPage<AttendancePage>}, none;
    // Asked before the map, so an entry there for an attendance would have no effect.
    if (AttendanceClaims::IsAttendance(kind)) return attendance;
    const auto found = pages.find(kind);
    return found == pages.end() ? none : found->second;
}
} // namespace

UICon_Event::UICon_Event() : currentEvent(Kind::Max) {
    // One slot for each number below Max. Max itself is no valid index, so code that uses
    // currentEvent as an index must rule it out first.
    InnerEventCon = List<Ref<SceneObject>>::Sized(ToInt(Kind::Max));
}

// --- Opening and closing

bool UICon_Event::MustStay() const {
    // With no page chosen, currentEvent is Max, PageOf gives the empty entry, and the result is
    // false.
    const auto holdsPlayer = PageOf(currentEvent).HoldsPlayer;
    return holdsPlayer && holdsPlayer(*this);
}

// The item's detail is a window of its own, so hiding a page doesn't take it away.
static void CloseItemDetail() {
    if (const auto detail = Opened<UICon>(enum_UICon::UICon_Item_Detail)) detail->Close();
}

// Returns the name of the page's template, such as Event_LoginCheck for LoginCheck. If the content
// pack is loaded and has a layout of that name, this registers it first, so it must run before
// Templates makes the page.
static std::string FindPage(const UICon_Event& window, const std::string& eventName) {
    std::string name = window.eventPrefabPrefix + eventName;
    if (const auto& pack = DataHolder::Instance().AssetBundle_UIConPrefab)
        if (const auto found = pack->Load<ObjectTemplate>(name)) Templates::SetLayout(name, found->Layout);
    return name;
}
// The answer opens the first page. As that page is large, this creates it over several frames before it sends the
// request.
Routine UICon_Event::AskForEvents() {
    // If 0.004 seconds of the frame are gone when the routine gets its turn, about 0.003 are left
    // for the page.
    constexpr double Enough = 0.007; // in each frame it works until so many seconds have passed since the frame began
    // A reference into the list, not a copy: if something else creates the page while this waits,
    // the loop below sees it and stops.
    const Ref<SceneObject>& first = InnerEventCon[ToInt(Kind::LoginCheck)];
    const std::string page = first ? "" : FindPage(*this, EnumName(Kind::LoginCheck));
    while (!first && !Templates::MakeAhead(page, FrameTimes::Left(Enough))) co_await NextFrame();
    // Puts the creation of the page into a later frame than the last step of its preparation.
    // Skipped if the page existed from the start, so the request then goes out at once.
    if (!page.empty()) co_await NextFrame();
    // Hidden until the answer comes, unless another answer has shown it already.
    if (!first) ShowPart(loginCheckCon(), false);
    Game().networkMain->GetEventList();
}

void UICon_Event::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Event)) return;
    UICon::Open();
    // A page that holds the player survives a second Open; the next list then only refreshes it.
    if (!MustStay()) ChooseNoTab();
    Start(AskForEvents());
    // This tab depends on local tables alone, so it needn't wait for the answer.
    ActiveClientOnlySubtabs();
}
void UICon_Event::Close() {
    if (MustStay()) return;
    ChooseNoTab();
    CloseItemDetail();
    CancelAllDelayed();
    UICon::Close();
}

void UICon_Event::OpenOlderEvents() {
    Close();
    // Close may have refused because the page must stay. So the older window opens only if this
    // one is really gone, and the two never show together from here.
    if (!Object().ActiveSelf() && Game().PlayUIManager_) Game().PlayUIManager_->EventUIOpen();
}

// --- Tabs

void UICon_Event::ArrayCheck(enum_EventData enum_Event, bool bActive) {
    // The server doesn't know this event: ActiveClientOnlySubtabs shows its tab.
    if (enum_Event == Kind::NpcSummon) return;
    // Kinds for which the layout has no tab are passed over.
    if (InnerTab.Has(ToInt(enum_Event))) ShowPart(InnerTab[ToInt(enum_Event)], bActive);
}
void UICon_Event::ActiveClientOnlySubtabs() {
    const int tab = ToInt(Kind::NpcSummon);
    const auto* event =
        TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Get(_TextData_EventInfo::NPCSummonEvent);
    if (event) Text_InnerTab[tab]->SetText(event->str_EventName);
    // The tab needs both the event's text and at least one row of summon data. A missing text
    // hides it and leaves its old name.
    ShowPart(InnerTab[tab], event && !TextDataHolder::GetTextData_NpcSummonEventInfo().NpcSummonDict.Empty());
}

void UICon_Event::ShowTabs() {
    const GameMain& game = Game();
    // Starts at 1, so the tab with number 0 is never hidden here; ShowAttendTabs shows it without
    // asking dic_Event either.
    for (int kind = 1; kind < ToInt(Kind::Max); ++kind) ArrayCheck(Kind{kind}, game.dic_Event.Contains(Kind{kind}));
    const bool isBack = game.EventAttendType == AttendType::Return;
    InnerTab[ToInt(Kind::NewOrReturnMemberAttend)]->GetComponentInChildren<Text>(true)->SetText(
        Words(isBack ? "UI.Event.ReturnMemberAttend" : "UI.Event.NewMemberAttend"));
    // These two events have data of their own besides dic_Event. The lines must follow the loop,
    // which may just have hidden their tabs, and they only ever show a tab. A start time of 0
    // counts as no event.
    if (game.event_NewYearBingo && game.event_NewYearBingo->uStartTime != 0) ArrayCheck(Kind::NewYearBingo, true);
    if (game.YutnoriEventData_ && game.YutnoriEventData_->_ui32StartTime != 0) ArrayCheck(Kind::Yutnori, true);
}

// Nothing is shown then until the list of events has come, which opens the first page.
void UICon_Event::ChooseNoTab() {
    currentEvent = Kind::Max;
    // Without this, ReceiveEventList's ClickSubTab could look like a second press of the same tab,
    // which only folds the list, and no page would open.
    _iSaveTab = -1;
    ShowPart(Button_Explain, false);
    HidePages();
}
void UICon_Event::HidePages() {
    for (const Ref<SceneObject>& page : InnerEventCon) ShowPart(page, false);
}
// Judges by the tab, so ShowTabs must have run on the new list before. Max is ruled out first
// because it has no tab.
bool UICon_Event::IsPageOver() const {
    // The first tab always stays.
    return currentEvent != Kind::Max && currentEvent != Kind::LoginCheck && !IsShown(InnerTab[ToInt(currentEvent)]);
}
static uint32_t Today() {
    return Limits::DayAt(Game().GetTImestampNowRealTime());
}
void UICon_Event::ReceiveEventList() {
    ShowTabs();
    // If the event is over, ChooseNoTab sets currentEvent to Max, so the next test opens the first
    // page in the same call. A page that holds the player is left alone until a later list.
    if (IsPageOver() && !MustStay()) {
        EventPages::TellItIsOver();
        ChooseNoTab();
    }
    if (currentEvent == Kind::Max) {
        ClickSubTab(ToInt(Kind::LoginCheck));
    } else if (shownDay != Today() && !IsPlaying()) {
        // When a game holds this back, shownDay keeps the old day, so each later list tries again
        // until the game is over.
        InnerEventOpen();
    } else {
        // Unfolded tabs are checked again, as attendances may have begun or ended. While they are
        // folded, _iSaveTab is -1 and they stay so.
        if (IsAttendTab(_iSaveTab)) ShowAttendTabs(true);
        FollowOn(currentEvent);
    }
    UpdateBadge();
}

void UICon_Event::FollowOn(enum_EventData page) {
    const auto follow = PageOf(page).Follow;
    // The comparison also makes sure that the page exists, since InnerEventOpen has created it;
    // several Follow functions use it without a check.
    if (follow && page == currentEvent) follow(*this);
}

bool UICon_Event::IsPlaying() const {
    const auto isInGame = PageOf(currentEvent).IsInGame;
    return MustStay() || (isInGame && isInGame(*this));
}

void UICon_Event::ClickMainTab(int tab) {
    if (MustStay() || Kind{tab} == currentEvent) return;
    // Must come before InnerEventOpen, which finds the page's functions by it.
    currentEvent = Kind{tab};
    // Repeats what ClickSubTab has done because pages call ClickMainTab directly.
    PaintTabs(Text_InnerTab, Img_SubTabSelected, tab);
    HidePages();
    InnerEventOpen();
}

bool UICon_Event::IsAttendTab(int tab) const {
    // The attendances have the lowest numbers, so the length of the list is the border: with four
    // entries, tabs 0 to 3 belong to it and 4 doesn't. -1, for no tab, gives false.
    return _Img_AttendTab_Activelist.Has(tab);
}

void UICon_Event::ShowAttendTabs(bool on) {
    if (!_Image_Dropdown.Empty()) TurnFoldArrow(&_Image_Dropdown[0]->Object(), on);
    for (int i = 0; i < _Img_AttendTab_Activelist.Count(); ++i)
        ShowPart(_Img_AttendTab_Activelist[i], on && (i == 0 || Game().dic_Event.Contains(Kind{i})));
    ShowPart(AttendLine, on);
}
void UICon_Event::ClickSubTab(int index) {
    if (MustStay()) return;
    if (index == _iSaveTab) { // a second press only folds the list of tabs; the page stays open
        // Forgetting the tab makes a third press count as a first one: it unfolds and paints the
        // tabs again, while ClickMainTab returns at once because the page is still the current
        // one.
        _iSaveTab = -1;
        if (IsAttendTab(index)) PaintTabs(Text_InnerTab, Img_SubTabSelected, -1);
        return ShowAttendTabs(false);
    }
    _iSaveTab = index;
    PaintTabs(Text_InnerTab, Img_SubTabSelected, index);
    ShowAttendTabs(IsAttendTab(index));
    ClickMainTab(index);
}

void UICon_Event::InnerEventOpen() {
    shownDay = Today();
    if (const auto open = PageOf(currentEvent).Open) open(*this); // chooses the first tab if the event is over
    // Looks currentEvent up again instead of keeping the entry from above, because Open may have
    // moved to the first tab.
    ShowPart(Button_Explain, PageOf(currentEvent).Explain != nullptr);
    CloseItemDetail();
}

void UICon_Event::UpdateBadge() {
    // A dot's place in the list is its kind, so the layout must keep the order of enum_EventData.
    for (int i = 0; i < Badge_InnerTab.Count(); ++i) ShowPart(Badge_InnerTab[i], EventDots::NeedEvent_Badge(Kind{i}));
}

void UICon_Event::ClickExplain() {
    if (const auto explain = PageOf(currentEvent).Explain) explain(*this);
}

// --- Pages

void UICon_Event::CreatePage(Kind enum_event) {
    // A reference to the slot, so the assignment below stores the page for good and later calls
    // find it.
    Ref<SceneObject>& page = InnerEventCon[ToInt(enum_event)];
    if (!page) page = InstantiateEventPrefab(EnumName(enum_event));
}
Ref<SceneObject> UICon_Event::InstantiateEventPrefab(const std::string& eventName) {
    return Templates::Make(FindPage(*this, eventName), MainCon);
}
