/*
 * Fills two pages of the events window, the goods on sale and the offer for a first payment, and
 * leads from both to a tab of the shop. The sales come from the shared game state and are joined
 * with the shop table for name, picture and price. Each page hides itself when it has nothing to
 * offer.
 */
#include "ui/older/events/DiscountSalesCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "protocol/EventValues.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(DiscountSalesCon, Component, FIELDS(ListItem_Event_DiscountSales), ACTIONS(ClickListItem))
COMPONENT(FirstPaymentCon, Component, FIELDS(), ACTIONS(ClickGoShop))

void DiscountSalesCon::SetDiscountSales() {
    const auto& sales = Game().list_Event_DiscountSales;
    if (sales.Empty()) return Object().SetActive(false);
    // All rows start hidden, so a row whose sale has gone doesn't keep its old goods.
    for (const auto& row : ListItem_Event_DiscountSales) row->Object().SetActive(false);
    for (int i = 0; i < sales.Count() && ListItem_Event_DiscountSales.Has(i); ++i) {
        const SaleEvent sale{*sales[i]};
        const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(sale.Goods);
        // Row and sale share an index, so a skipped sale leaves its row hidden and the later ones
        // don't move up: if the second of three is skipped, rows 0 and 2 are shown.
        if (sale.Event.m_byType == 0 || !goods || sale.PercentOff < 1) continue;
        ::ListItem_Event_DiscountSales& row = *ListItem_Event_DiscountSales[i];
        row.Object().SetActive(true);
        // Kept in the row so that a press can open the shop at the tab where these goods are sold.
        row.CashShopTab = goods->iCashShop_Tab;
        row.Text_Name->SetText(NameWithCount(*goods));
        row.Image_Icon->SetSpriteName(goods->Sprite());
        const GoodsType_Shop price{goods->iCashShop_PriceType};
        ShowPriceIcon(row.Image_PriceIcon, price);
        ShowPart(row.Image_Sale, true);
        row.Text_Sale->SetText(PriceLook::ReductionText(sale.PercentOff) + "%");
        PriceLook::ShowSale(row.Text_Price, row.Text_UsualPrice, PriceNow(*goods), goods->GetStorePrice(),
                            CurrencyOf(price), true);
        row.SetTime(sale.Event.uEndTime);
    }
}
void DiscountSalesCon::ClickListItem(int cashShopTab) {
    Game().PlayUIManager_->GetCashShopInfo(cashShopTab);
}

void FirstPaymentCon::SetFirstPayment() {
    // Only the value 1 hides the page; other values leave it as it is, and nothing here shows it
    // again.
    if (Game().firstPayment == 1) Object().SetActive(false);
}
void FirstPaymentCon::ClickGoShop() {
    Game().PlayUIManager_->GetCashShopInfo(OlderShopTab::Diamonds);
}
