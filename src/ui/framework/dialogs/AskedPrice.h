// What a dialog asks the player to spend, beside what he has of it.
#pragma once

#include <cstdint>
#include <string>

enum class enum_CostType : int32_t;

struct AskedPrice {
    std::string Label; // in front of the price
    int64_t Cost = 0;
    std::string HeldLabel;
    int64_t Held = 0;
    enum_CostType Currency{};
    enum_CostType SubCostType{}; // what is paid with instead of the currency that is named
};
