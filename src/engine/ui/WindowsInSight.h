// Whether windows cover the rest of the interface at present. A window is known by its background, which its layout
// names as one (`background` in engine/template/Templates.h).
#pragma once

class WindowsInSight {
public:
    static bool IsScreenDimmed() { return Now().isDimmed; } // whether a window dims everything behind it
    static bool IsWindowOpen();                             // whether one takes the player's eyes from the field

private:
    static const WindowsInSight& Now(); // valid until the interface changes
    static WindowsInSight Look();

    float largest = 0; // part of the screen that the largest of them covers
    bool isDimmed = false;
};
