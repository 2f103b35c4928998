// Shows the player which stats rose and fell, in the way that he has chosen in the settings. While a window covers the
// field, the changes are collected; when it closes, their sum is shown.
#pragma once

struct ChangedStats {
    enum Way { InList, Shaking, OverHead, Everywhere, InRows }; // the values of GameOption::_iMessageType
    static void Tell();                                         // shows what has changed since the last call
    static bool IsFieldCovered(); // true if a window covers the field, so that the player couldn't read the changes
    static Way Chosen();          // the player's choice, which is kept on the device
    static void Choose(Way way);
};
