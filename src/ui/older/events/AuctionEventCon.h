// The auction for the king of luck, a page of the older window of events. Players pay with tickets to take part, and
// one of them wins the prize.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class ItemIcon;
class Text;

class AuctionEventCon : public Component {
public:
    void SetData(); // shows all of GameMain::AuctionData; without an auction, the window closes
    void SetTime();
    void AttendButtonClick();                    // asks whether to take part
    void Attend(bool _Recive);                   // _Recive: the player agrees to take part
    void SetAuction(const SP_AUCTION& _Auction); // the server's answer after the player has paid
    void EventReload();                          // asks the server for the events anew, if the window is open
    void TicketBuyButtonClick();                 // leads to the shop
    void ExplanationButtonClick();

    Ref<Image> AttendButton, BuyButton, Image_TicketPrice; // BuyButton leads to the tickets in the shop
    Ref<Text> AttendButtonText, RequiredTicketText, AuctionInfoText, TimeText, RewardNameText, NoticeText, NextTimeText,
        DataText, Text_Phase, Text_TicketPrice;
    Ref<ItemIcon> RewardItem;
    Ref<SceneObject> ProductObject, NoticeObject, TicketPriceRow;
    List<Ref<Text>> LogText; // the winners of earlier auctions

protected:
    void Enabled() override;
    void Step() override;

private:
    void ShowPhase();
    void ShowWayIn(); // the button to take part, before the auction and while it runs
    void ShowOutcome();
    void ShowWinners();
    void ShowPrize();
    void ShowTicketPrice();

    uint32_t TimeStamp = 0;                // server time at which the phase ends
    int64_t CurrentTime = 0, PrevTime = 0; // seconds that are left, and the seconds that are shown
};
