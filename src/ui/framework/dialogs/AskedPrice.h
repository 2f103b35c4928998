// What dialogs need in order to ask for a price or an amount.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

enum class enum_CostType : int32_t;

// Whose warp a price is asked for. It matters only while quests run automatically.
enum class WarpOf {
    Nobody, // no warp, or one that has nothing to do with them
    Quest,  // they lead to the place: the dialog confirms by itself after a moment, and a refusal ends them
    Player, // he chooses to go somewhere else: paying ends them
};

// A price. The dialog shows beside it how much of that currency the player has.
struct AskedPrice {
    std::string Label; // the words in front of the price
    int64_t Cost = 0;
    // If other money pays, such as that of his clan: the words in front of it, and how much there is.
    std::string HeldLabel;
    std::optional<int64_t> Held;
    enum_CostType Currency{};
    // Money that pays in place of Currency. Only one pair is known: Gold for a price in Heughyeolgong.
    enum_CostType SubCostType{};
    // For ConfirmWin_CostUserType: the item that is paid in place of money, and its sprite. 0: none.
    int Item = 0;
    std::string Picture;
    std::string Explanation; // what the player gets for the price
    WarpOf Warp = WarpOf::Nobody;
};

// An amount that the player types himself.
struct AskedAmount {
    std::string Title;
    std::string HeldLabel;   // the words in front of Held
    std::string Placeholder; // shown while the field is empty
    std::string Explanation;
    int64_t Held = 0; // what the player has, or another amount to compare with, such as the least that is allowed
    int64_t Suggested = 0;
    enum_CostType Currency{};
};
