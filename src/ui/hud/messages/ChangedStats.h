// Tells the player which stats rose and fell, in the way that the settings say. Behind a window it waits until
// that closes, and then tells the sum.
#pragma once

struct ChangedStats {
    enum Way { InList, Shaking, OverHead, Everywhere, InRows }; // GameOption::_iMessageType
    static void Tell();                                         // what has changed since the last time
    static bool IsFieldCovered();                               // by a window: nobody would read it
    static Way Chosen();                                        // kept on the device
    static void Choose(Way way);
};
