// The stage for complete sets of the collections.
#pragma once

#include "ui/character/jobchange/JobChangeCon_Trades.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

// Supplies the answers about collection sets to the shared trade logic. Unlike a book entry, a set
// can give several stats.
class JobChangeCon_ItemSujib : public JobChangeCon_Trades {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override;

    Ref<UICon_Confirm_JobChange_SujibList> confirmSujibList;

protected:
    List<int> StatsOf(int index) const override;
    bool IsChangable(int index) const override;
    bool ServesTarget(int index) const override;
    int RankOf(int index) const override;
    // The rank is also the sub tab key, so it must match the keys made in Init.
    int SubtabKeyOf(int index) const override { return RankOf(index); }
    UICon_Confirm_JobChange_Trade& Picker() const override { return *confirmSujibList; }
};
