// The records for which the player holds what their next piece takes, and whole ones whose reward waits.
#pragma once

#include <set>

std::set<int> ReadyRecords();
