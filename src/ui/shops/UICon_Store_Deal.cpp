// The deal: what is gathered to be bought or sold, what it costs and weighs, and its confirmation.
#include "ui/shops/UICon_Store.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopDataItemList.h"
#include "ui/shops/ShopQuantity.h"

// Keeps what is gathered in DealItemList, where bBuy tells whether the entries are purchases,
// known by Goods, or things to sell, known by Unique. Changing sides empties the list, so the two
// are not mixed. After a change ShowDeal numbers the entries, draws them into their slots and
// renews the inventory, the cost, the weight and the buttons. To confirm, BuyOrSell checks what
// Gathered returns and asks the player, and ConfirmRecive_BuyOrSell then passes it to Buy or Sell.
DealItem UICon_Store::Purchase(const _TextData_NPCShopInfo_New& goods, int count) {
    return {.Index = goods.iNPCShop_ItemIndex,
            .Goods = goods.iNPCShop_Index,
            .Cnt = count,
            .BoundType = goods.bNPCShop_ItemBoundType,
            .bInven_Occupied = true};
}
// Goods is 0 for something the player sells. Null therefore means a sale, or goods that are no
// longer in the table.
const _TextData_NPCShopInfo_New* UICon_Store::GoodsOf(const DealItem& deal) {
    return deal.Goods != 0 ? TextDataHolder::GetTextData_NPCShopInfo().Find(deal.Goods) : nullptr;
}
const _TextData_ItemInfo_New* UICon_Store::ItemOf(const DealItem& deal) {
    return TextDataHolder::GetTextData_ItemInfo().Find(deal.Index);
}

void UICon_Store::ChangeShopState(bool buys) {
    // A call for the side that is already chosen keeps the deal. That is why ClickShopItem can
    // call this before each purchase without losing the earlier ones.
    if (bBuy != buys) DealContainerInit();
    bBuy = buys;
    const std::string name = Words(bBuy ? "UI.STORE.Buy" : "UI.STORE.Sell");
    _Text_DealTitle->SetText(name);
    _Text_BuyBtn->SetText(name);
    const auto paidIn = static_cast<enum_CoinType>(_iPriceType);
    if (paidIn != enum_CoinType::Coin) // a store pays in coins, even if it takes something else
        _Image_Coin->SetSprite(bBuy ? UIManager::instance->GetSprite_Goods(paidIn, _iPriceIndex)
                                    : UIManager::instance->GetSprite_Goods(enum_CoinType::Coin, 0));
}

// Takes the number from the calculator, and also puts entries back for RenewDeal. Only one of
// goods and unique is used, depending on the side.
void UICon_Store::DeadItemAdd(int count, int goods, uint64_t unique) {
    if (bBuy)
        TryAddBuyItem(count, goods);
    else
        TryAddSellItem(count, unique);
}

// --- What lies in it

void UICon_Store::ClearDeal() {
    // Things to sell have lowered the counts shown in the inventory. These are given back while
    // the entries still hold the unique numbers.
    for (const DealItem& deal : DealItemList)
        if (deal.Unique != 0) DealRemoveActiveCheck(deal.Unique);
    DealItemList.Clear();
}

void UICon_Store::DealContainerInit() {
    ClearDeal();
    ShowDeal();
    ScrollTo(0);
}

void UICon_Store::RenewDeal() {
    // The list is copied because the next line empties it.
    const List<DealItem> gathered = DealItemList;
    DealContainerInit();
    // Each entry goes through the usual checks again, so its count shrinks to what is possible
    // now. If 10 were offered from a stack that has only 6 left, 6 return to the deal. Things that
    // are gone or locked are left out.
    for (const DealItem& deal : gathered) {
        const Item owned = bBuy ? nullptr : Game().inventoryItems_New.Get(deal.Unique);
        if (bBuy || (owned && !owned->IsLocked())) DeadItemAdd(deal.Cnt, deal.Goods, deal.Unique);
    }
}

void UICon_Store::ClickDealItem(int ListArrNum) {
    if (!DealItemList.Has(ListArrNum)) return;
    // This comes before the removal, since the entry holds the number of the stack whose count is
    // restored.
    DealRemoveActiveCheck(DealItemList[ListArrNum].Unique);
    DealItemList.RemoveAt(ListArrNum);
    ShowDeal();
}

void UICon_Store::ShowDeal() {
    // All slots are emptied first, or the last one would keep its picture after the deal has
    // become shorter.
    for (const auto& slot : NpcShopDealListItem) slot->Clear();
    for (int i = 0; i < DealItemList.Count(); ++i) {
        // ObjArray is the entry's place in the list and also its slot. Removing an entry moves the
        // later ones up, so they are numbered again each time.
        DealItemList[i].ObjArray = i;
        SetDealListItem(DealItemList[i]);
    }
    // Gathering things to sell changes the counts that the inventory shows, so it is drawn again
    // along with the deal.
    InventoryReset();
    SetCoin();
    ResetButtonCheck();
}
void UICon_Store::SetDealListItem(const DealItem& deal) {
    // An entry whose item is not in the table leaves its slot empty.
    if (const _TextData_ItemInfo_New* item = ItemOf(deal))
        NpcShopDealListItem[deal.ObjArray]->Show(deal, *item, Game().inventoryItems_New.Get(deal.Unique));
}
void UICon_Store::ScrollTo(int place) {
    ::NpcShopDealListItem::ScrollTo(ScrollRect_Deal, NpcShopDealListItem, place);
}

void UICon_Store::ResetButtonCheck() {
    const bool holdsAny = !DealItemList.Empty();
    SetUsable(_Btn_Reset->GetComponent<Image>(), holdsAny);
    // It can still be pressed when grey, and then says what is missing.
    SetLit(_Btn_Deal->GetComponent<Image>(), holdsAny);
}

// --- What it costs and weighs

void UICon_Store::SetCoin() {
    // Without a known NPC the weight and the price on screen stay as they are.
    if (!TextDataHolder::GetTextData_NPCInfo().Find(OpenNpcIndex)) return;
    SetWeight();
    Coin = CostOf(DealItemList);
    const _TextData_NPCShopInfo_New* first = DealItemList.Empty() ? nullptr : GoodsOf(DealItemList[0]);
    // The first entry decides the currency for the whole sum.
    if (first)
        ShowStorePrice(Text_Coin, *first, Coin);
    else // the player sells, or has chosen nothing
        PriceLook::ShowPrice(Text_Coin, MoneyText(Coin, enum_CostType::Coin), true);
}

void UICon_Store::SetWeight() {
    // Bought things make the bag heavier and sold things make it lighter: a deal that weighs 60
    // counts as 60 or as -60. The gauge shows the bag as it would be afterwards.
    AdjustWeight = bBuy ? WeightOf(DealItemList) : -WeightOf(DealItemList);
    ShowWeight(Text_Weight, Weight_Fill, Game().GetInvenWeight(AdjustWeight));
}

// --- Its confirmation

static const char* ShortageOf(int money) {
    switch (static_cast<enum_CoinType>(money)) {
    case enum_CoinType::Coin: return "SYSTEM.ERROR.Coin.Use.1";
    case enum_CoinType::Pay_Dia: return "SYSTEM.ERROR.RUBY_COST";
    default: return "SYSTEM.ERROR.ITEM_COST";
    }
}
// Why the player can't buy; empty when he can pay for everything that he chose.
std::string UICon_Store::ReasonNotToBuy() const {
    // Gathered also covers the window for many, so the same check serves both ways of buying.
    const List<DealItem> wanted = Gathered();
    if (wanted.Empty()) return Words("UI.NPCSHOP.MESSAGE.REGISTER_BUY");
    const _TextData_NPCShopInfo_New* goods = GoodsOf(wanted[0]);
    const int64_t cost = CostOf(wanted);
    // An unknown balance, or goods missing from the table, counts as exactly the cost and lets the
    // purchase pass, which leaves the decision to the server. It also means that goods is not null
    // once the next line has been passed.
    const int64_t balance = goods ? BalanceFor(*goods).value_or(cost) : cost;
    if (balance >= cost) return "";
    return ShortageText(MoneyNameFor(*goods), cost, balance, ShortageOf(goods->iNPCShop_PriceType));
}

// The first few things of the deal with their numbers.
std::string UICon_Store::NamesOf(const List<DealItem>& deals) {
    constexpr int Most = 3;
    List<std::string> names;
    for (const DealItem& deal : deals)
        if (const _TextData_ItemInfo_New* item = ItemOf(deal)) names.Add(PiecesText(item->NameInText(), deal.Cnt));
    return ListText(names, Most);
}
std::string UICon_Store::PriceText(const List<DealItem>& deals) {
    // Without goods the player is selling, and is paid in coins.
    const _TextData_NPCShopInfo_New* goods = deals.Empty() ? nullptr : GoodsOf(deals[0]);
    return MoneyText(goods ? MoneyNameFor(*goods) : Words("SYSTEM.COIN_TYPE.Coin"),
                     PriceLook::CostText(CostOf(deals), goods ? CurrencyOf(*goods) : enum_CostType::Coin));
}

void UICon_Store::BuyOrSell() {
    // Only buying can fail for lack of money; selling needs no more than something to sell. The
    // first refusal found is shown instead of the question.
    std::string refusal = bBuy ? ReasonNotToBuy() : "";
    if (!bBuy && Gathered().Empty()) refusal = Words("UI.NPCSHOP.MESSAGE.REGISTER_SELL");
    if (!refusal.empty()) return GameScreen::Toast(refusal);
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, &UICon_Store::ConfirmRecive_BuyOrSell},
        {.Content = Words(bBuy ? "UI.NPCSHOP.CONFIRM.BUY" : "UI.NPCSHOP.CONFIRM.SELL"),
         .Notes = NamesOf(Gathered()),
         .Value = PriceText(Gathered())});
}

// Gathers again instead of keeping the list that the question showed. The window for many, the
// ticks and bBuy must therefore stay as they were until the player has answered.
void UICon_Store::ConfirmRecive_BuyOrSell(bool confirm) {
    if (!confirm) return;
    if (bBuy)
        Buy(Gathered());
    else
        Sell(Gathered());
}
