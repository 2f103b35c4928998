// Items in the inventory that the player hasn't looked at yet. The list follows the events of ItemRules.
#pragma once

#include "engine/Standard.h"

#include <set>

struct NewItems {
    static const std::set<uint64_t>& All();
    static bool IsContainsItem_Inven(uint64_t unique) { return All().contains(unique); }
    static void ClearList_InvenBadgeUnique(const std::set<uint64_t>& items); // the player has looked at them
};
