// How likely a try succeeds now, for which a table names a chance, and what it costs. Rows of tables ask this for their
// windows.
#pragma once

#include "protocol/ClanPrice.h"
#include "protocol/TryTerms.h"

double TryChance(TryAt what, double ofTable); // 1: certain
int TryPrice(TryAt what, int ofTable);
// What the player's clan pays; days: where the table has the price of a day.
int64_t ClanPrice(ClanBuys what, int64_t ofTable, int days = 1);
