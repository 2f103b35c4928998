// What a piece of equipment turns into when the character changes its class: an item of the new class, with options
// that are useful for it. Exchanging options for life and energy costs extra, so the player decides about each of them.
#pragma once

#include "ui/character/jobchange/JobChangeCon_Lists.h"

class ItemLiveData_New;
class _TextData_ItemCreationInfo;
class _TextData_ItemInfo_New;

// What becomes of an option of the player's equipment when he changes his class. None: the item has no option there;
// Cant: it stays as it is; Auto: it is always exchanged; False or True: the player chooses, and this is his choice.
enum class UniqueEffectChangeState : int32_t { None = 0, Cant = 1, Auto = 2, False = 3, True = 4 };

class EquipData : public JobChangeChoice {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;
    using State = UniqueEffectChangeState;
    // An option that the player can decide about is Offered until he chooses to exchange it.
    static constexpr State Offered = State::False, Chosen = State::True;
    static bool IsForPlayer(State state) { return state == Offered || state == Chosen; }
    using States = std::array<State, 3>; // one state for each option of the item

    // Throws an exception if the tables lack something that is needed here.
    EquipData(const Item& livedata, int changedItemIdx, const Ref<UICon_JobChange>& uicon_jobChange);

    bool IsUniqueEffectChanged() const; // whether the player has chosen to exchange an option
    // What the exchanges cost that are Chosen in `states`: an item, and how many of it.
    struct Cost {
        int costItemIdx = 0, costItemValue = 0;
    };
    Cost GetUniqueEffectChangeCost(const States& states) const;
    void Take(const States& states); // what the player has decided
    // For an option that the player can decide about: exchanges it, or gives the new item the old option.
    void ChangeUniqueEffect(int idx, bool change);
    int UniqueEffectAfter(int idx, bool change) const; // the effect that the new item would get by that

    static std::string ColouredName(const ItemLiveData_New& item); // the name in the colour of the item's rank
    // The options of an item, as numbers of Item_Option; 0 for an empty place.
    static std::array<int, 3> OptionsOf(const ItemLiveData_New& item);

    Item liveData_New, changedLiveData;
    const _TextData_ItemInfo_New* changedItemInfo = nullptr;
    States uniqueEffectStates{};
    bool canChangeUniqueEffect = false; // there is an option that the player can decide about

private:
    // Turns an option into that of the new class, if the player needn't decide. Returns the state of the option.
    State ConvertOption(int idx);
    bool Replace(int idx, int option); // false if the new item can't have this option
    void ConvertEmblems();
    // The first row of this type (a _TextData_ChangeJob::Type) that has the option for the old class, and a different
    // one for the new class. Null if there is none.
    const _TextData_ChangeJob* RowOf(size_t type, int option) const;
    int TargetOf(const _TextData_ChangeJob& row) const; // what the row names for the new class
    static constexpr int NoEffect = -1;
    int GetAnotherUniqueEffect(const _TextData_ItemCreationInfo& creationInfo, int targetOption) const; // or NoEffect
    const _TextData_ItemCreationInfo& InfoAt(int idx) const;
    bool IsShield() const;

    std::array<const _TextData_ItemCreationInfo*, 3> creationInfos{};
    Ref<UICon_JobChange> uicon_jobChange;
};
