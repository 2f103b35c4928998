// Tells weapons, armour, jewellery and tools apart by the kind of the item, for the client and the server.
#pragma once

#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"

constexpr ItemClassType ClassOfItem(ItemDetailType kind) {
    using enum ItemDetailType;
    using enum ItemClassType;
    struct Kinds {
        ItemDetailType First, Last;
        ItemClassType Class;
    };
    constexpr Kinds classes[] = {
        {CAP, SHOES, Armour},        {SWORD, GUN, Weapon},        {SHIELD, SHIELD, Armour}, {NECKLACE, BELT, Accessory},
        {PAULDRONS, GLOVES, Armour}, {NORIGAE, TOSHI, Accessory}, {Needle, Needle, Weapon}, {AXE, HOMI, Tool}};
    for (const auto& [first, last, itsClass] : classes)
        if (kind >= first && kind <= last) return itsClass;
    return Other;
}
