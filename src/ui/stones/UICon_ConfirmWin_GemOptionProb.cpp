/*
 * Lists the options that a gem can get, with the chance of each. Init makes one sub tab for each
 * gem and keeps the gems in the same order in subtabGem, so that the number of a tab finds its
 * gem. The sub tab chooses the gem and the main tab chooses which of its options is meant. Either
 * choice ends in RefreshUI, which rebuilds the list of options, and SetListItem fills the rows
 * from that list.
 */
#include "ui/stones/UICon_ConfirmWin_GemOptionProb.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/stones/GemTexts.h"

COMPONENT(UICon_ConfirmWin_GemOptionProb, UIConBase_Tab, FIELDS(infinitScroll, RectTrans_ScrollView, Text_Title),
          ACTIONS())

void UICon_ConfirmWin_GemOptionProb::Init() {
    std::vector<const _TextData_Gem*> gems;
    for (const auto& [index, gem] : TextDataHolder::GetTextData_GemInfo().m_dict_Gem) gems.push_back(gem);
    // Gems of one type must stand side by side, because the loop below starts a new group whenever
    // the type changes. Within a type they go by rank, and equal ones keep the order of the table.
    std::stable_sort(gems.begin(), gems.end(), [](const _TextData_Gem* a, const _TextData_Gem* b) {
        return std::pair(a->iType, a->iRank) < std::pair(b->iType, b->iRank);
    });
    SubTabDatas tabs;
    List<DropdownInfo> colors;
    for (const _TextData_Gem* gem : gems) {
        const int tab = subtabGem.Count();
        // A new type starts a group whose first and last tab are both this one; each further gem
        // of that type moves the last tab on. Types 1, 1, 2 give one group from tab 0 to 1 and
        // another from 2 to 2.
        if (tab == 0 || subtabGem[tab - 1]->iType != gem->iType)
            colors.Add({Words("UI.Gem.Color." + std::to_string(gem->iType)), tab, tab});
        colors.Last().lastIndex = tab;
        tabs.Add(std::make_shared<SubTabData>(gem->strName));
        subtabGem.Add(gem);
    }
    SetSubTab([this](int tab) { OnSubtabClick(tab); }, tabs, colors);
    // Kept here because Open moves this edge for the main option and needs the old value to put it
    // back.
    belowTabs = RectTrans_ScrollView->OffsetMax().Y;
}
void UICon_ConfirmWin_GemOptionProb::Open(const _TextData_Gem* gemInfo, bool isMainOption) {
    UIConBase_Tab::Open();
    ShowPart(MainTabContent, !isMainOption);
    // The list of main options takes the place of the tabs, too.
    const float top = isMainOption ? MainTabContent->Rectangle()->OffsetMax().Y : belowTabs;
    RectTrans_ScrollView->SetOffsetMax({RectTrans_ScrollView->OffsetMax().X, top});
    Text_Title->SetText(isMainOption ? GameMain::GetAutoTranslate("UICon_ConfirmWin_GemOptionProb.Open.29.42")
                                     : GameMain::GetAutoTranslate("UICon_ConfirmWin_GemOptionProb.Open.29.60"));
    // Must be set before the tab is clicked, since that click leads to RefreshUI, which reads it.
    // At the first opening it would still be -1, and the lookup would go to iSubOptions[-2].
    optionIdx = isMainOption ? 0 : 1;
    // A gem without a tab, or null, leaves the gem chosen that was chosen before.
    if (const int tab = subtabGem.IndexOf(gemInfo); tab >= 0) OnSubTabClick(tab);
    OnMainTabClick(optionIdx);
}
void UICon_ConfirmWin_GemOptionProb::SetMainTab(int tabNum) {
    optionIdx = tabNum;
    RefreshUI();
}
void UICon_ConfirmWin_GemOptionProb::OnSubtabClick(int subtabIdx) {
    targetGemInfo = subtabGem[subtabIdx];
    ScrollToSubTab(subtabIdx);
    RefreshUI();
}
void UICon_ConfirmWin_GemOptionProb::RefreshUI() {
    options.Clear();
    if (!targetGemInfo) return;
    const TextData_Gem& table = TextDataHolder::GetTextData_GemInfo();
    // Number 0 looks in the main pools, and number n in the sub pools by entry n - 1 of the gem: 2
    // uses iSubOptions[1].
    const auto* pool = optionIdx == 0 ? table.m_List_MainPoolGroups.Find(targetGemInfo->iMainOption)
                                      : table.m_List_SubPoolGroups.Find(targetGemInfo->iSubOptions[optionIdx - 1]);
    // Two passes over the pool put the options that raise a skill first and keep the table's order
    // within both parts. Without a pool the list is empty.
    if (pool)
        for (const bool raisesSkill : {true, false})
            for (const _TextData_GemOption* option : *pool)
                if ((option->iMainOption == GemTexts::SkillLevel) == raisesSkill) options.Add(option);
    infinitScroll->ScrollListSet(options.Count());
}
void UICon_ConfirmWin_GemOptionProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    UIConBase_Tab::SetListItem(listArr, listItem, bData, type);
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !options.Has(listArr)) return;
    const _TextData_GemOption& option = *options[listArr];
    // A skill option shows only its lowest value, and option 0 has the words for none in place of
    // a value. The others show the range from the lowest to the highest value.
    if (option.iMainOption == GemTexts::SkillLevel)
        line->Set(GemTexts::Line(option.iMainOption, option.iValueMin), option.iPercent);
    else if (option.iMainOption == 0)
        line->Set(Words("Data.Skill.SkillOption.NONE"), option.iPercent);
    else
        line->SetRange(option.iMainOption, option.iValueMin, option.iValueMax, option.iPercent);
}
