// What has come of making items, for whichever window has asked for it. Who has left that window learns it, too.
#pragma once

namespace MadeItems {
void Show(int recipe, int success, int fail, int perfect); // so many of each; perfect ones are successes, too
void EndWork();                                            // nothing was made: the windows of makers wait no longer
} // namespace MadeItems
