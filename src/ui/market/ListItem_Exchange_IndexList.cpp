/*
 * Fills one row of the market's item lists and passes its presses on to the market window. Set
 * looks the item up and keeps its index in DataKey, the number of sales and the market's zone; the
 * presses work from these stored values, and a DataKey of 0 marks an empty row. Set doesn't touch
 * the star: CheckFavorite draws it from the stored zone and index, so it has to run after Set. The
 * static methods use none of this state, so other lists can share them.
 */
#include "ui/market/ListItem_Exchange_IndexList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/MarketActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeCon_KindList.h"
#include "ui/market/MarketRules.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"

#include <bit>

COMPONENT(ListItem_Exchange_IndexList, ListItem,
          FIELDS(_image_Favorite, _text_Name, _text_Job, _text_Option, _text_Minimum_Price, itemIcon, _text_InButton,
                 _image_Button, _image_Currency, _Button_Saleslist),
          ACTIONS(ClickFavoriteStar, ClickButon, ClickSerchThisItem, ClickListItem))

using Row = _TextData_ItemInfo_New;

// classes: a bit for each class that can use the item
static std::string OnlyClassOf(int classes) {
    const auto bits = static_cast<uint32_t>(classes);
    // A name appears only if exactly one bit is set: 4 has just bit 2, so job 3 is shown, while 0
    // or 6 gives NoneText.
    return std::has_single_bit(bits) ? Game().GetJobString(std::countr_zero(bits) + 1) : NoneText;
}

void ListItem_Exchange_IndexList::Set(int iItem_index, uint32_t iMinCostValue, uint32_t iItemCount) {
    const Row* row = TextDataHolder::GetTextData_ItemInfo().Find(iItem_index);
    // An item that the table doesn't know empties the row, so that a reused row can't keep showing
    // its previous item.
    if (!row) return SetNull();
    Object().SetActive(true);
    DataKey = iItem_index;
    itemIcon->SetItemIcon(iItem_index);
    _text_Name->SetText(GameNames::RankedItem(iItem_index));
    const auto market = Visible<UICon_Exchange>(enum_UICon::UICon_Exchange);
    // The star and its press use this zone later; without a visible market window it is Local.
    _ZoneTab = market ? market->ZoneTab : ZoneTab::Local;
    _text_Option->SetText(MarketTexts::Effect(*row, 0, 1));
    _text_Job->SetText(OnlyClassOf(row->iItem_Job));
    _uiItemCount = iItemCount;
    SetButton({_text_Minimum_Price, _text_InButton, _image_Button, _Button_Saleslist}, iMinCostValue, iItemCount);
    ShowPart(_image_Currency, iMinCostValue != 0);
}
void ListItem_Exchange_IndexList::SetNull() {
    DataKey = 0;
    itemIcon->Init();
    _uiItemCount = 0;
    Object().SetActive(false);
}
void ListItem_Exchange_IndexList::SetButton(const ToSales& to, uint32_t Price, uint32_t Count) {
    // The price alone decides whether the button is lit and can be pressed; Count only goes into
    // the label.
    const bool isForSale = Price != 0;
    ShowPart(to.Price, true);
    ShowPart(to.Picture, true);
    ShowPart(to.Label, true);
    to.Price->SetText(isForSale ? PriceLook::CostText(Price, enum_CostType::TotalDia) : NoneText);
    to.Label->SetText(Words("UI.Exchange.Sale.List") + "(" + std::to_string(Count) + ")");
    SetLit(to.Picture, isForSale);
    to.Press->SetInteractable(isForSale);
}

// --- The star

bool ListItem_Exchange_IndexList::_IsFavoriteOnOff(::ZoneTab zone, int index) {
    return index != 0 && MarketRules::FavoritesOf(zone).Contains(index);
}
void ListItem_Exchange_IndexList::ClickFavorite(::ZoneTab zone, int ItemIndex) {
    if (!TextDataHolder::GetTextData_ItemInfo().Find(ItemIndex)) return;
    const bool isOne = _IsFavoriteOnOff(zone, ItemIndex);
    // The limit holds only for adding, so a player whose list is full can still remove a
    // favourite.
    if (!isOne && MarketRules::FavoritesOf(zone).Count() >= Limits::MarketFavorites)
        return ToastWords("UI.EXCHANGE.BOOKMARK.MAX");
    Game().networkMain->Set_Trade_Favorite(isOne ? MarketFavorite::Remove : MarketFavorite::Add, ItemIndex,
                                           ToInt(zone));
}
void ListItem_Exchange_IndexList::CheckFavorite() {
    ToFavorite(_IsFavoriteOnOff(_ZoneTab, DataKey));
}
void ListItem_Exchange_IndexList::ToFavorite(bool b_IsFavorite) {
    ShowPart(_image_Favorite, b_IsFavorite);
}
void ListItem_Exchange_IndexList::ClickFavoriteStar() {
    ClickFavorite(_ZoneTab, DataKey);
}

// --- Presses

void ListItem_Exchange_IndexList::ClickButon() {
    if (_uiItemCount == 0) return;
    if (const auto details = Visible<UICon>(enum_UICon::UICon_Item_Detail)) details->Close();
    MarketWindow()->ClickItemIndexResult(DataKey);
}
void ListItem_Exchange_IndexList::ClickSerchThisItem() {
    if (DataKey != 0) MarketWindow()->Serch_Item_Index(DataKey);
}
void ListItem_Exchange_IndexList::ClickListItem() {
    if (DataKey == 0) return;
    MarketWindow()->OpenDetail(DataKey);
    // The row may also sit in a list without this parent; then the item's details still open and
    // the row is still selected.
    if (const auto list = Object().GetComponentInParent<ExchangeCon_KindList>()) list->ClickListItem(DataKey);
    UIManager::instance->Select_ListItem(&Object());
}
