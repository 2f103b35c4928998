// The kinds of equipment, for the client and the server: with which others windows list them, and where they are worn.
// The tabs and filters of all windows follow this table; what else one more kind needs, docs/changing.md says.
#pragma once

#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"

#include <algorithm>
#include <array>
#include <optional>

struct GearKind {
    ItemDetailType Kind{};
    ItemClassType Group{};    // weapons, armour or jewellery
    ItemEquipPos_New Place{}; // where it is worn
    // Where pieces of the cash shop are worn, if it has some. A kind that is only worn there can be bought and traded
    // as any other, but not made; the item book has no tab for it, and the goblin jar doesn't take it.
    std::optional<ItemEquipPos_New> CashPlace = std::nullopt;

    constexpr bool HasOnlyCashPlace() const { return CashPlace == Place; }
};
// In the order of their tabs.
inline constexpr auto gearKinds = [] {
    using enum ItemDetailType;
    using enum ItemClassType;
    using enum ItemEquipPos_New;
    return std::to_array<GearKind>({
        {SWORD, Weapon, ITEM_POS_WEAPON},
        {BOW, Weapon, ITEM_POS_WEAPON},
        {FAN, Weapon, ITEM_POS_WEAPON},
        {MONK, Weapon, ITEM_POS_WEAPON},
        {Needle, Weapon, ITEM_POS_WEAPON},
        {FIST, Weapon, ITEM_POS_WEAPON},
        {GUN, Weapon, ITEM_POS_WEAPON},
        {CAP, Armour, ITEM_POS_CAP},
        {TOP, Armour, ITEM_POS_TOP},
        {BOTTOM, Armour, ITEM_POS_BOTTOM},
        {SHOES, Armour, ITEM_POS_SHOES},
        {SHIELD, Armour, ITEM_POS_SUB_WEAPON},
        {NECKLACE, Accessory, ITEM_POS_NECKLACE},
        {BRACELET, Accessory, ITEM_POS_NOMAL_BRACELET, ITEM_POS_CASH_BRACELET},
        {RING, Accessory, ITEM_POS_NOMAL_RING, ITEM_POS_CASH_RING},
        {BELT, Accessory, ITEM_POS_BELT, ITEM_POS_BELT},
        {PAULDRONS, Armour, ITEM_POS_SHOULDER},
        {GLOVES, Armour, ITEM_POS_GLOVE},
        {NORIGAE, Accessory, ITEM_POS_NORIGAE, ITEM_POS_NORIGAE},
        {TOSHI, Accessory, ITEM_POS_PALTOSHI},
    });
}();

// How many kinds the largest group has. Older windows have so many buttons for the kinds of a group.
inline constexpr int MostKindsOfGroup = [] {
    int most = 0;
    for (const GearKind& gear : gearKinds)
        most = std::max(most, static_cast<int>(std::ranges::count(gearKinds, gear.Group, &GearKind::Group)));
    return most;
}();

constexpr const GearKind* FindGear(ItemDetailType kind) { // null for other things, among them tools and worn charms
    for (const GearKind& gear : gearKinds)
        if (gear.Kind == kind) return &gear;
    return nullptr;
}
// Tells weapons, armour, jewellery and tools apart.
constexpr ItemClassType ClassOfItem(ItemDetailType kind) {
    if (const GearKind* gear = FindGear(kind)) return gear->Group;
    const bool isTool = kind >= ItemDetailType::AXE && kind <= ItemDetailType::HOMI;
    return isTool ? ItemClassType::Tool : ItemClassType::Other;
}
