// Searching the older market, and the list of sales that are found.
#include "ui/older/market/ExchangeUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/MarketPrices.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/CoolUIManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/market/ExchangeDetailUIContainer.h"
#include "ui/older/market/ExchangeRows.h"

// --- Searching

void ExchangeUIContainer::SearchInit() {
    SearchInputBg->SetSilently("");
}
void ExchangeUIContainer::ItemSearch() {
    // A search shares the cooldown of the refresh button: while it runs, the search is ignored,
    // and a search that goes through starts it again.
    if (Button_Refresh->IsCooling()) return;
    Button_Refresh->ExchangeCoolStart();
    SearchTarget = SearchInputBg->GetText();
    SetSearchMainTab(SearchMainTab::All); // a name is searched among items of all kinds
}
// control is a step from the current page. On page 3 of 5, a step of 1 asks for page 4; on page 5
// it would give 6, and nothing is asked. The selection is cleared in both cases.
void ExchangeUIContainer::ClickPage(int control) {
    Set_Image_Selected(nullptr);
    const int page = CurPage + control;
    if (page >= 1 && page <= LastPage) AskForPage(page);
}
void ExchangeUIContainer::ShowPage() {
    Text_Page->SetText(PageText(CurPage, LastPage));
    ShowPageWays(Page_Before, Page_Next, CurPage, LastPage);
}

void ExchangeUIContainer::Send(const Request& request) {
    CP_Trade_Process search;
    search.m_iWorld = request.Zone;
    search.m_iType = MarketAction::SalesOfItem;
    search.strSearch = request.Search;
    // The two categories are narrowed to 16 bits, and job, class and sort to 8, so their values
    // must fit: 256 as a job would become 0.
    search.m_wCategorie_1 = static_cast<uint16_t>(request.MainTab);
    search.m_wCategorie_2 = static_cast<uint16_t>(request.InnerTab);
    search.m_byIdentity_1 = static_cast<uint8_t>(request.Job);
    search.m_byRank = static_cast<uint8_t>(request.Class);
    search.m_bySort = static_cast<uint8_t>(request.Sort);
    search.m_iRequestPageNum = request.Page;
    Game().networkMain->ExchangeProcess(search);
}

void ExchangeUIContainer::ClickRefresh() {
    // AskForPage drops a request equal to the last one. Forgetting the last one lets the same page
    // be asked for again, still with the conditions kept in searched and not with text typed
    // since.
    lastRequest.reset();
    AskForPage(CurPage);
}
void ExchangeUIContainer::GetExchangeItemList() {
    if (IsChoosingKind()) return; // the list still shows the kind before
    // Takes a snapshot of all conditions. Turning pages changes just the page number in it, so the
    // pages of one search belong together even if the player edits the search text meanwhile.
    searched = {.Zone = ToInt(ZoneTab),
                .MainTab = ToInt(SearchMainTab),
                .InnerTab = SearchInnerTab.value_or(0), // has no meaning without a category
                .Job = SearchingCondition_Job,
                .Class = SearchingCondition_Class,
                .Sort = SearchingCondition_Sort,
                .Page = 1,
                .Search = SearchInputBg->GetText()};
    SetSortText();
    AskForPage(1);
}
void ExchangeUIContainer::AskForPage(int page) {
    searched.Page = page;
    // The same question isn't sent twice in a row, whether it is still under way or already
    // answered.
    if (lastRequest == searched) return;
    lastRequest = searched;
    // The callback compares its own copy with the last request, so a late failure can't undo a
    // newer one. If page 2 fails after page 3 was asked for, lastRequest holds page 3 and stays.
    Requests::Ask(
        *this, [&] { Send(searched); },
        [this, now = searched](RequestEnd how) {
            // so that it can be asked for again
            if (how != RequestEnd::Answered && lastRequest == now) lastRequest.reset();
        });
}
// Sends the simple actions on the market of the chosen zone, among them those for the player's own
// sales. It doesn't look at lastRequest, so repeated calls send repeated requests.
void ExchangeUIContainer::Ask(int type, uint32_t productID) const {
    CP_Trade_Process request;
    request.m_iWorld = ToInt(ZoneTab);
    request.m_iType = type;
    request.m_ProductID = productID;
    Game().networkMain->ExchangeProcess(request);
}

void ExchangeItemData::SetItem(const ItemInfo_New& item) {
    const ItemLiveData_New unpacked(item);
    ItemID = unpacked.index;
    ItemUp = unpacked.reinforcement;
    ItemCnt = unpacked.qtx;
    ItemDurability = static_cast<int>(unpacked.durability);
}
std::string ExchangeItemData::PriceOfOne(const char* before, const char* beforeSmall) const {
    // Without a count there is no price for one piece, and the division must not be tried.
    if (ItemCnt < 1) return "";
    const double each = PriceOfPiece(m_Price, ItemCnt);
    // Prices below 1 for a piece get their own words in front. The closing bracket is added here,
    // so those words have to bring the opening one.
    return Words(each < 1 ? beforeSmall : before) + PriceLook::PieceTextInRow(each) + ")";
}

void ExchangeUIContainer::ExchangeListResult(std::span<const Trade_Item_New> _Item, int cur, int last) {
    ScrollRect_Search->SetVerticalPosition(1);
    dicExchangeItem.Clear();
    for (const Trade_Item_New& entry : _Item) {
        // As with the own sales, entries without a product ID are left out and the first of two
        // equal IDs wins.
        if (entry.m_ProductID == 0 || dicExchangeItem.Contains(entry.m_ProductID)) continue;
        auto sale = std::make_shared<ExchangeItemData>();
        sale->m_ProductID = entry.m_ProductID;
        sale->SetItem(entry.m_ItemInfo);
        sale->m_dwLimitTime = entry.m_dwLimitTime;
        sale->m_Price = entry.m_Price;
        dicExchangeItem.Add(sale->m_ProductID, sale);
        ReportIfOwned(sale->ItemID, entry.m_ItemInfo.i64unique, PROTOCOL::SM_TRADE_PRODUCT_LIST, "ExchangeList");
    }
    // The page numbers come from the answer and not from the request, so the page buttons follow
    // what is really listed.
    CurPage = cur;
    LastPage = last;
    ShowPage();
    SetExchangeList();
}

void ExchangeUIContainer::SetExchangeList() {
    Set_Image_Selected(nullptr); // the chosen sale may be gone; and rows are copied, which the frame must not be
    UIManager::CheckAndCreateTab(ListItem_Exchange_Search, dicExchangeItem.Count() - 1);
    for (const auto& row : ListItem_Exchange_Search) row->Object().SetActive(false);
    int place = 0;
    for (const auto& sale : dicExchangeItem.Values()) {
        ::ListItem_Exchange_Search& row = *ListItem_Exchange_Search[place++];
        // The time is set just for a row that could show its sale.
        if (row.Show(*sale)) row.SetTime(sale->m_dwLimitTime);
    }
    ShowPurse();
}
// Renews the prices in the visible rows and in the details without rebuilding the list, so the
// player's selection survives.
void ExchangeUIContainer::ShowPurse() {
    // A row hidden since a longer list may still carry an old product ID, so the row must be
    // visible and its sale must still be known.
    for (const auto& row : ListItem_Exchange_Search)
        if (const auto sale = dicExchangeItem.Get(row->ProductID); sale && IsShown(row))
            PriceLook::ShowPrice(row->Text_TotalDia, sale->m_Price, enum_CostType::TotalDia);
    ExchangeDetailUIContainer->ShowPrice();
}

// Choosing and clearing both go through here. Without a row the details are hidden; with one they
// are shown first and then filled with its sale.
void ExchangeUIContainer::Set_Image_Selected(const Ref<::ListItem_Exchange_Search>& row) {
    MoveMark(Image_Selected, row ? &row->Object() : nullptr, &Object());
    ShowPart(ExchangeDetailUIContainer, bool(row));
    if (row) ExchangeDetailUIContainer->DetailOpen(row);
}
// Forgets the sale but leaves the other rows alone. The selection is cleared just when the details
// show this very sale, so the player can go on looking at another one.
void ExchangeUIContainer::SearchListItemTimeOut(uint32_t productID) {
    dicExchangeItem.Remove(productID);
    if (ExchangeDetailUIContainer->Offers(productID)) Set_Image_Selected(nullptr);
}
