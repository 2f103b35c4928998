// What may be done with an item, and which stone enhances it.
#include "tables/items/TextData_ItemInfo.h"

#include "map/MapManage.h"
#include "protocol/Healing.h"
#include "protocol/ItemRights.h"
#include "protocol/WearTerms.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Answers what a player may do with an item, from the item's row, the own character and the
// current map, and picks the stones for enhancing and for options. Selling, trading, storing and
// deleting share one path: AsDealt gathers the facts about the item and MayDeal judges them
// against one deal bit. Wearing goes through WhyNotWear, where null means that nothing speaks
// against it. The searches for stones return the item's index, or 0 if there is none.
bool _TextData_ItemInfo_New::IsEquipment() const {
    return iItem_EquipType == ToInt(enum_Item_EquipType::Equip);
}
bool _TextData_ItemInfo_New::CheckCanPotionRegist() const {
    return IsPotion(static_cast<ItemDetailType>(iItem_DetailType));
}
bool _TextData_ItemInfo_New::IsBuffItem() const {
    return GivesBuff(ItemDetailType{iItem_DetailType});
}
bool _TextData_ItemInfo_New::IsUsedSeveralAtATime() const {
    using enum ItemDetailType;
    constexpr ItemDetailType kinds[]{Random_Box,  Package_Item,  Coupon_Copper,   Coupon_Silver,
                                     Coupon_Gold, DungeonCharge, Suho_EXPGetItem, MonsterBook_Counter};
    const bool isSuchKind = std::ranges::find(kinds, ItemDetailType{iItem_DetailType}) != std::end(kinds);
    // A row can also allow this through its Multy_Use option, so an item of another kind needs no
    // entry in the list above.
    return isSuchKind || Get_ETCOption_Value(enum_Item_ETC_Option::Multy_Use) != 0;
}
bool _TextData_ItemInfo_New::IsAboveOwnLevel() const {
    // A limit of 0 means no limit. Otherwise a limit of 30 stops level 29 but not level 30;
    // without an own character the answer is false.
    if (iItem_UseLimitLevel == 0) return false;
    const Ref<PC> me = OwnCharacter();
    return me && me->level < iItem_UseLimitLevel;
}
bool _TextData_ItemInfo_New::IsForClass(PCJob job) const {
    return Game().CheckJobBit_New(iItem_Job, job);
}
bool _TextData_ItemInfo_New::IsForOwnClass() const {
    return Game().CheckJobBit_New(iItem_Job);
}
const char* _TextData_ItemInfo_New::WhyNotWear() const {
    const Ref<PC> own = OwnCharacter();
    return WhyNotWear(own ? own->Job() : PCJob{});
}
const char* _TextData_ItemInfo_New::WhyNotWear(PCJob as) const {
    const Ref<PC> own = OwnCharacter();
    // The class is the one asked about, but the level is that of the own character. Without one,
    // the limit itself stands in, so level and least level are equal. The leading :: is needed,
    // since the member functions of the same name would hide the free one.
    return ::WhyNotWear({.IsForClass = IsForClass(as),
                         .Level = own ? own->level : iItem_UseLimitLevel,
                         .LeastLevel = iItem_UseLimitLevel});
}
bool _TextData_ItemInfo_New::SuitsPlayer() const {
    // For anything but equipment the class alone decides; a level that is too low shows only in
    // IsAboveOwnLevel.
    return IsEquipment() ? !WhyNotWear() : IsForOwnClass();
}

DealtThing TextData_ItemInfo::AsDealt(int index, bool isBound) const {
    const Row* row = Find(index);
    // An unknown item goes on to MayDeal as a default DealtThing.
    if (!row) return {};
    const bool comesApart =
        KindComesApart(row->CanBeTakenApart(), row->IsEquipment(), ItemDetailType{row->iItem_DetailType},
                       enum_ItemRank_Harvolen{row->iItem_ItemRank});
    return {.Deals = row->iItem_DealType, .ComesApart = comesApart, .IsBound = isBound};
}
bool TextData_ItemInfo::IsCanSellItem(int iItemIndex, bool IsBound) const {
    return MayDeal(AsDealt(iItemIndex, IsBound), ItemDeal::Sell);
}
bool TextData_ItemInfo::IsCanTradeItem(int iItemIndex, bool IsBound) const {
    return MayDeal(AsDealt(iItemIndex, IsBound), ItemDeal::Trade);
}
bool TextData_ItemInfo::IsCanWorldTradeItem(int iItemIndex, bool IsBound) const {
    return MayDeal(AsDealt(iItemIndex, IsBound), ItemDeal::TradeInWorld);
}
bool TextData_ItemInfo::IsCanStorageItem(int iItemIndex) const {
    // Storing, like deleting, is judged as if the item were not bound, as callers here cannot say
    // whether it is.
    return MayDeal(AsDealt(iItemIndex, false), ItemDeal::Store);
}
bool TextData_ItemInfo::IsCanDeleteItem(int iItemIndex) const {
    return MayDeal(AsDealt(iItemIndex, false), ItemDeal::Delete);
}
bool TextData_ItemInfo::IsCanUpgradeItem(int iItemIndex) const {
    const Row* row = Find(iItemIndex);
    // Zero still allows upgrades; only a negative value rules them out.
    return row && row->iItem_SafeUpgrade >= 0;
}
bool TextData_ItemInfo::SellTypeCheck(int iItemIndex, int iShopType) const {
    const Row* row = Find(iItemIndex);
    return row && row->iItem_SellingType == iShopType;
}

// Some potions and buff items work only on the map of a castle.
bool TextData_ItemInfo::IsCanCastlePotion(int iItemIndex) const {
    const Row* row = Find(iItemIndex);
    // True on every map for items with another iSpecialIndex, even for those that are no potions.
    return row && (row->iSpecialIndex != PotionOfSieges || IsOnCastleMap());
}
bool TextData_ItemInfo::IsCanCastleBuffItem(int iItemIndex) const {
    const Row* row = Find(iItemIndex);
    if (!row) return false;
    // The kind of item is not checked here, so the number is read as a castle buff for any row.
    // IsKeptForSiege therefore asks for the kind first.
    auto kind = static_cast<enum_CastleItemBuff>(row->iSpecialIndex);
    return (kind != enum_CastleItemBuff::Attack && kind != enum_CastleItemBuff::Defense) || IsOnCastleMap();
}
bool TextData_ItemInfo::IsKeptForSiege(int iItemIndex) const {
    const Row* row = Find(iItemIndex);
    if (!row) return false;
    // Potions are settled here, so that their iSpecialIndex is never read as a castle buff. Items
    // that are neither potions nor STATGAINER are not kept back at all.
    if (row->CheckCanPotionRegist()) return !IsCanCastlePotion(iItemIndex);
    return row->iItem_DetailType == ToInt(ItemDetailType::STATGAINER) && !IsCanCastleBuffItem(iItemIndex);
}

int TextData_ItemInfo::GetSpecialExchangeItemIndex() const {
    for (const auto& [index, row] : m_dicTextData_ItemInfo_New)
        if (row->iItem_DetailType == ToInt(ItemDetailType::SpecialExchange)) return index;
    return 0;
}
int TextData_ItemInfo::GetEnchantMatterIndex(int iType, bool bOverUpgrade) const {
    // Rings take the first entry of their list, whatever bOverUpgrade says.
    if (iType == ForRings) return List_EnchantCashIndex.Empty() ? 0 : List_EnchantCashIndex[0];
    if (iType != ForEquipment) return 0;
    // Without high steps in the definitions, a request for them gets the usual stone.
    const bool isForHighSteps = bOverUpgrade && TextDataHolder::GetTextData_Define().HasHighSteps();
    // Comparing the two truths serves both cases: for high steps the first stone of the High group
    // matches, otherwise the first stone of any other group.
    for (const auto& [index, row] : m_dicTextData_ItemInfoEnchant)
        if ((row->iSpecialIndex == EnchantGroup::High) == isForHighSteps) return index;
    return 0;
}
int TextData_ItemInfo::GetOptionTradeMatterIndex(int iRank) const {
    // FirstHighRank itself already takes HighPlain. Unlike the search above, this one wants
    // exactly one group, so stones of other groups are passed over.
    const int usual = iRank < OptionStone::FirstHighRank ? OptionStone::Plain : OptionStone::HighPlain;
    for (const auto& [index, row] : m_dicTextData_ItemInfoCreation)
        if (row->iSpecialIndex == usual) return index;
    return 0;
}
