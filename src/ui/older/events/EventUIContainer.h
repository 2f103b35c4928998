// The older window of events: a tab for each kind that runs, and a page for some of them.
#pragma once

#include "ui/older/events/EventPanels.h"

class Image;
class LevelAttainCon;
enum class enum_EventTab : int32_t;

class EventTab : public Component {
public:
    void EventTabClick();

    Ref<Image> Button_Type1_Tab;
    Ref<SceneObject> Image_Active, Image_Badge_EventTab;
    int TabIndex = 0; // enum_EventTab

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
    void GoNewerWindow(); // which has the pages that this one lacks
    void FirstTabClick();
    void EventBadgeCheck();

    Ref<::LevelAttainCon> LevelAttainCon;
    Ref<::DiscountSalesCon> DiscountSalesCon;
    Ref<::FirstPaymentCon> FirstPaymentCon;
    List<Ref<::EventTab>> Button_Tab; // of the kinds that can run
    enum_EventTab EventTab{};

    EventUIContainer() : Component(Steps::None) {}

private:
    Ref<::EventTab> TabOf(enum_EventTab kind) const;
    void LightTab(enum_EventTab tab, bool on);
    void ShowTab(enum_EventTab tab, bool on);

    bool bOneTime = false; // some badges are lit only once
};
