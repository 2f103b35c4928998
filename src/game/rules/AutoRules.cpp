/*
 * Turns the player's settings into answers for automatic play: how far to go, what to pick up,
 * what to use and what to dismantle. A setting for a distance is mostly a choice by number, which
 * is looked up in a list of the define table. Loot must pass three filters in a row, and a new
 * item is dismantled only if no condition speaks against it. Settings and tables are read on each
 * call, so a change counts at once.
 */
#include "game/rules/AutoRules.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Hunting.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/Healing.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int UsualDistance = AutoPlay::UsualDistance, LimitForOthers = 10; // tiles

bool IsMaterial(ItemDetailType kind) {
    return kind == ItemDetailType::Product_Item || kind == ItemDetailType::Material_Item;
}
// Compares the numbers of the kinds, so whatever lies between these two in the enum counts as
// well.
bool IsForEnhancement(ItemDetailType kind) {
    return kind >= ItemDetailType::EnchantStorn_Whepone && kind <= ItemDetailType::EnchantStorn_Ring;
}

// Each axis is measured by itself, so the area is a square: with the anchor at 50, 50 and a
// distance of 10, tile 60, 40 is inside and 61, 50 is not.
bool IsNearAnchor(const Int3& tile, int distance) {
    const Int3& anchor = Game().vecSavePos;
    return std::abs(tile.X - anchor.X) <= distance && std::abs(tile.Y - anchor.Y) <= distance;
}
} // namespace

// --- How far the character goes

// The range for the player's choice; the widest one if the define table has no range for it.
static int RangeAt(const List<int>& ranges, int choice) {
    if (ranges.Empty()) return UsualDistance;
    return ranges.Has(choice) ? ranges[choice] : ranges.Last();
}

std::optional<int> AutoRules::AutoMoveControl() {
    const int choice = static_cast<int>(Settings::Convenience_AutoBattleRange.Read());
    // Choice 0 means no limit, choice 1 reads the first range, and a choice beyond the end of the
    // list gets the last one.
    if (choice == 0) return {};
    // "No limit" isn't in this list, so it begins with the second choice.
    return RangeAt(TextDataHolder::GetTextData_Define().List_AutoPlay_AreaValue, choice - 1);
}

bool AutoRules::AutoMoveDistanceControl(const Int3& vecCheck, CharacterType TargetType, int TargetSize) {
    const std::optional<int> limit = AutoMoveControl();
    if (!limit) return true;
    // The player chooses how far he goes for monsters. What they leave may lie a little further, and who attacks him
    // may stand there.
    const bool isOther = TargetType == CharacterType::PC || TargetType == CharacterType::FIELDITEM;
    // The 10 tiles for players and items replace the player's limit and aren't added to it. With a
    // limit of 5, a target of size 1 and an attack range of 2, a monster may be 8 tiles away, an
    // item 13.
    return IsNearAnchor(vecCheck, TargetSize + (isOther ? LimitForOthers : *limit) + OwnCharacter()->GetAttackRange());
}

int AutoRules::NPCSearchRange() {
    constexpr int Anywhere = 3;
    const int choice = static_cast<int>(Settings::Search_NPCSearchRange.Read());
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_NPCSearch_AreaValue;
    // A choice that the table has no range for gives 0 as well, which means no limit.
    return choice != Anywhere && ranges.Has(choice) ? ranges[choice] : 0;
}

int AutoRules::PickupRange(int choice) {
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_AutoGetItem_AreaValue;
    // The choice is used as it is, without the shift by one in AutoMoveControl: choice 2 reads
    // entry 2.
    return choice == 0 ? UsualDistance : RangeAt(ranges, choice); // the first one is unused
}
int AutoRules::CheckAutoGetItem_RangeLimitValue() {
    constexpr uint32_t StaysWhereHeIs = 1;
    // Who stays where he is has a range of his own from the table; the setting for the pickup
    // range is then ignored.
    if (Settings::Convenience_AutoBattleRange.Read() == StaysWhereHeIs)
        return TextDataHolder::GetTextData_Define().iAutoPlay0m_AutoGetItem_AreaValue;
    return PickupRange(static_cast<int>(Settings::DropItemGet_AutoGetItemRangeLimit.Read()));
}

// Measured from where the character is now, not from the anchor that limits his way to monsters.
bool AutoRules::ItemRange_GetCheck(const Ref<Clickable>& Clikable) {
    if (!Clikable) return false;
    const Int3& own = OwnCharacter()->finaltilexy;
    return StepsBetween(Clikable->finaltilexy, own) <= CheckAutoGetItem_RangeLimitValue();
}

// --- What is picked up

bool AutoRules::IsChosenLoot(const _TextData_ItemInfo_New& item) {
    return ItemGetRankCheck(item.iItem_ItemRank, item.iItem_BaseType) && ItemConsum_GetCheck(&item) &&
           ItemETC_GetCheck(&item);
}

// The base types below Consumable are equipment. The chosen rank itself is left lying: with 2
// chosen, rank 3 is picked up and rank 2 isn't. 0 switches the filter off.
bool AutoRules::ItemGetRankCheck(int rank, int baseType) {
    const int above = static_cast<int>(Settings::DropItemGet_EquipItemGradeLimit.Read());
    const bool isEquipment = baseType >= 0 && baseType < ToInt(ItemBaseType::Consumable);
    return !isEquipment || above == 0 || rank > above;
}

bool AutoRules::ItemConsum_GetCheck(const _TextData_ItemInfo_New* info) {
    if (info->iItem_BaseType != ToInt(ItemBaseType::Consumable)) return true;
    if (IsPotion(ItemDetailType{info->iItem_DetailType})) return Settings::DropItemGet_Potion.IsOn();
    return Settings::DropItemGet_ConsumItem.IsOn();
}

// The order matters only for what is left: a kind that is neither for enhancement nor a material
// falls to the last switch.
bool AutoRules::ItemETC_GetCheck(const _TextData_ItemInfo_New* info) {
    if (info->iItem_BaseType != ToInt(ItemBaseType::Miscellaneous)) return true;
    const ItemDetailType kind{info->iItem_DetailType};
    if (IsForEnhancement(kind)) return Settings::DropItemGet_UpgradeMaterial.IsOn();
    if (IsMaterial(kind)) return Settings::DropItemGet_CraftingMaterial.IsOn();
    return Settings::DropItemGet_EtcItem.IsOn();
}

bool AutoRules::ItemFirst_GetCheck() {
    return Settings::DropItemGet_ItemPriority.IsOn();
}

// --- What is used

bool AutoRules::ItemAutoUse_VillageCheck(int idx, bool buffsInVillages) {
    const _TextData_ItemInfo_New* row = Items().Find(idx);
    const auto type = row ? static_cast<ItemDetailType>(row->iItem_DetailType) : ItemDetailType();
    // Comes before the question about villages, so these items are refused everywhere, whatever
    // buffsInVillages says.
    if (Items().IsKeptForSiege(idx)) return false;
    const bool isForField =
        GivesBuff(type) || type == ItemDetailType::TransForm_Charm || type == ItemDetailType::Sinsu_Charm;
    return !isForField || !IsInVillage() || buffsInVillages;
}

// --- What is dismantled

static bool IsOfChosenKind(const AutoDecompData& choices, const _TextData_ItemInfo_New& item) {
    const bool isConsumable = item.iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
    return (item.IsEquipment() && choices.Type_Equipment) || (isConsumable && choices.Type_Consumable);
}
static bool IsOfChosenRank(const AutoDecompData& choices, const _TextData_ItemInfo_New& item) {
    const enum_ItemRank_Harvolen itsRank{item.iItem_ItemRank};
    // Each entry pairs a rank with the member of the choices that switches it on. A rank without
    // an entry is therefore never dismantled.
    return std::ranges::any_of(scrappedRanks,
                               [&](const ScrappedRank& rank) { return rank.Rank == itsRank && choices.*rank.Choice; });
}
// Whether some collection still lacks this item, or another one that fits the same place.
static bool IsWantedByCollections(int item) {
    const TextData_SuJibInfo_Item& collections = TextDataHolder::GetTextData_SuJibInfo_Item();
    // One item can fit several places, and a place can take several items; a single one still to
    // be registered is enough to keep it.
    for (const _TextData_SuJibInfo_Item* place : collections.m_dicMapping_Item.Get(item))
        for (int wanted : place->List_iSuJibItem_ItemIndex)
            if (collections.GetRegistListCheck(wanted)) return true;
    return false;
}

bool AutoRules::CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>& cfg, const _TextData_ItemInfo_New* info,
                                         const std::shared_ptr<ItemLiveData_New>& liveData) {
    if (!cfg || !cfg->IsActive() || !info || !info->CanBeTakenApart()) return false;
    if (!IsOfChosenKind(*cfg, *info) || !IsOfChosenRank(*cfg, *info)) return false;
    if (cfg->ExcludeCollectible && IsWantedByCollections(info->iItem_Index)) return false;
    // Without live data an item counts as not reinforced, so ExcludeReinforcement doesn't keep it.
    const bool isReinforced = info->IsEquipment() && liveData && liveData->reinforcement > 0;
    return !(cfg->ExcludeReinforcement && isReinforced);
}
