// The buttons of the presets.
#pragma once

#include "engine/Component.h"

class PresetUI : public Component {
public:
    void UpdatePreset();
};
