#include "ui/clans/Control_Donation.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/ClanMatters.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/clans/ClanButton.h"
#include "ui/clans/Control_Donation_Multy.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/CostDialogs.h"

COMPONENT(Control_Donation, UICon,
          FIELDS(Text_RemainDonationCount, Button_Donate, _Image_DonateTypeValue1, _Image_DonateTypeValue2,
                 Text_DonateTypeValue1, Text_DonateTypeValue2, Text_MuchGoldPrice, Control_Donation_Multy),
          ACTIONS(Donate, Close))

namespace {
using enum Control_Donation::Gift;

int64_t PriceOf(int kind) {
    const _SMunpaDonation* listed = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(kind);
    return listed ? listed->_i32Cost : CP_Munpa::BigGiftPrice;
}
bool ShowKind(int kind, const List<Ref<Image>>& icons, const List<Ref<Text>>& labels) {
    const _SMunpaDonation* donation = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(kind);
    if (!donation) return false;
    for (const Ref<Image>& icon : icons) icon->SetSprite(UIManager::instance->GetSprite_Goods(donation->_costType));
    const int values[]{donation->_i32Exp, donation->_i32GetItemCount, donation->_i32GetDonationValue,
                       donation->_i32Cost};
    for (int i = 0; i < std::min<int>(labels.Count(), std::size(values)); ++i) labels[i]->SetText(Amount(values[i]));
    return true;
}
} // namespace

void Control_Donation::Open(int remainCnt) {
    ClanMatters::Update_Munpa(ClanMatter::Donation, false);
    UICon::Open();
    Control_Donation_Multy->Close();
    if (!ShowKind(Coins, _Image_DonateTypeValue1, Text_DonateTypeValue1) ||
        !ShowKind(Gold, _Image_DonateTypeValue2, Text_DonateTypeValue2))
        return Close();
    SetRemain(remainCnt);
}
// Too dear a portion is dark and its price red; pressed, it tells what the player has.
void Control_Donation::ShowWhatCanBePaid() {
    constexpr int Price = 3;
    const Ref<Text> prices[] = {Text_DonateTypeValue1[Price], Text_DonateTypeValue2[Price], Text_MuchGoldPrice};
    for (int i = 0; i < static_cast<int>(std::size(prices)); ++i) {
        const int kind = i + 1;
        const bool canPay =
            PriceLook::ShowPrice(prices[i], PriceOf(kind), kind == Coins ? enum_CostType::Coin : enum_CostType::Gold);
        if (!canPay && Button_Donate.Has(i)) SetLit(Button_Donate[i], false);
    }
}
void Control_Donation::Close() {
    Control_Donation_Multy->Close();
    UICon::Close();
}
void Control_Donation::SetRemain(int i32Remain) {
    i32RemainCnt = i32Remain;
    Text_RemainDonationCount->SetText(ReplaceAll(Words("UI.MUNPA.DONATION.COUNT"), "#", ToText(i32Remain)));
    const bool isLeft = i32Remain >= 1;
    for (const Ref<Image>& button : Button_Donate)
        ClanButton::Set(button, isLeft ? ClanButton::Lit : ClanButton::Grey, isLeft);
    if (isLeft) ShowWhatCanBePaid();
}

void Control_Donation::Donate(Gift gift) {
    if (i32RemainCnt < 1) return ToastWords("UI.Bangpa.ERROR.MSG12");
    if (gift != MuchGold && TextDataHolder::GetTextData_Define()._bActiveMultyDonation)
        return Control_Donation_Multy->Open(gift);
    const int64_t price = PriceOf(gift);
    const auto ask = [gift, price](const std::string& what, const std::string& held, int64_t holding,
                                   const std::string& title, enum_CostType cost) {
        UIManager::instance->ConfirmWin_Cost(
            {.Label = what, .Cost = price, .HeldLabel = held, .Held = holding, .Currency = cost},
            [gift](bool confirm) {
                if (confirm) Game().networkMain->MunpaProcess(0, ClanAction::Donate, gift);
            },
            title);
        NoteBothDiamonds(cost);
    };
    const GameMain& game = Game();
    if (gift == Coins)
        ask(Words("UI.Bangpa.Coin.Donation"), Words("SYSTEM.CURRENT.Coin"), game.money, Words("UI.Bangpa.Alarm.MSG6"),
            enum_CostType::Coin);
    else if (gift == Gold)
        ask(Words("UI.Bangpa.Gold.Donation"), Words("UI.BASIC.CURGOLD"), game.rubies, Words("UI.Bangpa.Alarm.MSG6"),
            enum_CostType::Gold);
    else if (gift == MuchGold)
        ask(GameMain::GetAutoTranslate("Control_Donation.Donate.161.48"),
            GameMain::GetAutoTranslate("Control_Donation.Donate.161.65"), game.rubies,
            GameMain::GetAutoTranslate("Control_Donation.Donate.161.122"), enum_CostType::Gold);
}
