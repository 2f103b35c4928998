// The older window of events: a tab for each kind that runs, and a page for some of them.
#pragma once

#include "ui/older/events/AuctionEventCon.h"
#include "ui/older/events/DiscountSalesCon.h"
#include "ui/older/events/EventContainer_CA.h"
#include "ui/older/events/WelcomePackageCon.h"

class Image;
class Text;
class LevelAttainCon;
enum class enum_EventTab : int32_t;

class EventTab : public Component {
public:
    void EventTabClick();

    Ref<Image> Button_Type1_Tab;
    Ref<SceneObject> Image_Active, Image_Badge_EventTab;
    Ref<Text> NameText;
    int TabIndex = 0;          // enum_EventTab
    uint32_t PackageIndex = 0; // of a package: its goods of the shop

    EventTab() : Component(Steps::None) {}
};

// These goods were just bought. If they are a package that grows, the player can go on to its page.
void OfferPageOfPackage(int goods);

class EventUIContainer : public Component {
public:
    void Open();                              // asks what runs
    void OpenPackage(uint32_t _PackageIndex); // that was just bought
    void Close();
    void CallUIAllOff(); // all older windows close
    void GetEventListResult();
    void ShowAnswer(int type); // an EventAnswer

    void CheckTabBadge();              // which tabs have something to take
    static bool IsTimeRewardWaiting(); // for having played long enough today
    void TabInit();
    void GoTab(int tab, bool bClick); // bClick: the player wants it, and goes on to the newer window for its page
    void GoNewerWindow();             // which has the pages that this one lacks
    void FirstTabClick();
    void LeavePackage(); // which is over
    void EventExplainOpen(const std::string& explain);
    void EventExplainClose();
    void EventBadgeCheck();

    Ref<::LevelAttainCon> LevelAttainCon;
    Ref<::DiscountSalesCon> DiscountSalesCon;
    Ref<::FirstPaymentCon> FirstPaymentCon;
    Ref<::WelcomePackageCon> WelcomePackageCon;
    Ref<AuctionEventCon> auctionEventCon;
    Ref<EventContainer_CA> m_CAContainer;
    Ref<SceneObject> TitleContainer, EventExplainCon;
    Ref<Text> Text_EventExplain;
    List<Ref<::EventTab>> Button_Tab; // of the kinds that can run
    enum_EventTab EventTab{};

    EventUIContainer() : Component(Steps::None) {}

private:
    Ref<::EventTab> TabOf(enum_EventTab kind) const;
    Ref<SceneObject> PageOf(enum_EventTab tab) const; // none for what only the newer window shows
    void FillPage(bool bClick);
    void Announce(enum_EventTab tab); // lights its tab when it comes for the first time
    void ChooseTab();                 // the package that was asked for, the tab that is open, or the first
    void LightTab(enum_EventTab tab, bool on);
    void ShowTab(enum_EventTab tab, bool on);

    void ShowPackages();
    bool IsPackageWaiting(uint32_t package) const; // a step of it can be taken

    uint32_t goPackage = 0;        // is to be shown when the list has come
    List<enum_EventTab> announced; // whose badge tells only once that there is something new
};

EventUIContainer& OlderEvents(); // the window
