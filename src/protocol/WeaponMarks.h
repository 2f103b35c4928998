// Marks of a boss make the weapon of his ground. So many of them bring something on the way, each step once.
#pragma once

constexpr int MarksOnTheWay[]{8, 16, 24}, MarksOfWeapon = 32;
