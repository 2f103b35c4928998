// The mark on items in the bag that the player hasn't looked at yet; game/state/NewItems.h decides which these are.
#pragma once

#include "engine/Ref.h"

class Image;

void ShowNewMark(const Ref<Image>& mark, uint64_t item); // hides the mark if the player has seen the item
