// The window with all events that run now. Each kind of event has a tab and a page.
//
// The window creates a page from its layout, Event_ and the name of the kind, when the page is first needed. A new kind
// needs:
//   - its number in enum_EventData, and its name, UI.EVENT.NAME. in content/texts, by which it has a tab; the compiler
//     then asks when its tab has a dot (EventDots.cpp)
//   - what the server tells of it: SP_EventList is full, so a message of its own follows each list. Its handler fills
//     dic_Event, and a field beside that with the rewards (EventState.h)
//   - that layout, and the page's class, which EventPanels.h names
//   - in UICon_Event.cpp, an entry in PageOf, which says all that the window does with the page
//   - for what the server answers: EventProgress.cpp (handlers/events/) notes it, and UICon_Event_Answers.cpp shows it
//
// A further attendance needs a row in AttendanceClaims.cpp in place of the last two, and no class: its layout begins
// with AttendancePage. Its tab folds away with those of the others if its number comes before AccessTime, from which on
// UICon_Event.layout counts the other events.
#pragma once

#include "engine/SceneObject.h"
#include "protocol/Enums.h"
#include "ui/events/EventPanels.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Event : public UICon {
public:
    void Open() override;   // asks the server which events run; the tabs appear with the answer
    void Close() override;  // does nothing while the page waits for an answer
    void OpenOlderEvents(); // opens the separate window of the older events
    void ReceiveEventList();
    void UpdateBadge();                 // updates the dots of the tabs
    void FollowOn(enum_EventData page); // shows on this page what has changed, if it is the one that is shown
    // --- The server's answers (UICon_Event_Answers.cpp). EventProgress.cpp has noted before what was taken
    void ShowAnswer(int type, int value); // type: SP_Event::iType
    void ShowNumber(int number);          // number: the value of EventNumber that has changed

    // --- Tabs, numbered by enum_EventData
    void ArrayCheck(enum_EventData enum_Event, bool bActive); // shows or hides the tab
    void ActiveClientOnlySubtabs();
    void ClickSubTab(int index); // the player's press: also folds or unfolds the attendance tabs
    void ClickMainTab(int tab);  // opens the tab's page; also called by pages whose event is over
    void ClickExplain();

    // --- Pages
    template <typename Page>
    Ref<Page> GetEventCon(EventPanel<Page> _privateVar) { // creates the page if it doesn't exist yet
        CreatePage(_privateVar.Kind);
        return FindEventCon(_privateVar);
    }
    template <typename Page>
    Ref<Page> FindEventCon(EventPanel<Page> panel) const { // null if it doesn't exist yet
        const Ref<SceneObject>& page = InnerEventCon[ToInt(panel.Kind)];
        return page ? page->GetComponent<Page>() : nullptr;
    }
    // The same as GetEventCon, by name: window->drawEventCon().
    template <typename Page>
    struct NamedPage {
        UICon_Event& Window;
        EventPanel<Page> Panel;
        Ref<Page> operator()() const { return Window.GetEventCon(Panel); }
    };
    NamedPage<LoginCheckCon> loginCheckCon{*this, _loginCheckCon};
    NamedPage<NewOrReturnMemberAttendCon> newOrReturnMemberAttendCon{*this, _newOrReturnMemberAttendCon};
    NamedPage<AttendanceEventCon> attendanceEventCon{*this, _attendanceEventCon};
    NamedPage<SevenDaysAttendanceEventCon> sevenDaysAttendanceEventCon{*this, _sevenDaysAttendanceEventCon};
    NamedPage<AccessTimeCon> accessTimeCon{*this, _accessTimeCon};
    NamedPage<LevelAttainCon> levelAttainCon{*this, _levelAttainCon};
    NamedPage<ExchangeEventCon> exchangeEventCon{*this, _exchangeEventCon};
    NamedPage<DrawEventCon> drawEventCon{*this, _drawEventCon};
    NamedPage<CommonUseListCon> commonUseListCon{*this, _commonUseListCon};
    NamedPage<FirstPaymentCon> firstPaymentConTodaysBuff{*this, _firstPaymentCon}; // no tab opens it
    NamedPage<SevenDayMissionCon> sevenDayMissionCon{*this, _sevenDayMissionCon};
    NamedPage<BingoEventCon> bingoEventCon{*this, _bingoEventCon};
    NamedPage<AccumulatePaymentCon> accumulatePaymentCon{*this, _accumulatePaymentCon};
    NamedPage<YutnoriManager> yutnoriManager{*this, _yutnoriManager};
    NamedPage<NpcSummonEventCon> npcSummonEventCon{*this, _npcSummonEventCon};
    NamedPage<BettingEventCon> RockPaperScissorsEventCon{*this, _RockPaperScissorsEventCon};
    NamedPage<::RouletteEventCon> RouletteEventCon{*this, _RouletteEventCon};
    NamedPage<::NpcContributionEventCon> NpcContributionEventCon{*this, _NpcContributionEventCon};
    NamedPage<::PayBackEventCon> PayBackEventCon{*this, _PayBackEventCon};

    Ref<SceneObject> SubTab, MainCon; // the list of tabs; the parent of the pages
    Ref<SceneObject> Button_Explain;  // shown for pages that have an explanation
    List<Ref<SceneObject>> InnerTab, Img_SubTabSelected, Badge_InnerTab;
    List<Ref<Text>> Text_InnerTab;
    List<Ref<SceneObject>> InnerEventCon;             // the pages that exist so far, by their kind of event
    List<Ref<Image>> _Image_Dropdown;                 // the first one is the arrow of the attendance tabs
    Ref<SceneObject> AttendTab, AttendLine;           // unfolds the attendance tabs; lies below them
    List<Ref<SceneObject>> _Img_AttendTab_Activelist; // the attendance tabs, by their kind of event
    std::string eventPrefabPrefix = "Event_";

    // The event whose page is shown. Max: none is, and the next list of events opens the first one.
    enum_EventData currentEvent;

    UICon_Event();

private:
    void InnerEventOpen();   // opens the page of currentEvent, even if it is shown already
    bool MustStay() const;   // whether the page waits for an exchange, or the roulette spins
    bool IsPageOver() const; // whether the event of the page no longer runs
    void ShowTabs();         // shows the tabs of the events that run
    void ChooseNoTab();
    void HidePages();
    bool IsPlaying() const;          // the player is in the middle of a game, which a new day doesn't interrupt
    bool IsAttendTab(int tab) const; // one of the attendance tabs, which unfold
    void ShowAttendTabs(bool on);    // shows the attendance tabs whose events run

    int _iSaveTab = -1;    // the tab that was pressed last; pressing it again folds the attendance tabs
    uint32_t shownDay = 0; // the day on which the page was opened

    // Calls this operation of a page. One that doesn't exist yet shows the new state when it opens.
    template <typename Page, typename Operation, typename... Values>
    void ShowOn(EventPanel<Page> panel, Operation operation, Values... values) const;
    void CreatePage(enum_EventData enum_event);
    Ref<SceneObject> InstantiateEventPrefab(const std::string& eventName);
    Routine AskForEvents();
};
