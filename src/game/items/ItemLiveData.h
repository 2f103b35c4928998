// The earlier record of an owned item, which the older windows still read.
#pragma once

#include "protocol/Structures.h"

enum class ItemLock : int32_t;

class ItemLiveData {
public:
    ItemLiveData() = default;
    explicit ItemLiveData(const ItemInfo& itemlivedata);

    int index = 0;
    uint64_t unique = 0;
    int qtx = 0, durability = 0, reinforcement = 0;
    uint32_t delTimeStemp = 0; // server time
    ItemLock itemLock{};
};
