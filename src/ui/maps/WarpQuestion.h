// Asks whether the player pays the price of a warp, and then takes him there.
#pragma once

#include "engine/Standard.h"

class _TextData_WarpInfo;
struct AskedPrice;
enum class enum_CostType : int32_t;

// Windows ask by Ask or AskInCoins, and the rest follows by itself. Who asks in a way of its own calls LeadFor when the
// player has agreed. A warp that is given as a number is a row of the warp table.
class WarpQuestion {
public:
    // currency: coins, silver or gold. With any other one, nothing happens.
    static void Ask(const _TextData_WarpInfo& warp, enum_CostType currency);
    // The same for coins. price: PriceInCoins, to which the caller may have added something.
    static void AskInCoins(const _TextData_WarpInfo& warp, const AskedPrice& price);
    // Takes the player there once he has agreed to pay. If he is dead or hasn't enough coins, a message says so.
    static void LeadFor(int coins, int warp);
    static AskedPrice PriceInCoins(const _TextData_WarpInfo& warp);
    static std::string TitleOf(const _TextData_WarpInfo& warp); // "to somebody" or "to a place"
};
