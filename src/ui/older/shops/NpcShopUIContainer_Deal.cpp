// The deal with an NPC: what the player buys from him or sells to him.
#include "ui/older/shops/NpcShopUIContainer.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/SellToStore.h"
#include "ui/shops/ShopQuantity.h"

namespace {
// StageGoods compares the count with this number: a smaller one counts as chosen by the player and
// sets PaysLater, while this one leaves it off. Either way the count is then cut down to the room
// there is.
constexpr int AsManyAsPossible = 999999; // what the button for the most asks for

// BagLoad::Most leaves the switch by its break and gets its word from the return at the end, which
// also gives the function a result for a value without a case.
const char* WeightWord(float share) {
    switch (MainUIContainer::LoadOf(share)) {
    case BagLoad::Light: return "SYSTEM.WEIGHT_LOW";
    case BagLoad::Heavy: return "SYSTEM.WEIGHT_OVER";
    case BagLoad::Most: break;
    }
    return "SYSTEM.WEIGHT_MAX";
}
} // namespace

// --- Putting goods and items into the deal

void NpcShopUIContainer::DealAdd(int iAddType) {
    // Goods are told apart by their index in the shop, the player's own items by their unique
    // number. A 0 means that nothing is chosen, and the press then does nothing.
    if (IsBuying() && Selected_Index != 0)
        StageGoods(iAddType);
    else if (!IsBuying() && Selected_Unique != 0)
        StageItem(iAddType);
}

// The whole deal has to be paid in one currency, because ShowDeal, BuyOrSell and Buy read the
// currency from the first entry alone. While the deal is empty, the goods are compared with
// themselves, so anything may come first.
bool NpcShopUIContainer::IsPaidAlike(const Goods& goods) const {
    const Goods* first = DealItemList.Empty() ? &goods : GoodsOf(DealItemList[0].Goods);
    return first->iNPCShop_PriceType == goods.iNPCShop_PriceType &&
           first->iNPCShop_PriceIndex == goods.iNPCShop_PriceIndex;
}
int NpcShopUIContainer::InDeal(int goods) const {
    int count = 0;
    // Adds up all entries, since goods that can't be stacked have one for each piece: three
    // entries with a Cnt of 1 give 3.
    for (const DealItem& deal : DealItemList) count += deal.Goods == goods ? deal.Cnt : 0;
    return count;
}
void NpcShopUIContainer::StageGoods(int count) {
    const Goods* goods = GoodsOf(Selected_Index);
    const Row* item = goods ? OlderItems::RowOf(goods->iNPCShop_ItemIndex) : nullptr;
    if (!item) return;
    // Goods that can be stacked need only one place in the deal. Of others each piece needs its own.
    const bool isStacked = item->iItem_OverlapMaxCnt > 1;
    const auto isSame = [&](const DealItem& deal) { return deal.Goods == Selected_Index; };
    // Stays null for goods that can't be stacked, even if the same goods are in the deal already,
    // so that each press opens an entry of its own.
    DealItem* stack = isStacked ? DealItemList.Find(isSame) : nullptr;
    // A full deal still takes more of a stack that is already in it, since that needs no further
    // place.
    if (!IsPaidAlike(*goods) || (!stack && DealItemList.Count() >= DealItem::Most))
        return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    // A number that he chooses himself goes into the deal whatever it costs.
    const BuyingRoom room =
        MostToBuy(*goods, {CostOf(DealItemList), AddedWeight(), InDeal(Selected_Index), PlacesFor(DealItemList)},
                  {.PaysLater = count < AsManyAsPossible});
    if (room.Most < 1) return GameScreen::Toast(room.WhyNone);
    // If he asks for 50 and there is room for 20, a stack grows by 20. Goods that can't be stacked
    // come in one at a time, whatever count was asked for.
    const int added = std::min(isStacked ? count : 1, room.Most);
    if (stack)
        stack->Cnt += added;
    else
        DealItemList.Add({.Index = item->iItem_Index,
                          .Goods = Selected_Index,
                          .Cnt = added,
                          .BoundType = goods->bNPCShop_ItemBoundType,
                          .bInven_Occupied = true});
    ShowDeal();
}

void NpcShopUIContainer::StageItem(int count) {
    // Looks the item up again at each press, because it may have left the bag since it was chosen.
    const auto owned = OlderItems::Find(Selected_Unique);
    if (!owned) return;
    // The inner min cuts the request before it is added, so that a huge count can't overflow the
    // sum; the outer one keeps the entry within what he owns. With 30 owned, 20 in the deal and
    // 999999 asked for, it counts 20 + 30 = 50 and ends at 30. As the entry is looked for first,
    // it can grow in a full deal too.
    if (DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Unique == Selected_Unique; }))
        deal->Cnt = std::min(deal->Cnt + std::min(count, owned->qtx), owned->qtx);
    else if (DealItemList.Count() >= DealItem::Most)
        return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    else
        DealItemList.Add({.Unique = Selected_Unique,
                          .Index = owned->index,
                          .Cnt = std::min(count, owned->qtx),
                          .BoundType = owned->boundType});
    ShowDeal();
}
// The first press on an entry chooses it, a second press on the same one takes it out of the deal.
// Presses on places without an entry are ignored.
void NpcShopUIContainer::ClickDealItem(int ListArrNum) {
    if (!DealItemList.Has(ListArrNum)) return;
    if (Selected_DealArr == ListArrNum) {
        // The entries behind this one move up by a place, so ShowDeal has to run afterwards to
        // give them their new numbers and rows. The choice is dropped because it belonged to the
        // removed entry.
        DealItemList.RemoveAt(ListArrNum);
        Choose(0, 0);
        return ShowDeal();
    }
    const DealItem& deal = DealItemList[ListArrNum];
    Choose(deal.Goods, deal.Unique); // so that the player can add more of it
    Selected_DealArr = ListArrNum;
    MoveMark(Image_ShopSelected, nullptr, &Object());
    MoveMark(Image_ItemSelected, &NpcShopDealListItem_List[ListArrNum]->Object(), &Object());
}

const _TextData_ItemInfo_New* NpcShopUIContainer::ItemOf(const DealItem& deal) const {
    return OlderItems::RowOf(deal.Index);
}

// What the deal does to the load of the bag: bought goods add to it, sold items take from it,
// hence the minus. MostToBuy and the weight gauge both work with this signed number.
int NpcShopUIContainer::AddedWeight() const {
    return IsBuying() ? WeightOf(DealItemList) : -WeightOf(DealItemList);
}

// Draws the whole deal from DealItemList, so it must be called after each change to the list. The
// places are cleared first because the deal may have become shorter.
void NpcShopUIContainer::ShowDeal() {
    for (const auto& place : NpcShopDealListItem_List) place->Clear();
    for (int i = 0; i < DealItemList.Count(); ++i) {
        DealItem& deal = DealItemList[i];
        // The entry's place in the list, written anew each time because removing an entry shifts
        // those behind it.
        deal.ObjArray = i;
        if (const Row* item = ItemOf(deal); item && NpcShopDealListItem_List.Has(i))
            NpcShopDealListItem_List[i]->Show(deal, *item, IsBuying() ? nullptr : OlderItems::Find(deal.Unique));
    }
    ShowMode();
    const std::string name = Words(IsBuying() ? "UI.STORE.Buy" : "UI.STORE.Sell");
    Text_BuyOrSell->SetText(name);
    Text_DealBtn->SetText(name);
    SetLit(Button_Deal, !DealItemList.Empty()); // pressed while the deal is empty, it says what to do first
    // Null both when he sells and while nothing is in the deal. An empty purchase therefore shows
    // its sum in coins too, as no goods name another currency yet.
    const Goods* first = IsBuying() && !DealItemList.Empty() ? GoodsOf(DealItemList[0].Goods) : nullptr;
    const int64_t sum = CostOf(DealItemList);
    if (first) {
        ShowStorePrice(Text_Coin, *first, sum);
        Image_Coin->SetSprite(MoneyFor(*first));
    } else { // stores pay for what he sells
        PriceLook::ShowPrice(Text_Coin, MoneyText(sum, enum_CostType::Coin), true);
        Image_Coin->SetSpriteName(PlayUIManager::GetCostIconStr(CostType::Coin));
    }
    ShowWeight();
    ShowLimits();
    CoverOffered();
}
void NpcShopUIContainer::ShowWeight() {
    // The load as it would be after the deal, not as it is now. Word, number, colour and bar all
    // come from this one value, so they can't contradict each other.
    const float load = Game().GetInvenWeight(AddedWeight());
    const Color look = MainUIContainer::GetWeightColor(load);
    Text_Weight->SetText(Words(WeightWord(load)) + WeightText(load, WeightIn::OlderWindow));
    Text_Weight->SetColor(look);
    Weight_Fill->SetFillAmount(load);
    Weight_Fill->SetColor(look);
}
// Covers the cells of items that can't be sold and of those that are in the deal with their whole
// count. Of a stack of 30 with 20 in the deal the cell stays open, and at 30 it is covered. While
// he buys, the deal plays no part in this.
void NpcShopUIContainer::CoverOffered() {
    for (const auto& cell : InvenListItem_List) {
        const auto item = OlderItems::Find(cell->KeyUnique);
        if (!item || !IsShown(cell)) continue;
        const DealItem* deal =
            IsBuying() ? nullptr : DealItemList.Find([&](const DealItem& each) { return each.Unique == item->unique; });
        const bool isUsable = ::InvenListItem::IsUsable(*item, ::InvenListItem::Selling);
        ShowPart(cell->Image_InActive, !isUsable || (deal && deal->Cnt >= item->qtx));
    }
}

// --- Buying and selling

std::string NpcShopUIContainer::NamesOf(const List<DealItem>& deal) const {
    // Counts by name, so that entries of the same name share one line of the question: three
    // entries of one piece each become one name with 3. Entries without a row in the item table
    // are left out.
    Dictionary<std::string, int> counts;
    for (const DealItem& each : deal) {
        const OlderItems::Owned owned = OlderItems::Find(each.Unique);
        const Row* item = ItemOf(each);
        if (item) counts.Ensure(owned ? OlderItems::NameInText(*owned) : item->NameInText()) += each.Cnt;
    }
    return OlderItems::ListOf(counts);
}
void NpcShopUIContainer::BuyOrSell() {
    if (DealItemList.Empty())
        return OlderNotice(Words(IsBuying() ? "UI.NPCSHOP.MESSAGE.REGISTER_BUY" : "UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
    const Goods* first = IsBuying() ? GoodsOf(DealItemList[0].Goods) : nullptr;
    // When he sells, or when BalanceFor has no value to give, the balance is set equal to the
    // cost, and the test below lets the deal pass.
    const int64_t cost = CostOf(DealItemList), balance = first ? BalanceFor(*first).value_or(cost) : cost;
    // Reached only with a balance from BalanceFor, which needs first, so first can't be null in
    // here.
    if (balance < cost)
        return GameScreen::Toast(ShortageText(MoneyNameFor(*first), cost, balance, "SYSTEM.ERROR.Coin.Use.1"));
    // Takes the deal and the mode along as they are when the question is put, so that a yes
    // applies to what the question named.
    const auto answer = [this, deal = DealItemList, isBuying = IsBuying()] {
        if (isBuying)
            Buy(deal);
        else
            Sell(deal, "SYSTEM.NPCSHOP.SELL_RANK_WANNING");
    };
    OlderQuestion(NamesOf(DealItemList) + "\n\n" +
                      Words(IsBuying() ? "UI.NPCSHOP.CONFIRM.BUY" : "UI.NPCSHOP.CONFIRM.SELL"),
                  {this, OnYes(answer)});
}
void NpcShopUIContainer::Buy(const List<DealItem>& deal) {
    List<ItemShopBuy> wanted;
    for (const DealItem& each : deal) wanted.Add({each.Goods, each.Cnt});
    // Runs only when Dialogs::Pay calls it; until then nothing is sent to the server.
    const auto buy = [this, wanted] {
        Asked.Ask(*this, CP_SHOPBUY_ALL::ProtocolId, [&] {
            Game().networkMain->NpcShopBuy_New(OpenNpcIndex, Game().PlayUIManager_->uTempFUnique, wanted);
        });
    };
    const Goods* first = deal.Empty() ? nullptr : GoodsOf(deal[0].Goods);
    Dialogs::Pay(CostOf(deal), first ? CurrencyOf(*first) : enum_CostType::Null, {this, buy});
}

// Both ways of selling end here, the deal and the ticked items; they differ in the warning. The
// key is kept as a bare pointer until the second question is put, so it must outlive this call, as
// the string literals of both callers do.
void NpcShopUIContainer::Sell(const List<DealItem>& offered, const char* warningKey) {
    // The second question names and prices just the items that SellToStore hands over in dear, and
    // yes carries on with the sale.
    const auto askAgain = [this, warningKey](const List<DealItem>& dear, const std::function<void()>& yes) {
        Start(AskAgain(NamesOf(dear) + "\n" + Words("OlderItems.RightsOf.1.1") +
                           MoneyText(CostOf(dear), enum_CostType::Coin) + "\n\n" + Words(warningKey),
                       yes));
    };
    const auto send = [this](const List<ItemShopSell>& things) {
        Asked.Ask(*this, CP_ShopSell::ProtocolId, [&] { Game().networkMain->NpcShopSell_New(OpenNpcIndex, things); });
    };
    SellToStore(offered, {.LastPlain = enum_ItemRank_Harvolen::Common, .AskAgain = askAgain, .Send = send});
}
// Waits until the dialog that was just answered has closed.
Routine NpcShopUIContainer::AskAgain(std::string question, std::function<void()> yes) {
    // Question and yes are parameters by value because the routine goes on after its caller has
    // returned; references to the caller's temporaries would be dead by then.
    co_await NextFrame();
    OlderQuestion(question, {this, OnYes(yes)});
}

void NpcShopUIContainer::BuyResult() {
    NpcShopReset();
    SetShopList(CurShopTab);
}
void NpcShopUIContainer::SellResult() {
    // Leaves the ticking mode before the reset, so that the shop is set up anew for ordinary
    // selling.
    if (mode == Mode::Ticking) ChangeShopState(Mode::Selling);
    NpcShopReset();
}

// --- Selling many items at once

void NpcShopUIContainer::SetBundleDeleteState(bool bState) {
    // Runs when the ticking begins and when it ends, so old ticks don't carry over. The panel for
    // ticking and the one for the deal take turns.
    ticks.Clear();
    ShowPart(BundleDeleteBg, bState);
    ShowPart(DealContainer, !bState);
}
void NpcShopUIContainer::ClickBundleDeleteState() {
    PressInto(Mode::Ticking);
    NpcShopReset();
}
void NpcShopUIContainer::ClickBundleDeleteCencel() {
    ChangeShopState(Mode::Selling);
    NpcShopReset();
}

void NpcShopUIContainer::ClickBundleDeleteGrade(int grade) {
    ticks.PressGroup(grade);
    ShowTicks();
}

// Builds the list from the ticks at each call and skips items that he no longer has. An item whose
// count is 0 is offered as one piece.
List<DealItem> NpcShopUIContainer::Ticked() const {
    List<DealItem> offered;
    for (uint64_t unique : ticks.Chosen())
        if (const auto item = OlderItems::Find(unique))
            offered.Add({.Unique = unique, .Index = item->index, .Cnt = std::max(item->qtx, 1)});
    return offered;
}
void NpcShopUIContainer::ShowTicks() {
    ticks.Renew();
    Text_BundleSum->SetText(MoneyText(CostOf(Ticked()), enum_CostType::Coin));
}
void NpcShopUIContainer::ClickBundleDelete() {
    // Renews the ticks before they are read, so that the question and the sum on the panel rest on
    // the same items.
    ShowTicks();
    const List<DealItem> offered = Ticked();
    const int64_t total = CostOf(offered);
    // Catches both cases in which there is nothing to ask: no ticks at all, and ticked items that
    // bring no money.
    if (total < 1) return OlderNotice(Words("UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
    const auto answer = [this, offered] { Sell(offered, "SYSTEM.NPCSHOP.ALL_SELL_RANK_WANNING"); };
    OlderQuestion(NamesOf(offered) + "\n\n" +
                      ReplaceAll(Words("SYSTEM.NPCSHOP.ALL_SELL"), "<PRICE>", MoneyText(total, enum_CostType::Coin)),
                  {this, OnYes(answer)});
}
