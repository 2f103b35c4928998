// The records where the player can do something: he has the materials for the next piece, or the record is complete and
// its reward waits.
#pragma once

#include <set>

std::set<int> ReadyRecords();
