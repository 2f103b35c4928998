// The coupons of the customer service, which bring lost things back. Messages number them in this order.
#pragma once

#include "protocol/enums/Items.h"

#include <array>

namespace ServiceCoupon {
enum : int32_t { Weapons, Armour, Jewels, Trinkets, Transforms, Guardians };
inline constexpr std::array Items{ItemDetailType::CSCoupon_Weapons,   ItemDetailType::CSCoupon_Armor,
                                  ItemDetailType::CSCoupon_Accessory, ItemDetailType::CSCoupon_CashAccessory,
                                  ItemDetailType::CSCoupon_Transform, ItemDetailType::CSCoupon_Sinsu};
} // namespace ServiceCoupon
