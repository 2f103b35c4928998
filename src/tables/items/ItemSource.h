// Where an item comes from: bits of its iItem_GetType.
#pragma once

namespace ItemSource {
enum : int { Hunted = 1, Crafted = 2, Traded = 4, InBoxes = 8, Gathered = 16, Sold = 64 };
}
