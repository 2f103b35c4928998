/*
 * Turns a sale into a row and follows it to its end. SaleRow::Show writes all but the time, and
 * SetTime then starts the countdown. At zero a search row takes itself off the list, while a row
 * of the player's own stays and leaves the outcome to the market. Presses go to the market too,
 * except those of the purchase row, which go to the newer window.
 */
#include "ui/older/market/ExchangeRows.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/market/MarketTexts.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/market/ExchangeUIContainer.h"

COMPONENT(SaleRow, ListItem,
          FIELDS(Text_Name, Text_Cnt, Text_CntName, Text_Job, Text_TotalDia, Text_EachDia, Text_Time, ItemIcon),
          ACTIONS())
COMPONENT(ListItem_Exchange_Search, SaleRow, FIELDS(), ACTIONS(ClickListItem))
COMPONENT(ListItem_Exchange_Purchase, ListItem_Exchange_Search, FIELDS(), ACTIONS())
COMPONENT(ListItem_Exchange_MyRegist, SaleRow, FIELDS(Text_BtnMyRegist, Button_Type1_MyRegist), ACTIONS(ClickButton))

bool SaleRow::Show(const ExchangeItemData& sale) {
    const OlderItems::Row* item = OlderItems::RowOf(sale.ItemID);
    // Rows are reused, so this also brings back one that was hidden before. When it returns false
    // the other fields are left as they were, ProductID included.
    Object().SetActive(item != nullptr);
    if (!item) return false;
    ProductID = sale.m_ProductID;
    ItemIcon->SetItemIcon(item->iItem_Index, 0, false); // without the mark of the class, which Text_Job tells in words
    ShowItemName(Text_Name, *item, sale.ItemUp);
    Text_Job->SetText(TextData_ItemInfo::GetItemJob(item->iItem_Job));
    Text_TotalDia->SetText(PriceLook::CostText(sale.m_Price, enum_CostType::TotalDia));
    // Equipment has neither a count nor a price for one piece. Those texts are emptied as well as
    // hidden.
    const bool isCounted = !item->IsEquipment();
    Text_Cnt->SetText(isCounted ? PiecesInText(sale.ItemCnt) : "");
    ShowPart(Text_CntName, isCounted);
    ShowPart(Text_EachDia, isCounted);
    Text_EachDia->SetText(isCounted ? sale.PriceOfOne(beforeEach, beforeSmall) : "");
    // Comes after the texts, whose new lengths the layout has to take into account.
    Object().Rectangle()->RebuildNow();
    return true;
}

static Ref<ExchangeUIContainer> Market() {
    // Gives null when there is no PlayUIManager, so callers must check; a press is then ignored.
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root ? root->ExchangeUIContainer_ : nullptr;
}

ListItem_Exchange_Search::ListItem_Exchange_Search()
    : SaleRow("ExchangeUIContainer.SetListItem.793.50", "ExchangeUIContainer.SetListItem.789.50") {}
void ListItem_Exchange_Search::ClickListItem() {
    if (const auto market = Market()) market->ClickSearchListItem(this);
}
void ListItem_Exchange_Search::SetTime(uint32_t uLimitT) {
    remaining.Start(*this, uLimitT, [this, uLimitT](int64_t left) {
        CountDown::Write(Text_Time, left, MarketTexts::Until(uLimitT));
        if (left == 0) DeleteListItem();
    });
}
void ListItem_Exchange_Search::DeleteListItem() {
    // The market needs the number, so it is told before ProductID is cleared.
    if (const auto market = Market()) market->SearchListItemTimeOut(ProductID);
    ProductID = 0;
    Object().SetActive(false);
}

void ListItem_Exchange_Purchase::ClickListItem() {
    // The newer window gets the scene object rather than the row, and a press does nothing when
    // that window isn't found.
    if (const auto market = UIManager::instance->Find<UICon>(enum_UICon::UICon_Exchange))
        market->ClickListItem(&Object());
}

ListItem_Exchange_MyRegist::ListItem_Exchange_MyRegist()
    : SaleRow("ExchangeUIContainer.SetMyListItem.859.50", "ExchangeUIContainer.SetMyListItem.855.50") {}
void ListItem_Exchange_MyRegist::ClickButton() {
    if (const auto market = Market()) market->ClickMyListItem(this);
}
void ListItem_Exchange_MyRegist::SetTime(uint32_t uLimitT) {
    // A sale that is already over when it is listed gets the fixed text at once. No countdown
    // starts, so MyListItemTimeOut isn't called for it.
    if (CountDown::IsOver(uLimitT)) return TimeOff(Words("UI.EXCHANGE.BASIC.TIME"));
    remaining.Start(*this, uLimitT, [this, uLimitT](int64_t left) {
        CountDown::Write(Text_Time, left, MarketTexts::Until(uLimitT));
        // The market is looked up only at zero; on the other ticks just the text changes.
        const auto market = left == 0 ? Market() : nullptr;
        if (market) market->MyListItemTimeOut(this);
    });
}
void ListItem_Exchange_MyRegist::TimeOff(const std::string& strExplain) {
    // A countdown still running, perhaps for the sale this row held before, would write over the
    // text.
    remaining.Stop();
    Text_Time->SetText(strExplain);
}
