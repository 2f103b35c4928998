// The filter for collections by the stats that they give. Each tab has its own.
#include "ui/books/ItemSujib.h"

#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"

void ItemSujib::SetAbilityList() {
    std::map<int, List<int>> stats;
    for (const auto& [index, set] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo) {
        List<int>& ofTab = stats[set->iSuJib_Tab];
        if (set->iSujib_RewardType == set->GivesItems) ofTab.Add(acquireItem);
        if (set->iSujib_RewardType != set->GivesStats) continue;
        for (const auto& [stat, value] : set->dicSuJib_Reward)
            if (stat != 0) ofTab.Add(stat);
    }
    Sujib_str_FilterLists.Clear();
    Sujib_Dic_FilterLists.Clear();
    for (const auto& [tab, ofTab] : stats) {
        const List<int>& order = Sujib_str_FilterLists.Ensure(tab) = TextData_ItemInfo::GetSortCritical(ofTab);
        auto& states = Sujib_Dic_FilterLists.Ensure(tab);
        for (int entry : order) states.Set(entry, FilterType::Check);
        LeaveTicks(tab);
    }
}
// Leaves the ticks of a tab on the device, as every client does. None of them begins with these ticks, since a filter
// that the player has forgotten would hide sets from him.
void ItemSujib::LeaveTicks(int tab) const {
    const List<int> order = Sujib_str_FilterLists.Get(tab);
    for (int i = 0; i < order.Count(); ++i)
        Preferences().SetInt(fmt::format("ItemSujib.Filter.Tab{}.SujibList{}", tab, i),
                             ToInt(Sujib_Dic_FilterLists[tab][order[i]]));
}

bool ItemSujib::PassesFilter(const _TextData_SuJibInfo& set) const {
    const auto* states = Sujib_Dic_FilterLists.Find(_CurSujibTab);
    if (!states) return Sujib_Dic_FilterLists.Empty(); // as long as there is no filter, every set passes
    const auto isTicked = [&](int stat) { return states->Get(stat) == FilterType::Check; };
    if (set.iSujib_RewardType == set.GivesItems) return isTicked(acquireItem);
    if (set.iSujib_RewardType != set.GivesStats) return false;
    const List<int> stats = set.dicSuJib_Reward.Keys();
    return std::any_of(stats.begin(), stats.end(), isTicked);
}

void ItemSujib::ClickSujibButtonFilter() {
    StatDatas entries;
    for (const int stat : Sujib_str_FilterLists.Get(_CurSujibTab)) {
        const std::string name = stat == acquireItem
                                     ? GameMain::GetAutoTranslate("ItemSujib.Click_Control_StatFilter_Open.998.28")
                                     : TextData_ItemInfo::GetStatData(stat);
        entries.Add(std::make_shared<StatData>(StatData{stat, name, Sujib_Dic_FilterLists[_CurSujibTab][stat]}));
    }
    UIManager::instance->Confirm_StatFilter(
        StatFilterSettingInfo(entries, {this, &ItemSujib::OnStatSet}, nullptr, Words("UI.ITEMBOOK.FILTER.NOTIFY")));
}

bool ItemSujib::OnStatSet(const StatDatas& statDatas) {
    auto& states = Sujib_Dic_FilterLists.Ensure(_CurSujibTab);
    for (const std::shared_ptr<StatData>& entry : statDatas) states.Set(entry->statIdx, entry->filterType);
    LeaveTicks(_CurSujibTab);
    SetList(false);
    return true;
}
