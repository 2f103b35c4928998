/*
 * Keeps the clan's own bids for buffs and the chosen buff, and stands between the auction page,
 * the server and the player. Choosing a buff must come first, because bidding, withdrawing and the
 * server's answer about an auction all refer to i32_SelectBuff_Index. A bid or withdrawal is sent
 * only if the local checks find no reason against it; otherwise the reason becomes a toast.
 * Sending one doesn't touch the stored bids, which change here when the server sends a new list.
 */
#include "ui/clans/GuildAuction_Data.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanPayments.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/Control_Auction.h"
#include "ui/clans/Control_Buff_Auction.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/Shortage.h"

COMPONENT(GuildAuction_Data, Component, FIELDS(), ACTIONS())
COMPONENT(MunpaBuffCon, Component, FIELDS(_GuildAuction_Data, _Control_Auction, _Control_Buff_Auction), ACTIONS())

void GuildAuction_Data::Created() {
    const int start = TextDataHolder::GetTextData_Define().Number("AuctionCoin_Min", Limits::BuffBidsStart);
    ui32_AuctionCoin_Min = static_cast<uint32_t>(Limits::LeastBid(start));
}

void GuildAuction_Data::BidList_Data(std::span<const BangPaBuff_BidList> bangPaBuff_BidLists) {
    // The server's list replaces the old one entirely, so a withdrawn bid disappears just by
    // missing from it.
    dic_BidBuffList.Clear();
    for (const BangPaBuff_BidList& slot : bangPaBuff_BidLists)
        if (slot._i32Buff_Index > 0) dic_BidBuffList.Set(slot._i32Buff_Index, slot._ui32Buff_Bidbond);
    if (const auto page = Object().GetComponentInParent<MunpaBuffCon>()) page->_Control_Auction->ShowBids();
}
void GuildAuction_Data::SelectList_Data(const BangPaBuff_BidList_Info& told) {
    const Ref<MunpaBuffCon> page = Object().GetComponentInParent<MunpaBuffCon>();
    // The player may have left the list before the answer comes.
    const bool isListShown = page && page->_Control_Auction->Object().ActiveInHierarchy();
    if (isListShown && i32_SelectBuff_Index != 0)
        page->_Control_Buff_Auction->Setting(i32_SelectBuff_Index, ui32_AuctionCoin_Min, told);
}
void GuildAuction_Data::Bid_ErrorMsg(int _i32Result) {
    TellRefusal(_i32Result);
}

void GuildAuction_Data::Select_Buff_Index(int _i32Index) {
    i32_SelectBuff_Index = _i32Index;
    Game().networkMain->BangPa_BidListInfo_Request(_i32Index);
}

// --- Bidding

std::optional<AuctionErrorType> GuildAuction_Data::WhyNotTouch() const {
    if (!UICon_Munpa::May(ClanRight::BidForBuffs)) return AuctionErrorType::GuildAuction_Error_MasterCheck;
    // Has to be checked before the buff's row is used: WhyNotBid reads it through the pointer
    // without another test.
    if (!TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.Contains(i32_SelectBuff_Index))
        return AuctionErrorType::GuildAuction_Error_TextData_Empty;
    return {};
}
bool GuildAuction_Data::CostType_BuffListCheck(int _iGuildBuffType) {
    const TextData_BangpaBuffInfo& buffs = TextDataHolder::GetTextData_BangpaBuffInfo();
    const auto isOfCurrency = [&](int buff) { return buffs.m_dicBangpaBuffInfo[buff]->iGoodsTypes == _iGuildBuffType; };
    // Strictly fewer, so that one more still fits: with a limit of 2, one buff leaves room and two
    // don't.
    return std::ranges::count_if(buffs.BangpaBuff_StatSet().Keys(), isOfCurrency) < MostBuffsOfCurrency;
}
// Returns the first reason that applies, so the order decides which message the player sees when
// several do.
std::optional<AuctionErrorType> GuildAuction_Data::WhyNotBid(int64_t bid) const {
    if (const auto reason = WhyNotTouch()) return reason;
    const auto* buff = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.Get(i32_SelectBuff_Index);
    // Only coins (0) get past this, so the check of the currency's limit below always counts coin
    // buffs.
    if (buff->iGoodsTypes != 0) return AuctionErrorType::GuildAuction_Error_CostType;
    if (dic_BidBuffList.Contains(i32_SelectBuff_Index)) return AuctionErrorType::GuildAuction_Error_OverLap_BidList;
    if (dic_BidBuffList.Count() >= Limits::BuffBids) return AuctionErrorType::GuildAuction_Error_MaxBidList;
    if (TextDataHolder::GetTextData_BangpaBuffInfo().BangpaBuff_StatSet().Count() >= Limits::BuffsOfBidders)
        return AuctionErrorType::GuildAuction_Error_MaxBuffList;
    if (!CostType_BuffListCheck(buff->iGoodsTypes)) return AuctionErrorType::GuildAuction_Error_CostType;
    // Both bounds are inclusive: with a least bid of 100, 99 is refused, while 100 passes if the
    // clan holds at least 100 coins.
    if (bid < ui32_AuctionCoin_Min) return AuctionErrorType::GuildAuction_Error_MinCoin;
    if (HeldByClan(enum_CostType::Coin) < bid) return AuctionErrorType::GuildAuction_Error_GuildCoin_Check;
    return {};
}
bool GuildAuction_Data::CanBid() const {
    // Tries the least bid, as no amount is given here. A larger one can still exceed the clan's
    // coins, so CostChange_ConfirmRecive checks again with the real amount.
    const auto reason = WhyNotBid(ui32_AuctionCoin_Min);
    if (reason) GuildAuction_Error(*reason, ui32_AuctionCoin_Min);
    return !reason;
}
void GuildAuction_Data::CostChange_ConfirmRecive(int64_t _Int32Bid) {
    if (const auto reason = WhyNotBid(_Int32Bid)) return GuildAuction_Error(*reason, _Int32Bid);
    Game().networkMain->BangPa_Bid_Request(BuffBid::Place, i32_SelectBuff_Index, _Int32Bid);
}
void GuildAuction_Data::AuctionBid_Cancel() {
    // Withdrawing needs neither coins nor free places, so only the right, the buff's row and an
    // existing bid are checked.
    if (const auto reason = WhyNotTouch()) return GuildAuction_Error(*reason);
    if (!dic_BidBuffList.Contains(i32_SelectBuff_Index))
        return GuildAuction_Error(AuctionErrorType::GuildAuciton_Error_Empty_BidList);
    Game().networkMain->BangPa_Bid_Request(BuffBid::Withdraw, i32_SelectBuff_Index, 0);
}
void GuildAuction_Data::GuildAuction_Error(AuctionErrorType ErrorType, int64_t bid) const {
    // The name of the enum value is also the key of its text, so renaming a value breaks the
    // lookup.
    const std::string term(EnumName(ErrorType));
    // Only this reason uses the bid; for the others it may stay 0.
    if (ErrorType == AuctionErrorType::GuildAuction_Error_GuildCoin_Check)
        return GameScreen::Toast(ClanShortageText(enum_CostType::Coin, bid, term.c_str()));
    std::string text = Words(term);
    text = ReplaceAll(text, "<MAX_BUFF>", ToText(Limits::BuffsOfBidders));
    text = ReplaceAll(text, "<MAX_BID>", ToText(Limits::BuffBids));
    GameScreen::Toast(ReplaceAll(text, "<MIN_VALUE>", MoneyText(ui32_AuctionCoin_Min, enum_CostType::Coin)));
}
