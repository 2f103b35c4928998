// Which windows close when the player goes from one map to another. The functions are defined with the windows.
#pragma once

namespace WayBetweenMaps {
// Called when the own character leaves a map, and when it appears on the next one. Windows that are only about the
// player stay open if a dungeon has ended and sends him home, as he may be using them.
void CloseWindowsOnLeaving();
void CloseWindowsOnArrival();
void CloseWindowsOfDeath(); // closes the windows of death; called once the player lives again on the new map
} // namespace WayBetweenMaps
