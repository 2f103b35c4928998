// Skills that the own character hasn't learned: where that is done, and which one is worth the way now.
#pragma once

namespace Learnable {
int WayTo(int skill); // to the teacher, or to who sells the book; 0 where no way leads to anybody
// One that it could learn at once for a small part of its coins, the cheapest first; 0 without any.
int Cheapest();
} // namespace Learnable
