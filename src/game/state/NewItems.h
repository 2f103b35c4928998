// Items of the bag that the player hasn't looked at yet. They come and go by the news of ItemRules.
#pragma once

#include "engine/Standard.h"

#include <set>

struct NewItems {
    static const std::set<uint64_t>& All();
    static void Seen(const std::set<uint64_t>& items);
};
