/*
 * Shows the kinds of gifts to the clan with what they bring and cost, and starts a donation. The
 * first two gifts have fixed parts in the window and the others get rows; PanelsOf brings both
 * into one form so that ShowValues and SetRemain can treat them alike. Open fills in the gains
 * first, then SetRemain the prices and buttons. A press leads to Donate, which opens the dialog
 * for several gifts or asks about a single one before the order is sent.
 */
#include "ui/clans/Control_Donation.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanPayments.h"
#include "requests/ClanOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/clans/Control_Donation_Multy.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(ListItem_Donation, ListItem, FIELDS(Text_Title, Image_Goods, Text_Values, Button_Give), ACTIONS(ClickDonate))
COMPONENT(Control_Donation, UICon,
          FIELDS(Text_RemainDonationCount, Button_Donate, _Image_DonateTypeValue1, _Image_DonateTypeValue2,
                 Text_DonateTypeValue1, Text_DonateTypeValue2, ListItem_MoreDonations, Control_Donation_Multy),
          ACTIONS(Donate, Close))

namespace {
using enum Control_Donation::Gift;

const Dictionary<int, _SMunpaDonation>& ListedGifts() {
    return TextDataHolder::GetTextData_Define().m_dicMunpaDonation;
}
struct GiftPrice {
    enum_CostType Currency;
    int64_t Sum;
};
// Falls back to Unlisted for a number that the table lacks. Open's checks leave only MuchGold for
// that case.
GiftPrice PriceOf(int gift) {
    // The tables of running servers may list only the first two kinds. This is the price of the third one there.
    constexpr GiftPrice Unlisted{enum_CostType::Gold, 900};
    const _SMunpaDonation* listed = ListedGifts().Find(gift);
    return listed ? GiftPrice{listed->_costType, PriceOfGifts(listed->_i32Cost, 1)} : Unlisted;
}

// What the window shows of a gift.
struct GiftPanel {
    int Gift = 0;
    List<Ref<Image>> Icons;
    List<Ref<Text>> Values; // the price is the last one
    Ref<Image> Button;
};
List<GiftPanel> PanelsOf(const Control_Donation& window) {
    List<GiftPanel> panels{
        {Coins, window._Image_DonateTypeValue1, window.Text_DonateTypeValue1, window.Button_Donate[0]},
        {Gold, window._Image_DonateTypeValue2, window.Text_DonateTypeValue2, window.Button_Donate[1]}};
    // A row that is switched off may carry the DataKey of an earlier filling, so it is skipped.
    for (const Ref<ListItem_Donation>& row : window.ListItem_MoreDonations)
        if (row->Object().ActiveSelf())
            panels.Add({row->DataKey, {row->Image_Goods}, row->Text_Values, row->Button_Give});
    return panels;
}
// SetRemain adds the price.
void ShowValues(const GiftPanel& panel) {
    const auto icon = UIManager::instance->GetSprite_Goods(PriceOf(panel.Gift).Currency);
    for (const Ref<Image>& each : panel.Icons) each->SetSprite(icon);
    const _SMunpaDonation* donation = ListedGifts().Find(panel.Gift);
    if (!donation) return; // only its price is known
    const ClanGift brings =
        BroughtBy({donation->_i32Exp, donation->_i32GetItemCount, donation->_i32GetDonationValue}, 1);
    // Fills places 0 to 2 with experience, items and contribution; the last place is left for the
    // price.
    for (int i = 0; const int value : {brings.Exp, brings.Tokens, brings.Credit})
        panel.Values[i++]->SetText(Amount(value));
}
} // namespace

void ListItem_Donation::Show(int gift) {
    DataKey = gift;
    Text_Title->SetText(GameMain::GetTranslationFile("UI.MUNPA.DONATION.LARGE", "<GOODS>",
                                                     UIManager::instance->GetName_Goods(PriceOf(gift).Currency)));
}
void ListItem_Donation::ClickDonate() {
    if (const auto window = Object().GetComponentInParent<Control_Donation>()) window->Donate(DataKey);
}

void Control_Donation::Open() {
    ClanMatters::Update_Munpa(ClanMatter::Donation, false);
    UICon::Open();
    Control_Donation_Multy->Close();
    // The two fixed panels need their rows in the table, as ShowValues would otherwise leave their
    // numbers unfilled.
    if (!ListedGifts().Contains(Coins) || !ListedGifts().Contains(Gold)) return Close();
    // MuchGold is put in by hand and the loop takes only higher numbers, so it can't appear twice.
    // A table with 1, 2, 3 and 5 gives the rows 3 and 5; one with 1 and 2 gives just 3.
    List<int> others{MuchGold}; // servers take it even if the table lacks it
    for (const auto& [gift, listed] : ListedGifts())
        if (gift > MuchGold) others.Add(gift);
    ShowRows(ListItem_MoreDonations, others.Count(), [&others](int i, ListItem_Donation& row) { row.Show(others[i]); });
    // The rows must be filled before this, because PanelsOf reads the gift from their DataKey.
    for (const GiftPanel& panel : PanelsOf(*this)) ShowValues(panel);
    const int i32RemainCnt = MyMunpaData().iRemainDonateCnt;
    SetRemain(i32RemainCnt);
}
void Control_Donation::Close() {
    Control_Donation_Multy->Close();
    UICon::Close();
}
void Control_Donation::SetRemain(int i32Remain) {
    Text_RemainDonationCount->SetText(ReplaceAll(Words("UI.MUNPA.DONATION.COUNT"), "#", TimesLeftText(i32Remain)));
    const bool isLeft = i32Remain >= 1;
    for (const GiftPanel& panel : PanelsOf(*this)) {
        // The count decides whether the button works, the money only how it looks.
        SetUsable(panel.Button, isLeft);
        // A gift that the player can't afford has a dark button, too. A press then says how much he has.
        const GiftPrice price = PriceOf(panel.Gift);
        const bool canPay = PriceLook::ShowPrice(panel.Values.Last(), price.Sum, price.Currency);
        if (!canPay) SetLit(panel.Button, false);
    }
}

void Control_Donation::Donate(int gift) {
    // The count is read again here, as it may have dropped since the buttons were drawn.
    if (MyMunpaData().iRemainDonateCnt < 1) return ToastWords("UI.Bangpa.ERROR.MSG12");
    // The dialog for several goes by the table, which may lack MuchGold. So that one is always given one at a time.
    if (gift != MuchGold && TextDataHolder::GetTextData_Define()._bActiveMultyDonation)
        return Control_Donation_Multy->Open(gift);
    const GiftPrice price = PriceOf(gift);
    // Nothing is sent before the player agrees. The order carries just the gift's number, not the
    // price.
    AskForDonation(price.Currency, price.Sum, "UI.Bangpa.Alarm.MSG6", OnYes([gift] { ClanOrders::Donate(gift); }));
}

void AskForDonation(enum_CostType currency, int64_t price, const char* question, Delegate_ConfirmReceive_Cost answer) {
    // A currency other than Coin gets the label for gold, so callers should pass one of these two.
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words(currency == enum_CostType::Coin ? "SYSTEM.COIN.DONATION" : "SYSTEM.GOLD.DONATION"),
         .Cost = price,
         .Currency = currency},
        std::move(answer), Words(question));
}
