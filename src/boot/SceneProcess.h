// Leads through start-up, scenes and loading screens.
#pragma once

#include "engine/Component.h"

class SceneProcess : public Component {
public:
    // A line in the log with the seconds since the client started.
    static void SetLog(const std::string& strLog, bool bClear = false, bool bAlarm = false);
    // Behind a full window the world isn't drawn.
    void SetCameraFullUIMode(bool on);
    static bool IsLoadingScreenPlaying();
    static bool IsLoadingProgressShown(); // its background covers the screen
    void PostProcess_Change(bool bActive); // true for the look of the tutorial
};
