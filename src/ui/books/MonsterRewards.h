// The rewards of the monster book: where some can be had, and how they are shown.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

#include <optional>
#include <set>

class ItemIcon_New;
class Text;
class _TextData_MonsterDogamInfo;
enum class enum_CostType : int32_t;

// Where the book needs red dots: where the player can hand in items or take rewards.
namespace MonsterBookDues {
std::set<int> HeldThings(); // the items in the bag that could be handed in
bool IsDue(const _TextData_MonsterDogamInfo& monster, const std::set<int>& held);
// A group gives a reward of its own once the rewards of all its monsters have been taken.
bool IsGroupDue(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken);
} // namespace MonsterBookDues

// --- The rewards for monsters and groups. Their kind is a TableReward

std::optional<enum_CostType> MoneyOf(int kind); // the currency of such a reward; empty if it isn't money
// Index is the item or the stat. For an unknown kind the icon and the name stay unchanged.
void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount);
