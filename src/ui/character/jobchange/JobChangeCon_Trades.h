// The base for the stages of the item book and of the collections. The player trades a registered entry, whose stats
// suit the old class, for an equal one that isn't registered yet. Two trades can't take the same entry: if all that an
// entry could become is taken by others, it must wait.
#pragma once

#include "tables/combat/TextData_ChangeJobInfo.h"
#include "ui/character/jobchange/JobChangeCon_Lists.h"
#include "ui/character/jobchange/ListItem_JobChange_Trade.h"

class UICon_Confirm_JobChange_Trade;

// A registered entry that can be traded. Entries are numbered by their rows in the table.
struct TradeData : JobChangeChoice {
    int Index = 0;
    List<int> changeList; // what it can be traded for; never empty
    int changeIdx = -1;   // the place of the chosen one in changeList; -1: none is chosen
    const _TextData_ChangeJob* changeJobInfo = nullptr;

    int CurChange() const { return changeList[changeIdx]; }
};
using TradeRef = std::shared_ptr<TradeData>;

class JobChangeCon_Trades : public JobChangeCon_ListsOf<TradeData, ListItem_JobChange_Trade, ListItem_JobChange_Trade> {
public:
    void OnClickChangeButton(const TradeRef& trade); // lets the player choose another entry from changeList
    void SelectChange(const TradeRef& trade, int selectIdx);
    // The other trade that has already taken this entry; null if it is free.
    TradeRef GetConflict(int index, const TradeRef& trade) const;

protected:
    void ShowRow(ListItem_JobChange_Trade& row, const TradeRef& trade, bool isCurTab) override;
    void ShowInSummary(ListItem_JobChange_Trade& row, const TradeData& trade, bool isChanged) override;
    void Moved(const TradeRef& trade) override;
    void AddCosts() override;
    // The place in changeList that the trade takes by default; -1: none is free.
    int BestFree(const TradeData& trade) const;
    virtual UICon_Confirm_JobChange_Trade& Picker() const = 0;

    // Finds the registered entries that can be traded. The table puts equal entries into one row. If it contradicts the
    // books, this throws an exception that lists all such places.
    struct ProblemKeys {
        const char *NoGroup, *WrongGroup, *OtherRank;
    };
    void FindTrades(_TextData_ChangeJob::Type type, const List<int>& registered, const ProblemKeys& keys);
    virtual List<int> StatsOf(int index) const = 0; // what the entry gives, as numbers of Item_Option
    template <typename Test>
    bool GivesAny(int index, Test test) const {
        const List<int> stats = StatsOf(index);
        return std::any_of(stats.begin(), stats.end(), test);
    }
    // Whether there must be equal entries for other classes: it gives a stat that only some of them use, and isn't of a
    // kind that stays as it is.
    virtual bool IsChangable(int index) const = 0;
    virtual bool ServesTarget(int index) const = 0; // whether the new class has a use for it
    virtual int RankOf(int index) const = 0;        // -1 if there is no such entry
    virtual int SubtabKeyOf(int index) const = 0;
    // Marks an entry in the request by its bit in one of the words. An entry for which there is no word isn't changed.
    template <typename Words32>
    static void Mark(Words32& words, int word, int bit) {
        if (words.Has(word)) words[word] = words[word] | static_cast<int>(1u << (bit & 31));
    }

    Dictionary<int, TradeRef> confirmedDict; // the entries that are taken, and the trades that have taken them

private:
    std::string ProblemsOf(int index, const _TextData_ChangeJob* group, const ProblemKeys& keys) const;
    // The entries of the same group that suit the new class and aren't registered yet.
    List<int> CounterpartsOf(int index, const _TextData_ChangeJob& group, const List<int>& registered) const;
};
