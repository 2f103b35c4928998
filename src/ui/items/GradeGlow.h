// The glow behind pictures of good things, in the colour of their grade. Plain ones have none.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Image;

void ShowGradeGlow(const Ref<Image>& glow, int grade);
// The ground of a place that holds nothing is darker than that of plain things.
constexpr Color EmptyPlace{0.29f, 0.25f, 0.23f, 1};
