// The screen that the client's window stands on, and how the window uses it. On a device whose window always fills the
// screen nothing can be chosen; the desktop client sets what changes it.
//
//     if (Display().CanChange()) Display().Set(1920, 1080, DisplayState::Windowed);
#pragma once

#include "engine/Standard.h"

struct DisplayState {
    enum ScreenMode { FullScreen, FullWindow, Windowed }; // alone on the screen, over all of it, with a frame

    int Width = 1920, Height = 1080; // of the whole screen, in pixels
    ScreenMode Mode = Windowed;
    int Rate = 60;        // pictures a second that the screen shows
    int VerticalSync = 0; // the client's pictures wait for so many of the screen's

    std::function<void(int width, int height, ScreenMode mode)> Changer;
    std::function<std::pair<int, int>()> WindowSize; // as it is now
    bool CanChange() const { return static_cast<bool>(Changer); }
    void Set(int width, int height, ScreenMode mode);
};

DisplayState& Display();
