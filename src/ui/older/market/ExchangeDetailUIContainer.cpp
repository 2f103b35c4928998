/*
 * Fills one panel from either an item in the player's bag or a sale in the market's
 * dicExchangeItem. shownSale tells the two apart: while it is empty the button asks for a count
 * and a price, otherwise it asks whether to buy. Each question takes a callback, and a request
 * goes out only after a confirmed answer. A purchase works from `buying`, a copy made at the
 * press, so the panel can move on to another item while a dialog is open.
 */
#include "ui/older/market/ExchangeDetailUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/market/ExchangeRows.h"
#include "ui/older/market/ExchangeUIContainer.h"

COMPONENT(ExchangeDetailUIContainer, Component,
          FIELDS(ItemIcon, Text_Name, Text_TopExplain, Text_TotalDia, Text_EachDia, Text_Exchange, VerticalLayoutGroup),
          ACTIONS(ClickExchangeBtn, Close))

static ExchangeUIContainer& OpenMarket() {
    // There is no null check here, so this needs both the PlayUIManager and its market to exist.
    return *Game().PlayUIManager_->ExchangeUIContainer_;
}

void ExchangeDetailUIContainer::Close() {
    Object().SetActive(false);
}

void ExchangeDetailUIContainer::DetailOpen(uint64_t unique) {
    // Both the item and its table row must be found before any field changes. On failure the panel
    // closes, which matters because the bag has already switched it on before calling this.
    const OlderItems::Owned item = OlderItems::Find(unique);
    const OlderItems::Row* row = item ? OlderItems::RowOf(item->index) : nullptr;
    if (!row) {
        Log::Info("dicExchangeMyItem Error : 없는아이템..");
        return Close();
    }
    uUnique = unique;
    // An empty shownSale sends ClickExchangeBtn down the selling path and makes ShowPrice do
    // nothing.
    shownSale.reset();
    Text_Exchange->SetText(Words("ExchangeDetailUIContainer.SetDetail.80.34"));
    ShowPart(VerticalLayoutGroup, false);
    SetDetail(*row, item->reinforcement, item->qtx, static_cast<int>(item->durability));
}
void ExchangeDetailUIContainer::DetailOpen(const Ref<ListItem_Exchange_Search>& listItem) {
    // The row supplies only its ProductID; everything shown comes from the market's dictionary,
    // which must still hold that sale.
    const auto sale = OpenMarket().dicExchangeItem.Get(listItem->ProductID);
    const OlderItems::Row* row = sale ? OlderItems::RowOf(sale->ItemID) : nullptr;
    if (!row) {
        Log::Info("dicExchangeItem Error : 없는아이템..");
        return Close();
    }
    // A count of 0 is raised to 1 for the note in the purchase dialog. SetDetail below still gets
    // the count as it was sent.
    shownSale = {.ProductID = sale->m_ProductID, .Count = std::max(sale->ItemCnt, 1), .Price = sale->m_Price};
    Text_Exchange->SetText(Words("ExchangeDetailUIContainer.SetDetail.85.34"));
    ShowPart(VerticalLayoutGroup, true);
    // ShowPrice reads shownSale, so it has to follow the assignment above.
    ShowPrice();
    ShowPart(Text_EachDia, !row->IsEquipment());
    // One key serves for both cases, so a price below one gets the same lead text here as any
    // other price.
    constexpr const char* BeforeEach = "ExchangeDetailUIContainer.SetDetail.98.41";
    Text_EachDia->SetText(sale->PriceOfOne(BeforeEach, BeforeEach));
    SetDetail(*row, sale->ItemUp, sale->ItemCnt, sale->ItemDurability);
}

void ExchangeDetailUIContainer::SetDetail(const _TextData_ItemInfo_New& iteminfo, int upGrade, int cnt,
                                          int durability) {
    ShowItemIcon(ItemIcon, iteminfo.iItem_Index, 0);
    ShowItemName(Text_Name, iteminfo, upGrade);

    std::string own;
    // Durability wins over the count. The table decides whether it is shown, while the number is
    // that of this very item. A stack of 20 without durability gets the count text followed by
    // "20"; equipment without durability gets neither, and `own` stays empty.
    if (iteminfo._i32Durability != 0)
        own = Words("ExchangeDetailUIContainer.SetDetail.118.37") + std::to_string(durability);
    else if (!iteminfo.IsEquipment())
        own = Words("ExchangeDetailUIContainer.SetDetail.123.37") + std::to_string(cnt);
    Text_TopExplain->SetText(DescribeItem(iteminfo, upGrade, own, Words("ExchangeDetailUIContainer.SetDetail.146.37")));
}

void ExchangeDetailUIContainer::ShowPrice() {
    // An item from the bag has no price yet, so the call is simply ignored for it.
    if (shownSale) PriceLook::ShowPrice(Text_TotalDia, shownSale->Price, enum_CostType::TotalDia);
}

void ExchangeDetailUIContainer::ClickExchangeBtn() {
    if (shownSale)
        AskToBuy(*shownSale);
    else
        AskForPrice();
}
void ExchangeDetailUIContainer::AskForPrice() {
    LargerOlderDialog().SetConfirm_Exchange(uUnique, {this, &ExchangeDetailUIContainer::ExchangeRegist_ConfirmRecive});
}
void ExchangeDetailUIContainer::AskToBuy(const Sale& sale) {
    // The answer brings only a bool, so the sale is kept here for ExchangePurchase_ConfirmRecive
    // and ExchangePurchaseResult.
    buying = sale;
    OlderDialog().SetConfirm_Cost({.Kind = CostType::Dia,
                                   .strCostT = Words("ExchangeDetailUIContainer.ClickExchangeBtn.162.79"),
                                   .cost = sale.Price,
                                   .strMyCoin = Words("ExchangeDetailUIContainer.ClickExchangeBtn.162.179"),
                                   .IsPaidLater = true},
                                  {this, &ExchangeDetailUIContainer::ExchangePurchase_ConfirmRecive},
                                  Words("ExchangeDetailUIContainer.ClickExchangeBtn.162.158"));
    // Sale holds no item, so the name has to come from the market's dictionary. If the sale has
    // left it meanwhile, the question stands without this note.
    const auto goods = OpenMarket().dicExchangeItem.Get(sale.ProductID);
    if (const auto* item = goods ? OlderItems::RowOf(goods->ItemID) : nullptr)
        OlderDialog().AddCostNote(OlderItems::ListOf({{item->NameInText(false, goods->ItemUp), sale.Count}}));
}
void ExchangeDetailUIContainer::ExchangeRegist_ConfirmRecive(bool bConfirm, int cnt, int price) {
    // A refusal and an item that has left the bag while the dialog was open both end as null, and
    // nothing is sent.
    const OlderItems::Owned item = bConfirm ? OlderItems::Find(uUnique) : nullptr;
    if (!item) return;
    CP_Trade_Process sale;
    sale.m_iWorld = ToInt(OpenMarket().ZoneTab);
    sale.m_iType = MarketAction::Register;
    sale.m_bySort = MarketSeller::OlderWindow;
    sale.m_iItemIndex = item->index;
    sale.u64ItemUnique = uUnique;
    sale.m_itemCount = cnt;
    // The price must not be negative: the cast would turn -1 into 4294967295.
    sale.m_Price = static_cast<uint32_t>(price);
    Game().networkMain->ExchangeProcess(sale);
}
void ExchangeDetailUIContainer::ExchangePurchase_ConfirmRecive(bool bConfirm) {
    // The number is copied into the lambda, so the order still names this sale if `buying` changes
    // before Pay calls it.
    const auto buy = [sale = buying.ProductID] { OpenMarket().Ask(MarketAction::Buy, sale); };
    if (bConfirm) Dialogs::Pay(buying.Price, enum_CostType::TotalDia, {this, buy});
}
void ExchangeDetailUIContainer::ExchangePurchaseResult() {
    OpenMarket().Set_Image_Selected(nullptr); // also hides this panel
    // The row is found by its number, since the list may have been refilled after the question.
    // IsShown keeps out empty rows: they hold 0, as `buying` does until a first question.
    for (const auto& row : OpenMarket().ListItem_Exchange_Search)
        if (row->ProductID == buying.ProductID && IsShown(row)) row->DeleteListItem();
}
