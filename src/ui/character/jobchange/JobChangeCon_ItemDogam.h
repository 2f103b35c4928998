// The stage for entries of the item book.
#pragma once

#include "ui/character/jobchange/JobChangeCon_Trades.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

class _TextData_ItemDogam;

class JobChangeCon_ItemDogam : public JobChangeCon_Trades {
public:
    void Init(const Ref<UICon_JobChange>& newOwner) override;
    void ModifyPacket(CP_CHANGE_JOB& packet) override;
    std::string NameOf(int index) const override;

    Ref<UICon_Confirm_JobChange_DogamList> confirmDogamList;

protected:
    bool GivesTargetAttack(int index) const override;
    UICon_Confirm_JobChange_Trade& Picker() const override { return *confirmDogamList; }

private:
    bool Suits(const _TextData_ItemDogam& entry) const; // the new class, or everybody
};
