// Many at once: whole kinds and ranks are chosen in a window of their own, and a number of one thing changes hands
// without the deal.
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/shops/SellToStore.h"
#include "ui/shops/ShopDataItemList.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

using Use = enum_TradeListOpenType;

// What the window offers. Ticking goods with a purchase limit takes all that he may still buy; of others it takes one.
static Dictionary<int, int> GoodsOnOffer(const UICon_Store& store) {
    // Only goods paid in the store's current currency are offered, since the cost, the balance and
    // the name of the money are later worked out for the whole choice from its first entry. Goods
    // of another currency would be added to the wrong sum.
    Dictionary<int, int> offer;
    for (int id : store.Lst_ShopIndex) {
        const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
        const bool isPaidAlike =
            goods && goods->iNPCShop_PriceType == store._iPriceType && goods->iNPCShop_PriceIndex == store._iPriceIndex;
        if (!isPaidAlike) continue;
        // An empty answer of WhyNotSold means that nothing speaks against the sale. The row is
        // known to exist here, because a missing one has already failed isPaidAlike.
        if (WhyNotSold(*goods).empty()) offer.Add(id, goods->HasLimit() ? Game().GetMaxNum_BaseOnLimit(id) : 1);
    }
    return offer;
}

void UICon_Store::ClickBulk(bool buys) {
    // This must come before ChangeShopState(buys), because it ends by switching the store to
    // selling. In the other order the window for buying would be open while bBuy is false, and
    // Gathered would look for the wrong window.
    ClickAllSellMode(false);
    ChangeShopState(buys);
    const Use use = buys ? Use::NpcShop_Buy : Use::NpcShop_Sell;
    // The window stays open when the player confirms, since Gathered reads the choice from it
    // again, up to the last question. CloseBulk closes it once the server has answered.
    const auto confirmed = [this](bool confirm) {
        if (confirm)
            BuyOrSell();
        else
            UIManager::instance->UIClose(enum_UICon::UICon_Confirm_TradeList);
    };
    // For buying, the list is a ShopDataItemList, which ChosenGoods later finds by its type. For
    // selling, the window takes the inventory itself, and a change of the choice redraws the grid,
    // whose ticks FillCell then asks from the window.
    const auto fill = [this, buys, confirmed](UICon_Confirm_TradeList& window) {
        if (buys)
            window.Set(std::make_shared<ShopDataItemList>(
                GoodsOnOffer(*this), ShopDataItemList::Dele_Confirm_TradeList_Index{this, confirmed}));
        else
            window.Set(Game().inventoryItems_New, Use::NpcShop_Sell, {this, confirmed},
                       {this, [this] { _InvenScroll->RefreshListItem(true); }});
        // While the window is open, FillCell dims and ticks the cells by its list. Filling them
        // again on closing brings back their usual look.
        window.Event_Close.Add(this, &UICon_Store::InventoryReset);
    };
    UICon_Confirm_TradeList::OpenFor(use, {this, fill});
}
// Either window may be open or neither, so both uses are tried.
void UICon_Store::CloseBulk() {
    for (const Use use : {Use::NpcShop_Buy, Use::NpcShop_Sell})
        if (const auto window = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(use)) window->Close();
}

// Turns counts by goods id into deal entries. Ids without a row in the table are dropped.
List<DealItem> UICon_Store::DealsInGoods(const Counts& counts) {
    List<DealItem> chosen;
    for (const auto& [id, count] : counts)
        if (const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id)) chosen.Add(Purchase(*goods, count));
    return chosen;
}
// The same for the player's own things, which are found by their unique number. What has left the
// inventory since it was chosen is dropped.
List<DealItem> UICon_Store::ChosenItems(const Dictionary<uint64_t, int>& counts) {
    List<DealItem> chosen;
    for (const auto& [unique, count] : counts)
        if (const Item item = Game().inventoryItems_New.Get(unique))
            chosen.Add({.Unique = unique, .Index = item->index, .Cnt = count});
    return chosen;
}

// Null means that no window for buying many is open, and callers use that to choose between the
// window and the deal.
std::shared_ptr<ShopDataItemList> UICon_Store::ChosenGoods() {
    const auto window = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(Use::NpcShop_Buy);
    return window ? std::dynamic_pointer_cast<ShopDataItemList>(window->itemList) : nullptr;
}

// What the player is asked to confirm: the choice in the window for many if it is open, else the ticked stacks or the
// deal.
List<DealItem> UICon_Store::Gathered() const {
    if (bBuy) {
        const auto goods = ChosenGoods();
        return goods ? DealsInGoods(goods->Selection()) : DealItemList;
    }
    if (const auto window = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(Use::NpcShop_Sell))
        return ChosenItems(window->itemList->CurCount);
    if (!_bAllSellMode) return DealItemList;
    List<DealItem> chosen;
    // Ticks carry no number of their own: a ticked stack of 20 is offered as 20.
    for (const auto& [unique, item] : _Dic_AllSell)
        chosen.Add({.Unique = unique, .Index = item->index, .Cnt = item->qtx});
    return chosen;
}

// --- Without the deal

void UICon_Store::ClickBuy(int id, int count) {
    if (count < 1) return ToastWords("UI.SHOP.ERROR.MSG.5");
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    if (!goods) return;
    // The weight of the deal is not counted here, because this purchase goes past it.
    if (count > Game().MostToCarry(ItemOf(Purchase(*goods, count)))) return ToastWords("SYSTEM.ERROR.Heavy");
    // An unknown balance counts as 0, so anything with a price is refused. ReasonNotToBuy does the
    // opposite and lets an unknown balance pass.
    const int64_t price = PriceOf(*goods, count), balance = BalanceFor(*goods).value_or(0);
    if (balance < price) return GameScreen::Toast(ShortageText(MoneyNameFor(*goods), price, balance));
    // The purchase is kept in a member because the callback reads it only when the payment is
    // confirmed. Buy fills the same member, so the purchase prepared last is the one that counts.
    Arr_itemShopBuy = {{id, count}};
    const auto buy = [this] {
        Game().networkMain->NpcShopBuy_New(OpenNpcIndex, OpenNpcFieldUnique, Arr_itemShopBuy[0]);
    };
    Dialogs::Pay(price, CurrencyOf(*goods), {this, buy});
}
void UICon_Store::Buy(const List<DealItem>& deals) {
    // The request has a fixed number of places. The deals fill it from the front, and the places
    // after them stay as Sized made them.
    Arr_itemShopBuy = List<ItemShopBuy>::Sized(ItemShopBuy::MostAtOnce);
    for (int i = 0; i < deals.Count(); ++i) Arr_itemShopBuy[i] = {deals[i].Goods, deals[i].Cnt};
    // One payment has one currency, which is taken from the first entry.
    const _TextData_NPCShopInfo_New* first = deals.Empty() ? nullptr : GoodsOf(deals[0]);
    const auto buy = [this] { Game().networkMain->NpcShopBuy_New(OpenNpcIndex, OpenNpcFieldUnique, Arr_itemShopBuy); };
    Dialogs::Pay(CostOf(deals), first ? CurrencyOf(*first) : enum_CostType::Null, {this, buy});
}
void UICon_Store::Sell(const List<DealItem>& offered) {
    // SellToStore hands over the list to be sent, and this callback only adds the NPC who buys it.
    const auto send = [this](const List<ItemShopSell>& things) {
        Game().networkMain->NpcShopSell_New(OpenNpcIndex, things);
    };
    SellToStore(offered, {.Send = send});
}
