// What the monster book gives, for a monster or a group of them.
#pragma once

#include "engine/Ref.h"

class ItemIcon_New;
class Text;

enum class MonsterReward { Gold = 1, Coins = 2, Item = 3, Stat = 4, Silver = 5 };

// `index` is the item or the stat. An unknown kind leaves icon and name as they were.
void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount);
