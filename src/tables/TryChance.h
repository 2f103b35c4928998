// How likely a try succeeds now, for which a table names a chance, and what it costs. Rows of tables ask this for their
// windows.
#pragma once

#include "protocol/TryTerms.h"

double TryChance(TryAt what, double ofTable); // 1: certain
int TryPrice(TryAt what, int ofTable);
