// What closes on the way from one map to another. The screen defines it.
#pragma once

namespace WayBetweenMaps {
// Called as the own character leaves a map and again as it comes to the next. Windows that are only about the player
// stay open: a place can end and send him home while he uses them.
void CloseWindows();
void CloseWindowsOfDeath(); // once he lives there
} // namespace WayBetweenMaps
