/*
 * Shows the auction of one clan buff and lets the clan bid or take its bid back. Setting fills the
 * panel and either marks the auction as closed or starts a countdown that calls Time_Process until
 * TimeOff ends it. BidState_Check sets the button's look and stores what a press does; ClickBid
 * acts on that stored state. The least bid for the button comes from the auction data of
 * MunpaBuffCon, which must exist by then.
 */
#include "ui/clans/Control_Buff_Auction.h"

#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/BuffRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(Control_Buff_Auction, UICon,
          FIELDS(Image_BuffIcon, Image_Bid, Text_BuffName, Text_BuffExpain, Text_MinBidCoin, Text_BidUserCnt,
                 Text_MyBidCoin, Text_RemainTimer, Text_Bid),
          ACTIONS(ClickBid, Close))

void Control_Buff_Auction::Setting(int buffIndex, uint32_t leastBid, const BangPaBuff_BidList_Info& told) {
    UICon::Open();
    if (const auto* buff = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.Get(buffIndex)) {
        DrawBuffIcon(Image_BuffIcon, BuffPicture{buff->strIcon, AtlasType::BundleIconAtlas});
        Text_BuffName->SetText(buff->strName);
        Text_BuffExpain->SetText(buff->Detail());
    }
    Text_MinBidCoin->SetText(MoneyText(leastBid, enum_CostType::Coin));
    Text_BidUserCnt->SetText(ReplaceAll(Words("UI.BANGPA.AuctionUser"), "<USERCNT>", ToText(int{told._i32BidUserCnt})));
    Text_MyBidCoin->SetText(MoneyText(told._ui32Buff_Bidbond, enum_CostType::Coin));
    // The time at which an open auction closes or a closed one opens.
    const uint32_t change = told._ui32RemainTime + CountDown::ServerNow();
    if (AuctionState{told._i32LockState} == AuctionState::Lock) {
        // TimeOff comes first because it writes the text for a closed auction, which the opening
        // time then replaces. With a remaining time of 0 the closed text stays.
        TimeOff();
        if (told._ui32RemainTime != 0)
            Text_RemainTimer->SetText(Words("UI.TRANING.AUCTION.DAY") + DateTimeText(change));
        return;
    }
    BidState_Check(BuffBuy_State{told._i32BidUsable});
    // The countdown gets the end as a point in time, not the seconds left: 3600 seconds told now
    // become the server's time + 3600.
    untilEnd.Start(*this, change, [this](int64_t left) { Time_Process(left); });
}

// Bid gives a golden button, Bid_Cancel a red one that can be pressed, Bid_NotUsable a red one
// that can't. The state is stored because FollowClanMoney runs this again with it.
void Control_Buff_Auction::BidState_Check(BuffBuy_State state) {
    _BuffBuy_State = state;
    const bool canBid = state == BuffBuy_State::Bid;
    SetPicture(Image_Bid, canBid ? ButtonPicture::Golden : ButtonPicture::Red, state != BuffBuy_State::Bid_NotUsable);
    // The clan's coins matter only for placing a bid; a button that withdraws one stays lit
    // without them.
    const int64_t leastBid = UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data->ui32_AuctionCoin_Min;
    // A press says why the clan can't bid.
    if (canBid && HeldByClan(enum_CostType::Coin) < leastBid) SetLit(Image_Bid, false);
    Text_Bid->SetText(Words(canBid                               ? "UI.Training.List.Bid"
                            : state == BuffBuy_State::Bid_Cancel ? "UI.Training.List.Bid.Cancel"
                                                                 : "UI.Training.List.Bid.NotUsable"));
}
void Control_Buff_Auction::FollowClanMoney() {
    // After TimeOff the stored state is Bid_NotUsable, so new coins can't bring back the button of
    // a closed auction.
    if (IsShown(Ref(this))) BidState_Check(_BuffBuy_State);
}
void Control_Buff_Auction::Time_Process(int64_t left) {
    if (left == 0) return TimeOff();
    CountDown::Write(
        Text_RemainTimer, left,
        ReplaceAll(Words("UI.BANGPA.Auction_RemainTime"), "<REMAINTIME>", TimeLeftText(left, TimeForm::LargestUnit)));
}
void Control_Buff_Auction::TimeOff() {
    // Needed for a locked auction as well: a countdown started for a buff shown before would go on
    // writing into the same text.
    untilEnd.Stop();
    Text_RemainTimer->SetText(Words("UI.TRANING.ERROR.MSG.2"));
    BidState_Check(BuffBuy_State::Bid_NotUsable);
}

void Control_Buff_Auction::ClickBid() {
    GuildAuction_Data& auction = *UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data;
    // Withdrawing is settled first, as it needs neither CanBid nor a sum from the player.
    if (_BuffBuy_State == BuffBuy_State::Bid_Cancel) return auction.AuctionBid_Cancel();
    if (!auction.CanBid()) return;
    const std::string leastBid = MoneyText(auction.ui32_AuctionCoin_Min, enum_CostType::Coin);
    UIManager::instance->ConfirmWin_CostInput({.Title = Text_BuffName->GetText(),
                                               .HeldLabel = HeldByClanText(enum_CostType::Coin),
                                               .Placeholder = leastBid,
                                               .Explanation = NamedText(Words("UI.MUNPA.AUCTION.LEAST_BID"), leastBid),
                                               .Held = HeldByClan(enum_CostType::Coin),
                                               .Suggested = int64_t{auction.ui32_AuctionCoin_Min},
                                               .Currency = enum_CostType::Coin},
                                              [data = Ref(&auction)](int64_t bid) {
                                                  // The player may answer after the auction data is
                                                  // gone, so the reference is checked first.
                                                  if (data) data->CostChange_ConfirmRecive(bid);
                                              });
}
