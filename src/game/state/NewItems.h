// Items of the bag that the player hasn't looked at yet. They come and go by the news of ItemRules.
#pragma once

#include "engine/Standard.h"

#include <set>

struct NewItems {
    static const std::set<uint64_t>& All();
    static bool IsContainsItem_Inven(uint64_t unique) { return All().contains(unique); }
    static void ClearList_InvenBadgeUnique(const std::set<uint64_t>& items); // they were seen
};
