// How many marks of a boss make the weapon of his hunting ground. Letters tell that; what counts are the recipes in
// Harvolen_ItemMakeInfo.
#pragma once

constexpr int MarksOfWeapon = 32;
