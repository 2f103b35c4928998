// What the player's clan pays with: its own coins or diamonds.
#pragma once

#include <cstdint>
#include <string>

enum class enum_CostType : int32_t;

enum_CostType ClanCurrency(int goodsType); // as the tables name it: 0 coins, anything else diamonds
int64_t HeldByClan(enum_CostType currency);
std::string HeldByClanText(enum_CostType currency); // "보유 문파 엽전", beside that sum
