// What closes on the way from one map to another. The screen defines it.
#pragma once

namespace WayBetweenMaps {
// As the own character goes, and as it comes. Whoever is taken home from a place that has ended may be in the midst of
// something: what is only about himself stays open.
void CloseWindows();
void CloseWindowsOfDeath(); // once he lives there
} // namespace WayBetweenMaps
