// What the monster book gives, for a monster or a group of them.
#pragma once

#include "engine/Ref.h"

class ItemIcon_New;
class Text;

// The kind is a TableReward, `index` the item or the stat. An unknown kind leaves icon and name as they were.
void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount);
