#include "ui/older/events/EventPanels.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Events.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/OlderEventRows.h"

COMPONENT(DiscountSalesCon, Component, FIELDS(ListItem_Event_DiscountSales), ACTIONS(ClickListItem))
COMPONENT(FirstPaymentCon, Component, FIELDS(), ACTIONS(ClickGoShop))

void DiscountSalesCon::SetDiscountSales() {
    const auto& sales = Game().list_Event_DiscountSales;
    if (sales.Empty()) return Object().SetActive(false);
    for (const auto& row : ListItem_Event_DiscountSales) row->Object().SetActive(false);
    static const std::map<int, const char*> icons{
        {0, "Goods_00"}, {1, "Goods_01"}, {4, "Icon_Money_Won"}, {7, "Mileage"}};
    for (int i = 0; i < sales.Count() && ListItem_Event_DiscountSales.Has(i); ++i) {
        const EventData_1& sale = *sales[i];
        const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(sale.iVar1);
        if (sale.m_byType == 0 || !goods || sale.iVar2 < 1) continue;
        ::ListItem_Event_DiscountSales& row = *ListItem_Event_DiscountSales[i];
        row.Object().SetActive(true);
        row.CashShopTab = goods->iCashShop_Tab;
        row.Text_Name->SetText(goods->strCashShop_Name);
        row.Image_Icon->SetSpriteName(goods->strCashShop_Sprite);
        if (const auto icon = icons.find(goods->iCashShop_PriceType); icon != icons.end())
            row.Image_PriceIcon->SetSpriteName(icon->second);
        ShowPart(row.Image_Sale, true);
        row.Text_Sale->SetText(fmt::format("-{}%", sale.iVar2));
        row.Text_Price->SetColor(Color::Red);
        row.Text_Price->SetText(Amount(int64_t{100 - sale.iVar2} * goods->iCashShop_Price_PlayStore / 100));
        row.SetTime(sale.uEndTime);
    }
}
void DiscountSalesCon::ClickListItem(int cashShopTab) {
    Game().PlayUIManager_->GetCashShopInfo(cashShopTab);
}

void FirstPaymentCon::SetFirstPayment() {
    if (Game().firstPayment == 1) Object().SetActive(false);
}
void FirstPaymentCon::ClickGoShop() {
    constexpr int DiamondTab = 4;
    Game().PlayUIManager_->GetCashShopInfo(DiamondTab);
}
