// The player's own sales in the older market.
#include "ui/older/market/ExchangeUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/DoubledItems.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/market/ExchangeDetailUIContainer.h"
#include "ui/older/market/ExchangeInvenContainer.h"
#include "ui/older/market/ExchangeRows.h"

void ExchangeUIContainer::MyExchangeListOpen() {
    GetExchangeItemMyList();
    ExchangeInvenContainer->InvenStartSet();
}
// Only sends the question. The list changes later, when ExchangeMyListResult is called with the
// sales.
void ExchangeUIContainer::GetExchangeItemMyList() {
    Ask(MarketAction::OwnSales);
}

// Rebuilds the whole list from the answer instead of merging it, so sales missing from _Item
// disappear. The data is stored even while the window is hidden; the rows are drawn just when the
// window is active.
void ExchangeUIContainer::ExchangeMyListResult(std::span<const Trade_MyItem_New> _Item, int most) {
    mostSales = most;
    dicExchangeMyItem.Clear();
    for (const Trade_MyItem_New& entry : _Item) {
        // An entry with product ID 0 is skipped, and of two entries with the same ID the first one
        // stays.
        if (entry.m_ProductID == 0 || dicExchangeMyItem.Contains(entry.m_ProductID)) continue;
        auto sale = std::make_shared<ExchangeItemData>();
        sale->m_ProductID = entry.m_ProductID;
        sale->m_iState = entry.m_iState;
        sale->SetItem(entry.m_ItemInfo);
        sale->m_dwLimitTime = entry.m_dwLimitTime;
        sale->m_Price = entry.m_Price;
        sale->m_ReceiveDia = entry.m_ReceiveDia;
        sale->m_Tax = entry.m_Tax;
        dicExchangeMyItem.Add(sale->m_ProductID, sale);
        ReportIfOwned(sale->ItemID, entry.m_ItemInfo.i64unique, PROTOCOL::SM_TRADE_MY_PRODUCT_LIST, "ExchangeMyList");
    }
    if (Object().ActiveSelf()) SetExchangeMyList();
}

void ExchangeUIContainer::SetExchangeMyList() {
    // The argument is the last index needed: 2 for three sales, -1 for none. The loop below
    // indexes the rows without a check, so there must be at least as many rows as sales by then.
    UIManager::CheckAndCreateTab(ListItem_Exchange_MyRegist, dicExchangeMyItem.Count() - 1);
    // After the list has shrunk there are more rows than sales. Hiding them all first keeps the
    // leftover rows from showing sales that are gone.
    for (const auto& row : ListItem_Exchange_MyRegist) row->Object().SetActive(false);
    int place = 0;
    for (const auto& sale : dicExchangeMyItem.Values()) SetMyListItem(*ListItem_Exchange_MyRegist[place++], *sale);
    Text_MyExchangeCount->SetText(Words("ExchangeUIContainer.SetExchangeMyList.743.37") +
                                  PlacesText(dicExchangeMyItem.Count(), mostSales));
}

// Draws one row by the state of its sale, which decides both the button and whether a remaining
// time or a fixed text is shown. It serves the full redraw as well as a single row whose time has
// run out.
void ExchangeUIContainer::SetMyListItem(::ListItem_Exchange_MyRegist& row, const ExchangeItemData& sale) {
    if (!row.Show(sale)) return;
    const auto offer = [&row](const char* sprite, const std::string& text) {
        row.Button_Type1_MyRegist->SetSpriteName(sprite);
        row.Text_BtnMyRegist->SetText(text);
    };
    switch (sale.m_iState) {
    case MarketSale::OnSale:
        offer(ButtonPicture::OlderRed, Words("ExchangeUIContainer.SetMyListItem.813.46"));
        row.SetTime(sale.m_dwLimitTime);
        break;
    case MarketSale::Sold:
        row.TimeOff(Words("ExchangeUIContainer.SetMyListItem.817.30"));
        offer(ButtonPicture::OlderGolden, Words("ExchangeUIContainer.SetMyListItem.819.46"));
        break;
    case MarketSale::Ended:
        row.TimeOff(Words("ExchangeUIContainer.SetMyListItem.823.30"));
        offer(ButtonPicture::OlderPlain, Words("ExchangeUIContainer.SetMyListItem.825.46"));
        break;
    default: break;
    }
}

void ExchangeUIContainer::ClickMyListItem(const Ref<::ListItem_Exchange_MyRegist>& row) {
    const auto sale = dicExchangeMyItem.Get(row->ProductID);
    if (!sale) return;
    // The answers to the dialogs carry just yes or no, and TradeDone gets no product ID, so the
    // chosen sale is remembered here for ConfirmRecive, MyListCancel_ConfirmRecive and
    // MyListItemProcessResult.
    ProcessProductID = row->ProductID;
    // A sold item goes through the dialog with price and tax to Collect, a running sale asks
    // before TakeBack, and an ended one is taken back at once without a question.
    if (sale->m_iState == MarketSale::Sold)
        OlderDialog().SetConfirm_Tax(
            {.Price = sale->m_Price, .Received = sale->m_ReceiveDia, .Market = ZoneTab, .Tax = sale->m_Tax},
            {this, &ExchangeUIContainer::ConfirmRecive});
    else if (sale->m_iState == MarketSale::OnSale)
        OlderDialog().SetConfirm(enum_BtnType::TwoBtn, Words("ExchangeUIContainer.ClickMyListItem.530.74"),
                                 {this, &ExchangeUIContainer::MyListCancel_ConfirmRecive},
                                 Words("ExchangeUIContainer.ClickMyListItem.530.138"));
    else if (sale->m_iState == MarketSale::Ended)
        Ask(MarketAction::TakeBack, ProcessProductID);
}
void ExchangeUIContainer::ConfirmRecive(bool bConfirm) {
    // The list may have been rebuilt while the dialog was open, so the sale is looked up again
    // before its money is asked for.
    if (bConfirm && dicExchangeMyItem.Contains(ProcessProductID)) Ask(MarketAction::Collect, ProcessProductID);
}
void ExchangeUIContainer::MyListCancel_ConfirmRecive(bool bConfirm) {
    if (bConfirm) Ask(MarketAction::TakeBack, ProcessProductID);
}

void ExchangeUIContainer::TradeDone(int action) {
    using enum MarketAction::What;
    switch (action) {
    case Register: ExchangeDetailUIContainer->ExchangeRegistResult(); break;
    case TakeBack:
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.2", true);
        MyListItemProcessResult();
        break;
    case Buy:
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.1", true);
        ExchangeDetailUIContainer->ExchangePurchaseResult();
        break;
    case Collect:
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.3", true);
        MyListItemProcessResult();
        break;
    default: break;
    }
    // What follows concerns the tab of own sales; on other tabs the toast and the calls above are
    // enough.
    if (ExchangeTab != ::ExchangeTab::MyExchange) return;
    ExchangeInvenContainer->InvenReset();
    // A new or just sold item changes the list in ways known to the server, so it is asked for
    // again. TakeBack and Collect need no new list, because MyListItemProcessResult has already
    // removed the sale here.
    if (action == Register || action == Sold) GetExchangeItemMyList();
}
void ExchangeUIContainer::MyListItemProcessResult() {
    // If the sale is no longer in the list, there is nothing to redraw and the badge stays as it
    // is.
    if (!dicExchangeMyItem.Remove(ProcessProductID)) return;
    SetExchangeMyList();
    if (const auto badges = OlderBadges()) badges->CheckExchangeBadge();
}
// Marks the sale as ended without asking the server. The entry in the dictionary is the same
// object, so later redraws show it as ended too, and a click on the row now takes the item back
// without a question.
void ExchangeUIContainer::MyListItemTimeOut(const Ref<::ListItem_Exchange_MyRegist>& row) {
    const auto sale = dicExchangeMyItem.Get(row->ProductID);
    if (!sale) return;
    sale->m_iState = MarketSale::Ended;
    SetMyListItem(*row, *sale);
}
