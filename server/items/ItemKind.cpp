/*
 * Interprets the fields of an item kind, above all Special, which each function hands out only for
 * the kinds of item where it has that meaning, with 0 for the rest.
 */
#include "server/items/ItemKind.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"

namespace Server {

int ItemKind::Stat(int option, int step) const {
    auto found = Stats.find(option);
    // Steps beyond the last value get the last one: with values for steps 0 to 10, step 12 reads
    // that of 10. A list that is present must hold at least one value, or the index becomes -1.
    return found == Stats.end() ? 0 : found->second[std::min(step, found->second.Count() - 1)];
}

bool ItemKind::IsWeapon() const {
    return IsWorn && Place == static_cast<int>(ItemEquipPos_New::ITEM_POS_WEAPON);
}
int ItemKind::Teaches() const {
    return Is(ItemDetailType::Skill_Book) ? Special : 0;
}
int ItemKind::Buff() const {
    return GivesBuff(ItemDetailType{Kind}) || Is(ItemDetailType::AutoDecomposition) ? Special : 0;
}
int ItemKind::Stones() const {
    using enum ItemDetailType;
    return Is(EnchantStorn_Whepone) || Is(EquipDegrade) ? Special : 0;
}
int ItemKind::OptionStones() const {
    return Is(ItemDetailType::StatChange) ? Special : 0;
}
int ItemKind::RingStones() const {
    return Is(ItemDetailType::EnchantStorn_Ring) ? Special : 0;
}
int ItemKind::Contents() const {
    using enum ItemDetailType;
    return Is(Package_Item) || Is(Random_Box) || Is(SelectBox) || Is(SummonBox) ? Special : 0;
}
int ItemKind::MoneyWorth() const {
    using enum ItemDetailType;
    return Is(Coin) || Is(Coupon_Copper) || Is(Coupon_Silver) || Is(Coupon_Gold) ? Special : 0;
}

} // namespace Server
