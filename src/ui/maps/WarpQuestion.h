// Asks whether the player wants to warp to a place for its price, and warps there.
#pragma once

#include "engine/Standard.h"

class _TextData_WarpInfo;
enum class enum_CostType : int32_t;

class WarpQuestion {
public:
    // Shows what the player has of a currency: coins, silver or gold. With others nothing is asked.
    static void Ask(const _TextData_WarpInfo& warp, enum_CostType currency);
    // A step within the village that costs nothing isn't worth a question.
    static bool IsFreeStep(int map, int64_t cost);
    // To somebody in the village whom a window names: that costs nothing, so nobody is asked.
    static void GoTo(int warp);
    // What TryWarp has against it: whoever is kept by nothing but the place is asked to leave it, and goes on from
    // there; others hear the reason.
    static void Refuse(int against, std::function<void()> goOn);
    static std::string TitleOf(const _TextData_WarpInfo& warp); // to somebody, or to a place
};
