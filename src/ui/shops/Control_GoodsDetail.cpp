/*
 * Shows one article of the cash shop, lets the player choose a number and buys it. Open sets
 * _CSInfo and _ListItem first, because nearly everything else here reads them. A chosen number
 * passes through Want, which keeps to iMaxCount, then Afford, which keeps to the balance, and ends
 * in SetCnt, which redraws the price, mileage and warning. ClickBuy goes through the payment
 * dialog, leaves a note of the purchase in the shop window and sends the request.
 * BuyCashShopResult later works from that note, not from what this window shows by then.
 */
#include "ui/shops/Control_GoodsDetail.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Limits.h"
#include "protocol/SalePrice.h"
#include "protocol/Shops.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/shops/Control_GoodsView.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_CashShop.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(Control_GoodsDetail, UICon,
          FIELDS(Text_Name, Text_LimitCnt, Text_Price, Text_Sale, Text_MyMoney, Text_FreeDia, Text_Mileage,
                 Text_MoneyType, Text_Expain, Text_Warning, Image_PriceIcon, ControlCountBtns, Image_Sale, InitCountObj,
                 Obj_MyMoeny, Obj_MileageCon, IconContainer, Input_Count, Go_Texts, Button_Purchase, rect_Expain,
                 Rect_PopUp, Rect_PriceCon, Rect_Warning, list_GoodsDetail, Obj_Contents),
          ACTIONS(CountPlus, CountMonus, CountInit, ClickBuy))

constexpr int Most = Limits::BoughtAtOnce;

// None means real money here: such goods have no choice of number, and WhyNot refuses them.
static GoodsType_Shop PriceKind(const _TextData_CashShop& goods) {
    return GoodsType_Shop{goods.iCashShop_PriceType};
}
// An empty result isn't the same as 0: MostAtOnce replaces it with Most, and WhyNot refuses only a
// real 0.
static std::optional<int> Left(const _TextData_CashShop& goods) {
    return TextDataHolder::GetTextData_CashShop().LeftOf(goods);
}

void Control_GoodsDetail::Created() {
    UICon::Created();
    if (!Input_Count) return;
    Input_Count->ContentKind = InputField::Kind::WholeNumber;
    Input_Count->OnEndEdit.Add([this](const std::string& text) { OnInputCountEndEdit(text); });
}

// --- What it shows

void Control_GoodsDetail::Open(const Ref<ListItem_CashShop>& Purchased_ListItem, int cidx) {
    // An unknown number changes nothing, so the window keeps the goods it had. The row has to
    // exist, since ShowIcon and ShowWarning read it without a check.
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(cidx);
    if (!goods) return;
    _CSInfo = goods;
    _ListItem = Purchased_ListItem;
    UICon::Open();
    ShowIcon();
    Text_Name->SetText(NameWithCount(*goods));
    Text_LimitCnt->SetText(LimitText(*goods));
    ShowSale();

    const GoodsType_Shop kind = PriceKind(*goods);
    for (const Ref<Image>& icon : Image_PriceIcon) {
        ShowPriceIcon(icon, kind);
        if (kind == GoodsType_Shop::None) ShowPart(icon, false); // only lists show the sign of real money
    }
    // For diamonds Text_MyMoney shows only the bought ones (Gold); Arrange writes the free ones
    // (Silver) into Text_FreeDia.
    const bool isForDiamonds = kind == GoodsType_Shop::Gold; // free ones are shown beside the others
    const enum_CostType held = isForDiamonds ? enum_CostType::Gold : CurrencyOf(kind);
    if (held != enum_CostType::Null) PriceLook::ShowHeld(Text_MyMoney, held);
    ShowExplanation();
    ShowContents(list_GoodsDetail, ContentsOf(*goods), true);
    // The maximum has to be known before SetCnt, which lights the raising buttons by it. The
    // number starts at 1 again for each article.
    iMaxCount = MostAtOnce();
    _Count = 1;
    SetCnt();
    Arrange();
}

// Both parts are switched each time, so the mark of an earlier article on sale doesn't stay on one
// without a sale.
void Control_GoodsDetail::ShowSale() {
    const SaleData* sale = TextDataHolder::GetTextData_CashShop().SaleOf(*_CSInfo);
    ShowPart(Image_Sale, sale != nullptr);
    ShowPart(Text_Sale, sale != nullptr);
    if (sale) WriteText(Text_Sale, PriceLook::ReductionText(sale->byVar));
}

// Copies the picture from the row in the shop, with all its parts.
void Control_GoodsDetail::ShowIcon() {
    // The last copy goes first, or the pictures of earlier goods would pile up in IconContainer.
    // The reference is cleared too, because a row without a picture ends the method early.
    if (CashShop_Prefab_Image_Icon) SceneObject::Destroy(CashShop_Prefab_Image_Icon);
    CashShop_Prefab_Image_Icon = nullptr;
    if (!_ListItem->CashShop_Prefab_Image_Icon) return;
    CashShop_Prefab_Image_Icon = SceneObject::Copy(_ListItem->CashShop_Prefab_Image_Icon, IconContainer);
    if (RectTransform* place = CashShop_Prefab_Image_Icon->Rectangle()) {
        // The copy brings along its place in the row, so it is centred anew. At 256 units and a
        // scale of 0.8 it appears about 205 units wide.
        place->SetAnchor({0.5f, 0.5f});
        place->SetPivot({0.5f, 0.5f});
        place->SetAnchoredPosition({});
        place->SetMeasuredSize({256, 256});
    }
    CashShop_Prefab_Image_Icon->SetLocalScale({0.8f, 0.8f, 0.8f});
}

// A text of "0" means that there is no explanation, and hides its parts. Each "|" starts a new
// line and adds 20 to the height: with two of them there are three lines, and the height is 40 +
// 20 * 2 = 80.
void Control_GoodsDetail::ShowExplanation() {
    const std::string& text = _CSInfo->strCashShop_Explain;
    for (const Ref<SceneObject>& part : Go_Texts) ShowPart(part, text != "0");
    Text_Expain->SetText(ReplaceAll(text, "|", "\n"));
    const auto breaks = static_cast<float>(std::count(text.begin(), text.end(), '|'));
    if (rect_Expain) rect_Expain->SetMeasuredSize({490, 40 + 20 * breaks});
}

// Shows a warning about these goods if there is one, or else which diamonds the player would spend.
void Control_GoodsDetail::ShowWarning() {
    using Bar = ListItem_CashShop::Bar;
    // A step can be opened before its turn or after its limit is reached. The window then still
    // shows it, but the purchase button is off.
    const bool isStep = _CSInfo->iCashShop_LimitCondition_Type == GoodsCondition::Step;
    const Bar bar = isStep ? _ListItem->BarredBy() : Bar::None; // other barred goods can't be chosen in the list
    Button_Purchase->SetInteractable(bar != Bar::Condition && bar != Bar::Limit);
    const bool isForDiamonds = PriceKind(*_CSInfo) == GoodsType_Shop::Gold;
    ShowPart(Text_Warning, isForDiamonds);
    if (!isForDiamonds) return;
    // The order matters: a draw whose previous step is still missing names the missing step, not
    // the advice about draws. Only when neither applies does the line tell how the payment is
    // split.
    const char* warning = bar == Bar::Condition ? "UI.Cashstore.Item.PreviousStepItemNeedPurchase.2"
                          : IsDraw(*_CSInfo)    ? "UI.Cashstore.Item.SelectItemAutoPurchase"
                                                : nullptr;
    TextColours::SetTextColor(warning ? enum_TextColor::Red : enum_TextColor::White, Text_Warning);
    if (warning)
        Text_Warning->SetText(Words(warning));
    else
        ShowPayment();
}
void Control_GoodsDetail::ShowPayment() {
    // paid is the part of the price that free diamonds don't cover. If it is 200 of a total of
    // 300, the sentence names 100 free and 200 bought ones. As 0 is tested first, a total of 0
    // counts as free.
    const int64_t total = PriceFor(_Count), paid = BoughtPart(total, Game().freeDia);
    const char* sentence = paid == 0       ? "UI.CASHSHOP.PAYMENT.FREE"
                           : paid == total ? "UI.CASHSHOP.PAYMENT.PAID"
                                           : "UI.CASHSHOP.PAYMENT";
    std::string text = GameMain::GetTranslationFile(
        sentence, List<std::string>{"<FREE>", "<PAID>"},
        List<std::string>{MoneyText(total - paid, enum_CostType::Silver), MoneyText(paid, enum_CostType::Gold)});
    // The note is added only when the player gets less mileage than these goods could bring, which
    // depends on how much he pays with bought diamonds.
    if (MileageFor(_Count) < MostMileage(_CSInfo->iCashShop_GainMileage, _Count))
        text += " " + Words("UI.CASHSHOP.MILEAGE.NOT_FOR_FREE");
    Text_Warning->SetText(text);
}

// For goods that cost diamonds the window is higher, since it also shows their mileage.
void Control_GoodsDetail::Arrange() {
    const bool isForDiamonds = PriceKind(*_CSInfo) == GoodsType_Shop::Gold;
    ShowPart(Obj_MileageCon, isForDiamonds);
    // All heights are set at each opening, since the same window serves goods with and without
    // mileage. With mileage it grows from 680 to 830, and the price and the warning move up to 370
    // and 190.
    constexpr struct Heights {
        float Window, Price, Warning; // the last two are measured from the window's foot
    } usual{680, 300, 145}, withMileage{830, 370, 190};
    const Heights& heights = isForDiamonds ? withMileage : usual;
    Rect_PopUp->SetHeight(heights.Window);
    Obj_Contents->Rectangle()->SetHeight(heights.Window);
    Rect_PriceCon->SetAnchoredPosition({0, heights.Price});
    Rect_Warning->SetAnchoredPosition({0, heights.Warning});
    Text_MoneyType->SetText(Words(isForDiamonds ? "UICon_CashShop.Text.Dia" : "UICon_CashShop.Text.Text (Legacy).2"));
    if (isForDiamonds) PriceLook::ShowHeld(Text_FreeDia, enum_CostType::Silver);
}

// --- How many to buy

int Control_GoodsDetail::MostAtOnce() const {
    // A move to another server is bought once at a time; Buy sends a 1 for it as well.
    if (GachaType{_CSInfo->iCashShop_GoodsType} == GachaType::SERVER) return 1;
    // Without a known rest this is Most. With 3 left it is 3, if Most allows that. With 0 left it
    // is still 1, so that the number shown never falls below 1; WhyNot then refuses the purchase.
    int most = std::clamp(Left(*_CSInfo).value_or(Most), 1, Most);
    // Stones have a further maximum, which depends on the first product of the goods.
    if (GachaType{_CSInfo->iCashShop_GoodsType} == GachaType::GEM && !_CSInfo->dicCashShop_Product.Empty())
        most = std::min(most, UICon_Gem::GetMaxCount(_CSInfo->dicCashShop_Product.Values()[0]));
    return most;
}

// Kinds of price without a known balance pass unchecked. MostFor is given PriceFor itself instead
// of the price of one piece, so the number it finds fits the same totals that SetCnt shows.
void Control_GoodsDetail::Afford(int count) {
    const std::optional<int64_t> balance = BalanceFor(PriceKind(*_CSInfo));
    if (balance && *balance < PriceFor(count)) {
        count = MostFor(*balance, [this](int pieces) { return PriceFor(pieces); });
        ToastWords("UI.CASHSHOP.ERROR.MSG.7");
    }
    // Even a player who can't pay for one piece sees the number 1 with its price.
    _Count = std::max(count, 1);
    SetCnt();
}
// Two messages can follow each other. With a maximum of 5 and money for 2, a wish for 11 first
// tells that 11 is too many, goes on with 5, tells that the money is short and ends at 2.
void Control_GoodsDetail::Want(int count) {
    if (count > iMaxCount) ToastWords(iMaxCount == Most ? "UI.CASHSHOP.ERROR.MSG.4" : "UI.CASHSHOP.ERROR.MSG.5");
    Afford(std::min(count, iMaxCount));
}
void Control_GoodsDetail::CountPlus(int plus) {
    Want(_Count + plus);
}
// One less needs neither the maximum nor the balance checked again, so this goes straight to
// SetCnt. It stops at 1.
void Control_GoodsDetail::CountMonus() {
    _Count = std::max(_Count - 1, 1);
    SetCnt();
}
void Control_GoodsDetail::CountInit() {
    _Count = 1;
    SetCnt();
}
void Control_GoodsDetail::OnInputCountEndEdit(const std::string& text) {
    // The field can report its end of editing before any goods were opened, and goods for real
    // money have no number to choose.
    if (!_CSInfo || PriceKind(*_CSInfo) == GoodsType_Shop::None) return;
    // An emptied field means 1; for other text the present number is handed over as the one to
    // fall back on.
    const int64_t typed = TypedNumber(text, text.empty() ? 1 : _Count);
    // The number is brought into the range of an int before the cast, which could otherwise turn a
    // very long one into something else, even a negative one.
    Want(static_cast<int>(PossibleNumber(typed, 1, INT32_MAX))); // tells itself what is too much
}

// Each change of _Count has to end here, since the number, price, mileage and warning are written
// nowhere else after opening. With 1 of 5 chosen, the lowering and reset buttons are dim and the
// raising ones lit; at 5 it is the other way round.
void Control_GoodsDetail::SetCnt() {
    const bool isOutside = PriceKind(*_CSInfo) == GoodsType_Shop::None;
    for (int i = 0; i < ControlCountBtns.Count(); ++i) { // button 0 lowers the number, the others raise it
        ShowPart(ControlCountBtns[i], !isOutside);
        SetLit(ControlCountBtns[i]->GetComponent<Image>(), i == 0 ? _Count > 1 : _Count < iMaxCount);
    }
    ShowPart(Input_Count, !isOutside);
    ShowPart(InitCountObj, !isOutside);
    const Ref<Button> reset = InitCountObj ? InitCountObj->GetComponentInChildren<Button>(true) : nullptr;
    if (reset) SetLit(reset->GetComponent<Image>(), _Count > 1);
    ShowPart(Obj_MyMoeny, !isOutside);
    if (Input_Count) Input_Count->SetSilently(ChosenText(_Count));
    // The price is written for one piece when real money is asked, as no number can be chosen
    // then.
    Text_Price->SetText(PriceLook::CostText(PriceFor(isOutside ? 1 : _Count), CurrencyOf(PriceKind(*_CSInfo))));
    Text_Mileage->SetText(MoneyText(MileageFor(_Count), enum_CostType::Mileage));
    // This comes last in the chain because the split between free and bought diamonds depends on
    // the number just chosen.
    ShowWarning();
}

int64_t Control_GoodsDetail::PriceFor(int count) const {
    return PriceOfSeveral(*_CSInfo, count);
}
// Only goods priced in diamonds bring mileage, and it is worked out from the bought part of the
// total. So it can change with the number and with the free diamonds the player holds.
int64_t Control_GoodsDetail::MileageFor(int count) const {
    if (PriceKind(*_CSInfo) != GoodsType_Shop::Gold) return 0;
    const int64_t total = PriceFor(count);
    return MileageOf(total, BoughtPart(total, Game().freeDia), MostMileage(_CSInfo->iCashShop_GainMileage, count));
}

// --- Buying

bool Control_GoodsDetail::BuyCheck() const {
    // One field other than 0 is enough. The result goes with the draws to BeginBoughtDraws and
    // doesn't stop a purchase.
    return _CSInfo->iCashShop_LimitCost_Type != 0 || _CSInfo->iCashShop_LimitTime_Type != 0 ||
           _CSInfo->iCashShop_LimitCnt != 0 || _CSInfo->iCashShop_LimitCondition_Value != 0 ||
           _CSInfo->iCashShop_LimitCondition_Type != 0;
}

void Control_GoodsDetail::ClickBuy() {
    const auto shop = CashShopWindow();
    // The answer doesn't name the goods, so a second purchase has to wait for it.
    if (!_CSInfo || !shop || MustWaitFor(CP_BuyCashShop::ProtocolId)) return;
    // This is checked before the payment dialog opens, so the player isn't asked to pay for
    // something already known to be impossible. The window closes after the message.
    if (const std::string why = WhyNot(); !why.empty()) {
        GameScreen::Toast(why);
        return Close();
    }
    // This runs only once the dialog accepts. The note is written before the request, so that it
    // is there whenever the answer comes.
    const auto buy = [this, shop] {
        NoteForAnswer(*shop);
        Buy();
    };
    Dialogs::Pay(PriceFor(_Count), CurrencyOf(PriceKind(*_CSInfo)), {this, buy});
}

std::string Control_GoodsDetail::WhyNot() const {
    // Goods without a limit have an empty rest, which doesn't equal 0, so they pass.
    if (Left(*_CSInfo) == 0) return Words("UI.CASHSHOP.ERROR.MSG.1");
    const GoodsType_Shop price = PriceKind(*_CSInfo);
    // Real money is paid through the store of a phone, which a desktop doesn't have.
    if (price == GoodsType_Shop::None) return Words("SYSTEM.ERROR.Wait.2");
    // Only draws without a limit on their number are compared with the balance here. Free and
    // bought diamonds count together: with 1000 and 1500 of them, a price of 3000 is refused
    // because 2500 is less.
    const bool isForDiamonds = price == GoodsType_Shop::Gold || price == GoodsType_Shop::Silver;
    if (!isForDiamonds || !IsDraw(*_CSInfo) || _CSInfo->iCashShop_LimitCnt != 0) return ""; // the server knows the rest
    const int64_t sum = PriceFor(_Count);
    return Game().TotalDia() < sum ? ShortageText(enum_CostType::TotalDia, sum, "UI.CASHSHOP.ERROR.MSG.6") : "";
}

// The server's answer doesn't say what was bought, so that is noted here.
void Control_GoodsDetail::NoteForAnswer(UICon_CashShop& shop) const {
    // BuyCashShopResult reads this note from the shop window. PurchasedCnt is what one answer adds
    // to the count: 3 for three pieces of usual goods, but 1 for each answer about a draw.
    shop._SaveLimit_CashShop = _CSInfo;
    shop._SaveList_CashShop = _ListItem;
    shop.PurchasedCnt = IsDraw(*_CSInfo) ? 1 : _Count; // of several draws each has a request of its own
}

void Control_GoodsDetail::Buy() const {
    const int index = _CSInfo->iCashShop_Index;
    const GachaType kind{_CSInfo->iCashShop_GoodsType};
    NetworkMain& server = *Game().networkMain;
    // The chosen server goes along as a third value. This path returns before any draws are begun.
    if (kind == GachaType::SERVER) return server.BuyCashShop(index, 1, server._iServerIndex);

    // The values are copied now, because with stones the player first answers a question, and the
    // members could change until then. Goods that aren't draws begin with a single one.
    const auto buy = [index, count = _Count, draws = IsDraw(kind) ? _Count : 1, isLimited = BuyCheck()] {
        UIManager::instance->BeginBoughtDraws(draws, isLimited);
        Requests::Ask(
            *Game().networkMain, [=] { Game().networkMain->BuyCashShop(index, count); },
            [](RequestEnd how) {
                // If the request ends without an answer, no result will come to finish the draws
                // begun above, so they are ended here.
                if (how != RequestEnd::Answered) UIManager::instance->EndDraws();
            });
    };
    // Stones are bought only after the main screen's question about their automatic synthesis.
    // Without that screen the purchase goes ahead at once.
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    if (kind == GachaType::GEM && screen)
        screen->ConfirmAutoGemSynthesis(buy);
    else
        buy();
}

// Draws of these kinds are told by their show alone, everything else by a message.
static bool IsToldByItsShow(GachaType kind) {
    return kind == GachaType::ZODIAC || kind == GachaType::SUHO || kind == GachaType::TRANSFORM;
}
void Control_GoodsDetail::BuyCashShopResult() {
    const auto shop = CashShopWindow();
    const _TextData_CashShop* _SaveCSInfo = shop ? shop->_SaveLimit_CashShop : nullptr;
    // Without a noted purchase there is nothing to count, so the window just closes.
    if (!_SaveCSInfo) return Close();
    // The purchase is counted first, so the later steps, such as the check for the next step of an
    // offer, already work with the new number.
    TextDataHolder::GetTextData_CashShop().BuyCashCount_Limit(_SaveCSInfo->iCashShop_Index, shop->PurchasedCnt);
    if (!IsToldByItsShow(GachaType{_SaveCSInfo->iCashShop_GoodsType})) ToastWords("UI.CASHSHOP.SUCCESS.MSG.1", true);
    PackageBought(_SaveCSInfo->iCashShop_Index);
    shop->StepUp_Produce_Check(_SaveCSInfo->iCashShop_Index);
    // Goods that are delivered to the locker open it at once, so the player sees where they are.
    if (_SaveCSInfo->bCashShop_StorageCheck) shop->ClickLockerOpen();
    News::Tell(Refresh::Coins);
    Close();
}
