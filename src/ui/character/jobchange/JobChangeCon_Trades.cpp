#include "ui/character/jobchange/JobChangeCon_Trades.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

static const _TextData_ChangeJob* GroupOf(_TextData_ChangeJob::Type type, int index) {
    for (const _TextData_ChangeJob* row : TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[type])
        if (std::find(row->ChangeList.begin(), row->ChangeList.end(), index) != row->ChangeList.end()) return row;
    return nullptr;
}

void JobChangeCon_Trades::FindTrades(_TextData_ChangeJob::Type type, const List<int>& concerned,
                                     const List<int>& registered, const ProblemKeys& keys) {
    std::string problems;
    const auto tell = [&](const char* key, const std::string& of) {
        problems += GameMain::GetTranslationFile(key) + of + "\n";
    };
    // What the player can take for an entry: others of its group that serve the new class and aren't registered yet.
    const auto othersFor = [&](int index, const _TextData_ChangeJob& group) {
        List<int> others;
        for (int other : group.ChangeList) {
            if (other == 0) continue;
            if (RankOf(other) != RankOf(index))
                tell(keys.OtherRank, fmt::format("{} / {}", index, other));
            else if (other != index && !registered.Contains(other) && ServesTarget(other))
                others.Add(other);
        }
        return others;
    };
    List<TradeRef> found;
    for (int index : concerned) {
        const _TextData_ChangeJob* group = GroupOf(type, index);
        if (!group) { // only what can't be changed may lack one
            if (IsChangable(index)) tell(keys.NoGroup, ToText(index));
            continue;
        }
        const bool isAlone = group->ChangeList[1] == 0; // nothing equals it
        if (isAlone) continue;
        if (!IsChangable(index)) {
            tell(keys.WrongGroup, ToText(index));
            continue;
        }
        const auto trade = std::make_shared<TradeData>();
        trade->Index = index;
        trade->changeList = othersFor(index, *group);
        trade->changeJobInfo = group;
        trade->subtab = subtabKeys.IndexOf(SubtabKeyOf(index));
        if (IsLost(index) && !trade->changeList.Empty() && trade->subtab >= 0) found.Add(trade);
    }
    if (!problems.empty()) throw std::runtime_error(problems);
    SetChoices(std::move(found));
}

void JobChangeCon_Trades::ShowRow(ListItem_JobChange_Trade& row, const TradeRef& trade, bool isCurTab) {
    const auto isTaken = [this](int index) { return confirmedDict.Contains(index); };
    const List<int>& wanted = trade->changeList;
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
    trade->changeIdx = BestFree(*trade);
    confirmedDict.Add(trade->CurChange(), trade);
}
// An attack of the new class if one is free, else the first that is.
int JobChangeCon_Trades::BestFree(const TradeData& trade) const {
    int firstFree = -1;
    for (int i = 0; i < trade.changeList.Count(); ++i) {
        if (confirmedDict.Contains(trade.changeList[i])) continue;
        if (GivesTargetAttack(trade.changeList[i])) return i;
        if (firstFree < 0) firstFree = i;
    }
    return firstFree;
}
void JobChangeCon_Trades::SelectChange(const TradeRef& trade, int selectIdx) {
    confirmedDict.Remove(trade->CurChange());
    trade->changeIdx = selectIdx;
    confirmedDict.Add(trade->CurChange(), trade);
    RefreshUI();
}
TradeRef JobChangeCon_Trades::GetConflict(int index, const TradeRef& trade) const {
    const TradeRef other = confirmedDict.Get(index);
    return other != trade ? other : nullptr;
}
void JobChangeCon_Trades::OnClickChangeButton(const TradeRef& trade) {
    Picker().Open(this, trade);
}

void JobChangeCon_Trades::AddCosts() {
    for (const TradeRef& trade : Chosen()) AddCost(*trade->changeJobInfo);
}
