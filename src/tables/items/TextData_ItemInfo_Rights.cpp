// What may be done with an item, which item serves which enhancement, and how buff items replace each other.
#include "tables/items/TextData_ItemInfo.h"

#include "game/records/AppliedStates.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool _TextData_ItemInfo_New::IsEquipment() const {
    return iItem_EquipType == ToInt(enum_Item_EquipType::Equip);
}
bool _TextData_ItemInfo_New::CheckCanPotionRegist() const {
    return iItem_DetailType == ToInt(ItemDetailType::HEALTHPOTION) ||
           iItem_DetailType == ToInt(ItemDetailType::MANAPOTION);
}
bool _TextData_ItemInfo_New::IsAboveOwnLevel() const {
    if (iItem_UseLimitLevel == 0) return false;
    const Ref<PC>& me = Game()._FieldObjectManage->myPC;
    return me && me->level < iItem_UseLimitLevel;
}

bool TextData_ItemInfo::MayDo(int index, uint32_t right, bool isBound) const {
    const Row* row = Find(index);
    return row && row->iItem_DealType & right && !isBound;
}
bool TextData_ItemInfo::IsCanSellItem(int iItemIndex, bool IsBound) const {
    return MayDo(iItemIndex, ItemDeal::Sell, IsBound);
}
bool TextData_ItemInfo::IsCanTradeItem(int iItemIndex, bool IsBound) const {
    return MayDo(iItemIndex, ItemDeal::Trade, IsBound);
}
bool TextData_ItemInfo::IsCanWorldTradeItem(int iItemIndex, bool IsBound) const {
    return MayDo(iItemIndex, ItemDeal::TradeInWorld, IsBound);
}
bool TextData_ItemInfo::IsCanStorageItem(int iItemIndex) const {
    return MayDo(iItemIndex, ItemDeal::Store, false);
}
bool TextData_ItemInfo::IsCanDeleteItem(int iItemIndex) const {
    return MayDo(iItemIndex, ItemDeal::Delete, false);
}
bool TextData_ItemInfo::IsCanUpgradeItem(int iItemIndex) const {
    const Row* row = Find(iItemIndex);
    return row && row->iItem_SafeUpgrade >= 0;
}
bool TextData_ItemInfo::SellTypeCheck(int iItemIndex, int iShopType) const {
    const Row* row = Find(iItemIndex);
    return row && row->iItem_SellingType == iShopType;
}

// Some potions and charms are for the castle alone.
bool TextData_ItemInfo::IsCanCastlePotion(int iItemIndex) const {
    constexpr int OfCastles = 1; // the special index of such a potion
    const Row* row = Find(iItemIndex);
    return row && (row->iSpecialIndex != OfCastles || IsOnCastleMap());
}
bool TextData_ItemInfo::IsCanCastleBuffItem(int iItemIndex) const {
    const Row* row = Find(iItemIndex);
    if (!row) return false;
    auto kind = static_cast<enum_CastleItemBuff>(row->iSpecialIndex);
    return (kind != enum_CastleItemBuff::Attack && kind != enum_CastleItemBuff::Defense) || IsOnCastleMap();
}

int TextData_ItemInfo::GetSpecialExchangeItemIndex() const {
    for (const auto& [index, row] : m_dicTextData_ItemInfo_New)
        if (row->iItem_DetailType == ToInt(ItemDetailType::SpecialExchange)) return index;
    return 0;
}
int TextData_ItemInfo::GetEnchantMatterIndex(int iType, bool bOverUpgrade) const {
    if (iType == ForRings) return List_EnchantCashIndex.Empty() ? 0 : List_EnchantCashIndex[0];
    if (iType != ForEquipment) return 0;
    const bool isForHighSteps = bOverUpgrade && TextDataHolder::GetTextData_Define().Has("UpgradeLimit");
    for (const auto& [index, row] : m_dicTextData_ItemInfoEnchant)
        if ((row->iSpecialIndex == EnchantGroup::High) == isForHighSteps) return index;
    return 0;
}
int TextData_ItemInfo::GetOptionTradeMatterIndex(int iRank) const {
    const int usual = iRank < OptionStone::FirstHighRank ? OptionStone::Plain : OptionStone::HighPlain;
    for (const auto& [index, row] : m_dicTextData_ItemInfoCreation)
        if (row->iSpecialIndex == usual) return index;
    return 0;
}

// --- Buffs of one group

namespace {
// The first applied buff that passes; null for none.
template <typename Test>
const int* FindBuff(const Ref<PC>& me, Test test) {
    if (!me) return nullptr;
    for (const auto& [index, buff] : me->dicApplyItemBuff)
        if (test(index, *buff)) return &index;
    return nullptr;
}
const int* FindBuffOfGroup(const TextData_ItemInfo::Row* row) {
    return row ? FindBuff(OwnCharacter(),
                          [&](int, const Buff_ApplyInfo& buff) { return buff.iOverLapNum == row->iOverLabGroupNum; })
               : nullptr;
}
} // namespace

bool TextData_ItemInfo::OverLapIndexCheckBuff(int index) const {
    return Find(index) &&
           FindBuff(OwnCharacter(), [&](int applied, const Buff_ApplyInfo&) { return applied == index; });
}
bool TextData_ItemInfo::OverLapBuffGroupNumCheck(int index) const {
    const Row* row = Find(index);
    return row && row->iOverLabGroupNum != 0 && FindBuffOfGroup(row);
}
int TextData_ItemInfo::OverLapBuffGroupNumber(int index) const {
    const int* found = FindBuffOfGroup(Find(index));
    return found ? *found : -1;
}
void TextData_ItemInfo::OverLapBuffIndexChange(int index) const {
    int replaced = OverLapBuffGroupNumber(index);
    if (replaced >= 0) OwnCharacter()->dicApplyItemBuff.Remove(replaced);
}
// A weaker buff of the same kind would take the place of a stronger one. What only fills the stomach puts on none.
bool TextData_ItemInfo::BuffRankCheck(int index) const {
    const Row* row = Find(index);
    return row && (row->iSpecialIndex != 0 || row->iItem_DurationTime != 0) &&
           FindBuff(OwnCharacter(), [&](int applied, const Buff_ApplyInfo&) {
               const Row* other = Find(applied);
               return other && other->iItem_DetailType == row->iItem_DetailType &&
                      other->iItem_ItemRank > row->iItem_ItemRank;
           });
}
bool TextData_ItemInfo::OverLapGroupNumCheck(int index) const {
    const Row* row = Find(index);
    Ref<PC> me = OwnCharacter();
    if (!row || row->iOverLabGroupNum == 0 || !me) return false;
    for (const auto& [key, applied] : me->dicApplyShort)
        if (applied->iOverLapNum == row->iOverLabGroupNum) return true;
    return false;
}

// --- The order in which stats are shown: what has to do with critical blows stands behind all other blows

static bool IsOfCriticalBlows(int stat) {
    return stat == ToInt(Item_Option::ITO_CRITICAL_PERSENT) || stat == ToInt(Item_Option::ITO_CRITICAL_DAMAGE) ||
           stat == ToInt(Item_Option::ITO_CRITICAL_DAMAGE_IGNORE);
}
static std::vector<int> InDisplayOrder(const std::vector<int>& sorted) {
    constexpr int FirstBeyondBlows = ToInt(Item_Option::ITO_ADD_HP);
    std::vector<int> order, critical;
    for (const int stat : sorted) (IsOfCriticalBlows(stat) ? critical : order).push_back(stat);
    const auto behindBlows = std::ranges::find_if(order, [](int stat) { return stat >= FirstBeyondBlows; });
    order.insert(behindBlows, critical.begin(), critical.end());
    return order;
}
List<int> TextData_ItemInfo::GetSortCritical(const List<int>& list_Target) {
    constexpr int NoStat = -1; // stands last
    std::set<int> stats(list_Target.begin(), list_Target.end());
    const bool hasNone = stats.erase(NoStat) > 0;
    std::vector<int> sorted(stats.begin(), stats.end());
    if (hasNone) sorted.push_back(NoStat);
    List<int> order;
    for (const int stat : InDisplayOrder(sorted)) order.Add(stat);
    return order;
}
Dictionary<int, int> TextData_ItemInfo::GetSortCritical(const Dictionary<int, int>& dic_Target) {
    std::vector<int> stats;
    for (const auto& [stat, value] : dic_Target) stats.push_back(stat);
    std::ranges::sort(stats);
    Dictionary<int, int> ordered;
    for (const int stat : InDisplayOrder(stats)) ordered.Add(stat, dic_Target[stat]);
    return ordered;
}
