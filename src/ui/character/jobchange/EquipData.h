// What a piece of equipment becomes when the character changes its class: the item of the new class, with the options
// that serve it. Life and energy options cost extra, so the player decides on each.
#pragma once

#include "protocol/enums/Growth.h"
#include "ui/character/jobchange/JobChangeCon_Lists.h"

class ItemLiveData_New;
class _TextData_ItemCreationInfo;
class _TextData_ItemInfo_New;

class EquipData : public JobChangeChoice {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using States = std::array<UniqueEffectChangeState, 3>; // of the places for options

    // Throws when the tables lack what it needs.
    EquipData(const Item& livedata, int changedItemIdx, const Ref<UICon_JobChange>& uicon_jobChange);

    bool IsUniqueEffectChanged() const; // the player has decided on an exchange
    // What the chosen exchanges cost; no item while there are none.
    struct Cost {
        int costItemIdx = 0, costItemValue = 0;
    };
    Cost GetUniqueEffectChangeCost(const States& states) const;
    void ChangeUniqueEffect(int idx, bool change);
    int UniqueEffectAfter(int idx, bool change) const;

    static std::string ColouredName(const ItemLiveData_New& item); // by its rank
    // The options of an item by Item_Option, 0 for an empty place.
    static std::array<int, 3> OptionsOf(const ItemLiveData_New& item);

    Item liveData_New, changedLiveData;
    const _TextData_ItemInfo_New* changedItemInfo = nullptr;
    States uniqueEffectStates{};
    bool canChangeUniqueEffect = false; // there is something to decide

private:
    const _TextData_ChangeJob* RowOf(int option) const; // that gives it a counterpart; null without one
    static constexpr int NoEffect = -1;
    int GetAnotherUniqueEffect(const _TextData_ItemCreationInfo& creationInfo, int targetOption) const; // or NoEffect
    int TargetOf(const _TextData_ChangeJob& row) const;
    // Each tells in which state that leaves the place.
    UniqueEffectChangeState ConvertOption(int idx, const _TextData_ItemCreationInfo& info);
    UniqueEffectChangeState OfferExchange(const _TextData_ItemCreationInfo& info);
    UniqueEffectChangeState ConvertAttack(int idx, const _TextData_ItemCreationInfo& info);
    bool Replace(int idx, int effect); // false for NoEffect
    void ConvertEmblems();
    bool IsShield() const;

    std::array<const _TextData_ItemCreationInfo*, 3> creationInfos{};
    Ref<UICon_JobChange> uicon_jobChange;
};
