#include "ui/character/jobchange/JobChangeCon_Trades.h"

#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

auto JobChangeCon_Trades::GroupOf(int type, int index) -> Group {
    for (const _TextData_ChangeJob* row :
         TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[static_cast<size_t>(type)]) {
        const auto& members = row->ChangeList;
        if (std::find(members.begin(), members.end(), index) == members.end()) continue;
        Group group{row, {}};
        for (int member : members)
            if (member != 0) group.Members.Add(member);
        return group;
    }
    return {};
}
void JobChangeCon_Trades::Fail(const std::string& problems) {
    if (!problems.empty()) throw std::runtime_error(problems);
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
    // An attack of the new class if there is one, else the first that is free.
    for (bool onlyAttacks : {true, false})
        for (int i = 0; i < trade->changeList.Count() && trade->changeIdx < 0; ++i) {
            const int index = trade->changeList[i];
            if (!confirmedDict.Contains(index) && (!onlyAttacks || GivesTargetAttack(index))) trade->changeIdx = i;
        }
    confirmedDict.Add(trade->CurChange(), trade);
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
