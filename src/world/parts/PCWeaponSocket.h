// A weapon or shield, in front of the body or behind it as the player faces. It is put away on a mount.
#pragma once

#include "world/parts/PCPartSocket.h"

class PCWeaponSocket : public PCPartSocket {
public:
    // --- (PCWeaponSocket.cpp)
    void ChangeColor(const Color& color, PCStandType stand) override;
    void ChangeColorNoAlpha(const Color& color, PCStandType stand) override;
    void ActivateLayer(const std::string& layerName, bool fade) override;
    void SetDirection(float x, float y) override;

    Ref<SpriteRenderer> parentRenderer; // the body's
    WeaponType _weaponType{};
};
