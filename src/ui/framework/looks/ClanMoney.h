// The money that the player's clan pays with: the clan's own coins or diamonds.
#pragma once

#include <cstdint>
#include <string>

enum class enum_CostType : int32_t;

enum_CostType ClanCurrency(int goodsType); // goodsType is as in the tables: 0 for coins, anything else for diamonds
int64_t HeldByClan(enum_CostType currency);
std::string HeldByClanText(enum_CostType currency); // "보유 문파 엽전", the words beside that amount
