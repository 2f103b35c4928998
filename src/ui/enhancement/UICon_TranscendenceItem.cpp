/*
 * Sorts the recipes by main tab, sub tab and class and hands the chosen one to the panel on the
 * right. Control runs down one chain: ClickMainTab sets up the sub tabs, ClickSubTab fills the
 * list, and ClickListItem passes a recipe to _TranscendenceItemCon. Tabs, badges and list all read
 * recipesByKind, which Open builds, so it must be filled before the first tab is chosen.
 */
#include "ui/enhancement/UICon_TranscendenceItem.h"

#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/ListItem_CommonSubTab.h"
#include "ui/enhancement/ListItem_TranscendenceItem.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"

COMPONENT(UICon_TranscendenceItem, UICon,
          FIELDS(_TranscendenceItemCon, Text_MainTab, _MainTabLine, _SubTabObject, infinitScroll, _JobDropBox),
          ACTIONS(ClickMainTab, UpdateSubTab))

static const bool followsMeans = WindowKinds::RefreshesWith<UICon_TranscendenceItem>(
    {Refresh::Items, Refresh::Coins}, enum_UICon::UICon_TranscendenceItem, [](UICon_TranscendenceItem& window) {
        window._TranscendenceItemCon->Refresh();
        // What can't be made now gets dark, but stays where it is: only an attempt sorts the list (UpdateList).
        window.infinitScroll->RefreshListItem(true);
        window.ShowBadges();
    });

void UICon_TranscendenceItem::Open() {
    UICon::Open();
    _TranscendenceItemCon->Close();
    recipesByKind = TextDataHolder::GetTextData_TranscendenceItemInfo().SetMapping();
    // The dropdown is set before ClickMainTab, as ShowBadges and FillList read the chosen class
    // from it.
    Game().SetJobDropdown(_JobDropBox);
    _JobDropBox->SetSilently(0);
    ClickMainTab(0);
}
void UICon_TranscendenceItem::Close() {
    _TranscendenceItemCon->Close();
    UICon::Close();
}

// --- Tabs

void UICon_TranscendenceItem::ClickMainTab(int Tab) {
    _MainTab = Tab;
    PaintTabs(Text_MainTab, _MainTabLine, Tab);
    SettingSubTab();
    // SettingSubTab fills the tabs from place 0, so if the first is hidden, none has recipes. Null
    // then empties the list and hides the panel.
    ClickSubTab(!_SubTabObject.Empty() && IsShown(_SubTabObject[0]) ? _SubTabObject[0] : nullptr);
}
void UICon_TranscendenceItem::SettingSubTab() {
    int shown = 0;
    for (const auto& [kind, recipes] : recipesByKind) {
        // The first recipe decides the main tab for its whole kind, so the recipes of one kind
        // must share iType and no kind may have an empty list. Kinds beyond the layout's tabs are
        // left out.
        if (recipes[0]->iType != _MainTab || !_SubTabObject.Has(shown)) continue;
        ListItem_CommonSubTab& tab = *_SubTabObject[shown];
        tab.ListArr = shown++;
        tab._iSubTabIndex = kind;
        tab.OnClick = [this](const Ref<ListItem_CommonSubTab>& pressed) { ClickSubTab(pressed); };
        tab.SetName(TextData_ItemInfo::GetString_DetailType(kind));
        tab.Object().SetActive(true);
    }
    // Goes on where the loop above stopped: with six tabs and four fitting kinds, places 0 to 3
    // are filled and 4 and 5 are hidden.
    for (; shown < _SubTabObject.Count(); ++shown) ShowPart(_SubTabObject[shown], false);
}
// Marks the tabs with recipes that the player can make now.
void UICon_TranscendenceItem::ShowBadges() {
    for (const Ref<ListItem_CommonSubTab>& tab : _SubTabObject) {
        // A hidden tab can still hold the kind of another main tab, so it is passed over and its
        // badge goes off.
        const auto* recipes = IsShown(tab) ? recipesByKind.Find(tab->_iSubTabIndex) : nullptr;
        tab->SetBadge(recipes && std::ranges::any_of(*recipes, [this](const auto* recipe) {
                          return Game().IsForChosenJob(_JobDropBox, recipe->iJob) && Transcendence::Makeable(*recipe);
                      }));
    }
}
void UICon_TranscendenceItem::ClickSubTab(const Ref<ListItem_CommonSubTab>& SubTab) {
    subTab = SubTab;
    // The choice belongs to the former list; it is cleared before the cells are filled, since
    // SetListItem reports each cell to selection.
    selection.Clear();
    for (const Ref<ListItem_CommonSubTab>& tab : _SubTabObject) tab->SetSelect(tab == SubTab);
    ShowBadges();
    FillList();
    infinitScroll->ScrollListSet(_TranscendenceItemList.Count());
    ShowPart(_TranscendenceItemCon, !_TranscendenceItemList.Empty());
    if (_TranscendenceItemList.Empty()) return;
    if (Ref<ListItem_TranscendenceItem> first = infinitScroll->list_ListItem[0].As<ListItem_TranscendenceItem>())
        ClickListItem(first, first->DataKey);
}
void UICon_TranscendenceItem::UpdateSubTab() {
    if (subTab) ClickSubTab(subTab);
}

// --- The recipes

void UICon_TranscendenceItem::FillList() {
    _TranscendenceItemList.Clear();
    const auto* recipes = subTab ? recipesByKind.Find(subTab->_iSubTabIndex) : nullptr;
    if (!recipes) return;
    // Both parts keep the order of the table: of A, B, C and D with B and D makeable, the list
    // becomes B, D, A, C.
    List<_TextData_TranscendenceItemInfo*> others; // behind those that the player can make now
    for (auto* recipe : *recipes)
        if (Game().IsForChosenJob(_JobDropBox, recipe->iJob))
            (Transcendence::Makeable(*recipe) ? _TranscendenceItemList : others).Add(recipe);
    _TranscendenceItemList.AddRange(others);
}
// Unlike ClickSubTab, this leaves the selection and the panel on the right alone, so the recipe
// just tried stays chosen.
void UICon_TranscendenceItem::UpdateList() {
    FillList();
    infinitScroll->ChangeDataCnt(_TranscendenceItemList.Count());
}

void UICon_TranscendenceItem::ClickListItem(const Ref<ListItem_TranscendenceItem>& listItem, int index) {
    // The index is a key of the table, not a place in the list. An unknown key leaves the former
    // choice as it was.
    const auto* recipe = TextDataHolder::GetTextData_TranscendenceItemInfo().m_dicTranscendenceItemInfo.Get(index);
    if (!recipe) return;
    selection.Choose(index, listItem);
    _TranscendenceItemCon->SetTranscendenceItem(*recipe);
}
void UICon_TranscendenceItem::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    Ref<ListItem_TranscendenceItem> row = listItem.As<ListItem_TranscendenceItem>();
    if (!row || !_TranscendenceItemList.Has(listArr)) return;
    row->SetData(*_TranscendenceItemList[listArr]);
    // A cell can get another recipe, so the selection must learn which key the cell shows now.
    selection.Bound(row->DataKey, row);
}
