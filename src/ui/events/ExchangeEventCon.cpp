/*
 * Fills the exchange page from the running event and from dic_Event_Exchange, and sends the
 * player's exchanges. Open has to come first, because it sets goodItemInfo, which the rows and the
 * shortage texts read. A press on a row goes through the window to ClickExchange, which compares
 * the price with what the player holds, then sends the claim and marks the page as waiting.
 * RewardResult draws the count and the rows again from the game's data, which must hold the new
 * values by then.
 */
#include "ui/events/ExchangeEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "requests/MustWaitFor.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/shops/LimitTexts.h"

COMPONENT(ListItem_Event_Exchange, Component,
          FIELDS(ItemIcon_New, Text_Name, Text_Limit, Text_Price, Button_Type1_Buy, Image_Goods, Obj_Complete),
          ACTIONS(ClickBuy))
COMPONENT(ExchangeEventCon, Component,
          FIELDS(Text_EventPeriod, Text_GoodsName, Text_GoodsCnt, Item_Goods, list_ListItem_Event_Exchange),
          ACTIONS(ClickConfirmExchangeEvent))
OPTIONAL(ExchangeEventCon, ClickConfirmExchangeEvent) // for layouts that ask before an exchange

using Kind = enum_EventData;

// The row has no reference to its page, so it looks for the open window and hands itself over. If
// the window isn't open, the press does nothing.
void ListItem_Event_Exchange::ClickBuy() {
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event))
        window->exchangeEventCon()->ClickExchange(this);
}

void ExchangeEventCon::Open() {
    const auto event = EventPages::Start(*this, Kind::Exchange);
    if (!event) return;
    const auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    const ExchangeEvent collected{*event};
    // Has to be set before ShowProducts, because SetListItem takes the price's picture and name
    // from it.
    goodItemInfo = items[collected.Thing];
    Item_Goods->SetItemIcon(goodItemInfo->iItem_Index, event->IsBound());
    Text_GoodsName->SetText(goodItemInfo->GetName(event->IsBound()));
    UpdateUI();
    Text_EventPeriod->SetText(Words("ExchangeEventCon.Open.63.33") + EventPages::Period(*event));
    ShowProducts();
}
void ExchangeEventCon::UpdateUI() {
    if (const auto collected = EventPages::Running<ExchangeEvent>(Kind::Exchange))
        Text_GoodsCnt->SetText(PiecesInText(collected->Held));
}

void ExchangeEventCon::ShowProducts() {
    // Hides every row first, so that rows from a longer list don't stay visible. Products beyond
    // the last row aren't shown: with 8 products and 6 rows, the loop stops after the sixth.
    for (const auto& row : list_ListItem_Event_Exchange) ShowPart(row, false);
    int shown = 0;
    for (const auto& [number, product] : Game().dic_Event_Exchange) {
        if (shown == list_ListItem_Event_Exchange.Count()) break;
        SetListItem(*list_ListItem_Event_Exchange[shown++], product);
    }
}
void ExchangeEventCon::SetListItem(ListItem_Event_Exchange& row, const std::shared_ptr<EventData_3>& _data) {
    const ExchangeProduct product{*_data};
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(product.Item);
    // A product whose item isn't in the client's table hides its row. ShowProducts has already
    // counted that row, so the next product goes into the one after it.
    row.Object().SetActive(item != nullptr);
    if (!item) return;
    row.eventData3 = _data;
    row.Text_Name->SetText(item->GetName(_data->IsBound()));
    row.Text_Limit->SetText(LimitTexts::InExchange(product.Exchanged, product.Most));
    row.ItemIcon_New->SetItemIcon(product.Item, _data->IsBound(), product.Count);
    ShowPart(row.Obj_Complete, !product.IsLeft());
    ShowPart(row.Button_Type1_Buy, product.IsLeft());
    // Without a button there is no price to show, so a product that is used up ends here.
    if (!product.IsLeft()) return;
    row.Image_Goods->SetSprite(UIManager::instance->GetSprite(*goodItemInfo));
    EventData_1& event = *Game().dic_Event[Kind::Exchange];
    const ExchangeEvent collected{event};
    // Holding exactly the price is enough: for a price of 5, 5 pieces pass and 4 don't. The result
    // of ShowPrice decides whether the button can be used.
    SetUsable(row.Button_Type1_Buy,
              PriceLook::ShowPrice(row.Text_Price, PiecesInText(product.Price), collected.Held >= product.Price));
    SetWhyDead(row.Button_Type1_Buy,
               ShortageText(goodItemInfo->GetName(event.IsBound()), product.Price, collected.Held));
}

static void Exchange(const ExchangeProduct& product) {
    EventPages::Claim(EventClaim::Exchange, product.Number, Kind::Exchange);
}
void ExchangeEventCon::ClickExchange(const Ref<ListItem_Event_Exchange>& listItem) {
    const auto event = EventPages::Running(Kind::Exchange);
    if (!event) return;
    const ExchangeEvent collected{*event};
    const ExchangeProduct product{*listItem->eventData3};
    // Compares again with the current count, which may have changed since the row was drawn.
    if (collected.Held < product.Price)
        return GameScreen::Refuse(ShortageText(goodItemInfo->GetName(event->IsBound()), product.Price, collected.Held,
                                               "SYSTEM.ERROR.BuyError_2"),
                                  EventPages::LogAnswer);
    // The answer doesn't say which product it is for, so only one request may be under way.
    if (MustWaitFor(PROTOCOL::CM_EVENT)) return;
    tempListItem = listItem;
    isRequestPending = true;
    // The callback ignores how the request ended, so a failed one also clears isRequestPending.
    // The first function holds product by reference and is valid only until ClickExchange returns.
    Requests::Ask(
        *this, [&] { Exchange(product); }, [this](RequestEnd) { isRequestPending = false; });
}
void ExchangeEventCon::ClickConfirmExchangeEvent(bool bConfirm) {
    // The answer carries just yes or no, so the product comes from the row kept in tempListItem.
    // Without such a row, a yes sends nothing.
    if (bConfirm && tempListItem) Exchange(ExchangeProduct{*tempListItem->eventData3});
}
void ExchangeEventCon::RewardResult() {
    if (!Object().ActiveInHierarchy()) return; // the player has gone to another page
    UpdateUI();
    // Draws all rows and not just the exchanged one, because a smaller count can make other
    // products too expensive as well.
    ShowProducts();
}

std::string ExchangeEventCon::GetExplain() {
    return EventPages::Explanation("UI.EVENT.ExchangeEventDetail");
}
void ExchangeEventCon::ClickExplainButton() {
    EventPages::Explain(GetExplain());
}
