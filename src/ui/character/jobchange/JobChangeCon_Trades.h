// Stages that trade something registered in a book, whose stats serve the old class, for something equal that isn't
// registered yet. Nothing can be taken twice: an entry has to wait while other trades take all that it could become.
#pragma once

#include "tables/combat/TextData_ChangeJobInfo.h"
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
    int BestFree(const TradeData& trade) const;          // the place of the counterpart that it takes; -1 without one
    virtual UICon_Confirm_JobChange_Trade& Picker() const = 0;

    // Finds what can be traded among registered entries. The table groups equal ones in rows of a type; where it and
    // the books contradict each other, all such places are thrown as one text.
    struct ProblemKeys {
        const char *NoGroup, *WrongGroup, *OtherRank;
    };
    void FindTrades(_TextData_ChangeJob::Type type, const List<int>& concerned, const List<int>& registered,
                    const ProblemKeys& keys);
    virtual bool IsChangable(int index) const = 0;  // it gives something that only some classes use
    virtual bool IsLost(int index) const = 0;       // the new class doesn't use it
    virtual bool ServesTarget(int index) const = 0; // the new class does
    virtual int RankOf(int index) const = 0;        // -1 without a row
    virtual int SubtabKeyOf(int index) const = 0;

    Dictionary<int, TradeRef> confirmedDict; // what is taken, and by which trade

private:
    std::string ProblemsOf(int index, const _TextData_ChangeJob* group, const ProblemKeys& keys) const;
    // Those of its group that serve the new class and aren't registered yet.
    List<int> CounterpartsOf(int index, const _TextData_ChangeJob& group, const List<int>& registered) const;
};
