// What the player may do with an owned item.
#include "game/items/ItemLiveData_New.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "protocol/ItemQuality.h"
#include "protocol/ItemRights.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemReforge.h"

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

// Null counts as not owned, so whoever tests this first may dereference the item afterwards. Only
// the unique id is compared, so a copy of an item in the bag passes as well.
bool IsOwned(const Item& item) {
    return item && Game().inventoryItems_New.Contains(item->unique);
}
// The bag's own record if it has one, since the given one may be a copy from before the item was locked.
const ItemLiveData_New& OwnRecord(const Item& item) {
    // The item mustn't be null here. One that the bag doesn't hold is judged by the given record
    // itself; CheckCanStorage relies on that, as it doesn't ask IsOwned.
    const Item* own = Game().inventoryItems_New.Find(item->unique);
    return own ? **own : *item;
}
bool IsKeptLocked(const Item& item) {
    return OwnRecord(item).IsLocked();
}
// Messages that tell the player why not.
namespace Refusal {
constexpr const char* Unknown = "UI.PC.ERROR.MSG.1";
constexpr const char* CantEnhance = "UI.PC.ERROR.MSG.3";
constexpr const char* LockedForOptions = "UI.PC.ERROR.MSG.6";
constexpr const char* Locked = "UI.PC.ERROR.MSG.8";
constexpr const char* Worn = "UI.PC.ERROR.MSG.9";
constexpr const char* CantDelete = "UI.PC.ERROR.MSG.10";
constexpr const char* CantDismantle = "UI.PC.ERROR.MSG.11";
constexpr const char* OnlyArmGuards = "UI.PC.ERROR.MSG.12";
constexpr const char* CantStore = "UI.PC.ERROR.MSG.13";
constexpr const char* NotForArmory = "UI.PC.ERROR.MSG.14";
} // namespace Refusal
// The result is false in any case, so a check can end with it or append it after ||. The toast
// then appears only when the condition before it has failed.
bool Refuse(bool tells, const char* why) {
    if (tells) ToastWords(why);
    return false;
}
// Why the player can't give the item away now; null if he can.
const char* WhyNotFree(const Item& item) {
    // IsOwned goes first because it catches null before OwnRecord dereferences the item.
    return IsOwned(item) ? OwnRecord(item).WhyKept() : Refusal::Unknown;
}
bool IsFree(const Item& item) {
    return WhyNotFree(item) == nullptr;
}
using Rank = enum_ItemRank_Harvolen;
bool IsPaid(const _TextData_ItemInfo_New& row) {
    return Rank{row.iItem_ItemRank} == Rank::Cash;
}
} // namespace

DealtThing ItemLiveData_New::AsDealt() const {
    return Items().AsDealt(index, boundType);
}
const char* ItemLiveData_New::WhyKept() const {
    // Either source is enough to make the item count as worn.
    const bool isWorn = Game().equipedItem.Contains(unique) || Game().CheckEquipItem(unique);
    // If the item is both locked and worn, WhatKeeps decides which reason counts; here its answer
    // is only turned into a text key.
    switch (WhatKeeps({.IsLocked = IsLocked(), .IsWorn = isWorn})) {
    case KeptBy::Lock: return Refusal::Locked;
    case KeptBy::Wearing: return Refusal::Worn;
    case KeptBy::Nothing: break;
    }
    return nullptr;
}
bool ItemLiveData_New::MayBeSpent() const {
    // Without the :: the name would find this method, which takes no argument, and the call
    // wouldn't compile. Wearing plays no part here, unlike in WhyKept.
    return ::MayBeSpent(IsLocked());
}
bool ItemLiveData_New::IsLocked() const {
    return itemLock == ItemLock::Lock;
}
// True means that the caller has to stop, the reverse of the CheckCan methods.
bool ItemLiveData_New::TellIfLocked() const {
    if (IsLocked()) ToastWords(Refusal::Locked);
    return IsLocked();
}

bool ItemLiveData_New::CheckCanSellAll(const Item& item) {
    // A null item and an index without a row both end up as a null row, so one test covers them
    // before the rank is read.
    const auto* row = item ? Items().Find(item->index) : nullptr;
    if (!row) return false;
    const Rank rank{row->iItem_ItemRank};
    // These are sold one by one only. Legend isn't among them.
    const bool goesAlone = rank == Rank::Cash || rank == Rank::Rare || rank == Rank::Hero;
    return !goesAlone && CheckCanSell(item);
}
// IsFree has to come first: it refuses null, so AsDealt is reached only with an item that the bag
// holds. The two checks for trade below are built the same way.
bool ItemLiveData_New::CheckCanSell(const Item& item) {
    return IsFree(item) && MayDeal(item->AsDealt(), ItemDeal::Sell);
}
bool ItemLiveData_New::CheckCanStorage(const Item& item, bool UseMsg) {
    if (!item) return false;
    // Asked before WhyKept, so an item that is worn and locked gets the text for worn ones,
    // whichever reason WhatKeeps would prefer.
    if (Game().CheckEquipItem(item->unique)) return Refuse(UseMsg, Refusal::Worn); // he is told this first
    if (const char* why = OwnRecord(item).WhyKept()) return Refuse(UseMsg, why);
    return MayDeal(item->AsDealt(), ItemDeal::Store) || Refuse(UseMsg, Refusal::CantStore);
}
bool ItemLiveData_New::CheckCanTrade(const Item& item) {
    return IsFree(item) && MayDeal(item->AsDealt(), ItemDeal::Trade);
}
bool ItemLiveData_New::CheckCanWorldTrade(const Item& item) {
    return IsFree(item) && MayDeal(item->AsDealt(), ItemDeal::TradeInWorld);
}

// The later tests lean on the earlier ones: IsOwned rules out null, and the row must exist before
// it is asked. Only the lock is looked at, not WhyKept, so wearing an item doesn't prevent its
// enhancement.
bool ItemLiveData_New::CheckCanUpgrade(const Item& item, bool UseMsg) {
    if (!IsOwned(item)) return Refuse(UseMsg, Refusal::Unknown);
    if (IsKeptLocked(item)) return Refuse(UseMsg, Refusal::Locked);
    const auto* row = Items().Find(item->index);
    if (!row) return Refuse(UseMsg, Refusal::Unknown);
    if (!Items().IsCanUpgradeItem(item->index)) return Refuse(UseMsg, Refusal::CantEnhance);
    // Such items skip the last test, so neither damage nor their step holds them back.
    if (row->CheckUseAddInfo()) return true;
    // The highest step itself already fails: if it were 10, a piece at 9 would pass and one at 10
    // wouldn't.
    return !item->bDamage && !item->IsAtHighestStep();
}
int ItemLiveData_New::HighestStep(int item) {
    const auto* row = Items().Find(item);
    // An index without a row gets the game's general maximum, so callers have a limit to compare
    // with in either case.
    if (!row) return Game().MAX_REINFORCEMENT();
    return Limits::HighestStep(row->iItem_ItemRank, TextDataHolder::GetTextData_Define().HasHighSteps());
}
bool ItemLiveData_New::CheckCanOptionTradeDetailType(int iItemDetailType) {
    const ItemDetailType kind{iItemDetailType};
    // MISFORTUNE_GUARD is named here so that it counts whether or not FindGear knows it.
    const bool isWorn = FindGear(kind) || kind == ItemDetailType::MISFORTUNE_GUARD;
    // Gloves and TOSHI are taken out again even if FindGear knows them. StatChange stands outside
    // the brackets and passes whatever isWorn says.
    return (isWorn && kind != ItemDetailType::GLOVES && kind != ItemDetailType::TOSHI) ||
           kind == ItemDetailType::StatChange;
}
// The kind isn't tested here; that is the task of CheckCanOptionTradeDetailType. A worn item isn't
// refused, and a locked one gets a text of its own.
bool ItemLiveData_New::CheckCanOptionTrade(const Item& item, bool UseMsg) {
    if (!IsOwned(item)) return Refuse(UseMsg, Refusal::Unknown);
    if (IsKeptLocked(item)) return Refuse(UseMsg, Refusal::LockedForOptions);
    return Items().Find(item->index) || Refuse(UseMsg, Refusal::Unknown);
}

bool ItemLiveData_New::CheckCanDelete(const Item& item, bool UseMsg) {
    // Null ends here without a toast; WhyNotFree would answer it with the text for unknown items.
    if (!item) return false;
    if (const char* why = WhyNotFree(item)) return Refuse(UseMsg, why);
    // Asked separately so that an item without a row is reported as unknown, not as one that can't
    // be deleted.
    if (!Items().Find(item->index)) return Refuse(UseMsg, Refusal::Unknown);
    return MayDeal(item->AsDealt(), ItemDeal::Delete) || Refuse(UseMsg, Refusal::CantDelete);
}
bool ItemLiveData_New::CheckCanScrap(const Item& item, bool UseMsg) {
    if (!item) return false;
    if (const char* why = WhyNotFree(item)) return Refuse(UseMsg, why);
    return MayTakeApart(item->AsDealt()) || Refuse(UseMsg, Refusal::CantDismantle);
}
bool ItemLiveData_New::CheckCanGuildArmory(const Item& item, bool UseMsg) {
    if (!item) return false;
    if (const char* why = WhyNotFree(item)) return Refuse(UseMsg, why);
    const auto* row = Items().Find(item->index);
    // What can't be taken apart can't be given to the armory either, and the player reads the text
    // about dismantling.
    if (!row || !row->CanBeTakenApart()) return Refuse(UseMsg, Refusal::CantDismantle);
    const bool isGearOrRelic = row->IsEquipment() || row->iItem_DetailType == ToInt(ItemDetailType::RelicMaterial);
    // The cash rank keeps out only equipment and relic material. Anything else of that rank goes
    // on to the test of its kind, where consumables and ETC fail with NotForArmory.
    if (isGearOrRelic && IsPaid(*row)) return Refuse(UseMsg, Refusal::CantDismantle);
    const enum_Item_EquipType kind{row->iItem_EquipType};
    const bool isGiven = kind != enum_Item_EquipType::Consumable && kind != enum_Item_EquipType::ETC;
    return isGiven || Refuse(UseMsg, Refusal::NotForArmory);
}
bool ItemLiveData_New::CheckCanRingEnchant(const Item& item, bool UseMsg) {
    // Needed before the next line, which reads the index before IsOwned could catch null.
    if (!item) return false;
    const auto* row = Items().Find(item->index);
    if (!IsOwned(item) || !row) return Refuse(UseMsg, Refusal::Unknown);
    if (IsKeptLocked(item)) return Refuse(UseMsg, Refusal::Locked);
    return row->iItem_DetailType == ToInt(ItemDetailType::TOSHI) || Refuse(UseMsg, Refusal::OnlyArmGuards);
}

// --- Quality and reforging

std::string ItemLiveData_New::GetQulityStr(int q) {
    // A quality without a kind is shown as its number followed by the word for grade.
    const QualityKind* kind = KindOfQuality(q);
    return kind ? Words(std::string("UI.Exchange.Item.Quality.") + kind->Name)
                : std::to_string(q) + Words("UI.BASIC.GRADE");
}

bool ItemLiveData_New::CheckCanItemForge(const Item& item) {
    const auto* row = item ? Items().Find(item->index) : nullptr;
    const TextData_ItemReforge& forge = TextDataHolder::GetTextData_ItemReforge();
    // The row is null for a null item, too, so testing it first guards both the row and the item
    // in the calls after it. Ownership and the lock aren't asked here.
    return row && forge.ItemTypeCheck(row->iItem_DetailType) && forge.ItemIndexCheck(row->iItem_Index) &&
           forge.ItemMaxForgeCheck(*item) && forge.ItemCurForgeCheck(*item);
}
