// The panel in which the clan's master bids for one buff, as long as its auction is open.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class Control_Buff_Auction : public UICon {
public:
    void Setting(int buffIndex, uint32_t leastBid, const BangPaBuff_BidList_Info& told); // shows that buff's auction
    void FollowClanMoney(); // the button is lit while the clan has enough coins for the least bid
    void ClickBid();        // places a bid, or withdraws the clan's earlier one

    Ref<Image> Image_BuffIcon, Image_Bid;
    Ref<Text> Text_BuffName, Text_BuffExpain, Text_MinBidCoin, Text_BidUserCnt, Text_MyBidCoin, Text_RemainTimer,
        Text_Bid;

private:
    void BidState_Check(BuffBuy_State state); // lets the button place a bid, withdraw one, or do nothing
    void Time_Process(int64_t left);          // left: the seconds until the auction closes
    void TimeOff();                           // the auction is closed

    BuffBuy_State _BuffBuy_State{}; // what the button does now
    CountDown untilEnd;
};
