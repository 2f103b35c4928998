// The rewards for certain numbers of registered entries in the item book. The server gives each of them by itself.
#pragma once

#include "engine/Standard.h"

class _TextData_DogamInfo_Reward;

namespace BookRewards {
struct Reward {
    int Needed; // how many entries
    int Item;
    int Count; // 0 for equipment, as icons would take the count for its enhancement
};
// The reward of a table row for the class of the player's character; empty if the row has none for it.
std::optional<Reward> Of(const _TextData_DogamInfo_Reward& row);

int Registered(); // how many entries are registered
} // namespace BookRewards
