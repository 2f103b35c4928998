// Shows what a score or a rank in a dungeon earns.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class ItemIcon_New;

// items: each with its number. 0 in place of an item, as tables fill their empty columns, is left out. Icons that
// aren't needed are hidden.
void ShowRewardItems(const List<Ref<ItemIcon_New>>& icons, const List<std::pair<int, int>>& items);
