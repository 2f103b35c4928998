// What a piece of equipment turns into when the character changes its class: an item of the new class, with options
// that are useful for it. Exchanging options for life and energy costs extra, so the player decides about each of them.
#pragma once

#include "protocol/enums/Growth.h"
#include "ui/character/jobchange/JobChangeCon_Lists.h"

class ItemLiveData_New;
class _TextData_ItemCreationInfo;
class _TextData_ItemInfo_New;

class EquipData : public JobChangeChoice {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using States = std::array<UniqueEffectChangeState, 3>; // one state for each option of the item

    // Throws an exception if the tables lack something that is needed here.
    EquipData(const Item& livedata, int changedItemIdx, const Ref<UICon_JobChange>& uicon_jobChange);

    bool IsUniqueEffectChanged() const; // whether the player has chosen to exchange an option
    // The cost of the chosen exchanges; costItemIdx is 0 if there are none.
    struct Cost {
        int costItemIdx = 0, costItemValue = 0;
    };
    Cost GetUniqueEffectChangeCost(const States& states) const;
    void ChangeUniqueEffect(int idx, bool change);
    int UniqueEffectAfter(int idx, bool change) const;

    static std::string ColouredName(const ItemLiveData_New& item); // the name in the colour of the item's rank
    // The options of an item, as numbers of Item_Option; 0 for an empty place.
    static std::array<int, 3> OptionsOf(const ItemLiveData_New& item);

    Item liveData_New, changedLiveData;
    const _TextData_ItemInfo_New* changedItemInfo = nullptr;
    States uniqueEffectStates{};
    bool canChangeUniqueEffect = false; // there is an option that the player can decide about

private:
    // The row that says what the option turns into; null if there is none.
    const _TextData_ChangeJob* RowOf(int option) const;
    static constexpr int NoEffect = -1;
    int GetAnotherUniqueEffect(const _TextData_ItemCreationInfo& creationInfo, int targetOption) const; // or NoEffect
    int TargetOf(const _TextData_ChangeJob& row) const;
    // Each returns the new state of the option.
    UniqueEffectChangeState ConvertOption(int idx, const _TextData_ItemCreationInfo& info);
    UniqueEffectChangeState OfferExchange(const _TextData_ItemCreationInfo& info);
    UniqueEffectChangeState ConvertAttack(int idx, const _TextData_ItemCreationInfo& info);
    bool Replace(int idx, int effect); // false if effect is NoEffect
    void ConvertEmblems();
    bool IsShield() const;

    std::array<const _TextData_ItemCreationInfo*, 3> creationInfos{};
    Ref<UICon_JobChange> uicon_jobChange;
};
