// What the game knows about the device that it runs on, and what it asks of it.
//
//     if (Device().BatteryLevel < 0) HideBattery();
//     Device().OpenAddress(page);
#pragma once

#include "engine/Standard.h"

struct DeviceState {
    // NotCharging: it is plugged in all the same. Desktop systems report that as one of the others.
    enum BatteryKind { Unknown, Charging, Discharging, NotCharging, Full };
    enum NetworkKind { NoNetwork, Carrier, Local };
    enum OrientationKind { LandscapeLeft = 1, LandscapeRight = 2 }; // 0 is left for a window that hasn't looked yet

    int MemoryMegabytes; // memory that the machine has
    std::string Id;      // stays the same on this device, and reveals nothing about it
    std::string Name = "PC";
    std::string System;      // "Linux 6.1"
    float BatteryLevel = -1; // 0 to 1; below 0 when it isn't known
    BatteryKind Battery = Unknown;
    // Asks the system for Battery and BatteryLevel, which can take long.
    static std::pair<BatteryKind, float> ReadBattery();

    // --- What differs only on phones and tablets. A desktop keeps these values.
    NetworkKind Network = Local;
    OrientationKind Orientation = LandscapeLeft;
    // How far cameras and round corners reach into the screen from its edges, in pixels.
    struct {
        int Left = 0, Bottom = 0, Right = 0, Top = 0;
    } Rims;
    int BarLeft = 0, BarRight = 0; // width of the system's own bars at the sides, in pixels

    // --- What the game asks of the device
    int TargetFrameRate = 60;
    bool HurriesFrames = false; // set while the game loads: frames then follow each other without a pause

    // Shows a web page outside of the client. False when that isn't possible. Only takes addresses with http or https,
    // as they come from servers and tables.
    bool OpenAddress(const std::string& address) const;
    // Shows a folder in the system's own window for files, or a file in the program for its kind. False when that isn't
    // possible.
    bool OpenFolder(const std::string& path) const;
    // Opens the address of a web page or a folder. The client sets it to OpenInBrowser; without it, nothing opens.
    std::function<bool(const std::string&)> AddressOpener;
    static bool OpenInBrowser(const std::string& address);

    DeviceState();
};

DeviceState& Device();
