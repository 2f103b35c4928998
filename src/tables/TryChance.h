// How likely a try succeeds now, for which a table names a chance, and what it costs. Rows of tables ask this for their
// windows.
#pragma once

#include "protocol/ClanPrices.h"
#include "protocol/TryTerms.h"

double TryChance(TryAt what, double ofTable); // 1: certain
int TryPrice(TryAt what, int ofTable);
int ClanPrice(ClanBuys what, int ofTable); // what the player's clan pays
