// Asks whether the player pays the price of a warp, and then takes him there.
#pragma once

#include "engine/Standard.h"

class _TextData_WarpInfo;
struct AskedPrice;
enum class enum_CostType : int32_t;

// Windows ask by Ask or AskInCoins, and the rest follows by itself. Who asks in a way of its own calls LeadFor when the
// player has agreed. GoTo and LeadTo don't ask. A warp that is given as a number is a row of the warp table.
class WarpQuestion {
public:
    // currency: coins, silver or gold. With any other one, nothing happens.
    static void Ask(const _TextData_WarpInfo& warp, enum_CostType currency);
    // The same for coins. price: PriceInCoins, to which the caller may have added something.
    static void AskInCoins(const _TextData_WarpInfo& warp, const AskedPrice& price);
    // True for a warp within the village that costs nothing: the player isn't asked then. map: where it leads
    static bool IsFreeStep(int map, int64_t cost);
    // Takes the player to an NPC in the village. That costs nothing, so he isn't asked.
    static void GoTo(int warp);
    // `against` is what TryWarp has returned. If only the present place keeps the player from warping, he is asked to
    // leave it, and `goOn` is called after that. Otherwise a message says why he can't go.
    static void Refuse(int against, std::function<void()> goOn);
    // Takes the player there once he has agreed to pay. If he is dead or hasn't enough coins, a message says so.
    static void LeadFor(int coins, int warp);
    static AskedPrice PriceInCoins(const _TextData_WarpInfo& warp);
    static std::string TitleOf(const _TextData_WarpInfo& warp); // "to somebody" or "to a place"
};
