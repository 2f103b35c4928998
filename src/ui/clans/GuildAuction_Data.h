// The state of the auction of buffs, and the bids there. Only the clan's master bids, with the clan's coins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

#include <span>

class GuildAuction_Data : public Component {
public:
    // --- Answers of the server
    void BidList_Data(std::span<const BangPaBuff_BidList> bangPaBuff_BidLists); // the clan's own bids
    void SelectList_Data(const BangPaBuff_BidList_Info& told); // the state of the chosen buff's auction
    void Bid_ErrorMsg(int _i32Result); // a bid was refused; _i32Result: a key of the table of error messages

    void Select_Buff_Index(int _i32Index); // chooses a buff and asks the server for the state of its auction
    bool CanBid() const;                   // whether the clan can bid for the chosen buff; if not, tells the player why
    void CostChange_ConfirmRecive(int64_t _Int32Bid); // bids so many coins for the chosen buff
    void AuctionBid_Cancel();                         // withdraws the bid for it

    uint32_t ui32_AuctionCoin_Min = 0;        // the least bid, as the operators have set it
    Dictionary<int, int64_t> dic_BidBuffList; // the clan's own bids: the buff and the amount

    GuildAuction_Data() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::optional<AuctionErrorType> WhyNotBid(int64_t bid) const;
    // Whether the clan has room for another buff of that currency (0: coins, else diamonds).
    static bool CostType_BuffListCheck(int _iGuildBuffType);
    // Why the player can neither bid for the chosen buff nor withdraw the bid; empty if he can.
    std::optional<AuctionErrorType> WhyNotTouch() const;
    void GuildAuction_Error(AuctionErrorType ErrorType, int64_t bid = 0) const; // tells the player why he can't

    int i32_SelectBuff_Index = 0; // the chosen buff; 0: none
};
