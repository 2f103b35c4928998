// Buffs for which clans bid.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

#include <span>

// What is known of the auction.
class GuildAuction_Data : public Component {
public:
    void BidList_Data(std::span<const BangPaBuff_BidList> bangPaBuff_BidLists); // the own bids
    void SelectList_Data(int _i32LockState, int _i32BidUserCnt, int _i32BidUsable, int64_t _ui32Buff_Bidbond,
                         uint32_t _ui32RemainTime); // of the chosen buff
    void Bid_ErrorMsg(int _i32Type, int _i32Result);
};

class MunpaBuffCon : public Component {
public:
    Ref<GuildAuction_Data> _GuildAuction_Data;
};
