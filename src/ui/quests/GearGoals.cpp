#include "ui/quests/GearGoals.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/KnownNumbers.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"

namespace {
using ItemRow = _TextData_ItemInfo_New;

// The recipe for the weapon of the player's class at that level, which takes the marks of a boss.
const _TextData_ItemMakeInfo_New* WeaponAt(int level) {
    for (const auto& [index, recipe] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New) {
        const auto* made = TextDataHolder::GetTextData_ItemInfo().Find(recipe->iMakeItem_SuccessIndex);
        if (recipe->iMakeItem_Type == recipe->Weapons && recipe->iLimitLevel == level && made && made->IsForOwnClass())
            return recipe;
    }
    return nullptr;
}
bool HasAsGood(const ItemRow& weapon) {
    for (const auto& [unique, held] : Game().inventoryItems_New) {
        const auto* item = held ? TextDataHolder::GetTextData_ItemInfo().Find(held->index) : nullptr;
        if (item && item->iItem_EquipLoc == weapon.iItem_EquipLoc && item->IsEquipment() &&
            item->iItem_UseLimitLevel >= weapon.iItem_UseLimitLevel && item->IsForOwnClass())
            return true;
    }
    return false;
}
// Weapons come before armour, cheap armour before expensive armour.
bool ComesBefore(const GearToBuy& gear, const GearToBuy& other) {
    if (!other.Item) return true;
    if (gear.IsWeapon() != other.IsWeapon()) return gear.IsWeapon();
    return !gear.IsWeapon() && gear.Price < other.Price;
}
} // namespace

bool GearToBuy::IsWeapon() const {
    return Item && Item->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
}

GearToBuy NextGearToBuy(int level) {
    GearToBuy next;
    for (const auto& [index, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const ItemRow* item = TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex);
        if (!item || TextData_NPCShopInfo::GetCostType(goods->iNPCShop_PriceType) != enum_CostType::Coin) continue;
        const bool isArmourOrWeapon =
            item->IsEquipment() && item->iItem_EquipLoc <= ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
        const bool isOfHisTier = item->iItem_UseLimitLevel == GroundForLevel(level);
        if (!isArmourOrWeapon || !isOfHisTier || !item->IsForOwnClass()) continue;
        const GearToBuy gear{item, goods->GetNpcShop_PriceWithTax()};
        if (ComesBefore(gear, next) && !HasAsGood(*item)) next = gear;
    }
    return next;
}

WeaponToMake NextWeaponToMake(int level) {
    constexpr int Last = static_cast<int>(std::size(LevelsToLongFor)) - 1;
    for (int i = 0; i <= Last; ++i) {
        // the player can wear the next weapon already
        const bool isOutgrown = i < Last && level >= LevelsToLongFor[i + 1];
        const auto* recipe = isOutgrown ? nullptr : WeaponAt(LevelsToLongFor[i]);
        const ItemRow* weapon =
            recipe ? TextDataHolder::GetTextData_ItemInfo().Find(recipe->iMakeItem_SuccessIndex) : nullptr;
        if (!weapon || HasAsGood(*weapon)) continue;
        const auto [mark, needed] = *recipe->dic_MakeItemList.First().begin();
        return {weapon, LevelsToLongFor[i], mark, needed};
    }
    return {};
}

bool IsMark(int item) {
    for (const auto& [index, recipe] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New)
        if (recipe->iMakeItem_Type == recipe->Weapons && !recipe->dic_MakeItemList.Empty() &&
            recipe->dic_MakeItemList.First().Contains(item)) // the mark comes first, before stones and the like
            return true;
    return false;
}

StepToTry NextStepToTry() {
    constexpr int EasySteps = 5, Weapon = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
    StepToTry next;
    for (const auto& [unique, place] : Game().equipedItem) {
        const auto held = Game().inventoryItems_New.Get(unique);
        const ItemRow* item = held ? TextDataHolder::GetTextData_ItemInfo().Find(held->index) : nullptr;
        if (!item || !item->IsEquipment() || item->iItem_EquipLoc > Weapon) continue;
        const int step = held->reinforcement + 1;
        const auto* attempt = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(KnownItem::EnhancingStone,
                                                                                        item->iItem_ItemRank, step);
        const bool comesFirst = !next.Item || step < next.Step || (step == next.Step && item->iItem_EquipLoc == Weapon);
        if (attempt && step <= EasySteps && comesFirst) next = {item, unique, step, attempt->Terms(held.get()).Coins};
    }
    return next;
}
