// Tries and resets. The server first tells how a try went, and then sends the list of all meridians.
#include "ui/growth/meridians/UICon_GyeongMaek.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/meridians/GyeongMaekIconCtrl.h"

std::string UICon_GyeongMaek::WhyNotTry(int times) const {
    if (AllOpen()) return Words("UI.Gyeongmaek.ERROR.MSG.3");
    // This has to come before the price: with all tries used iRemainCount is 0, so the second
    // button's tries would cost 0, and the test of the price would let them pass.
    if (iChallengeCount >= iMaxCount) return Words("UI.Gyeongmaek.ERROR.MSG.2");
    const int64_t price = PriceOf(times);
    return i64Goods() < price ? ShortageText(TryCurrency(), price, "SYSTEM.ERROR.NotEnoughGoods") : "";
}
void UICon_GyeongMaek::GyeongMaekFiveTry(bool bFiveCheck) {
    const int times = bFiveCheck ? iRemainCount() : 1;
    if (const std::string why = WhyNotTry(times); !why.empty()) return GameScreen::Toast(why);
    // Each try is a request of its own: with 3 left, the second button sends three. The counts
    // stay as they are until SetPrefab takes them from the server's list.
    for (int i = 0; i < times; ++i) Game().networkMain->SendGyeongMaekOpen(MeridianAction::Try, iMainTap, iSubTab);
}

// --- A reset. The player is asked twice

auto UICon_GyeongMaek::ResetPrice() const -> Price {
    const auto* base = BaseRow();
    // Null as the currency makes both GyeongMaekReset and CanReset refuse.
    if (!base) return {enum_CostType::Null, 0};
    return {base->_CostType_GyMkEnchant_Restart_GoodsType(), base->_i32_GyMkEnchant_Restart_GoodsValue};
}
bool UICon_GyeongMaek::CanReset() const {
    const Price price = ResetPrice();
    if (price.Currency != enum_CostType::Null &&
        UIManager::instance->GetValueOfPriceType(price.Currency) >= price.Amount)
        return true;
    ToastShortage(price.Currency, price.Amount);
    return false;
}

void UICon_GyeongMaek::GyeongMaekReset() {
    if (AllOpen() || bAnimCheck()) return;
    const auto meridian = Shown();
    if (!meridian || meridian->iGyeongMaek_OpenCount + meridian->iGyeongMaek_ReinCount == 0)
        return ToastWords("UI.Gyeongmaek.RESET.NONE");
    // Whether the player can pay is tested only in AskAgain, after he has seen the cost.
    const auto [currency, price] = ResetPrice();
    if (currency == enum_CostType::Null) return ToastWords("UICon_GyeongMaek.GyeongMaekReset.974.64");
    UIManager& windows = *UIManager::instance;
    const std::string name = windows.GetName_Goods(currency);
    windows.ConfirmWin_Cost({.Label = Words("SYSTEM.BASIC.SPEND") + name, .Cost = price, .Currency = currency},
                            {this, &UICon_GyeongMaek::AskAgain}, Words("UI.Gyeongmaek.CallengeCount"));
}

void UICon_GyeongMaek::AskAgain(bool confirm) {
    // Time has passed while the question stood open, so points may be lighting up and goods may be
    // spent. That is why both are tested again, here and in SendReset.
    if (!confirm || bAnimCheck() || !CanReset()) return;
    // Not null here: CanReset has passed, which needs a currency other than Null, and ResetPrice
    // gives one only if there is a base row.
    const auto* base = BaseRow();
    // The item named is what the tries cost, not what the reset costs.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, &UICon_GyeongMaek::SendReset},
        GameMain::GetTranslationFile("UI.Gyeongmaek.RESET.MSG.2", "<ITEM>",
                                     UIManager::instance->GetName_Goods(base->_CostType_GyMkEnchant_GoodsType())));
}

void UICon_GyeongMaek::SendReset(bool confirm) {
    if (confirm && !bAnimCheck() && CanReset())
        Game().networkMain->SendGyeongMaekOpen(MeridianAction::Reset, iMainTap, iSubTab);
}

// --- The server's list of all meridians

void UICon_GyeongMaek::SetPrefab() {
    // While points wait for the tap, the list must not show them early. GyeongMaekResult clears
    // the count and calls this again.
    if (iMainTap < 0 || iWaitCount > 0) return;
    if (const auto meridian = Shown()) {
        iChallengeCount = meridian->iGyeongMaek_ReinCount;
        FindGyeongMaekPrefab();
    }
    Game().networkMain->AskForFailures(RewardType::Gyeongmaek);
    UpdateUI();
}

void UICon_GyeongMaek::GyeongMaekWait(int iOpenCount) {
    if (iOpenCount == 0) return ToastWords("UI.GYEONGMAEK.ERROR.MSG.8");
    if (!Game().isOlderScreen) return;
    // Answers add up until the tap: after tries that open 2 and 1 points, the text says 3.
    iWaitCount += iOpenCount;
    Text_Result->SetText(GameMain::GetTranslationFile("UI.GYEONGMAEK.RESULT", "<COUNT>", std::to_string(iWaitCount)));
    ShowPart(Obj_Result, true);
    MainGyeongmaek->Wait(iWaitCount);
}
void UICon_GyeongMaek::GyeongMaekResult() {
    ShowPart(Obj_Result, false);
    // Has to come before SetPrefab, which would otherwise return at once.
    iWaitCount = 0;
    SetPrefab();
}

void UICon_GyeongMaek::FirstReward(int iRewardIndex) {
    const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(iRewardIndex, 1);
    if (!skill) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn, {},
        {.Content = GameMain::GetTranslationFile("SYSTEM.ATTAIN.REWARD.MSG.1", "<REWARD>", skill->Skill_Name),
         .Title = Words("SYSTEM.ATTAIN.REWARD")});
}

void UICon_GyeongMaek::ReceiveGyeongMaekReset() {
    MainGyeongmaek->GmIconListReset();
    // The window's own count of tries stays until SetPrefab or a newly chosen sub tab takes it
    // from the record.
    Game().networkMain->SendGyeongMaekList();
}
