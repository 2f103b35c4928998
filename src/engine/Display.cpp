/*
 * Stores the wanted mode, even without a Changer, and passes the change on.
 */
#include "engine/Display.h"

void DisplayState::Set(int width, int height, ScreenMode mode) {
    Mode = mode;
    if (Changer) Changer(width, height, mode);
}

DisplayState& Display() {
    static DisplayState display;
    return display;
}
