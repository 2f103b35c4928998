// Pages of the older window of events.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class ItemIcon;
class ListItem_Event_CA;
class ListItem_Event_DiscountSales;
class ListItem_WelcomePackage;
class ScrollView;
class Text;
struct EventData_1;

class DiscountSalesCon : public Component {
public:
    void SetDiscountSales();
    void ClickListItem(int cashShopTab);

    List<Ref<::ListItem_Event_DiscountSales>> ListItem_Event_DiscountSales;

    DiscountSalesCon() : Component(Steps::None) {}
};

// The auction for the king of luck: one of those who have paid with tickets wins the prize.
class AuctionEventCon : public Component {
public:
    void SetData();
    void SetTime();
    void AttendButtonClick();
    void Attend(bool _Recive);
    void SetAuction(const SP_AUCTION& _Auction); // of the player's bid
    void EventReload();
    void TicketBuyButtonClick();
    void ExplanationButtonClick();

    Ref<Image> AttendButton, Image_TicketPrice;
    Ref<Text> AttendButtonText, RequiredTicketText, AuctionInfoText, TimeText, RewardNameText, NoticeText, NextTimeText,
        DataText, Text_Phase, Text_TicketPrice;
    Ref<ItemIcon> RewardItem;
    Ref<SceneObject> ProductObject, NoticeObject;
    List<Ref<Text>> LogText; // who has won before

protected:
    void Enabled() override;
    void Step() override;

private:
    void ShowPrize();
    void ShowTicketPrice();

    uint32_t TimeStamp = 0;
    int64_t CurrentTime = 0, PrevTime = 0; // seconds left
};

// A reward for each level, for who has bought the package.
class WelcomePackageCon : public Component {
public:
    void SetWelcomePackage(const std::shared_ptr<EventData_1>& _Package_EventData);
    void ClickReward(const Ref<ListItem_WelcomePackage>& listItem);
    void RewardResult();
    void ClickGoShop();

    List<Ref<ListItem_WelcomePackage>> ListItem_WelcomePackage_;
    Ref<Image> BackgroundImage;
    Ref<Text> Title_Text, Text_EventPeriod, Text_NotBought;
    Ref<ScrollView> ScrollRect_Package;

    WelcomePackageCon() : Component(Steps::None) {}

private:
    void SetListItem(int arr, int key);

    std::shared_ptr<EventData_1> Package_EventData;
    Ref<ListItem_WelcomePackage> tempListItem; // whose reward was asked for
    int iLastDoneArr = 0;
};

// A lock that springs open and vanishes in light.
class EventLockObject : public Component {
public:
    void SetOpen();
    bool IsOpening() const { return opening.IsRunning(); }

    Ref<SceneObject> m_BackImage, m_LockObject;
    Ref<Image> m_LightImage;

    EventLockObject() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Opening();
    Routine Shine(float from, float to);
    void SetLight(float alpha);
    RunningRoutine opening;
};

// For who comes back after a long time: the days are locked until the player takes part.
class EventContainer_CA : public Component {
public:
    void SetComebackeMemberAttend();
    void RegistEvent();

    Ref<SceneObject> m_HideObject, m_Content, m_GoReward;
    Ref<Text> m_Text_EventPeriod;
    Ref<EventLockObject> m_LockObject;
    List<Ref<ListItem_Event_CA>> m_Days;

    EventContainer_CA() : Component(Steps::None) {}
};

// For who hasn't paid for anything yet.
class FirstPaymentCon : public Component {
public:
    void SetFirstPayment();
    void ClickGoShop();

    FirstPaymentCon() : Component(Steps::None) {}
};
