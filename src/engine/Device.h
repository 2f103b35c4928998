// What the game knows and wants of the device it runs on. All of it can be set: the client fills in what it finds,
// tests what they need.
//
//     if (Device().BatteryLevel < 0) HideBattery();
//     Device().OpenAddress(page);
#pragma once

#include "engine/Standard.h"

struct DeviceState {
    enum BatteryKind { Unknown, Charging, Discharging, NotCharging, Full };
    enum NetworkKind { NoNetwork, Carrier, Local };
    enum OrientationKind { Portrait = 1, PortraitUpsideDown = 2, LandscapeLeft = 3, LandscapeRight = 4 };

    int MemoryMegabytes;     // as built in
    float BatteryLevel = -1; // 0 to 1; below 0 when the device doesn't tell
    BatteryKind Battery = Unknown;
    // Asks the system for both, which can take long.
    static std::pair<BatteryKind, float> ReadBattery();
    NetworkKind Network = Local;
    std::string Id; // the same each time on this device, and telling nothing else about it
    std::string Name = "PC";
    std::string System;                          // "Linux 6.1"
    int ScreenWidth = 1920, ScreenHeight = 1080; // in pixels
    OrientationKind Orientation = LandscapeLeft;
    // What cameras and round corners take of the screen at its edges, in pixels, and what bars of the system take.
    struct {
        int Left = 0, Bottom = 0, Right = 0, Top = 0;
    } Rims;
    int BarLeft = 0, BarRight = 0;

    // --- Wishes of the game
    int TargetFrameRate = 60;
    bool HurriesFrames = false; // while it loads: they follow each other without a pause

    // Shows a web page outside of the client; false when that isn't possible. Takes http and https only, as addresses
    // come from servers and tables.
    bool OpenAddress(const std::string& address) const;
    // What opens it. Without one the address is only logged; the client sets OpenInBrowser.
    std::function<bool(const std::string&)> AddressOpener;
    static bool OpenInBrowser(const std::string& address);

    DeviceState();
};

DeviceState& Device();
