#include "ui/older/market/ExchangeRows.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/market/MarketTexts.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/market/ExchangeUIContainer.h"

COMPONENT(ListItem_Exchange_Search, Component,
          FIELDS(Text_Name, Text_Cnt, Text_Job, Text_TotalDia, Text_EachDia, Text_Time, ItemIcon),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_Exchange_MyRegist, Component,
          FIELDS(Text_Name, Text_Cnt, Text_Job, Text_TotalDia, Text_EachDia, Text_Time, Text_BtnMyRegist, ItemIcon,
                 Button_Type1_MyRegist),
          ACTIONS(ClickButton))

static Ref<ExchangeUIContainer> Market() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root ? root->ExchangeUIContainer_ : nullptr;
}

void ListItem_Exchange_Search::ClickListItem() {
    if (const auto market = Market()) market->ClickSearchListItem(this);
}
void ListItem_Exchange_Search::SetTime(uint32_t uLimitT) {
    remaining.Start(*this, uLimitT, [this, uLimitT](int64_t left) {
        Text_Time->SetText(MarketTexts::Until(uLimitT));
        if (left == 0) DeleteListItem();
    });
}
void ListItem_Exchange_Search::DeleteListItem() {
    if (const auto market = Market()) market->SearchListItemTimeOut(ProductID);
    ProductID = 0;
    Object().SetActive(false);
}

void ListItem_Exchange_MyRegist::ClickButton() {
    if (const auto market = Market()) market->ClickMyListItem(this);
}
void ListItem_Exchange_MyRegist::SetTime(uint32_t uLimitT) {
    if (uLimitT < CountDown::ServerNow()) return TimeOff(GameMain::GetTranslationFile("UI.EXCHANGE.BASIC.TIME"));
    remaining.Start(*this, uLimitT, [this, uLimitT](int64_t left) {
        Text_Time->SetText(MarketTexts::Until(uLimitT));
        const auto market = left == 0 ? Market() : nullptr;
        if (market) market->MyListItemTimeOut(this);
    });
}
void ListItem_Exchange_MyRegist::TimeOff(const std::string& strExplain) {
    remaining.Stop();
    Text_Time->SetText(strExplain);
}
