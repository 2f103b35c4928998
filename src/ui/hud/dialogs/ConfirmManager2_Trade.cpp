// The questions of ConfirmManager2 before the player buys in the cash shop, and before he sells on the market.
#include "ui/hud/dialogs/ConfirmManager2.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/Limits.h"
#include "protocol/MarketPrices.h"
#include "protocol/SalePrice.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OutsidePage.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/inventory/AskedPieces.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/MarketRules.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_CashShop.h"

namespace {
// Kept in 64 bits because limitCnt compares it with a product of price and pieces that may not fit
// into an int.
constexpr int64_t HighestPrice = Limits::HighestMarketPrice;
constexpr GoodsType_Shop PaidOutside = GoodsType_Shop::None;
} // namespace

// --- The cash shop

static GoodsType_Shop PriceKind(const _TextData_CashShop& goods) {
    return GoodsType_Shop{goods.iCashShop_PriceType};
}
// How many of the goods the player can buy at once; 0 when he has reached their limit.
static int MostAtOnce(const _TextData_CashShop& goods) {
    // Goods without a limit give no value from LeftOf, and then Most alone decides. The smaller
    // number wins otherwise: a move to another server with 5 left still gives 1, and a limit that
    // is used up gives 0, for which SetConfirm_CashShop doesn't open the question.
    const bool isMove = GachaType{goods.iCashShop_GoodsType} == GachaType::SERVER; // nobody moves twice
    const int Most = isMove ? 1 : Limits::BoughtAtOnceInOlder;
    return std::min(TextDataHolder::GetTextData_CashShop().LeftOf(goods).value_or(Most), Most);
}
// The order of the calls matters. The purchase has to be in place before any of the Show
// functions, since they read its SInfo. ShowBalance comes before SetBuyCnt, which builds on the
// caption it stores, and ShowSale comes before ShowGain, which reads whether there is a discount.
void ConfirmManager2::SetConfirm_CashShop(const ListItem_CashShop& listItem, Delegate_Confirm2Receive_CashShop dele) {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(listItem.Index);
    if (!goods) {
        ConfirmClose();
        if (dele) dele(false, purchase.iBuyCnt);
        return;
    }
    // SetBuyCnt chooses from 1 up to this number, so with 0 there would be no count to offer. The
    // caller gets no answer in this case, unlike above, where the goods aren't in the table.
    if (MostAtOnce(*goods) == 0) return ConfirmClose();
    // Both answers read the purchase when the player clicks, not now, so they bring the count he
    // has chosen by then. An answer of false from the first one keeps the dialog open, as after
    // the notice about a shortage.
    Begin(
        Confirm2UIType::CashShop, enum_BtnType::TwoBtn, Words("ConfirmManager2.SetConfirm_CashShop.572.35"),
        [this, dele] {
            const GoodsType_Shop kind = PriceKind(*purchase.SInfo);
            if (!purchase.bGoodsCheck()) {
                OlderNotice(ShortageText(kind, purchase.Total(), "ConfirmManager2.ClickConfirm.1149.82"));
                return false;
            }
            // The count is copied before Pay gets the callback, so that a later change of the
            // purchase can't alter what the player agreed to.
            if (dele)
                Dialogs::Pay(purchase.Total(), CurrencyOf(kind),
                             [dele, count = purchase.iBuyCnt] { dele(true, count); });
            return true;
        },
        [this, dele] {
            if (dele) dele(false, purchase.iBuyCnt);
        });
    // A new purchase also puts the members that aren't named here back to their defaults, so an
    // offer that ended in an earlier question doesn't block this one.
    purchase = {.SInfo = goods, .EachPrice = listItem.iCashShopPrice};
    ShowPart(Button_Agree, !DEFINE_URL::cafe_url_cashShopAgree.empty());
    ShowBalance();
    SetBuyCnt(1);
    Text_Name->SetText(goods->strCashShop_Name);
    IconContainer->SetSpriteName(goods->Sprite());
    Text_LimitCnt->SetText(LimitText(*goods));
    Text_LimitLv->SetText(listItem.ConditionText());
    ShowSale();
    ShowGain();
}

int64_t ConfirmManager2::Purchase::Total() const {
    return PriceOfSeveral(*SInfo, iBuyCnt);
}
// A kind of price for which there is no balance counts as 0 here. For goods paid outside of the
// game that does no harm, because bGoodsCheck lets them through before it compares anything.
int64_t ConfirmManager2::Purchase::Balance() const {
    return BalanceFor(PriceKind(*SInfo)).value_or(0);
}
// A balance that equals the total is enough: 500 held for a total of 500 passes, 499 doesn't.
bool ConfirmManager2::Purchase::bGoodsCheck() const {
    return PriceKind(*SInfo) == PaidOutside || Balance() >= Total();
}
// Empty as long as the offer runs. Afterwards bSale tells whether a discount ended or the sale of
// the goods as a whole.
std::string ConfirmManager2::Purchase::WhyOver() const {
    return IsOver ? Words(bSale ? "UI.CASHSHOP.DISCOUNT_OVER" : "UI.CASHSHOP.ERROR.MSG.3") : "";
}

// Goods that are paid outside of the game, and draws, hide the row with the price and the player's balance.
void ConfirmManager2::ShowBalance() {
    const _TextData_CashShop& goods = *purchase.SInfo;
    const GoodsType_Shop kind = PriceKind(goods);
    const bool hasRow = kind != PaidOutside && goods.HoldsItems();
    PriceCon->SetActive(hasRow);
    // The two numbers are heights of the panels' lower edge. Without the row the edge goes down
    // from 275 to 114, so both panels grow into the space that the row leaves free. Their left
    // edge stays where it is.
    constexpr float AboveRow = 275, AboveButtons = 114, LowerWithoutRow = 50;
    for (const Ref<Image>& panel : {CashShopInfoCon, GainInfoCon}) {
        RectTransform& area = *panel->Object().Rectangle();
        area.SetOffsetMin({area.OffsetMin().X, hasRow ? AboveRow : AboveButtons});
    }
    FitDialogBody(*InnerContainer, hasRow ? 0 : LowerWithoutRow);
    // Only the goods of tab 0 have a background of their own.
    CashShopInfoCon->SetSpriteName(goods.iCashShop_Tab != 0 ? "Menu_00" : "Menu_01");
    if (!hasRow) return;

    const BalanceLook look = LookOfBalance(kind);
    for (const Ref<Image>& icon : {Image_PriceGoods, Image_MyGoods}) icon->SetSpriteName(look.Icon);
    purchase.BalanceName = look.Caption; // SetBuyCnt adds a note to this name when the balance is too small
}

// Every change of the count goes through here, so that the field, the total, the balance and the
// confirm button agree. TimeOff calls it with the unchanged count for the same reason, after it
// has marked the offer as over. The purchase must have its SInfo by then.
void ConfirmManager2::SetBuyCnt(int64_t cnt) {
    purchase.iBuyCnt = static_cast<int>(PossibleNumber(cnt, 1, MostAtOnce(*purchase.SInfo)));
    CashShopCountInput->SetSilently(ChosenText(purchase.iBuyCnt));
    const bool canPay = purchase.bGoodsCheck();
    const enum_CostType currency = CurrencyOf(PriceKind(*purchase.SInfo));
    Text_PriceGoods->SetText(PriceLook::CostText(purchase.Total(), currency));
    PriceLook::ShowPrice(Text_MyGoods, PriceLook::HeldText(purchase.Balance(), currency), canPay);
    Text_MyGoodsT->SetText(purchase.BalanceName + (canPay ? "" : Words("UI.CASHSHOP.TOO_LITTLE")));
    // The end of the offer is checked first, because it blocks the purchase even if the player has
    // enough, and its reason is the one he should read then.
    if (purchase.IsOver)
        AllowConfirm(false, purchase.WhyOver());
    else
        AllowConfirm(
            canPay, ShortageText(PriceKind(*purchase.SInfo), purchase.Total(), "ConfirmManager2.ClickConfirm.1149.82"));
}
void ConfirmManager2::InputBuyCnt() {
    SetBuyCnt(TypedNumber(CashShopCountInput->GetText(), 1));
}

// Shows the price of one piece, the discount and the time that is left. It also sets bSale, on
// which TimeOff, WhyOver and ShowGain depend later.
void ConfirmManager2::ShowSale() {
    const _TextData_CashShop& goods = *purchase.SInfo;
    ShowPriceIcon(Image_PriceIcon, PriceKind(goods));

    const SaleData* sale = TextDataHolder::GetTextData_CashShop().SaleOf(goods);
    purchase.bSale = sale != nullptr;
    Image_Sale->SetActive(purchase.bSale);
    PriceLook::ShowSale(Text_Price, Text_UsualPrice, purchase.EachPrice, goods.GetStorePrice(),
                        CurrencyOf(PriceKind(goods)), purchase.bSale);
    if (sale) Text_Sale->SetText(PriceLook::ReductionText(sale->byVar));
    // The end of a discount takes precedence over the end of the goods' own sale, so the countdown
    // tells when the shown price stops. An end of 0 means that there is none, and the time is
    // hidden.
    const uint32_t end = sale ? sale->uSaleEndTimestamp : goods.SaleTimes().EndsAt();
    Image_TimeBg->SetActive(end != 0);
    if (end != 0) CountDownTo(end);
}

// The callback runs with the seconds or other units that are left until the end; from 0 on it
// hands over to TimeOff instead of writing a time.
void ConfirmManager2::CountDownTo(uint32_t end) {
    remaining.Start(*this, end, [this](int64_t left) {
        if (left <= 0) return TimeOff();
        CountDown::Write(Text_RemainT, left, TimeLeftText(left, TimeForm::InWordsLeft));
    });
}
// The dialog sells nothing more. When only a discount has ended, it tells the usual price, for which the player can buy
// the goods once he opens it anew.
void ConfirmManager2::TimeOff() {
    // Must be set before SetBuyCnt and ShowGain below, which read it. The flag bSale stays true
    // even though the discount is gone, since WhyOver and ShowGain still need to know which of the
    // two offers ended.
    purchase.IsOver = true;
    Text_RemainT->SetText(
        Words(purchase.bSale ? "ConfirmManager2.TimeOff.1295.33" : "ConfirmManager2.TimeOff.1293.33"));
    if (purchase.bSale) {
        Image_Sale->SetActive(false);
        // The price came from the list when the dialog opened and still holds the discount, so it
        // is worked out anew. The 0 in the next call stands where ShowSale passes the store price,
        // as there is no reduction left to compare.
        purchase.EachPrice = PriceNow(*purchase.SInfo);
        PriceLook::ShowSale(Text_Price, Text_UsualPrice, purchase.EachPrice, 0, CurrencyOf(PriceKind(*purchase.SInfo)),
                            false);
    }
    SetBuyCnt(purchase.iBuyCnt); // tells the price, and that the offer is over
    ShowGain();
}

// Collects what the purchase brings, one part to a line: gold, coins, contents, explanation and
// mileage. Amounts of 0 add no line. It is called again when the time is over, so it builds the
// whole text from nothing each time.
void ConfirmManager2::ShowGain() {
    const _TextData_CashShop& goods = *purchase.SInfo;
    std::string gain;
    if (goods.iCashShop_GainDia > 0)
        gain += Words("ConfirmManager2.SetConfirm_CashShop.642.29") +
                MoneyText(goods.iCashShop_GainDia, enum_CostType::Gold) +
                Words("ConfirmManager2.SetConfirm_CashShop.644.29") + "\n";
    if (goods.iCashShop_GainCoin > 0)
        gain += Words("ConfirmManager2.SetConfirm_CashShop.649.29") +
                MoneyText(goods.iCashShop_GainCoin, enum_CostType::Coin) +
                Words("ConfirmManager2.SetConfirm_CashShop.651.29") + "\n";
    // A content whose item is 0 is an empty place and would only add a line without use.
    for (const GoodsContent& part : ContentsOf(goods))
        if (part.Item != 0) gain += part.Name + "\n";
    if (goods.iCashShop_ExplainType != 0) gain += goods.strCashShop_Explain;
    if (goods.iCashShop_GainMileage > 0)
        gain += Words("ConfirmManager2.SetConfirm_CashShop.675.29") +
                MoneyText(MostMileage(goods.iCashShop_GainMileage), enum_CostType::Mileage);
    if (purchase.bSale && purchase.IsOver) gain += "\n" + purchase.WhyOver();
    // The replacement comes last so that a "|" in any part, such as the explanation from the
    // table, becomes a line break.
    Text_Gain->SetText(ReplaceAll(gain, "|", "\n"));
}

void ConfirmManager2::ClickCashShopAgree() {
    OpenOutsidePage(DEFINE_URL::cafe_url_cashShopAgree);
}

// --- The market

void ConfirmManager2::SetConfirm_Exchange(uint64_t unique, Delegate_Confirm2Receive_Exchange dele) {
    // The key is looked up when the question opens, and the item that is found stays with the
    // registration until the next question.
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(unique);
    if (!item) return ConfirmClose(); // the item was used up or sold meanwhile
    Begin(
        Confirm2UIType::Exchange, enum_BtnType::TwoBtn, Words("ConfirmManager2.SetConfirm_Exchange.298.35"),
        [this, dele] {
            AskForFee(dele);
            return false; // AskForFee closes the dialog once the player has agreed to the fee
        },
        [this, dele] {
            if (dele) dele(false, registration.exchangeCnt, registration.exchangePrice);
        });
    // The registration shares ownership of the item, so its index and quantity can still be read
    // if the inventory drops it while the dialog is open.
    registration = {.Item = item};
    const _TextData_ItemInfo_New* info = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    // Equipment is sold as one piece: the buttons and the field for the count are locked, and the
    // number held is hidden. An item without a row in the table counts as no equipment and keeps
    // them usable.
    const bool isEquipment = info && info->IsEquipment();
    for (const Ref<Image>& button : Button_Type1_ExchangeAdd) SetUsable(button, !isEquipment);
    CountInput->ReadOnly = isEquipment;
    Text_ExchangeItemCnt->SetText(isEquipment ? "" : ToText(item->qtx));
    ShowPart(Text_ExchangeItemCnt, !isEquipment);
    Text_ExchangeItemName->SetText(info ? info->GetName(false, item->reinforcement) : "");
    ItemIcon_Exchange->SetItemIcon(item->index);
    EachPriceInput->SetSilently("");
    // The new registration has no price yet, so this locks the confirm button until
    // ExchangeEachPriceInput brings one above 0.
    AllowRegistration();
    ShowExchange();

    // The terms and the basic fee in them depend on the market tab that is open when the question
    // is asked.
    const ZoneTab market = Game().PlayUIManager_->ExchangeUIContainer_->ZoneTab;
    const char* terms = market == ZoneTab::World ? "ConfirmManager2.SetConfirm_Exchange.303.41"
                                                 : "ConfirmManager2.SetConfirm_Exchange.301.41";
    Text_ExchangeExplain->SetText(ReplaceAll(Words(terms), "<FEE>", TaxText(MarketFee::Basic(market))));
}

// This asks only for some price. Whether it reaches the lowest one that the market takes is
// checked in AskForFee, after the click.
void ConfirmManager2::AllowRegistration() {
    AllowConfirm(registration.exchangePrice > 0, Words("UI.EXCHANGE.ERROR.MSG.13"));
}
// A very high price allows fewer pieces than the player has, as if each of them cost so much. A number that was chosen
// before the price stays.
int64_t ConfirmManager2::Registration::limitCnt() const {
    // The 64-bit quantity keeps the product from overflowing. A price of 0 gives a product of 0,
    // so the division is never reached with it. If the highest price were 1000, a price of 300
    // with 5 pieces held would give 1500, which is too much, and so 1000 / 300 = 3 pieces.
    const int64_t held = Item->qtx;
    return exchangePrice * held > HighestPrice ? HighestPrice / exchangePrice : held;
}
// The caller passes the upper end of the range, since it differs: changing the count obeys
// limitCnt, while changing the price allows all that is held.
void ConfirmManager2::SetExchangeCount(int64_t count, int64_t most) {
    registration.exchangeCnt = static_cast<int>(PossibleNumber(count, 1, most));
    ShowExchange();
}
// The price is for the whole lot, so the price of one piece is derived from it and the count. Both
// have to be set before this is called, and a change of either must lead here, because the fee may
// depend on the price.
void ConfirmManager2::ShowExchange() {
    const int count = registration.exchangeCnt, price = registration.exchangePrice;
    AskedPieces(Items().Find(registration.Item->index)).ShowCount(CountInput, count);
    Text_TotalPrice->SetText(price == 0 ? "0" : PriceLook::PieceTextInRow(PriceOfPiece(price, count)));
    // Marks are an item and no currency, so their number is written with the type Null and the
    // icon below tells what it counts.
    Text_ExchangeFee->SetText(
        PriceLook::CostText(RegistrationFee(), PaysInMarks() ? enum_CostType::Null : enum_CostType::Coin));
    Image_ExchangeFee->SetSpriteName(
        PlayUIManager::GetCostIconStr(PaysInMarks() ? CostType::MarkOfHonor : CostType::Coin));
}
void ConfirmManager2::ExchangeCntAdd(int add) {
    const Registration& now = registration;
    // AllOfIt is a signal and not an amount to add. It asks for everything held, which limitCnt
    // may still reduce when the price is very high.
    SetExchangeCount(add == AllOfIt ? now.Item->qtx : now.exchangeCnt + add, now.limitCnt());
}
void ConfirmManager2::ExchangeCntInput() {
    SetExchangeCount(TypedNumber(CountInput->GetText(), 1), registration.limitCnt());
}
// Brings the typed price into the range from 0 to the highest and writes it back, so the field
// shows what will be registered. The last call keeps the count but refreshes the price of a piece
// and the fee.
void ConfirmManager2::ExchangeEachPriceInput() {
    const int64_t typed = TypedNumber(EachPriceInput->GetText(), 0);
    registration.exchangePrice = static_cast<int>(PossibleNumber(typed, 0, HighestPrice));
    EachPriceInput->SetSilently(ToText(registration.exchangePrice));
    AllowRegistration();
    SetExchangeCount(registration.exchangeCnt, registration.Item->qtx);
}

// On the world's market the registration fee is paid in marks of honour, or in coins if the item table has no marks.
bool ConfirmManager2::PaysInMarks() {
    return Game().PlayUIManager_->ExchangeUIContainer_->ZoneTab == ZoneTab::World &&
           TextDataHolder::GetTextData_ItemInfo().Find(ToInt(MainItemIndex::MarkOfHonor));
}
int64_t ConfirmManager2::RegistrationFee() const {
    if (!PaysInMarks()) return Limits::MarketFeeOfOlder;
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    const int part = define.Number("iExchange_DivisionValue", 100),
              marks = define.Number("iExchange_MultiplicationValue", 8);
    // The division comes first and drops the remainder, so the fee rises in steps: with 100 and 8,
    // a price of 1250 gives 12 * 8 = 96 marks, as does 1299. The lower bound of 1 prevents a
    // division by zero if the table holds 0.
    return int64_t{registration.exchangePrice} / std::max(part, 1) * marks;
}

// A second dialog above this one asks whether the player pays the fee.
void ConfirmManager2::AskForFee(const Delegate_Confirm2Receive_Exchange& dele) {
    const int price = registration.exchangePrice;
    if (price < Limits::MarketPriceOfOlder) return OlderNotice(Words("ConfirmManager2.ClickConfirm.1171.82"));
    // Runs when the second dialog is answered. A no leaves this dialog open with its count and
    // price, so the player can change them. With a yes the caller is told before the dialog
    // closes.
    const auto registers = [this, dele](bool yes) {
        if (!yes) return;
        if (dele) dele(true, registration.exchangeCnt, registration.exchangePrice);
        ConfirmClose();
    };
    const std::string isFee = Words("ConfirmManager2.RegisterSale.IsFee");
    // The two branches differ in the currency and the words. For marks the label of what the
    // player holds is given as well.
    if (PaysInMarks())
        OlderDialog().SetConfirm_Cost({.Kind = CostType::MarkOfHonor,
                                       .strCostT = Words("ConfirmManager2.ClickConfirm.1192.91") + isFee,
                                       .cost = RegistrationFee(),
                                       .strMyCoin = Words("ConfirmManager2.ClickConfirm.1192.240")},
                                      {this, registers}, Words("ConfirmManager2.ClickConfirm.1192.218"));
    else
        OlderDialog().SetConfirm_Cost({.Kind = CostType::Coin,
                                       .strCostT = Words("ConfirmManager2.ClickConfirm.1178.91") + isFee,
                                       .cost = RegistrationFee()},
                                      {this, registers}, Words("ConfirmManager2.ClickConfirm.1178.161"));
    // This is the market's part of the sale, not the registration fee asked above. The note tells
    // the price and what the seller gets of it, and it must follow SetConfirm_Cost, as it is added
    // to the question that was just set.
    const int fee = MarketRules::FeeOf(Game().PlayUIManager_->ExchangeUIContainer_->ZoneTab);
    const int gain = MarketFee::Proceeds(price, fee);
    const std::string note = ReplaceAll(Words("ConfirmManager2.RegisterSale.Price"), "<PRICE>",
                                        PriceLook::CostText(price, enum_CostType::TotalDia));
    OlderDialog().AddCostNote(ReplaceAll(note, "<GAIN>", MoneyText(gain, enum_CostType::TotalDia)));
}
