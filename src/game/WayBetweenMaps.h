// Which windows close when the player goes from one map to another. The functions are defined with the windows.
#pragma once

namespace WayBetweenMaps {
// Called when the own character leaves a map, and again when it enters the next one. Windows that are only about the
// player stay open: a dungeon can end and send him home while he uses them.
void CloseWindows();
void CloseWindowsOfDeath(); // closes the windows of death; called once the player lives again on the new map
} // namespace WayBetweenMaps
