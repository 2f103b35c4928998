// What a price looks like, in every window: red when the player has less.
//
//     const bool canPay = PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);     "12,345"
//     const bool hasStones = PriceLook::ShowMaterial(Text_Stones, needed, held);          "3 / 5"
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"
#include "engine/Ref.h"

class Text;
enum class enum_CostType : int32_t;

namespace PriceLook {
// A sum of money, as it reads everywhere.
std::string SumText(int64_t sum);
// The price of one piece of a stack, which has up to three decimal places.
std::string PieceText(const NumberValue& price);
// The same behind the price of the stack. There a price below 1 always has all three.
std::string PieceTextInRow(const NumberValue& price, bool isBelowOne);

// Each tells whether there is enough.
bool ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency);
// Where it isn't all the player's own that counts, such as the money of his clan.
bool ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency, int64_t held);
bool ShowMaterial(const Ref<Text>& label, int64_t needed, int64_t held);
// The prices on the screen that the player can pay since his money has changed, or no longer can; each only once. They
// have their new colour already, and their windows show the rest anew (WindowKinds.cpp).
List<Ref<Text>> TakeChanged();
// For a price that reads otherwise, or hangs on more than one sum.
bool ShowPrice(const Ref<Text>& label, const std::string& price, bool canPay);
// For what takes only diamonds that were paid for: "유료 다이아만 쓸 수 있습니다. (보유 500)". The top bar counts the
// free ones, too.
std::string PaidDiamondsHeld();
// Beside what the player has of one kind of diamonds, what he has of the other: "(유료 다이아 500)". Nothing for another
// currency, and where he has no others.
std::string BothDiamonds(enum_CostType currency);
// As a part of a longer text.
std::string PriceText(int64_t price, enum_CostType currency);
std::string PriceText(const std::string& price, bool canPay);
// What goods cost without their discount, crossed out beside the red price: that one isn't too dear. 0 hides it.
void ShowUsualPrice(const Ref<Text>& label, int64_t price);
std::string MaterialText(int64_t needed, int64_t held);
} // namespace PriceLook
