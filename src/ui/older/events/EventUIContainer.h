// The older window of events. It has a tab for each kind of event that runs, but pages only for some of them; the newer
// window has the others.
#pragma once

#include "ui/older/events/AuctionEventCon.h"
#include "ui/older/events/DiscountSalesCon.h"
#include "ui/older/events/EventContainer_CA.h"
#include "ui/older/events/WelcomePackageCon.h"

class Image;
class Text;
class LevelAttainCon;

// The pages of the window.
enum class enum_EventTab : int32_t {
    AccessTime = 0,
    NewMemberAttend = 1,
    LevelUp = 2,
    WelcomePackage = 3,
    Exchange = 4,
    Draw = 5,
    Auction = 6,
    FirstPayment = 7,
    ChargeReward = 8,
    DiscountSales = 9,
    Mileage = 10,
    TodaysBuff = 11,
    TodaysSpecialMission = 12,
    ComebackMemberAttend = 13,
    GrowPackage2 = 14
};

class EventTab : public Component {
public:
    void EventTabClick();

    Ref<Image> Button_Type1_Tab;
    Ref<SceneObject> Image_Active, Image_Badge_EventTab;
    Ref<Text> NameText;
    int TabIndex = 0;          // an enum_EventTab
    uint32_t PackageIndex = 0; // for a package: its number among the shop's goods

    EventTab() : Component(Steps::None) {}
};

// The player has just bought these goods. If they are a package that grows, it counts as bought from now on, and he is
// asked whether to see its page.
void PackageBought(int goods);

class EventUIContainer : public Component {
public:
    void Open();                              // asks the server which events run
    void OpenPackage(uint32_t _PackageIndex); // opens the page of a package that was just bought
    void Close();
    void CallUIAllOff();       // called when all older windows close
    void GetEventListResult(); // the server has told which events run: shows their tabs
    void ShowAnswer(int type); // type: SP_Event::iType

    void CheckTabBadge();              // lights the tabs that have a reward to take
    static bool IsTimeRewardWaiting(); // whether the player has played long enough today for a reward
    void TabInit();                    // hides all pages, so that no tab is chosen
    // bClick: the player has pressed the tab, which opens the newer window if there is no page here
    void GoTab(int tab, bool bClick);
    void GoNewerWindow();                              // it has the pages that are missing here
    void FirstTabClick();                              // chooses the first tab that has a page here
    void LeavePackage();                               // the package's event is over
    void EventExplainOpen(const std::string& explain); // "|" begins a new line
    void EventExplainClose();
    void EventBadgeCheck(); // if no tab has a dot, the window's dot in the older menu goes out, too

    Ref<::LevelAttainCon> LevelAttainCon;
    Ref<::DiscountSalesCon> DiscountSalesCon;
    Ref<::FirstPaymentCon> FirstPaymentCon;
    Ref<::WelcomePackageCon> WelcomePackageCon;
    Ref<AuctionEventCon> auctionEventCon;
    Ref<EventContainer_CA> m_CAContainer;
    Ref<SceneObject> TitleContainer, EventExplainCon;
    Ref<Text> Text_EventExplain;
    List<Ref<::EventTab>> Button_Tab; // one for each kind of event
    enum_EventTab EventTab{};         // the chosen tab

    EventUIContainer() : Component(Steps::None) {}

private:
    // All that differs from tab to tab.
    struct TabKind {
        bool IsOffered = false;
        Ref<SceneObject> Page = nullptr;                 // null when only the newer window has it
        std::function<void(bool bClick)> Fill = nullptr; // null when the page fills itself; bClick: see GoTab
        bool IsWaiting = false;                          // the tab has a dot while the player can take a reward
        bool IsNews = false;                             // it has a dot once, until he sees the page
        bool HasLargeButton = false; // the page has one for what waits, so no dot is needed while it is open
    };
    TabKind KindOf(enum_EventTab tab) const;
    Ref<::EventTab> TabOf(enum_EventTab kind) const;
    void Announce(enum_EventTab tab); // lights the tab's dot, but only once
    void ChooseTab();                 // the tab of goPackage, the tab that is open, or the first one
    void LightTab(enum_EventTab tab, bool on);

    void GivePackagesTabs();                       // two tabs are for packages that grow, whichever are on sale
    bool IsPackageWaiting(uint32_t package) const; // the player can take a reward of the package

    uint32_t goPackage = 0;        // the package to show once the list of events has come
    List<enum_EventTab> announced; // tabs whose dots have been lit once
};

EventUIContainer& OlderEvents(); // the older window of events
