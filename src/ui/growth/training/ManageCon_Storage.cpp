/*
 * Shows the money of a centre and the bids of its auction, and moves money in and out.
 * SetManage_Storage fills the page from the details last received and decides what the master may
 * press; ButtonSet then decides by the rules which buttons are seen at all. Each move of money
 * takes two steps: a click opens a window that asks for an amount, and a ConfirmRecive method
 * checks the answer and sends it. The sums shown here are not changed by sending; they follow when
 * the page is filled again.
 */
#include "ui/growth/training/ManageCon_Storage.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/TrainingCentres.h"

using namespace TrainingCentres;

COMPONENT(ManageCon_Storage, Component,
          FIELDS(Control_Training_Manage_, Image_HoldMoney_CostType, Image_PreviousAuctionWinningBid_CostType,
                 Image_MaximumBidAmount_CostType, Text_HoldMoney, Text_PreviousAuctionWinningBid, Text_MaximumBidAmount,
                 Button_Keep, Button_Keep_Individual, Button_TakeOut, Button_AutoDefence, Image_AutoDefenceCheck,
                 _Obj_Button_To_Tranning, _Obj_Button_To_BangPaMaseter, _Obj_Button_To_BangPaStorage,
                 _Obj_Button_To_BangPaStorage_Old, _Obj_Button_To_AllBangPaMembers, _Text_Bottom_Explain),
          ACTIONS(ClickAutoDefence, ClickKeep, ClickKeep_Individual, ClickTakeOut, ClickTakeOut_To_BangPaMaster,
                  ClickTakeOut_To_BangPaMembers))

void ManageCon_Storage::SetManage_Storage(int _Int32TID) {
    Int32_ManageTID = _Int32TID;
    // Without a row there is no currency to show, so the rest of the page is left as it was.
    if (!RowOf(_Int32TID)) return;
    for (const Ref<Image>& icon :
         {Image_HoldMoney_CostType, Image_PreviousAuctionWinningBid_CostType, Image_MaximumBidAmount_CostType})
        ShowCurrency(icon, _Int32TID);
    const auto& detail = Told();
    const enum_CostType currency = CurrencyOf(_Int32TID);
    const int64_t winningBid = detail.Int64_PreviousAuctionWinningBid;
    Text_HoldMoney->SetText(PriceLook::HeldText(detail.Int64_Money, currency));
    Text_PreviousAuctionWinningBid->SetText(MoneyText(winningBid, currency));
    // A bid that can't be doubled has no limit. The window then shows a round sum.
    constexpr int64_t NoLimit = std::numeric_limits<int64_t>::max(), Shown = 9'000'000'000'000'000'000;
    const int64_t highest = Limits::HighestCentreBid(winningBid);
    // The largest int64_t means that there is no limit, so 9,223,372,036,854,775,807 is written as
    // 9,000,000,000,000,000,000. Any other highest bid is written as it is.
    Text_MaximumBidAmount->SetText(MoneyText(highest == NoLimit ? Shown : highest, currency));
    const bool isMaster = Control_Training_Manage::CheckPermissions();
    SetUsable(Button_Keep, isMaster);
    SetUsable(Button_Keep_Individual, isMaster);
    SetUsable(Button_TakeOut, isMaster);
    for (const Ref<SceneObject>& place :
         {_Obj_Button_To_BangPaMaseter, _Obj_Button_To_BangPaStorage_Old, _Obj_Button_To_AllBangPaMembers})
        if (place) SetUsable(place->GetComponentInChildren<Button>(true), isMaster);
    Button_AutoDefence->TakesTouches = isMaster;
    ShowPart(Image_AutoDefenceCheck, detail.Boolean_AutoDefence);
    // This comes after the number of the centre is stored, because ButtonSet finds the currency by
    // it.
    ButtonSet();
}

// Works from the rules alone and not from who is looking: a member who isn't the master sees the
// same buttons, but can't use them.
void ManageCon_Storage::ButtonSet() {
    const bool isNew = HasNewRules();
    const TranningDetailBit& rules = TextDataHolder::GetTextData_Define()._STranningDetailBit;
    const enum_CostType currency = CurrencyOf(Int32_ManageTID);
    // The rules have one switch for coins and one for gold. The centre's currency decides which of them counts.
    const auto allows = [currency](bool money, bool gold) {
        // A centre in coins looks at the first switch only, and one in gold at the second only.
        // For any other currency the answer is no, so the button is hidden even if both switches
        // are on.
        if (currency == enum_CostType::Coin) return money;
        return currency == enum_CostType::Gold && gold;
    };
    // The way to the clan's storage has a button for each set of rules, so the two are never shown
    // together. The newer one also needs its switch.
    ShowPart(_Obj_Button_To_BangPaStorage_Old, !isNew);
    ShowPart(_Obj_Button_To_BangPaStorage,
             isNew && allows(rules._bAccept_Tranning_To_BangPa_Money, rules._bAccept_Tranning_To_BangPa_Gold));
    WriteText(_Text_Bottom_Explain, Words(isNew ? "UI.TRANING.MANAGE_STORAGE_BOTTOMEXPLAIN"
                                                : "UI.TRANING.MANAGE_STORAGE_BOTTOMEXPLAIN_Before"));
    // By the older rules the three below are not touched and keep the visibility they had.
    if (!isNew) return; // the older rules forbid none of the others
    ShowPart(_Obj_Button_To_Tranning, rules._bAccept_BangPa_To_Tranning);
    ShowPart(_Obj_Button_To_BangPaMaseter,
             allows(rules._bAccept_Tranning_To_BangPaMaster_Money, rules._bAccept_Tranning_To_BangPaMaster_Gold));
    ShowPart(_Obj_Button_To_AllBangPaMembers,
             allows(rules._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money,
                    rules._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold));
}

void ManageCon_Storage::ClickAutoDefence() {
    if (Control_Training_Manage::CheckPermissions())
        Control_Training_Manage_->Send(CentreSetting::AutoDefence, Told().Boolean_AutoDefence ? 0 : 1);
}

// --- In

void ManageCon_Storage::ClickKeep() {
    if (!Control_Training_Manage::CheckPermissions()) return;
    const enum_CostType currency = CurrencyOf(Int32_ManageTID);
    // No currency is given here, since Ask sets it from the centre. The clan's money is shown in
    // that same currency.
    Ask(Int32_ManageTID,
        {.Title = Words("UI.Confirm.CostInput.Bangpa.MoneyToTraningStorage"),
         .HeldLabel = HeldByClanText(currency),
         .Placeholder = Words("SYSTEM.ETC.REQUEST_TYPYING_COST"),
         .Held = HeldByClan(currency)},
        {this, [this](int64_t amount) { Keep_ConfirmRecive(CentreSetting::Deposit, amount); }});
}
void ManageCon_Storage::ClickKeep_Individual() {
    if (!Control_Training_Manage::CheckPermissions()) return;
    const bool isGold = IsInGold(Int32_ManageTID);
    // The player's own money takes one step more: the amount goes to Dialogs::Pay first, and only
    // its callback goes on to send. The amount is copied into that callback, because it can run
    // after this function has returned.
    const auto answer = [this](int64_t amount) {
        const auto keep = [this, amount] { Keep_ConfirmRecive(CentreSetting::OwnDeposit, amount); };
        Dialogs::Pay(amount, CurrencyOf(Int32_ManageTID), {this, keep});
    };
    Ask(Int32_ManageTID,
        {.Title = Words("UI.Confirm.CostInput.Bangpa.MoneyToTraningStorage"),
         .HeldLabel = Words(isGold ? "UI.BASIC.CURGOLD" : "UI.BASIC.CURCOIN"),
         .Placeholder = Words("SYSTEM.ETC.REQUEST_TYPYING_COST"),
         .Held = isGold ? int64_t{Game().rubies} : Game().money},
        {this, answer});
}
// Both ways of paying in end here, and the setting tells whose money it is. The least amount is 1;
// 0 and negative amounts bring a message and nothing is sent.
void ManageCon_Storage::Keep_ConfirmRecive(CentreSetting from, int64_t amount) {
    if (amount < 1) return ToastWords("UI.Training.Manage.Storage.Msg_OnTry_MinusValue");
    Control_Training_Manage_->Send(from, amount);
}

// --- Out

void ManageCon_Storage::ClickTakeOut() {
    TakeOut(CentreSetting::ToClan, "UI.Training.Manage.Storage.Explain_Output_To_BangPaStorage");
}
void ManageCon_Storage::ClickTakeOut_To_BangPaMaster() {
    TakeOut(CentreSetting::ToMaster, "UI.Training.Manage.Storage.Explain_Output_To_BangPaMaster");
}
void ManageCon_Storage::ClickTakeOut_To_BangPaMembers() {
    TakeOut(CentreSetting::ToMembers, "UI.Training.Manage.Storage.Explain_WithDraw_Evenly");
}
// The three ways out differ only in the setting that is sent and in the explanation. The setting
// is copied into the callback, so the answer goes to the place whose button was pressed.
void ManageCon_Storage::TakeOut(CentreSetting where, const char* explanation) {
    if (!Control_Training_Manage::CheckPermissions()) return;
    Ask(Int32_ManageTID,
        {.Title = Words("UI.Training.Manage.Storage.Output"),
         .HeldLabel = HeldByCentreText(Int32_ManageTID),
         .Placeholder = Words("UI.Training.Manage.Storage.Msg_Please_Input_CreditValue"),
         .Explanation = Words(explanation),
         .Held = Told().Int64_Money},
        {this, [this, where](int64_t amount) { TakeOut_ConfirmRecive(where, amount); }});
}
void ManageCon_Storage::TakeOut_ConfirmRecive(CentreSetting where, int64_t amount) {
    if (amount < 1) return ToastWords("UI.Training.Manage.Storage.Msg_OnTry_MinusValue");
    // The money is read when the answer comes and not when the window opens, so newer details
    // count. If the centre holds 500, amounts from 1 to 500 are sent, and 501 is refused.
    if (amount > Told().Int64_Money) return ToastWords("UI.Training.Manage.Storage.OverWithDraw");
    Control_Training_Manage_->Send(where, amount);
}
