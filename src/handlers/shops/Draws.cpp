// What a draw has brought when the cash shop doesn't show it.
#include "handlers/shops/ShopPackets.h"

#include "handlers/items/Shared.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/draws/ShownDraw.h"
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

// What the player has drawn with, by the number that comes with the draw.
enum class DrawnWith { Goods, Ticket, Unknown };
DrawnWith MeansOf(int number) {
    if (number < SP_Random::FirstWithoutGoods) return DrawnWith::Goods;
    return number <= SP_Random::LastWithoutGoods ? DrawnWith::Ticket : DrawnWith::Unknown;
}
} // namespace

void ShopPackets::RandomResult_Network(std::span<const int> randomIDX, int redraw, int csid, int reversal) {
    GameMain& game = Game();
    const DrawnWith means = MeansOf(csid);
    const GachaType draw = means == DrawnWith::Unknown ? GachaType::Null : SP_Random::GetGachaType(csid);
    if (means == DrawnWith::Goods && !IsDraw(draw)) return;
    UIManager::instance->HighUIClose();
    if (means != DrawnWith::Ticket) { // there is no item to use again
        game.isaveSummonindex = 0;
        game.bSaveSummonBoundType = false;
    }
    const GoodsType_Shop currency = means == DrawnWith::Goods ? PaidWith(csid) : GoodsType_Shop::None;
    const int price = means == DrawnWith::Ticket ? PaidWithItem : 0;
    UIManager::instance->Confirm_Gacha({.Kind = draw,
                                        .Way = SummonType{redraw},
                                        .Results = {randomIDX.begin(), randomIDX.end()},
                                        .Feigns = FakeType::Yes,
                                        .BeginsInAnyWay = reversal != 0,
                                        .Again = [] {}, // the window itself asks for another draw
                                        .Currency = currency,
                                        .Price = price,
                                        .Goods = csid});
}
