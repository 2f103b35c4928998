// Shows the result of a draw if the cash shop itself isn't showing it.
#include "handlers/shops/ShopPackets.h"

#include "handlers/items/Shared.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/draws/RedrawWindows.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/shops/GoodsKinds.h"

namespace {
// The currency for another draw; None if the draw's window can't charge it.
GoodsType_Shop PaidWith(int goods) {
    const auto* row = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(goods);
    const GoodsType_Shop price = row ? GoodsType_Shop{row->iCashShop_PriceType} : GoodsType_Shop::None;
    return CurrencyOf(price) != enum_CostType::Null ? price : GoodsType_Shop::None;
}

// Whether the player has paid with goods of the shop or with a ticket. The number in the packet tells that.
enum class DrawnWith { Goods, Ticket, Unknown };
DrawnWith MeansOf(int number) {
    if (number < DrawWithoutGoods::First) return DrawnWith::Goods;
    return number <= DrawWithoutGoods::Last ? DrawnWith::Ticket : DrawnWith::Unknown;
}
} // namespace

void ShopPackets::RandomResult_Network(std::span<const int> randomIDX, int redraw, int csid, int reversal) {
    const DrawnWith means = MeansOf(csid);
    const GachaType kind = SP_Random::GetGachaType(csid);
    if (means == DrawnWith::Goods && !IsDraw(kind)) return;
    UIManager::instance->HighUIClose();
    ShownDraw draw{.enGacha_Type = kind,
                   ._SummonType = SummonType{redraw},
                   .iReusltList = {randomIDX.begin(), randomIDX.end()},
                   .Feigns = FakeType::Yes,
                   ._Reversal = reversal != 0,
                   ._GachaReceive = [] {}}; // does nothing here: the window itself asks for another draw
    switch (means) {
    case DrawnWith::Goods:
        draw.enGoods_Type = PaidWith(csid);
        draw.iSaveIndex = csid;
        break;
    case DrawnWith::Ticket: draw.IsPaidWithItem = true; break;
    case DrawnWith::Unknown: draw.enGacha_Type = GachaType::Null; break;
    }
    if (!draw.IsPaidWithItem) Game().ForgetSummonBox(); // there is no item that the next draw could use
    if (draw._SummonType == SummonType::Redraw && !draw.IsPaidWithItem)
        draw.Closed = [drawn = draw.enGacha_Type] { RedrawWindows::AskForList(drawn); };
    UIManager::instance->Confirm_Gacha(draw);
}
