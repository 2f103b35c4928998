// Bids for one buff, as long as the auction is open.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class Control_Buff_Auction : public UICon {
public:
    void Setting(int _i32BuffIndex, uint32_t _ui32MinBidCoin, int _i32BidUser, int64_t _ui32MyBidCoin,
                 uint32_t _ui32RemainTime, BuffBuy_State State, AuctionState _i32LockState); // opens it
    void ClickBid(); // bids, or takes the bid back

    Ref<Image> Image_BuffIcon, Image_Bid;
    Ref<Text> Text_BuffName, Text_BuffExpain, Text_MinBidCoin, Text_BidUserCnt, Text_MyBidCoin, Text_RemainTimer,
        Text_Bid;

private:
    void BidState_Check(BuffBuy_State state);
    void Time_Process(int64_t left);
    void TimeOff();

    BuffBuy_State _BuffBuy_State{};
    CountDown untilEnd;
};
