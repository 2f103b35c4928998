// Shows the result of making items in the window that has asked for it. If the player has left that window, he is told
// in a dialog.
#pragma once

#include "engine/Callback.h"

class Component;

namespace MadeItems {
// The recipe, and how many times it went well, failed, or went very well.
using Result = Callback<void(int recipe, int success, int fail, int perfect)>;
void ShowIn(Component& window, Result show); // whoever sends the request says first how he shows its result
void Show(int recipe, int success, int fail, int perfect);
} // namespace MadeItems
