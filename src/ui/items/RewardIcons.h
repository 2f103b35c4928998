// Lays the items of a reward into icons, for all windows that list them: which of them are shown, and which stands
// first.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class ItemIcon_New;
class SceneObject;
struct RewardThings;

// The places of the things in their lists, in the order in which all windows show them. What neither the table of items
// nor that of gems has is left out, such as the 0 in empty columns. ShowRewardItems goes by it; for windows that write
// something beside each thing, that have a list without an end, or that have the older icons.
List<int> InShownOrder(const RewardThings& things);

// Shows as many things as there are icons, and returns how many. Icons that aren't needed are hidden; where each has a
// slot around it, the slots are.
int ShowRewardItems(const List<Ref<ItemIcon_New>>& icons, const RewardThings& things,
                    const List<Ref<SceneObject>>& slots = {});
void ShowRewardItem(ItemIcon_New& icon, int item, bool isBound, int stepOrCount); // a single one; it can be a gem
