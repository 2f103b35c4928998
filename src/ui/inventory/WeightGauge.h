// Shows how full the bag is, and the storage.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Image;
class Text;

// By weight. `share` is the part of what the player can carry: 1 is all of it. The label shows it in per cent, in red
// above DEFINE::WeightLimit. The bar is green up to half, then orange, and red above that limit. AtWeightLimit is its
// colour exactly at the limit: red on the main screen and in the bag, since the player can't fight any more, and orange
// beside a deal, where one press on "most" brings that much.
enum class AtWeightLimit { Orange, Red };
void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share,
                AtWeightLimit atLimit = AtWeightLimit::Orange);
// By places: how many of the bag are taken. The older windows add words of their own and colour them.
void ShowTakenPlaces(const Ref<Text>& label);
// The colour of a bag that is as full as that, in the older windows, too.
enum class BagLoad { Light, Heavy, Most };
Color ColourOfLoad(BagLoad load);
