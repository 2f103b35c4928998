// The zodiac stones.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ZodiacStone : public UICon {
public:
    void SetEquipEffect();
    void RefreshEquipTab();
    void SetStoneCostText();
    void UpdateZodiactStone_Badge(); // the dots of its tabs
};
