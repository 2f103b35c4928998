// What a draw has brought when the cash shop doesn't show it.
#include "handlers/shops/ShopPackets.h"

#include "handlers/items/Shared.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/shops/GoodsKinds.h"

namespace {
// Draws of windows have numbers above the goods of the cash shop.
constexpr int FirstOfWindows = 10'000, LastOfWindows = 10'005;

GoodsType_Shop PriceOf(int goods) {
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
    const bool isGoods = csid < FirstOfWindows, isOfWindow = !isGoods && csid <= LastOfWindows;
    const GachaType draw = isGoods || isOfWindow ? SP_Random::GetGachaType(csid) : GachaType::Null;
    if (isGoods && !IsDraw(draw)) return;
    UIManager::instance->HighUIClose();
    if (!isOfWindow) {
        game.isaveSummonindex = 0;
        game.bSaveSummonBoundType = false;
    }
    UIManager::instance->Confirm_Gacha(
        [] {}, draw, SummonType{redraw}, FakeType::Yes, isGoods ? PriceOf(csid) : GoodsType_Shop::None,
        {randomIDX.begin(), randomIDX.end()}, isOfWindow ? -1 : 0, csid, 1, reversal, itemCount);
}
