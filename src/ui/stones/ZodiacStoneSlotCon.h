// Makes the places of zodiac stones stronger.
#pragma once

#include "engine/Component.h"

class ZodiacStoneSlotCon : public Component {
public:
    void EnchantNetworkResult(int result, int slot, int level);
};
