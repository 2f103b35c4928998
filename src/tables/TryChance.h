// How likely a try succeeds now, for which a table names a chance; 1: certain. Rows of tables ask this for their
// windows.
#pragma once

#include "protocol/TryTerms.h"

double TryChance(TryAt what, double ofTable);
