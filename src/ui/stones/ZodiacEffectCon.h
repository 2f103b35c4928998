// What the mounted zodiac stones give.
#pragma once

#include "engine/Component.h"

#include <span>

class ZodiacEffectCon : public Component {
public:
    void GahoRegistEffectOnOff(); // of the protection stone
    void SetGahoInfo(bool value);
    void AllAutoEquipResult(std::span<const int> stones); // mounts them one after another
};
