// The soul fires.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_SoulFire : public UICon {
public:
    // Taken by reference, so a forward declaration of the packet is enough here.
    void ReceiveEnchantResult(const SP_SOULFIRE_ENFORCE& SoulFireEnchat);
    void UpdateInfo();
};
