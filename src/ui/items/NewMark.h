// The mark of things in the bag that the player hasn't looked at yet; every bag shows it alike. Which things these are
// tells game/state/NewItems.h.
#pragma once

#include "engine/Ref.h"

class Image;

void ShowNewMark(const Ref<Image>& mark, uint64_t item); // hidden for one that was seen
