#include "ui/clans/Control_Donation.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanGift.h"
#include "requests/ClanOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/clans/Control_Donation_Multy.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(Control_Donation, UICon,
          FIELDS(Text_RemainDonationCount, Button_Donate, _Image_DonateTypeValue1, _Image_DonateTypeValue2,
                 Text_DonateTypeValue1, Text_DonateTypeValue2, Text_DonateTypeValue3, Control_Donation_Multy),
          ACTIONS(Donate, Close))

namespace {
using enum Control_Donation::Gift;

struct GiftPrice {
    enum_CostType Currency;
    int64_t Sum;
};
GiftPrice PriceOf(Control_Donation::Gift gift) {
    // The tables of running servers may list only the first two kinds. This is the price of the third one there.
    constexpr GiftPrice Unlisted{enum_CostType::Gold, 900};
    const _SMunpaDonation* listed = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(gift);
    return listed ? GiftPrice{listed->_costType, PriceOfGifts(listed->_i32Cost, 1)} : Unlisted;
}
bool ShowKind(int kind, const List<Ref<Image>>& icons, const List<Ref<Text>>& labels) {
    const _SMunpaDonation* donation = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(kind);
    if (!donation) return false;
    for (const Ref<Image>& icon : icons) icon->SetSprite(UIManager::instance->GetSprite_Goods(donation->_costType));
    const ClanGift brings =
        BroughtBy({donation->_i32Exp, donation->_i32GetItemCount, donation->_i32GetDonationValue}, 1);
    // In the order of the labels; the price is the last one.
    const int64_t values[]{brings.Exp, brings.Tokens, brings.Credit, PriceOfGifts(donation->_i32Cost, 1)};
    for (int i = 0; i < std::min<int>(labels.Count(), std::size(values)); ++i) labels[i]->SetText(Amount(values[i]));
    return true;
}
} // namespace

void Control_Donation::Open() {
    ClanMatters::Update_Munpa(ClanMatter::Donation, false);
    UICon::Open();
    Control_Donation_Multy->Close();
    if (!ShowKind(Coins, _Image_DonateTypeValue1, Text_DonateTypeValue1) ||
        !ShowKind(Gold, _Image_DonateTypeValue2, Text_DonateTypeValue2))
        return Close();
    ShowKind(MuchGold, {}, Text_DonateTypeValue3); // if it isn't listed, only its price is known
    const int i32RemainCnt = MyMunpaData().iRemainDonateCnt;
    SetRemain(i32RemainCnt);
}
// A donation that the player can't afford gets a dark button and a red price. A press then says how much he has.
void Control_Donation::ShowWhatCanBePaid() {
    const std::pair<Gift, Ref<Text>> prices[] = {{Coins, Text_DonateTypeValue1.Last()},
                                                 {Gold, Text_DonateTypeValue2.Last()},
                                                 {MuchGold, Text_DonateTypeValue3.Last()}};
    for (const auto& [gift, label] : prices) {
        const int button = gift - Coins;
        const GiftPrice price = PriceOf(gift);
        const bool canPay = PriceLook::ShowPrice(label, price.Sum, price.Currency);
        if (!canPay && Button_Donate.Has(button)) SetLit(Button_Donate[button], false);
    }
}
void Control_Donation::Close() {
    Control_Donation_Multy->Close();
    UICon::Close();
}
void Control_Donation::SetRemain(int i32Remain) {
    Text_RemainDonationCount->SetText(ReplaceAll(Words("UI.MUNPA.DONATION.COUNT"), "#", TimesLeftText(i32Remain)));
    const bool isLeft = i32Remain >= 1;
    for (const Ref<Image>& button : Button_Donate) SetUsable(button, isLeft);
    if (isLeft) ShowWhatCanBePaid();
}

void Control_Donation::Donate(Gift gift) {
    if (MyMunpaData().iRemainDonateCnt < 1) return ToastWords("UI.Bangpa.ERROR.MSG12");
    if (gift != MuchGold && TextDataHolder::GetTextData_Define()._bActiveMultyDonation)
        return Control_Donation_Multy->Open(gift);
    const GiftPrice price = PriceOf(gift);
    AskForDonation(price.Currency, price.Sum, "UI.Bangpa.Alarm.MSG6", OnYes([gift] { ClanOrders::Donate(gift); }));
}

void AskForDonation(enum_CostType currency, int64_t price, const char* question, Delegate_ConfirmReceive_Cost answer) {
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words(currency == enum_CostType::Coin ? "SYSTEM.COIN.DONATION" : "SYSTEM.GOLD.DONATION"),
         .Cost = price,
         .Currency = currency},
        std::move(answer), Words(question));
}
