// The records for which the player holds what their next piece takes.
#pragma once

#include <set>

std::set<int> ReadyRecords();
