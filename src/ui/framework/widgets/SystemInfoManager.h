// Shows how good the connection is, and how full the battery.
#pragma once

#include "engine/Component.h"

class Image;

class SystemInfoManager : public Component {
public:
    Ref<Image> Image_Network, Image_BatteryBar, Image_BatteryBorder;
    Ref<SceneObject> Image_BatteryCharging;

    void SetSystemInfo(double averagePing); // averagePing: in milliseconds
    void UpdateBatteryUI();

    SystemInfoManager() : Component(Steps::None) {}
};
