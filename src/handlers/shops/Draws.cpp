// What a draw has brought when the cash shop doesn't show it.
#include "handlers/shops/ShopPackets.h"

#include "handlers/items/Shared.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/shops/GoodsKinds.h"

namespace {
// What another draw is paid with; None for what its window can't charge.
GoodsType_Shop PaidWith(int goods) {
    const auto* row = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(goods);
    const GoodsType_Shop price = row ? GoodsType_Shop{row->iCashShop_PriceType} : GoodsType_Shop::None;
    switch (price) {
    case GoodsType_Shop::Coin:
    case GoodsType_Shop::Gold:
    case GoodsType_Shop::Silver:
    case GoodsType_Shop::Mileage: return price;
    default: return GoodsType_Shop::None;
    }
}
} // namespace

void ShopPackets::RandomResult_Network(std::span<const int> randomIDX, int redraw, int csid, int reversal,
                                       int itemCount) {
    GameMain& game = Game();
    const bool isGoods = csid < SP_Random::FirstWithoutGoods,
               isWithItem = !isGoods && csid <= SP_Random::LastWithoutGoods; // with a ticket from the bag
    // What has a higher number is shown too, as things of no known kind.
    const GachaType draw = isGoods || isWithItem ? SP_Random::GetGachaType(csid) : GachaType::Null;
    if (isGoods && !IsDraw(draw)) return;
    UIManager::instance->HighUIClose();
    if (!isWithItem) { // there is no item to use again
        game.isaveSummonindex = 0;
        game.bSaveSummonBoundType = false;
    }
    const auto again = [] {}; // the window itself asks for another draw
    const GoodsType_Shop currency = isGoods ? PaidWith(csid) : GoodsType_Shop::None;
    const int price = isWithItem ? PaidWithItem : 0;
    constexpr int IsAnnounced = 1;
    UIManager::instance->Confirm_Gacha(again, draw, SummonType{redraw}, FakeType::Yes, currency,
                                       {randomIDX.begin(), randomIDX.end()}, price, csid, IsAnnounced, reversal,
                                       itemCount);
}
