// The bar that shows how far a goal has come, such as that of a mission. All windows fill it here; the count beside it
// is a GoalCountText.
#pragma once

#include "engine/Ref.h"

#include <cstdint>

class Image;
class Slider;
class Text;

// ofNothing: the part of the bar that is filled when there is nothing to reach, from 0 to 1
void ShowGoalBar(const Ref<Image>& bar, int64_t now, int64_t all, float ofNothing = 0);
void ShowGoalBar(const Ref<Slider>& bar, int64_t now, int64_t all);
// The same for how much of a whole collection the player has, with its text: "3 / 12 (25.00%)".
void ShowCollected(const Ref<Image>& bar, const Ref<Text>& label, int now, int all);
