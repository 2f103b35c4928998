// The stage for registered entries of the item book.
#pragma once

#include "ui/character/jobchange/JobChangeCon_Trades.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

// Supplies the book's answers to the shared trade logic: each entry has one stat, and its sub tab
// is the detail type of its item.
class JobChangeCon_ItemDogam : public JobChangeCon_Trades {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override;

    Ref<UICon_Confirm_JobChange_DogamList> confirmDogamList;

protected:
    List<int> StatsOf(int index) const override;
    bool IsChangable(int index) const override;
    bool ServesTarget(int index) const override;
    int RankOf(int index) const override;
    int SubtabKeyOf(int index) const override;
    // Dereferences confirmDogamList, so that field must be set before this is called.
    UICon_Confirm_JobChange_Trade& Picker() const override { return *confirmDogamList; }
};
