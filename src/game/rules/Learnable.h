// Skills that the own character hasn't learned: where that is done, and which one is worth the way now.
#pragma once

#include "engine/Containers.h"

namespace Learnable {
int WayTo(int skill); // to the teacher, or to who sells the book; 0 where no way leads to anybody
// One that it could learn and pay at once, the cheapest first, but none of `except`; 0 without any, and outside of
// villages, where the way to the teacher costs more than a few steps.
int Cheapest(const List<int>& except);
} // namespace Learnable
