// Stages that trade something registered in a book, whose stats serve the old class, for something equal that isn't
// registered yet. Nothing can be taken twice: what all its counterparts are taken from has to wait.
#pragma once

#include "ui/character/jobchange/JobChangeCon_Lists.h"
#include "ui/character/jobchange/ListItem_JobChange_Trade.h"

class UICon_Confirm_JobChange_Trade;

// Entries of the books are known by their rows.
struct TradeData : JobChangeChoice {
    int Index = 0;
    List<int> changeList; // what it can be traded for, one at least
    int changeIdx = -1;   // the chosen one of them
    const _TextData_ChangeJob* changeJobInfo = nullptr;

    int CurChange() const { return changeList[changeIdx]; }
};
using TradeRef = std::shared_ptr<TradeData>;

class JobChangeCon_Trades : public JobChangeCon_ListsOf<TradeData, ListItem_JobChange_Trade, ListItem_JobChange_Trade> {
public:
    void OnClickChangeButton(const TradeRef& trade); // lets the player pick another counterpart
    void SelectChange(const TradeRef& trade, int selectIdx);
    TradeRef GetConflict(int index, const TradeRef& trade) const; // the other trade that takes it; none when it is free
    // Its name on one line.
    virtual std::string NameOf(int index) const = 0;

protected:
    void ShowRow(ListItem_JobChange_Trade& row, const TradeRef& trade, bool isCurTab) override;
    void ShowInSummary(ListItem_JobChange_Trade& row, const TradeData& trade, bool isChanged) override;
    void Moved(const TradeRef& trade) override;
    void AddCosts() override;
    virtual bool GivesTargetAttack(int index) const = 0; // those are taken first
    virtual UICon_Confirm_JobChange_Trade& Picker() const = 0;

    // Goes through the registered entries. The rows of the class-change table group what is equal; a row that an entry
    // is missing from, or that it shouldn't be in, fails with all such lines.
    struct Group {
        const _TextData_ChangeJob* Row = nullptr; // none when no row has it
        List<int> Members;
    };
    static Group GroupOf(int type, int index);
    static void Fail(const std::string& problems); // when there are any

    Dictionary<int, TradeRef> confirmedDict; // what is taken, and by which trade
};
