// The older window of relics.
#pragma once

#include "engine/Component.h"

class Text;

// Offers items for relic energy.
class RelicOblationCon : public Component {
public:
    void SetOblationResult();
};

class RelicUIContainer : public Component {
public:
    Ref<Text> RelicEnergyText;
    Ref<RelicOblationCon> OblationCon;
};
