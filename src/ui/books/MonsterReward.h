// Shows the reward for a monster or a group in the monster book.
#pragma once

#include "engine/Ref.h"

class ItemIcon_New;
class Text;

// Kind is a TableReward; index is the item or the stat. For an unknown kind the icon and the name stay unchanged.
void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount);
