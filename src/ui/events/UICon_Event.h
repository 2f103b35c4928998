// The window of all events that run now: a tab and a page for each kind.
//
// A page is made from the layout Event_KIND when something first asks for it. A new kind needs that layout, the class
// it names, its property below and its line in PageOf (UICon_Event.cpp); the tabs of all kinds stand in
// UICon_Event.layout already.
#pragma once

#include "ui/framework/UICon.h"

class AccessTimeCon;
class AccumulatePaymentCon;
class AttendanceEventCon;
class BettingEventCon;
class BingoEventCon;
class CommonUseListCon;
class DrawEventCon;
class ExchangeEventCon;
class Image;
class LevelAttainCon;
class LoginCheckCon;
class NewOrReturnMemberAttendCon;
class NpcContributionEventCon;
class NpcSummonEventCon;
class PayBackEventCon;
class RouletteEventCon;
class SevenDayMissionCon;
class SevenDaysAttendanceEventCon;
class Text;
class YutnoriManager;
enum class enum_EventData : int32_t;

class UICon_Event : public UICon {
public:
    void Open() override;   // asks which events run; the tabs follow with the answer
    void Close() override;  // not while a page waits for an answer
    void OpenOlderEvents(); // which have their own window
    void EscapeClose();     // the back key closes first what lies over a page
    void ReceiveEventList();
    void UpdateBadge(); // the dots of its tabs
    // --- What the server has told, once it is known to the game (UICon_Event_Answers.cpp)
    void ShowAnswer(int type, int value); // to a claim or a game, by EventAnswer and enum_EventType
    void ShowNumber(int number);          // that one of EventNumber has changed

    // --- Tabs, by kind of event
    void ArrayCheck(enum_EventData enum_Event, bool bActive); // shows its tab or hides it
    void ActiveClientOnlySubtabs();
    void ClickSubTab(int index); // the player's press: folds or unfolds the attendance tabs, then ClickMainTab
    void ClickMainTab(int tab);  // opens its page; pages call it to leave a tab whose event is over
    void ClickExplain();

    // --- Its pages, each made when it is first wanted
    Ref<LoginCheckCon> loginCheckCon();
    Ref<NewOrReturnMemberAttendCon> newOrReturnMemberAttendCon();
    Ref<AttendanceEventCon> attendanceEventCon();
    Ref<SevenDaysAttendanceEventCon> sevenDaysAttendanceEventCon();
    Ref<AccessTimeCon> accessTimeCon();
    Ref<LevelAttainCon> levelAttainCon();
    Ref<ExchangeEventCon> exchangeEventCon();
    Ref<DrawEventCon> drawEventCon();
    Ref<CommonUseListCon> commonUseListCon();
    Ref<SevenDayMissionCon> sevenDayMissionCon();
    Ref<BingoEventCon> bingoEventCon();
    Ref<AccumulatePaymentCon> accumulatePaymentCon();
    Ref<YutnoriManager> yutnoriManager();
    Ref<NpcSummonEventCon> npcSummonEventCon();
    Ref<BettingEventCon> RockPaperScissorsEventCon();
    Ref<::RouletteEventCon> RouletteEventCon();
    Ref<::NpcContributionEventCon> NpcContributionEventCon();
    Ref<::PayBackEventCon> PayBackEventCon();

    Ref<SceneObject> SubTab, MainCon; // the tabs; where pages are made
    Ref<SceneObject> Button_Explain;  // for pages with an explanation
    List<Ref<SceneObject>> InnerTab, Img_SubTabSelected, Badge_InnerTab;
    List<Ref<Text>> Text_InnerTab;
    List<Ref<SceneObject>> InnerEventCon; // the pages that there are
    List<Ref<Image>> _Image_Dropdown;     // the first is the arrow of the attendance tabs
    Ref<SceneObject> AttendTab;
    List<Ref<SceneObject>> _Img_AttendTab_Activelist; // the tabs that unfold, and last what ends them
    std::string eventPrefabPrefix = "Event_";

    enum_EventData currentEvent; // whose page is shown; Max while there is none yet

    // What the operations above have made; none until then. For who mustn't make a page by asking for it.
    Ref<LoginCheckCon> _loginCheckCon;
    Ref<AccessTimeCon> _accessTimeCon;
    Ref<NewOrReturnMemberAttendCon> _newOrReturnMemberAttendCon;
    Ref<LevelAttainCon> _levelAttainCon;
    Ref<ExchangeEventCon> _exchangeEventCon;
    Ref<DrawEventCon> _drawEventCon;
    Ref<CommonUseListCon> _commonUseListCon;
    Ref<SevenDayMissionCon> _sevenDayMissionCon;
    Ref<BingoEventCon> _bingoEventCon;
    Ref<AccumulatePaymentCon> _accumulatePaymentCon;
    Ref<AttendanceEventCon> _attendanceEventCon;
    Ref<SevenDaysAttendanceEventCon> _sevenDaysAttendanceEventCon;
    Ref<YutnoriManager> _yutnoriManager;
    Ref<NpcSummonEventCon> _npcSummonEventCon;
    Ref<BettingEventCon> _RockPaperScissorsEventCon;
    Ref<::RouletteEventCon> _RouletteEventCon;
    Ref<::NpcContributionEventCon> _NpcContributionEventCon;
    Ref<::PayBackEventCon> _PayBackEventCon;

    UICon_Event();

private:
    void InnerEventOpen(enum_EventData eventData); // its page, also when it is shown already
    bool MustStay() const;                         // while the exchange waits for its answer, and the roulette spins
    void ShowTabs();                               // of what runs
    void LeadToFirstTab();                         // with the next list of events
    bool HasNewDay();                              // since the shown page was opened, and nothing is under way on it
    bool IsAttendTab(int tab) const;               // one of those that unfold
    void ShowAttendTabs(bool on);                  // those that run
    std::string Explanation();                     // of the page that is shown; most have none

    enum_EventData iSelectIndex{}; // as currentEvent, or the first one when the next list of events is to lead there
    int _iSaveTab = -1;            // the tab that was pressed last: a second press only folds the attendance tabs
    int64_t shownDay = 0;          // when the shown page was opened

    template <typename Page>
    Ref<Page> GetEventCon(Ref<Page>& _privateVar, enum_EventData enum_event);
    Ref<SceneObject> InstantiateEventPrefab(const std::string& eventName);
    Routine AskForEvents();
};
