/*
 * Builds the short texts that the lists and details of the market show: an item's effect, a sale's
 * price, the price of one piece, and times before or after now. Effect takes the explanation from
 * the item table; for equipment, Comparison adds the difference to the worn item, which MainValue
 * works out for both. Nothing is kept between calls. The worn items and the server's clock are
 * read at the moment of the call, so a text that is already shown doesn't follow later changes.
 */
#include "ui/market/MarketTexts.h"

#include "engine/DateTime.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/MarketPrices.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/market/ExchangeItemData_New.h"

using Row = _TextData_ItemInfo_New;

static int MainValue(const Row& row, int step, int quality) {
    // The table gives the stat in two parts, and both count: 100 and 20 make 120.
    const auto [base, added] = TextDataHolder::GetTextData_ItemInfo().GetItem_EffectValue_int32(
        row.iItem_Index, row.iFirstStat, step, quality);
    return base + added;
}
// Returns the addition with a leading space and in brackets, so that Effect can append it
// directly. It is empty for items of another class.
static std::string Comparison(const Row& row, int step, int quality) {
    if (!row.IsForOwnClass()) return "";
    const auto inColour = [](enum_TextColor color, int better) {
        // The amount loses its sign because ChangeArrow gets the signed number and shows the
        // direction.
        const std::string amount = StatNumber(std::abs(better), StatDigits::Plain); // as the value before it
        const std::string change = better == 0 ? NoneText : ChangeArrow(better) + amount;
        return TextColours::RichTextColor(color, " (" + change + ")");
    };
    const int value = MainValue(row, step, quality);
    for (const auto& [unique, place] : Game().equipedItem) {
        const auto worn = Game().inventoryItems_New.Get(unique);
        // A worn item that isn't in the inventory, or whose index has no row, counts as not found,
        // and the loop goes on.
        const Row* other = worn ? TextDataHolder::GetTextData_ItemInfo().Find(worn->index) : nullptr;
        if (!other || other->iItem_EquipLoc != row.iItem_EquipLoc) continue;
        // The worn item is measured at its own enhancement and quality. With 150 for this item and
        // 180 for the worn one, better is -30.
        const int better = value - MainValue(*other, worn->reinforcement, worn->_iQuelity);
        if (better == 0) return inColour(enum_TextColor::Gray, 0);
        return inColour(TextColours::OfChange(better), better);
    }
    return inColour(enum_TextColor::Green, std::abs(value)); // nothing is worn in the item's place
}

std::string MarketTexts::Effect(const Row& row, int step, int quality) {
    const std::string effect =
        TextDataHolder::GetTextData_ItemInfo().GetItem_BaseEffectExplain(row.iItem_Index, step, quality);
    return row.IsEquipment() ? effect + Comparison(row, step, quality) : effect;
}

std::string MarketTexts::Price(const ExchangeItemData_New& sale, For whom) {
    return whom == For::Buyer ? PriceLook::PriceText(sale.m_Price, enum_CostType::TotalDia)
                              : PriceLook::CostText(sale.m_Price, enum_CostType::TotalDia);
}
std::string MarketTexts::PriceOfOne(uint32_t price, int count) {
    // Returns before PriceOfPiece gets a count of 0 or less to divide by.
    if (count < 1) return "";
    return "(" + NamedText(Words("SYSTEM.BASIC.TYPE.CNT.3"), PriceLook::PieceTextInRow(PriceOfPiece(price, count))) +
           ")";
}

std::string MarketTexts::Since(uint32_t stamp) {
    const uint32_t now = CountDown::ServerNow();
    // Both times are unsigned: with a stamp 5 seconds ahead of now, the difference would wrap to
    // 4294967291 seconds, so 0 is used.
    return DurationText(now > stamp ? now - stamp : 0) + Words("SYSTEM.TIME.AGO");
}
std::string MarketTexts::Until(uint32_t stamp) {
    return TimeLeftText(CountDown::SecondsUntil(stamp), TimeForm::InWordsLeft);
}
