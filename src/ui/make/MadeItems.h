// Shows the result of making items in the window that has asked for it. If the player has left that window, he is told
// in a dialog.
#pragma once

namespace MadeItems {
void Show(int recipe, int success, int fail, int perfect); // how many times it went well, failed, or went very well
void EndWork();                                            // nothing was made: the windows stop waiting
} // namespace MadeItems
