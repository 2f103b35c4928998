// What dialogs ask the player to spend.
#pragma once

#include <cstdint>
#include <string>

enum class enum_CostType : int32_t;

// Beside what he has of it.
struct AskedPrice {
    std::string Label; // in front of the price
    int64_t Cost = 0;
    std::string HeldLabel;
    int64_t Held = 0;
    enum_CostType Currency{};
    enum_CostType SubCostType{}; // what is paid with instead of the currency that is named
};

// With a picture and an explanation.
struct PicturedPrice {
    std::string Content;
    std::string Label;   // in front of the price
    std::string Picture; // of the item or the money
    int Cost = 0;
    int Item = 0; // none: the money that the picture shows
};

// He says himself how much.
struct AskedAmount {
    std::string Title;
    std::string HeldLabel;   // in front of what he has
    std::string Placeholder; // while he has typed nothing
    std::string Explanation;
    int64_t Held = 0;
    int64_t Suggested = 0;
    enum_CostType Currency{};
};
