// Shows the keys beside the controls of the main screen, on the desktop.
#pragma once

#include "engine/Component.h"

class BaseScreenKeyGuide : public Component {
public:
    static bool GetKeyGuideEnable(); // the player wants it
    void SetKeyGuideEnable(bool enable);
    void OnMenuActive(bool on);
    void OnMinimapActive(bool on);
    void SetQuickWarpEnable(bool on); // the warp to a village
};
