// How full the bag is, as the windows of items show it: a share of what the player can carry, 1 all of it.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;

// The label says "86.5%", in red when it is too much to fight well. The bar is green, orange, and red above that limit;
// some bars are red at the limit itself, too.
enum class AtWeightLimit { Orange, Red };
void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share,
                AtWeightLimit atLimit = AtWeightLimit::Orange);
