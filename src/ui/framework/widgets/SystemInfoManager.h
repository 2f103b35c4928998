// Shows how good the connection is, and the battery.
#pragma once

#include "engine/Component.h"

class Image;

class SystemInfoManager : public Component {
public:
    Ref<Image> Image_Network, Image_BatteryBar, Image_BatteryBorder;
    Ref<SceneObject> Image_BatteryCharging;

    void SetSystemInfo(double averagePing); // milliseconds
    void UpdateBatteryUI();

    SystemInfoManager() : Component(Steps::None) {}
};
