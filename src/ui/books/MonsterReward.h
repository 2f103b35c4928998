// The rewards for monsters and groups in the monster book. Their kind is a TableReward.
#pragma once

#include "engine/Ref.h"

#include <optional>

class ItemIcon_New;
class Text;
enum class enum_CostType : int32_t;

std::optional<enum_CostType> MoneyOf(int kind); // the currency of such a reward; empty if it isn't money
// Index is the item or the stat. For an unknown kind the icon and the name stay unchanged.
void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount);
