// The older window of events: a tab for each kind that runs, and a page for some of them.
#pragma once

#include "ui/older/EventPanels.h"

class LevelAttainCon;

class EventTab : public Component {
public:
    void EventTabClick();

    Ref<Image> Button_Type1_Tab;
    Ref<SceneObject> Image_Active, Image_Badge_EventTab;
    Ref<Text> NameText;
    int TabIndex = 0;          // enum_EventTab
    uint32_t PackageIndex = 0; // of a package that grows with the character; 0 none

    EventTab() : Component(Steps::None) {}
};

class EventUIContainer : public Component {
public:
    void Open(enum_EventTab _goTab); // asks what runs
    void Open(int tab) { Open(static_cast<enum_EventTab>(tab)); }
    void Close();
    void CallUIAllOff(); // all older windows close
    void GetEventListResult();

    void CheckTabBadge(bool bGetData);
    void TabInit();
    void GoTab(int tab, bool bClick);
    void ClickTab(int tab) { GoTab(tab, true); }
    void GoNewerWindow(); // which has the pages that this one lacks
    void FirstTabClick();
    void EventExplainOpen(const std::string& explain);
    void EventExplainClose();
    void EventBadgeCheck();

    Ref<::LevelAttainCon> LevelAttainCon;
    Ref<::WelcomePackageCon> WelcomePackageCon;
    Ref<::FirstPaymentCon> FirstPaymentCon;
    Ref<::DiscountSalesCon> DiscountSalesCon;
    Ref<AuctionEventCon> auctionEventCon;
    Ref<EventContainer_CA> m_CAContainer; // for who has come back
    Ref<SceneObject> EventExplainCon;
    Ref<Text> Text_EventExplain;
    List<Ref<::EventTab>> Button_Tab; // by enum_EventTab
    enum_EventTab EventTab{};

    EventUIContainer() : Component(Steps::None) {}

private:
    void LightTab(enum_EventTab tab, bool on);
    void ShowTab(enum_EventTab tab, bool on);

    enum_EventTab goTab{};
    bool bOneTime = false; // some badges are lit only once
};
