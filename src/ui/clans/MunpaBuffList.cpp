#include "ui/clans/MunpaBuffList.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/clans/ListItem_Munpa_Buff.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/growth/StatUnit.h"

COMPONENT(MunpaNormalBuffList, UICon, FIELDS(_InfinitScroll, Text_BuffList, Text_BuffValList), ACTIONS())

namespace {
const TextData_MunpaSpecialBuffInfo& Buffs() {
    return TextDataHolder::GetTextData_MunpaNormalBuffInfo();
}
void Notice(const char* key) {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn, [](auto&&...) {}, Words(key));
}

const MunpaBuffList::Kind Normal{
    .Tab = _TextData_MunpaSpecialBuffInfo::Normal,
    .Raise = "ListItem_Munpa_Buff.SetNormalBuff.55.29",
    .Buy = "ListItem_Munpa_Buff.SetNormalBuff.93.29",
    .NeededLevel = "ListItem_Munpa_Buff.SetNormalBuff.106.27",
    .LevelTooLow = "MunpaNormalBuffList.BuffUpgrade.200.85",
    .TooFewGold = "MunpaNormalBuffList.BuffUpgrade.219.89",
    .TooFewCoins = "MunpaNormalBuffList.BuffUpgrade.209.89",
    .AskRaise = "MunpaNormalBuffList.BuffUpgrade.225.134",
    .RaiseTitle = "MunpaNormalBuffList.BuffUpgrade.225.160",
    .AskBuy = "MunpaNormalBuffList.BuffUpgrade.227.134",
    .BuyTitle = "MunpaNormalBuffList.BuffUpgrade.227.160",
};
const MunpaBuffList::Kind OfRaids{
    .Tab = _TextData_MunpaSpecialBuffInfo::OfRaids,
    .Raise = "ListItem_Munpa_Buff.SetSpecialBuff.183.29",
    .Buy = "ListItem_Munpa_Buff.SetSpecialBuff.219.29",
    .NeededLevel = "ListItem_Munpa_Buff.SetSpecialBuff.233.27",
    .LevelTooLow = "MunpaRaidBuffList.BuffUpgrade.397.85",
    .TooFewGold = "MunpaRaidBuffList.BuffUpgrade.412.89",
    .TooFewCoins = "MunpaRaidBuffList.BuffUpgrade.404.89",
    .AskRaise = "MunpaRaidBuffList.BuffUpgrade.420.123",
    .RaiseTitle = "MunpaRaidBuffList.BuffUpgrade.420.148",
    .AskBuy = "MunpaRaidBuffList.BuffUpgrade.418.123",
    .BuyTitle = "MunpaRaidBuffList.BuffUpgrade.418.148",
};
} // namespace

MunpaNormalBuffList::MunpaNormalBuffList() : MunpaBuffList(Normal) {}
MunpaRaidBuffList::MunpaRaidBuffList() : MunpaBuffList(OfRaids) {}

void MunpaBuffList::SetList() {
    _List_BuffIndex.Clear();
    for (const auto& [index, levels] : Buffs().m_dicTextData_MunpaSpecialBuffInfo)
        if (const auto* first = levels.Get(1); first && first->IsIn(Its.Tab)) _List_BuffIndex.Add(index);
    _InfinitScroll->RefreshListItem(_List_BuffIndex.Count(), true);
    ShowSum();
}
void MunpaBuffList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_Munpa_Buff> row = listItem.As<ListItem_Munpa_Buff>();
    if (!row) return;
    row->ListArr = listArr;
    if (_List_BuffIndex.Has(listArr)) row->SetBuff(*this, _List_BuffIndex[listArr]);
}
void MunpaBuffList::ShowSum() {
    Dictionary<int, int> sums;
    for (const auto& [index, buff] : Game().dicMunpaBuff)
        if (const auto* row = Buffs().Find(index, HeldLevel(index));
            row && AdditionalEffects::IsClanBuffOn(buff->iIndex))
            sums.Ensure(row->iMunpaBuff_Effect) += row->iMunpaBuff_Var;
    for (const BangPaBuff_Stat& stat : TextDataHolder::GetTextData_BangpaBuffInfo().InForce())
        sums.Ensure(stat.iStat) += stat.iValue;
    std::string names, values;
    for (const auto& [stat, sum] : sums) {
        const auto [name, unit] = NameAndUnit(stat);
        names += name + "\n";
        values += SignedAmount(sum) + unit + "\n";
    }
    Text_BuffList->SetText(names);
    Text_BuffValList->SetText(values);
}

int MunpaBuffList::HeldLevel(int id) {
    const auto buff = Game().dicMunpaBuff.Get(id);
    return buff ? std::clamp(buff->i32BuffLevel, 0, TextData_MunpaSpecialBuffInfo::MaxLevel) : 0;
}

void MunpaBuffList::BuffUpgrade(int id) {
    if (!UICon_Munpa::IsMaster()) return;
    const auto held = Game().dicMunpaBuff.Get(id);
    const int level = HeldLevel(id) + 1;
    const auto* row = level <= TextData_MunpaSpecialBuffInfo::MaxLevel ? Buffs().Find(id, level) : nullptr;
    if (!row) return;
    if (Game().munpa_Level < row->iMunpaBuff_NeedLevel) return Notice(Its.LevelTooLow);
    const enum_CostType currency = ClanCurrency(row->iMunpaBuff_GoodsType);
    if (HeldByClan(currency) < row->iMunpaBuff_Cost)
        return Notice(currency == enum_CostType::Gold ? Its.TooFewGold : Its.TooFewCoins);
    const bool isRented = held && held->EndsAt != 0;
    AskPrice(Words(level > 1 ? Its.RaiseTitle : Its.BuyTitle), row->iMunpaBuff_Cost, currency,
             row->strMunpaBuff_Name + Words(level > 1 ? Its.AskRaise : Its.AskBuy) +
                 (isRented ? "\n" + Words("UI.MUNPA_RAID_BUFF.WORKS_WHILE_RENTED") : ""),
             [id](bool confirm) {
                 if (confirm) Game().networkMain->MunpaBuffUpgrade(id);
             });
}
void MunpaBuffList::AskPrice(const std::string& what, int64_t cost, enum_CostType currency, const std::string& question,
                             Delegate_ConfirmReceive_Cost answer) {
    UIManager::instance->ConfirmWin_Cost({.Label = what,
                                          .Cost = cost,
                                          .HeldLabel = HeldByClanText(currency),
                                          .Held = HeldByClan(currency),
                                          .Currency = currency},
                                         std::move(answer), question);
}
