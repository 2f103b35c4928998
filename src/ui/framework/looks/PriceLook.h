// Writes prices the same way in every window: red when the player can't pay them.
//
//     const bool canPay = PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);     "12,345"
//     const bool hasStones = PriceLook::ShowItemsNeeded(Text_Stones, needed, stone);      "3 / 5"
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"
#include "engine/Ref.h"
#include "game/texts/CountTexts.h"

#include <optional>

class Text;
enum class enum_CostType : int32_t;

namespace PriceLook {
// --- On a label. These functions show something that has to be paid, and return whether there is enough of it
// For the player's own money. The colour follows it for as long as the label shows this price, and so do the buttons of
// its window (WindowKinds.h).
bool ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency);
// For all other money, such as his clan's. currency: as for MoneyText (CountTexts.h)
bool ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency, bool canPay);
// The same for a text: a price in things or in several currencies, or something else that he needs.
bool ShowPrice(const Ref<Text>& label, const std::string& price, bool canPay);
// So many pieces of an item, such as stones for an enhancement. The label follows the bag for as long as it shows this.
// A window whose buttons depend on it registers for Refresh::Items. `counted`: how many the player has where not all in
// his bag count, such as those of one stack; the label then keeps saying that. pattern: how it stands there, with {0}
// for what he has, and {1} for what is needed
bool ShowItemsNeeded(const Ref<Text>& label, int64_t needed, int item, std::optional<int64_t> counted = {},
                     const std::string& pattern = OutOfText("{0}", "{1}"));
// The same for points, experience and the like, which are no items.
bool ShowPointsNeeded(const Ref<Text>& label, int64_t needed, int64_t held);
// The price without discount, crossed out beside the present price. 0 hides it.
void ShowUsualPrice(const Ref<Text>& label, int64_t price, enum_CostType currency);
// What goods cost now. If they are reduced, that is red, and the usual price stands crossed out beside it. All windows
// show sales by this.
void ShowSale(const Ref<Text>& label, const Ref<Text>& usualLabel, int64_t price, int64_t usual, enum_CostType currency,
              bool isReduced);
// "-30". The "%" behind it stands in "reduction" (content/layout/parts.txt); only the older list of sales adds its own.
std::string ReductionText(int percent);

// --- Within a longer text
std::string PriceText(int64_t price, enum_CostType currency);
std::string PriceText(const std::string& price, bool canPay);
std::string ItemsNeededText(int64_t needed, int item, std::optional<int64_t> counted = {},
                            const std::string& pattern = OutOfText("{0}", "{1}"));
// Of money, and of points and pieces, without a colour.
std::string HeldOfNeeded(int64_t held, int64_t needed, enum_CostType currency);
std::string HeldOfNeeded(int64_t held, int64_t needed, const std::string& pattern = OutOfText("{0}", "{1}"));

// --- Sums that nobody pays now, so they are never red
// "12,345": what something costs. All prices are written by it, also those above, so a rule for them, such as a word
// for nothing, has its place here. What somebody gets or gives is a MoneyText (CountTexts.h), by which this and
// HeldText write their sums.
std::string CostText(int64_t price, enum_CostType currency);
// "12,345": how much money somebody has, or his clan, in all windows.
std::string HeldText(int64_t held, enum_CostType currency);
// The player's own money on a label that follows it; the same for his clan's is ShowHeldByClan (ClanMoney.h).
void ShowHeld(const Ref<Text>& label, enum_CostType currency);
// The price of one piece of a stack (protocol/MarketPrices.h), which has up to three decimal places.
std::string PieceText(const NumberValue& price);
// The same behind the price of the stack. There a price below 1 always has all three.
std::string PieceTextInRow(double price);

// --- Diamonds, of which the top bar shows bought and free ones together
// For things that only bought diamonds can pay: "유료 다이아만 쓸 수 있습니다. (보유 500)".
std::string PaidDiamondsHeld();
// Beside how many diamonds of one kind the player has: how many he has of the other kind, as "(유료 다이아 500)". Empty
// if he has none, and for other currencies.
std::string BothDiamonds(enum_CostType currency);
} // namespace PriceLook
