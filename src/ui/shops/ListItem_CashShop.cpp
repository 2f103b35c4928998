/*
 * Fills a row of the cash shop from the table of goods and reacts to presses on it. Fill first
 * clears what earlier goods left behind, then works out the condition, the limit, the price and
 * the bonus; on the way, bar records why the goods can't be bought. The order matters, since a
 * later reason may replace an earlier one and the button for details depends on the state in
 * between. A single countdown serves both the end of a sale and the end of selling, and its end
 * can redraw the price or bar the row. Presses read bar and Index, so they act on what the row
 * shows at that moment.
 */
#include "ui/shops/ListItem_CashShop.h"

#include "engine/ClassInfo.h"
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/CashSale.h"
#include "protocol/SalePrice.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/Control_GachaView.h"
#include "ui/shops/Control_GoodsView.h"
#include "ui/shops/Control_ViewDetailComponent.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/PressedGoods.h"
#include "ui/shops/UICon_CashShop.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_CashShop, ListItem,
          FIELDS(Text_Name, Text_Label, Text_LimitCnt, Text_LimitLv, Text_Price, Text_UsualPrice, Text_Sale,
                 Text_RemainT, Text_Mileage, Image_Label, Image_PriceIcon, Image_Mileage, IconContainer, Go_LimitCon,
                 LimitBg_Con, Image_InActive, Image_Sale, Image_TimeBg, BonusCon, Btn_Detail, list_Reward,
                 Sprites_Label, Btn_Reward),
          ACTIONS(ViewClick, PackageReward))
COMPONENT(ListItem_CashShopGroup, Component, FIELDS(ListItem_CashShop), ACTIONS())

bool ListItem_CashShop::IsWhole() const {
    // These are the parts that a row can't do without; Fill writes to several of them, such as
    // Text_Name and Text_LimitLv, with no check for null. Parts left out here, such as Image_Label
    // or IconContainer, are checked where they are used.
    return Image_InActive && Go_LimitCon && LimitBg_Con && Text_LimitLv && Text_Name && Text_LimitCnt && Image_Sale &&
           Text_Sale && Text_Price && Image_TimeBg && Image_PriceIcon && BonusCon;
}

void ListItem_CashShop::Fill(const _TextData_CashShop& goods) {
    Object().SetActive(true);
    SetBar(Bar::None);
    // The countdown of the former goods must stop before anything is filled in. Its callback still
    // refers to those goods and would write their time and price into this row.
    remaining.Stop();
    Index = goods.iCashShop_Index;
    Text_LimitLv->SetText("");
    Text_Name->SetText(NameWithCount(goods));
    ShowLabel(goods.iLabel);
    // A row that is hidden, itself or through a parent, doesn't load a picture and keeps the one
    // it had, so it has to be filled again once it is visible.
    if (Object().ActiveInHierarchy()) Start(loading, SetIcon("CashStore_" + ToText(Index), goods.Sprite()));
    // ShowLimit turns this text red when the limit is reached, and a reused row would otherwise
    // stay red.
    TextColours::SetTextColor(enum_TextColor::White, Text_LimitCnt);
    ShowCondition(goods);
    // Goods that are sold in steps have this button only while the step before is missing.
    const bool lacksStep = bar == Bar::Condition;
    // lacksStep is taken between ShowCondition and ShowLimit on purpose: ShowLimit can change bar
    // from Condition to Limit, and the missing step would no longer be seen.
    ShowPart(Btn_Detail, goods.iCashShop_LimitCondition_Type == GoodsCondition::Step
                             ? lacksStep
                             : IsDraw(goods) || goods.iCashShop_ExplainType != 0);
    ShowPart(Btn_Reward, !IsShown(OlderCashShop())); // the rows there have no room for it
    ShowLimit(goods);
    ShowPrice(goods);
    ShowBonus(goods);
    // This comes last because StopSelling gives way to any reason found above, so the player still
    // learns of a condition or a limit.
    if (!PressedGoods::IsSold(Index)) StopSelling();
}

void ListItem_CashShop::SetBar(Bar why) {
    bar = why;
    ShowPart(Image_InActive, why != Bar::None);
    // Only a condition or a limit has words to show in this part. Goods that are no longer sold
    // are just covered by Image_InActive.
    ShowPart(Go_LimitCon, why == Bar::Condition || why == Bar::Limit);
}
void ListItem_CashShop::StopSelling() {
    // A reason that is already set stays, because it decides what ClickListItem tells the player.
    if (bar == Bar::None) SetBar(Bar::NotSold);
}

void ListItem_CashShop::ShowLabel(int label) {
    ShowPart(Image_Label, label != 0);
    if (label == 0) return;
    WriteText(Text_Label, Words("UI.CASHSHOP.LABEL." + ToText(label)));
    const List<std::string> pictures = Split(Sprites_Label, "|");
    // Labels count from 1 and pictures from 0: with "a|b|c", label 2 takes "b". A label beyond the
    // list keeps the former sprite but still gets its text.
    if (Image_Label && pictures.Has(label - 1)) Image_Label->SetSpriteName(pictures[label - 1]);
}

// --- Who may buy it, and how often

// Whether the goods can't be bought yet, because the step before hasn't been bought as often as its limit allows.
static bool IsStepClosed(int stepBefore) {
    const TextData_CashShop& shop = TextDataHolder::GetTextData_CashShop();
    const _TextData_CashShop* before = shop.m_dicTextData_CashShop.Get(stepBefore);
    // With a limit of 3, the next step stays closed at 2 purchases and opens at 3. A step before
    // that isn't in the table closes nothing.
    return before && shop.dic_LimitItem.Get(stepBefore) < before->iCashShop_LimitCnt;
}

// "레벨 30 이상". bound: as IsWithin has it.
static std::string LevelBound(int bound) {
    // The sign carries the direction: 30 means level 30 or higher, -30 means level 30 or lower,
    // and 0 sets no bound and gives no text.
    if (bound > 0) return Words("Ui.Login.Exp") + " " + NeededLevelText(bound) + " " + Words("SYSTEM.BASIC.MORE");
    if (bound < 0) return Words("UI.CHARINFO.FAME") + " " + NeededLevelText(-bound) + " " + Words("SYSTEM.BASIC.LESS");
    return "";
}
// The same with the name of a title.
static std::string TitleBound(int bound) {
    if (bound == 0) return "";
    // The sign works as in LevelBound, so the title is looked up by the number without it.
    return GameNames::GetMyungho(std::abs(bound)) + " " + Words(bound > 0 ? "SYSTEM.BASIC.MORE" : "SYSTEM.BASIC.LESS");
}

void ListItem_CashShop::ShowCondition(const _TextData_CashShop& goods) {
    const int type = goods.iCashShop_LimitCondition_Type, value = goods.iCashShop_LimitCondition_Value;
    const Ref<PC> me = OwnCharacter();
    // Without a character, level and title count as 0. The check of the type comes first in
    // HasStepBefore, because value is the index of goods only for steps; for other types it is a
    // level or a title and must not be looked up as goods.
    const CashBuyer buyer{.Level = me ? me->level : 0,
                          .Title = me ? me->myunghoindex : 0,
                          .HasStepBefore = type != GoodsCondition::Step || !IsStepClosed(value)};
    const bool isLocked = !MayBuy(buyer, type, value);
    std::string condition;
    // Bounds of level and title are shown even to players who meet them, while the hint about the
    // step before appears only as long as it is missing.
    switch (type) {
    case GoodsCondition::Step:
        if (isLocked) condition = Words("UI.Cashstore.Item.PreviousStepItemNeedPurchase.1");
        break;
    case GoodsCondition::Level: condition = LevelBound(value); break;
    case GoodsCondition::Title: condition = TitleBound(value); break;
    default: break;
    }
    if (!condition.empty()) Text_LimitLv->SetText(condition);
    if (isLocked) SetBar(Bar::Condition);
}

void ListItem_CashShop::ShowLimit(const _TextData_CashShop& goods) {
    // The pointer leads to the shared count itself, not to a copy, so cutting it down to the limit
    // changes it for all who read it. LimitText looks up the same entry afterwards and therefore
    // writes 3/3 where 5 had been counted. This must stay before that call.
    int* bought = goods.iCashShop_LimitCost_Type != 0 ? TextDataHolder::GetTextData_CashShop().dic_LimitItem.Find(Index)
                                                      : nullptr;
    if (bought) *bought = std::min(*bought, goods.iCashShop_LimitCnt); // the server may have counted beyond the limit
    Text_LimitCnt->SetText(LimitText(goods));
    ShowPart(LimitBg_Con, bought != nullptr);
    if (!bought || *bought < goods.iCashShop_LimitCnt) return;
    // A limit that is used up outranks a condition: it replaces both the bar and the words that
    // ShowCondition may have set.
    SetBar(Bar::Limit);
    Text_LimitLv->SetText(Words("UI.Cashstore.Tag.PurchaseLimit"));
    TextColours::SetTextColor(enum_TextColor::Red, Text_LimitCnt);
}

std::string ListItem_CashShop::ConditionText() const {
    // Whatever was written last is returned, which can be the words for a used-up limit instead of
    // a condition.
    return Text_LimitLv->GetText();
}

// --- What it costs, and until when

void ListItem_CashShop::ShowPrice(const _TextData_CashShop& goods) {
    const GoodsType_Shop money{goods.iCashShop_PriceType};
    ShowPriceIcon(Image_PriceIcon, money);
    const SaleData* sale = TextDataHolder::GetTextData_CashShop().SaleOf(goods);
    // Goods without a sale take the other path, which also hides the marks that a sale left on a
    // reused row.
    if (!sale) return ShowUsualPrice(goods);
    ShowPart(Image_Sale, true);
    ShowPart(Text_Sale, true);
    Text_Sale->SetText(PriceLook::ReductionText(sale->byVar));
    iCashShopPrice = PriceNow(goods);
    PriceLook::ShowSale(Text_Price, Text_UsualPrice, iCashShopPrice, goods.GetStorePrice(), CurrencyOf(money), true);
    ShowPart(Image_TimeBg, sale->uSaleEndTimestamp != 0);
    // An end of 0 means a sale without a set end, so no time is shown. The callback keeps a
    // reference to goods, which must therefore be the lasting row of the table and not a temporary
    // copy.
    if (sale->uSaleEndTimestamp != 0)
        CountDownTo(sale->uSaleEndTimestamp, "UI.CASHSHOP.SALE.END.TIME", [this, &goods] { ShowUsualPrice(goods); });
}

// Serves goods without a sale and is also called when the countdown of a sale ends, so it has to
// undo all that ShowPrice has shown for the sale.
void ListItem_CashShop::ShowUsualPrice(const _TextData_CashShop& goods) {
    ShowPart(Image_Sale, false);
    ShowPart(Text_Sale, false);
    iCashShopPrice = PriceNow(goods);
    PriceLook::ShowSale(Text_Price, Text_UsualPrice, iCashShopPrice, 0,
                        CurrencyOf(GoodsType_Shop{goods.iCashShop_PriceType}), false);
    const CashSaleTimes times = goods.SaleTimes();
    // An end of 0 means that selling goes on without one. An end that is still far off isn't shown
    // either, so such a row gets no countdown and isn't barred by itself when the time comes.
    const bool endsSoon = times.EndsAt() != 0 && !IsFarOff(times.EndsAt(), times.Now);
    ShowPart(Image_TimeBg, endsSoon);
    if (endsSoon)
        CountDownTo(times.EndsAt(), "UI.CASHSHOP.SELL.END.TIME", [this] {
            // The row stays in the list after the end: it is barred, and the words take the place
            // of the time left.
            StopSelling();
            WriteText(Text_RemainT, Words("UI.CASHSHOP.SELL.END"));
        });
}

void ListItem_CashShop::CountDownTo(uint32_t end, const char* caption, std::function<void()> ended) {
    // If the time is already over, the end is handled at once and no countdown starts.
    if (CountDown::IsOver(end)) return ended();
    // The caption is looked up once and kept in the callback together with ended, since both are
    // needed long after this call has returned.
    remaining.Start(*this, end, [this, caption = Words(caption), ended = std::move(ended)](int64_t left) {
        if (left <= 0) return ended();
        CountDown::Write(Text_RemainT, left, caption + "\n" + TimeLeftText(left, TimeForm::InWords));
    });
}

void ListItem_CashShop::ShowBonus(const _TextData_CashShop& goods) {
    const int64_t mileage = MostMileage(goods.iCashShop_GainMileage);
    // Either bonus opens this part, but only mileage has a line of its own here: goods that give
    // just diamonds show the part without the mileage line.
    ShowPart(BonusCon, goods.iCashShop_GainDia > 0 || mileage > 0);
    // PackageReward may have filled these lines for the goods that the row showed before.
    for (const Ref<Text>& line : list_Reward) ShowPart(line, false);
    ShowPart(Image_Mileage, mileage > 0);
    ShowPart(Text_Mileage, mileage > 0);
    if (mileage > 0) WriteText(Text_Mileage, FormatNumber(mileage, Words("UI.CASHSHOP.MILEAGE.COLLECT")));
}

// Makes the layout of these goods, or shows their sprite if they have none of their own.
static Ref<SceneObject> MakePicture(const std::string& layout, const std::string& sprite,
                                    const Ref<SceneObject>& parent) {
    if (Templates::FindLayout(layout)) return Templates::Make(layout, parent);
    const Ref<SceneObject> made = Templates::Make("CashStorePicture", parent);
    if (!made) return nullptr;
    made->SetName(layout);
    made->GetComponent<Image>()->SetSpriteName(sprite);
    return made;
}
// The old picture must be gone before the next one is made. A copied row has a picture that came with the copy, so all
// children are removed.
Routine ListItem_CashShop::SetIcon(std::string picture, std::string sprite) {
    // Both texts are passed by value because the routine goes on after a frame, when the temporary
    // strings of the caller no longer exist.
    if (!IconContainer) co_return;
    // Cleared before the wait, so that ViewClick does nothing until the new picture is there.
    CashShop_Prefab_Image_Icon = nullptr;
    const int old = IconContainer->ChildCount();
    // Counting upwards works only because destroyed children keep their places until the frame
    // ends. That is also why the next frame is awaited, and only if there was something to remove.
    for (int i = 0; i < old; ++i) SceneObject::Destroy(IconContainer->Child(i));
    if (old > 0) co_await NextFrame();
    CashShop_Prefab_Image_Icon = MakePicture(picture, sprite, IconContainer);
    if (CashShop_Prefab_Image_Icon)
        CashShop_Prefab_Image_Icon->SetLocalScale(Vector3::One);
    else
        Log::Info("CashShop_Prefab_Imaeg_Icon Null");
}

// --- Presses

bool StillShows(const Ref<ListItem_CashShop>& row, int goods) {
    // For callers that kept a row for a while: it may be gone, hidden or filled with other goods
    // by then, and all three make the answer false.
    return row && row->Index == goods && row->Object().ActiveInHierarchy();
}

void ListItem_CashShop::ClickListItem() {
    // Only a row without a bar leads on to buying; the other cases end in a message or in nothing.
    if (bar == Bar::None) return PressedGoods::ClickListItem(Ref<ListItem_CashShop>(this));
    if (bar == Bar::Limit) return ToastWords("UI.Cashstore.Tag.PurchaseLimit");
    if (bar == Bar::NotSold) return ToastWords("UI.CASHSHOP.ERROR.MSG.3");
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(Index);
    const bool isForLevels = goods && goods->iCashShop_LimitCondition_Type == GoodsCondition::Level;
    if (isForLevels) ToastWords("UI.Cashstore.Tag.LevelLimit"); // the row itself names other conditions
}

void ListItem_CashShop::ViewClick() {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(Index);
    if (!CashShop_Prefab_Image_Icon || !goods) return;
    // The windows for draws and explanations are opened with the first product, not with the index
    // of the goods. Goods without products pass 0.
    const int first = goods->dicCashShop_Product.Empty() ? 0 : goods->dicCashShop_Product.Keys()[0];
    if (const auto older = OlderCashShop(); IsShown(older)) {
        if (IsDraw(*goods)) return UIManager::instance->ConfirmWin_GaChaProb(first);
        // In the older shop, the dialog for buying also lists what is inside.
        if (bar == Bar::None) return PressedGoods::ClickListItem(Ref<ListItem_CashShop>(this));
        // A barred row in the older shop repeats its own words as a message. A row that is merely
        // no longer sold may have none, and then nothing happens.
        if (const std::string why = Text_LimitLv->GetText(); !why.empty()) GameScreen::Toast(why);
        return;
    }
    const auto shop = CashShopWindow();
    if (!shop) return;
    // The order decides where goods fit several cases: a draw opens its list even if it also has
    // an explanation, and an explanation goes before the step. What is left opens the general
    // view, which takes the index of the goods.
    if (IsDraw(*goods)) return shop->Control_GachaListView->Open(first);
    if (goods->iCashShop_ExplainType != 0) return shop->Control_ViewDetailComponent->Open(first);
    if (goods->iCashShop_LimitCondition_Type == GoodsCondition::Step)
        return PressedGoods::ClickListItem(Ref<ListItem_CashShop>(this));
    shop->Control_GoodsView->Open(Index);
}

void ListItem_CashShop::PackageReward() {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(Index);
    if (!goods) return;
    // ShowBonus may have hidden this part because the goods give no bonus, and the lines below
    // could not be seen then.
    ShowPart(BonusCon, true);
    const List<GoodsContent> contents = ContentsOf(*goods);
    // The lines set the limit: with 3 lines and 5 contents the first 3 are shown, and with 2
    // contents the third line is hidden. They stay until the next Fill.
    for (int i = 0; i < list_Reward.Count(); ++i) {
        ShowPart(list_Reward[i], contents.Has(i));
        if (contents.Has(i)) list_Reward[i]->SetText(contents[i].Name);
    }
}
