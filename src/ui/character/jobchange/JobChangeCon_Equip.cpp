/*
 * Pairs equipment from the inventory with its counterpart for the target class and offers these
 * pairs as choices. Init builds the sub tabs before it converts the items, because Convert looks
 * up the place of each item in subtabKeys. Costs, the check for a weapon and the request all start
 * from Chosen(), so they agree about what changes.
 */
#include "ui/character/jobchange/JobChangeCon_Equip.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_OptionTrade.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(JobChangeCon_Equip, JobChangeCon_Lists, FIELDS(UICon_OptionTrade), ACTIONS())

// Items of running servers whose table of class changes lacks them on purpose, so the log doesn't mention them.
static constexpr int WithoutRows[] = {90904, 90909};

// Null if the table has no row for the item. Convert tests for that; AddCosts relies on this test
// having been made.
static const _TextData_ChangeJob* EquipmentRow(int item) {
    return TextDataHolder::GetTextData_ChangeJobInfo().m_dicEquip.Get(item);
}

// Belts stay as they are, and second weapons stand with the others.
static List<int> PlacesIn(ItemClassType group) {
    List<int> places;
    for (const GearKind& gear : gearKinds) {
        const bool isSecondWeapon = gear.Place == ItemEquipPos_New::ITEM_POS_SUB_WEAPON;
        if ((isSecondWeapon ? ItemClassType::Weapon : gear.Group) != group || gear.Kind == ItemDetailType::BELT)
            continue;
        // Gear without a cash place yields its own place twice. The test below drops the repeat,
        // as well as places that several kinds of gear share, so each place gets one tab.
        for (const ItemEquipPos_New place : {gear.Place, gear.CashPlace.value_or(gear.Place)})
            if (!places.Contains(ToInt(place))) places.Add(ToInt(place));
    }
    return places;
}

void JobChangeCon_Equip::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    MakeSubtabs({{"UI.STORE.KIND.WEAPON", PlacesIn(ItemClassType::Weapon)},
                 {"UI.STORE.KIND.ARMOUR", PlacesIn(ItemClassType::Armour)},
                 {"UI.STORE.KIND.JEWELRY", PlacesIn(ItemClassType::Accessory)}},
                [](int place) { return Words("ITEM.EQUIP.POS." + ToText(place)); });
    List<ChoiceRef> found;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (const ChoiceRef choice = Convert(item)) found.Add(choice);
    SetChoices(std::move(found));
}

// Missing rows are logged, as they point to a gap in the tables. The other reasons for null are
// ordinary: the item isn't bound to the class, isn't equipment, or has nothing to turn into.
auto JobChangeCon_Equip::Convert(const EquipData::Item& item) const -> ChoiceRef {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    if (!row) {
        Log::Error("ItemInfo 문서에 없는 아이템 인덱스: {}", item->index);
        return nullptr;
    }
    if (!row->IsForOwnClass() || !row->IsEquipment() || row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_BELT))
        return nullptr;
    const _TextData_ChangeJob* change = EquipmentRow(item->index);
    if (!change) {
        if (!std::ranges::count(WithoutRows, item->index))
            Log::Error("JobChange 문서에 없는 아이템 인덱스: {}", item->index);
        return nullptr;
    }
    const int subtab = subtabKeys.IndexOf(row->iItem_EquipLoc);
    const int changed = change->CounterpartFor(owner->TargetJob);
    // An item whose place has no tab couldn't be shown. A counterpart of 0 counts as none, and one
    // that equals the item would make the player pay for no change.
    if (subtab < 0 || changed == 0 || changed == item->index) return nullptr;
    // The constructor throws if the tables lack something. Nothing here catches that, so the
    // exception leaves Init before SetChoices has run.
    const auto choice = std::make_shared<EquipData>(item, changed, owner);
    choice->subtab = subtab;
    return choice;
}

// Judges the inventory as it will be after the change. If a chosen item 100 becomes 200, its
// unique number leads to 200, and the new class must be able to wear that; an item that isn't
// chosen is judged by its present index.
bool JobChangeCon_Equip::LeavesWeapon() const {
    const auto serves = [this](int item) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
        // WhyNotWear names an obstacle, so the weapon serves if there is none.
        return row && row->IsEquipment() && row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON) &&
               !row->WhyNotWear(owner->TargetJob);
    };
    // The key is the unique number and not the index, since of two equal items the player may have
    // chosen only one.
    Dictionary<uint64_t, int> changed;
    for (const ChoiceRef& choice : Chosen()) changed.Set(choice->liveData_New->unique, choice->changedLiveData->index);
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (serves(changed.Get(unique, item->index))) return true;
    return false;
}

void JobChangeCon_Equip::ShowRow(ListItem_JobChange_Equip& row, const ChoiceRef& choice, bool isCurTab) {
    row.Init(this, choice, isCurTab);
}
void JobChangeCon_Equip::ShowInSummary(ItemIcon_New& icon, const EquipData& choice, bool isChanged) {
    const EquipData::Item& item = isChanged ? choice.changedLiveData : choice.liveData_New;
    icon.SetItemIcon(item, enum_ItemIcon_Type::SomeThing);
    icon._ItemMarks->HideWearMarks();
    WriteNameBelow(icon, EquipData::ColouredName(*item));
}
void JobChangeCon_Equip::OnClickUniqueEffectChange(const ChoiceRef& equipData) {
    UICon_OptionTrade->Open(this, equipData);
}

void JobChangeCon_Equip::AddCosts() {
    for (const ChoiceRef& choice : Chosen()) {
        // Followed without a test, because Convert makes no choice for an item without a row.
        const _TextData_ChangeJob& row = *EquipmentRow(choice->liveData_New->index);
        // The price depends on whether this very item is bound, so two items with the same index
        // can cost different amounts.
        AddItemDict(row.iCostItem, choice->liveData_New->boundType ? row.iBoundValue : row.iNonBoundValue);
        const EquipData::Cost options = choice->GetUniqueEffectChangeCost(choice->uniqueEffectStates);
        // Comes on top of the price of the item: with 50 for the item and 20 for its options, this
        // choice costs 70.
        AddItemDict(options.costItemIdx, options.costItemValue);
    }
}

void JobChangeCon_Equip::ModifyPacket(CP_CHANGE_JOB& packet) {
    int place = 0;
    for (const ChoiceRef& choice : Chosen()) {
        // The list has a fixed room. Choices that come after it is full are left out of the
        // request.
        if (!packet._stItemList.Has(place)) return;
        stChangeItem& record = packet._stItemList[place++];
        record._i64OriginUnique = static_cast<int64_t>(choice->liveData_New->unique);
        record._i32OriginIndex = choice->liveData_New->index;
        record._i32ChangeIndex = choice->changedLiveData->index;
        const auto before = EquipData::OptionsOf(*choice->liveData_New);
        const auto after = EquipData::OptionsOf(*choice->changedLiveData);
        // Old and new options are written at the same position, so the two lists can be compared
        // place by place; 0 stands for an empty place in both.
        for (size_t i = 0; i < before.size(); ++i) {
            record._i32OriginIdentifyList[static_cast<int64_t>(i)] = before[i];
            record._i32ChangeIdentifyList[static_cast<int64_t>(i)] = after[i];
        }
    }
}
