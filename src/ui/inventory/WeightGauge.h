// Shows how full the bag is. `share` is the part of what the player can carry: 1 is all of it.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;

// The label shows the share in per cent. It is red above DEFINE::WeightLimit, where the weight hinders the player in
// fights. The bar is green up to half, then orange, and red above that limit. AtWeightLimit is the bar's colour exactly
// at the limit.
enum class AtWeightLimit { Orange, Red };
void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share,
                AtWeightLimit atLimit = AtWeightLimit::Orange);
