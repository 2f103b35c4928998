/*
 * Works out which registered entries hold stats that the new class can't use, pairs them with
 * equal entries that suit it, and keeps two trades from taking the same one. FindTrades checks the
 * table first and hands the finished trades to SetChoices. From then on confirmedDict is the
 * shared record: Moved and SelectChange write it, while ShowRow, BestFree and GetConflict read it.
 * Its key is what CurChange gives, so a trade must be taken out before its changeIdx changes and
 * put back afterwards.
 */
#include "ui/character/jobchange/JobChangeCon_Trades.h"

#include "engine/Numbers.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

static const _TextData_ChangeJob* GroupOf(_TextData_ChangeJob::Type type, int index) {
    for (const _TextData_ChangeJob* row : TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[type])
        if (std::find(row->ChangeList.begin(), row->ChangeList.end(), index) != row->ChangeList.end()) return row;
    return nullptr;
}

static bool IsAlone(const _TextData_ChangeJob& group) {
    // Unused places in ChangeList hold 0, so a 0 in the second place means that nothing follows
    // the first entry.
    return group.ChangeList[1] == 0; // the group has only one entry
}

void JobChangeCon_Trades::FindTrades(_TextData_ChangeJob::Type type, const List<int>& registered,
                                     const ProblemKeys& keys) {
    confirmedDict.Clear();
    std::string problems;
    Dictionary<int, const _TextData_ChangeJob*> groups; // the groups of the entries that have counterparts
    for (int index : registered) {
        const List<int> stats = StatsOf(index);
        const bool servesAll =
            UICon_JobChange::IsAllJobAtkOptions(stats) || UICon_JobChange::IsAllJobHpMpOptions(stats);
        // Entries without stats or with stats for everybody need no counterpart, so they are left
        // out before the table is checked for them.
        if (stats.Empty() || servesAll) continue;
        const _TextData_ChangeJob* group = GroupOf(type, index);
        problems += ProblemsOf(index, group, keys);
        if (group && !IsAlone(*group)) groups.Set(index, group);
    }
    // Thrown only after the whole loop, so that one message names the faults of all registered
    // entries.
    if (!problems.empty()) throw std::runtime_error(problems);

    List<TradeRef> found;
    for (const auto& [index, group] : groups) {
        if (!GivesAny(index, [this](int stat) { return owner->IsChangableMyOption(stat); })) continue;
        const auto trade = std::make_shared<TradeData>();
        trade->Index = index;
        trade->changeList = CounterpartsOf(index, *group, registered);
        trade->changeJobInfo = group;
        trade->subtab = subtabKeys.IndexOf(SubtabKeyOf(index));
        // An entry drops out if nothing is left to trade it for, or if none of the subtabs could
        // show it. ShowRow and BestFree can therefore count on a list with something in it.
        if (!trade->changeList.Empty() && trade->subtab >= 0) found.Add(trade);
    }
    SetChoices(std::move(found));
}
std::string JobChangeCon_Trades::ProblemsOf(int index, const _TextData_ChangeJob* group,
                                            const ProblemKeys& keys) const {
    const auto line = [](const char* key, const std::string& of) { return Words(key) + of + "\n"; };
    // A missing group is a fault only for an entry that must have equals. A group with a single
    // entry passes even then.
    if (!group) return IsChangable(index) ? line(keys.NoGroup, ToText(index)) : "";
    if (IsAlone(*group)) return "";
    if (!IsChangable(index)) return line(keys.WrongGroup, ToText(index));
    std::string problems;
    // A counterpart that doesn't exist has rank -1, so it is reported here as well.
    for (int other : group->ChangeList)
        if (other != 0 && RankOf(other) != RankOf(index))
            problems += line(keys.OtherRank, fmt::format("{} / {}", index, other));
    return problems;
}
List<int> JobChangeCon_Trades::CounterpartsOf(int index, const _TextData_ChangeJob& group,
                                              const List<int>& registered) const {
    List<int> counterparts;
    for (int other : group.ChangeList)
        if (other != 0 && other != index && !registered.Contains(other) && ServesTarget(other)) counterparts.Add(other);
    return counterparts;
}

void JobChangeCon_Trades::ShowRow(ListItem_JobChange_Trade& row, const TradeRef& trade, bool isCurTab) {
    const auto isTaken = [this](int index) { return confirmedDict.Contains(index); };
    const List<int>& wanted = trade->changeList;
    // A trade that is already confirmed is never blocked, since its own entry is among the taken
    // ones. If 12 and 15 are wanted and both are taken, the row gets the trade that holds 15, the
    // last of them, to name as the obstacle.
    const bool isBlocked = !trade->changeConfirmed && std::all_of(wanted.begin(), wanted.end(), isTaken);
    row.Init(this, trade, isBlocked ? confirmedDict[wanted.Last()] : nullptr, isCurTab);
}
void JobChangeCon_Trades::ShowInSummary(ListItem_JobChange_Trade& row, const TradeData& trade, bool isChanged) {
    row.InitByFinal(isChanged ? trade.CurChange() : trade.Index);
}

void JobChangeCon_Trades::Moved(const TradeRef& trade) {
    if (!trade->changeConfirmed) {
        confirmedDict.Remove(trade->CurChange());
        trade->changeIdx = -1;
        return;
    }
    // Needs a free entry in changeList, because CurChange reads the place found here. A row that
    // ShowRow marked as blocked refuses the click before it comes to this.
    trade->changeIdx = BestFree(*trade);
    confirmedDict.Add(trade->CurChange(), trade);
}
// Prefers an entry with an attack for the new class; otherwise takes the first free one. -1: none is free.
int JobChangeCon_Trades::BestFree(const TradeData& trade) const {
    // With the list 12, 15, 18, where 12 is taken and only 18 has a fitting attack, firstFree
    // becomes 1 but the result is 2. Without that attack it would be 1.
    int firstFree = -1;
    for (int i = 0; i < trade.changeList.Count(); ++i) {
        if (confirmedDict.Contains(trade.changeList[i])) continue;
        if (GivesAny(trade.changeList[i], [this](int stat) { return owner->IsTargetAtkOption(stat); })) return i;
        if (firstFree < 0) firstFree = i;
    }
    return firstFree;
}
void JobChangeCon_Trades::SelectChange(const TradeRef& trade, int selectIdx) {
    confirmedDict.Remove(trade->CurChange());
    trade->changeIdx = selectIdx;
    confirmedDict.Add(trade->CurChange(), trade);
    // Swapping one entry for another can block some rows and free others, so all of them are drawn
    // anew.
    RefreshUI();
}
TradeRef JobChangeCon_Trades::GetConflict(int index, const TradeRef& trade) const {
    const TradeRef other = confirmedDict.Get(index);
    // A trade's own entry doesn't count as a conflict.
    return other != trade ? other : nullptr;
}
void JobChangeCon_Trades::OnClickChangeButton(const TradeRef& trade) {
    Picker().Open(this, trade);
}

void JobChangeCon_Trades::AddCosts() {
    // The cost hangs on the row of the group, so it stays the same whichever counterpart the
    // player picks.
    for (const TradeRef& trade : Chosen()) AddCost(*trade->changeJobInfo);
}
