/*
 * Fills the page with the grade, the upkeep and the stats of a centre, and turns its buttons into
 * questions whose answers are sent to the server. SetManage_Level stores the number of the centre
 * first, since the parts it calls and the later clicks look up the currency by it. What is shown
 * comes from Told(), the details last received, so a click changes nothing here by itself. The
 * price of a reset is worked out in one place, for the text, the question and the last check
 * alike.
 */
#include "ui/growth/training/ManageCon_Level.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/TrainingCentres.h"

using namespace TrainingCentres;

COMPONENT(ManageCon_Level, Component,
          FIELDS(Control_Training_Manage_, Text_Training_Grade, Text_Training_Exp, Text_CostTitle,
                 Text_Training_GradeUpCost, Text_GradeMaintainTime, Text_GradeMaintainExp, Text_Training_RemainStat,
                 Text_ResetPrice, Image_Training_Exp, Image_GradeMaintainExp, Image_Training_GradeUpCostType,
                 Button_GradeUp, Button_Reset, Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con,
                 Text_TrainingCenter_Stat_Agility, Text_TrainingCenter_Stat_Technic, Button_pluse_Pow, Button_plus_Con,
                 Button_plus_Agility, Button_plus_Technic, _ObjLock_Button_StatUp, _Text_BottomExplain),
          ACTIONS(ClickGradeUp, ClickStatInit, ClickStatUp))

namespace {
struct Price {
    enum_CostType Currency;
    int Amount;
};
// By the newer rules both the currency and the amount come from the define table. By the older
// ones it is a fixed amount of gold.
Price ResetPrice() {
    const TranningDetailBit& rules = TextDataHolder::GetTextData_Define()._STranningDetailBit;
    constexpr Price ByOlderRules{enum_CostType::Gold, Limits::OlderCentreReset};
    return HasNewRules() ? Price{rules._CostType_Reset, rules._i32_ResetCost} : ByOlderRules;
}
// The price for taking back raised stats. It is shown beforehand, since each point that is spent counts at once. Empty
// if operators don't allow that; by the older rules it is always possible.
std::string ResetPriceText() {
    if (HasNewRules() && !TextDataHolder::GetTextData_Define()._STranningDetailBit._bAccept_ResetStat) return "";
    const Price price = ResetPrice();
    // Only the name is swapped: gold is called by the name of TotalDia, while CostText below still
    // gets the real currency to write the amount.
    const enum_CostType named = price.Currency == enum_CostType::Gold ? enum_CostType::TotalDia : price.Currency;
    return ReplaceAll(
        Words("UI.TRANING.STAT.RESET.PRICE"), "<PRICE>",
        MoneyText(UIManager::instance->GetName_Goods(named), PriceLook::CostText(price.Amount, price.Currency)));
}
void ShowShare(const Ref<Image>& bar, const Ref<Text>& label, uint32_t experience, int whole) {
    // Both sides become floats first, since whole numbers would give 0 for each share below 1.
    // With 1800 of 3600 points the share is 0.5, which fills half of the bar. The whole must not
    // be 0.
    const float share = static_cast<float>(experience) / static_cast<float>(whole);
    bar->SetFillAmount(share);
    label->SetText("EXP " + ExpPartText(share, {.All = true}));
}
// One raised stat is enough. ShowRaising dims the reset button by this and ClickStatInit refuses
// by it, so the look and the answer of the button agree.
bool IsAnyRaised() {
    const auto& told = Told();
    return told.UInt32_Stat_Pow != 0 || told.UInt32_Stat_Con != 0 || told.UInt32_Stat_Agility != 0 ||
           told.UInt32_Stat_Technic != 0;
}
} // namespace

void ManageCon_Level::SetManage_Level(int _Int32TID) {
    Int32_ManageTID = _Int32TID;
    const auto* row = RowOf(_Int32TID);
    // For a number without a row the page keeps what it showed before, though the new number is
    // already stored.
    if (!row) return;
    // The whole is the same for the grade and for the upkeep, so the two bars can be compared. If
    // a scale took 10 hours, it would be 10 * 3600 = 36000 points.
    ShowGrade(GetMaxExp(row->Int32_Training_Scale));
    ShowUpkeep(GetMaxExp(row->Int32_Training_Scale));
    ShowRaising();
    ShowStats({Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility,
               Text_TrainingCenter_Stat_Technic});
    const auto& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    // Without this entry in the table the text at the bottom stays as the layout has it.
    if (const std::string* text = defines.Find("ManageCon_Level_Explain")) WriteText(_Text_BottomExplain, *text);
}
void ManageCon_Level::ShowGrade(int wholeExperience) {
    const auto& detail = Told();
    Text_Training_Grade->SetText(GradeText(detail.UInt32_Training_Grade, GradeIn::Management));
    ShowShare(Image_Training_Exp, Text_Training_Exp, detail.UInt32_Exp, wholeExperience);
    ShowCurrency(Image_Training_GradeUpCostType, Int32_ManageTID);
    Text_CostTitle->SetText(Words("UI.Training.Enter.Upgrade.Cost") + " " +
                            Words(HasNewRules() ? "UI.Training.Enter.ClanPays" : "UI.Training.Enter.CentrePays"));
    Text_Training_GradeUpCost->SetText(PriceLook::CostText(detail.UInt32_UpgradeCost, CurrencyOf(Int32_ManageTID)));
    // The experience is unsigned and the whole is a signed int, so it is widened to compare them
    // as signed numbers. Exactly the whole is enough: 36000 of 36000 lets the master raise the
    // grade, 35999 doesn't.
    SetUsable(Button_GradeUp,
              int64_t{detail.UInt32_Exp} >= wholeExperience && Control_Training_Manage::CheckPermissions());
}
void ManageCon_Level::ShowRaising() {
    const uint32_t left = Told().UInt32_Stat_Remain;
    const bool isMaster = Control_Training_Manage::CheckPermissions();
    ShowPart(Button_Reset, isMaster);
    SetLit(Button_Reset->GetComponent<Image>(), IsAnyRaised()); // a press says that nothing is raised
    WriteText(Text_ResetPrice, isMaster ? ResetPriceText() : std::string());
    // Raising needs an unspent point as well as the master. The lock is the exact opposite of
    // this, so the lock and the four buttons can't disagree.
    const bool canRaise = left != 0 && isMaster;
    ShowPart(_ObjLock_Button_StatUp, !canRaise);
    // The master is told that no points are left, anyone else that only the master may do this.
    // The reason is set even while the buttons work, so it never stays behind from an earlier
    // state.
    const std::string why = Words(isMaster ? "UI.Training.Enter.Stats.None" : "SYSTEM.MUNPA_MASTER.ONLY_ERROR");
    for (const Ref<Button>& button : {Button_pluse_Pow, Button_plus_Con, Button_plus_Agility, Button_plus_Technic}) {
        button->SetInteractable(canRaise);
        button->SetWhyDead(why);
    }
    Text_Training_RemainStat->SetText(fmt::format("{}<color={}> {}</color>",
                                                  Words("UI.Training.Enter.Stats.Distribution"), TextColours::Bright,
                                                  UnspentPointsText(left)));
}

// Shows how much experience the centre needs at the next auction to keep its grade.
void ManageCon_Level::ShowUpkeep(int wholeExperience) {
    const int64_t left = CountDown::SecondsUntil(Told().UInt32_AuctionDate);
    // With no time left there is nothing to count down. The bar and both texts are reset by hand,
    // as they could still show the values of an earlier fill.
    if (left == 0) {
        Image_GradeMaintainExp->SetFillAmount(0);
        Text_GradeMaintainExp->SetText("EXP 00.00%");
        return Text_GradeMaintainTime->SetText(NoneText);
    }
    ShowShare(Image_GradeMaintainExp, Text_GradeMaintainExp, Told().UInt32_LvDownExp, wholeExperience);
    CountDown::Write(Text_GradeMaintainTime, left,
                     NamedText(Words("UI.Training.Enter.Left.Period"), TimeLeftText(left, TimeForm::InWords)));
}

// By the newer rules the clan pays for this, by the older rules the money of the centre does.
void ManageCon_Level::ClickGradeUp() {
    if (!Control_Training_Manage::CheckPermissions()) return;
    const enum_CostType currency = CurrencyOf(Int32_ManageTID);
    const bool isNew = HasNewRules();
    // The question sets the cost beside the money that will pay for it. The label and the sum must
    // be chosen by the same rules, or the window would name one purse and show the content of
    // another.
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("UI.Training.Enter.Upgrade.Cost"),
         .Cost = Told().UInt32_UpgradeCost,
         .HeldLabel = isNew ? HeldByClanText(currency)
                            : Words(currency == enum_CostType::Coin ? "UI.Training.Enter.TraningAccount_Money"
                                                                    : "UI.Training.Enter.TraningAccount_Gold"),
         .Held = isNew ? HeldByClan(currency) : int64_t{Told().Int64_Money},
         .Currency = currency},
        {this, OnYes([this] { Control_Training_Manage_->Send(CentreSetting::RaiseGrade, 0); })},
        Words("UI.Training.Enter.Traning_GradeUpgrade"));
}

void ManageCon_Level::ClickStatInit() {
    if (!Control_Training_Manage::CheckPermissions()) return;
    // The button can still be pressed while it is dim, so this case gets a message and not a
    // price.
    if (!IsAnyRaised()) return ToastWords("UI.TRANING.STAT.RESET.NONE");
    const Price price = ResetPrice();
    // The define table names the currency by the newer rules. Only coins and gold go on to the
    // question; for another currency the click ends here without a message.
    if (price.Currency != enum_CostType::Coin && price.Currency != enum_CostType::Gold) return;
    UIManager::instance->ConfirmWin_Cost({.Label = Words("UI.TRANING.STAT.RESET.COST"),
                                          .Cost = price.Amount,
                                          .HeldLabel = HeldByClanText(price.Currency),
                                          .Held = HeldByClan(price.Currency),
                                          .Currency = price.Currency},
                                         {this, OnYes([this] { StatInit_ConfirmRecive(); })},
                                         Words("UI.TRANING.STAT.RESET"));
}
void ManageCon_Level::StatInit_ConfirmRecive() {
    // The price and the clan's money are read again, because either may have changed while the
    // question was open. A clan that holds exactly the price can pay: with a price of 100, 100 is
    // enough and 99 brings the message.
    const Price price = ResetPrice();
    if (HeldByClan(price.Currency) < price.Amount)
        return GameScreen::Toast(ClanShortageText(price.Currency, price.Amount, "SYSTEM.ERROR.BuyError_2"));
    Control_Training_Manage_->Send(CentreSetting::ResetStats, 0);
}

void ManageCon_Level::ClickStatUp(int _Int32StatType) {
    static constexpr const char* stats[] = {"UI.TRANING.UPGRADE.STR", "UI.TRANING.UPGRADE.CON",
                                            "UI.TRANING.UPGRADE.MIN", "UI.TRANING.UPGRADE.PRO"};
    // The types count from 1 and the array from 0, so type 1 takes the first text and type 4 the
    // last. 0 and 5 are ignored, which keeps the index below inside the array.
    if (_Int32StatType < 1 || _Int32StatType > static_cast<int>(std::size(stats))) return;
    Confirm(
        Trim(Words(stats[_Int32StatType - 1]) + "\n" + ResetPriceText()),
        {this, [this, _Int32StatType] { Control_Training_Manage_->Send(CentreSetting::RaiseStat, _Int32StatType); }});
}
