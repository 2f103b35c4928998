// What the bag lists, in its own window, in the older one and beside the stores and markets that show it.
#pragma once

#include "engine/Containers.h"

#include <cstdint>
#include <functional>

class _TextData_ItemInfo_New;

// The numbers of the things that the player carries, in the order of the bag. isOnTab: whether the chosen tab lists
// such a thing; null: it has no row in Harvolen_ItemInfo.
List<uint64_t> ThingsInBag(const std::function<bool(const _TextData_ItemInfo_New* row)>& isOnTab);
