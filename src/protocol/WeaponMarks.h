// How many marks of a boss make the weapon of his hunting ground (letters tell that; what counts are the recipes in
// Harvolen_ItemMakeInfo), and after how many the player gets something on the way.
#pragma once

constexpr int MarksOnTheWay[]{8, 16, 24}, MarksOfWeapon = 32;
