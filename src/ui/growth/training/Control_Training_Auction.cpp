/*
 * Shows the auction of one centre in the form that its phase calls for, and sends the clan's bid,
 * withdrawal or defence. Open stores the centre's number, by which the other methods find its name
 * and currency; the amounts come from Told() and Auction(). One countdown serves both the bidding
 * and the defence. The clicks check the phase and the player's rank again, and the results of the
 * requests come back through CentreAnswers.
 */
#include "ui/growth/training/Control_Training_Auction.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/training/TrainingCentres.h"
#include "ui/growth/training/UICon_Training_List.h"

using namespace TrainingCentres;

COMPONENT(Control_Training_Auction, UICon,
          FIELDS(BidLimiteInfo, Not_In_ProgressCon, In_ProgressCon, BidDefenceCon, Image_MinimumBid_CostType,
                 Image_MaximumBid_CostType, Image_MyBangPaBid_CostType, Image_HighestBid_CostType, Text_Name,
                 Text_MinimumBid, Text_MaximumBid, Text_AuctionDate, Text_AuctionBiddersCnt, Test_MyBangPaBid,
                 Text_BidTime, Text_DefenceRemainTime, Text_HighestBid, Button_MaxBid, Button_Bid, Button_BidCancel,
                 Button_BidDefence),
          ACTIONS(ClickHelp, ClickBid, ClickBidCancel, ClickDefence))

namespace {
std::string NameOf(int centre) {
    const auto* row = RowOf(centre);
    return row ? row->String_Training_Name : "";
}
} // namespace

// Goes by the phase in Told(), which the countdown doesn't change. That is why TimeOff has to hide
// the buttons itself.
bool Control_Training_Auction::BidCheck() const {
    return Told().UInt32_Training_AuctionState == CentrePhase::Bidding && IsClanMaster();
}
// Being master isn't enough here: the master of a clan that only bid gets false, because
// Boolean_Training_Owners must hold too.
bool Control_Training_Auction::DefenceCheck() const {
    return Told().UInt32_Training_AuctionState == CentrePhase::Defence && Told().Boolean_Training_Owners &&
           IsClanMaster();
}

void Control_Training_Auction::Open(int _Int32TID) {
    UICon::Open();
    if (!RowOf(_Int32TID)) return;
    // A quiet auction starts no countdown of its own, so one left from an earlier opening would go
    // on if it weren't stopped here.
    remaining.Stop();
    // Must be set before the methods below run, since they take the currency from it, and Close
    // asks for the details of this centre.
    Int32_AuctionTID = _Int32TID;
    Text_Name->SetText(GameMain::GetTranslationFile("UI.TRANING.AUCTION.OF", "<NAME>", NameOf(_Int32TID)));
    for (const Ref<Image>& icon :
         {Image_MinimumBid_CostType, Image_MaximumBid_CostType, Image_MyBangPaBid_CostType, Image_HighestBid_CostType})
        ShowCurrency(icon, _Int32TID);
    const uint32_t phase = Told().UInt32_Training_AuctionState;
    // The parts below cover Quiet, Bidding and Defence. A phase beyond these leaves them as they
    // are.
    if (phase > CentrePhase::Defence) return;
    ShowPart(BidLimiteInfo, phase != CentrePhase::Defence);
    ShowPart(Not_In_ProgressCon, phase == CentrePhase::Quiet);
    ShowPart(In_ProgressCon, phase == CentrePhase::Bidding);
    ShowPart(BidDefenceCon, phase == CentrePhase::Defence);
    // Leaves before ShowLimits, because BidLimiteInfo is hidden during the defence. Only a quiet
    // auction gets as far as the date at the end.
    if (phase == CentrePhase::Defence) return ShowDefence();
    ShowLimits();
    if (phase == CentrePhase::Bidding) return ShowBidding();
    Text_AuctionDate->SetText(Words("UI.TRANING.AUCTION.DAY") + DateTimeText(Told().UInt32_AuctionDate));
}
void Control_Training_Auction::Close() {
    // Stopped first, so that TimeOff can't run for an auction that is no longer shown. Refused
    // clicks, a refused bid and a finished defence all end here.
    remaining.Stop();
    if (const auto list = OpenTrainingList()) list->ClickDetail(Int32_AuctionTID);
    UICon::Close();
}

void Control_Training_Auction::ShowLimits() {
    // Uses the same LeastBid as the check in Bid_ConfirmRecive, so the amount shown is the one
    // enforced. A maximum exists only for a centre that a clan runs.
    Text_MinimumBid->SetText(
        MoneyText(Limits::LeastBid(Auction().Int64_PreviousAuctionWinningBid), CurrencyOf(Int32_AuctionTID)));
    Text_MaximumBid->SetText(IsRunByClan() ? MoneyText(Auction().Int64_MaximumBidLimit, CurrencyOf(Int32_AuctionTID))
                                           : NoneText);
}
void Control_Training_Auction::ShowBidding() {
    const auto& auction = Auction();
    // 0 means that the clan has no bid. With a bid of 500, the amount and only the cancel button
    // appear, so changing a bid means withdrawing it first. With 0, the bid button appears, and
    // the one for the maximum only if there is a maximum.
    const bool hasBid = auction.Int64_MyAuctionBid != 0;
    Text_AuctionBiddersCnt->SetText(ToText(auction.Int32_AuctionBiddersCnt) + Words("UI.TRAINING.AUCTION.CLANS"));
    ShowPart(Image_MyBangPaBid_CostType, hasBid);
    Test_MyBangPaBid->SetText(hasBid ? MoneyText(auction.Int64_MyAuctionBid, CurrencyOf(Int32_AuctionTID)) : NoneText);
    ShowPart(Button_MaxBid, !hasBid && IsRunByClan());
    ShowPart(Button_Bid, !hasBid);
    ShowPart(Button_BidCancel, hasBid);
    CountDownOn(Text_BidTime, "UI.TRANING.AUCTION.MSG.1", "UI.TRANING.AUCTION.MSG.5");
}
void Control_Training_Auction::ShowDefence() {
    Text_HighestBid->SetText(MoneyText(Auction().Int64_HighestBidAuctionBid, CurrencyOf(Int32_AuctionTID)));
    // Other players still see the highest bid and the countdown, just without the button.
    ShowPart(Button_BidDefence, DefenceCheck());
    CountDownOn(Text_DefenceRemainTime, "UI.TRANING.AUCTION.MSG.3", "UI.TRANING.AUCTION.MSG.6");
}

void Control_Training_Auction::CountDownOn(const Ref<Text>& label, const char* runningKey, const char* overKey) {
    // Turns a duration into the moment of the end: 90 seconds left at server time 1000 gives 1090.
    // The function outlives this call. It holds its own copy of the label's Ref, but only the
    // pointers of the two keys, so pass string literals.
    remaining.Start(*this, CountDown::ServerNow() + Auction().UInt32_RemainSec, [=, this](int64_t left) {
        if (left > 0) return CountDown::Write(label, left, TimeLeftText(left, Words(runningKey)));
        label->SetText(Words(overKey));
        TimeOff();
    });
}
// Hides the buttons of both phases, since either countdown can end here. The window stays open
// with the text for the end.
void Control_Training_Auction::TimeOff() {
    for (const Ref<SceneObject>& button : {Button_MaxBid, Button_Bid, Button_BidCancel, Button_BidDefence})
        ShowPart(button, false);
    if (const auto list = OpenTrainingList()) list->Boolean_ListUpdate = true;
}

void Control_Training_Auction::ClickHelp() {
    // The texts in the table mark line breaks with "|".
    const std::string& text = TextDataHolder::GetTextData_Define().Value(
        IsInGold(Int32_AuctionTID) ? "Traning_Auction_Help_Gold" : "Traning_Auction_Help_Money");
    UIManager::instance->ConfirmWin_Explain(ReplaceAll(text, "|", "\n"), Words("UI.Training.List.Auction"), nullptr);
}

// --- Bids

void Control_Training_Auction::ClickBid(Suggested suggested) {
    if (!IsListed(Int32_AuctionTID)) return;
    // The phase may have changed since the button was shown. Closing also fetches the details
    // anew.
    if (!BidCheck()) {
        ToastWords("UI.TRANING.AUCTION.MSG.7"); // only masters of clans can bid, and only during the auction
        return Close();
    }
    // The suggestion isn't limited to what the clan holds: with a limit of 5000 and 3000 held,
    // Highest suggests 5000, which Bid_ConfirmRecive then refuses.
    Ask(Int32_AuctionTID,
        {.Title = NameOf(Int32_AuctionTID) + " " + Words("UI.Confirm.Tra.Auction.Cost.Bid"),
         .HeldLabel = HeldByClanText(CurrencyOf(Int32_AuctionTID)),
         .Placeholder = Words("UI.Confirm.CostInput.Bid.Money"),
         .Held = Auction().Int64_HoldBangPaCoin,
         .Suggested = suggested == Highest ? Auction().Int64_MaximumBidLimit : 0},
        {this, &Control_Training_Auction::Bid_ConfirmRecive});
}
// Both limits are themselves allowed. With a least bid of 100, a maximum of 500 and 300 held, 99
// and 501 are refused by the limits, 400 for lack of money, and 300 is sent.
void Control_Training_Auction::Bid_ConfirmRecive(int64_t _Int64Bid) {
    const auto& auction = Auction();
    if (_Int64Bid < Limits::LeastBid(auction.Int64_PreviousAuctionWinningBid))
        return ToastWords("UI.TRANING.AUCTION.MSG.8");
    if (IsRunByClan() && _Int64Bid > auction.Int64_MaximumBidLimit) return ToastWords("UI.TRANING.AUCTION.MSG.9");
    if (_Int64Bid > auction.Int64_HoldBangPaCoin)
        return GameScreen::Toast(
            ShortageText("", _Int64Bid, auction.Int64_HoldBangPaCoin, "UI.TRANING.AUCTION.MSG.10"));
    // Nothing changes on the screen yet; CentreAnswers::ShowBid or EndBid does that when the
    // answer comes.
    Game().networkMain->Training(TrainingAction::Bid, Int32_AuctionTID, _Int64Bid);
}

void Control_Training_Auction::ClickBidCancel() {
    if (!IsListed(Int32_AuctionTID)) return;
    if (!BidCheck() || Auction().Int64_MyAuctionBid == 0) return Close();
    // The function keeps the number of the centre that the question was about, even if
    // Int32_AuctionTID changes before the player answers.
    Confirm(Words("UI.TRANING.AUCTION.MSG.11"),
            [centre = Int32_AuctionTID] { Game().networkMain->Training(TrainingAction::Withdraw, centre); });
}

// By the newer rules the clan pays for this, by the older rules the money of the centre does.
void Control_Training_Auction::ClickDefence() {
    // Without a highest bid there is nothing to match, so the window just closes.
    if (Auction().Int64_HighestBidAuctionBid == 0 || !DefenceCheck()) return Close();
    const enum_CostType currency = CurrencyOf(Int32_AuctionTID);
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("UI.TRANING.AUCTION.HIGHEST.BID.AMOUNT"),
         .Cost = Auction().Int64_HighestBidAuctionBid,
         .HeldLabel = HasNewRules() ? HeldByClanText(currency) : HeldByCentreText(Int32_AuctionTID),
         .Held = HasNewRules() ? Auction().Int64_HoldBangPaCoin : Told().Int64_Money,
         .Currency = currency},
        [centre = Int32_AuctionTID](bool confirm) {
            // After the server's answer, CentreAnswers::ShowBid closes the auction.
            if (confirm) Game().networkMain->Training(TrainingAction::Defend, centre);
        },
        GameMain::GetTranslationFile("UI.TRANING.AUCTION.DEFENSE", "<NAME>", NameOf(Int32_AuctionTID)));
}
