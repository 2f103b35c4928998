// Shows how full the bag is, and the storage.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Image;
class Text;

// By weight. `share` is the part of what the player can carry: 1 is all of it. The label shows it in per cent. The bar
// is green up to half, then orange. Both are red from DEFINE::WeightLimit on, where the player can't fight any more.
void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share);
// By places: how many of the bag are taken. The older windows add words of their own and colour them.
void ShowTakenPlaces(const Ref<Text>& label);
// The colour of a bag that is as full as that, in the older windows, too.
enum class BagLoad { Light, Heavy, Most };
Color ColourOfLoad(BagLoad load);
