/*
 * Works out what an item turns into when its owner changes class. The constructor copies the item,
 * gives the copy the index of the new item and converts its effects and emblems, while the old
 * item stays as it was. Some effects are converted at once; a choice between life and energy is
 * only offered, and Take later writes the player's decisions into the copy. The search for an
 * equally strong effect on the new item, GetAnotherUniqueEffect, serves both steps. MyJob and
 * TargetJob of the window must be set before an object is made.
 */
#include "ui/character/jobchange/EquipData.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"

// Turns a life option into the corresponding energy option, or the other way round.
static int OtherForm(int option) {
    // Whatever isn't a life option is treated as an energy option, so this is only for options
    // already known to be one of the two.
    return UICon_JobChange::IsHpOption(option) ? UICon_JobChange::GetMpOption(option)
                                               : UICon_JobChange::GetHpOption(option);
}

static const _TextData_ItemCreationInfo& InfoOf(int effect) {
    const auto* info = TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo.Get(effect);
    // Thrown out of the constructor, so an item with an unknown effect yields no EquipData at all.
    if (!info) throw std::runtime_error(GameMain::GetAutoTranslate("EquipData.UnknownMethod.66.41") + ToText(effect));
    return *info;
}

EquipData::EquipData(const Item& livedata, int changedItemIdx, const Ref<UICon_JobChange>& uicon_jobChange)
    : liveData_New(livedata), changedLiveData(std::make_shared<ItemLiveData_New>(*livedata)),
      changedItemInfo(TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[changedItemIdx]),
      uicon_jobChange(uicon_jobChange) {
    changedLiveData->index = changedItemIdx;
    for (int i = 0; i < liveData_New->_Array_UniqueEffect.Count(); ++i) {
        const int effect = liveData_New->_Array_UniqueEffect[i];
        // 0 marks an empty place. It gets no entry in creationInfos, so InfoAt must not be used
        // for it.
        if (effect == 0) continue;
        const auto place = static_cast<size_t>(i);
        // ConvertOption reads this entry through InfoAt, so it has to be filled first.
        creationInfos[place] = &InfoOf(effect);
        uniqueEffectStates[place] = ConvertOption(i);
    }
    canChangeUniqueEffect = std::ranges::count(uniqueEffectStates, Offered) != 0;
    if (liveData_New->_ItemInfo_New.IsValidEmblemData()) ConvertEmblems();
}

auto EquipData::ConvertOption(int idx) -> State {
    const int option = InfoAt(idx).iOption;
    // For a shield, a row of the table decides alone: the effect is replaced, or it is Cant if the
    // new shield has nothing equal. Life and energy are never offered for shields. An option
    // without a row goes on to the attack options below.
    if (IsShield()) { // a table says what most of its options turn into
        if (const _TextData_ChangeJob* row = RowOf(_TextData_ChangeJob::Shields, option))
            return Replace(idx, TargetOf(*row)) ? State::Auto : State::Cant;
    } else if (uicon_jobChange->IsChangableHpMpOption(option) && RowOf(_TextData_ChangeJob::LifeAndEnergy, option)) {
        // The player will decide, if the new item can have the other option at all.
        return GetAnotherUniqueEffect(InfoAt(idx), OtherForm(option)) != NoEffect ? Offered : State::Cant;
    }
    // Attack options follow the class. All others stay as they are.
    const int changedOption = uicon_jobChange->GetChangedAtkOption(option);
    // The copy keeps the old effect number in a place that is Cant.
    if (changedOption == 0) return State::Cant;
    // Even an option that stays the same has to be looked up again, since the number of an effect
    // also depends on the type of the item. Here the tables must contain a match; a missing one is
    // an error and not a Cant.
    if (!Replace(idx, changedOption))
        throw std::runtime_error(changedItemInfo->strItem_Name +
                                 GameMain::GetAutoTranslate("EquipData.UnknownMethod.99.76"));
    return State::Auto;
}
// Writes to the copy only if a matching effect exists, and tells the caller whether it did.
bool EquipData::Replace(int idx, int option) {
    const int effect = GetAnotherUniqueEffect(InfoAt(idx), option);
    if (effect != NoEffect) changedLiveData->_Array_UniqueEffect[idx] = effect;
    return effect != NoEffect;
}
const _TextData_ItemCreationInfo& EquipData::InfoAt(int idx) const {
    return *creationInfos.at(static_cast<size_t>(idx));
}

const _TextData_ChangeJob* EquipData::RowOf(size_t type, int option) const {
    // Rows that give both classes the same option are passed over, as they change nothing. For
    // option 7, a row with 7 for the old class and 9 for the new one is found, but a row with 7
    // for both is not.
    for (const _TextData_ChangeJob* row : TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList.at(type))
        if (row->CounterpartFor(uicon_jobChange->MyJob) == option && TargetOf(*row) != option) return row;
    return nullptr;
}
int EquipData::TargetOf(const _TextData_ChangeJob& row) const {
    return row.CounterpartFor(uicon_jobChange->TargetJob);
}
bool EquipData::IsShield() const {
    return changedItemInfo->iItem_DetailType == ToInt(ItemDetailType::SHIELD);
}

// The effect of the new item that has the option targetOption and is as strong as the old effect: it has the same
// value. Each class has a list of its own for shields, and there it stands in the same place.
int EquipData::GetAnotherUniqueEffect(const _TextData_ItemCreationInfo& creationInfo, int targetOption) const {
    const TextData_ItemCreationInfo& table = TextDataHolder::GetTextData_ItemCreationInfo();
    const auto* ranks =
        table.dicTextData_ItemCreationInfo_New.Find(TextData_ItemCreationInfo::TypeOf(*changedItemInfo));
    // The rank always stays the same. If the new type has no effects at all, or none of this rank,
    // the result is NoEffect.
    const auto* rows = ranks ? ranks->Find(creationInfo.iRank) : nullptr;
    if (!rows) return NoEffect;
    for (const auto& [index, row] : *rows) {
        // An old effect with the value 50 needs a row with the value 50. On a shield, the effect
        // at place 4 needs the row at place 4, whatever its value.
        const bool isAsStrong =
            IsShield() ? row->iTypeIndex == creationInfo.iTypeIndex : row->iValue == creationInfo.iValue;
        if (row->iOption == targetOption && isAsStrong) return table.GetKey(row->iType, row->iRank, row->iTypeIndex);
    }
    return NoEffect;
}

// The emblem option that raises wantedOption by the same value; 0 if there is none.
static int EmblemLike(const _TextData_EmblemOption& option, int wantedOption) {
    for (const auto& [index, other] : TextDataHolder::GetTextData_EmblemInfo().m_dict_emblemOptionByIndex)
        if (other->iType == option.iType && other->iRank == option.iRank && other->iValue == option.iValue &&
            other->iMainOption == wantedOption)
            return other->iSubIndex;
    return 0;
}
void EquipData::ConvertEmblems() {
    ItemInfo_New& changed = changedLiveData->_ItemInfo_New;
    for (int slot = 0; slot < Limits::EmblemSlots; ++slot) {
        const int old = changed.GetEmblemOptionSubIdx(slot);
        // A slot with the number 0 is empty, and its option isn't looked up.
        const _TextData_EmblemOption* option = old != 0 ? changed.GetOptionInfo(slot) : nullptr;
        const auto* row =
            option ? TextDataHolder::GetTextData_ChangeJobInfo().m_dicEmblem.Get(option->iMainOption) : nullptr;
        // An emblem whose main option has no row stays as it is. If there is a row but no equal
        // emblem option, the slot is given 0 as its new option.
        if (row) changed.SetEmblemChangeType(slot, old, EmblemLike(*option, TargetOf(*row)));
    }
}

// --- What the player decides

bool EquipData::IsUniqueEffectChanged() const {
    // Effects that were converted automatically don't count, only those the player has switched.
    return std::ranges::count(uniqueEffectStates, Chosen) != 0;
}
void EquipData::Take(const States& states) {
    uniqueEffectStates = states;
    // Places that aren't the player's to decide are left out. A place that is Auto would otherwise
    // count as not chosen and fall back to its old effect. A place that goes from Chosen back to
    // Offered does get the old effect again.
    for (size_t i = 0; i < states.size(); ++i)
        if (IsForPlayer(states[i])) ChangeUniqueEffect(static_cast<int>(i), states[i] == Chosen);
}
void EquipData::ChangeUniqueEffect(int idx, bool change) {
    changedLiveData->_Array_UniqueEffect[idx] = UniqueEffectAfter(idx, change);
}
// Only computes the number and writes nothing. The old effect comes from the old item and not from
// the copy, so switching back and forth loses nothing.
int EquipData::UniqueEffectAfter(int idx, bool change) const {
    return change ? GetAnotherUniqueEffect(InfoAt(idx), OtherForm(InfoAt(idx).iOption))
                  : int{liveData_New->_Array_UniqueEffect[idx]};
}
// Takes the states as an argument, so a selection can be priced before Take puts it into effect.
auto EquipData::GetUniqueEffectChangeCost(const States& states) const -> Cost {
    Cost cost{.costItemIdx = UICon_JobChange::UsualCostItem()};
    for (size_t i = 0; i < states.size(); ++i) {
        if (states[i] != Chosen) continue;
        // Only a place that ConvertOption has offered may be Chosen. It needed this same row for
        // the offer, so the row is found as long as the two classes haven't changed.
        const _TextData_ChangeJob& row = *RowOf(_TextData_ChangeJob::LifeAndEnergy, creationInfos[i]->iOption);
        // Each chosen place is paid for on its own. On a bound item, two places with bound values
        // of 3 and 5 cost 8 together.
        cost.costItemValue += liveData_New->boundType ? row.iBoundValue : row.iNonBoundValue;
    }
    return cost;
}

std::array<int, 3> EquipData::OptionsOf(const ItemLiveData_New& item) {
    const auto& effects = TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo;
    // The options keep the places of their effects, and an empty place stays 0. There is room for
    // three, so the item must not have more effects than that.
    std::array<int, 3> options{};
    for (int i = 0; i < item._Array_UniqueEffect.Count(); ++i)
        if (const int effect = item._Array_UniqueEffect[i]; effect != 0)
            options[static_cast<size_t>(i)] = effects[effect]->iOption;
    return options;
}

std::string EquipData::ColouredName(const ItemLiveData_New& item) {
    return GameNames::RankedItem(item.index, 0, item.boundType);
}
