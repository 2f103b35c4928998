/*
 * Works out how many pieces of a store's goods the player can buy, and answers the dialog that
 * asks for their number. MostToBuy checks the purchase limit, the money, the weight and the places
 * in the bag, in this order; the first that doesn't allow a single piece gives the reason,
 * otherwise the smallest number counts. ChosenBeside brings in what is already planned, so that
 * money, weight and places aren't spent twice.
 */
#include "ui/shops/ShopQuantity.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/StackRoom.h"
#include "protocol/StoreTerms.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/shops/UICon_Store.h"

int64_t PriceOf(const _TextData_NPCShopInfo_New& goods, int count) {
    return goods.GetNpcShop_PriceWithTax(count);
}
std::string WhyNotSold(const _TextData_NPCShopInfo_New& goods, int chosen) {
    // Asks about one piece more than is chosen: with 4 chosen, whether a fifth is allowed.
    const char* why = WhyNotSold(Game().GetMaxNum_BaseOnLimit(goods.iNPCShop_Index), chosen + 1);
    return why ? Words(why) : "";
}
int ApplyLimitCount(int count, const _TextData_NPCShopInfo_New& goods, int chosen) {
    // With a count of 20, a limit of 10 and 3 already chosen, 7 remain. Above the limit the result
    // would be negative, so MostToBuy asks WhyNotSold first.
    return std::min(count, Game().GetMaxNum_BaseOnLimit(goods.iNPCShop_Index) - chosen);
}
int MostFor(int64_t money, const std::function<int64_t(int count)>& priceOf) {
    // Halves the range between a number that can be paid and one that counts as too many; neither
    // 0 nor Unlimited + 1 is ever priced. The price must not fall as the count rises. At 30 apiece
    // and with money of 100, it ends with 3 and 4, and gives 3.
    int most = 0, tooMany = ItemRules::Unlimited + 1;
    while (tooMany - most > 1) {
        const int middle = most + (tooMany - most) / 2;
        (priceOf(middle) <= money ? most : tooMany) = middle;
    }
    return most;
}
int MostToPay(const _TextData_NPCShopInfo_New& goods, int64_t spent) {
    // An unknown balance counts as 0, and overspending is cut to 0, so goods that cost nothing
    // still come out at Unlimited.
    return MostFor(std::max<int64_t>(BalanceFor(goods).value_or(0) - spent, 0),
                   [&goods](int count) { return PriceOf(goods, count); });
}
// How many more find a place in the bag.
static int MostToPlace(const _TextData_ItemInfo_New& item, bool isBound, const ChosenBeside& beside) {
    const StackRoom room = Game().RoomFor(item, isBound);
    // beside.Places includes the places for the same goods, which are taken off here because
    // room.In covers them again. With 5 planned, 2 of them for these goods, and 10 free, 7 are
    // left; if those give room for 70 pieces and 15 are chosen, 55 more fit.
    const int placesOfOthers = beside.Places - room.PlacesFor(beside.Same);
    const int64_t most = room.In(Game().FreePlaces() - placesOfOthers) - beside.Same;
    return static_cast<int>(std::clamp<int64_t>(most, 0, ItemRules::Unlimited));
}
BuyingRoom MostToBuy(const _TextData_NPCShopInfo_New& goods, const ChosenBeside& beside, BuyingWay way) {
    if (std::string why = WhyNotSold(goods, beside.Same); !why.empty()) return {.WhyNone = std::move(why)};
    // Stays at Unlimited if the player pays later, so that money doesn't affect the smallest
    // number below.
    int paid = ItemRules::Unlimited;
    if (!way.PaysLater) {
        // The shortage is told for the whole sum, with what is chosen beside, not for one piece
        // alone.
        const int64_t price = beside.Price + PriceOf(goods, 1), balance = BalanceFor(goods).value_or(0);
        if (balance < price)
            return {.WhyNone = ShortageText(MoneyNameFor(goods), price, balance, "SYSTEM.ERROR.NeedMoney")};
        paid = MostToPay(goods, beside.Price);
    }
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(goods.iNPCShop_ItemIndex);
    const int carried = Game().MostToCarry(item, beside.Weight, way.StaysStrong);
    if (carried < 1) return {.WhyNone = Words("SYSTEM.ERROR.Heavy")};
    const int placed = MostToPlace(*item, goods.bNPCShop_ItemBoundType, beside);
    if (placed < 1) return {.WhyNone = Words("SYSTEM.INVENTORY.ERROR.MSG.1")};
    return {.Most = ApplyLimitCount(std::min({paid, carried, placed}), goods, beside.Same)};
}
bool CanBuyOne(int ShopIndex, const ChosenBeside& beside) {
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(ShopIndex);
    if (!goods) return false;
    const std::string why = MostToBuy(*goods, beside).WhyNone;
    if (!why.empty()) GameScreen::Toast(why);
    return why.empty();
}
std::string MoneyNameFor(const _TextData_NPCShopInfo_New& goods) {
    const auto kind = static_cast<enum_CoinType>(goods.iNPCShop_PriceType);
    // Only money that is itself an item has a name in the item table; other kinds, or an item
    // missing there, take the coin's name.
    const auto* paid =
        kind == enum_CoinType::Item ? TextDataHolder::GetTextData_ItemInfo().Find(goods.iNPCShop_PriceIndex) : nullptr;
    return paid ? paid->NameInText() : GameNames::CoinName(kind);
}
enum_CostType CurrencyOf(const _TextData_NPCShopInfo_New& goods) {
    return TextData_NPCShopInfo::GetCostType(goods.iNPCShop_PriceType);
}
std::optional<int64_t> BalanceFor(const _TextData_NPCShopInfo_New& goods) {
    return UIManager::instance->GetValue_Goods(static_cast<enum_CoinType>(goods.iNPCShop_PriceType),
                                               goods.iNPCShop_PriceIndex);
}
std::shared_ptr<Sprite> MoneyFor(const _TextData_NPCShopInfo_New& goods) {
    return UIManager::instance->GetSprite_Goods(static_cast<enum_CoinType>(goods.iNPCShop_PriceType),
                                                goods.iNPCShop_PriceIndex);
}
bool ShowStorePrice(const Ref<Text>& label, const _TextData_NPCShopInfo_New& goods, int64_t price) {
    const enum_CostType currency = CurrencyOf(goods);
    if (currency != enum_CostType::Null) return PriceLook::ShowPrice(label, price, currency);
    // Without a cost type, the label is told here whether the money is enough. An unknown balance
    // counts as enough, unlike in MostToPay.
    return PriceLook::ShowPrice(label, price, currency, BalanceFor(goods).value_or(price) >= price);
}

StragyClass_SingleBuy_FormShop::StragyClass_SingleBuy_FormShop(Dele_GetResult answer, int ShopIndex,
                                                               const ChosenBeside& beside)
    : _dele_GetResult(std::move(answer)), _iShopProducdId(ShopIndex),
      TextData_Shop(TextDataHolder::GetTextData_NPCShopInfo().Find(ShopIndex)), Beside(beside) {
    if (TextData_Shop) TextData_Item = TextDataHolder::GetTextData_ItemInfo().Find(TextData_Shop->iNPCShop_ItemIndex);
}

static void BuyAtOnce(bool confirm, int ShopIndex, int count) {
    // Looks for the store only when the answer comes; if it is no longer visible, nothing is
    // bought.
    const auto store = confirm ? Visible<UICon_Store>(enum_UICon::UICon_Store) : nullptr;
    if (store) store->ClickBuy(ShopIndex, count);
}
StragyClass_SingleBuy_FormShop::StragyClass_SingleBuy_FormShop(int ShopIndex)
    : StragyClass_SingleBuy_FormShop(BuyAtOnce, ShopIndex) {}

int StragyClass_SingleBuy_FormShop::Room(bool staysStrong) const {
    // The item is looked up only if the goods were found, so this one test covers both. -1 means
    // that a table lacks one of them.
    return TextData_Item ? MostToBuy(*TextData_Shop, Beside, {.StaysStrong = staysStrong}).Most : -1;
}
float StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetWeight(int CurValue) {
    return Game().BagWith(Beside.Weight + ItemRules::WeightOf(TextData_Item, CurValue));
}
std::string StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) {
    // The price covers these goods alone; Beside.Price only limits how many can be bought.
    return TextData_Shop ? PriceLook::CostText(PriceOf(*TextData_Shop, CurValue), CurrencyOf(*TextData_Shop)) : "";
}
std::shared_ptr<Sprite> StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetMoneySprite() {
    return MoneyFor(*TextData_Shop);
}
