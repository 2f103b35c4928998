// How full the bag is, as the windows of items show it: a share of what the player can carry, 1 all of it.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

#include <string>

class Image;
class Text;

// "86.5%", in red when it is too much to fight well.
std::string WeightText(float percent);
// Green, orange, and red above the limit; some gauges are red at the limit itself, too.
enum class AtWeightLimit { Orange, Red };
Color WeightColor(float share, AtWeightLimit atLimit);
// Both on the usual label and bar.
void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share);
