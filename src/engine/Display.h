// The screen that shows the client's window, and how the window uses it. The desktop client sets Changer, which changes
// the window. Without it nothing can be changed, as on devices where the window always fills the screen.
//
//     if (Display().CanChange()) Display().Set(1920, 1080, DisplayState::Windowed);
#pragma once

#include "engine/Standard.h"

struct DisplayState {
    // FullScreen has the screen for itself, FullWindow is a window as large as the screen, Windowed one with a frame.
    enum ScreenMode { FullScreen, FullWindow, Windowed };

    int Width = 1920, Height = 1080; // the whole screen's size in pixels
    ScreenMode Mode = Windowed;
    int Rate = 60;             // how many pictures a second the screen shows
    bool VerticalSync = false; // there are as many frames as pictures of the screen

    std::function<void(int width, int height, ScreenMode mode)> Changer;
    std::function<std::pair<int, int>()> WindowSize; // the window's present size in pixels
    bool CanChange() const { return static_cast<bool>(Changer); }
    // Changes the window. The size is that of a Windowed one, or the resolution in FullScreen.
    void Set(int width, int height, ScreenMode mode);
};

DisplayState& Display();
