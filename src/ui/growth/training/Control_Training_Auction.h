// The auction of a training centre. The masters of clans bid for it. The clan that owns the centre can keep it by
// paying the highest bid.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class Control_Training_Auction : public UICon {
public:
    using UICon::Open;
    void Open(int _Int32TID);  // TID: the number of a centre
    void Close() override;     // also asks the server for the details again
    bool BidCheck() const;     // whether the player can bid now
    bool DefenceCheck() const; // whether he can keep the centre now by paying the highest bid
    void ClickHelp();
    enum Suggested { Nothing, Highest };
    void ClickBid(Suggested suggested); // the amount that the dialog suggests: none, or the highest that is allowed
    void ClickBidCancel();              // takes the clan's bid back
    void ClickDefence();                // pays the highest bid

    Ref<SceneObject> BidLimiteInfo, Not_In_ProgressCon, In_ProgressCon, BidDefenceCon;
    Ref<Image> Image_MinimumBid_CostType, Image_MaximumBid_CostType, Image_MyBangPaBid_CostType,
        Image_HighestBid_CostType;
    Ref<Text> Text_Name; // the name of the centre
    Ref<Text> Text_MinimumBid, Text_MaximumBid, Text_AuctionDate, Text_AuctionBiddersCnt, Test_MyBangPaBid,
        Text_BidTime, Text_DefenceRemainTime, Text_HighestBid;
    Ref<SceneObject> Button_MaxBid, Button_Bid, Button_BidCancel, Button_BidDefence;
    int Int32_AuctionTID = 0; // the centre

private:
    void ShowLimits();
    void ShowBidding();
    void ShowDefence();
    void CountDownOn(const Ref<Text>& label, const char* runningKey, const char* overKey);
    void TimeOff(); // this phase of the auction is over
    void Bid_ConfirmRecive(int64_t _Int64Bid);
    CountDown remaining;
};
