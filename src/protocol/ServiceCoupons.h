// The coupons of the customer service, which bring lost things back. Messages number them in this order.
#pragma once

#include "protocol/GearKinds.h"

#include <array>
#include <optional>

namespace ServiceCoupon {
enum : int32_t { Weapons, Armour, Jewels, Trinkets, Transforms, Guardians };
inline constexpr std::array Items{ItemDetailType::CSCoupon_Weapons,   ItemDetailType::CSCoupon_Armor,
                                  ItemDetailType::CSCoupon_Accessory, ItemDetailType::CSCoupon_CashAccessory,
                                  ItemDetailType::CSCoupon_Transform, ItemDetailType::CSCoupon_Sinsu};

// Which coupon brings back equipment of this kind and rank; none for other things.
constexpr std::optional<int> ForEquipment(ItemDetailType kind, int rank) {
    const ItemClassType itsClass = ClassOfItem(kind);
    if (itsClass == ItemClassType::Weapon || kind == ItemDetailType::SHIELD) return Weapons;
    if (itsClass == ItemClassType::Armour || kind == ItemDetailType::BELT) return Armour;
    const bool isJewellery = itsClass == ItemClassType::Accessory || kind == ItemDetailType::MISFORTUNE_GUARD;
    if (!isJewellery) return std::nullopt;
    return rank == 0 ? Trinkets : Jewels;
}
// Whether it brings back equipment of this kind, be it of the cash shop or any other.
constexpr bool BringsBack(int coupon, const GearKind& gear) {
    constexpr int OfCashShop = 0, AnyOther = 1; // ranks
    return (gear.CashPlace && ForEquipment(gear.Kind, OfCashShop) == coupon) ||
           (!gear.HasOnlyCashPlace() && ForEquipment(gear.Kind, AnyOther) == coupon);
}
} // namespace ServiceCoupon
