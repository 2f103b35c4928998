// How likely a try succeeds now, for which a table names a chance, what it costs, and how often goods can be bought.
// Rows of tables ask this for their windows.
#pragma once

#include "protocol/BuyingTimes.h"
#include "protocol/ClanPrice.h"
#include "protocol/TryTerms.h"

#include <span>

double TryChance(TryAt what, double ofTable); // 1: certain
int TryPrice(TryAt what, int ofTable);
// In coins, for joining pieces of this grade to one; prices: such as Limits::JoiningPrices.
int JoiningPrice(std::span<const int> prices, int grade);
// What the player's clan pays; days: where the table has the price of a day.
int64_t ClanPrice(ClanBuys what, int64_t ofTable, int days = 1);
int MostTimes(int ofTable, int period); // of goods and recipes with a limit; period: a BuyingLimit::Period
