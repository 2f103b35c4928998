// Shows how full the bag is. `share` is the part of what the player can carry: 1 is all of it.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;

// The label shows the share in per cent. From DEFINE::WeightLimit on, where the player can't fight any more, the label
// and the bar are red. Before that the label is white, and the bar green up to half and then orange.
void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share);
