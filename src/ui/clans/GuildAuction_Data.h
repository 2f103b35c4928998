// What is known of the auction of buffs, and bidding there. Only the clan's master bids, with the clan's coins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

#include <span>

class GuildAuction_Data : public Component {
public:
    // --- Answers of the server
    void BidList_Data(std::span<const BangPaBuff_BidList> bangPaBuff_BidLists); // the own bids
    void SelectList_Data(const BangPaBuff_BidList_Info& told);                  // how the chosen buff stands
    void Bid_ErrorMsg(int _i32Result);

    void Select_Buff_Index(int _i32Index); // and asks for its state
    bool CanBid() const;                   // at all; otherwise it tells why
    void CostChange_ConfirmRecive(int64_t _Int32Bid);
    void AuctionBid_Cancel();

    uint32_t ui32_AuctionCoin_Min = 10'000'000; // until it has asked the settings
    Dictionary<int, int64_t> dic_BidBuffList;   // the own bids by buff

    GuildAuction_Data() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::optional<AuctionErrorType> WhyNotBid(int64_t bid) const;
    std::optional<AuctionErrorType> WhyNotTouch() const; // the chosen buff
    void GuildAuction_Error(AuctionErrorType ErrorType) const;

    int i32_SelectBuff_Index = 0;
};
