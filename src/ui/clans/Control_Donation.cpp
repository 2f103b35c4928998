#include "ui/clans/Control_Donation.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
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

COMPONENT(Control_Donation, UICon,
          FIELDS(Text_RemainDonationCount, Button_Donate, _Image_DonateTypeValue1, _Image_DonateTypeValue2,
                 Text_DonateTypeValue1, Text_DonateTypeValue2, Text_MuchGoldPrice, Control_Donation_Multy),
          ACTIONS(Donate, Close))

namespace {
using enum Control_Donation::Gift;

// The currency of a donation, and the words of the question before it.
struct Offer {
    enum_CostType Currency;
    const char *Label, *HeldLabel, *Title;
};
const Offer& OfferOf(Control_Donation::Gift gift) {
    static constexpr Offer coins{enum_CostType::Coin, "UI.Bangpa.Coin.Donation", "SYSTEM.CURRENT.Coin",
                                 "UI.Bangpa.Alarm.MSG6"};
    static constexpr Offer gold{enum_CostType::Gold, "UI.Bangpa.Gold.Donation", "UI.BASIC.CURGOLD",
                                "UI.Bangpa.Alarm.MSG6"};
    static constexpr Offer muchGold{enum_CostType::Gold, "Control_Donation.Donate.161.48",
                                    "Control_Donation.Donate.161.65", "Control_Donation.Donate.161.122"};
    return gift == Coins ? coins : gift == Gold ? gold : muchGold;
}

int64_t PriceOf(int kind) {
    const _SMunpaDonation* listed = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(kind);
    return listed ? listed->_i32Cost : CP_Munpa::BigGiftPrice;
}
bool ShowKind(int kind, const List<Ref<Image>>& icons, const List<Ref<Text>>& labels) {
    const _SMunpaDonation* donation = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(kind);
    if (!donation) return false;
    for (const Ref<Image>& icon : icons) icon->SetSprite(UIManager::instance->GetSprite_Goods(donation->_costType));
    // In the order of the labels; the price is the last one.
    const int values[]{donation->_i32Exp, donation->_i32GetItemCount, donation->_i32GetDonationValue,
                       donation->_i32Cost};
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
    const int i32RemainCnt = MyMunpaData().iRemainDonateCnt;
    SetRemain(i32RemainCnt);
}
// A donation that the player can't afford gets a dark button and a red price. A press then says how much he has.
void Control_Donation::ShowWhatCanBePaid() {
    const std::pair<Gift, Ref<Text>> prices[] = {
        {Coins, Text_DonateTypeValue1.Last()}, {Gold, Text_DonateTypeValue2.Last()}, {MuchGold, Text_MuchGoldPrice}};
    for (const auto& [gift, label] : prices) {
        const int button = gift - Coins;
        const bool canPay = PriceLook::ShowPrice(label, PriceOf(gift), OfferOf(gift).Currency);
        if (!canPay && Button_Donate.Has(button)) SetLit(Button_Donate[button], false);
    }
}
void Control_Donation::Close() {
    Control_Donation_Multy->Close();
    UICon::Close();
}
void Control_Donation::SetRemain(int i32Remain) {
    Text_RemainDonationCount->SetText(ReplaceAll(Words("UI.MUNPA.DONATION.COUNT"), "#", ToText(i32Remain)));
    const bool isLeft = i32Remain >= 1;
    for (const Ref<Image>& button : Button_Donate) ClanButton::Allow(button, isLeft);
    if (isLeft) ShowWhatCanBePaid();
}

void Control_Donation::Donate(Gift gift) {
    if (MyMunpaData().iRemainDonateCnt < 1) return ToastWords("UI.Bangpa.ERROR.MSG12");
    if (gift != MuchGold && TextDataHolder::GetTextData_Define()._bActiveMultyDonation)
        return Control_Donation_Multy->Open(gift);
    const Offer& offer = OfferOf(gift);
    UIManager& windows = *UIManager::instance;
    windows.ConfirmWin_Cost(
        {.Label = Words(offer.Label),
         .Cost = PriceOf(gift),
         .HeldLabel = Words(offer.HeldLabel),
         .Held = windows.GetValueOfPriceType(offer.Currency),
         .Currency = offer.Currency,
         .HeldNote = PriceLook::BothDiamonds(offer.Currency)},
        [gift](bool confirm) {
            if (confirm) Game().networkMain->MunpaProcess(0, ClanAction::Donate, gift);
        },
        Words(offer.Title));
}
