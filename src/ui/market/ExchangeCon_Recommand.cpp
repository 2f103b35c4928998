/*
 * Fills a fixed set of rows from the items last received for a market, and shows a loading, empty
 * or failed notice when no row is visible. Open picks the market, SetData replaces what is stored
 * for one, and EndLoading records how the request ended; they come together in Show, which redraws
 * the list from the stored data and the answer state. A row keeps just the index of its item and
 * hands presses on to the market window.
 */
#include "ui/market/ExchangeCon_Recommand.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_ExchangeCon_Recommand, Component,
          FIELDS(itemicon, Text_Name, Base_Option, Text_Price, Text_Button, Image_Button, Image_Favorite,
                 Image_Currency, _Button, IsSerch),
          ACTIONS(Click_FocusOn, ClickFavorite, ClickListItem))
COMPONENT(ExchangeCon_Recommand, Component,
          FIELDS(IsRecommended, List_ListItem, On_EmptyObj, On_Loading, On_Failed, LoadingUi), ACTIONS())
OPTIONAL(ExchangeCon_Recommand, LoadingUi) // only the recommended items have it

// --- The list

void ExchangeCon_Recommand::Open(ZoneTab of, bool isAwaited) {
    zone = of;
    // Without a new request the outcome of the last one stays, so a failure can still be shown on
    // reopening.
    if (isAwaited) answer = Answer::Awaited;
    Show();
}
void ExchangeCon_Recommand::SetData(ZoneTab of, std::span<const Trade_Item_New> TradeList) {
    List<Trade_Item_New>& known = BeforeData.Ensure(ToInt(of));
    known.Clear();
    for (const Trade_Item_New& kind : TradeList) known.Add(kind);
    // Data for a market that is not on show is only stored, and Open finds it there later.
    if (of == zone) EndLoading();
}
void ExchangeCon_Recommand::EndLoading(bool wasAnswered) {
    answer = wasAnswered ? Answer::Came : Answer::Failed;
    Show();
}
void ExchangeCon_Recommand::Show() {
    const List<Trade_Item_New> known = BeforeData.Get(ToInt(zone));
    bool isEmpty = true;
    for (int i = 0; i < List_ListItem.Count(); ++i) {
        if (known.Has(i))
            List_ListItem[i]->Set(known[i], IsRecommended);
        else
            List_ListItem[i]->Off();
        // Asks the row itself, because Set hides it for an unknown item: three entries that are
        // all unknown count as empty.
        isEmpty &= !List_ListItem[i]->Object().ActiveSelf();
    }
    // All three notices need an empty list, so rows from earlier data stay visible while new data
    // is awaited or after a failure.
    ShowLoading(isEmpty && answer == Answer::Awaited);
    ShowPart(On_EmptyObj, isEmpty && answer == Answer::Came);
    ShowPart(On_Failed, isEmpty && answer == Answer::Failed);
}
void ExchangeCon_Recommand::ShowLoading(bool isLoading) {
    ShowPart(On_Loading, isLoading);
    // Show runs repeatedly, so the control is told only when the state changes.
    if (!LoadingUi || LoadingUi->bLoading == isLoading) return;
    if (isLoading)
        LoadingUi->UIStartLoading();
    else
        LoadingUi->UIEndLoading();
}
void ExchangeCon_Recommand::UpdateFavorite() {
    for (const auto& row : List_ListItem) row->UpdateFavorite();
}

// --- Its rows

void ListItem_ExchangeCon_Recommand::Off() {
    item = 0;
    Object().SetActive(false);
}
void ListItem_ExchangeCon_Recommand::Set(const Trade_Item_New& NewData, bool isRecommended) {
    const ItemOnMarket kind(NewData);
    item = kind.Item;
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    if (!row) return Off();
    Object().SetActive(true);
    itemicon->SetItemIcon(item);
    Text_Name->SetText(GameNames::RankedItem(item));
    const std::string explanation = isRecommended ? row->GetExplain() : "";
    // A recommended item whose explanation is empty gets the text of its effect instead.
    Base_Option->SetText(explanation.empty() ? MarketTexts::Effect(*row, 0, 1) : explanation);
    ListItem_Exchange_IndexList::SetButton({Text_Price, Text_Button, Image_Button, _Button}, kind.LowestPrice,
                                           kind.Sales);
    ShowPart(Image_Currency, kind.LowestPrice != 0 && !isRecommended);
    if (isRecommended) { // without a price, which a press on the row asks for
        // Comes after SetButton, which is given the same parts, so that the hiding has the last
        // word.
        ShowPart(Image_Button, false);
        ShowPart(Text_Price, false);
    }
    UpdateFavorite();
}
void ListItem_ExchangeCon_Recommand::UpdateFavorite() {
    const auto market = MarketWindow();
    // The market comes from the window, not from the list; without a window the mark is hidden.
    ShowPart(Image_Favorite, market && ListItem_Exchange_IndexList::_IsFavoriteOnOff(market->ZoneTab, item));
}

void ListItem_ExchangeCon_Recommand::Click_FocusOn() {
    if (const auto market = MarketWindow()) market->ClickItemIndexResult(item);
}
void ListItem_ExchangeCon_Recommand::ClickFavorite() {
    if (const auto market = MarketWindow()) ListItem_Exchange_IndexList::ClickFavorite(market->ZoneTab, item);
}
void ListItem_ExchangeCon_Recommand::ClickListItem() {
    if (!IsSerch) return Click_FocusOn();
    if (const auto market = MarketWindow()) market->Serch_Item_Index(item);
}
