// The marks on items in the bag: on those that the player hasn't looked at yet (game/state/NewItems.h decides which
// these are), and on equipment that is better than what he wears. Both have the same place.
#pragma once

#include "engine/Ref.h"

class Image;
class ItemLiveData_New;

void ShowNewMark(const Ref<Image>& mark, uint64_t item); // hides the mark if the player has seen the item
void ShowWearMark(const Ref<Image>& mark, const std::shared_ptr<ItemLiveData_New>& item);
