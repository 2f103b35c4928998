/*
 * Fits a part to weapons and shields: unseen on a mount, shown in three layers on foot, and sorted
 * in front of the body or behind it. For a bow or shield, parentRenderer must be set before
 * SetDirection is called.
 */
#include "world/parts/PCWeaponSocket.h"

#include "engine/world/Renderer.h"

COMPONENT(PCWeaponSocket, PCPartSocket, FIELDS(parentRenderer, _weaponType), ACTIONS())

void PCWeaponSocket::ChangeColor(const Color& color, PCStandType stand) {
    if (stand == PCStandType::Horse)
        SetColor(color.WithAlpha(0));
    else
        PCPartSocket::ChangeColor(color, stand);
}

void PCWeaponSocket::ChangeColorNoAlpha(const Color& color, PCStandType stand) {
    if (stand == PCStandType::Horse)
        SetColor(color.WithAlpha(0));
    else
        PCPartSocket::ChangeColorNoAlpha(color, PCStandType::Normal);
}

void PCWeaponSocket::ActivateLayer(const std::string& layerName, bool fade) {
    ActivateShownIn({"StandLayer", "IdleLayer", "WalkLayer"}, layerName, fade);
}

void PCWeaponSocket::SetDirection(float x, float y) {
    PCPartSocket::SetDirection(x, y);
    // A bow goes behind whenever y is 1, a shield only if x is 0 as well. With the body at order
    // 10 and a direction of (1, 1), a bow gets 5 and a shield 15. Other types keep their order.
    if (_weaponType == WeaponType::Bow)
        spriteRenderer->SortingOrder = parentRenderer->SortingOrder + (y == 1 ? -5 : 5);
    else if (_weaponType == WeaponType::Shield)
        spriteRenderer->SortingOrder = parentRenderer->SortingOrder + (x == 0 && y == 1 ? -1 : 5);
}
