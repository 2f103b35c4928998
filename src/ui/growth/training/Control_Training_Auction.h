// The auction of a training centre. Masters of clans bid; who owns it can defend it for the highest bid.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class Control_Training_Auction : public UICon {
public:
    using UICon::Open;
    void Open(int _Int32TID); // TID: the number of a centre
    void Close() override;    // the details are asked for anew
    bool BidCheck() const;
    bool DefenceCheck() const;
    void ClickHelp();
    enum Suggested { Nothing, Highest };
    void ClickBid(Suggested suggested); // the highest that is allowed, or none
    void ClickBidCancel();
    void ClickDefence();

    Ref<SceneObject> BidLimiteInfo, Not_In_ProgressCon, In_ProgressCon, BidDefenceCon;
    Ref<Image> Image_MinimumBid_CostType, Image_MaximumBid_CostType, Image_MyBangPaBid_CostType,
        Image_HighestBid_CostType;
    Ref<Text> Text_Name; // of the centre
    Ref<Text> Text_MinimumBid, Text_MaximumBid, Text_AuctionDate, Text_AuctionBiddersCnt, Test_MyBangPaBid,
        Text_BidTime, Text_DefenceRemainTime, Text_HighestBid;
    Ref<SceneObject> Button_MaxBid, Button_Bid, Button_BidCancel, Button_BidDefence;
    int Int32_AuctionTID = 0;

private:
    void ShowLimits();
    void ShowBidding();
    void ShowDefence();
    void CountDownOn(const Ref<Text>& label, const char* runningKey, const char* overKey);
    void TimeOff();
    void Bid_ConfirmRecive(int64_t _Int64Bid);
    CountDown remaining;
};
